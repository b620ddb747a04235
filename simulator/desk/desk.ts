import styles from "./desk.module.css";

const sheets = require.context(".", true, /\.module\.css$/);
for (const name of sheets.keys()) sheets(name);

/**
 * On a wide window the phone lies on a desk: an iframe, so that screen size, modal windows and scrolling are a phone's.
 * What stands beside it is drawn by the phone's own page, which alone can follow its state; only the styles are here.
 */
export function layDesk(): void {
  const desk = document.getElementById("root")!;
  desk.className = styles.desk!;
  const screen = document.createElement("iframe");
  screen.title = "Phone";
  // the mark: a page may not hold itself
  const query = new URLSearchParams(location.search);
  query.set("phone", "");
  screen.src = `/?${query}${location.hash}`;
  const phone = document.createElement("div");
  phone.className = styles.phone!;
  phone.classList.toggle(styles.iPhone!, query.has("ios"));
  phone.append(screen);
  desk.append(phone, document.createElement("main"));
  window.addEventListener("hashchange", () => (screen.contentWindow!.location.hash = location.hash));
}
