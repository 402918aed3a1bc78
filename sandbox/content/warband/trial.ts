/*
 * Defines the band's trial: a team dungeon with its maps and camps, three deeds for layers
 * cleared, a ticket for extra tries, season prizes, and the art and texts of its screens. The
 * dungeon is generated first, and its tables are then merged with the ones written here. Deeds and
 * season prizes refer to their rewards by key, and previewtemp holds the goods under those keys.
 */
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { TaskType } from "@/guide/task/protocol";
import { CampType } from "@/pve/campaign/camps";
import { BEAST_EXP, SKIN_POINT } from "@/warband/beast/rules";
import { BandDeed } from "@/warband/model/news";
import { TRIAL_REWARDS, TRIAL_TICKET, TRIAL_TICKET_KIND } from "@/warband/trial/rules";
import type { Mood } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { difficultyPlate } from "../pve/teamDungeonArt";
import { teamDungeon } from "../pve/teamDungeons";
import { paintStairway } from "../world/maps/paint/stairway";

/**
 * The deeds' tids and the keys of their boxes are both counted from this number, so a change here
 * moves the two together.
 */
const FIRST_DEED = 732_141;

const souls = (count: number) => ({ tid: SKIN_POINT, count });
const tickets = (count: number) => ({ tid: TRIAL_TICKET, count });

/** What only this season's places earn, by turns: for the beast's skins, for the beast, and for companions. */
const SEASON_PRIZES = [
  (size: number) => souls(10 * size),
  (size: number) => ({ tid: BEAST_EXP, count: 6 * size }),
  (size: number) => spirits(size),
];

const dungeon = teamDungeon({
  type: CampType.WarBandTrial,
  firstMap: 32_150,
  name: "同袍试炼",
  pre: "band_trial",
  from: 26,
  apart: 10,
  ground: paintStairway({
    air: { deep: 0x8c3a2c, pale: 0xf4b070 },
    stone: { light: 0xf4dcc0, base: 0xc49a78, dark: 0x7a5040 },
    rock: 0x8a4c3a,
    tiles: 0x9c3024,
  }),
  // The yield grows in step with the difficulty: the third gives 30.
  treasure: (difficulty) => souls(10 * difficulty),
});

/**
 * The order gives the frame numbers: the first pair becomes btt_type_bg_1 and the ninth
 * btt_type_bg_9. The last argument of difficultyPlate counts from zero instead.
 */
const ARENAS: readonly [Mood, string][] = [
  ["day", "crossed-swords"],
  ["forest", "lion"],
  ["dusk", "tiger-head"],
  ["inferno", "sea-dragon"],
  ["heaven", "swords-emblem"],
  ["frost", "lightning-storm"],
  ["mystic", "vortex"],
  ["night", "death-skull"],
  ["dawn", "throne-king"],
];

/**
 * The number of layers is written both as a figure and inside the Chinese text, so change the two
 * together.
 */
const DEEDS: readonly [layers: number, text: string, merit: number, box: string][] = [
  [12, "战队在同袍试炼中累计攻破12层", 80, prize(points(20), tickets(1))],
  [120, "战队在同袍试炼中累计攻破120层", 200, prize(points(50), tickets(2))],
  [600, "战队在同袍试炼中累计攻破600层", 500, prize(points(100), tickets(3), spirits(10))],
];
/**
 * The box is left out of the row on purpose of the lookup: p3 names it, and previewtemp holds it.
 */
const deeds = DEEDS.map(([mv, de, p1], sort): TaskTemp => {
  const tid = FIRST_DEED + sort;
  // The second deed gets tid 732142, sort 41 and p3 band_deed_732142. The export builds the same
  // key from FIRST_DEED and the index, so both must keep counting the same way or the deed loses
  // its box.
  return { tid, tt: TaskType.WarBandDeed, sort: 40 + sort, type: BandDeed.Trial, mv, de, p1, p3: `band_deed_${tid}` };
});

const ticket = defineGoods([
  {
    tid: TRIAL_TICKET,
    name: "同袍试炼令",
    qua: 5,
    desc: "使用后增加一次同袍试炼次数。",
    outsrc: "战队功绩与试炼赛季奖励",
    p1: TRIAL_TICKET_KIND,
    p8: TipButton.Use,
    art: goodsIcon("scroll-unfurled", "red", { mark: "试" }),
  },
]);

/**
 * The tables key replaces the one spread from dungeon.maps, so the dungeon's own tables are spread
 * again inside it; without that they would be lost. Season keys number the season and then the
 * place, both from 1. Key _2_1 holds 200 points, 3 tickets, 60 beast food and 100 whetstones.
 * Rounding up gives the five places 3, 2, 2, 1 and 1 tickets, so even the last place gets one.
 */
export default defineContent(ticket, {
  ...dungeon.maps,
  tables: {
    ...dungeon.maps.tables,
    camptemp: rowsBy("tid", dungeon.camps),
    tasktemp: rowsBy("tid", deeds),
    previewtemp: {
      ...dungeon.previewtemp,
      ...Object.fromEntries(DEEDS.map(([, , , box], index) => [`band_deed_${FIRST_DEED + index}`, box])),
      ...Object.fromEntries(
        SEASON_PRIZES.flatMap((special, season) =>
          [10, 8, 6, 4, 2].map((size, index) => [
            `${TRIAL_REWARDS.preview}_${season + 1}_${index + 1}`,
            prize(points(20 * size), tickets(Math.ceil(size / 4)), special(size), whetstones(10 * size)),
          ]),
        ),
      ),
    },
  },
  files: dungeon.maps.files,
  config: { BATTLE_TEAM_TRIAL_COUNT: inOrder({ aDay: 2, forSale: 3, currency: Currency.point, price: 30 }) },
  images: pageScenery({ band_trial: ["inferno", 0.35, "terrace"] }),
  sheets: {
    battleteamtrial: {
      group: "screens",
      frames: Object.fromEntries(
        ARENAS.map(([mood, sign], index) => [
          `btt_type_bg_${index + 1}`,
          difficultyPlate(mood, sign, `trial ${index}`),
        ]),
      ),
    },
  },
  json: {
    desc: {
      BAND_TRIAL: [
        "同袍试炼由同一战队的成员参加，至多四人，共十二层，限时五分钟。",
        "空出的位置由在线的队友补上。每破一层得一张仙卡，另得神兽灵果与战队积分。",
        "战队登顶后，全队开启下一难度；用时最短的战队留名于此。",
        "不消耗次数时只能助战，没有仙卡与积分。",
      ].join("\n"),
    },
  },
  texts: {
    campaign106: "同袍试炼",
    band_trial_rank: "试炼榜",
    band_trial_best: "本队最高得分",
    band_trial_alone: "战队里还没有其他人",
    band_trial_fixed: "难度由队长选择",
    bt68: "战队频道",
    bt73: "邀请队友一同参加试炼",
    bt74: "召集队友",
    bt84: "刷新了战队纪录！",
    bt85: "最快纪录",
    bt86: "以最短时间登顶的战队",
    bt87: "用时：{}",
    bt87_1: "尚无战队登顶",
    bt89: "参加试炼、赢得积分后即可上榜",
  },
});
