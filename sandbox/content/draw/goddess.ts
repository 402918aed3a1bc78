/*
 * Draws one figure from vector shapes and offers it as two pictures. The drawing function finds
 * the hand, lays down tail, coils and waist, sets the clipped doll on them and adds the stone
 * last. Both exports run it through a canvas; the second first moves it down by 76, so that the
 * head falls inside a smaller frame.
 */
import { Sex } from "@/core/utils/StringConst";
import { darken } from "../art/color";
import { type Picture, place } from "../art/picture";
import { clipped, ellipse, type Markup, path, times } from "../art/svg";
import { body, dollOf } from "../world/doll/body";
import type { Outfit } from "../world/doll/Outfit";
import { AT_EASE, type Pose, swordHand, THREE_QUARTERS } from "../world/doll/poses";
import { onCanvas } from "../world/figureSheets";
import { at, GOLD, inked, line } from "../world/inking";
import { fiveColouredStone } from "./skyStone";

const SCALES = 0x2fae8c;
const BELLY = 0xe6f9d0;
const OUTFIT: Outfit = {
  robe: 0xfdf6e6,
  trim: 0x2f9c84,
  sash: 0xe2584a,
  hair: 0x1f3a3c,
  eyes: 0x2fae8c,
  headdress: { shape: "phoenix", color: 0xffd76a, accent: 0xe2584a },
};
/** She lifts a stone to the broken sky. */
const MENDING: Pose = { ...AT_EASE, arm: 76, freeArm: 236 };
/** All of the doll but its skirt and legs. */
const ABOVE_WAIST = "M-110-190H110V40H34L27-14L13-38H-13L-27-14L-34 40H-110Z";

function coil(y: number, reach: number): Markup {
  return [
    ellipse(0, y, reach, 14, inked(SCALES)),
    line(`M${8 - reach} ${y + 5}Q0 ${y + 15} ${reach - 8} ${y + 5}`, BELLY, 4),
    times(6, (index) => {
      // Taking 2.5 from an index of 0 to 5 centres the six marks: with reach 50 they stand 14.5
      // apart, from -36.25 to 36.25.
      const x = (index - 2.5) * reach * 0.29;
      return path(`M${x - 5} ${y - 5}q5 7 10 0`, { fill: "none", stroke: darken(SCALES, 0.35), strokeWidth: 1.5 });
    }),
  ];
}

function figure(): Markup {
  // The hand is looked up with the same view and pose that the body is drawn with below; change
  // one alone and the stone leaves the hand.
  const [x, y] = swordHand(THREE_QUARTERS, MENDING);
  const tail = "M-36 10Q-55 6-54-16Q-53-40-61-54Q-66-64-77-62Q-70-54-70-34Q-74 22-36 24Z";
  const waist = "M-12-37Q-14-27-27-12H27Q14-27 12-37Q0-32-12-37Z";
  // Later shapes cover earlier ones: the coils hide the root of the tail, and the gold band hides
  // the seam where waist and doll meet.
  return [
    path(tail, inked(SCALES)),
    line("M-64-40Q-66 10-40 18", BELLY, 2.6),
    coil(12, 50),
    coil(-4, 38),
    path(waist, inked(SCALES)),
    path("M-5-34Q-8-24-11-12H11Q8-24 5-34Z", { fill: BELLY }),
    line("M-6-28H6M-8-22H8M-10-16H10", darken(BELLY, 0.3), 1.2),
    clipped(path(ABOVE_WAIST, {}), body(dollOf(OUTFIT, Sex.GIRL), THREE_QUARTERS, MENDING)),
    path("M-14-38Q0-30 14-38L17-29Q10-25 8-30Q4-22 0-28Q-4-22-8-30Q-10-25-17-29Z", inked(GOLD, 1.1)),
    place(fiveColouredStone, x + 9, y - 13, 0.62),
  ];
}

/** The goddess who mended the sky: a maiden down to the waist, and from there on a serpent. */
export const goddess: Picture = onCanvas({ side: 80, above: 152, below: 30 }, 1, figure);

/** Her face alone, for small signs. */
export const goddessHead: Picture = onCanvas({ side: 52, above: 52, below: 52 }, 1, () => at({ y: 76 }, figure()));
