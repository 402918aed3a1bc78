import { colors } from "@/widgets/theme/tokens";
import { darken, shades, type Tone } from "../color";
import { shadow } from "../filters";
import { vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { type Picture, picture, resized } from "../picture";
import { fitted, text } from "../text";
import { DISC_CENTRE, DISC_SIDE, disc } from "./disc";

export interface MedallionOptions {
  /** The width; a label makes the picture an eighth taller. */
  size?: number;
  /** The colour of the face. */
  tone?: Tone;
  /** A larger label grows upwards, over the emblem. */
  labelSize?: number;
}

const LABEL_OVERHANG = 8;
const LABEL = { size: 17, bottom: 69.5 };

/** A round button for the bars: a gold emblem on a dark face, with its label across the foot. */
export function medallion(subject: Subject, label = "", options: MedallionOptions = {}): Picture {
  const { size = DISC_SIDE, tone = "ink", labelSize = LABEL.size } = options;
  const { base, dark } = shades(tone);
  const style = { size: labelSize, fill: colors.text, stroke: colors.outline, strokeWidth: 2 };
  const drawing = picture(DISC_SIDE, DISC_SIDE + (label ? LABEL_OVERHANG : 0), () => [
    disc(vertical(base, darken(dark, 0.2)), "gold", shadow(1.2, emblem(subject, DISC_CENTRE, label ? 30 : 32, 39))),
    label && text(label, DISC_CENTRE, LABEL.bottom - labelSize / 2, fitted(label, DISC_SIDE - 4, style)),
  ]);
  return resized(drawing, size);
}
