/*
 * Assembles the New Year festival: its tasks, reward packs, lantern draw, camp floors, two items,
 * switches, banners and texts. Goal lists become numbered task rows through tasks, and lists of
 * needed counts become packs through tiers. Two items tie the parts together: wishes pay for the
 * draw, crackers belong to the beast hunt, and tasks, sales and camp floors hand them out. Several
 * lists are matched by position, among them EDITIONS and NAMES here and their counterparts in
 * newYearArt.ts, so their order must change together. The final defineContent call merges the
 * built parts with the remaining tables, texts and pictures.
 */
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { NEW_YEAR_BANNERS } from "@/draw/newYear/pictures";
import { NEW_YEAR_LUCK, NewYearSwitch, NewYearTab, NewYearTask, RebateKind } from "@/draw/newYear/protocol";
import {
  CAMP_REWARDS,
  HuntGoods,
  NEW_YEAR_JUMP,
  NEW_YEAR_TASKS_JUMP,
  NewYearGifts,
  OPENING_GIFT,
  YEAR_BEAST,
} from "@/draw/newYear/rules";
import { TaskType } from "@/guide/task/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { CampType } from "@/pve/campaign/camps";
import { calendar } from "../activity/calendar";
import { defineEditionCamps } from "../activity/defineEditionCamps";
import { NEW_YEAR_DRESS } from "../advance/fashion";
import { crackerString, redLantern } from "../art/festive";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { beatBosses, kill, type TaskGoal } from "../guide/taskGoals";
import { barButtons } from "../mainui/barButtons";
import { definePacks } from "../shop/definePacks";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { creatureScreenSheet } from "../world/creatures/recipes";
import { yearBeast } from "../world/creatures/yearBeast";
import { newYearFrames, newYearTabs } from "./newYearArt";
import { defineDraw } from "./shared/defineDraw";
import { cardOf, companionsOf, foodOf } from "./shared/poolGoods";

/**
 * Shared by the switches and the menu button, so they open at the same chapter; the camp's power
 * curve starts two below it, at 35.
 */
const OPENS_AT = 37;
/** Pays for the draw. */
const LANTERN_WISH = 310701001;
/**
 * A goods string is the item id, a comma and the count; join puts several of them into one reward.
 */
const wishes = (count: number) => `${LANTERN_WISH},${count}`;
const crackers = (count: number) => `${HuntGoods.firecracker},${count}`;

/** The first floor is held by the lion of the maples' temple. */
const CAMP_GUARDS = 53;

/** Each edition has a look of its own. */
const EDITIONS = [
  { camp: "年兽巢穴", mood: "inferno" },
  { camp: "星灯迷城", mood: "mystic" },
] as const;
/**
 * Passed on in NEW_YEAR_DAYS as first day, days, every, and then the number of editions, so a new
 * edition changes that config value too.
 */
const { firstDay, days, every } = calendar.newYear;

/**
 * The position of a goal sets its id and sort, so new goals belong at the end. In the last goal de
 * comes after the spread, which lets its own text win over the one from kill. The highest need of
 * the Trial packs, 8, equals the length of this list and should move with it.
 */
const TRIAL: readonly TaskGoal[] = [
  { ...kill(1000), reward: join(crackers(2), gold(20_000)) },
  { type: ItemTask.Smelt, mv: 40, jid: BagJump.Smelting, de: "熔炼装备", reward: wishes(2) },
  { type: ForgingTask.Strengthen, mv: 20, jid: ForgingJump.Strengthen, de: "强化装备", reward: crackers(2) },
  { type: ItemTask.Make, mv: 3, jid: BagJump.Make, de: "打造装备", reward: wishes(2) },
  { type: RefiningTask.PutIn, mv: 5, jid: REFINING_JUMP, de: "投入妖魄", reward: crackers(2) },
  { type: RefiningTask.Claim, mv: 5, jid: REFINING_JUMP, de: "收取炼化所得", reward: wishes(2) },
  { ...beatBosses(5), reward: join(crackers(3), chests(1)) },
  { ...kill(5000), de: "除尽妖氛", reward: join(wishes(3), gold(60_000)) },
];

/** Afresh every day. */
const DAILY: readonly TaskGoal[] = [
  { ...kill(300), reward: wishes(2) },
  { type: ItemTask.Smelt, mv: 20, jid: BagJump.Smelting, de: "熔炼装备", reward: crackers(1) },
  { type: ForgingTask.Strengthen, mv: 5, jid: ForgingJump.Strengthen, de: "强化装备", reward: wishes(1) },
  { type: RefiningTask.Claim, mv: 2, jid: REFINING_JUMP, de: "收取炼化所得", reward: crackers(1) },
  { ...beatBosses(3), reward: join(wishes(2), crackers(1)) },
];

