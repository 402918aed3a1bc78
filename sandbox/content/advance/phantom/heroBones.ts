/*
 * Builds a skeletal model of a hero: pieces are drawn as pictures, hung on named limbs and moved
 * by the tracks of one looping stand action. The lists of arms and embers are made first, because
 * their names serve twice, as limbs and as tracks, and have to agree. Pieces are drawn in the
 * doll's own units and enlarged by SCALE, so positions given to limbs must be multiplied by it as
 * well.
 */
import { lighten } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { type Limb, type Move, rig, spin, swing } from "@sandbox/content/art/rig";
import { circle, type Markup, times } from "@sandbox/content/art/svg";
import type { SkeletonRecipe } from "@sandbox/content/build/defineContent";
import { body, dollOf } from "@sandbox/content/world/doll/body";
import { AT_EASE, type Pose, swordHand, THREE_QUARTERS } from "@sandbox/content/world/doll/poses";
import { heldWeapon } from "@sandbox/content/world/doll/weapon";
import { wingPair } from "@sandbox/content/world/doll/wings";
import { type Canvas, onCanvas } from "@sandbox/content/world/figureSheets";
import { at } from "@sandbox/content/world/inking";
import { Sex } from "@/core/utils/StringConst";
import { STAND_ACTION } from "@/engine/skeleton/format";
import { armPlace, CHEST, nimbusOf, type PhantomHero, STATURE, spiritArm } from "./heroes";

/** As large as the figures of the other phantoms on a screen. */
const SCALE = 1.87 * STATURE;
const LOOP_MS = 12_000;
const EMBERS = 6;
const POSE: Pose = { ...AT_EASE, arm: 108 };

type Part = Pick<Limb<string>, "picture" | "pivot">;

/** A drawing that turns about its origin. */
function jointed(canvas: Canvas, drawing: Markup): Part {
  const { above, below } = canvas;
  // The pivot is a fraction of the picture, and the drawing's origin lies as far under the top
  // edge as "above" says: an arm with 98 above and 10 below turns at 98 / 108, about 0.91 of its
  // height.
  return { picture: onCanvas(canvas, SCALE, drawing), pivot: [0.5, above / (above + below)] };
}

/** Rises from the ground and dies away, over and over, each at another moment. */
function rising(index: number): Move<string>["tracks"][string] {
  // The added half keeps age off 0 and 1, so end and end + 1 stay inside the loop and the key
  // times rise. Index 2 has age 5/12 and is at the top at 7000 ms, index 0 at 11,000 and index 5
  // at 1000.
  const age = (index + 0.5) / EMBERS;
  const end = LOOP_MS * (1 - age);
  const [from, to] = [-14 * SCALE, -118 * SCALE];
  const height = from + (to - from) * age;
  // The drop back to the ground takes one millisecond and starts at alpha 0. First and last keys
  // are equal, so the loop closes without a jump.
  return {
    y: [
      [0, height],
      [end, to],
      [end + 1, from],
      [LOOP_MS, height],
    ],
    alpha: [
      [0, 1 - age],
      [end, 0],
      [end + 1, 1],
      [LOOP_MS, 1 - age],
    ],
  };
}

/** A transformed hero as a skeletal model: the wheel behind him turns, and every further arm moves by itself. */
export function heroBones(hero: PhantomHero): SkeletonRecipe {
  const { outfit, weapon, light, wings, arms = 0 } = hero;
  const doll = dollOf(outfit, hero.girl ? Sex.GIRL : Sex.BOY);
  // The weapon is drawn with this hand moved to its origin and then hung on the body at the same
  // hand, so it turns in the grip. View and pose must match those given to body and heldWeapon, or
  // hand and hilt part.
  const [handX, handY] = swordHand(THREE_QUARTERS, POSE);
  const chest = { y: CHEST * SCALE };
  // The left arm mirrors the right: x, rotation, scaleX and sway take the sign of side. No arms
  // gives an empty list, three give six limbs.
  const spread = times(arms, (index) =>
    ([1, -1] as const).map((side) => {
      const { x, y, turn } = armPlace(index);
      return {
        name: `arm${index}${side > 0 ? "right" : "left"}`,
        limb: { x: side * x * SCALE, y: y * SCALE, rotation: side * turn, scaleX: side },
        sway: swing(LOOP_MS, side * (index % 2 ? -9 : 9), 0, 2 + index),
      };
    }),
  ).flat();
  const arm = jointed({ side: 26, above: 98, below: 10 }, spiritArm(hero));
  const ember = jointed({ side: 6, above: 6, below: 6 }, circle(0, 0, 5, { fill: lighten(light, 0.5) }));
  const embers = times(EMBERS, (index) => ({ name: `ember${index}`, x: (index - (EMBERS - 1) / 2) * 24 * SCALE }));
  // The wings entry stays, though empty, for a hero without wings, because the track named wings
  // is set in either case.
  return rig(
    [-150, -330, 300, 350],
    {
      glow: { ...jointed({ side: 88, above: 88, below: 88 }, circle(0, 0, 88, { fill: halo(light, 0.85) })), ...chest },
      nimbus: { ...jointed({ side: 86, above: 86, below: 86 }, nimbusOf(hero)), ...chest },
      wings: wings
        ? jointed({ side: 108, above: 150, below: 20 }, at({ scale: 1.12, y: 6 }, wingPair(wings, THREE_QUARTERS, 0)))
        : {},
      ...Object.fromEntries(spread.map(({ name, limb }) => [name, { ...arm, ...limb }])),
      ...Object.fromEntries(embers.map(({ name, x }) => [name, { ...ember, x }])),
      body: jointed({ side: 60, above: 130, below: 14 }, body(doll, THREE_QUARTERS, POSE)),
      weapon: {
        ...jointed(
          { side: 90, above: 90, below: 40 },
          at({ x: -handX, y: -handY }, heldWeapon(weapon, THREE_QUARTERS, POSE)),
        ),
        x: handX * SCALE,
        y: handY * SCALE,
        parent: "body",
      },
    },
    {
      [STAND_ACTION]: {
        duration: LOOP_MS,
        tracks: {
          glow: { alpha: swing(LOOP_MS, 0.14, 0.8, 3) },
          nimbus: { rotation: spin(LOOP_MS) },
          wings: { scaleX: swing(LOOP_MS, 0.07, 0.95, 6) },
          body: { scaleY: swing(LOOP_MS, 0.008, 1, 4) },
          weapon: { rotation: swing(LOOP_MS, 1.6, 0, 4) },
          ...Object.fromEntries(spread.map(({ name, sway }) => [name, { rotation: sway }])),
          ...Object.fromEntries(embers.map(({ name }, index) => [name, rising(index)])),
        },
      },
    },
  );
}
