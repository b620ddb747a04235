/*
 * Draws the pictures for a lock's users and for adding keys of each kind. The front of the lock is
 * one drawing in which a single part lights up, and the fingerprint is one drawing whose ridges
 * gain colour step by step. The hand is built from the same data as the tap points on its page, so
 * that its fingertips follow them. All of it is drawn on loading, so a missing or malformed
 * hand.json stops the import.
 */
import { readFileSync } from "node:fs";
import { downwards, glyph, icon, ink, pale, svg, theme } from "./draw/pen.mjs";
import { person } from "./draw/signs.mjs";

/** The lock's users and keys, and how keys are added. */
export const folder = "modules/qvDozeZidu/resource/keys";

const white = "#ffffff";
/**
 * Found from this module's own place, whatever the working directory is.
 */
const hand = JSON.parse(readFileSync(new URL("../modules/qvDozeZidu/enrolment/hand.json", import.meta.url), "utf8"));

/** A sign on a disc. */
const badge = (size, name, tint, color, stroke = 1.7) => {
  // Middle and radius at once, so the disc fills the picture; the sign takes 58% of it, which is
  // 18.56 at size 32.
  const middle = size / 2;
  const sign = glyph(name, { x: middle, y: middle, size: size * 0.58, color, stroke });
  return svg(size, size, `<circle cx="${middle}" cy="${middle}" r="${middle}" fill="${tint}" />${sign}`);
};

/**
 * Three columns and four rows around x = 96, the middle of the lock's body. Key 7 has column 1 and
 * row 2, so it stands at (96, 98).
 */
const keypad = (color) =>
  Array.from(
    { length: 12 },
    (_, i) => `<circle cx="${81 + (i % 3) * 15}" cy="${70 + Math.floor(i / 3) * 14}" r="3.4" fill="${color}" />`,
  ).join("");

/** The lock from the front with one of its parts alight, and beside it the sign of what is asked for. */
const front = (lit, sign) => {
  // `lit` must be spelled exactly as one of the parts asked for below: camera, keypad or reader.
  // Anything else, such as the `undefined` of `share`, leaves them all grey.
  const colorOf = (part) => (part === lit ? theme : "#667086");
  // The sign comes last because its disc overlaps the body, which ends at x = 130 while the disc
  // begins at 120; the white edge parts the two.
  return svg(
    220,
    220,
    `<defs>${downwards("body", "#3b4354", "#1c212c")}${downwards("sign", "#ffc45e", "#ff9d2a")}</defs>
    <circle cx="110" cy="110" r="104" fill="#ffe9c7" opacity=".7" />
    <rect x="62" y="18" width="68" height="184" rx="20" fill="url(#body)" />
    <circle cx="96" cy="43" r="9" fill="#11151d" stroke="${colorOf("camera")}" stroke-width="2.5" /><circle cx="96" cy="43" r="3" fill="${colorOf("camera")}" />
    ${keypad(colorOf("keypad"))}<rect x="82" y="128" width="28" height="62" rx="14" fill="#4b5468" />
    <circle cx="96" cy="144" r="9" fill="#11151d" stroke="${colorOf("reader")}" stroke-width="2.5" />
    <circle cx="158" cy="142" r="38" fill="url(#sign)" stroke="${white}" stroke-width="4" />
    ${glyph(sign, { x: 158, y: 142, size: 44, color: white, stroke: 3 })}`,
  );
};

/** Six ridges, of which the inner `filled` are coloured. */
function fingerprint(filled) {
  // Dashes and gaps from the left foot to the right one, in hundredths of a ridge thanks to
  // `pathLength`. "64 8 100" draws 64, leaves out 8 and draws the rest; "100" is unbroken. There
  // must be as many entries as drops below.
  const gaps = ["100", "64 8 100", "22 6 100", "72 5 100", "38 4 100", "12 4 62 4 100"];
  const ridges = gaps.map((dashes, i) => {
    // Radii grow from 4.5 to 48.5. Each ridge rises to y = 56, goes over half an ellipse and falls
    // again.
    const r = 4.5 + i * 8.8;
    // How far the legs reach below y = 56. Both feet lie 3 units left of where their arcs end,
    // which makes the print lean.
    const drop = [44, 54, 53, 47, 36, 20][i];
    return `<path d="M${60 - r - 3} ${56 + drop} q3 -${drop / 2} 3 -${drop} a${r} ${r * 1.06} 0 0 1 ${2 * r} 0 q0 ${drop / 2} -3 ${drop}"
      pathLength="100" stroke-dasharray="${dashes}" stroke="${i < filled ? theme : "#d3d6de"}" />`;
  });
  return svg(120, 120, `<g fill="none" stroke-width="4" stroke-linecap="round">${ridges.join("")}</g>`);
}

