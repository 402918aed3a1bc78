import { BLACK, shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { fadingEnds, halo, horizontal } from "../../art/gradients";
import { glint, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { circle, group, path, polar, rect, star, times } from "../../art/svg";

/** A dark band between two bright lines, fading out at both ends. `peak` is where it is strongest, from 0 to 1. */
export function band(width: number, height: number, tone: Tone = "gold", peak = 0.5): Picture {
  const fading = (color: number, opacity: number) => horizontal(...fadingEnds(color, opacity, peak / 2, peak * 1.5));
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: fading(BLACK, 0.58) }),
    [0, height - 1].map((y) => rect(0, y, width, 1, { fill: fading(shades(tone).base, 0.8) })),
  ]);
}

/** Shafts of light round a glow. */
export function sunburst(tone: Tone, size: number): Picture {
  const { light, base } = shades(tone);
  const middle = size / 2;
  return picture(size, size, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.8) }),
    rays(middle, middle, middle, light),
  ]);
}

/** Glints on a circle. */
export function glintRing(tone: Tone, size: number): Picture {
  const spark = (index: number) => {
    const [x, y] = polar(size / 2, size / 2, size * (index % 2 ? 0.33 : 0.43), index * 36);
    return glint(x, y, size * (index % 3 ? 0.035 : 0.06), shades(tone).base);
  };
  return picture(size, size, () => times(10, spark));
}

/** A glowing ring of dashes round a star with that many tips. */
export function sealRing(tone: Tone, size: number, tips: number): Picture {
  const { light, base } = shades(tone);
  const [middle, radius] = [size / 2, size / 2 - 8];
  const dash = (Math.PI * (radius - 8)) / (tips * 6);
  const lines = group(
    { fill: "none", stroke: light, strokeOpacity: 0.85 },
    circle(middle, middle, radius, { strokeWidth: 1.6 }),
    circle(middle, middle, radius - 8, { strokeWidth: 5, strokeDasharray: `${dash} ${dash}` }),
    star(middle, middle, radius - 14, (radius - 14) * 0.8, tips, { strokeWidth: 1 }),
  );
  return picture(size, size, () => glow(base, 2.5, lines));
}

/** The eight trigrams between two glowing rings. */
export function trigramRing(tone: Tone, size: number): Picture {
  const { light, base } = shades(tone);
  const [middle, radius, line] = [size / 2, size / 2 - 8, size * 0.065];
  /** Three lines, each whole or broken by a bit of the trigram's number. */
  const trigram = (number: number) =>
    path(
      times(3, (row) => {
        const y = middle - radius + size * (0.035 + row * 0.032);
        const gap = number & (1 << row) ? 0 : size * 0.012;
        return `M${middle - line} ${y}H${middle - gap}M${middle + gap} ${y}H${middle + line}`;
      }).join(""),
      { transform: `rotate(${number * 45} ${middle} ${middle})`, strokeWidth: size * 0.016 },
    );
  const lines = group(
    { fill: "none", stroke: light, strokeOpacity: 0.95 },
    circle(middle, middle, radius, { strokeWidth: 1.6 }),
    circle(middle, middle, radius - size * 0.135, { strokeWidth: 1.2 }),
    times(8, trigram),
  );
  return picture(size, size, () => glow(base, 2.5, lines));
}
