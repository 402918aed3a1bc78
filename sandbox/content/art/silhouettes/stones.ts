import { BLACK } from "../color";
import { group, type Markup, path, polar, polygon, times } from "../svg";
import { carve, mirrored } from "./carve";

const apart = { stroke: BLACK, strokeWidth: 20, strokeLinejoin: "round", paintOrder: "stroke" };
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

/** A crystal as it grows, with its point up. */
const crystal: Markup = () => [
  path("M0-130L52-70V96L0 130L-52 96V-70Z", apart),
  path("M-52-70L-8-44L52-70M-8-44V128", { fill: "none", stroke: BLACK, strokeWidth: 10, strokeLinejoin: "round" }),
];

const scale: Markup = () => [
  path("M-84-112Q0-146 84-112Q116 18 0 130Q-116 18-84-112Z", apart),
  path("M-48-84Q0-100 48-84Q64 10 0 78Q-64 10-48-84ZM0-60V34", { fill: "none", stroke: BLACK, strokeWidth: 10 }),
];

const lying = (transform: string, stone: Markup) => group({ transform }, stone);

/** Precious stones, whole and heavy, and what dragons shed. */
export const stones = {
  gems: () =>
    carve([
      lying("translate(150 190) rotate(-24) scale(1.16)", crystal),
      lying("translate(346 176) rotate(20) scale(1.28)", crystal),
      lying("translate(138 366) scale(1.3)", roundStone),
      lying("translate(360 354) rotate(14) scale(1.46)", roundStone),
    ]),

  "cut-diamond": () => carve(lying("translate(256 256) scale(2.45)", roundStone)),

  emerald: () =>
    carve(path("M150 20H362L456 114V398L362 492H150L56 398V114Z", {}), [
      path("M190 116H322L360 154V358L322 396H190L152 358V154Z", {}),
      mirrored(path("M150 20L190 116M56 114L152 154M56 398L152 358M150 492L190 396", {})),
    ]),

  /** Scales of a dragon, pointed and ridged. */
  "dragon-scales": () =>
    carve([
      lying("translate(256 350) scale(1.16)", scale),
      [146, 366].map((x) => lying(`translate(${x} 160) scale(1.16)`, scale)),
    ]),
};
