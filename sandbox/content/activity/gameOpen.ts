/*
 * Builds the content of the opening races: three pages of goals, two pages of packs and a set of
 * prize previews for every race, with the tabs, banners and texts around them. `races` joins each
 * entry of GAME_OPEN_RACES with its name, its jumps and a step counted from 1, and the tasks,
 * packs, prizes and per-race texts are all derived from that one list. A race's position therefore
 * decides its ids and wording, so inserting one in the middle shifts the ids of those after it.
 * Food rewards go through `fare`, which gives birth goods instead when a system has no grades.
 */
import { GAME_OPEN_SWITCH, GameOpenTab, LAST_RACES_BANNER } from "@/activity/gameOpen/protocol";
import { GAME_OPEN_PACKS, GAME_OPEN_RACES, type GameOpenRace, gameOpenRewards } from "@/activity/gameOpen/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { ArtifactJump } from "@/advance/artifact/protocol";
import { BladeJump } from "@/advance/blade/protocol";
import { EnlivenerJump } from "@/advance/enlivener/protocol";
import { RideJump } from "@/advance/ride/protocol";
import { CardTask } from "@/advance/shared/protocol";
import { TailsmanJump } from "@/advance/talisman/protocol";
import { PinionJump } from "@/advance/wings/protocol";
import { ChildJump, ChildTask, ChildType } from "@/child/model/protocol";
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { TaskType } from "@/guide/task/protocol";
import { ShikigamiJump, ShikigamiTask, SkgmType } from "@/shikigami/model/protocol";
import { FOR_MONEY } from "@/shop/packs/rules";
import { gradeWords } from "../advance/shared/gradeWords";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { banner } from "../art/recipes/banner";
import { defineContent, rowsBy } from "../build/defineContent";
import { BirthGoods } from "../child/supplies";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "../shop/definePacks";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";

/**
 * A task id is this base plus 50 for each step, 10 for each page and the goal's place on the page.
 * The first race begins at 728100 + 50 + 10 = 728160, the second at 728210.
 */
const FIRST_TASK = 728_100;
/**
 * Pack ids run through both pages of a race without a gap, so the first race has 3285050 to
 * 3285055.
 */
const FIRST_PACK = 3_285_000;
/**
 * The highest offset a task uses is 34, for the fifth goal of page 3. Further goals or pages have
 * to stay below this number, or their ids run into those of the next race.
 */
const IDS_PER_RACE = 50;

/** In the order of the races. */
const NAMES = [
  ["式神", { grade: ShikigamiJump.Slots, cards: ShikigamiJump.Stars }],
  ["坐骑", RideJump],
  ["仙翼", PinionJump],
  ["法器", TailsmanJump],
  ["飞剑", BladeJump],
  ["神兵", ArtifactJump],
  ["器灵", EnlivenerJump],
  ["仙童", { grade: ChildJump.family, cards: ChildJump.cards }],
] as const;
/**
 * A page owns ten task ids, so a list of goals can hold ten steps before it takes the ids of the
 * next page. For 式神 these numbers are total levels, for the systems in the default case they are
 * grades.
 */
const GRADES = [5, 10, 20, 30, 40, 50, 60, 80];
const COMPANION_STARS = [2, 5, 10, 18, 28, 40];
/** Some systems have no more than twenty between all their cards. */
const CARD_STARS = [2, 4, 6, 8, 11, 15];
const HEADS = [1, 2, 3, 4, 5];
/** The looks to wear, by their place among the system's cards. */
const LOOKS: readonly [card: number, quality: string][] = [
  [1, "紫色"],
  [2, "橙色"],
  [3, "红色"],
];

/** What the pages of goals count: a type of task, the steps and how they are worded. */
type Goals = readonly [type: number, targets: readonly number[], wordsOf: (target: number) => string];

/**
 * `counted("总星数")(10)` gives 总星数达到10, and `reach` puts the name of the race in front of it.
 */
const counted = (what: string) => (target: number) => `${what}达到${target}`;

