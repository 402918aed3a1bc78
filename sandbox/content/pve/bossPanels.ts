/*
 * Draws the warning that a boss is coming, the red edges and side lights of the map, and holds the
 * texts and resource groups of the boss panels. The warning is a rig of still pictures: the
 * pictures are made first, then tracks of values spread evenly over its length move, scale and
 * fade them. All tracks are built on the same length, so changing that one constant slows or
 * speeds the whole warning without upsetting its rhythm.
 */
import { IconManager } from "@/core/resources/IconManager";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { BonesData } from "@/widgets/bones/BonesData";
import { alpha } from "../art/color";
import { glow } from "../art/filters";
import { fadingEnds, halo, horizontal, radial } from "../art/gradients";
import { emblem } from "../art/icon";
import { atResolution, picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { portrait } from "../art/recipes/portrait";
import { rig, through } from "../art/rig";
import { circle, path, rect, times } from "../art/svg";
import { GOLD_VALUE } from "../battle/results";
import { defineContent } from "../build/defineContent";

const WARNING_MS = 1600;
const BLOOD = 0xc01810;

const fading = (color: number, opacity: number) => horizontal(...fadingEnds(color, opacity, 0.25));

/**
 * The two bright lines lie along the upper and lower edge of the dark band, which runs from y 5 to
 * 125. The few pixels left above and below give their glow some room.
 */
const band = picture(720, 130, () => [
  rect(0, 5, 720, 120, { fill: fading(0x30040a, 0.88) }),
  [4, 123].map((y) => glow(0xff3c1e, 3, rect(0, y, 720, 3, { fill: fading(0xffb060, 1) }))),
]);
/**
 * Opacity rises towards the tip, 0.35, 0.65 and 0.95, so the arrows seem to run forward. A fourth
 * would go beyond an opacity of 1 and past the width of 90.
 */
const chevrons = picture(90, 60, () =>
  times(3, (index) =>
    path(`M${6 + index * 26} 6 h14 l18 24 l-18 24 h-14 l18 -24Z`, { fill: alpha(0xff5a32, 0.35 + index * 0.3) }),
  ),
);
const mask = picture(220, 220, () => [
  circle(110, 110, 110, { fill: halo(0xff3018, 0.9) }),
  emblem("demon-face", 110, 110, 150, "red"),
]);

/** A value at each eighth of the warning. */
const beats = (...values: number[]) => through(WARNING_MS, ...values);
/**
 * Nine values make eight spans of 200 ms: fully visible after the first, held until 1400 ms, gone
 * at 1600.
 */
const showing = beats(0, 1, 1, 1, 1, 1, 1, 1, 0);
/**
 * The words fall from three times their size to their own within 400 ms, throb twice by 6 percent,
 * and swell to 1.3 as they fade.
 */
const slam = beats(3, 2.2, 1, 1.06, 1, 1.06, 1, 1, 1.3);
/**
 * Takes -1 for the left and 1 for the right, so that both sides mirror each other. Five values
 * make four spans of 400 ms: in from 90 away, then twice out by 14 with a return between.
 */
const closingIn = (side: number) => ({ alpha: showing, x: through(WARNING_MS, side * 90, 0, side * 14, 0, side * 14) });

/**
 * The arrows are drawn pointing right, so the right-hand ones are flipped to point inwards too.
 * The words have an opacity of only 0.3 while they are still 2.2 times their size, and reach full
 * strength just as they land.
 */
const enemyWarning = rig(
  [-360, -230, 720, 300],
  {
    mask: { picture: mask, y: -112 },
    band: { picture: band },
    left: { picture: chevrons, x: -205 },
    right: { picture: chevrons, x: 205, scaleX: -1 },
    words: { picture: lettering("首领来袭", { size: 70, tone: "orange" }) },
  },
  {
    s: {
      duration: WARNING_MS,
      tracks: {
        mask: { alpha: showing, y: beats(60, 10, 0, 0, 0, 0, 0, 0, -20) },
        band: { alpha: showing, scaleY: beats(0, 1, 1, 1, 1, 1, 1, 1, 0) },
        left: closingIn(-1),
        right: closingIn(1),
        words: { alpha: beats(0, 0.3, 1, 1, 1, 1, 1, 1, 0), scaleX: slam, scaleY: slam },
      },
    },
  },
);

/**
 * The rect reaches 28 beyond the picture at the sides and 50 above and below, yet keeps its centre
 * at 67.5, 120. The red thus thickens towards the corners and leaves the middle nearly clear.
 */
const redEdges = picture(135, 240, () =>
  rect(-28, -50, 191, 340, { fill: radial([0.4, alpha(BLOOD, 0.05)], alpha(BLOOD, 0.9)) }),
);

/** Light that shows round a head. */
const sideLight = (color: number) =>
  picture(72, 72, () => [
    circle(36, 36, 36, { fill: radial([0.72, alpha(color, 0.95)], [0.86, alpha(color, 0.6)], alpha(color, 0)) }),
  ]);

/**
 * The image is filed as map_boss_red.png, but the group lists it with an underscore before png;
 * rename both together.
 */
export default defineContent({
  sheets: { map: { frames: { map_blue_bg: sideLight(0x3ca8ff), map_red_bg: sideLight(0xff3c2c) } } },
  skeletons: { [IconManager.getBonesByName(BonesData.ENEMY_WARN)]: enemyWarning },
  images: { "map_boss_red.png": atResolution(redEdges, 1) },
  files: { [IconManager.getBossHeadIconById(1)]: portrait("immortal", "ink") },
  groups: {
    [SECOND_WAVE_GROUP]: ["map_boss_red_png"],
    MainBossWinFrame: ["results_json"],
    MainBossLoseFrame: ["results_json"],
    BossWinFrame: ["results_json"],
  },
  texts: {
    103: "前往",
    boss_chapter_won: "第{}关 · 已通关",
    boss_chapter_next: "前往第{}关",
    result4: "归属者独得首领的珍藏",
    result5: "此战伤害第一",
    result6: `归属者：${GOLD_VALUE}`,
    result7: `全场最佳：${GOLD_VALUE}`,
    mulTiBoss: "稀有首领归属",
    map_boss_taken: "{} 夺得首领珍藏　{}",
    ruinsboss18: "抢夺",
    rank10: "虚位以待",
    pboss9: "首领列表",
    boss25: "此地暂无首领出没",
    boss10: "魔王降临",
    boss11: "首领已复活",
    familyboss64: "试炼首领苏醒",
    boss_ultimate: "终极首领现身",
    boss_own: "我的",
    boss_slain: "已击杀",
    boss_revives: "{}后复活",
    boss_grow_first: "变强后再来挑战",
    boss_rare_closes: "{}秒后自动关闭",
    boss_go: "前往",
    map6: "交战中",
    boss_owner: "归属：{}",
    boss_rare: "稀有首领",
    boss_rare_mark: "稀有",
    boss_rare_hidden: "尚未现身",
    boss_rare_title: "稀有首领现身",
  },
});