/**
 * Steps should be multiples of 10, because the reward is a tenth of the step in points. Wishes
 * round up by 300: a step of 100 gives 10 points and 1 wish, 800 gives 80 points and 3 wishes.
 */
const JADE_STEPS = [100, 300, 800, 1500, 3000, 6000];
/**
 * Rewards here follow the place and not the count: the third step, 20 bosses, gives 3 crackers and
 * chests(3).
 */
const BOSS_STEPS = [5, 10, 20, 40, 60];

/**
 * Ids run on from firstId and sort counts from 0. The goal is spread last, so a field of the same
 * name in it would replace the computed one.
 */
const tasks = (tt: number, firstId: number, goals: readonly (TaskGoal & Pick<TaskTemp, "p1">)[]) =>
  goals.map((goal, sort): TaskTemp => ({ tid: firstId + sort, tt, sort, ...goal }));

/**
 * The id blocks lie 100 apart, which caps a list at 100 goals. Both rebate kinds share one block
 * and are told apart by p1: jade steps take 3316300 to 3316305 and boss steps follow from 3316306,
 * so adding a jade step shifts the boss ids.
 */
const taskRows = [
  ...tasks(TaskType.NewYearTrial, 3_316_100, TRIAL),
  ...tasks(TaskType.NewYearDraw, 3_316_200, DAILY),
  ...tasks(TaskType.NewYearRebate, 3_316_300, [
    ...JADE_STEPS.map((mv) => ({
      type: NewYearTask.SpendJade,
      p1: RebateKind.Jade,
      mv,
      jid: NEW_YEAR_JUMP + NewYearTab.Shop,
      de: `累计消费${mv}仙玉`,
      reward: join(points(mv / 10), wishes(Math.ceil(mv / 300))),
    })),
    ...BOSS_STEPS.map((mv, index) => ({
      ...beatBosses(mv),
      p1: RebateKind.Bosses,
      de: `累计击败${mv}名首领`,
      reward: join(crackers(1 + index), chests(1 + index)),
    })),
  ]),
];

/** Rewards that a count brings, in the order of their table. */
const tiers = (mastype: number, needs: readonly number[], goodsOf: (place: number) => string) =>
  needs.map((p2, index) => ({
    tid: mastype * 1000 + index + 1,
    mastype,
    sontype: 1,
    p1: index + 1,
    p2,
    goods: goodsOf(index + 1),
  }));

/**
 * Ids here are the mastype times 100, unlike the times 1000 of tiers. A price of 0 spreads false,
 * which adds nothing, so a free pack carries neither buytype nor price.
 */
const sale = (tid: number, name: string, price: number, limit: number, goods: string) => ({
  tid: NewYearGifts.Shop * 100 + tid,
  mastype: NewYearGifts.Shop,
  sontype: 1,
  name,
  limit,
  goods,
  ...(price > 0 && { buytype: Currency.point, price }),
});

/** What the last boxes of the lantern fair hold, by their place. */
const DRAWN_CARDS: Partial<Record<number, string>> = {
  4: card(petSystem, 4),
  5: card(fashionSystem, NEW_YEAR_DRESS),
};

/**
 * The place handed to the goods functions counts from 1, as does p1, while p2 holds the needed
 * count. The second Trial pack thus needs 4 and gives 2 wishes, chests(2) and 40,000 gold. In the
 * Kills list the fifth place swaps wing food for a wing card, so a sixth entry would go back to
 * food.
 */
const packs = definePacks([
  ...tiers(NewYearGifts.Trial, [2, 4, 6, 8], (place) => join(wishes(place), chests(place), gold(20_000 * place))),
  ...tiers(NewYearGifts.Draws, [10, 25, 40, 55, 70], (place) => {
    // Places 1 to 3 have no entry and fall through to chests and points: place 3 gives chests(6)
    // and points(60). Places 4 and 5 pair their card with chests of the same number.
    const finest = DRAWN_CARDS[place];
    return finest ? join(finest, chests(place)) : join(chests(2 * place), points(20 * place));
  }),
  ...tiers(NewYearGifts.Kills, [2, 5, 8, 11, 14], (place) =>
    place === 5 ? join(card(wingSystem, 4), points(100)) : join(food(wingSystem, 20 * place), chests(place)),
  ),
  sale(1, "新春贺礼", 0, 1, join(wishes(1), gold(20_000))),
  sale(2, "祈愿小福袋", 60, 5, join(wishes(2), gold(10_000))),
  sale(3, "爆竹小福袋", 60, 5, join(crackers(2), gold(10_000))),
  sale(4, "团圆大福袋", 480, 3, join(wishes(12), crackers(8), chests(2))),
  sale(5, "年年有余", 980, 1, join(wishes(20), card(petSystem, 3), chests(5))),
]);

