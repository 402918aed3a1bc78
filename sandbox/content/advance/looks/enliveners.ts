/*
 * Draws four small hovering figures, each as a function from a phase to SVG markup. The spirit
 * builder fixes the colours once, then returns a closure that redraws the whole figure for the
 * phase it is handed and passes that same phase on to the vessel. Nothing is remembered between
 * frames, so phases may be asked for in any order.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, type Markup, path, times } from "@sandbox/content/art/svg";
import { head, tresses } from "@sandbox/content/world/doll/head";
import type { Doll } from "@sandbox/content/world/doll/Outfit";
import { AT_EASE, type Pose, THREE_QUARTERS } from "@sandbox/content/world/doll/poses";
import { at, band, GOLD, inked, line, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

const SKIN = 0xffe6d2;

interface Spirit {
  girl: boolean;
  robe: number;
  hair: number;
  eyes: number;
  /** What the spirit lives in, drawn before its breast. */
  vessel(phase: number): Markup;
}

/**
 * showpieceSheets draws at eighths of a cycle, so its last frame equals this exactly. The strict
 * comparison below means that a set of phases without 7/8 in it shows no blink.
 */
const BLINKS_AT = 7 / 8;

/** A small figure whose robe ends in a wisp of smoke. */
function spirit({ girl, robe, hair, eyes, vessel }: Spirit): Showpiece {
  const trim = lighten(robe, 0.55);
  const doll: Doll = { girl, outfit: { robe, trim, sash: trim, hair, eyes } };
  return (phase) => {
    const sway = 5 * wave(phase);
    const ribbon = `M10-2Q34-14 ${40 + sway / 2} 2Q46 18 ${34 - sway} 28`;
    const pose: Pose = { ...AT_EASE, phase, mood: phase === BLINKS_AT ? "blink" : "calm" };
    const atHead = { y: -19, scale: 0.68 };
    // Later entries paint over earlier ones: the long hair has to come before the robe and the
    // head after it, both through the same atHead so that they meet. The vessel follows, in front
    // of the body.
    return [
      circle(0, 0, 52, { fill: halo(robe, 0.6) }),
      paired(band(ribbon, lighten(robe, 0.45), 3)),
      at(atHead, tresses(doll, THREE_QUARTERS, pose)),
      path(`M-11-2H11Q20 14 14 28Q8 38 ${sway} 50Q2 40-7 34Q-21 22-11-2Z`, inked(robe)),
      line(`M-8 0Q0 12 2 28M8 0Q6 8 2 14`, trim, 2.4, 0.9),
      paired(path("M7 0Q20 0 21 12L13 16Q11 9 6 9Z", inked(robe, 1.2))),
      at(atHead, head(doll, THREE_QUARTERS, pose)),
      at({ y: 5 }, vessel(phase)),
      times(3, (index) => {
        // The three motes are a third of a cycle apart. At phase 0.5 the last has an age of (0.5 +
        // 2/3) % 1 = 0.17, which puts it at y 25.7 with radius 2.5. The radius nears 0 before the
        // age wraps, which hides the jump back to y 34.
        const age = (phase + index / 3) % 1;
        return circle((index - 1) * 26, 34 - 50 * age, 3 * (1 - age), { fill: halo(WHITE) });
      }),
    ];
  };
}

export const zitherSpirit = spirit({
  girl: true,
  eyes: 0x2f8a7a,
  robe: 0x5fc7b0,
  hair: 0x26454f,
  vessel: (phase) => [
    at(
      { y: 11, turn: -8 },
      path("M-30-6H30L27 6H-27Z", inked(0xa8643a)),
      line("M-28-3H28M-28 0H28M-27 3H27", GOLD, 0.9),
    ),
    paired(circle(16, 10 + wave(phase), 3.4, inked(SKIN, 1))),
  ],
});

export const brushSpirit = spirit({
  girl: false,
  eyes: 0x3a50b8,
  robe: 0x6f86e8,
  hair: 0x2a2352,
  vessel: (phase) =>
    at(
      { x: 4, y: 8, turn: 38 + 6 * wave(phase) },
      band("M0-34V12", 0x7a4a2a, 4),
      path("M-5 12H5Q7 22 0 32Q-7 22-5 12Z", inked(0x2c2840, 1.2)),
      circle(0, -34, 3, inked(GOLD, 0.8)),
    ),
});

export const lanternSpirit = spirit({
  girl: true,
  eyes: 0xb8502a,
  robe: 0xf08a4a,
  hair: 0x5a2230,
  // The added 0.2 puts the swing of the lantern out of step with the sway of the robe.
  vessel: (phase) =>
    at(
      { x: 20, y: 2, turn: 7 * wave(phase + 0.2) },
      band("M-12-8L6-8", 0x7a4a2a, 2),
      line("M4-7V0", GOLD, 1.4),
      circle(4, 11, 22, { fill: halo(0xffd27a, 0.9) }),
      path("M-5 4Q-9 12-5 20H13Q17 12 13 4Z", inked(0xe2483c, 1.2)),
      ellipse(4, 12, 5, 6, { fill: 0xfff0b0 }),
      band("M-3 3H11M-3 21H11", GOLD, 1.6),
    ),
});

export const swordSpirit = spirit({
  girl: false,
  eyes: 0x8a4ac0,
  robe: 0xc074e8,
  hair: 0xe8ecff,
  vessel: (phase) =>
    at(
      { x: 25, y: 4 + wave(phase), turn: 16 },
      path("M-3.4-30L0-38L3.4-30V14H-3.4Z", inked(0xcfeaff, 1.2)),
      line("M0-32V12", WHITE, 1, 0.9),
      path("M-11 14H11L8 19H-8Z", inked(GOLD, 1.2)),
      band("M0 20V30", darken(GOLD, 0.4), 3),
    ),
});
