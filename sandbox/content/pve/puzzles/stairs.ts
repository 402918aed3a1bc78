/*
 * Sets up the stairway event: a table of towers, reward boxes, a ranking, drawn stairs and cards,
 * and texts. Towers are built from the imported list, with foes and rulers dealt out in turn from
 * the whole roster. BOXES names the last tower of each box, and the tiers work out the rest of the
 * range from it. Both activities share a schedule and the group STAIRS_GROUP, which also keys the
 * button's icon and opening chapter.
 */
import { funnyType } from "@/activity/buttons/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { type ClimbLook, STAIRS_GROUP } from "@/pve/puzzles/stairs/rules";
import { RankType } from "@/social/ranks/RankType";
import { calendar } from "../../activity/calendar";
import { activitiesFrom, type TierRecipe } from "../../activity/defineActivity";
import { raceSteps } from "../../activity/raceSteps";
import { alpha, darken, lighten, shades, type Tone } from "../../art/color";
import { vertical } from "../../art/gradients";
import { luckyCloud } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { pageScenery } from "../../art/recipes/pageScenery";
import { path, rect, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { barIcons } from "../../mainui/barButtons";
import { chests, food, gold, join, points } from "../../shop/growthGoods";
import { BOSSES, MONSTERS } from "../../world/creatures/roster";
import { TOWERS } from "./towers";

const OPENS_AT = 20;
/**
 * Passed on as p2 and p3 of the stairs page; 600 seconds are 10 minutes.
 */
const PLAYS = { most: 30, seconds: 600 };
/**
 * Dealt out by position, so adding or moving a monster in the roster changes the foes of existing
 * towers.
 */
const FOES = Object.values(MONSTERS).map(({ model }) => model);
/**
 * Kept as whole entries because both the model and the name of a ruler are needed.
 */
const RULERS = Object.values(BOSSES);
const FOES_PER_TOWER = 5;

/**
 * Goes round the list again once it is used up: with 12 words, index 14 gives the word at 2. For
 * an empty list the remainder is NaN, nothing is found and the result is an empty string.
 */
const turn = (words: readonly string[], index: number): string => words[index % words.length] ?? "";

/**
 * Each tower continues in the list where the one before stopped: index 2 takes positions 10 to 14.
 * Model and name of the ruler are looked up with the same index in lists made from RULERS, so face
 * and name belong together.
 */
const towers = TOWERS.map(([power, stairs, boss], index) => ({
  id: index + 1,
  power,
  stairs,
  boss,
  foes: times(FOES_PER_TOWER, (foe) => turn(FOES, index * FOES_PER_TOWER + foe)),
  bossModel: turn(
    RULERS.map(({ model }) => model),
    index,
  ),
  bossName: turn(
    RULERS.map(({ name }) => name),
    index,
  ),
}));

/** The highest tower that each covers, and what every single one gives. */
const BOXES: readonly (readonly [last: number, rewards: string])[] = [
  [3, join(gold(50_000), chests(1))],
  [8, join(chests(2), food(petSystem, 5))],
  [15, join(points(20), chests(2), food(rideSystem, 8))],
  [25, join(points(30), chests(3), food(petSystem, 12))],
  [40, join(points(40), chests(4), food(rideSystem, 16))],
  [999, join(points(50), chests(5), gold(200_000))],
];

/** The clothes grow finer as the boxes do. */
const LOOKS: readonly ClimbLook[] = [
  { after: 0, b: "101", w: "201" },
  { after: 3, b: "102", w: "202" },
  { after: 8, b: "102", w: "204", wing: "301" },
  { after: 15, b: "103", w: "203", wing: "302" },
  { after: 25, b: "103", w: "203", wing: "303" },
];

/**
 * Needs BOXES in rising order, since a range starts right after the end of the box before it.
 */
const tiers = BOXES.map(([last, rewards], index): TierRecipe => {
  // There is no box before the first, so the fallback 0 makes it start at tower 1. The second
  // starts at 3 + 1 = 4.
  const first = (BOXES[index - 1]?.[0] ?? 0) + 1;
  // The limit is the number of towers in the range, one claim for each: towers 4 to 8 allow 8 - 4
  // + 1 = 5. The last box covers 41 to 999.
  return { title: `第${first}–${last}关，每关可得`, limit: last - first + 1, p1: last, rewards };
});

const race = raceSteps(RankType.CLIMBSTAIRS_RANK);
const common = { schedule: calendar.climbStairs, p5: STAIRS_GROUP };
/**
 * The p2 of the stairs page comes from PLAYS; the 3 of the ranking page is a separate value and
 * doesn't follow it.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    ...common,
    type: ActivityType.ClimbStairs,
    sort: 1,
    describe: "登天梯",
    art: ["stairs", "violet"],
    p2: PLAYS.most,
    p3: PLAYS.seconds,
    p4: "每过一关，所在一档可领取一次",
    tiers,
  },
  {
    ...common,
    type: ActivityType.ClimbStairsRank,
    sort: 2,
    describe: "登天榜",
    art: ["honour-roll", "orange"],
    p2: 3,
    tiers: race.tiers,
  },
]);

/**
 * The slab's width is worked out from this, but the clouds and the nine cuts have fixed places and
 * would need moving by hand.
 */
const STAIR = { width: 430, height: 26 };

/** A slab of cut stone over a small cloud. */
const stair = (tone: Tone) =>
  picture(STAIR.width, STAIR.height, () => {
    // All colours but the white of the clouds come from the tone, so the cyan and the gold stair
    // share one shape. The clouds are drawn first and show under the slab, which ends at 18 of the
    // 26 in height.
    const { light, base, dark } = shades(tone);
    return [
      luckyCloud(70, 15, 110, alpha(0xffffff, 0.5), alpha(base, 0.5)),
      luckyCloud(350, 15, -110, alpha(0xffffff, 0.5), alpha(base, 0.5)),
      rect(6, 2, STAIR.width - 12, 16, { rx: 5, fill: vertical(light, base, dark), stroke: darken(dark, 0.4) }),
      times(9, (cut) =>
        path(`M${48 + cut * 42} 4v11`, { stroke: alpha(darken(dark, 0.3), 0.7), strokeWidth: 1.5, fill: "none" }),
      ),
      rect(10, 3.5, STAIR.width - 20, 2, { rx: 1, fill: alpha(lighten(light, 0.6), 0.8) }),
    ];
  });

/**
 * A blank plate without words or numbers. The tone alone tells the kinds apart: jade for a gain,
 * red for harm.
 */
const card = (tone: Tone) =>
  picture(76, 48, () => {
    const { light, base, dark } = shades(tone);
    return [
      rect(2, 2, 72, 44, {
        rx: 9,
        fill: vertical(darken(base, 0.25), darken(dark, 0.45)),
        stroke: light,
        strokeWidth: 2.5,
      }),
      rect(7, 7, 62, 34, { rx: 5, fill: "none", stroke: alpha(light, 0.45), strokeWidth: 1 }),
    ];
  });

/**
 * Players read the rules here, but nothing in these strings enforces them. A change to the limits
 * or to how chances are spent must be written in by hand.
 */
const HELP = [
  "1.登梯途中，任意一层皆可先登，先后次序便是破关的关键。",
  "2.战力不低于妖兽方可取胜，并将其战力化为己用；符牌则会增减战力。",
  "3.击败塔顶首领即可过关，不必登遍每一层；每过一关得一份宝箱奖励。",
  "4.每登一层消耗1次机会，落败亦然；次数会随时间恢复。",
  "5.无路可走时可重新登塔，已登各层所用的次数如数退还。",
];

/**
 * The steps in CLIMB_LOOKS repeat the ends of the first four boxes, 3, 8, 15 and 25, as plain
 * numbers. Moving a box doesn't move the change of clothes.
 */
export default defineContent(activities, {
  tables: { climbtemp: rowsBy("id", towers), previewtemp: race.previews },
  images: pageScenery({ climb_stairs: ["mystic", 0.35] }),
  staticData: { CLIMB_LOOKS: LOOKS, TOPTOOL_BAR_CONF: { [funnyType(STAIRS_GROUP)]: { chapter: OPENS_AT } } },
  sheets: {
    ...barIcons({ [funnyType(STAIRS_GROUP)]: ["stairs", "登天梯", "violet"] }),
    climbstairs: {
      group: "ClimbStairsView",
      frames: { cs_stair: stair("cyan"), cs_top: stair("gold"), cs_card_gain: card("jade"), cs_card_harm: card("red") },
    },
  },
  json: { desc: { CLIMB_STAIRS: HELP.join("\n") } },
  texts: {
    climbstairs_1: "登天榜",
    climbstairs_3: "通关数",
    climbstairs_10: "灵力受损，减少{}",
    climbstairs_11: "灵力溃散，只余{}分之一",
    climbstairs_12: "灵力充盈，增加{}",
    climbstairs_13: "灵力暴涨，化为{}倍",
    climbstairs_14: "小小修士，也敢登顶？|先数清自己有几斤几两！|步子走错，可就上不来了。|我在塔顶等你，别让我等太久。",
    climbstairs_15: "次数：<font color='{}'>{}</font>/{}",
    climbstairs_16: "通关后即可获得以上奖励",
    climbstairs_17: "次数已满",
    climbstairs_24: "首领已败，宝箱到手！",
    climbstairs_27: "连破{}关，换上新装！",
    climbstairs_30: "重新登塔",
    climbstairs_31: "第{}关",
    climbstairs_32: "次序任你选择，够强便去挑战塔顶首领",
    climbstairs_33: "前路已断，重新登塔另寻次序吧",
    climbstairs_34: "回到塔底重新开始？已登各层所用的次数会退还。",
    climbstairs_35: "活动期间过关越多，名次越高",
    climbstairs_36: "前往登塔",
  },
});
