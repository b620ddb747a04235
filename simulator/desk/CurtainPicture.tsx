import { observer } from "mobx-react";
import { typeOfStyle } from "../../modules/kit/curtain/properties";
import type { Device } from "../home/Device";
import { motorOf } from "../home/Motor";

/** The window's left edge and its width, in a drawing of 100 by 100. */
const LEFT = 20;
const WIDTH = 60;
const GATHERED = 9;
/** As long as a step of the motor: the steps join into one movement. */
const GLIDE = "transform 0.1s linear";

/** A curtain where its motor has it now, in its style and with the angle of its vanes. */
export const CurtainPicture = observer(({ device }: { device: Device }) => {
  const { position, style } = motorOf(device);
  const type = typeOfStyle(style);
  const angle = device.properties.get("FlipAngle");
  const track = type === "normal" ? WIDTH / 2 : WIDTH;
  const share = 1 - ((1 - GATHERED / track) * position) / 100;
  const fold = 5;
  const turned = angle === undefined ? 1 : Math.max(0.2, Math.abs(Math.cos((Number(angle) * Math.PI) / 180)));

  const panel = (edge: number, way: 1 | -1) => (
    <g style={{ transform: `translateX(${edge}px) scaleX(${way * share})`, transition: GLIDE }}>
      <rect y={25} width={track} height={54} fill="#fde9c8" opacity={0.75} />
      {Array.from({ length: track / fold }, (_, i) => (
        <rect
          key={i}
          x={-fold / 2}
          y={25}
          width={fold + 0.2}
          height={54}
          rx={1.2}
          fill={i % 2 ? "#e5a558" : "#f2bf7e"}
          style={{ transform: `translateX(${(i + 0.5) * fold}px) scaleX(${turned})`, transition: "transform 0.6s" }}
        />
      ))}
    </g>
  );
  return (
    <svg viewBox="0 0 100 100" style={{ display: "block" }}>
      <circle cx={50} cy={50} r={50} fill="#c5cfe0" />
      <rect x={LEFT + 1} y={26} width={WIDTH - 2} height={50} fill="#a9d6fb" stroke="#fff" strokeWidth={2} />
      <circle cx={59} cy={38} r={5} fill="#fff3c4" />
      <path d="M22 75 V66 C32 58 42 62 50 67 C60 59 70 60 78 66 V75 Z" fill="#8fcda9" />
      {type !== "right" && panel(LEFT, 1)}
      {type !== "left" && panel(LEFT + WIDTH, -1)}
      <rect x={LEFT - 2} y={22} width={WIDTH + 4} height={4} rx={2} fill="#6f788e" />
    </svg>
  );
});
