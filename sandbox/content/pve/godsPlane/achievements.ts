/*
 * Turns eight lines of goals into forty tasks that earn a score, and sets out a row of 25 boxes
 * that open as the score grows. The tasks go to tasktemp, the boxes to previewtemp, where the key
 * itself carries the score that a box needs. The scores of the tasks and the needs of the boxes
 * both depend on SCORE, so they keep their proportion when it changes. The rest draws the boxes,
 * the ground under them and the track between them.
 */
import { GODS_DRAW_JUMP, GODS_TICKET } from "@/draw/godsSpace/protocol";
import { TaskType } from "@/guide/task/protocol";
import { ATHENA_JUMP, AthenaTab, athenaJump } from "@/pve/athena/protocol";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { SPACE_JUMP } from "@/pve/godsSpace/protocol";
import { LABYRINTH_JUMP } from "@/pve/labyrinth/protocol";
import { achievementArt, BOX_SIDE, PATH_LENGTH } from "@/pve/planeAchievements/achievementArt";
import { ACHIEVEMENTS_JUMP, PlaneTask } from "@/pve/planeAchievements/protocol";
import { isBigBox } from "@/pve/planeAchievements/rules";
import { ZODIAC_JUMP } from "@/pve/zodiac/protocol";
import { mix, shades, type Tone, WHITE } from "../../art/color";
import { halo, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { luckyCloud } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { pageScenery } from "../../art/recipes/pageScenery";
import { circle, ellipse, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { points, prize } from "../../guide/daily/prizes";
import { CLOTHES_GOLD, HOLY_WATER, weaponItem } from "./materials";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";

/**
 * Also exported as PLANES_ACHV_PROGRESS_MAX, so the number of boxes and the end of the progress
 * stay equal.
 */
const BOXES = 25;
/**
 * The tasks take 32551 to 32590. The gpid counts lines from the same number, so it can equal the
 * tid of a task that has nothing to do with the line.
 */
const FIRST_TASK = 32_551;
/** What the first task of a line earns; the next ones earn more. */
const SCORE = 10;
const WEAPON_PARTS = 6;

/** What the tasks ask for, each in five steps. */
const LINES: readonly [type: number, words: string, jump: number, goals: readonly number[]][] = [
  [PlaneTask.Favour, "天女好感达到{}级", ATHENA_JUMP, [3, 8, 15, 25, 40]],
  [PlaneTask.SpaceFloors, "诸神远征累计通关{}层", SPACE_JUMP, [3, 10, 20, 35, 60]],
  [PlaneTask.SpaceDraws, "诸神宝库累计抽取{}次", GODS_DRAW_JUMP, [5, 20, 60, 150, 300]],
  [PlaneTask.WeaponGrades, "神兵部件总等级达到{}", athenaJump(AthenaTab.Weapon), [6, 30, 80, 160, 300]],
  [PlaneTask.ClothesGrades, "圣衣部件总阶数达到{}", athenaJump(AthenaTab.Clothes), [5, 20, 50, 100, 180]],
  [PlaneTask.StarSigns, "星宿总阶数达到{}", athenaJump(AthenaTab.StarSigns), [2, 8, 18, 30, 50]],
  [PlaneTask.Labyrinth, "迷宫最高到达{}层", LABYRINTH_JUMP, [5, 15, 30, 45, 60]],
  [PlaneTask.Zodiac, "星宫总等级达到{}", ZODIAC_JUMP, [3, 12, 30, 60, 100]],
];

/**
 * The tid relies on all lines having the same number of goals; a longer or shorter one would make
 * ids collide or leave gaps. The third step of the second line gets 32551 + 1 * 5 + 2 = 32558,
 * asks for 20 floors and earns a score of 30, 60 points and 6 holy water.
 */
const tasks = LINES.flatMap(([type, words, jid, goals], line) =>
  goals.map((mv, step) => ({
    tid: FIRST_TASK + line * goals.length + step,
    tt: TaskType.PlaneAchievement,
    type,
    mv,
    jid,
    gpid: FIRST_TASK + line,
    de: words.replace("{}", String(mv)),
    p1: SCORE * (step + 1),
    reward: prize(points(20 * (step + 1)), { tid: HOLY_WATER, count: 2 * (step + 1) }),
  })),
);

/** Three quarters of all that the tasks earn open the last box. */
const needOf = (box: number): number => 3 * SCORE * (box + 1) + (SCORE / 2) * Math.floor((box * box) / BOXES);

/**
 * The first box needs a score of 30 and becomes 511_1_30. The last needs 750 + 5 * 23 = 865, out
 * of the 1200 that all tasks earn together, and becomes 511_25_865. As the need is part of the
 * key, a new SCORE renames the rows.
 */
const boxes = times(BOXES, (box) => {
  // The six weapon parts take turns, counted from one, so the seventh box gives the first part
  // again. Every five boxes the count rises by one, from 2 up to 6.
  const part = { tid: weaponItem(1 + (box % WEAPON_PARTS)), count: 2 + Math.floor(box / 5) };
  const big = [{ tid: GODS_TICKET, count: 3 + Math.floor(box / 4) }, points(20 * (box + 1))];
  // A box counts from zero here and for isBigBox, but from one in the key. Big boxes add tickets
  // and points to the part, the others add gold for clothes.
  const rewards = isBigBox(box) ? prize(part, ...big) : prize(part, { tid: CLOTHES_GOLD, count: 10 + 2 * box });
  return [`511_${box + 1}_${needOf(box)}`, rewards];
});

/**
 * The soft glow is drawn first, so that the smaller disc lies on top of it.
 */
const ground = (tone: Tone) => {
  const { light, base, dark } = shades(tone);
  return picture(BOX_SIDE, BOX_SIDE, () => [
    ellipse(42, 62, 41, 20, { fill: halo(base, 0.8) }),
    ellipse(42, 62, 34, 13, { fill: vertical(light, base), stroke: dark, strokeWidth: 2 }),
  ]);
};
const box = (icon: string, tone: Tone) => picture(76, 76, () => emblem(icon, 38, 38, 68, tone));

/**
 * One chapter later than PLANE_CHAPTER, at which the goddess herself becomes available.
 */
const functions = defineFunctions([
  { id: PlaneSwitch.Achievements, name: "神界成就", opens: atChapter(PLANE_CHAPTER + 1) },
]);

export default defineContent(functions, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    previewtemp: Object.fromEntries(boxes),
  },
  config: { PLANES_ACHV_PROGRESS_MAX: String(BOXES) },
  files: {
    ...olympusMode(OlympusMode.Achievements, "神界成就", ["laurel-crown", "jade"]),
    [achievementArt.ground("gray")]: ground("silver"),
    [achievementArt.ground("light")]: ground("gold"),
    [achievementArt.box("small")]: box("chest", "jade"),
    [achievementArt.box("big")]: box("open-treasure-chest", "gold"),
    [achievementArt.track("path")]: picture(PATH_LENGTH, 8, () =>
      times(7, (index) => circle(8 + index * 14, 4, 3, { fill: 0xfff2c4, opacity: 0.8 })),
    ),
    [achievementArt.track("cloud")]: picture(520, 460, () =>
      times(7, (index) => {
        // Seven rows from 40 to 412 fit the height of 460. The width changes its sign from row to
        // row, so that neighbouring clouds do not look alike.
        const y = 40 + index * 62;
        return luckyCloud(260, y, index % 2 ? 500 : -500, vertical(WHITE, mix(0xd8c8ff, WHITE, 0.5)), 0xc8b8f0);
      }),
    ),
  },
  images: pageScenery({ planes_achv: ["frost", 0.3] }),
  json: { output: { [ACHIEVEMENTS_JUMP]: "神界成就" } },
  texts: {
    planes_achv: "神界成就",
    planes_achv_in_turn: "先领取前面的宝箱",
    planes_achv_score: "积分+{}",
    godsplane_4: "所有成就都已达成",
  },
});
