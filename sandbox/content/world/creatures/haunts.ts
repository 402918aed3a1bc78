/** Old things that have come alive. */
import { darken, lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, rect, times } from "../../art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "../inking";
import { eyes, maw } from "./face";
import type { Creature } from "./motion";

const LACQUER = 0x40283a;

function flame(color: number, sway: number): Markup {
  const tongue = `M0 0Q-12-1-10-12Q-8-9-6-12Q-6-22 ${3 * sway} -30Q2-20 8-15Q14-2 0 0Z`;
  return [path(tongue, inked(color, 1)), at({ y: -1, scale: 0.55 }, path(tongue, { fill: lighten(color, 0.75) }))];
}

/** It floats between two ghost lights. */
export function lantern(paper: number, lights: number): Creature {
  return {
    height: 98,
    face: [3, -54],
    brow: [0, -84],
    draw(motion) {
      const { phase, lunge } = motion;
      const sway = wave(phase);
      const light = (x: number, y: number) => at({ x, y, scale: 0.8 }, flame(lights, sway));
      return [
        light(-44, -46 + 4 * sway),
        at(
          { y: -54 - 2 * sway, turn: 3 * sway },
          circle(0, 0, 44, { fill: halo(0xffc860, 0.6) }),
          band("M-7-29Q-8-42 0-42T7-29", GOLD, 2),
          at({ y: 28, turn: -10 * sway }, band("M0 0V7", GOLD, 1.6), path("M-3 7H3L7 22H-7Z", inked(paper, 1.1))),
          ellipse(0, 0, 32, 27, inked(paper)),
          ellipse(2, 2, 24, 21, { fill: halo(0xffe9a0, 0.95) }),
          paired(line("M7-26Q20 0 7 26M14-24Q36 0 14 24", darken(paper, 0.35), 1, 0.6)),
          [-31, 24].map((y) => [
            rect(-16, y, 32, 7, { ...inked(LACQUER, 1.1), rx: 2 }),
            line(`M-13 ${y + 3.5}H13`, GOLD, 1.2),
          ]),
          at(
            { x: 3, y: -4, scale: 1.25 },
            eyes(9.5, lights, motion, true),
            path(`M-3.5 9V17Q0 ${24 + sway} 4 17V9Z`, inked(0xf2607a, 0.9)),
            at({ y: 9 }, maw(motion)),
          ),
        ),
        light(44 + 10 * lunge, -40 - 4 * sway - 10 * Math.abs(lunge)),
      ];
    },
  };
}

/** An alchemist's furnace on three legs, whose lid jumps when it strikes. */
export function cauldron(bronze: number, fire: number): Creature {
  return {
    height: 98,
    face: [3, -46],
    brow: [0, -84],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const leg = (color: number) => path("M-6 0Q-7 12-3 18H9Q9 13 5 12L7 0Z", inked(color));
      const lift = 7 + 1.5 * wave(phase) + 12 * Math.abs(lunge);
      return [
        at({ y: -21 }, leg(darken(bronze, 0.3))),
        [-1, 1].map((side) => at({ x: 19 * side, y: -18, scaleX: side, turn: 20 * side * stride }, leg(bronze))),
        paired(band("M29-44Q45-44 43-58V-68H37", GOLD, 4)),
        times(3, (index) =>
          at({ x: 17 * index - 17, y: -56, scale: 0.6 + lift / 40 }, flame(fire, wave(phase + index / 3))),
        ),
        path("M-27-58Q-42-36-28-20Q0-6 28-20Q42-36 27-58Z", inked(bronze)),
        line("M-28-44Q-31-36-28-30", WHITE, 2.4, 0.5),
        line("M-25-24h6v4h6v-2M25-24h-6v4h-6v-2", GOLD, 1.5),
        rect(-32, -62, 64, 7, { ...inked(GOLD, 1.2), rx: 3 }),
        at(
          { y: -62 - lift, turn: -7 - 12 * lunge },
          circle(0, -19, 5, inked(fire, 1.1)),
          path("M-28 0Q-22-16 0-16T28 0Z", inked(bronze)),
          line("M-19-5Q0-10 19-5", GOLD, 1.6),
        ),
        at({ x: 3, y: -42, scale: 1.25 }, eyes(10, fire, motion, true), at({ y: 10 }, maw(motion))),
      ];
    },
  };
}
