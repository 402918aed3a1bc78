/*
 * Draws cut stones and dragon scales. Each shape is a function drawing around the origin; `lying`
 * sizes, turns and places it, and `carve` takes the placed shapes in painting order.
 */
import { BLACK } from "../color";
import { group, type Markup, path, polar, polygon, times } from "../svg";
import { carve } from "./carve";

/**
 * The stroke is painted before the fill, so only its outer half shows: a black border of 10 units,
 * before scaling, that parts a stone from those beneath.
 */
const apart = { stroke: BLACK, strokeWidth: 20, strokeLinejoin: "round", paintOrder: "stroke" };
/**
 * Starting at 22.5 degrees puts flat sides, not corners, at top and bottom.
 */
const ring = (radius: number) => times(8, (corner) => polar(0, 0, radius, corner * 45 + 22.5));

/** A stone ground round, seen from above: a table among its facets. */
const roundStone: Markup = () => [
  polygon(ring(100), apart),
  group(
    { fill: "none", stroke: BLACK, strokeWidth: 9, strokeLinejoin: "round" },
    polygon(ring(58), {}),
    ring(58).map((corner, index) => path(`M${corner.join(" ")}L${ring(100)[index]?.join(" ")}`, {})),
  ),
];

/** A stone cut in steps. */
const stepStone: Markup = () => [
  path("M-54-122H54L102-74V74L54 122H-54L-102 74V-74Z", apart),
  group(
    { fill: "none", stroke: BLACK, strokeWidth: 9, strokeLinejoin: "round" },
    path("M-34-74H34L54-54V54L34 74H-34L-54 54V-54Z", {}),
    path("M-34-74L-54-122M-54-54L-102-74M34-74L54-122M54-54L102-74", {}),
    path("M-34 74L-54 122M-54 54L-102 74M34 74L54 122M54 54L102 74", {}),
  ),
];

const scale: Markup = () => [
  path("M-84-112Q0-146 84-112Q116 18 0 130Q-116 18-84-112Z", apart),
  path("M-48-84Q0-100 48-84Q64 10 0 78Q-64 10-48-84ZM0-60V34", { fill: "none", stroke: BLACK, strokeWidth: 10 }),
];

/**
 * SVG applies the list from right to left, so scaling and turning happen about the stone's own
 * centre before it moves.
 */
const lying = (transform: string, stone: Markup) => group({ transform }, stone);

/** Precious stones, whole and heavy, and what dragons shed. */
export const stones = {
  // The step stone comes first, so the round stones' borders cut into its lower edge.
  gems: () =>
    carve([
      lying("translate(256 146) rotate(12) scale(1.12)", stepStone),
      lying("translate(136 356) scale(1.28)", roundStone),
      lying("translate(374 366) rotate(16) scale(1.2)", roundStone),
    ]),

  "cut-diamond": () => carve(lying("translate(256 256) scale(2.45)", roundStone)),

  // Doubled, the corners at -122 and 122 land at 12 and 500.
  emerald: () => carve(lying("translate(256 256) scale(2)", stepStone)),

  /** Scales of a dragon, pointed and ridged. */
  "dragon-scales": () =>
    carve([
      lying("translate(256 350) scale(1.16)", scale),
      [146, 366].map((x) => lying(`translate(${x} 160) scale(1.16)`, scale)),
    ]),
};
