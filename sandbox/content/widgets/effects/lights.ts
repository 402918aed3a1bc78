/*
 * Draws the frames of the light effects, each as a function of a time that runs from 0 towards 1.
 * The rectangular ones work in pixels from the centre, while the square ones use fixed numbers and
 * leave the size to animateSquare. Looping effects wrap their phases with `% 1` or use whole sine
 * periods so that the last frame leads into the first. Scattered shapes come from a seeded
 * generator created inside the frame callback, so its seed decides whether they persist from frame
 * to frame.
 */
import { alpha, mix, shades, type Tone, WHITE } from "../../art/color";
import { animate, animateSquare, easeOut, FULL_TURN, swell } from "../../art/effects/animate";
import { glow } from "../../art/filters";
import { halo, radial } from "../../art/gradients";
import { glint, rays } from "../../art/ornaments";
import type { Picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { circle, clipped, ellipse, group, path, polar, polygon, rect, star, times } from "../../art/svg";

/** A band of light that crosses a face 9 pixels lower than the picture on both sides, then glints on its edges. */
export function sheen(width: number, height: number, frames = 14): Picture[] {
  const face = rect(-width / 2, 11 - height / 2, width, height - 22, { rx: 6 });
  return animate(width, height, frames, (time) => {
    // The band starts at -0.7 widths and is at 0.7 widths by time 0.54; the remaining frames leave
    // it outside the face and belong to the glints.
    const x = (time * 2.6 - 0.7) * width;
    // The four glints spread evenly across the width less 24, even ones above and odd ones below.
    // The step of 0.37 keeps them from flashing together, and doubling the time makes each flash
    // twice a loop.
    const twinkle = (index: number) => {
      const size = 9 * swell((time * 2 + index * 0.37) % 1) ** 2;
      return glint((index / 3 - 0.5) * (width - 24), (index % 2 ? 1 : -1) * (height / 2 - 10), size, 0xffe08a);
    };
    const band = ellipse(0, 0, 22, height, { fill: halo(WHITE, 0.85), transform: `translate(${x}) rotate(24)` });
    return [clipped(face, band), times(4, twinkle)];
  });
}

/** A band of light that crosses a round face, then glints on its rim until the next. Loops. */
export function discSheen(tone: Tone, size: number, frames = 24): Picture[] {
  const { light } = shades(tone);
  return animateSquare(size, frames, (time) => {
    // x runs from -80 to 80 in the first half of the loop, which carries the band right across the
    // face of radius 42. In the second half it is out of sight.
    const x = (time * 3.2 - 0.8) * 100;
    const band = ellipse(0, 0, 20, 90, {
      fill: halo(mix(light, WHITE, 0.4), 0.8),
      transform: `translate(${x}) rotate(24)`,
    });
    // Three glints sit at 40, 160 and 280 degrees, a third of a loop apart.
    const twinkle = (index: number) =>
      glint(...polar(0, 0, 42, 40 + index * 120), 15 * swell((time + index / 3) % 1) ** 4, light);
    return [clipped(circle(0, 0, 42, {}), band), times(3, twinkle)];
  });
}

/** Motes that drift upwards. Loops. */
export function motes(tone: Tone, size: number, frames = 12): Picture[] {
  const { light, base } = shades(tone);
  return animateSquare(size, frames, (time) => {
    // The same seed in every frame gives each mote the same start and size throughout. Each mote
    // draws three numbers in a fixed order, so an extra draw would shift all those after it.
    const random = seeded("motes");
    return times(16, (index) => {
      // Ages are spread over the loop: at time 0.5, mote 8 has age 0 and starts again while mote 0
      // is halfway up.
      const age = (time + index / 16) % 1;
      const [x, y] = [(random() - 0.5) * 72 + 3 * Math.sin(age * FULL_TURN), 10 + random() * 28 - age * 50];
      const radius = (1 + random() * 1.3) * swell(age);
      return [circle(x, y, radius * 3.5, { fill: halo(base, 0.8) }), circle(x, y, radius, { fill: light })];
    });
  });
}

/** Rings that widen and thin out, one after the other. Plays once. */
export function ripples(tone: Tone, size: number, frames = 8): Picture[] {
  const { light, base } = shades(tone);
  // The fill is clear up to 0.6 of the radius and again at the rim, so a filled circle looks like
  // a ring.
  const wave = radial([0.6, alpha(base, 0)], [0.86, alpha(base, 0.75)], [0.93, light], alpha(base, 0));
  // An age of 0 or less yields false in place of a circle, which holds the second ring back until
  // time 0.25. At time 0.5 its age is a third.
  const ring = (age: number) => age > 0 && circle(0, 0, 8 + 41 * easeOut(age), { fill: wave, opacity: 1 - age ** 2 });
  return animateSquare(size, frames, (time) => [ring(time + 0.06), ring((time - 0.25) / 0.75)]);
}

/** Streaks that rush into a point, which then flares. Plays once. */
export function gathering(tone: Tone, size: number, frames = 10): Picture[] {
  const { light, base } = shades(tone);
  return animateSquare(size, frames, (time) => {
    const random = seeded("gathering");
    // The streaks arrive at time 0.56, but the flare starts at 0.3, so the two overlap. The
    // maximum stops the streaks from coming out on the far side.
    const reach = Math.max(0, 1 - time * 1.8);
    const flare = swell(Math.max(0, time - 0.3) / 0.7);
    const streak = (index: number) => {
      // Streaks stand 20 degrees apart with less than 14 degrees of scatter, so they keep their
      // order round the circle.
      const [angle, far] = [index * 20 + random() * 14, reach * (34 + random() * 15)];
      return polygon([polar(0, 0, far, angle), ...[-3, 3].map((turn) => polar(0, 0, far * 0.55, angle + turn))], {});
    };
    return [
      glow(base, 1.2, group({ fill: light }, times(18, streak))),
      circle(0, 0, 9 + 40 * flare, { fill: halo(base, 0.9) }),
      glint(0, 0, 8 + 40 * flare, base),
    ];
  });
}

/** A seal of rings and stars that opens, turns and fades. Plays once. */
export function wheel(tone: Tone, size: number, frames = 10): Picture[] {
  const { light, base } = shades(tone);
  const line = { fill: "none", stroke: light };
  // Built once, since the seal itself is the same in all frames; only the groups around it change.
  // The dash pattern adds up to 10.47, which fits the circumference of 251.3 almost exactly 24
  // times and so closes without a visible seam.
  const seal = [
    circle(0, 0, 44, { ...line, strokeWidth: 1 }),
    circle(0, 0, 40, { ...line, strokeWidth: 3, strokeDasharray: "1 2.2 5 2.27" }),
    circle(0, 0, 35, { ...line, strokeWidth: 0.5 }),
    star(0, 0, 35, 26.8, 8, { ...line, strokeWidth: 0.6 }),
    circle(0, 0, 22, { ...line, strokeWidth: 0.5 }),
  ];
  // Opacity stays at 1 until time 0.62, then falls: at 0.8 it is 0.52.
  return animateSquare(size, frames, (time) =>
    group(
      { opacity: Math.min(1, 2.6 * (1 - time)), transform: `scale(${0.45 + 0.57 * easeOut(time)})` },
      circle(0, 0, 48, { fill: halo(base, 0.45) }),
      glow(base, 1.2, group({ transform: `rotate(${time * 70})` }, seal)),
    ),
  );
}

/** A star that flares and shrinks. Plays once. */
export function starFlash(tone: Tone, size: number, frames = 7): Picture[] {
  const { light, base } = shades(tone);
  // The rays grow while the star shrinks, and the cube holds the fade back: at time 0.5 the
  // opacity is still 0.875.
  return animateSquare(size, frames, (time) =>
    group(
      { opacity: 1 - time ** 3 },
      rays(0, 0, 24 + 25 * easeOut(time), light, 10, time * 30),
      glow(base, 3, star(0, 0, 34 - 20 * easeOut(time), 15 - 9 * easeOut(time), 5, { fill: WHITE })),
    ),
  );
}

/** A crackling line from the left edge to the right. Loops. */
export function lightning(tone: Tone, width: number, height: number, frames = 6): Picture[] {
  const { light, base } = shades(tone);
  const bends = 14;
  return animate(width, height, frames, (time) => {
    // With the time in the seed, every frame gets a different bolt, yet a rebuild draws the same
    // ones.
    const random = seeded(`lightning ${time}`);
    const bolt = (strokeWidth: number) => {
      const bend = (index: number) =>
        `${(index / bends - 0.5) * width} ${(random() - 0.5) * (height - 12) * swell(index / bends)}`;
      return path(`M${times(bends + 1, bend).join("L")}`, { fill: "none", stroke: light, strokeWidth });
    };
    // Both bolts draw from the same generator in turn, so the thin one takes a path of its own.
    return glow(base, 2.5, bolt(2.2), bolt(1));
  });
}

/** A thread that sways from the left edge to the right, with glints that run along it. Loops. */
export function swayingThread(tone: Tone, width: number, height: number, frames = 8): Picture[] {
  const { base, dark } = shades(tone);
  const steps = 24;
  return animate(width, height, frames, (time) => {
    // Time shifts the sine by one whole period per loop, so the thread ends where it began, and
    // the wave travels to the right.
    const at = (share: number): [number, number] => [
      (share - 0.5) * width,
      (height / 2 - 10) * swell(share) * Math.sin(FULL_TURN * (1.5 * share - time)),
    ];
    const line = (stroke: number, strokeWidth: number) =>
      path(`M${times(steps + 1, (index) => at(index / steps).join(" ")).join("L")}`, {
        fill: "none",
        stroke,
        strokeWidth,
      });
    // In one loop a glint covers a third of the thread and ends where the next one started, which
    // hides the restart.
    const glints = times(3, (index) => glint(...at((time + index) / 3), 9, 0xffe08a));
    return [glow(base, 2.5, line(dark, 4)), line(base, 2.2), glints];
  });
}
