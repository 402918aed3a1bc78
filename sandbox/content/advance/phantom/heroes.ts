/*
 * Draws transformed heroes in layers and packs the drawings into sheets or a still picture. A
 * hero's record goes through drawn, which sets glow, nimbus, wings and arms of light behind the
 * doll, then adds the weapon and the embers. What moves by itself here follows the phase of the
 * pose. The skeletal model takes the nimbus and a single arm as loose pieces and moves them by
 * tracks instead, so a change to their origin or size shows in both.
 */
import { alpha, lighten, type Tone } from "@sandbox/content/art/color";
import { swell } from "@sandbox/content/art/effects/animate";
import { beam } from "@sandbox/content/art/effects/beam";
import { halo } from "@sandbox/content/art/gradients";
import { atResolution, type Picture, picture, place } from "@sandbox/content/art/picture";
import { circle, group, type Markup, path, times } from "@sandbox/content/art/svg";
import { type EffectRecipe, effectSheets } from "@sandbox/content/widgets/effects/effectSheets";
import { body, dollOf } from "@sandbox/content/world/doll/body";
import type { Outfit } from "@sandbox/content/world/doll/Outfit";
import { AT_EASE, type Pose, posed, THREE_QUARTERS, type View } from "@sandbox/content/world/doll/poses";
import { posedScreenSheet, posedSheets } from "@sandbox/content/world/doll/recipes";
import { armament, heldWeapon, type Weapon } from "@sandbox/content/world/doll/weapon";
import { type Wings, wingPair } from "@sandbox/content/world/doll/wings";
import { type Canvas, joinSheets, onCanvas, type Sheets } from "@sandbox/content/world/figureSheets";
import { at, band, GOLD, inked, line, paired, wave } from "@sandbox/content/world/inking";
import { Sex } from "@/core/utils/StringConst";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";

/** What burns round the shoulders of a transformed hero. */
type Nimbus = "sun" | "moon" | "ghosts" | "wheel";

/**
 * What may be left out has a plain meaning: without girl the boy's doll is used, without wings
 * none are drawn, and without arms the count is 0.
 */
export interface PhantomHero {
  girl?: boolean;
  outfit: Outfit;
  weapon: Weapon;
  /** The colour of its light. */
  light: number;
  /**
   * Colours only the pillar of light, so it has no effect on a hero who does not descend; glow,
   * nimbus, arms and embers take their colour from light.
   */
  tone: Tone;
  nimbus: Nimbus;
  wings?: Wings;
  /** The pairs of further arms, each with a weapon of light. */
  arms?: number;
}

/**
 * Measured after STATURE, since drawn enlarges its own content. The glow, 88 round a chest at -62,
 * reaches up to (62 + 88) * 1.1 = 165 of the 214 above the ground.
 */
const CANVAS: Canvas = { side: 158, above: 214, below: 40 };
/** It towers over ordinary heroes. */
export const STATURE = 1.1;
/**
 * Up is negative. In the units before STATURE, so whoever places something at the chest must still
 * scale it.
 */
export const CHEST = -62;
/** The pillar of light, whose ring lies on the ground. The hero is in it when it is brightest. */
const DESCENT = { width: 240, height: 460, y: -190, frames: 10, frameMs: 70, hiddenMs: 300 };

/**
 * Each nimbus is drawn round the origin, not round the chest: drawn shifts it there, and the
 * skeletal model spins it about that same point. The record type demands a drawing for every kind
 * in Nimbus.
 */
const NIMBUSES: Record<Nimbus, (light: number, phase: number) => Markup> = {
  sun: (light, phase) => [
    times(16, (index) => {
      const reach = 74 + 6 * wave(phase + index / 4);
      // The rays stand on radius 52, where the golden ring, painted after them, covers their feet.
      return at({ turn: index * 22.5 + 22.5 * phase }, path(`M-8-52Q-2-62 0-${reach}Q4-62 8-52Z`, inked(light, 1)));
    }),
    band("M-52 0A52 52 0 1 0 52 0A52 52 0 1 0-52 0Z", GOLD, 4),
  ],
  moon: (light, phase) => [
    path("M-16-64A62 62 0 1 0 62 12A50 50 0 1 1-16-64Z", inked(lighten(light, 0.4), 1.2)),
    times(6, (index) => {
      // Over one phase a pearl moves 60 degrees, just to the place of the next one. As the six are
      // alike, phase 1 looks like phase 0.
      const turn = 60 * (index + phase);
      return at({ turn }, circle(0, -66, 4.5, inked(lighten(light, 0.7), 0.8)));
    }),
  ],
  ghosts: (light, phase) =>
    times(7, (index) => {
      // Only the x of the tip depends on phase, so the foot of a flame stands still while its
      // point licks to and fro. The shift by index / 7 keeps the seven from moving in step.
      const flame = `M0 0Q-13-2-11-15Q-9-11-6-14Q-6-28 ${4 * wave(phase + index / 7)} -40Q3-26 9-18Q15-3 0 0Z`;
      // Turns run from -96 to 96 degrees in steps of 32, with index 3 upright, which leaves the
      // space below the shoulders open.
      const place = at({ turn: -96 + index * 32 }, at({ y: -50 }, path(flame, inked(light, 1.1))));
      return [
        place,
        at({ turn: -96 + index * 32 }, at({ y: -52, scale: 0.5 }, path(flame, { fill: lighten(light, 0.7) }))),
      ];
    }),
  // One phase turns the spokes by 45 degrees, the distance between two of the eight, so the
  // turning closes without a jump. The rings come later in the list and lie over the spokes.
  wheel: (light, phase) => [
    times(8, (index) =>
      at(
        { turn: 45 * (index + phase) },
        path("M-7-44L0-82L7-44Z", inked(light, 1.1)),
        line("M0-48V-74", 0xffffff, 1.4),
      ),
    ),
    band("M-44 0A44 44 0 1 0 44 0A44 44 0 1 0-44 0Z", GOLD, 5),
    band("M-62 0A62 62 0 1 0 62 0A62 62 0 1 0-62 0Z", light, 2),
  ],
};

