/*
 * Composes two kinds of pictures from a few parts. For the camera, `figure` draws a visitor with
 * the feet at (0, 0), and `landing` puts that markup over the finished background, so a transform
 * alone decides how near the visitor stands. For the plans, `card` takes the texts first and the
 * chosen state later.
 */
import { downwards, glyph, grey, ink, onOff, svg, theme } from "./draw/pen.mjs";

/** What the simulated cloud serves for a door lock: the frames of its camera, and the cards of the storage plans. */
export const folder = "public/pictures";
export const scales = { "": 1.5 };

/** The landing, as the camera in the door sees it. */
const landing = (body = "") =>
  svg(
    360,
    640,
    `<rect width="360" height="640" fill="#b9b2a6" /><path d="M0 0h360L270 150H90z" fill="#d9d5cc" />
    <path d="M360 0v640l-90-220V150z" fill="#aaa397" /><rect x="90" y="150" width="180" height="270" fill="#cfc8bb" />
    <path d="M0 640l90-220h180l90 220z" fill="#7d7872" /><path d="M130 420L80 640M180 420v220M230 420l50 220M70 470h220M42 540h276" stroke="#8d8882" stroke-width="2" />
    <ellipse cx="180" cy="96" rx="38" ry="11" fill="#fffbe8" /><rect x="132" y="222" width="96" height="198" fill="#8e969e" />
    <path d="M138 228h41v192h-41zM181 228h41v192h-41z" fill="#b4bcc4" /><rect x="240" y="306" width="10" height="24" rx="3" fill="#8e969e" />
    <path d="M22 150l44 46v282l-44 108z" fill="#6e5140" /><circle cx="56" cy="360" r="4" fill="#d8c08a" />
    <path d="M282 452h36l-6 52h-24z" fill="#b5694a" /><path d="M300 456c-34-26-30-66-22-84 14 18 20 34 22 52 2-34 10-54 24-68 8 40 0 76-24 100z" fill="#4f8a5b" />${body}`,
  );

/** Somebody who stands at (0, 0). `head` lies over the face, `front` over the coat. */
const figure = (coat, skin, head, front = "") =>
  `<ellipse rx="46" ry="8" fill="#0003" /><path d="M-26-90h52L22 0H6L0-66-6 0h-16z" fill="#333a48" />
  <path d="M-42-80v-62q0-28 28-30h28q28 2 28 30v62z" fill="${coat}" /><rect x="-7" y="-182" width="14" height="16" rx="6" fill="${skin}" />
  <ellipse cy="-196" rx="19" ry="22" fill="${skin}" /><circle cx="-7" cy="-196" r="1.8" fill="${ink}" /><circle cx="7" cy="-196" r="1.8" fill="${ink}" />
  <path d="M-5-186q5 4 10 0" fill="none" stroke="#a5604a" stroke-width="1.5" stroke-linecap="round" />${head}${front}`;

/**
 * Each key becomes a part of the picture names. The courier's hands come after the parcel in
 * `front`, so they lie over its edges at x = -30 and 30. The stranger's second path runs from y =
 * -191 to -174 and hides the mouth that `figure` draws at -186.
 */
const visitors = {
  courier: figure(
    "#e8952c",
    "#f0bf98",
    `<path d="M-20-204q0-18 20-18t20 18l6 3h-52z" fill="#c9761a" />`,
    `<rect x="-30" y="-140" width="60" height="44" rx="2" fill="#c9a06a" /><rect x="-5" y="-140" width="10" height="44" fill="#e6d3ae" />
    <circle cx="-30" cy="-108" r="7" fill="#f0bf98" /><circle cx="30" cy="-108" r="7" fill="#f0bf98" />`,
  ),
  neighbour: figure(
    "#3f8f87",
    "#f8cfae",
    `<path d="M-17-176q-12-44 17-45t17 45q4-26-9-33-8 8-24 8-3 12-1 25z" fill="#3d2b2b" />`,
  ),
  stranger: figure(
    "#39404d",
    "#e5ad84",
    `<path d="M-16-170q-20-52 16-54t16 54q6-36-16-37t-16 37z" fill="#2a303b" /><path d="M-16-191h32q-2 17-16 17t-16-17z" fill="#dfe6ee" />`,
  ),
};

/**
 * Returns a function of the state, as `onOff` takes it. The frame starts at 1 with a stroke of 2,
 * so its outer edge falls exactly on the picture's edge. Without the choice both gradient colours
 * are white and the check is left out. The price is printed as a plain number: 19.9 stays 19.9,
 * and 0 shows as 0.
 */
const card = (days, price, period) => (isOn) =>
  svg(
    160,
    134,
    `<defs>${downwards("card", isOn ? "#fff6e4" : "#ffffff", isOn ? "#ffe3b0" : "#ffffff")}</defs>
    <rect x="1" y="1" width="158" height="132" rx="14" fill="url(#card)" stroke="${isOn ? theme : "#e5e5e5"}" stroke-width="2" />
    <g font-family="Noto Sans CJK SC, sans-serif" text-anchor="middle"><text x="80" y="36" font-size="15" font-weight="bold" fill="${ink}">${days}天循环存储</text>
    <text x="80" y="82" font-size="32" font-weight="bold" fill="#e8890c"><tspan font-size="16">¥</tspan>${price}</text>
    <text x="80" y="110" font-size="12" fill="${grey}">${period}</text></g>
    ${isOn ? glyph("circle-check-filled", { x: 141, y: 115, size: 20, color: theme }) : ""}`,
  );

/**
 * Far, the feet stand at y = 470 and the head, 218 units tall, reaches up to 252. Near, the scale
 * of 2.6 puts the feet at 800, below the frame of 640, so the legs are cut off, while the top of
 * the head comes to 800 - 218 * 2.6, about 233. The face thus stays in view at both distances.
 */
export const pictures = {
  "door/empty": landing(),
  ...Object.fromEntries(
    Object.entries(visitors).flatMap(([name, visitor]) => [
      [`door/${name}-far`, landing(`<g transform="translate(160 470)">${visitor}</g>`)],
      [`door/${name}-near`, landing(`<g transform="translate(184 800) scale(2.6)">${visitor}</g>`)],
    ]),
  ),
  // as the plans of simulator/home/Checkout.ts
  ...onOff("plan/month-7", card(7, 9.9, "1个月")),
  ...onOff("plan/month-30", card(30, 19.9, "1个月")),
  ...onOff("plan/month-3", card(3, 0, "体验1个月")),
  ...onOff("plan/year-7", card(7, 99, "12个月")),
  ...onOff("plan/year-30", card(30, 199, "12个月")),
};
