/*
 * Draws the pictures of the world page in code: landmarks, the trail with its nodes, the isles
 * behind the map, and a few looping effects. The still ones return a single picture; the effects
 * return a list of frames, each computed from a time that runs through the loop. The trail and the
 * isles take their measures from the road layout, so that the art lands where the page puts its
 * nodes.
 */
import { MARKER_PLACES, NODE_PLACES, ROAD, STRETCH } from "@/pve/world/roadLayout";
import { type Tone, WHITE } from "../art/color";
import { animate, animateSquare, swell } from "../art/effects/animate";
import { halo, metal, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { glint, luckyCloud } from "../art/ornaments";
import { atResolution, type Picture, picture } from "../art/picture";
import { birds, peak, pine } from "../art/scenery";
import { circle, ellipse, group, path, polar, rect, times } from "../art/svg";
import { landOf } from "../world/maps/lands";
import { at, dice } from "../world/maps/paint/brush";

/**
 * Both the backdrop of the isles and the mist of their peaks, so that the mountains fade into the
 * sky without an edge.
 */
const SKY = 0xa9cfe0;

const LANDMARK = { size: 104, scale: 0.5 };

/** What a traveller remembers of the land that a chapter lies in. */
export function landmark(chapter: number): Picture {
  const { size, scale } = LANDMARK;
  // The dice are seeded with the chapter, which ties the drawing to it. A chapter outside every
  // land gives no drawing.
  const drawing = landOf(chapter)?.theme.landmark(dice(`landmark/${chapter}`));
  return picture(size, size, () => at(size / 2, size - 8, scale, drawing));
}

/**
 * With its stroke the disc reaches 24.5 from the centre, which just fits into the 26 that the
 * picture allows.
 */
export const node = (tone: Tone): Picture =>
  picture(52, 52, () => circle(26, 26, 23, { fill: metal(tone), stroke: 0xfff2c4, strokeWidth: 3 }));

export function trail(): Picture {
  // The way alternates marker and node, beginning with the first marker, and needs a marker for
  // each node. Node places are left edges, so half a node is added to reach the centre.
  const stops = NODE_PLACES.flatMap(([x, y], index) => [
    MARKER_PLACES[index]?.join(" "),
    `${x + ROAD.nodeSize / 2} ${y + 26}`,
  ]);
  const line = (stroke: number, strokeWidth: number, opacity: number) =>
    path(`M${stops.join("L")}`, {
      fill: "none",
      stroke,
      strokeWidth,
      opacity,
      strokeLinejoin: "round",
      strokeLinecap: "round",
    });
  return picture(ROAD.width, ROAD.height, () => [
    line(0x10181c, 13, 0.45),
    line(0xf3e2b0, 7, 0.9),
    MARKER_PLACES.map(([x, y]) => circle(x, y, 7, { fill: metal("gold"), stroke: 0x5a2f08 })),
  ]);
}

/** An isle in the sky, on the left (-1) or the right (1). The two join at top and bottom, stepping stones and all. */
export function stretch(side: 1 | -1): Picture {
  const { width, height, swing } = STRETCH;
  // A share of 1 is the isle's centre, 0 the middle of the picture, and a negative share lies on
  // the far side. Multiplying by `side` mirrors the whole layout.
  const across = (share: number) => width / 2 + side * swing * share;
  const x = across(1);
  const far = (share: number, tall: number, color: number) =>
    peak(across(share), height - 8, tall * 1.3, tall, { color, mist: SKY, seed: `${side}/${share}` });
  const cloud = (share: number, y: number, span: number) =>
    luckyCloud(across(share), y, span, vertical(WHITE, 0xdcebf3), 0x8fb4cc);
  // Dashes of almost no length with round caps come out as dots 7 across, one every 16 units or
  // so: the stepping stones.
  const stones = { fill: "none", stroke: 0xfff2c4, strokeWidth: 7, strokeLinecap: "round", strokeDasharray: "0.1 16" };
  // Painted from back to front. The stones start and end at share 0, which is the same point for
  // both sides, and that is what makes the two pictures join.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: SKY }),
    [far(-1.9, 170, 0x7fb0c0), far(-1.1, 125, 0x5f9aa8), far(2.1, 110, 0x7fb0c0)],
    birds(across(-0.9), 34, 11, 0x3f6a80),
    path(`M${across(0)} 0Q${across(0.1)} 70 ${x} 112Q${across(0.2)} 130 ${across(0)} ${height}`, stones),
    path(`M${x - 92} 122L${x - 58} 160L${x - 34} 158L${x} 194L${x + 30} 162L${x + 56} 164L${x + 92} 122Z`, {
      fill: vertical(0x4d6a72, 0x2c4654),
    }),
    ellipse(x, 121, 92, 19, { fill: vertical(0x9fd68a, 0x3f9a68), stroke: 0x2c6a50 }),
    pine(x + side * 68, 122, 46, 0x1f5a4c),
    [cloud(-1.4, 160, 74), cloud(1.8, 40, 52)],
  ]);
  return atResolution(drawing, 1.5);
}

/** Two swords that part and meet. Loops. */
export function clashingSwords(size: number, resolution = 2): Picture[] {
  const frames = animateSquare(size, 8, (time) => {
    const sword = emblem("broadsword", 0, 0, 72, "silver");
    const turned = (mirror: number) =>
      group({ transform: `scale(${mirror} 1) rotate(${16 * swell(time)} 28 28)` }, sword);
    // The spark shrinks with the cube of the time left: 30 at the start, when the blades meet, and
    // under 4 halfway through.
    return [circle(0, 0, 48, { fill: halo(0xff7a2e, 0.8) }), turned(1), turned(-1), glint(0, -4, 30 * (1 - time) ** 3)];
  });
  return frames.map((frame) => atResolution(frame, resolution));
}

/** A chest that breathes, among so many glints. Loops. */
export function chest(subject: string, tone: Tone, glints: number): Picture[] {
  const frames = animateSquare(64, 8, (time) => [
    emblem(subject, 0, -2 * swell(time), 62, tone),
    times(glints, (index) => {
      // Steps of 137 degrees scatter the glints around the chest: the first four stand at 0, 137,
      // 274 and 51. Each runs a share of the loop behind the last, so they don't flash together.
      const [x, y] = polar(0, 0, 34, index * 137);
      return glint(x, y, 13 * swell((time + index / glints) % 1));
    }),
  ]);
  return frames.map((frame) => atResolution(frame, 2));
}

/** Wisps that gather, drift and thin out. Loops. */
export const driftingClouds = (): Picture[] =>
  animate(250, 120, 24, (time) =>
    times(3, (index) => {
      // The three wisps are a third of the loop apart. Each drifts 30 units and then jumps back,
      // which goes unseen because its opacity follows the same age.
      const age = (time + index / 3) % 1;
      return ellipse((index - 1) * 50 + 30 * age - 15, (((index + 1) % 3) - 1) * 40, 58, 14, {
        fill: halo(WHITE, 0.7),
        opacity: swell(age),
      });
    }),
  );