/** One of the arms of light, upright from its shoulder. */
export const spiritArm = ({ light, weapon }: PhantomHero): Markup => [
  band("M0 0Q5-17 0-34", lighten(light, 0.25), 7),
  circle(0, -35, 4.8, inked(lighten(light, 0.5), 1)),
  at({ y: -35, turn: 12, scale: 0.72 }, armament(weapon)),
];

/** Where an arm is joined, and how far it is spread: they are fanned out behind the shoulders. */
export const armPlace = (index: number) => ({ x: 8, y: -50, turn: 42 + 34 * index });

function spiritArms(hero: PhantomHero, phase: number): Markup {
  return times(hero.arms ?? 0, (index) => {
    // Taking turn out leaves x and y as the joint, so the sway changes the angle and never the
    // shoulder. The resting angles are 42, 76 and 110 degrees for the first three pairs.
    const { turn, ...joint } = armPlace(index);
    return paired(at({ ...joint, turn: turn + 4 * wave(phase + index / 3) }, spiritArm(hero)));
  });
}

/** What burns round the shoulders, drawn around the chest. */
export const nimbusOf = ({ nimbus, light }: PhantomHero, phase = 0): Markup => NIMBUSES[nimbus](light, phase);

function drawn(hero: PhantomHero, view: View, pose: Pose): Markup {
  const { outfit, weapon, light, wings } = hero;
  const { phase } = pose;
  const behind = posed(
    view,
    pose,
    at({ y: CHEST }, circle(0, 0, 88, { fill: halo(light, 0.85) }), nimbusOf(hero, phase)),
    wings && at({ scale: 1.12, y: 6 }, wingPair(wings, view, phase)),
    spiritArms(hero, phase),
  );
  const embers = times(5, (index) => {
    // The remainder starts an ember anew at the ground. At phase 0.5 the last one has 0.5 + 0.8 =
    // 1.3, so age 0.3: it is 42.8 up with radius 3.5. The radius nears 0 as age nears 1, so the
    // restart is not seen.
    const age = (phase + index / 5) % 1;
    const x = (index - 2) * 26 + 5 * wave(age);
    return circle(x, -14 - 96 * age, 5 * (1 - age), { fill: alpha(lighten(light, 0.5), 0.9) });
  });
  const doll = dollOf(outfit, hero.girl ? Sex.GIRL : Sex.BOY);
  // Later items are painted over earlier ones. The embers are left out as soon as the pose has any
  // fall.
  return at(
    { scale: STATURE },
    behind,
    body(doll, view, pose),
    heldWeapon(weapon, view, pose),
    pose.fall === 0 && embers,
  );
}

/**
 * A transformed hero, weapon and all in one layer, for the map and for screens.
 *
 * @param descends Comes down in a pillar of light when a screen presents it.
 */
export function heroSheets(model: string, hero: PhantomHero, descends: boolean): Sheets {
  // The same name is used for the reference in the effect and for the key of its sheet; they must
  // stay equal for the pillar to be found.
  const res = `phd_descent_${model}`;
  // At 300 ms the pillar, with 70 ms a frame, shows frame 4 of 0 to 9. A change to the frames or
  // their length moves that moment, so hiddenMs has to be set anew with them.
  const effect = descends ? { res, time: DESCENT.hiddenMs } : undefined;
  return joinSheets(
    posedSheets(model, AvatarConsts.PART_BODY, CANVAS, (view, pose) => drawn(hero, view, pose), { effect }),
    descends ? effectSheets({ [res]: descent(hero.tone) }) : {},
  );
}

