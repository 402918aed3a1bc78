/*
 * Draws the crying ghost child as one picture, in layers from the swaddling clothes up to the face
 * and the loose tears. Later shapes cover earlier ones, so the cap has to follow the head and the
 * mouth's inner ellipse has to follow the mouth. Ears, brows, eyes and cheeks are given for the
 * right side and handed to paired.
 */
import type { Picture } from "../../art/picture";
import { circle, ellipse, path, times } from "../../art/svg";
import { onCanvas } from "../../world/figureSheets";
import { at, band, GOLD, INK, inked, line, paired } from "../../world/inking";

const PALE = 0xdcecff;
const CLOTH = 0x6f8fd8;
const CAP = 0xd8483c;
/**
 * Colours the streams under the eyes and three loose drops. The drops take x and y from two
 * parallel lists, so their count and both lists must grow together.
 */
const TEARS = 0x8fe4ff;

/** An infant's ghost in its swaddling clothes and tiger cap, crying into the night. */
export const cryingChild: Picture = onCanvas({ side: 60, above: 62, below: 62 }, 1, () => [
  path("M-25 12Q-34 36-16 46Q-2 54 4 48Q2 60 20 60Q10 54 20 44Q34 32 26 12Z", inked(CLOTH)),
  band("M-28 24Q0 36 29 22", 0xf4e2b0, 4.4),
  line("M-22 36Q-4 46 14 38", INK, 1.2, 0.5),
  paired(circle(24, -32, 10, inked(CAP)), circle(24, -32, 5, inked(GOLD, 1))),
  ellipse(0, -10, 33, 30, inked(PALE)),
  path("M-33-12Q-34-43 0-43T33-12Q16-23 0-22T-33-12Z", inked(CAP)),
  line("M-8-35H8M-6-30H6M0-38V-26", GOLD, 2.2),
  paired(line("M15-31L24-26M17-25L27-20", INK, 1.7)),
  paired(
    line("M6-8Q13-14 20-6", INK, 2.4),
    path("M9-5Q16-3 19-4Q24 10 19 19Q14 22 11 17Q14 6 9-5Z", { ...inked(TEARS, 0.9), opacity: 0.92 }),
    ellipse(25, 5, 4, 2.6, { fill: 0xff8f9c, opacity: 0.6 }),
  ),
  path("M-8 2Q0-3 8 2Q12 15 0 16Q-12 15-8 2Z", inked(0x8f2438, 1.3)),
  ellipse(0, 12, 5, 3, { fill: 0xf27b8a }),
  times(3, (index) =>
    at({ x: [-48, 47, 40][index], y: [8, -8, 34][index] }, path("M0-7Q6 1 0 4Q-6 1 0-7Z", inked(TEARS, 0.9))),
  ),
]);
