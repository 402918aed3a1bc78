import { gradients, textSizes } from "@/widgets/theme/tokens";
import { darken, mix, shades, type Tone, WHITE } from "../color";
import { metal, vertical } from "../gradients";
import { luckyCloud } from "../ornaments";
import { type Picture, picture } from "../picture";
import type { Markup } from "../svg";
import { type TextStyle, text, textWidth } from "../text";
import type { Typeface } from "../typefaces";

export interface LetteringOptions {
  size?: number;
  tone?: Tone;
  font?: Typeface;
  /** Written from top to bottom, as on a name plate. */
  upright?: boolean;
  /** A lucky cloud on either side. */
  clouds?: boolean;
}

const LINE_HEIGHT = 1.08;

/** A title in raised metal letters. The picture is as large as its text. */
export function lettering(content: string, options: LetteringOptions = {}): Picture {
  const { size = 32, tone = "gold", font = "heavySerif", upright, clouds } = options;
  const style = { size, font, spacing: size * 0.04 };
  const lines = upright ? [...content] : content.split("\n");
  const margin = size * 0.16;
  const cloudWidth = clouds ? size * 1.5 : 0;
  const width = Math.ceil(Math.max(...lines.map((line) => textWidth(line, style))) + 2 * (margin + cloudWidth));
  const height = Math.ceil(lines.length * size * LINE_HEIGHT + 2 * margin);
  const cloud = (x: number, facing: number) =>
    luckyCloud(x, height * 0.56, facing * cloudWidth * 0.9, metal(tone), shades(tone).dark);
  return picture(width, height, () => [
    clouds && [cloud(cloudWidth * 0.56, -1), cloud(width - cloudWidth * 0.56, 1)],
    lines.map((line, index) => raisedText(line, width / 2, margin + (index + 0.48) * size * LINE_HEIGHT, tone, style)),
  ]);
}

/** A full screen's title as a picture, with the look of those that are texts. */
export function pageTitle(content: string): Picture {
  const style = { size: textSizes.title, font: "serif" } as const;
  const fill = vertical(...gradients.goldText);
  const [width, height] = [Math.ceil(textWidth(content, style)), Math.ceil(style.size * LINE_HEIGHT)];
  return picture(width, height, () => text(content, width / 2, height / 2, { ...style, fill }));
}

/** Metal letters with a dark rim and some thickness, for use inside other pictures. */
export function raisedText(content: string, x: number, y: number, tone: Tone, style: TextStyle): Markup {
  const { light, base, dark } = shades(tone);
  const depth = style.size * 0.04;
  const edge = { ...style, stroke: darken(dark, 0.62), strokeWidth: 0.6 + style.size * 0.055 };
  const face = vertical(mix(light, WHITE, 0.5), [0.38, light], [0.62, mix(light, base, 0.72)], base);
  return [
    text(content, x, y + depth, { ...edge, fill: dark }),
    text(content, x, y, { ...edge, fill: dark }),
    text(content, x, y + depth * 0.7, { ...style, fill: mix(base, dark, 0.6) }),
    text(content, x, y, { ...style, fill: face }),
  ];
}
