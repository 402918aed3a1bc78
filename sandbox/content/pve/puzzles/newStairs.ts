/*
 * Sets up the tower-climbing event in chapters and sub-chapters: table rows, rewards, drawn towers
 * and texts. The imported list of sub-chapters is flat, and dividing a position by PER_CHAPTER
 * finds its chapter. That chapter then picks from CHAPTERS_OPEN_AT, FOES and RULERS, which run in
 * the same order as CHAPTERS. Ids and places count from one, positions in the lists from zero.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SUB_CHAPTERS as PER_CHAPTER } from "@/pve/puzzles/newStairs/rules";
import { calendar } from "../../activity/calendar";
import { activitiesFrom } from "../../activity/defineActivity";
import { alpha, darken, lighten } from "../../art/color";
import { halo, vertical } from "../../art/gradients";
import { type Picture, picture, place } from "../../art/picture";
import { backdrop, type Mood } from "../../art/recipes/backdrop";
import { raisedText } from "../../art/recipes/lettering";
import { pageScenery, type Scenery } from "../../art/recipes/pageScenery";
import { pagoda } from "../../art/scenery";
import { circle, clipped, ellipse, path, rect, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { barButtons } from "../../mainui/barButtons";
import { companionCard } from "../../shikigami/roster";
import { chests, food, gold, join, points } from "../../shop/growthGoods";
import { BOSSES, MONSTERS } from "../../world/creatures/roster";
import { SUB_CHAPTERS } from "./towers";

/**
 * Also the first entry of CHAPTERS_OPEN_AT, so the first chapter is open as soon as the event is.
 */
const OPENS_AT = 20;
/** The chapters of the main road that open each chapter of the stairs. */
const CHAPTERS_OPEN_AT = [OPENS_AT, 30, 40, 50];
/** Whoever finishes the first chapter is joined by it. */
const COMPANION = { place: 4, id: 13 };
const { dumpling, fox, mushroom, frog, lantern, crow, monkey, crab, blackCat, ghost, parasol, redLantern } = MONSTERS;
/**
 * One row for each chapter of the stairs, in the order of CHAPTERS. A further chapter needs an
 * entry here, in RULERS, in CHAPTERS_OPEN_AT and in CHAPTERS.
 */
const FOES = [
  [dumpling, mushroom, fox],
  [monkey, frog, crab],
  [lantern, crow, ghost],
  [parasol, blackCat, redLantern],
];
/**
 * The last foe of a chapter, by the same position as in FOES.
 */
const RULERS = [BOSSES.toad, BOSSES.ape, BOSSES.lanternQueen, BOSSES.nightLord];

/**
 * A chapter without an entry in FOES or RULERS raises no error: its rows get an empty list of foes
 * and an empty model. Only the first sub-chapter of a chapter carries a conditionValue; for the
 * others it stays undefined.
 */
const rows = SUB_CHAPTERS.map(([power, levels], index) => {
  // With a PER_CHAPTER of 4, indexes 0 to 3 fall in chapter 0 and index 4 starts chapter 1.
  const chapter = Math.floor(index / PER_CHAPTER);
  return {
    id: index + 1,
    power,
    levels,
    foes: (FOES[chapter] ?? []).map(({ model }) => model),
    bossModel: RULERS[chapter]?.model ?? "",
    conditionValue: index % PER_CHAPTER === 0 ? CHAPTERS_OPEN_AT[chapter] : undefined,
  };
});

/**
 * Takes the id of a row, counted from one. Place 4 gives 80,000 gold, 7 portions of wing food and
 * the companion's card. Its check comes first, so that place gets no points even where it ends a
 * chapter. Because place isn't lowered by one, the last place of a chapter already has the chest
 * count of the next.
 */
function rewardsOf(place: number): string {
  const plain = join(chests(1 + Math.floor(place / PER_CHAPTER)), gold(20_000 * place), food(wingSystem, 3 + place));
  if (place === COMPANION.place) return join(`${companionCard(COMPANION.id)},1`, plain);
  return place % PER_CHAPTER === 0 ? join(points(10 * place), plain) : plain;
}

/**
 * One tier for each row, with the row's id as target. The title lowers the id by one before taking
 * the remainder: with 4 to a chapter, id 4 reads chapter 1 part 4 and id 5 chapter 2 part 1.
 * Without that, id 4 would read part 1.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    type: ActivityType.NewClimbStairs,
    schedule: calendar.newClimbStairs,
    describe: "吞妖登塔",
    art: ["pagoda", "orange"],
    tiers: rows.map(({ id }) => ({
      title: `第${Math.ceil(id / PER_CHAPTER)}章第${((id - 1) % PER_CHAPTER) + 1}节`,
      target: id,
      rewards: rewardsOf(id),
    })),
  },
]);

/**
 * The roof takes its width from here too, so that it fits on top of the floors. The shapes inside
 * are drawn to fixed coordinates and don't follow a change.
 */
const FLOOR = { width: 210, height: 92 };
const WALL = 0x8a5a44;

/** A room with wooden posts under a tiled eave. */
const floor = picture(FLOOR.width, FLOOR.height, () => [
  rect(10, 12, 190, 70, { fill: vertical(0x4a3040, 0x2c1c2c) }),
  times(2, (side) => rect(side ? 186 : 12, 12, 12, 70, { fill: vertical(0xd0583c, 0x8c2c24) })),
  times(3, (lamp) => circle(60 + 45 * lamp, 24, 16, { fill: halo(0xffc86a, 0.35) })),
  rect(4, 80, 202, 10, { rx: 3, fill: vertical(lighten(WALL, 0.3), WALL, darken(WALL, 0.4)) }),
  path("M0 14Q20 12 26 2H184Q190 12 210 14V18H0Z", { fill: vertical(0x4fa08c, 0x1f5c54) }),
]);

