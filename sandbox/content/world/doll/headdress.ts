/*
 * Turns a headdress, given as a shape name and two colours, into SVG markup. Each entry in one
 * table is a function of those colours, and headdressArt picks the entry by name and calls it.
 * Coordinates are relative to the head's centre with y growing downwards, so most of the drawing
 * sits at negative y. Nothing here knows of view or pose: whoever uses the markup has to move it
 * onto the head. Within an entry the parts are listed from back to front, since later SVG shapes
 * cover earlier ones.
 */
import { lighten, WHITE } from "../../art/color";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";
import { at, GOLD, inked, line, paired } from "../inking";

/**
 * The two colours are the only input, so a design gives the same markup for the same pair. Gold,
 * white and the lion's dark pupils are fixed inside the designs and do not follow the colours.
 */
type Design = (color: number, accent: number) => Markup;

/** Each is drawn round the centre of the head, and stays clear of the face. */
const HEADDRESSES = {
  /** A traveller's broad hat of bamboo. */
  straw: (color, accent) => [
    path("M-47-16Q-20-36 0-64Q20-36 47-16Q0-2-47-16Z", inked(color, 1.4)),
    line("M0-62Q-14-34-28-15M0-62Q-5-32-9-11M0-62Q5-32 9-11M0-62Q14-34 28-15", accent, 1, 0.6),
    path("M-27-29Q0-19 27-29L31-24Q0-13-31-24Z", inked(accent, 1)),
    circle(0, -63, 3.4, inked(accent, 1)),
  ],
  // One ear is written out, at positive x, and paired supplies its twin. The accent shape lies
  // inside the outer ear and must come after it to be seen.
  fox: (color, accent) =>
    paired(
      path("M8-29Q14-52 27-62Q36-44 32-20Q20-30 8-29Z", inked(color, 1.4)),
      path("M14-31Q18-46 26-54Q30-42 28-27Q21-32 14-31Z", { fill: accent }),
      line("M17-33Q21-42 25-47", WHITE, 1.4, 0.7),
    ),
  /** A crescent with stars on long pins. */
  moon: (color, accent) => [
    paired(line("M10-32L31-46M12-28L38-34", GOLD, 1.6), circle(32, -47, 3.4, inked(accent, 0.9))),
    paired(circle(39, -34, 2.6, inked(color, 0.8))),
    path("M-15-55Q-15-34 0-34T15-55Q11-43 0-43T-15-55Z", inked(color, 1.3)),
    circle(0, -50, 3.6, inked(accent, 0.9)),
  ],
  /** A spread tail of golden feathers. */
  phoenix: (color, accent) => [
    times(7, (index) =>
      at(
        { y: -28, turn: 20 * (index - 3) },
        path("M-4 0Q-8-24 0-38Q8-24 4 0Z", inked(index % 2 ? accent : color, 1.1)),
        ellipse(0, -25, 2.4, 4, { fill: index % 2 ? lighten(color, 0.5) : accent }),
      ),
    ),
    path("M-23-31Q0-43 23-31L19-23Q0-33-19-23Z", inked(GOLD, 1.3)),
    circle(0, -33, 4.2, inked(accent, 1)),
  ],
  /** A circlet with a wing at each temple. */
  winged: (color, accent) => [
    paired(
      path("M24-21Q33-45 54-52Q50-42 53-37Q46-37 48-30Q40-31 41-24Q33-23 28-13Z", inked(color, 1.2)),
      line("M29-21Q37-36 47-44M32-20Q40-29 46-34", accent, 1.2, 0.8),
    ),
    path("M-25-27Q0-42 25-27L22-20Q0-33-22-20Z", inked(color, 1.2)),
    path("M0-44L5-35L0-27L-5-35Z", inked(accent, 1)),
  ],
  /** A dragon's antlers. */
  antlers: (color, accent) => [
    paired(
      path("M13-28Q16-45 30-50Q27-58 35-69Q38-58 36-51Q46-53 52-61Q51-46 36-42Q27-37 22-24Z", inked(color, 1.3)),
      line("M18-30Q22-41 32-46L34-60M33-46Q42-47 48-54", accent, 1.2, 0.8),
    ),
    path("M-20-32Q0-43 20-32L17-25Q0-35-17-25Z", inked(accent, 1.1)),
  ],
  /** A lotus of gold, open round a gem. */
  lotus: (color, accent) => [
    paired(
      path("M2-34Q18-38 30-52Q14-58 3-46Z", inked(lighten(color, 0.15), 1.1)),
      path("M0-36Q14-48 16-64Q3-62-2-48Z", inked(color, 1.1)),
    ),
    path("M0-34Q-10-52 0-70Q10-52 0-34Z", inked(lighten(color, 0.3), 1.1)),
    path("M-22-31Q0-42 22-31L18-24Q0-34-18-24Z", inked(GOLD, 1.2)),
    circle(0, -35, 4, inked(accent, 1)),
  ],
  /** The cap of a dancing lion, with fur along its brim. */
  lion: (color, accent) => [
    paired(circle(29, -47, 10.5, inked(color, 1.4)), circle(29, -47, 5, { fill: accent })),
    path("M-39-17Q-41-60 0-62Q41-60 39-17Q20-32 0-32Q-20-32-39-17Z", inked(color, 1.4)),
    line("M-10-59Q0-52 10-59M-15-55Q0-46 15-55", accent, 2.2),
    paired(circle(14, -43, 6.4, inked(WHITE, 1.1)), circle(13, -42.5, 3.4, { fill: 0x2a1420 })),
    circle(0, -37, 3.6, inked(GOLD, 1)),
    times(11, (index) => {
      // Runs from -1 to 1 over the eleven tufts: index 0 gives -1, index 5 gives 0 and index 10
      // gives 1.
      const side = (index - 5) / 5;
      // Squaring the side lowers both ends alike, so the tufts follow the brim: the middle one
      // sits at y -31, the outer ones at x -39 and 39, y -17, which are the corners of the cap's
      // path.
      return circle(39 * side, -31 + 14 * side * side, 5, inked(WHITE, 0.8));
    }),
    circle(0, -62, 5.4, inked(accent, 1.2)),
  ],
  /** A ring of light with rays, which hovers over the head. */
  halo: (color, accent) => [
    times(9, (index) =>
      at({ y: -42, turn: 24 * (index - 4) }, path("M-3-16L0-29L3-16Z", inked(index % 2 ? accent : color, 0.9))),
    ),
    circle(0, -42, 14, { fill: "none", stroke: color, strokeWidth: 4.4 }),
    circle(0, -42, 14, { fill: "none", stroke: WHITE, strokeWidth: 1.4 }),
  ],
} satisfies Record<string, Design>;

export interface Headdress {
  /**
   * Taken from the table's keys, so a new entry there becomes a valid shape by itself, and
   * renaming one breaks the data that names it at compile time.
   */
  shape: keyof typeof HEADDRESSES;
  color: number;
  accent: number;
}

export const headdressArt = ({ shape, color, accent }: Headdress): Markup => HEADDRESSES[shape](color, accent);
