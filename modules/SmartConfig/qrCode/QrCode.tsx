/*
 * Draws a text as a QR code in SVG, with one path for the white ground and one for all dark cells.
 */
import * as React from "react";
import Svg, { Path } from "react-native-svg";
import { encode } from "uqr";

interface QrCodeProps {
  label: string;
  text: string;
  size: number;
}

export function QrCode({ label, text, size }: QrCodeProps) {
  const { data, size: cells } = encode(text, { ecc: "M", border: 2 });
  // One unit square for each dark cell: column 3 in row 2 gives `M3 2h1v1h-1z`. The `viewBox`
  // counts in cells, so `size` alone sets the scale.
  const dark = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ""))).join("");
  return (
    <Svg
      accessibilityRole="image"
      accessibilityLabel={label}
      width={size}
      height={size}
      viewBox={`0 0 ${cells} ${cells}`}
    >
      <Path d={`M0 0h${cells}v${cells}h-${cells}z`} fill="#fff" />
      <Path d={dark} fill="#000" />
    </Svg>
  );
}
