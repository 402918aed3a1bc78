/*
 * Draws four fires whose tongues and embers move with the phase. All of them share burning, which
 * lays down a halo, a layered flame and four rising embers. Each adds its own setting before or
 * after that call, and the order in the array decides what stands in front.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, type Markup, path, polar, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, inked, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

function tongues(phase: number): string {
  const [tip, side] = [5 * wave(phase), 3 * wave(phase + 0.3)];
  // The foot stays at y 30 while the tip and the two side points move. With side at 3 the side
  // points are at x -21 and 17, so both lean inwards together.
  const left = `M0 30Q-30 28-27 0Q-27-8 ${side - 24} -20Q-18-10-13-11Q-16-30 ${tip} -48`;
  return `${left}Q3-28 13-17Q18-20 ${20 - side} -29Q29-12 27 4Q26 29 0 30Z`;
}

/** A flame with two ever paler ones inside it. */
function flame(color: number, phase: number): Markup {
  // Adding the scale to the phase keeps the inner flames from moving in step with the outer one.
  const inner = (scale: number, y: number, fill: number) => at({ y, scale }, path(tongues(phase + scale), { fill }));
  return [path(tongues(phase), inked(color, 1.2)), inner(0.68, 8, lighten(color, 0.5)), inner(0.36, 16, WHITE)];
}

function burning(color: number, phase: number): Markup {
  const ember = (index: number) => {
    const age = (phase + index / 4) % 1;
    return circle((index - 1.5) * 20 + 4 * wave(age), -8 - 42 * age, 6 * (1 - age), {
      fill: halo(lighten(color, 0.6)),
    });
  };
  return [circle(0, 0, 52, { fill: halo(color, 0.7) }), flame(color, phase), times(4, ember)];
}

export const brazierFire: Showpiece = (phase) => [
  burning(0xff7a2a, phase),
  path("M-13 47L-7 38H7L13 47Z", inked(darken(GOLD, 0.3))),
  path("M-34 20H34Q28 41 0 41T-34 20Z", inked(GOLD)),
  [-16, 0, 16].map((x) => circle(x, 29, 2.8, inked(0xdc3f44, 0.8))),
];

export const lotusFire: Showpiece = (phase) => {
  const petal = (turn: number) => at({ y: 44, turn }, path("M0 0Q-15-14 0-32Q15-14 0 0Z", inked(0xb8f5dc, 1.2)));
  return [burning(0x2fd0b0, phase), paired(petal(80), petal(42)), petal(0)];
};

/** Small flames circle it. */
export const ghostFire: Showpiece = (phase) => {
  const VIOLET = 0xa058f0;
  const satellite = (index: number) => {
    // One cycle turns a satellite by 120 degrees, to where the next one began, so the loop closes
    // without a jump. The factor 0.4 flattens the circle into an orbit of 41 by 16.4.
    const [x, y] = polar(0, 0, 41, (index + phase) * 120);
    return at({ x, y: y * 0.4 + 22, scale: 0.3 }, flame(0x6fb8ff, phase));
  };
  return [ellipse(0, 28, 42, 15, { fill: halo(VIOLET) }), burning(VIOLET, phase), times(3, satellite)];
};

export const sunFire: Showpiece = (phase) => {
  // The twelve rays stand 30 degrees apart, and one cycle moves each of them on by one place.
  const ray = (index: number) => at({ turn: (index + phase) * 30 }, path("M-5-39L0-51L5-39Z", inked(0xff6a2c, 1)));
  const ring = band("M-38 0A38 38 0 1 0 38 0A38 38 0 1 0-38 0Z", GOLD, 3);
  return [times(12, ray), ring, at({ y: 4, scale: 0.88 }, burning(0xffbe2e, phase))];
};
