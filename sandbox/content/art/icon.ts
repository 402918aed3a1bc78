import { darken, mix, shades, type Tone } from "./color";
import { outline } from "./filters";
import { gradient } from "./gradients";
import { iconShape } from "./iconSets";
import { type Picture, place } from "./picture";
import { group, type Paint } from "./svg";

/** What a recipe shows: an icon's name ("broadsword", "emoji:tiger") or any picture. */
export type Subject = string | Picture;

/** A subject centred on a point. Silhouettes take `fill`; emoji and pictures keep their own colours. */
export function icon(subject: Subject, x: number, y: number, size: number, fill?: Paint): string {
  if (typeof subject !== "string") return place(subject, x, y, size / Math.max(subject.width, subject.height));
  const shape = iconShape(subject);
  const transform = `translate(${x - size / 2} ${y - size / 2}) scale(${size / shape.size})`;
  if (shape.colored) return group({ transform }, shape.body);
  return group({ transform, fill: fill ?? tonedFill("gold") }, shape.body.replaceAll(' fill="currentColor"', ""));
}

/** A subject in a tone's metal with a dark rim, which reads on any background. */
export function emblem(subject: Subject, x: number, y: number, size: number, tone: Tone = "gold"): string {
  const rim = darken(shades(tone).dark, 0.6);
  return outline(rim, Math.min(2.4, 0.6 + size / 70), icon(subject, x, y, size, tonedFill(tone)));
}

/** Spans the silhouettes' whole square, so that an icon of several shapes is lit as one. */
function tonedFill(tone: Tone): Paint {
  const { light, base, dark } = shades(tone);
  const span = { gradientUnits: "userSpaceOnUse", x1: 190, y1: 20, x2: 320, y2: 500 };
  return gradient("linearGradient", span, [light, mix(light, base, 0.45), base, mix(base, dark, 0.3)]);
}
