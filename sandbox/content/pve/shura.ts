/*
 * Builds the content of a series of eight bosses, each on a map of its own and opening at a
 * chapter of its own. The boss table is the source: its rows become camps, and a row's place in
 * the table gives its map id. The ticket for extra tries, the button, the feature switch, the
 * guide step and the texts go with the camps to defineContent.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { TipButton } from "@/core/goods/goodsKinds";
import { GuideId } from "@/core/guide/GuideId";
import { BossJump } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { SHURA_SWITCH, SHURA_TICKET, SHURA_TICKET_KIND } from "@/pve/shura/protocol";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { barButtons } from "../mainui/barButtons";
import { BOSSES as B, type CreatureEntry } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { rewardTitles } from "./rewardTitles";

/**
 * Row index is added to this, so the eight bosses take maps 31100 to 31107. A row put in the
 * middle moves each later boss to another map; new ones belong at the end.
 */
const FIRST_MAP = 31100;
/**
 * Opens the feature and its first boss together, so the switch never leads to an empty list.
 */
export const SHURA_CHAPTER = 47;
/**
 * Falls between the second practice boss, at 50, and the first ordinary one, at 53.
 */
const LESSON_AT = 51;

/** The first two are for practice. */
const BOSSES: readonly [chapter: number, rank: string, boss: CreatureEntry, type?: number][] = [
  [SHURA_CHAPTER, "修罗小卒", B.bull, CampType.FirstShura],
  [50, "修罗先锋", B.general, CampType.FirstShura],
  [53, "修罗卫", B.ape],
  [57, "修罗将", B.scorpion],
  [62, "修罗帅", B.spider],
  [68, "修罗侯", B.wolf],
  [76, "修罗王", B.roc],
  [86, "修罗皇", B.torchDragon],
];

/**
 * A row without a fourth entry counts as CampType.Shura. The tiers stand in the order of the
 * titles given to rewardTitles below: each win, lucky drop, first win.
 */
const camps = bossCamps(
  BOSSES.map(([chapter, title, boss, type = CampType.Shura], index) => ({
    mapid: FIRST_MAP + index,
    type,
    title,
    bosses: [boss],
    chapter,
    con: ConditionType.Chapter,
    conval: chapter,
    tiers: [
      bossPrize(chapter, 0.8, points(5)),
      [{ tid: SampleGoods.treasureChest, count: 2 }],
      [{ tid: SHURA_TICKET, count: 1 }, points(50)],
    ],
  })),
);
const functions = defineFunctions([{ id: SHURA_SWITCH, name: "修罗界", opens: atChapter(SHURA_CHAPTER) }]);
/**
 * jumpid is a text: join without an argument puts a comma between the two jumps.
 */
const goods = defineGoods([
  {
    tid: SHURA_TICKET,
    name: "修罗令",
    qua: 5,
    desc: "使用后获得一次修罗界的挑战次数。",
    jumpid: [BossJump.Shura, BossJump.WorldBoss].join(),
    p1: SHURA_TICKET_KIND,
    p8: TipButton.Use,
    art: goodsIcon("demon-face", "red"),
  },
]);
const button = barButtons("top", { shura: { art: ["demon-face", "修罗界", "violet"], index: 35 } });

export default defineContent(camps, button, functions, goods, {
  tables: {
    chapter_guide: guideList({ [LESSON_AT]: { gid: GuideId.Shura } }),
  },
  images: pageScenery({ shura: ["inferno", 0.6, "terrace"] }),
  json: {
    desc: {
      SHURA: [
        "修罗界的首领只等你一人前来，限时两分钟。",
        "击败首领才消耗一次挑战次数，次数随时间恢复，也可购买。",
        "每次获胜必得上方奖励，另有机会获得概率掉落；首次击败一位首领时，还会获得首胜奖励。",
      ].join("\n"),
    },
  },
  texts: {
    ...rewardTitles([CampType.FirstShura, CampType.Shura], "每次胜利", "幸运掉落", "首胜奖励"),
    shura_tab: "修罗",
    shura3: "尚未满足挑战条件",
    shura5: "首胜奖励",
    shura_lucky: "概率掉落",
  },
});
