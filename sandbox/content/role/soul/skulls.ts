/*
 * Draws the beast skulls used as suit art from a few path strings each. The skull function layers
 * the paths of one beast into a picture of 100 by 100 and adds the brow crack and front teeth that
 * all of them share.
 */
import { darken } from "@sandbox/content/art/color";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { type Markup, path, times } from "@sandbox/content/art/svg";
import { at, INK, inked, line, paired } from "@sandbox/content/world/inking";

/**
 * Horns and the brow crack are darkened from this colour, so changing it shifts them too.
 */
const BONE = 0xf6e6c4;

/**
 * Coordinates are centred on 0,0, which is moved to the middle of the picture. The outline covers
 * both halves; the other paths give only the side with positive x and go through paired.
 */
interface Skull {
  /** From the brow down to the snout. */
  outline: string;
  socket: string;
  nostril: string;
  fangs: string;
  /**
   * Left out for beasts without horns, in which case nothing is drawn for them.
   */
  horns?: string;
}

/**
 * The order is the layering: horns go first so that the skull covers their roots, and the holes,
 * crack, fangs and teeth lie over the bone.
 */
const skull = ({ outline, socket, nostril, fangs, horns }: Skull): Picture =>
  picture(100, 100, () =>
    at(
      { x: 50, y: 50 },
      horns && paired(path(horns, inked(darken(BONE, 0.28), 2))),
      path(outline, inked(BONE, 2.2)),
      paired(path(socket, { fill: INK }), path(nostril, { fill: INK })),
      line("M0-36Q-3-26 1-18L-2-10", darken(BONE, 0.4), 1.8),
      paired(path(fangs, inked(0xffffff, 1.6))),
      teeth(),
    ),
  );

/**
 * Four teeth, each 5 wide, start at x -10, -5, 0 and 5, so the row is centred from -10 to 10. They
 * hang from y 30 to tips at 37. Keep this above skulls, whose drawing calls it.
 */
const teeth = (): Markup => times(4, (index) => path(`M${index * 5 - 10} 30h5l-2.5 7Z`, inked(0xffffff, 1)));

/** What is left of the beasts whose bones a soul can take in. */
export const skulls = {
  bear: skull({
    outline:
      "M0-40Q-14-42-26-36Q-38-42-42-32Q-44-24-38-18Q-42-4-34 6Q-24 12-20 20Q-18 32 0 33Q18 32 20 20Q24 12 34 6Q42-4 38-18Q44-24 42-32Q38-42 26-36Q14-42 0-40Z",
    socket: "M9-8Q14-20 27-15Q32-4 22 2Q11 3 9-8Z",
    nostril: "M1 12Q9 8 10 17Q7 23 1 22Z",
    fangs: "M11 26H20Q21 38 14 46Q10 36 11 26Z",
  }),
  serpent: skull({
    outline: "M0-36Q-24-38-34-22Q-40-6-26 8Q-18 18-16 28Q-8 34 0 33Q8 34 16 28Q18 18 26 8Q40-6 34-22Q24-38 0-36Z",
    socket: "M8-6Q18-22 29-14Q27 0 14 3Q9 1 8-6Z",
    nostril: "M3 15Q8 12 8 18Q6 22 3 20Z",
    fangs: "M9 28H17Q20 42 9 50Q11 38 9 28Z",
  }),
  dragon: skull({
    outline:
      "M0-34Q-18-38-30-24L-42-12L-32-8Q-34 4-24 10Q-20 18-20 26Q-10 34 0 32Q10 34 20 26Q20 18 24 10Q34 4 32-8L42-12L30-24Q18-38 0-34Z",
    socket: "M7-4L27-16Q29-2 18 3Q9 4 7-4Z",
    nostril: "M3 14Q11 9 12 17Q8 22 3 20Z",
    fangs: "M11 28H19Q21 40 13 47Q10 37 11 28Z",
    horns: "M14-28Q16-46 34-50Q48-50 46-38Q34-40 28-22Z",
  }),
  qilin: skull({
    outline: "M0-36Q-18-38-28-26Q-34-14-28 0Q-24 10-18 18Q-16 30 0 33Q16 30 18 18Q24 10 28 0Q34-14 28-26Q18-38 0-36Z",
    socket: "M8-8Q16-20 26-14Q27-2 16 2Q9 2 8-8Z",
    nostril: "M2 15Q8 10 9 17Q6 22 2 20Z",
    fangs: "M10 27H17Q18 36 12 42Q9 34 10 27Z",
    horns: "M12-30Q8-42 14-52L20-42L32-52L28-38L42-42Q36-30 24-24Z",
  }),
} as const;
