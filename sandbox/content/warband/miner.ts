/*
 * Composes one picture from a dressed doll and a pickaxe drawn over it. Body and tool are both
 * placed from the same view and pose, which keeps the grip in the hand when the pose changes.
 */
import { Sex } from "@/core/utils/StringConst";
import type { Picture } from "../art/picture";
import { circle, path } from "../art/svg";
import { body, dollOf } from "../world/doll/body";
import { SKIN } from "../world/doll/head";
import type { Outfit } from "../world/doll/Outfit";
import { AT_EASE, type Pose, swordHand, THREE_QUARTERS } from "../world/doll/poses";
import { onCanvas } from "../world/figureSheets";
import { at, band, inked } from "../world/inking";

const SCALE = 0.66;
const CANVAS = { side: 84, above: 124, below: 4 };
const SACKCLOTH: Outfit = {
  robe: 0xb39a72,
  trim: 0x6e5638,
  sash: 0x8a4a34,
  hair: 0x2f3552,
  eyes: 0x6e5638,
  headdress: { shape: "straw", color: 0xe0bc74, accent: 0x8a6030 },
};
/**
 * The spread comes first, so the four fields after it replace those of AT_EASE.
 */
const RAISED: Pose = { ...AT_EASE, arm: 78, blade: 24, freeArm: 232, stride: 0.6 };

const [x, y] = swordHand(THREE_QUARTERS, RAISED);
/**
 * Handle and head are drawn around the grip at the origin, turned by the blade's angle, then moved
 * to the hand. The skin-coloured circle comes last to cover the handle, as closed fingers would.
 */
const pickaxe = at(
  { x, y },
  at(
    { turn: RAISED.blade },
    band("M0 12V-46", 0xa87846, 4.5),
    path("M-27-32Q-14-50 0-51Q14-50 27-32Q13-42 0-42Q-13-42-27-32Z", inked(0xa9b6cc, 1.2)),
  ),
  circle(0, 0, 4.2, SKIN),
);

/** A captive at work, in sackcloth. The feet are at the bottom, midway across. */
export const miner: Picture = onCanvas(CANVAS, SCALE, [
  body(dollOf(SACKCLOTH, Sex.BOY), THREE_QUARTERS, RAISED),
  pickaxe,
]);
