import { BLACK } from "../color";
import { circle, group, type Markup, path, rect, star, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

const apart = { stroke: BLACK, strokeWidth: 18, paintOrder: "stroke", strokeLinejoin: "round" };

/** Slips of bamboo on their cords, as the oldest books are. */
const slips: Markup = () => [
  times(9, (slip) => rect(40 + slip * 48, 196 + 7 * Math.abs(slip - 4), 42, 268, { rx: 8 })),
  mirrored([cord("M44 262H14", 14), cord("M44 402H14", 14)]),
];
const slipCords = [
  path("M40 268Q256 232 472 268M40 412Q256 376 472 412", { strokeWidth: 15 }),
  path("M109 300V380M205 290V372M253 286V350M349 292V376M397 300V360", { strokeWidth: 11, strokeDasharray: "18 20" }),
];

/** Books and letters, as scholars of this land write them. */
export const writings = {
  /** A scroll that hangs open between its rods. */
  "scroll-unfurled": () =>
    carve(
      group(
        { transform: "rotate(-9 256 256)" },
        path("M114 84H398V430H114Z", {}),
        [30, 406].map((y) => [rect(78, y, 356, 62, { rx: 20, ...apart }), rect(36, y + 16, 440, 30, { rx: 12 })]),
      ),
      group(
        { transform: "rotate(-9 256 256)" },
        path("M140 120H372V378H140Z", { strokeWidth: 8 }),
        path("M334 152V340M286 152V316M238 152V340", { strokeWidth: 16, strokeDasharray: "34 26" }),
        hole("M162 296H204V338H162Z"),
      ),
    ),

  /** A scroll rolled up and tied with a ribbon. */
  "tied-scroll": () => {
    const lying = { transform: "rotate(-38 256 256)" };
    return carve(
      group(
        lying,
        rect(2, 226, 508, 60, { rx: 18 }),
        rect(48, 176, 416, 160, { rx: 34, ...apart }),
        path("M232 320L190 452L246 418L286 460L290 320Z", apart),
        rect(214, 164, 84, 184, { rx: 18, ...apart }),
      ),
      group(lying, path("M96 180V332M416 180V332M118 296H200M312 296H394", {}), circle(256, 256, 20, {})),
    );
  },

  "open-book": () =>
    carve(group({ transform: "translate(0 -76)" }, slips), group({ transform: "translate(0 -76)" }, slipCords)),

  /** A book of arts that only immortals can read. */
  "spell-book": () =>
    carve(
      [slips, star(256, 92, 86, 26, 4, {}), star(112, 132, 44, 14, 4, {}), star(404, 128, 50, 15, 4, {})],
      slipCords,
    ),

  /** A book whose reader sees the light. */
  enlightenment: () =>
    carve(
      [
        slips,
        [-66, -44, -22, 0, 22, 44, 66].map((turn) =>
          path("M-11 0L0-124L11 0Z", { transform: `translate(256 230) rotate(${turn}) translate(0 -62)` }),
        ),
      ],
      slipCords,
    ),

  /** A letter in the long cover that letters have here. */
  envelope: () =>
    carve(
      group({ transform: "rotate(14 256 256)" }, rect(120, 16, 272, 480, { rx: 14 })),
      group(
        { transform: "rotate(14 256 256)" },
        path("M120 92H392", {}),
        rect(204, 132, 104, 324, { rx: 8 }),
        path("M256 166V424", { strokeWidth: 18, strokeDasharray: "44 28" }),
        path("M162 150V250M350 330V440", { strokeWidth: 12, strokeDasharray: "24 20" }),
      ),
    ),
};
