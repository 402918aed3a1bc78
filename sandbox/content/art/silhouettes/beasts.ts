/*
 * Draws mythical animals as masks through carve, where white is solid and black is a gap. The sea
 * dragon is computed: spineAt turns a share of the body's length into a point and a radius, body
 * lays a dense row of circles along that line, and fin uses the same line to place and turn its
 * spikes, so a change to BENDS moves both together. The other beasts are fixed paths, with
 * mirrored halves, rings of curls placed by polar, and black outlines that part overlapping
 * shapes. The order in each list matters, because later parts cover earlier ones.
 */
import { BLACK, WHITE } from "../color";
import { circle, group, type Markup, path, polar, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";
import { creatures } from "./creatures";

/** The bends of a serpent's body, from its neck to its tip. */
const BENDS: readonly [x: number, y: number][] = [
  [300, 120],
  [216, 126],
  [104, 150],
  [64, 246],
  [150, 326],
  [290, 324],
  [424, 350],
  [430, 446],
  [310, 478],
  [196, 446],
  [150, 470],
];

/** A point on the smooth line through the bends, and how thick the body is there. */
function spineAt(share: number): [x: number, y: number, thickness: number] {
  // A span of the curve needs a bend on either side of it, so eleven bends give eight spans. The
  // line runs from the second bend to the last but one, and the outermost two only steer its
  // direction. A share of 0.5 gives place 4 and t = 0, which is the bend at 290, 324.
  const place = share * (BENDS.length - 3);
  // At a share of 1 the place is 8, where only three bends are left to slice. Capping the start at
  // 7 lets t reach 1 instead, which lands on the bend at 196, 446.
  const first = Math.min(Math.floor(place), BENDS.length - 4);
  const t = place - first;
  const [a, b, c, d] = BENDS.slice(first, first + 4) as [number, number][];
  const along = (axis: 0 | 1) => {
    const [p0, p1, p2, p3] = [a, b, c, d].map((bend) => bend?.[axis] ?? 0) as [number, number, number, number];
    // This is a Catmull-Rom spline: t = 0 gives p1, t = 1 gives p2, and the slope at each joint
    // depends on its two neighbours, so the spans meet without a kink. Moving one bend therefore
    // reshapes up to four spans.
    return (
      0.5 * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * t ** 2 + (3 * p1 - p0 - 3 * p2 + p3) * t ** 3)
    );
  };
  // The third value serves as a circle's radius, not its full width. It falls from 46 at the neck
  // to 4 at the tip, and the exponent below 1 keeps the body stout for longer: halfway it is still
  // about 31.7, where a straight taper would give 25.
  return [along(0), along(1), 4 + 42 * (1 - share) ** 0.6];
}
/**
 * The spans add up to roughly 950 units, so circles lie about 7 apart on average and merge into
 * one body. Far fewer would show as separate beads, first at the thin tail.
 */
const BEADS = 140;
const body = (grown: number): Markup =>
  times(BEADS, (index) => {
    const [x, y, thickness] = spineAt(index / BEADS);
    return circle(x, y, thickness + grown, {});
  });
const fin = (index: number): Markup => {
  // Twelve fins run from a share of 0.12 to 0.89, which leaves both ends of the body bare.
  const share = 0.12 + index * 0.07;
  const [x, y, thickness] = spineAt(share);
  // A second point slightly further on gives the direction of the body here, and SVG wants that
  // angle in degrees.
  const [nextX, nextY] = spineAt(share + 0.01);
  const turn = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
  // The transforms apply from right to left: shift the spike outward, flip it to the other side of
  // the spine, turn it along the body, then move it into place. Its base ends up 8 units inside
  // the edge, so no gap opens, and its tip stands 26 units out.
  return path("M-15 0L-2-34L15 0Z", {
    transform: `translate(${x} ${y}) rotate(${turn}) scale(1 -1) translate(0 ${8 - thickness})`,
  });
};

