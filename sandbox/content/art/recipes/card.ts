/*
 * Draws collectable cards: a lit ground of rays, rings and peaks, an emblem in the light, and a
 * gold frame with an optional name. The ground is also exported for use without the card.
 * `cardHeart` gives the centre and radius to both ground and card, which keeps the emblem inside
 * its rings. `cardFrame` is a separate picture with the same inset as the card's frame, so it has
 * to be made at the card's own size.
 */
import { qualityColor } from "@/core/goods/qualities";
import { alpha, darken, mix, shades, type Tone } from "../color";
import { glow } from "../filters";
import { halo, metal, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { cornerKeys, glints, rays } from "../ornaments";
import { type Picture, picture } from "../picture";
import { range } from "../scenery";
import { circle, clipped, type Markup, rect } from "../svg";
import { fitted } from "../text";
import { raisedText } from "./lettering";

export interface CardOptions {
  /**
   * Defaults to 150, and the height to 200.
   */
  width?: number;
  height?: number;
  /** Written across the foot. Without it the foot stays dark, for the screen's own label. */
  name?: string;
}

/** Misty peaks under the light that a card's subject stands in. */
export function cardGround(width: number, height: number, tone: Tone, seed: string | number): Markup {
  const { light, base, dark } = shades(tone);
  const night = darken(dark, 0.6);
  const [x, y, radius] = cardHeart(width, height);
  // The veil over the foot comes last and darkens the peaks. At a height of 200 it starts at 140
  // and is nearly solid from 173, where the card's name is centred.
  return [
    rect(0, 0, width, height, { fill: vertical(night, [0.5, dark], [0.75, mix(dark, base, 0.6)]) }),
    rays(x, y, height * 0.62, base, 18),
    circle(x, y, radius * 1.45, { fill: halo(mix(base, light, 0.35), 0.9) }),
    circle(x, y, radius, { fill: "none", stroke: alpha(light, 0.45) }),
    circle(x, y, radius + 4, { fill: "none", stroke: alpha(light, 0.3), strokeWidth: 2, strokeDasharray: "1 5" }),
    glints(width, height * 0.7, 10, light, seed),
    range(width, height * 0.92, height * 0.32, { color: darken(dark, 0.3), mist: mix(dark, base, 0.3), seed }),
    rect(0, height * 0.7, width, height * 0.3, { fill: vertical(alpha(night, 0), [0.55, alpha(night, 0.9)], night) }),
  ];
}

/**
 * The smaller limit wins, so the rings fit narrow and low cards alike: 150 by 200 gives the centre
 * 75, 86 and the radius min(60, 64) = 60.
 */
const cardHeart = (width: number, height: number) =>
  [width / 2, height * 0.43, Math.min(width * 0.4, height * 0.32)] as const;

/** A collectable: its emblem in a halo above misty peaks, in a gold frame. */
export function card(subject: Subject, tone: Tone, options: CardOptions = {}): Picture {
  const { width = 150, height = 200, name } = options;
  const { light, dark } = shades(tone);
  const night = darken(dark, 0.6);
  const [x, y, radius] = cardHeart(width, height);
  // An inset of 2 lets the stroke of 4 end exactly at the picture's edge.
  const outline = [2, 2, width - 4, height - 4] as const;
  // Only the ground and the glowing emblem are clipped to the round corners. The gold stroke of
  // 2.4 lies over the dark one of 4, which leaves a dark line of 0.8 on both sides. A subject that
  // is a string seeds the peaks, so such cards differ; others share those of their tone.
  return picture(width, height, () => [
    clipped(
      rect(...outline, { rx: 9 }),
      cardGround(width, height, tone, typeof subject === "string" ? subject : tone),
      glow(alpha(light, 0.5), 7, emblem(subject, x, y, radius * 1.72)),
    ),
    rect(...outline, { rx: 9, fill: "none", stroke: night, strokeWidth: 4 }),
    rect(...outline, { rx: 9, fill: "none", stroke: metal("gold"), strokeWidth: 2.4 }),
    cornerKeys(width, height, 8, alpha(shades("gold").base, 0.85)),
    name && raisedText(name, x, height - 27, "gold", fitted(name, width - 44, { size: 20, font: "heavySerif" })),
  ]);
}

/** Lies over a card's own frame, and tells its quality. */
export function cardFrame(quality: number, width: number, height: number): Picture {
  // Inset and width match the card's dark stroke, so this covers the gold frame below it.
  const frame = { rx: 8, fill: "none", stroke: metal(qualityColor(quality)), strokeWidth: 4 };
  return picture(width, height, () => rect(2, 2, width - 4, height - 4, frame));
}