/** The back of the right hand, in the coordinates of its page: each fingertip ends just below its tap point. */
function rightHand() {
  // Only the tips, the picture's size and its place on the page come from the data. Roots, palm
  // and creases' lower ends are fixed numbers in page units and must be changed by hand if the
  // hand moves.
  const { page, picture, pointSize, points } = hand;
  // x, y and width of each finger where it meets the palm, thumb first. `points[1]` must hold five
  // points in the same order: a sixth would find no root, and the creases need the fifth.
  const roots = [
    [112, 246, 32],
    [112, 190, 29],
    [139, 186, 29],
    [165, 190, 27],
    [187, 202, 24],
  ];
  const fingers = points[1].map(({ left, top }, i) => {
    const [x, y, width] = roots[i];
    // The round end of the line reaches half a width above `tip`, so that half is added here. With
    // top 50, a point of 20 and a width of 28, the tip is at 94 and the finger begins at 80, which
    // is 10 below the point's edge.
    return { tip: [left + pointSize / 2 + (i === 0 ? 4 : 0), top + pointSize + 10 + width / 2], x, y, width };
  });
  // Drawn twice: first darker and 4 units wider, then in the colour of the skin. This leaves an
  // edge of 2 units around the whole hand and none where the fingers run into the palm.
  const shape = (color, more) =>
    fingers
      .map(
        ({ tip, x, y, width }) =>
          `<path d="M${tip.join(" ")} L${x} ${y}" stroke="${color}" stroke-width="${width + more}" />`,
      )
      .join("") +
    `<path d="M99 184 Q148 160 198 192 Q202 250 184 284 L184 330 H112 L112 288 Q92 262 86 222 Q100 214 99 184Z" fill="${color}" stroke="${color}" stroke-width="${more + 2}" />`;
  const parts = (i) => fingers[i].tip;
  const nails = fingers.map(
    ({ tip: [x, y], width }, i) =>
      `<rect x="${x - width * 0.27}" y="${y - 9}" width="${width * 0.54}" height="18" rx="7" fill="#fff3ea" transform="rotate(${i === 0 ? -27 : 0} ${x} ${y})" />`,
  );
  // Lines between neighbouring fingers, without the thumb, since the upper layer of skin covers
  // the edges where fingers touch. Each starts 8 units below the lower of the two tips.
  const creases = [1, 2, 3].map((i) => {
    const [from, to] = [(parts(i)[0] + parts(i + 1)[0]) / 2 + 0.5, (roots[i][0] + roots[i + 1][0]) / 2 + 0.5];
    return `<path d="M${from} ${Math.max(parts(i)[1], parts(i + 1)[1]) + 8} L${to} 176" stroke="#e9b48f" stroke-width="2" />`;
  });
  // The last argument is the part of the page that the picture covers, centred at its bottom: a
  // picture of 200 by 250 on a page of 300 by 400 begins at (50, 150).
  return svg(
    picture.width,
    picture.height,
    `<g stroke-linecap="round" stroke-linejoin="round">${shape("#e9b48f", 4)}${shape("#fbd9bd", 0)}${nails.join("")}${creases.join("")}</g>
    <rect x="102" y="304" width="92" height="30" rx="8" fill="${theme}" />`,
    `${(page.width - picture.width) / 2} ${page.height - picture.height} ${picture.width} ${picture.height}`,
  );
}

/**
 * The upper left corner; turns of 90° around the middle, (110, 110), make the other three.
 */
const corner = (turn) => `<path d="M8 52 V28 a20 20 0 0 1 20 -20 H52" transform="rotate(${turn} 110 110)" />`;

/**
 * `add_face_two` is enlarged by replacing text, so it depends on how `person` writes its size.
 * Should that wording change, `replace` finds nothing and the picture keeps its old size without
 * an error. The names from zero to six stand for the number of coloured ridges, so `six` is the
 * finished print.
 */
export const pictures = {
  add_pass: front("keypad", "dialpad"),
  add_finger: front("reader", "fingerprint"),
  add_face: front("camera", "face-id"),
  share: front(undefined, "users"),
  add_face_two: person(["#ffe9c7", "#ffd596"], "#f8cfae", "#3d2b2b", "#4a5d8f", false).replace(
    'width="120" height="120"',
    'width="160" height="160"',
  ),
  add_face_border: svg(
    220,
    220,
    `<g fill="none" stroke="${theme}" stroke-width="5" stroke-linecap="round">${[0, 90, 180, 270].map(corner).join("")}</g>`,
  ),
  ...Object.fromEntries(
    ["zero", "one", "two", "three", "four", "five", "six"].map((name, i) => [name, fingerprint(i)]),
  ),
  hand: rightHand(),

  lock_add_user_icon: icon("user-plus", { color: ink }),
  lock_ungroup_icon: badge(44, "key", "#fff1d9", "#e8890c", 1.9),
  user_manager_dianji_icon: icon("hand-click", { size: 16, color: theme, stroke: 1.3 }),
  user_head: badge(44, "user", "#e9ebf0", pale, 2),
  finger_pass: badge(32, "fingerprint", "#fff1d9", "#e8890c", 1.4),
  num_pass: badge(32, "dialpad", "#e2f0ff", "#3a82dc", 1.4),
  card_pass: badge(32, "credit-card", "#efe8ff", "#7a5bd0", 1.4),
  face_pass: badge(32, "face-id", "#ddf6ec", "#1f9e7c", 1.4),

  short_message: badge(52, "message-dots", "#31c37c", white, 2.2),
  qq: badge(52, "brand-qq", "#3a9bef", white, 2.2),
};