/** What crowns a tower: a hipped roof under a golden pearl. */
const roof = picture(FLOOR.width, 74, () => [
  path("M0 74Q30 66 46 40Q56 22 74 20H136Q154 22 164 40Q180 66 210 74Z", { fill: vertical(0x62b8a2, 0x1f5c54) }),
  times(7, (rib) => {
    // The ribs start 9 apart on the ridge and end 26 apart at the eave. Rib 0 runs from 78 to 27
    // and rib 6 from 132 to 183, while rib 3 has 105 at both ends and falls straight down the
    // middle.
    const [ridge, eave] = [78 + 9 * rib, 27 + 26 * rib];
    // The control point lies nearer to the ridge, at 61 for rib 0, so a rib drops steeply and then
    // flares out like the roof's edge.
    return path(`M${ridge} 24Q${(2 * ridge + eave) / 3} 52 ${eave} 71`, { stroke: alpha(0x123c36, 0.5), fill: "none" });
  }),
  rect(64, 15, 82, 8, { rx: 4, fill: vertical(0xf8dc94, 0xb8843c) }),
  circle(105, 9, 7, { fill: vertical(0xfff0b8, 0xd89c3c) }),
]);

/**
 * The cuts at 38, 76, 114 and 152 divide the width of 190 into five equal blocks.
 */
const own = picture(190, 46, () => [
  rect(2, 2, 186, 42, { rx: 6, fill: vertical(0xe8c88c, 0xb88848), stroke: 0x6a4424, strokeWidth: 2 }),
  times(4, (cut) => path(`M${38 + cut * 38} 4v38`, { stroke: alpha(0x6a4424, 0.5), strokeWidth: 2, fill: "none" })),
]);

/**
 * The shadow comes first in the list, so the tower stands on it.
 */
const tower = picture(110, 116, () => [
  ellipse(55, 106, 50, 9, { fill: alpha(0x000000, 0.35) }),
  pagoda(55, 104, 100, 0xb8503c),
]);

/**
 * Nine stones climb from the lower left at (14, 100) to the upper right at (194, 12). The colour
 * is the one thing that differs between the two paths, so either fits in the other's place.
 */
const steps = (color: number) =>
  picture(210, 110, () =>
    times(9, (step) => ellipse(14 + step * 22.5, 100 - step * 11, 9, 5, { fill: color, stroke: darken(color, 0.5) })),
  );

/**
 * The position plus one ends the names of the page picture, the tab frame and the text, so
 * reordering moves all three. The first item of scenery is the mood, which the tab uses again.
 */
const CHAPTERS: readonly { name: string; scenery: Scenery }[] = [
  { name: "竹海塔", scenery: ["forest", 0.3] },
  { name: "雪岭塔", scenery: ["frost", 0.35] },
  { name: "夜灯塔", scenery: ["night", 0.35, "bridge"] },
  { name: "无明塔", scenery: ["inferno", 0.45, "grotto"] },
];
/**
 * Spread into the backdrop's options as its size, so the land fills the tab to its clipped
 * corners.
 */
const TAB = { width: 90, height: 52 };

/** A chapter's tower in its land, under its name. */
const chapterTab = (name: string, mood: Mood): Picture =>
  picture(TAB.width, TAB.height, () =>
    clipped(
      rect(0, 0, TAB.width, TAB.height, { rx: 6 }),
      place(backdrop(mood, { ...TAB, seed: name, pagoda: false, orb: false }), TAB.width / 2, TAB.height / 2),
      pagoda(TAB.width / 2, TAB.height - 8, 40, 0xb8503c),
      raisedText(name, TAB.width / 2, TAB.height - 13, "gold", { size: 19, font: "heavySerif" }),
    ),
  );

const button = barButtons("top", {
  new_climb_stairs: { art: ["pagoda", "登塔", "orange"], index: 1090, isTemp: 1, chapter: OPENS_AT },
});

/**
 * The rows are keyed by the id that the tiers use as target; a change in how ids are counted must
 * reach both.
 */
export default defineContent(activities, button, {
  tables: { newclimbtemp: rowsBy("id", rows) },
  images: pageScenery(Object.fromEntries(CHAPTERS.map(({ scenery }, index) => [`new_climb_${index + 1}`, scenery]))),
  sheets: {
    newclimbstairs: {
      group: ["NewClimbStairsChapterFrame", "NewClimbStairsFrame"],
      frames: {
        ncs_floor: floor,
        ncs_roof: roof,
        ncs_own: own,
        ncs_tower: tower,
        ncs_path_1: steps(0x6c7c88),
        ncs_path_2: steps(0xf5c65a),
        ...Object.fromEntries(
          CHAPTERS.map(({ name, scenery: [mood] }, index) => [`ncs_chapter_${index + 1}`, chapterTab(name, mood)]),
        ),
      },
    },
  },
  texts: {
    newclimb_title: "吞妖登塔",
    ...Object.fromEntries(CHAPTERS.map(({ name }, index) => [`newclimb_chapter_${index + 1}`, name])),
    newclimb_place: "{}-{}",
    newclimb_level: "{}-{}　第{}/{}塔",
    newclimb_hint: "拖动角色到塔中，吞噬不强于你的妖兽",
    newclimb_how: "逐节登塔，每节通关即得奖励",
    newclimb_leave: "现在离开，本节将从第一塔重新开始，确定离开吗？",
    newclimb_again: "败阵后，本节从第一塔重新开始",
    newclimb_done: "本节已通关",
    newclimb_later: "请先通关前一节",
  },
});
