import { darken, lighten } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, wave } from "../inking";
import { armament } from "./weapon";

type MountShape = { seat: number; draw(color: number, accent: number, phase: number): Markup };

const PUFFS = [
  [-34, -20, 11],
  [34, -21, 12],
  [-18, -24, 14],
  [16, -25, 14],
  [-20, -14, 11],
  [22, -14, 11],
  [0, -16, 15],
] as const;

/** Cultivators stand on what carries them, so a mount needs no pose of its own: only the height of its back. */
const SHAPES = {
  cloud: {
    seat: 30,
    draw(color, accent, phase) {
      const tail = path(`M-30-28Q-52-30-72 ${-30 + 4 * wave(phase)}Q-56-10-28-11Z`, inked(color, 1.2));
      const puffs = PUFFS.map(([x, y, radius], index) =>
        circle(x, y, radius + 0.9 * wave(phase + index / 3), inked(color, 1.2)),
      );
      const curl = (x: number, y: number) => line(`M${x} ${y}q-1-4 3-4t4 5t-7 5t-8-7`, accent, 1.6);
      return [tail, puffs, curl(-2, -15), curl(32, -22), curl(-26, -19)];
    },
  },
  sword: {
    seat: 24,
    draw: (steel, light) =>
      at(
        { x: -48, y: -21, turn: 90, scale: 1.8, scaleX: 1.3 },
        armament({ blade: "greatsword", steel, light, radiant: true }),
      ),
  },
  gourd: {
    seat: 50,
    draw: (color, accent, phase) => [
      path("M48-36L63-39V-25L48-27Z", inked(darken(color, 0.4))),
      ellipse(34, -31, 19, 16, inked(color)),
      ellipse(-8, -30, 33, 23, inked(color)),
      line("M-32-36Q-26-47-12-48M28-41Q34-44 41-41", lighten(color, 0.7), 2.6, 0.8),
      band(`M21-43Q26-30 21-18M22-20Q12-8 ${-4 + 3 * wave(phase)} ${-6 + 2 * wave(phase + 0.25)}`, accent, 3),
      at({ x: -10, y: -27, turn: 45 }, path("M-8-8H8V8H-8Z", inked(accent, 1)), circle(0, 0, 4, inked(GOLD, 0.8))),
    ],
  },
  phoenix: {
    seat: 36,
    draw(color, accent, phase) {
      const beat = wave(phase);
      const plume = (index: number) => {
        const tip = -44 + 14 * index + 4 * wave(phase + index / 4);
        return [
          path(`M-24-27Q-52 ${tip - 12}-84 ${tip}Q-56 ${tip + 12}-24-19Z`, inked(index === 1 ? accent : color, 1.2)),
          circle(-68, tip, 2.6, { fill: lighten(accent, 0.6) }),
        ];
      };
      const wing = "M16 0Q4-7-34-3Q-26 2-30 6Q-20 7-21 12Q-11 11-9 16Q10 14 16 0Z";
      return [
        times(3, plume),
        path("M-32-25Q-12-41 20-35Q32-36 33-48Q36-59 46-56Q54-52 50-44Q46-16 14-12Q-16-10-32-25Z", inked(color)),
        path("M50-53L63-47L50-44Z", inked(GOLD, 1)),
        band(`M42-56Q38-66 ${29 + beat} -64M45-57Q46-66 ${39 + beat} -70`, accent, 2),
        circle(45, -50, 1.8, { fill: INK }),
        at({ x: 2, y: -26, turn: 9 * beat - 4 }, path(wing, inked(accent, 1.2))),
      ];
    },
  },
} satisfies Record<string, MountShape>;

export interface Mount {
  shape: keyof typeof SHAPES;
  color: number;
  accent: number;
}

export function seatOf({ shape }: Mount): number {
  return SHAPES[shape].seat;
}

/** A mount heading right, with motes of light streaming behind it. */
export function mountAt({ shape, color, accent }: Mount, phase: number): Markup {
  const motes = times(4, (index) => {
    const age = (phase + index / 4) % 1;
    return circle(-44 - 40 * age, -10 - ((index * 9) % 26), 7 * (1 - age), { fill: halo(lighten(accent, 0.5)) });
  });
  return [motes, SHAPES[shape].draw(color, accent, phase)];
}
