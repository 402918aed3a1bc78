/*
 * Draws a sword as a function of the animation's phase: newSword takes a look and returns a
 * showpiece that gives the shapes for a phase. The look picks a blade outline and a guard from two
 * tables that hold one half each, and paired completes them. All movement comes from the phase.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, path, star, times } from "@sandbox/content/art/svg";
import type { Showpiece } from "../../advance/looks/showpiece";
import { band, GOLD, inked, line, paired, wave } from "../../world/inking";

/** The outline of the blade's right edge, from the guard up to the tip. */
const EDGES = {
  straight: "L5 18L4.6-44L0-60",
  broad: "L9 18L8-38L11-44L0-62",
  waved: "L6 18Q12 6 6-6Q1-18 7-28Q12-40 0-62",
  notched: "L7 18L6 2L10-3L6-8L6-26L10-31L6-36L5-48L0-62",
} as const;

/** One wing of the guard. */
const GUARDS = {
  cloud: "M0 17Q12 14 16 20Q24 14 26 22Q22 30 14 27Q8 32 0 28Z",
  crescent: "M0 18Q18 22 27 6Q30 24 16 29Q8 31 0 28Z",
  flame: "M0 17Q10 18 14 8Q18 16 25 12Q26 24 16 28Q8 30 0 28Z",
  star: "M0 16L14 18L28 14L20 23L24 31L10 28L0 30Z",
} as const;

export interface SwordLook {
  steel: number;
  light: number;
  /**
   * Gold when left out.
   */
  metal?: number;
  edge: keyof typeof EDGES;
  guard: keyof typeof GUARDS;
}

/** A sword of the array: upright about its middle, with light running along it and sparks rising. */
export function newSword({ steel, light, metal = GOLD, edge, guard }: SwordLook): Showpiece {
  return (phase) => {
    const glow = 0.5 + 0.15 * wave(phase);
    const spark = (index: number) => {
      // The four sparks are a quarter of a cycle apart, and the remainder starts each anew: phase
      // 0.9 gives the second an age of 0.15. Over its life a spark rises from 20 to -50, shrinks
      // from 5 to 1 and fades out fully, which hides the jump back to the start.
      const age = (phase + index / 4) % 1;
      const x = (index % 2 ? 1 : -1) * (15 + 4 * wave(phase + index / 3));
      return star(x, 20 - 70 * age, 4 * (1 - age) + 1, 1.2, 4, { fill: lighten(light, 0.5), opacity: 1 - age });
    };
    // Later shapes cover earlier ones: the halo lies at the back, and the guard hides where the
    // blade begins. The white path is not paired, so it brightens only the right half of the
    // blade.
    return [
      ellipse(0, -14, 26, 54, { fill: halo(light, glow) }),
      paired(path(`M0 22${EDGES[edge]}Z`, inked(steel, 1.2))),
      path(`M0 20${EDGES[edge]}Z`, { fill: WHITE, opacity: 0.35 }),
      line("M0 16V-50", light, 1.8),
      times(3, (index) => circle(0, 6 - 18 * index, 1.8 + 0.6 * wave(phase + index / 3), { fill: WHITE })),
      paired(path(GUARDS[guard], inked(metal, 1.1))),
      circle(0, 23, 4.4, inked(light, 1)),
      path("M-3 30H3V46H-3Z", inked(darken(light, 0.45), 1)),
      line("M-3 34L3 37M-3 39L3 42", metal, 1),
      circle(0, 49, 3.6, inked(metal, 1)),
      band(`M0 52Q${5 * wave(phase)} 56 ${7 * wave(phase + 0.15)} 60`, light, 2),
      times(4, spark),
    ];
  };
}
