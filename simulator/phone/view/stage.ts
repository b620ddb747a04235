import { AppRegistry } from "react-native";
import type { Mount } from "../Screen";
import styles from "./stage.module.css";

/**
 * Where bundles lie over each other, the newest in front: each has a React root of its own, as in the host. Those
 * behind stay mounted, out of sight and out of reach.
 */
export function createStage(floor: Element): Mount {
  return (name, initialProps) => {
    const box = document.createElement("div");
    box.className = styles.bundle!;
    // the app's first screen is simply there, also above a bundle that has yet to draw
    box.classList.toggle(styles.first!, !floor.lastElementChild?.hasChildNodes());
    floor.append(box);
    showFront(floor);
    const covered = openModals();
    for (const modal of covered) modal.classList.add(styles.covered!);
    // react-native-web answers the React root, which the types don't say
    const root = AppRegistry.runApplication(name, { rootTag: box as never, initialProps }) as unknown as {
      unmount(): void;
    };
    return () => {
      const slides = !matchMedia("(prefers-reduced-motion: reduce)").matches;
      const pictures = slides ? [takePicture(box)] : [];
      root.unmount();
      box.replaceWith(...pictures);
      showFront(floor);
      for (const modal of covered) modal.classList.remove(styles.covered!);
    };
  };
}

function showFront(floor: Element): void {
  const bundles = floor.querySelectorAll<HTMLElement>(`:scope > .${styles.bundle}`);
  bundles.forEach((bundle, i) => (bundle.inert = i < bundles.length - 1));
}

/** react-native-web hangs the modal windows of all bundles on the page's body, where they would lie over a new bundle. */
const openModals = () => document.querySelectorAll("body > div:not([id])");

/** What slides out when a bundle has closed: the program knows nothing of it any more. */
function takePicture(box: HTMLElement): HTMLElement {
  const picture = box.cloneNode(true) as HTMLElement;
  picture.className = styles.leaving!;
  picture.inert = true;
  picture.ariaHidden = "true";
  picture.addEventListener("animationend", ({ target }) => target === picture && picture.remove());
  const copies = picture.querySelectorAll("*");
  const scrolled = [...box.querySelectorAll("*")].map(({ scrollLeft, scrollTop }) => ({ scrollLeft, scrollTop }));
  queueMicrotask(() => copies.forEach((copy, i) => Object.assign(copy, scrolled[i])));
  return picture;
}
