import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, mix, shades, type Tone } from "../color";
import { glow } from "../filters";
import { halo, horizontal, metal, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { cornerKeys, glints, luckyCloud, rays } from "../ornaments";
import { atResolution, type Picture, picture } from "../picture";
import { range } from "../scenery";
import { circle, clipped, rect } from "../svg";
import { fitted, text } from "../text";
import { raisedText } from "./lettering";

export interface BannerOptions {
  subtitle?: string;
  width?: number;
  height?: number;
  /** For a file that cannot be see-through: the page shows at its round corners. */
  opaque?: boolean;
}

const MARGIN = 30;
const RADIUS = 10;
/** From the right edge to the middle of a prize. */
const SEAT = 84;

/**
 * The head of an activity page or a row of a hub: the title on the left, an emblem on clouds on the right. Without an
 * emblem the clouds are free for a prize, which the page puts there.
 */
export function banner(title: string, subject: Subject | undefined, tone: Tone, options: BannerOptions = {}): Picture {
  const { subtitle, width = 500, height = 150, opaque } = options;
  const { light, base, dark } = shades(tone);
  const night = darken(dark, 0.55);
  const size = Math.min(height * 0.76, width * 0.32);
  const [x, y] = [width - (subject === undefined ? SEAT : MARGIN + size * 0.62), height * 0.47];
  const room = x - size * 0.6 - MARGIN;
  const titleSize = Math.min(46, height * 0.32);
  const titleY = height / 2 - (subtitle ? 15 : 0);
  const titleStyle = { size: titleSize, font: "heavySerif", spacing: 2, align: "left" } as const;
  const subtitleStyle = { size: 17, fill: colors.text, stroke: night, align: "left" } as const;
  const cloud = (offset: number, span: number) =>
    luckyCloud(x + size * offset, y + size * 0.5, size * span, vertical(light, mix(light, base, 0.6)), dark);
  const frame = [1.5, 1.5, width - 3, height - 3] as const;
  const drawing = picture(width, height, () => [
    opaque && rect(0, 0, width, height, { fill: colors.pageTop }),
    clipped(
      rect(...frame, { rx: RADIUS }),
      rect(...frame, { fill: vertical(dark, mix(dark, base, 0.75)) }),
      rays(x, y, width * 0.5, light, 22),
      range(width, height * 1.08, height * 0.85, { color: mix(dark, base, 0.2), mist: base, seed: title }),
      range(width, height * 1.15, height * 0.55, { color: darken(dark, 0.3), mist: dark, seed: `${title} near` }),
      rect(...frame, { fill: horizontal(alpha(night, 0.85), [0.7, alpha(night, 0)]) }),
      circle(x, y, size * 0.9, { fill: halo(light, 0.75) }),
      glints(width, height, 16, light, title),
      subject && glow(alpha(light, 0.5), 7, emblem(subject, x, y, size)),
      cloud(-0.48, -0.66),
      cloud(0.42, 0.56),
    ),
    rect(...frame, { rx: RADIUS, fill: "none", stroke: metal("gold"), strokeWidth: 2 }),
    cornerKeys(width, height, 8, alpha(shades("gold").base, 0.7)),
    raisedText(title, MARGIN, titleY, "gold", fitted(title, room, titleStyle)),
    subtitle && text(subtitle, MARGIN + 2, titleY + titleSize / 2 + 20, fitted(subtitle, room, subtitleStyle)),
  ]);
  return atResolution(drawing, 1.5);
}
