import { shades, type Tone } from "../art/color";
import { metal } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { type Picture, picture } from "../art/picture";
import { circle, polar, times } from "../art/svg";

const PEARLS = 16;

/** A ring with its emblem on top and a smaller one on either side below. A rare one is set with pearls. */
export function headFrame(subject: Subject, tone: Tone, isRare: boolean): Picture {
  const pearl = (index: number) =>
    circle(...polar(48, 48, 39, (index * 360) / PEARLS), 3.4, { fill: metal("gold"), stroke: shades(tone).dark });
  return picture(96, 96, () => [
    circle(48, 48, 38, { fill: "none", stroke: shades(tone).dark, strokeWidth: 8 }),
    circle(48, 48, 38, { fill: "none", stroke: metal(tone), strokeWidth: 5 }),
    isRare && times(PEARLS, pearl),
    emblem(subject, 48, 12, 24, tone),
    ...[16, 80].map((x) => emblem(subject, x, 72, 18, tone)),
  ]);
}
