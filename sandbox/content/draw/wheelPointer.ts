import { darken, shades } from "../art/color";
import { metal } from "../art/gradients";
import { glint } from "../art/ornaments";
import { picture } from "../art/picture";
import { circle, path } from "../art/svg";

const gold = shades("gold");

/** The hand of a wheel of prizes. It turns about its middle. */
export const wheelPointer = picture(40, 100, () => [
  path("M20 2L33 46L24 44V92H16V44L7 46Z", { fill: metal("gold"), stroke: darken(gold.dark, 0.4), strokeWidth: 2 }),
  circle(20, 50, 9, { fill: metal("jade"), stroke: gold.light, strokeWidth: 1.5 }),
  glint(20, 12, 9, gold.light),
]);
