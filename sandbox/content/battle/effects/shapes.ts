/** What the effects of a fight are made of. All is painted solid with a darker rim, so that it reads on a bright map. */
import { alpha, mix, type Shades, shades, type Tone, WHITE } from "../../art/color";
import { animate, easeOut } from "../../art/effects/animate";
import { halo, radial } from "../../art/gradients";
import type { Picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { circle, group, type Markup, polar, polygon, times } from "../../art/svg";

/** How far the ground lies below the point where a skill sets off or lands. */
export const GROUND = 46;

/** The settings of a layer that lies on that ground, beneath the figures. */
export const ON_GROUND = { y: GROUND, below: true };

/** Lays a drawing flat on the ground. */
export function flat(...content: Markup[]): string {
  return group({ transform: "scale(1 .42)" }, content);
}

export function at(x: number, y: number, turn: number, ...content: Markup[]): string {
  return group({ transform: `translate(${x} ${y}) rotate(${turn})` }, content);
}

/** Draws `count` things that each have their own share of the circle and their own luck, the same in every frame. */
export function scatter(seed: string, count: number, draw: (angle: number, luck: number) => Markup): Markup {
  const random = seeded(seed);
  return times(count, (index) => draw(((index + random() * 0.7) * 360) / count, random()));
}

/** A ray from one distance to another, pointed at both ends. */
function needle(angle: number, from: number, to: number, width: number, fill: number): string {
  const middle = -(from + (to - from) * 0.35);
  const outline = [
    [0, -from],
    [width, middle],
    [0, -to],
    [-width, middle],
  ] as const;
  return at(0, 0, angle, polygon(outline, { fill }));
}

/** A round cloud of one tone, lit from within. */
export function puff(x: number, y: number, radius: number, tone: Tone): string {
  const { light, base, dark } = shades(tone);
  return circle(x, y, Math.max(0, radius), {
    fill: radial(light, [0.55, base], [0.85, mix(base, dark, 0.4)], alpha(dark, 0)),
  });
}

/** The star of a blow that lands. */
export function impact(tone: Tone, size: number, frames = 5): Picture[] {
  const { light, base } = shades(tone);
  return animate(size, size, frames, (time) => {
    const reach = (size / 2) * (0.55 + 0.45 * easeOut(time));
    const left = 1 - time;
    const rays = (width: number, fill: number) =>
      scatter("impact", 9, (angle, luck) => {
        const tip = reach * (0.55 + 0.45 * luck);
        return needle(angle, tip * time * 0.9, tip, width * left * size, fill);
      });
    return [
      circle(0, 0, size * 0.34 * left, { fill: halo(base) }),
      rays(0.05, base),
      rays(0.026, light),
      circle(0, 0, size * 0.12 * left ** 2, { fill: WHITE }),
    ];
  });
}

/** A ring that runs outwards along the ground. */
export function shockwave(tone: Tone, width: number, frames = 7): Picture[] {
  const { light, base } = shades(tone);
  const wave = radial([0.5, alpha(base, 0)], [0.82, alpha(base, 0.8)], [0.93, light], alpha(base, 0));
  return animate(width, Math.ceil(width * 0.42), frames, (time) =>
    flat(circle(0, 0, (width / 2) * (0.3 + 0.7 * easeOut(time)), { fill: wave, opacity: 1 - time ** 2 })),
  );
}

/** A cloud that bursts outwards, rises and breaks up. It is painted in three coats, from its rim to its core. */
export function billow({ dark, base, light }: Shades, size: number, frames = 8): Picture[] {
  return animate(size, size, frames, (time) => {
    const coat = (fill: number, share: number, spread: number) =>
      scatter("billow", 11, (angle, luck) => {
        const [x, y] = polar(0, 0, size * spread * (0.12 + 0.2 * easeOut(time)) * (0.5 + luck * 0.6), angle);
        const radius = size * (0.09 + 0.07 * luck) * (share - time ** 2 * 0.85);
        return radius > 0 && circle(x, y * 0.85 - size * 0.1 * time, radius, { fill });
      });
    return group(
      { opacity: 0.95 - time ** 3 * 0.7 },
      coat(dark, 1.05, 1),
      coat(base, 0.86, 0.92),
      coat(light, 0.62, 0.7),
    );
  });
}

/** Pieces that are thrown up and fall again. */
export function debris(size: number, count: number, piece: (scale: number) => Markup, frames = 8): Picture[] {
  return animate(size, size, frames, (time) =>
    group(
      { opacity: 1 - time ** 4 },
      scatter("debris", count, (angle, luck) => {
        const [x, y] = polar(0, 0, size * 0.42 * (0.45 + 0.55 * luck) * easeOut(time + 0.1), angle * 0.6 - 108);
        return at(
          x,
          y + size * 0.3 * time ** 2,
          angle * 0.6 - 108 + 160 * time * (luck - 0.5),
          piece(0.6 + luck * 0.6),
        );
      }),
    ),
  );
}
