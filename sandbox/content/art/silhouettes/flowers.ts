/*
 * Builds flowers by turning copies of a single petal around a centre. The petals of the lotus and
 * the peach blossom come from functions, so that the same flower can stand alone at full size or
 * be shrunk onto a stalk or twig. Later petals cover earlier ones, and black outlines keep them
 * apart. Only the single peach blossom gives `carve` a second argument, for its stamens; the
 * others are made of solid pieces alone.
 */
import { BLACK } from "../color";
import { circle, group, type Markup, path, times } from "../svg";
import { carve, cord, mirrored } from "./carve";

const APART = { stroke: BLACK, strokeWidth: 14, strokeLinejoin: "round" };

/** The petals of a lotus, which meet at 256, 430. */
const lotusPetals = (): Markup =>
  [84, -84, 58, -58, 31, -31, 0].map((turn) =>
    path("M0 0C-128-70-104-196 0-312C104-196 128-70 0 0Z", {
      ...APART,
      transform: `translate(256 430) rotate(${turn}) scale(${1 - Math.abs(turn) / 360})`,
    }),
  );

/** A peach blossom round 256, 262. */
const peachPetals = (): Markup =>
  times(5, (petal) =>
    path("M256 262Q140 190 166 92Q190 24 240 40L256 62L272 40Q322 24 346 92Q372 190 256 262Z", {
      transform: `rotate(${petal * 72} 256 262)`,
      stroke: BLACK,
      strokeWidth: 14,
    }),
  );

/**
 * The twin lotus moves the meeting point of the petals, 256, 430, to 142, 284, and the mirrored
 * copy puts it at 370. If that point changes in `lotusPetals`, the last translate there must
 * follow.
 */
export const flowers = {
  /** A lotus in full bloom over the water. */
  "lotus-flower": () =>
    carve([
      path("M20 404Q256 470 492 404Q440 494 256 498Q72 494 20 404Z", {}),
      lotusPetals(),
      path("M150 424Q256 380 362 424Q330 462 256 464Q182 462 150 424Z", { stroke: BLACK, strokeWidth: 14 }),
    ]),

  /** Two lotuses on one stalk, as lovers are. */
  "twin-lotus": () =>
    carve([
      mirrored([
        cord("M256 500V400Q250 320 150 270", 24),
        group({ transform: "translate(142 284) rotate(-14) scale(0.58) translate(-256 -430)" }, lotusPetals()),
      ]),
      path("M256 470Q150 380 40 424Q110 506 256 470Q402 506 472 424Q362 380 256 470Z", APART),
    ]),

  /** A twig of a peach tree in spring. */
  "peach-branch": () => {
    // Transforms apply from right to left: the centre goes to the origin, then the flower is
    // scaled, turned and put in place. The angle is simply `x`, so moving a blossom sideways also
    // turns it; with five equal petals, 150 degrees looks like 6. The black disc clears the twig
    // behind the petals, to a radius of 113 at size 0.5.
    const blossom = (x: number, y: number, size: number) =>
      group(
        { transform: `translate(${x} ${y}) rotate(${x}) scale(${size}) translate(-256 -262)` },
        circle(256, 262, 226, { fill: BLACK }),
        peachPetals(),
        circle(256, 262, 34, { fill: BLACK }),
      );
    // The blossoms must come last, as their black discs blot out whatever was painted before them.
    return carve([
      cord("M30 490Q150 420 230 300T440 60", 30),
      cord("M206 336Q330 340 420 270M268 240Q220 170 150 150", 20),
      circle(448, 50, 30, {}),
      path("M100 446Q150 350 60 300Q20 380 100 446ZM300 330Q330 440 430 430Q410 340 300 330Z", APART),
      blossom(150, 150, 0.5),
      blossom(352, 196, 0.56),
      blossom(236, 340, 0.42),
    ]);
  },

  /** The queen of flowers, petals upon petals over her leaves. */
  peony: () => {
    // The petal points up from the origin, so a shift along negative y after the turn pushes it
    // outward from the centre.
    const petal =
      "M0 20C-92-8-104-72-74-106Q-52-130-34-112Q-18-138 0-118Q18-138 34-112Q52-130 74-106C104-72 92-8 0 20Z";
    // The outer ring is painted first and the inner one covers its roots. Ring 0 has 8 petals 45
    // degrees apart, 78 from the centre at scale 1.1; ring 1 has 5 petals 72 degrees apart, turned
    // by 20, 36 from the centre at scale 0.68. The inner stroke is wider to make up for the
    // smaller scale: 10 becomes 11 and 14 becomes 9.52.
    return carve([
      mirrored(path("M256 380Q150 330 20 388Q40 440 96 436Q110 500 256 470Z", APART)),
      [8, 5].map((count, ring) =>
        times(count, (index) =>
          path(petal, {
            ...APART,
            strokeWidth: 10 + 4 * ring,
            transform: `translate(256 222) rotate(${(index * 360) / count + ring * 20}) translate(0 ${-78 + ring * 42}) scale(${1.1 - ring * 0.42})`,
          }),
        ),
      ),
      circle(256, 222, 24, APART),
    ]);
  },

  /** The blossom of a peach tree. */
  "peach-blossom": () =>
    carve(peachPetals(), [
      circle(256, 262, 20, { fill: BLACK }),
      times(10, (stamen) =>
        group(
          { transform: `rotate(${stamen * 36} 256 262)` },
          path("M256 226V184", { strokeWidth: 8 }),
          circle(256, 172, 7, { fill: BLACK, strokeWidth: 4 }),
        ),
      ),
    ]),
};
