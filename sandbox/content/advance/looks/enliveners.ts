import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, type Markup, path, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

const SKIN = 0xffe2cc;

interface Spirit {
  robe: number;
  hair: number;
  /** What the spirit lives in, drawn before its breast. */
  vessel(phase: number): Markup;
}

/** A small figure whose robe ends in a wisp of smoke. */
function spirit({ robe, hair, vessel }: Spirit): Showpiece {
  return (phase) => {
    const sway = 5 * wave(phase);
    const ribbon = `M10-8Q34-20 ${40 + sway / 2}-2Q46 14 ${34 - sway} 24`;
    return [
      circle(0, 0, 52, { fill: halo(robe, 0.6) }),
      paired(band(ribbon, lighten(robe, 0.45), 3)),
      path(`M0-32Q-22-32-21-12Q-22 0-15 4H15Q22 0 21-12Q22-32 0-32Z`, inked(hair)),
      path(`M-9-8H9Q19 10 13 24Q8 36 ${sway} 48Q2 38-6 32Q-20 20-9-8Z`, inked(robe)),
      line(`M-6-6Q0 8 2 26M6-6Q4 4 2 10`, lighten(robe, 0.5), 2, 0.8),
      circle(0, -17, 12.5, inked(SKIN)),
      path("M-13-17Q-14-31 0-31T13-17Q9-25 1-25Q-8-25-13-17Z", inked(hair)),
      paired(circle(13, -32, 5.5, inked(hair)), ellipse(5, -15, 1.7, 2.6, { fill: INK })),
      paired(circle(7.5, -10.5, 2, { fill: 0xff9f9f, opacity: 0.6 })),
      vessel(phase),
      times(3, (index) => {
        const age = (phase + index / 3) % 1;
        return circle((index - 1) * 26, 34 - 50 * age, 3 * (1 - age), { fill: halo(WHITE) });
      }),
    ];
  };
}

export const zitherSpirit = spirit({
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
  robe: 0xf08a4a,
  hair: 0x5a2230,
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
  robe: 0xc074e8,
  hair: 0xe8ecff,
  vessel: (phase) =>
    at(
      { y: 6 + wave(phase), turn: 12 },
      path("M-3.4-30L0-38L3.4-30V14H-3.4Z", inked(0xcfeaff, 1.2)),
      line("M0-32V12", WHITE, 1, 0.9),
      path("M-11 14H11L8 19H-8Z", inked(GOLD, 1.2)),
      band("M0 20V30", darken(GOLD, 0.4), 3),
    ),
});
