/*
 * Describes how the five beauties look and draws one of them at a given moment of her breathing. A
 * BeautyLook joins an outfit to a prop and, for some, a drawing behind her; beautyAt poses the
 * body, finds the free hand and sets the prop there. Phase is the only input that changes over
 * time, so the same look serves for a still card and for an animation. Coordinates start at the
 * feet, with y growing downwards, so heights are negative.
 */
import { lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import type { Picture } from "@sandbox/content/art/picture";
import { circle, ellipse, type Markup, path, polar, times } from "@sandbox/content/art/svg";
import { Sex } from "@/core/utils/StringConst";
import { body, dollOf } from "../../world/doll/body";
import type { Outfit } from "../../world/doll/Outfit";
import { ARM_LENGTH, AT_EASE, type Pose, shoulder, THREE_QUARTERS } from "../../world/doll/poses";
import { type Canvas, onCanvas } from "../../world/figureSheets";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../../world/inking";

/** Drawn around the hand that holds it, or around the middle of the figure. */
type Drawn = (phase: number) => Markup;

export interface BeautyLook {
  /**
   * Also read on its own by the couple's story content, which paints the spirit's portrait from
   * it.
   */
  outfit: Outfit;
  /** Where the free arm points. */
  freeArm: number;
  /**
   * Its origin is the free hand, so a path that starts at 0 0 starts in the palm.
   */
  prop: Drawn;
  /**
   * Its origin is CHEST rather than the hand, and it is painted before the body, which covers its
   * middle.
   */
  behind?: Drawn;
}

/**
 * Room around the feet before scaling. The living scenes also work out from above and below where
 * the feet lie in the finished picture, so a change here moves the figure there as well.
 */
export const BEAUTY_CANVAS: Canvas = { side: 92, above: 164, below: 14 };
/**
 * Tighter than BEAUTY_CANVAS, 74 to a side against 92, so the figure fills more of the card.
 */
const CARD_CANVAS: Canvas = { side: 74, above: 152, below: 6 };
/**
 * Height of the point that the drawings behind her are centred on. The flower arch, with a radius
 * of 62, thus reaches from -128 to -4 and stays just above the ground.
 */
const CHEST = -66;

/** A beauty from the feet up, breathing. */
export function beautyAt({ outfit, freeArm, prop, behind }: BeautyLook, phase: number): Markup {
  // One value moves the head and both arms, which keeps them in time with each other.
  const swell = wave(phase);
  // AT_EASE is spread first so that the fields after it win. With a swell of 1, a free arm of 236
  // becomes 238.
  const pose: Pose = { ...AT_EASE, phase, nod: 0.9 * swell, arm: 136 + 2 * swell, freeArm: freeArm + 2 * swell };
  // The hand is found from pose.freeArm, which includes the breathing, and not from the look's own
  // angle; otherwise the prop would slip out of the moving hand.
  const [x, y] = polar(...shoulder(THREE_QUARTERS, -1), ARM_LENGTH, pose.freeArm);
  return [
    behind && at({ y: CHEST }, behind(phase)),
    body(dollOf(outfit, Sex.GIRL), THREE_QUARTERS, pose),
    at({ x, y }, prop(phase)),
  ];
}

/**
 * Phase 0 fixes one still pose. The drawing is handed over as a function, so beautyAt runs only
 * when onCanvas calls it.
 */
export const beautyCard = (look: BeautyLook): Picture => onCanvas(CARD_CANVAS, 1, () => beautyAt(look, 0));

/**
 * Five petals stand 72 degrees apart, with the golden heart painted last over the place where they
 * meet. For size 8 the petal centres lie 4.96 from the middle and the heart has a radius of 2.4.
 */
const blossom = (x: number, y: number, size: number, color: number) => [
  times(5, (index) => ellipse(...polar(x, y, size * 0.62, index * 72), size * 0.5, size * 0.44, inked(color, 0.7))),
  circle(x, y, size * 0.3, { fill: GOLD }),
];

/** A red thread that hangs from hand to hand, with a knot at one end. */
const redThread: Drawn = (phase) => [
  band(`M0 0Q10 ${24 + 2 * wave(phase)} 27 ${20 + 2 * wave(phase)}T53 3`, 0xff3c50, 2.4),
  at(
    { x: 0, y: 4, turn: 8 * wave(phase) },
    path("M0-7L7 0L0 7L-7 0Z", inked(0xe22c44, 1)),
    paired(path("M2 0Q12-9 12 0T2 0", inked(0xe22c44, 1))),
    line("M-2 8L-4 24M2 8L4 24", 0xe22c44, 2),
  ),
];

/** A lotus leaf for a parasol. */
const lotusLeaf: Drawn = (phase) =>
  at(
    { turn: -12 + 2 * wave(phase) },
    band("M0 18Q-3-40 0-92", 0x6fa85c, 2.6),
    path("M-46-84Q-40-116 0-118Q40-116 46-84Q34-92 23-84Q11-92 0-84Q-11-92-23-84Q-34-92-46-84Z", inked(0x4fae6c)),
    line("M0-116Q-22-106-24-87M0-116V-87M0-116Q22-106 24-87", lighten(0x4fae6c, 0.45), 1.3, 0.8),
    blossom(28, -108, 8, 0xff9cbc),
  );

/** A round fan of silk with a plum branch. */
const silkFan: Drawn = (phase) =>
  at(
    { turn: -26 + 7 * wave(phase) },
    band("M0 12V-14", 0x5a3a2c, 3),
    ellipse(0, -32, 20, 21, { ...inked(0xf8f2e4, 2), opacity: 0.96 }),
    line("M-12-22Q-2-30 2-38T12-46M0-34Q-7-38-8-44", 0x3a3440, 1.6),
    [
      [-4, -30],
      [4, -40],
      [-8, -43],
      [10, -45],
    ].map(([x = 0, y = 0]) => circle(x, y, 2.3, { fill: 0xd8485a })),
    line("M0 12L-2 28", 0xd8485a, 2.4),
  );

/** A lute, held across the body. */
const pipa: Drawn = (phase) =>
  at(
    { x: 12, y: 2, turn: 34 + wave(phase) },
    band("M0-20V-56", 0x6a3a24, 5),
    paired(line("M3-50H9M3-44H9", GOLD, 2.4)),
    path("M-3-60Q-8-70 2-72Q10-68 3-58Z", inked(0x6a3a24, 1.2)),
    path("M0-30Q-6-22-17-4Q-24 16 0 20Q24 16 17-4Q6-22 0-30Z", inked(0xc8834a)),
    line("M-2-52V12M0-52V12M2-52V12", 0xfff2d8, 0.7),
    path("M-9 10H9V13H-9Z", { fill: 0x4a2818 }),
    paired(path("M7-5Q12 0 7 5", { fill: "none", stroke: 0x4a2818, strokeWidth: 1.6 })),
  );

/** A pearl of the river, with water turning round it. */
const riverPearl: Drawn = (phase) => [
  circle(0, -10, 30, { fill: halo(0x9fe8ff, 0.9) }),
  circle(0, -10, 9, inked(0xeafaff, 1)),
  circle(-3, -13, 2.6, { fill: WHITE }),
  times(3, (index) => {
    // The drops stand 120 degrees apart and make one full turn per cycle, so phase 1 meets phase
    // 0. Halving y flattens the orbit to 19 by 9.5, and the further -5 keeps it centred on the
    // pearl: -10 * 0.5 - 5 is -10 again.
    const [x, y] = polar(0, -10, 19, phase * 360 + index * 120);
    return circle(x, y * 0.5 - 5, 3.2 - index * 0.5, { fill: 0x8fdcff, opacity: 0.95 });
  }),
];

/**
 * It takes no phase and so stands still while she breathes. Thirteen steps of 23.4 degrees lead
 * from 24 to 328.2, which leaves a gap of 55.8 degrees in the wreath. The wider dark ring beneath
 * the golden one shows as an outline of 1.3 on either side.
 */
const flowerArch: Drawn = () => [
  circle(0, 0, 62, { fill: "none", stroke: INK, strokeWidth: 5.6, opacity: 0.6 }),
  circle(0, 0, 62, { fill: "none", stroke: GOLD, strokeWidth: 3 }),
  times(14, (index) =>
    blossom(...polar(0, 0, 62, 24 + index * 23.4), index % 3 ? 6 : 9, index % 2 ? 0xff9cbc : 0xffe0ea),
  ),
];

/**
 * Adding a third of a cycle per strand makes the three ripple one after another instead of
 * together. They thin from 5 to 3, and the fallback to WHITE is not reached for indices 0 to 2.
 */
const waterWings: Drawn = (phase) =>
  paired(
    times(3, (index) =>
      band(
        `M10 ${20 - index * 16}Q${54 + 3 * wave(phase + index / 3)} ${8 - index * 18} ${66 - index * 6} ${-26 - index * 16}T${50 + index * 10} ${-62 - index * 4}`,
        [0x5cb8f0, 0x8fe0ff, 0xd8f6ff][index] ?? WHITE,
        5 - index,
      ),
    ),
  );

/** The spirit of the red threads, in her own robe. */
export const SPIRIT: BeautyLook = {
  outfit: { robe: 0xe86a92, trim: 0xfff0d8, sash: 0xc02848, hair: 0x3a2030, eyes: 0xd8486e },
  freeArm: 236,
  prop: redThread,
};
export const LOTUS_GIRL: BeautyLook = {
  outfit: { robe: 0xd8f2dc, trim: 0x4fae8c, sash: 0xff8fb0, hair: 0x2a3a3c, eyes: 0x3a9a7a },
  freeArm: 228,
  prop: lotusLeaf,
};
/**
 * Her card and her scroll are both drawn at phase 0, so the sway of the fan does not show in them.
 */
export const PAINTED_LADY: BeautyLook = {
  outfit: { robe: 0xf4f0e8, trim: 0x3a3a4a, sash: 0x8c2a38, hair: 0x1c1a24, eyes: 0x4a4458 },
  freeArm: 250,
  prop: silkFan,
};
/**
 * Her free arm points to 160, where the other looks use 228 to 252. The offset and tilt of the
 * lute are set from that hand, so adjust the two together.
 */
export const LUTE_PLAYER: BeautyLook = {
  outfit: {
    robe: 0x6a4ac0,
    trim: 0xffdc8c,
    sash: 0xff8fa0,
    hair: 0x2a2040,
    eyes: 0x8a5ae0,
    headdress: { shape: "moon", color: 0xfff0c8, accent: 0xff9cbc },
  },
  freeArm: 160,
  prop: pipa,
  behind: flowerArch,
};
/**
 * In her living scene she is drawn once, at phase 0: the wings and the drops hold still there, and
 * the rig moves the picture as a whole.
 */
export const RIVER_GODDESS: BeautyLook = {
  outfit: {
    robe: 0x8fd8f4,
    trim: 0xffffff,
    sash: 0x3a7ae0,
    hair: 0xdcecff,
    eyes: 0x2a8ae0,
    cape: 0x4a9ae0,
    headdress: { shape: "phoenix", color: 0xc8f0ff, accent: 0x4aa8f0 },
  },
  freeArm: 252,
  prop: riverPearl,
  behind: waterWings,
};