/** The beasts of old tales, as bronzes and banners show them. */
export const beasts = {
  /** A dragon of the waters, which winds down from its head. */
  "sea-dragon": () =>
    carve([
      times(12, fin),
      body(0),
      group({ transform: "translate(132 -32) scale(0.72)" }, creatures["dragon-head"]()),
    ]),

  /** The glutton's face from the bronzes of antiquity. */
  taotie: () =>
    carve(
      mirrored(
        path(
          "M258 84L222 122Q166 34 72 42Q10 58 14 124Q26 178 84 178Q58 204 54 240Q18 250 10 300Q60 300 68 334Q78 404 128 432L146 486L192 446Q222 456 258 456Z",
          {},
        ),
      ),
      [
        mirrored([
          path("M206 140Q140 80 84 88Q46 106 60 138Q84 156 104 130", { strokeWidth: 15 }),
          hole("M90 250Q140 206 212 258Q192 312 138 304Q100 290 90 250Z"),
          circle(152, 262, 24, { fill: WHITE, stroke: "none" }),
          circle(152, 262, 9, { fill: BLACK, stroke: "none" }),
          path("M84 214Q156 168 234 226", { strokeWidth: 15 }),
          path("M214 366Q176 344 172 372Q182 394 204 380", {}),
          path("M92 336Q120 350 112 392", {}),
          hole("M126 404Q190 394 258 398V436Q176 440 126 404Z"),
          path("M158 402L176 434L196 400ZM214 400L230 430L246 400Z", { fill: WHITE, stroke: "none" }),
        ]),
        path("M256 126L278 164L256 202L234 164ZM256 232V336M228 340Q230 374 256 374Q282 374 284 340", {}),
      ],
    ),

  /** The pearl that dragons chase, aflame over the clouds. */
  "dragon-orb": () => {
    // Here the stroke lies over the fill, so it takes 7 units from the part itself as well as 7
    // from what is behind: the pearl of radius 148 shows as 141.
    const apart = { stroke: BLACK, strokeWidth: 14, strokeLinejoin: "round" };
    return carve(
      [
        path("M256 2Q314 70 286 128Q356 104 362 44Q446 130 416 262H96Q66 130 150 44Q156 104 226 128Q198 70 256 2Z", {}),
        circle(256, 266, 148, apart),
        path("M52 506Q-4 430 78 406Q106 344 178 380Q256 326 334 380Q406 344 434 406Q516 430 460 506Z", apart),
      ],
      [
        path("M164 262A94 94 0 0 1 252 174M170 308L174 316M348 270A94 94 0 0 1 300 344", { strokeWidth: 17 }),
        path("M104 460Q146 416 186 456M330 456Q370 416 412 460", {}),
      ],
    );
  },

  /** The lion that guards gates, with its mane in curls. */
  lion: () =>
    carve(
      [
        times(12, (curl) => circle(...polar(256, 250, 176, curl * 30), 68, { stroke: BLACK, strokeWidth: 12 })),
        path("M256 92Q400 92 408 238Q404 390 256 424Q108 390 104 238Q112 92 256 92Z", {
          stroke: BLACK,
          strokeWidth: 16,
        }),
      ],
      [
        times(12, (curl) => {
          // The curls share the centre and angles of the mane's lumps but sit 14 units further
          // out, so they must change together.
          const [x, y] = polar(256, 250, 190, curl * 30);
          return path("M-18 18Q-34-14-4-26Q26-22 18 4Q8 16-2 4", {
            transform: `translate(${x} ${y}) rotate(${curl * 30})`,
          });
        }),
        mirrored([
          hole("M150 214Q190 178 234 226Q196 256 160 246Z"),
          circle(196, 222, 13, { fill: WHITE, stroke: "none" }),
          path("M136 184Q172 140 232 186", { strokeWidth: 20 }),
          path("M250 300Q204 306 204 276Q214 254 252 258", { strokeWidth: 15 }),
        ]),
        hole("M160 318Q256 350 352 318Q340 392 256 398Q172 392 160 318Z"),
        mirrored(path("M182 326L196 366L216 334ZM228 338V356H254V340Z", { fill: WHITE, stroke: "none" })),
        hole("M256 112Q276 136 256 162Q236 136 256 112Z"),
      ],
    ),

  /** The dark warrior of the north: a tortoise with a snake about its shell. */
  turtle: () => {
    const apart = { stroke: BLACK, strokeWidth: 15, strokeLinejoin: "round", paintOrder: "stroke" };
    // One path is stroked twice, first 66 wide in black and then 38 wide in white, which leaves a
    // gap of 14 on either side where the snake crosses the shell. In the reverse order the black
    // would wipe out the snake.
    const snake = "M44 404Q16 300 126 292T300 236Q386 184 340 104Q296 40 224 74";
    return carve(
      [
        path("M94 360L72 470H154L176 380ZM300 380L318 470H400L372 356Z", {}),
        path("M370 330Q396 268 432 232Q486 206 502 260Q508 306 462 318Q440 372 380 388Z", {}),
        path("M50 372Q66 186 226 180Q386 186 404 372Q226 430 50 372Z", apart),
        path(snake, { fill: "none", stroke: BLACK, strokeWidth: 66, strokeLinecap: "round" }),
        cord(snake, 38),
        path("M250 34Q180 20 140 76Q136 106 172 112Q232 120 262 92Z", apart),
        cord("M142 98L104 122M116 114L96 104", 8),
      ],
      [
        path("M196 300L256 290L288 334L256 380M288 334H372M196 300L168 350L196 394M120 322L168 350", {}),
        circle(460, 262, 9, { fill: BLACK }),
        circle(188, 72, 8, { fill: BLACK, strokeWidth: 6 }),
      ],
    );
  },
};
