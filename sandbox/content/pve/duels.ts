/*
 * Draws the two effects of a duel: a strip of frames with the two-letter word and its lightning,
 * and a jointed picture of crossing swords for the victory. The victory has two clips, "s" to
 * bring the parts in and "show" to let them rise and fade. "show" starts from full size and full
 * alpha, where "s" leaves the parts, so it has to follow "s" to avoid a jump.
 */
import { IconManager } from "@/core/resources/IconManager";
import type { Key } from "@/engine/skeleton/format";
import { PVP_VS, VERSUS_SIZE } from "@/pve/modes/hud/duelEffects";
import { BonesData } from "@/widgets/bones/BonesData";
import { WHITE } from "../art/color";
import { animateSquare, swell } from "../art/effects/animate";
import { glow } from "../art/filters";
import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { glint } from "../art/ornaments";
import { atResolution, type Picture, picture } from "../art/picture";
import { lettering, raisedText } from "../art/recipes/lettering";
import { rig, spin } from "../art/rig";
import { seeded } from "../art/seeded";
import { circle, group, type Markup, path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { glintRing, sunburst } from "../widgets/effects/ornaments";

const LETTERS = { size: 40, font: "heavySerif" } as const;

/** A bolt that falls slantwise between the letters, each time by another way. */
function bolt(seed: number): string {
  // The same seed gives the same bolt again. Each point lies on a slant, with up to 7 units of
  // chance to either side: at y = 40, x is -18 give or take 7.
  const random = seeded(seed);
  const steps = [-34, -16, 2, 20, 40].map((y) => `L${-y * 0.45 + (random() - 0.5) * 14} ${y}`);
  return path(`M21 -48 ${steps.join(" ")}`, { fill: "none", stroke: WHITE, strokeWidth: 2.4, strokeLinejoin: "round" });
}

function versus(): Picture[] {
  const frames = animateSquare(VERSUS_SIZE, 10, (time): Markup => {
    // Lightning fills the first part of the round. Its seed changes with each tenth of the time,
    // so the shape jumps, while its opacity falls from 1 at the start to 0.36 at 0.4.
    const isLit = time < 0.45;
    return [
      circle(0, 0, 48, { fill: halo(0xff8a3c, 0.45 + 0.35 * swell(time)) }),
      group(
        { transform: "rotate(-6)" },
        raisedText("对", -20, -7, "blue", LETTERS),
        raisedText("决", 20, 9, "red", LETTERS),
      ),
      isLit && group({ opacity: 1 - time * 1.6 }, glow(0x9fe4ff, 6, bolt(Math.floor(time * 10)))),
      glint(-30 + 60 * time, -22 + 44 * time, 13 * swell(time)),
    ];
  });
  return frames.map((frame) => atResolution(frame, 2));
}

/** When the blades meet, when the word strikes between them, and how long all stays. */
const [CLASH, IMPACT, END] = [260, 420, 1500];
const SHOW_MS = 700;

/**
 * Holds the first value until `start`, then reaches the second within 260 ms. Without the middle
 * key the change would already begin at 0.
 */
const from = (start: number, ...values: [from: number, to: number]): Key[] => [
  [0, values[0]],
  [start, values[0], "out"],
  [start + 260, values[1]],
];

/**
 * With -1 the blade comes from the left: x goes from -300 to 14, a little past the middle, at 260
 * ms, and settles at 0 at 390 ms. The turn overshoots by 8 degrees in the same way.
 */
const blade = (mirror: 1 | -1) => ({
  x: [
    [0, mirror * 300, "in"],
    [CLASH, mirror * -14, "out"],
    [CLASH + 130, 0],
  ] satisfies Key[],
  rotation: [
    [0, mirror * 120, "in"],
    [CLASH, mirror * -8, "out"],
    [CLASH + 130, 0],
  ] satisfies Key[],
});

const leave = (rise: number): Record<"alpha" | "y" | "scaleX" | "scaleY", Key[]> => {
  const growth: Key[] = [
    [0, 1, "in"],
    [SHOW_MS, 1.5],
  ];
  // Both scales use the same keys, so a part keeps its proportions as it grows. A larger `rise`
  // lifts it further, since y is negated.
  return {
    alpha: [
      [0, 1, "in"],
      [SHOW_MS, 0],
    ],
    y: [
      [0, 0, "in"],
      [SHOW_MS, -rise],
    ],
    scaleX: growth,
    scaleY: growth,
  };
};

/**
 * The origin is moved to the middle of the picture first, so the flip by -1 turns the sword over
 * in place instead of pushing it out of the frame.
 */
const sword = (mirror: 1 | -1): Picture =>
  picture(230, 230, () =>
    group({ transform: `translate(115 115) scale(${mirror} 1)` }, emblem("broadsword", 0, 0, 220, "silver")),
  );

/**
 * The word begins at 420 - 160 = 260 ms, just as the blades meet, and shrinks from 3.2 to its own
 * size by 520 ms. The glints start at 420 ms and are full at 680 ms.
 */
const victory = rig(
  [-200, -150, 400, 300],
  {
    light: { picture: sunburst("orange", 400), blend: "add" },
    left: { picture: sword(1) },
    right: { picture: sword(-1) },
    glints: { picture: glintRing("gold", 330), blend: "add" },
    word: { picture: lettering("胜", { size: 150 }) },
  },
  {
    s: {
      duration: END,
      tracks: {
        light: {
          alpha: from(CLASH, 0, 1),
          scaleX: from(CLASH, 0.2, 1),
          scaleY: from(CLASH, 0.2, 1),
          rotation: spin(END, 24),
        },
        left: blade(-1),
        right: blade(1),
        glints: { alpha: from(IMPACT, 0, 1), scaleX: from(IMPACT, 0.4, 1), scaleY: from(IMPACT, 0.4, 1) },
        word: {
          alpha: from(IMPACT - 160, 0, 1),
          scaleX: from(IMPACT - 160, 3.2, 1),
          scaleY: from(IMPACT - 160, 3.2, 1),
        },
      },
    },
    show: {
      duration: SHOW_MS,
      tracks: { light: leave(0), left: leave(40), right: leave(40), glints: leave(60), word: leave(90) },
    },
  },
);

/** What is seen when two fight each other. */
export default defineContent({
  texts: { map34: "你击败了<font color=#f5c65a>{}</font>" },
  strips: { [PVP_VS]: versus() },
  skeletons: { [IconManager.getBonesByName(BonesData.PVP_RESULT)]: { ...victory, resolution: 1.5 } },
});
