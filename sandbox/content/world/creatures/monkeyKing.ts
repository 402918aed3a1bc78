/*
 * Builds the monkey king by wrapping one creature in the next: `brute` gives the body, `crowned`
 * the crown, `armoured` the cape, plumes and plates, and `haloed` the wheel of flames. Each
 * wrapper copies the creature inside it and calls that creature's `draw` from its own, so the
 * nesting also settles what lies behind what.
 */
import { circle, path } from "../../art/svg";
import { at, band, GOLD, inked, line, wave } from "../inking";
import { brute } from "./hillFolk";
import type { Creature } from "./motion";
import { crowned, haloed } from "./regalia";

const FUR = 0xe0953c;
const FACE = 0xffdfbe;
const SCARLET = 0xd8382c;

/** Golden armour, a cape in the wind, and two long pheasant plumes on its crown. */
function armoured(king: Creature): Creature {
  const [x, y] = king.brow;
  return {
    ...king,
    // List order is depth. Cape and plumes come before `king.draw`, so the body hides their roots,
    // and the plates come after it.
    draw(motion) {
      const sway = 5 * wave(motion.phase);
      const plume = (lean: number) => {
        // `lean` mirrors the plume, and `sway` is missing from the first point and handle, so the
        // root stays on the brow while the tip swings.
        const curve = `M0 0Q${lean * 10}-34 ${lean * 34 + sway}-40T${lean * 62 + sway} ${-12 + sway}`;
        return [band(curve, SCARLET, 4), line(curve, 0xffe08a, 1.4)];
      };
      const cape = `M-16-50Q-40-36 ${-50 + sway}-6Q-34-12-24-2Q-14-12 0-6L18-46Z`;
      return [
        path(cape, inked(SCARLET)),
        at({ x, y: y + 2 }, plume(-1), plume(1)),
        king.draw(motion),
        path("M-13-45Q4-38 20-45L21-27Q4-20-14-27Z", inked(GOLD)),
        path("M-21-24Q3-14 27-24L28-8L16-12L4-4L-9-12L-22-8Z", inked(SCARLET)),
        band("M-20-25Q3-15 26-25", GOLD, 3),
        at({ x: 2, y: -44 }, band("M-19 0Q0 9 19 0", SCARLET, 5), circle(0, 6, 4, inked(0xff5a4a, 1))),
      ];
    },
  };
}

/** The king of the monkeys, in full armour. */
export const monkeyKing = haloed(armoured(crowned(brute(FUR, { skin: FACE, staff: SCARLET }), 0xff5a4a)), 0xffc83c);
