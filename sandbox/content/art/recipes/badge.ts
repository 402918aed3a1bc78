/*
 * Makes small enamelled signs: plaques in several outlines with an emblem or letters, and ribbons
 * that grow with their text. Plaques are drawn in a square of 64 and ribbons at a height of 36,
 * and only the finished picture is resized, so the numbers here hold for any size asked for. Both
 * get their body from `enamel`, which paints a dark contour, a metal rim and a shaded face.
 */
import { alpha, darken, mix, shades, type Tone, WHITE } from "../color";
import { metal, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { type Picture, picture, resized } from "../picture";
import { group, type Markup, path, polar, times } from "../svg";
import { fitted, textWidth } from "../text";
import { raisedText } from "./lettering";

const SIDE = 64;
const CENTRE = SIDE / 2;

/**
 * Each piece ends with a control point and no end point: the next piece's notch supplies it. The
 * pieces must therefore be joined without a separator, and the outline adds the first notch once
 * more to finish the last curve.
 */
const petals = times(8, (index) => {
  const [notch, bend, tip, back] = [
    polar(CENTRE, CENTRE, 26, index * 45 - 22.5),
    polar(CENTRE, CENTRE, 29.5, index * 45 - 13),
    polar(CENTRE, CENTRE, 30, index * 45),
    polar(CENTRE, CENTRE, 29.5, index * 45 + 13),
  ];
  return `${notch}Q${bend} ${tip}Q${back} `;
});
/**
 * Thirteen points for twelve arcs: the last, at 360 degrees, repeats the first so that the final
 * arc has an end.
 */
const scallops = times(13, (index) => polar(CENTRE, CENTRE, 26, index * 30));
/**
 * Even points lie at 30 and odd ones at 24, which gives twelve spikes.
 */
const spikes = times(24, (index) => polar(CENTRE, CENTRE, index % 2 ? 24 : 30, index * 15));

const OUTLINES = {
  /** As bronze mirrors are cast. */
  mirror: `M${petals.join("")}${polar(CENTRE, CENTRE, 26, -22.5)}Z`,
  hexagon: "M32 3L57 17.5V46.5L32 61L7 46.5V17.5Z",
  diamond: "M32 2.5L61.5 32L32 61.5L2.5 32Z",
  seal: "M14 6H50Q50 14 58 14V50Q50 50 50 58H14Q14 50 6 50V14Q14 14 14 6Z",
  flower: `M${scallops.join("A8 8 0 0 1 ")}Z`,
  burst: `M${spikes.join("L")}Z`,
};

export interface BadgeOptions {
  shape?: keyof typeof OUTLINES;
  /**
   * The side of the finished square, 64 if left out.
   */
  size?: number;
  rim?: Tone;
}

/** An emblem on an enamelled plaque: a guild's arms, a rank, an achievement. */
export function badge(subject: Subject, tone: Tone, options: BadgeOptions = {}): Picture {
  return plaque(() => emblem(subject, CENTRE, 31, 34, options.rim), tone, options);
}

/** A character or two on a plaque: "1", "荐", "8折". */
export function textBadge(content: string, tone: Tone, options: BadgeOptions = {}): Picture {
  const style = { size: 30, font: "heavy" } as const;
  // The gold default is repeated here because `plaque` fills in its own defaults only later.
  const letters = () => raisedText(content, CENTRE, 30.5, options.rim ?? "gold", fitted(content, 38, style));
  return plaque(letters, tone, options);
}

/** A few words on a swallow-tailed ribbon as long as they need: a player's title, "限时", "已领取". */
export function ribbon(content: string, tone: Tone, height = 36): Picture {
  const style = { size: 19, font: "heavy", spacing: 1 } as const;
  // The extra 60 is 17 on each side for the tails and 13 on each side between the text and the
  // body's edge.
  const width = Math.ceil(textWidth(content, style)) + 60;
  const tail = enamel("M2 11H26V33H2L9 22Z", darken(shades(tone).base, 0.3), "gold", 1.2);
  // The tails come first and reach to 26, under the body that starts at 17. The right one is the
  // left one mirrored, so x = 2 becomes `width - 2`.
  const drawing = picture(width, 36, () => [
    tail,
    group({ transform: `translate(${width}) scale(-1 1)` }, tail),
    enamel(`M17 3H${width - 17}V29H17Z`, tone, "gold", 1.6),
    raisedText(content, width / 2, 15.5, "gold", style),
  ]);
  // The width grows in step with the height: a ribbon 141 wide is 282 wide at a height of 72.
  return resized(drawing, Math.ceil((width * height) / 36), height);
}

function plaque(content: Markup, tone: Tone, { shape = "mirror", size = SIDE, rim = "gold" }: BadgeOptions): Picture {
  // Shrinks the outline about the centre: 32 * (1 - 0.82) = 5.76. Another scale needs another
  // shift.
  const inlay = { fill: "none", stroke: alpha(WHITE, 0.3), transform: "translate(5.76 5.76) scale(.82)" };
  return resized(
    picture(SIDE, SIDE, () => [enamel(OUTLINES[shape], tone, rim, 2.6), path(OUTLINES[shape], inlay), content]),
    size,
  );
}

function enamel(outline: string, tone: Tone, rim: Tone, rimWidth: number): string {
  const { base, dark } = shades(tone);
  // The dark stroke is 1.8 wider than the rim painted over it, so 0.9 of it shows outside as a
  // contour.
  return group(
    { strokeLinejoin: "round" },
    path(outline, { stroke: darken(shades(rim).dark, 0.6), strokeWidth: rimWidth + 1.8 }),
    path(outline, { fill: vertical(base, mix(base, dark, 0.85)), stroke: metal(rim), strokeWidth: rimWidth }),
  );
}