/** Those who do not grow by grades have goals of their own; others have looks to wear on the last page. */
function goalsOf(card: number): [growth: Goals, stars: Goals, heads?: Goals] {
  // The order of the returned goals is the order of the pages. Leaving out the third entry, as the
  // default case does, is what makes `tasks` fill the last page with looks.
  switch (card) {
    case SkgmType.Card:
      return [
        [ShikigamiTask.Levels, GRADES, counted("总等级")],
        [ShikigamiTask.Grades, COMPANION_STARS, counted("总星数")],
        [ShikigamiTask.Slots, HEADS, counted("出战人数")],
      ];
    // With no grades to climb, the first page counts the children owned. The stars use the same
    // type of task and the same low steps as the default case.
    case ChildType.Child:
      return [
        [ChildTask.Owned, HEADS, counted("人数")],
        [CardTask.Stars, CARD_STARS, counted("总星数")],
        [ChildTask.AtWork, HEADS, counted("历练人数")],
      ];
    default:
      return [
        [CardTask.Grade, GRADES, (grade) => `升到${gradeWords(grade)}`],
        [CardTask.Stars, CARD_STARS, counted("总星数")],
      ];
  }
}

/** Of what a birth takes, one drop is worth so much food. */
const FOOD_PER_DROP = 10;

/** What makes a system grow. Children are born, not fed. */
const fare = (system: GameOpenRace["system"], amount: number) =>
  system.types.grade ? food(system, amount) : `${BirthGoods.normal},${Math.ceil(amount / FOOD_PER_DROP)}`;

/**
 * Names are matched by position alone, so NAMES and GAME_OPEN_RACES must be extended and reordered
 * together; a race past the end of NAMES would take the name and jumps of the first. The original
 * `race` is kept beside its spread fields because `gameOpenRewards` is called with it.
 */
const races = GAME_OPEN_RACES.map((race, index) => {
  const [name, jumps] = NAMES[index] ?? NAMES[0];
  return { ...race, race, name, jumps, step: index + 1 };
});

const tasks = races.flatMap(({ system, name, jumps, step }) => {
  const [growth, stars, heads] = goalsOf(system.types.card);
  // Rewards grow with the place on the page, not with the target: the first goal gives 6 food and
  // 5 points, the eighth 34 food and 40 points. For children `fare` divides by 10 and rounds up,
  // which makes 1 and 4 drops.
  const list = (page: number, goals: readonly Pick<TaskTemp, "type" | "tar" | "mv" | "jid" | "de">[]) =>
    goals.map(
      (goal, index): TaskTemp => ({
        ...goal,
        tid: FIRST_TASK + step * IDS_PER_RACE + page * 10 + index,
        tt: TaskType.GameOpen,
        sort: index,
        p1: step,
        p2: page,
        reward: join(fare(system, 6 + 4 * index), points(5 + 5 * index)),
      }),
    );
  // The target is the system's card type even when the goal counts grades, levels or heads; the
  // type of task tells them apart.
  const reach = ([type, targets, wordsOf]: Goals, jid: number) =>
    targets.map((mv) => ({ type, tar: system.types.card, mv, jid, de: `${name}${wordsOf(mv)}` }));
  // Here the target is one particular card, not the card type, so a value of 1 completes the goal.
  const looks = LOOKS.map(([place, quality]) => ({
    type: CardTask.Wear,
    tar: itemOf(system.types.card, place),
    mv: 1,
    jid: jumps.cards,
    de: `幻化${quality}或更珍稀的${name}`,
  }));
  // Goals about heads lead to the same place as the growth goals, while looks lead to the cards.
  return [
    ...list(1, reach(growth, jumps.grade)),
    ...list(2, reach(stars, jumps.cards)),
    ...list(3, heads ? reach(heads, jumps.grade) : looks),
  ];
});

const packs = races.flatMap(({ system, type, name, step }): PackRecipe[] => {
  // The first page is priced in Currency.point, the second in money. The place in this list
  // becomes part of the pack's id, so a new offer belongs at the end.
  const offers: [page: number, name: string, buytype: number, price: number, limit: number, goods: string][] = [
    [1, "见面礼", Currency.point, 0, 1, join(fare(system, 10), gold(20_000))],
    [1, "冲榜礼", Currency.point, 100, 5, join(fare(system, 30), chests(1))],
    [1, "进阶礼", Currency.point, 300, 3, join(fare(system, 100), chests(3))],
    [2, "升星礼", FOR_MONEY, 12, 2, join(card(system, 2, 3), points(120))],
    [2, "珍藏礼", FOR_MONEY, 30, 2, join(card(system, 3, 3), fare(system, 120), points(300))],
    [2, "登顶礼", FOR_MONEY, 98, 1, join(card(system, 4, 3), fare(system, 400), points(980))],
  ];
  // Packs carry the race's `type` in `sontype`, whereas tasks carry its step in `p1`. The two come
  // from different fields and must not be swapped.
  return offers.map(([page, title, buytype, price, limit, goods], index) => ({
    tid: FIRST_PACK + step * IDS_PER_RACE + index,
    mastype: GAME_OPEN_PACKS,
    sontype: type,
    p3: page,
    name: `${name}${title}`,
    buytype,
    price,
    limit,
    goods,
  }));
});

