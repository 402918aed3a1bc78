/*
 * Draws the parts of a winged lantern and joins them into a skeletal model with two clips, "s" and
 * "c". Wings and tassel hang from the body and follow it, while the light, the seal and the sparks
 * move on their own. The export stores the model under the name IconManager gives for it, and adds
 * one plain dark frame to the core sheet.
 */
import { IconManager } from "@/core/resources/IconManager";
import { glow } from "../art/filters";
import { halo, metal, radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { rig, spin, swing, through } from "../art/rig";
import { circle, ellipse, group, path, polar, rect, star, times } from "../art/svg";
import { defineContent } from "../build/defineContent";

/**
 * The clip "s" and its tracks all take this length, so they stay in step when it changes.
 */
const IDLE_MS = 3600;
/**
 * The length of "c" and its tracks. Its flare event falls at a third, about 367 ms. The "through"
 * tracks end on the value they began with, except the seal's, which goes from -12 to 348, one full
 * turn.
 */
const FLARE_MS = 1100;
/**
 * Three bits give the numbers 0 to 7, one for each trigram, set 45 degrees apart.
 */
const TRIGRAMS = 8;

/** Three lines, each whole or broken by a bit of the trigram's number. */
function trigram(number: number): string {
  // A set bit draws a whole line, and bit 0 is the outermost. Number 6 thus has a broken outer
  // line and two whole ones. The two halves of a broken line span the same 26 units, with a gap of
  // 4.
  const lines = times(3, (line) =>
    number & (1 << line)
      ? rect(87, 13 + line * 5, 26, 3, {})
      : rect(87, 13 + line * 5, 11, 3, {}) + rect(102, 13 + line * 5, 11, 3, {}),
  );
  // The lines are drawn at the top of the circle and then turned about its centre, so number 2
  // lands at 90 degrees.
  return group({ transform: `rotate(${(number * 360) / TRIGRAMS} 100 100)`, fill: 0xffe29a }, lines);
}

const ring = (radius: number, strokeWidth: number) =>
  circle(100, 100, radius, { fill: "none", stroke: 0xf2c866, strokeWidth });
/**
 * The lines lie between 74 and 87 units above the centre, which fits them between the rings of
 * radius 68 and 93.
 */
const seal = picture(200, 200, () => glow(0xff9d2e, 2.5, ring(93, 2), ring(68, 1.2), times(TRIGRAMS, trigram)));
const light = picture(200, 200, () => circle(100, 100, 100, { fill: halo(0xff9a3c, 0.9) }));

/**
 * The feathers share a root at (8, 74); each next one is shorter and turned 13 degrees further,
 * from -34 to 31. The wings' pivot of 0.06 and 0.6 falls almost on that root, so they beat from
 * there.
 */
const feathers = times(6, (index) =>
  path(`M8 74 Q${50 - index * 4} 50 ${116 - index * 11} 68 Q${62 - index * 4} 88 8 74Z`, {
    transform: `rotate(${index * 13 - 34} 8 74)`,
    fill: vertical(0xffffff, 0xffe3a0, 0xf0a040),
    stroke: 0x9a5518,
    strokeWidth: 1,
  }),
);
/**
 * Reversing puts the longest feather last, and so on top of the others.
 */
const wing = picture(124, 124, () => feathers.toReversed());

const lantern = picture(84, 104, () => [
  circle(42, 8, 5.5, { fill: "none", stroke: 0xf2c866, strokeWidth: 2.5 }),
  ellipse(42, 57, 39, 38, { fill: radial(0xffd77a, 0xf0552e, 0x9c1420), stroke: 0x5c0d14, strokeWidth: 1.5 }),
  [13, 28].map((rx) => ellipse(42, 57, rx, 37.5, { fill: "none", stroke: 0x8a1a1a, strokeOpacity: 0.45 })),
  [13, 90].map((y) => rect(24, y, 36, 11, { rx: 3, fill: metal("gold"), stroke: 0x6b4310 })),
  emblem("fire", 42, 56, 38),
]);

/**
 * The cord is centred at the top edge, where the pivot of 0.5 and 0 lies, so the tassel swings
 * from its upper end.
 */
const tassel = picture(24, 62, () => [
  rect(11, 0, 2, 16, { fill: 0xf2c866 }),
  path("M8 20 Q3 44 3 60 H21 Q21 44 16 20Z", { fill: vertical(0xff6a3c, 0xb01828) }),
  circle(12, 17, 6, { fill: radial(0xc8ffe0, 0x1f9a6a), stroke: 0x0d4a34 }),
]);

/**
 * Large and small sparks alternate every 60 degrees, so the pattern repeats every 120. Turns of
 * -120 in "s" and -240 in "c" therefore end on the same picture, and a loop shows no jump.
 */
const sparks = picture(260, 260, () =>
  times(6, (index) => {
    // The larger stars reach 124 of the 130 units from centre to edge, which leaves a little room
    // for their glow.
    const [x, y] = polar(130, 130, index % 2 ? 106 : 116, index * 60);
    return glow(0xffc860, 2, star(x, y, index % 2 ? 5 : 8, 1.6, 4, { fill: 0xfffbe6 }));
  }),
);

/** A winged lantern: the worked example of a skeletal model, shown in the gallery. */
const lanternSpirit = rig(
  [-135, -130, 270, 260],
  {
    light: { picture: light, blend: "add", scaleX: 1.3, scaleY: 1.3, alpha: 0.6 },
    seal: { picture: seal, alpha: 0.85 },
    rightWing: { parent: "body", picture: wing, x: 24, y: -8, pivot: [0.06, 0.6] },
    leftWing: { parent: "body", picture: wing, x: -24, y: -8, pivot: [0.06, 0.6], scaleX: -1 },
    tassel: { parent: "body", picture: tassel, y: 47, pivot: [0.5, 0] },
    body: { picture: lantern },
    sparks: { picture: sparks, blend: "add" },
  },
  {
    s: {
      duration: IDLE_MS,
      tracks: {
        light: { alpha: swing(IDLE_MS, 0.15, 0.6, 2) },
        seal: { rotation: swing(IDLE_MS, 12) },
        body: { y: swing(IDLE_MS, -7, 0, 3), rotation: swing(IDLE_MS, 3) },
        rightWing: { rotation: swing(IDLE_MS, 16, -8, 3) },
        leftWing: { rotation: swing(IDLE_MS, -16, 8, 3) },
        tassel: { rotation: swing(IDLE_MS, 14, 0, 2) },
        sparks: { rotation: spin(IDLE_MS, -120), alpha: swing(IDLE_MS, 0.3, 0.7, 4) },
      },
    },
    c: {
      duration: FLARE_MS,
      events: [[FLARE_MS / 3, "flare"]],
      tracks: {
        light: {
          alpha: through(FLARE_MS, 0.45, 1, 1, 0.45),
          scaleX: swing(FLARE_MS, 0.2, 1.2),
          scaleY: swing(FLARE_MS, 0.2, 1.2),
        },
        seal: { rotation: through(FLARE_MS, -12, 348) },
        body: { y: through(FLARE_MS, 7, 16, -34, 7) },
        rightWing: { rotation: through(FLARE_MS, -24, -50, 35, -24) },
        leftWing: { rotation: through(FLARE_MS, 24, 50, -35, 24) },
        tassel: { rotation: through(FLARE_MS, -14, 25, -25, -14) },
        sparks: { rotation: spin(FLARE_MS, -240) },
      },
    },
  },
);

const shade = picture(32, 32, () => rect(0, 0, 32, 32, { fill: 0x000000, fillOpacity: 0.6 }));

export default defineContent({
  skeletons: { [IconManager.getBonesByName("lantern_spirit")]: lanternSpirit },
  sheets: { core: { frames: { core_blankA: shade } } },
});
