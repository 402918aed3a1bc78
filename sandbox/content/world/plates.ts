/*
 * Draws the small pictures that go with figures in the world, such as bar wells, health fills,
 * seals, marks, shadows and speech bubbles, and lists them as named frames of sheets. Shared
 * colour sets keep related pictures alike, and small functions build the variants that differ in
 * tone, seal or rim. The sizes depend on each other: a fill must fit its well, and the glow is
 * worked out from the player's bar.
 */
import { alpha, BLACK, shades, type Tone } from "../art/color";
import { radial, vertical } from "../art/gradients";
import { nineSlice, type Picture, picture, place } from "../art/picture";
import { circle, ellipse, path, rect, star, times } from "../art/svg";
import { defineContent } from "../build/defineContent";

/**
 * Its stroke reaches 0.4 beyond an outline, so the plates that use it sit 0.5 inside their
 * pictures and are not clipped.
 */
const WELL = { fill: alpha(0x0c152d, 0.85), stroke: 0xe9cf8f, strokeWidth: 0.8 };

/**
 * A fill is 6 narrower and 4 lower than its well: 50 by 5 goes into 56 by 9, and 60 by 5 into the
 * player's 66 by 9.
 */
function healthFill(width: number, height: number, tone: Tone): Picture {
  const { light, base } = shades(tone);
  return picture(width, height, () => rect(0, 0, width, height, { rx: 1.5, fill: vertical(light, base, base) }));
}

/**
 * `rim` is spread after `WELL`, so it replaces only what it names; the leader's well changes its
 * stroke and keeps the dark fill.
 */
function monsterWell(seal: Picture, rim: Partial<typeof WELL> = {}): Picture {
  return picture(92, 26, () => [rect(22, 11, 56, 9, { rx: 4.5, ...WELL, ...rim }), place(seal, 19, 15.5)]);
}

/** Lies behind the bar of a player who is about to fall. */
const dangerGlow = picture(82, 25, () =>
  times(4, (ring) => {
    // The rings have reach 1, 3, 5 and 7, so they shrink from 80 by 23 to 68 by 11 around one
    // centre. They overlap, which makes the glow densest next to the bar.
    const reach = 2 * ring + 1;
    const size = { width: 66 + 2 * (8 - reach), height: 9 + 2 * (8 - reach) };
    return rect(reach, reach, size.width, size.height, { rx: 12 - reach, fill: alpha(0xff3a2d, 0.16 + 0.12 * ring) });
  }),
);

const monsterSeal = picture(16, 16, () => [
  circle(8, 8, 6, WELL),
  star(8, 8, 4.4, 2, 4, { fill: shades("red").light }),
]);

/** Of a leader. */
const goldenSeal = picture(22, 22, () => {
  const { light, base, dark } = shades("gold");
  return [
    star(11, 11, 10.5, 7.5, 8, { fill: vertical(light, base), stroke: dark, strokeWidth: 0.8 }),
    circle(11, 11, 5.4, { fill: dark }),
    star(11, 11, 4.6, 2, 4, { fill: light }),
  ];
});

function campMark(tone: Tone): Picture {
  return picture(16, 16, () => path("M2 1H14V9Q13 13 8 15Q3 13 2 9Z", { ...WELL, fill: shades(tone).base }));
}

/**
 * The middle is fully transparent, so the mark does not cover what stands in it. Both arrows point
 * inwards, and their tips at 14 and 90 reach 4 into the ellipse, which spans 10 to 94.
 */
const targetMark = picture(104, 44, () => [
  ellipse(52, 22, 42, 16, { fill: radial(alpha(0xff5a3c, 0), alpha(0xff5a3c, 0.4)), stroke: 0xff6a48, strokeWidth: 2 }),
  times(2, (side) => path(side ? "M103 16v12l-13-6z" : "M1 16v12l13-6z", { fill: 0xffd977 })),
]);

const shadowTone = radial(alpha(BLACK, 0.34), [0.7, alpha(BLACK, 0.26)], alpha(BLACK, 0));

/**
 * Bubble and tail share it, as they must look like one piece. The tail's path is left open at the
 * top, and its borderless strip hides the bubble's edge where they meet.
 */
const SPEECH = { fill: 0xfdfbf6, stroke: 0xc99a45, strokeWidth: 2 };
const speechBubble = picture(60, 48, () => rect(1, 1, 58, 46, { rx: 12, ...SPEECH }));
/** It hangs from the bubble's lower edge, and points to a speaker on the left. */
const speechTail = picture(20, 12, () => [
  path("M5 1Q5 7 1 11Q14 11 18 1", SPEECH),
  rect(4, 0, 15, 2, { fill: SPEECH.fill }),
]);

const namePlate = picture(64, 19, () => [
  rect(0.5, 0.5, 63, 18, { rx: 9, ...WELL }),
  times(2, (side) => star(side ? 55.5 : 8.5, 9.5, 3.4, 1.7, 4, { fill: shades("gold").light })),
]);

export default defineContent({
  texts: { turnup024_100: "[{}]{}", CP73: "{}的仙侣", ff_63: "归属：{}" },
  sheets: {
    bubbles: { frames: { avatar_bubble: nineSlice(speechBubble, 16), avatar_bubble_tail: speechTail } },
    main: {
      group: "main",
      frames: {
        avatar_shadow: picture(84, 30, () => ellipse(42, 15, 42, 15, { fill: shadowTone })),
        hp_npc_bg: monsterWell(monsterSeal),
        hp_npc_bg1: monsterWell(goldenSeal, { stroke: shades("gold").base, strokeWidth: 1.8 }),
        hp_npc: healthFill(50, 5, "red"),
        hp_role_bg: picture(66, 9, () => rect(0.5, 0.5, 65, 8, { rx: 4, ...WELL })),
        hp_role: healthFill(60, 5, "green"),
        hp_role1: healthFill(60, 5, "red"),
        hp_danger: dangerGlow,
      },
    },
    lingxiaowarmap: { frames: { lxwm_logo_1: campMark("red"), lxwm_logo_2: campMark("blue") } },
    core: { group: "main", frames: { foe_selected: targetMark } },
    map: { frames: { map_boss_name_bg: nineSlice(namePlate, 6, 21) } },
  },
});