/** By step, what the places of a race earn. */
const PRIZES = [
  { cards: 6, food: 600, points: 2000 },
  { cards: 4, food: 400, points: 1200 },
  { cards: 3, food: 300, points: 800 },
  { cards: 2, food: 200, points: 400 },
  { cards: 1, food: 80, points: 150 },
  { cards: 1, food: 30, points: 60 },
];
/**
 * Keys are the race's preview name followed by _1 to _6, in the order of PRIZES. They end up in
 * one object, so two races sharing a preview name would overwrite each other. For children the 600
 * food of the first step becomes 60 drops.
 */
const prizes = races.flatMap(({ race, system }) =>
  PRIZES.map((prize, index) => [
    `${gameOpenRewards(race).preview}_${index + 1}`,
    join(card(system, 3, prize.cards), fare(system, prize.food), points(prize.points)),
  ]),
);

/**
 * Joining turns each inner array into a comma list, so `p4` holds two groups of tabs parted by one
 * bar: five for goals and packs, then two for the ranks.
 */
const activities = defineActivities([
  {
    type: ActivityType.GameOpenRank,
    schedule: calendar.gameOpen,
    describe: "开服冲榜",
    p4: [
      [GameOpenTab.Tasks1, GameOpenTab.Tasks2, GameOpenTab.Tasks3, GameOpenTab.Packs1, GameOpenTab.Packs2],
      [GameOpenTab.Rank, GameOpenTab.LastRanks],
    ].join("|"),
    tiers: [],
  },
]);

/**
 * Returns a pair of path and picture, the shape that `Object.fromEntries` needs under `files`.
 */
const head = (id: number, title: string, subtitle: string, subject: Subject, tone: Tone) => [
  IconManager.getBannerImg(id),
  banner(title, subject, tone, { subtitle }),
];
const functions = defineFunctions([{ id: GAME_OPEN_SWITCH, name: "开服冲榜", opens: atChapter(11) }]);
const button = barButtons("top", { game_open_rank: { art: ["honour-roll", "冲榜", "red"], index: 80, isTemp: 1 } });
const packTables = definePacks(packs);

/**
 * Tab texts are keyed by the values of GameOpenTab and race texts by the race's type, so both
 * follow when those values change.
 */
export default defineContent(button, activities, functions, packTables, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    previewtemp: Object.fromEntries(prizes),
  },
  files: Object.fromEntries([
    head(18, "冲榜礼包", "一臂之力，助君登榜", "present", "red"),
    head(19, "进阶目标", "步步进阶，步步有礼", "stairs", "jade"),
    head(21, "珍藏礼包", "奇珍在手，榜首可期", "open-treasure-chest", "violet"),
    head(LAST_RACES_BANNER, "往期榜首", "名列前茅者，厚礼相赠", "honour-roll", "gold"),
    head(64, "升星目标", "星光璀璨，厚礼相待", "star-swirl", "blue"),
    head(65, "风采目标", "新颜初上，好礼同来", "sparkles", "cyan"),
  ]),
  texts: {
    gor_title: "开服冲榜",
    gor_none_yet: "首场冲榜进行中，结束后在此公布榜首",
    gor_winner: "{}榜首：{}",
    [`gor_tab_${GameOpenTab.Rank}`]: "榜单",
    [`gor_tab_${GameOpenTab.LastRanks}`]: "往期",
    [`gor_tab_${GameOpenTab.Tasks1}`]: "进阶",
    [`gor_tab_${GameOpenTab.Tasks2}`]: "升星",
    [`gor_tab_${GameOpenTab.Tasks3}`]: "风采",
    [`gor_tab_${GameOpenTab.Packs1}`]: "礼包",
    [`gor_tab_${GameOpenTab.Packs2}`]: "珍藏",
    ...Object.fromEntries(
      races.flatMap(({ type, name }) => [
        [`gor_list_${type}`, `${name}榜`],
        [`gor_8_${type}`, `${name}战力`],
      ]),
    ),
  },
});