/**
 * One list serves the top pool, the guarantee and the start of the preview, which keeps the three
 * in step. The two cards must stay in front, since LANTERNS takes its first three entries.
 */
const GREAT = [cardOf(wingSystem, 4), cardOf(petSystem, 4), ...companionsOf(7, 8)];

/**
 * The chances add up to 1000, which makes the top pool 8 in 1000; raising one pool means lowering
 * another to keep that sum. Ten draws cost ten wishes, with no discount. The preview name must
 * match the new_year_lanterns key of previewtemp below.
 */
const draw = defineDraw({
  type: NEW_YEAR_LUCK,
  oddsName: "NEW_YEAR_DRAW_PREVIEW",
  prices: { 1: [LANTERN_WISH, 1], 10: [LANTERN_WISH, 10] },
  pools: [
    { quality: 7, chance: 8, goods: GREAT },
    { quality: 6, chance: 32, goods: [cardOf(wingSystem, 3), cardOf(petSystem, 3), ...companionsOf(6)] },
    {
      quality: 5,
      chance: 160,
      goods: [
        [SampleGoods.treasureChest, 2],
        [Currency.point, 60],
        [HuntGoods.firecracker, 2],
      ],
    },
    {
      quality: 4,
      chance: 300,
      goods: [
        [SampleGoods.goldPouch, 1],
        [HuntGoods.firecracker, 1],
      ],
    },
    {
      quality: 3,
      chance: 500,
      goods: [[Currency.gold, 20_000], foodOf(wingSystem, 10), foodOf(petSystem, 10)],
    },
  ],
  guarantees: [{ id: 1501, draws: 70, goods: GREAT }],
  preview: "new_year_lanterns",
});
/**
 * A picked sample of the prizes, written out later as id,count pairs parted by bars. It is kept by
 * hand, so a change to the lower pools does not reach it.
 */
const LANTERNS = [
  ...GREAT.slice(0, 3),
  cardOf(wingSystem, 3),
  cardOf(petSystem, 3),
  [SampleGoods.treasureChest, 2] as const,
  [Currency.point, 60] as const,
];

/**
 * Camp names go in the order of EDITIONS, the same order that numbers the new_year_1 and
 * new_year_2 backgrounds. The last box sits at 10, the number of floors, so the two change
 * together.
 */
const camps = defineEditionCamps({
  type: CampType.NewYear,
  firstMap: 33_161,
  names: EDITIONS.map(({ camp }) => camp),
  floors: 10,
  power: { from: OPENS_AT - 2, step: 2 },
  sweepingVip: 6,
  guardsLater: CAMP_GUARDS,
  rewards: CAMP_REWARDS,
  // One more wish comes with every fourth floor: floor 3 gives 1 wish and 25,000 gold, floor 4
  // gives 2 wishes and 30,000.
  goods: (floor) => join(wishes(1 + Math.floor(floor / 4)), gold(10_000 + 5000 * floor)),
  boxes: { 3: chests(3), 6: join(chests(5), crackers(3)), 10: join(card(wingSystem, 4), points(200)) },
});

/** Tasks, the trial and the market give both. */
const SOURCES = [NEW_YEAR_TASKS_JUMP, NEW_YEAR_JUMP + NewYearTab.Trial, NEW_YEAR_JUMP + NewYearTab.Shop].join();
/**
 * Both items list the same sources but lead to different tabs for their use: the lantern to the
 * draw, the firecracker to the hunter.
 */
const goods = defineGoods([
  {
    tid: LANTERN_WISH,
    name: "祈愿灯",
    qua: 5,
    desc: "放飞一盏，便可在新年灯会中祈愿一次。",
    jumpid: SOURCES,
    fucjumpid: NEW_YEAR_JUMP + NewYearTab.Draw,
    art: goodsIcon("asian-lantern", "orange", { precious: true }),
  },
  {
    tid: HuntGoods.firecracker,
    name: "驱兽爆竹",
    qua: 5,
    desc: "年兽最怕的声响。点燃后可重创年兽。",
    jumpid: SOURCES,
    fucjumpid: NEW_YEAR_JUMP + NewYearTab.Hunter,
    art: goodsIcon(crackerString, "orange", { precious: true }),
  },
]);

/**
 * Labels by position, used three times: for the switches, for the jump names counted from
 * NEW_YEAR_JUMP + 0, and for the newyear_tab texts counted from 1. The tab icons in newYearArt.ts
 * follow the same order.
 */
const NAMES = ["灯会", "年兽", "试炼", "秘境", "年货", "返利", "除魔"];
/**
 * The six switches take the first six names, so their order must follow NAMES. The seventh name
 * has no switch of its own here and serves as a tab and jump label.
 */