function descent(tone: Tone): EffectRecipe {
  const { width, height, frames } = DESCENT;
  const pillar = beam(tone, { width, height, frames }).map((light, index) => {
    // Takes the middle of each frame, 0.05 to 0.95 for ten frames, so the ends 0 and 1 are not
    // sampled.
    const opacity = swell((index + 0.5) / frames);
    return atResolution(
      picture(width, height, () => group({ opacity }, place(light, width / 2, height / 2))),
      1,
    );
  });
  return { ftime: DESCENT.frameMs, layers: [{ frames: pillar, y: DESCENT.y }] };
}

/** The same for one who never enters a map. */
export function heroScreenSheet(model: string, hero: PhantomHero): Sheets {
  // Passes no effect and joins no pillar, so the hero simply stands there.
  return posedScreenSheet(model, AvatarConsts.PART_BODY, CANVAS, (view, pose) => drawn(hero, view, pose));
}

export function heroStill(hero: PhantomHero): Picture {
  return onCanvas(
    { side: 104, above: 196, below: 12 },
    1,
    drawn(hero, THREE_QUARTERS, { ...AT_EASE, arm: 104, blade: 20 }),
  );
}

/**
 * Checked against PhantomHero but not widened to it: the numbers stay known as keys, and a field
 * that an entry omits is missing from its type. Code that reads wings or arms of an arbitrary
 * entry should take it as a PhantomHero.
 */
export const HEROES = {
  7911: {
    outfit: {
      robe: 0xc8323a,
      trim: 0xffd46a,
      sash: 0xff8a2c,
      hair: 0xfff0d8,
      eyes: 0xff5a2c,
      plates: 0xf3b83c,
      cape: 0x8c1c2c,
    },
    weapon: { blade: "greatsword", steel: 0xffc46a, light: 0xff6a2c, radiant: true },
    light: 0xff7a2c,
    tone: "orange",
    nimbus: "sun",
  },
  7912: {
    girl: true,
    outfit: { robe: 0xf2faff, trim: 0x58b8f0, sash: 0x8ce4ff, hair: 0x3c5aa8, eyes: 0x3fa8f0, plates: 0xd8ecff },
    weapon: { blade: "sabre", steel: 0xe8f8ff, light: 0x6fd8ff, radiant: true },
    light: 0x6fc8ff,
    tone: "cyan",
    nimbus: "moon",
    wings: { shape: "feathered", color: 0xffffff, accent: 0x8cd0ff },
  },
  7913: {
    outfit: {
      robe: 0x3c2c6a,
      trim: 0xb88cff,
      sash: 0x5affc8,
      hair: 0xe8e0ff,
      eyes: 0x5affc8,
      plates: 0x6a58a8,
      cape: 0x241848,
    },
    weapon: { blade: "starfall", steel: 0xa88cff, light: 0x9a5cf0, radiant: true },
    light: 0xa868ff,
    tone: "violet",
    nimbus: "ghosts",
    wings: { shape: "blades", color: 0xc8a8ff, accent: 0x7a3cf0 },
  },
  7914: {
    outfit: {
      robe: 0xfff4d8,
      trim: 0xf0a82c,
      sash: 0xe8483a,
      hair: 0x2c2438,
      eyes: 0xf0a02c,
      plates: 0xffd86a,
      cape: 0xe8983c,
    },
    weapon: { blade: "sword", steel: 0xfff0b8, light: 0xffc83c, radiant: true },
    light: 0xffc23c,
    tone: "gold",
    nimbus: "wheel",
    arms: 3,
  },
  7915: {
    girl: true,
    outfit: {
      robe: 0x2c4ca8,
      trim: 0xffe08a,
      sash: 0xb8e8ff,
      hair: 0xf4f8ff,
      eyes: 0x3f8cf0,
      plates: 0xffd86a,
      cape: 0x1c2c78,
    },
    weapon: { blade: "prism", steel: 0xd8f0ff, light: 0x6fa8ff, radiant: true },
    light: 0x78a8ff,
    tone: "blue",
    nimbus: "wheel",
    wings: { shape: "feathered", color: 0xf0f8ff, accent: 0x6fa8ff },
  },
  7916: {
    outfit: {
      robe: 0x22243c,
      trim: 0xf0d08a,
      sash: 0x8cf0e8,
      hair: 0xf6f6ff,
      eyes: 0x3cc8d8,
      plates: 0xdce6ff,
      cape: 0x343a6a,
    },
    weapon: { blade: "regal", steel: 0xf0fbff, light: 0x8cf0e8, radiant: true },
    light: 0xc8e8ff,
    tone: "silver",
    nimbus: "wheel",
    wings: { shape: "fourfold", color: 0xf4f6ff, accent: 0x8cf0e8 },
    arms: 2,
  },
} satisfies Record<number, PhantomHero>;
