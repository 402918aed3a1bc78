/*
 * Draws a speaker's emblem in a fixed square, before rays and a halo, with two clouds at its foot
 * and the name beneath.
 */
import { alpha, shades, type Tone } from "../color";
import { halo, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { luckyCloud, rays } from "../ornaments";
import { type Picture, picture } from "../picture";
import { circle } from "../svg";
import { raisedText } from "./lettering";

const SIDE = 150;
const MIDDLE = SIDE / 2;

/** Who speaks at the head of a page, on clouds and with the name. */
export function herald(subject: Subject, name: string, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // Both clouds share one height and differ only in offset and span, whose signs are opposite for
  // left and right.
  const cloud = (across: number, span: number) =>
    luckyCloud(MIDDLE + across, 112, span, vertical(0xfffaec, light), alpha(dark, 0.7));
  // The clouds follow the emblem so that they cover its lower end, and the name comes last to stay
  // readable.
  return picture(SIDE, SIDE, () => [
    rays(MIDDLE, 68, MIDDLE, light, 16),
    circle(MIDDLE, 70, 66, { fill: halo(base, 0.75) }),
    emblem(subject, MIDDLE, 58, 112, tone),
    cloud(-34, -66),
    cloud(34, 66),
    raisedText(name, MIDDLE, 136, "gold", { size: 20, font: "heavySerif" }),
  ]);
}