const functions = defineFunctions([
  { id: NewYearSwitch.Main, name: "新年庆典", opens: atChapter(OPENS_AT) },
  ...[
    NewYearSwitch.Draw,
    NewYearSwitch.Hunter,
    NewYearSwitch.Trial,
    NewYearSwitch.Camp,
    NewYearSwitch.Shop,
    NewYearSwitch.Rebate,
  ].map((id, index) => ({ id, name: `新年${NAMES[index]}`, opens: atChapter(OPENS_AT) })),
]);
const button = barButtons("left", {
  NEW_YEAR: { art: [redLantern, "新年", "red"], index: 40, chapter: OPENS_AT },
});

/**
 * Keys come from IconManager.getBannerImg, the client's own naming, so a picture changed in
 * NEW_YEAR_BANNERS needs no second edit here.
 */
const banners = Object.fromEntries([
  [
    IconManager.getBannerImg(NEW_YEAR_BANNERS.hunter),
    banner("驱赶年兽", crackerString, "red", { subtitle: "爆竹声声，岁岁平安" }),
  ],
  [
    IconManager.getBannerImg(NEW_YEAR_BANNERS.tasks),
    banner("迎春任务", redLantern, "pink", { subtitle: "日日有新事，盏盏点明灯" }),
  ],
  [
    IconManager.getBannerImg(NEW_YEAR_BANNERS.shop),
    banner("新年集市", "swap-bag", "orange", { subtitle: "福袋限量，先到先得" }),
  ],
  [
    IconManager.getBannerImg(NEW_YEAR_BANNERS.rebates[RebateKind.Jade]),
    banner("消费返利", "gold-stack", "jade", { subtitle: "花得越多，返得越多" }),
  ],
  [
    IconManager.getBannerImg(NEW_YEAR_BANNERS.rebates[RebateKind.Bosses]),
    banner("除魔迎新", "crossed-swords", "violet", { subtitle: "斩妖除魔，喜迎新岁" }),
  ],
]);

/**
 * Mood and camp name come from the same EDITIONS entry, so background and camp stay paired. The
 * texts newyear1_1 and newyear1_2 are written by hand in that order and need a third line if an
 * edition is added.
 */
export default defineContent(camps, functions, draw, goods, button, packs, {
  animations: creatureScreenSheet(YEAR_BEAST, yearBeast),
  tables: {
    previewtemp: {
      new_year_lanterns: LANTERNS.map((entry) => entry.join()).join("|"),
      [OPENING_GIFT]: join(wishes(5), crackers(3), points(50)),
    },
    tasktemp: rowsBy("tid", taskRows),
  },
  config: { NEW_YEAR_DAYS: [firstDay, days, every, EDITIONS.length].join() },
  files: { ...banners, ...newYearTabs },
  sheets: { newyear: { group: UIConst.NEW_YEAR_MAIN, resolution: 1.5, frames: newYearFrames } },
  images: pageScenery(Object.fromEntries(EDITIONS.map(({ mood }, index) => [`new_year_${index + 1}`, [mood, 0.5]]))),
  json: {
    output: {
      [NEW_YEAR_TASKS_JUMP]: "新年任务",
      ...Object.fromEntries(NAMES.map((name, index) => [NEW_YEAR_JUMP + index, `新年${name}`])),
    },
  },
  texts: {
    98: "尚未达成",
    ...Object.fromEntries(NAMES.map((name, index) => [`newyear_tab_${index + 1}`, name])),
    newyear1_1: "爆竹声中一岁除！<br>完成试炼，即可踏入年兽巢穴！",
    newyear1_2: "灯火万家，星河入城。<br>完成试炼，便可踏入星灯迷城。",
    newyear2: "完成全部试炼任务后开启",
    newyear101: "击败{}只年兽<font color={}>（{}/{}）</font>",
    newyear102: "祈愿",
    newyear103: "年兽 · 第{}只",
    newyear104: "已祈愿<font color=#f5c65a>{}</font>次",
    newyear105: "已驱赶<font color=#f5c65a>{}</font>只",
    newyear106: "放飞祈愿灯，赢取灯中珍宝；祈愿次数越多，宝匣越丰厚",
    newyear_hunt: "点燃爆竹",
    newyear_hunt_done: "驱赶年兽的奖励已全部达成，余下的爆竹可留到下届庆典。仍要点燃一串吗？",
    ...mailTexts({
      new_year_over: ["新年庆典奖励补发", "本届新年庆典已经落幕，道友尚未领取的奖励随信奉上。"],
    }),
    newyear_tasks: "灯会任务",
    newyear_tasks_hint: "每日零点重置，完成可得祈愿灯与驱兽爆竹",
  },
});
