/*
 * Sets up three resource camps, for experience, gold and materials, in which players climb floor
 * after floor and pay with tickets. One list of camps is completed with the shared power curve and
 * number of floors, then feeds the maps, the camp table and the sweeping privileges. Tickets,
 * switches, icons and texts are declared beside it and tied to it by ids or by order. That order,
 * experience, gold, materials, has to be the same in the camps, the emblems and CampJump, because
 * names and icons are matched by index.
 */
import { Currency } from "@/core/goods/currencies";
import { GuideId } from "@/core/guide/GuideId";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { RetrieveType } from "@/guide/retrieve/protocol";
import { getFucRetrieveIcon } from "@/guide/retrieve/retrieveArt";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CAMPAIGN_SWITCH, CampConstType, CampJump, CampSwitch } from "@/pve/camps/protocol";
import { SWEEP_PRIVILEGE } from "@/pve/modes/floors/rules";
import { ShopJump } from "@/shop/frame/protocol";
import { badge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { gold, points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { guardsOf } from "./landGuards";

/**
 * The same ids stand in the camps as the price and in the goods as the item, so both read them
 * from here.
 */
export const CampTicket = { experience: 500401010, gold: 500401020, batch: 500401060 } as const;

/** The first floor asks for this power; from the thirtieth on the demand grows more slowly. */
const POWER = "14500,1.07,1.037,7.8";
const FLOORS = 150;
/** The chapter that opens the last of the resource camps. */
export const BATCH_CHAPTER = 29;
/** For those who have not found the camps by themselves. */
const LESSON_AT = 25;

/**
 * Checked with satisfies, so a misspelt field is an error while mapid, name and the others keep
 * their own types and do not become optional as in Partial.
 */
const CAMPS = [
  {
    type: CampType.InfiniteExperience,
    mapid: 31001,
    name: "悟道秘境",
    ticket: CampTicket.experience,
    sp1: prize({ tid: Currency.gp, count: 1500 }),
    sp4: guardsOf("BambooValley"),
  },
  {
    type: CampType.InfiniteGold,
    mapid: 31002,
    name: "聚宝秘境",
    ticket: CampTicket.gold,
    sp1: prize(gold(1200)),
    sp4: guardsOf("SnowPass"),
  },
  {
    type: CampType.InfiniteBatch,
    mapid: 31003,
    name: "炼材秘境",
    ticket: CampTicket.batch,
    sp1: prize(whetstones(3), spirits(1)),
    sp4: guardsOf("DesertRuins"),
  },
] satisfies Partial<CampTemp>[];

/**
 * The camp is spread last, so one that sets its own sp6 or sp8 would override the shared curve or
 * the 150 floors. Its map id serves as the row id too.
 */
const camps = CAMPS.map((camp): CampTemp => ({ tid: camp.mapid, sp6: POWER, sp8: FLOORS, ...camp }));
const maps = mapContent(...camps.map(({ mapid, type, name }) => arena(mapid, type, name, ArenaMap.Boss)));

/**
 * The mode opens at chapter 13 together with its first camp, so whoever enters finds something to
 * play. Gold follows at 17 and materials at 29; by the lesson at chapter 25 two of the three are
 * open.
 */
const functions = defineFunctions([
  {
    id: CAMPAIGN_SWITCH,
    name: "秘境挑战",
    opens: atChapter(13),
    preview: {
      desc: "层层闯关，收获修为与珍材",
      art: medallion("temple-gate", "", { size: 120 }),
      reward: prize(points(20)),
    },
  },
  { id: CampSwitch.Experience, name: "悟道秘境", opens: atChapter(13) },
  { id: CampSwitch.Gold, name: "聚宝秘境", opens: atChapter(17) },
  { id: CampSwitch.Batch, name: "炼材秘境", opens: atChapter(BATCH_CHAPTER) },
]);

/** Whoever is strong or noble enough need not fight for old floors again. */
const sweeps = camps.map(({ type }) =>
  privilegeRows(SWEEP_PRIVILEGE, type, [{ ...allOf(atVip(1)), desc: "VIP1可扫荡已通关的层数" }]),
);

/**
 * The name has to begin with the four characters of its camp, as the description is cut from it:
 * 悟道秘境令 gives 悟道秘境, and its first character, 悟, marks the icon. The item carries two jumps, one to
 * the shop and one to the camp it admits to.
 */
const ticket = (
  tid: number,
  name: string,
  camp: keyof typeof CampJump,
  icon: Parameters<typeof goodsIcon>[0],
  tone: Parameters<typeof goodsIcon>[1],
) => ({
  tid,
  name,
  qua: 3,
  desc: `${name.slice(0, 4)}的入场凭证，从首层闯起时无需消耗。`,
  jumpid: String(ShopJump.Mystical),
  fucjumpid: CampJump[camp],
  art: goodsIcon(icon, tone, { mark: name.charAt(0) }),
});
const goods = defineGoods([
  ticket(CampTicket.experience, "悟道秘境令", "exp", "scroll-unfurled", "jade"),
  ticket(CampTicket.gold, "聚宝秘境令", "gold", "scroll-unfurled", "gold"),
  ticket(CampTicket.batch, "炼材秘境令", "batch", "scroll-unfurled", "violet"),
]);

/** By camp: the icon of its row in the daily list, and of what flies to the board from the fallen. Last comes a box. */
const EMBLEMS = [
  ["meditation", "jade"],
  ["coins", "gold"],
  ["anvil", "violet"],
  ["locked-chest", "red"],
] as const;

/**
 * CampJump supplies the ids of both the time rows and the names in output. The names are found by
 * index, so a jump without a camp at its place would get none. The emblems make four score badges,
 * em_score_1 to em_score_4, of which the first three follow the camps and the last is the box; put
 * a new camp's emblem before it. The privilege rows of the three camps are merged into one table,
 * where a repeated key would keep only the later row.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: Object.assign({}, ...sweeps),
    camptemp: rowsBy("tid", camps),
    // A new run begins at midnight.
    modeltimetemp: rowsBy(
      "id",
      Object.values(CampJump).map((jump) => ({ id: jump, jumpId: jump, openTime: 0 })),
    ),
    chapter_guide: guideList({ [LESSON_AT]: { gid: GuideId.ExpCamp } }),
  },
  images: pageScenery({
    camps: ["mystic", 0.55, "library"],
    camps_gold: ["dusk", 0.6, "hall"],
    camps_batch: ["frost", 0.55, "grotto"],
  }),
  files: {
    [getFucQueueIcon(QueueType.ExpCamp)]: medallion(EMBLEMS[0][0], "", { size: 72 }),
    [getFucQueueIcon(QueueType.GoldCamp)]: medallion(EMBLEMS[1][0], "", { size: 72 }),
    [getFucQueueIcon(QueueType.BatchCamp)]: medallion(EMBLEMS[2][0], "", { size: 72 }),
    [getFucRetrieveIcon(RetrieveType.Camps)]: medallion("temple-gate", "", { size: 72 }),
  },
  sheets: {
    expmap: {
      group: "screens",
      frames: Object.fromEntries(
        EMBLEMS.map(([subject, tone], index) => [`em_score_${index + 1}`, badge(subject, tone, { size: 52 })]),
      ),
    },
  },
  json: { output: Object.fromEntries(Object.values(CampJump).map((jump, index) => [jump, camps[index]?.name])) },
  texts: {
    camp_resources: "秘境",
    camp_tab_exp: "悟道秘境",
    camp_tab_gold: "聚宝秘境",
    camp_tab_batch: "炼材秘境",
    [`camp_title_${CampConstType.EXP}`]: "悟道秘境",
    [`camp_title_${CampConstType.GOLD}`]: "聚宝秘境",
    [`camp_title_${CampConstType.BATCH}`]: "炼材秘境",
    camp_floor: "第{}层",
    camp_best: "历史最高 {} 层",
    camp_passed: "本次通关 {} 层",
    camp_floor_rewards: "本层奖励",
    camp_free: "本轮首次进入免费",
    camp_free_return: "上次中途断线，本次进入免费",
    camp_reset: "重置",
    camp_reset_ask: "是否消耗一枚{}，回到第一层重新闯关？",
    camp_raise_bonus: "提升{}%",
    camp_pet: "查看灵宠",
    camp_leave: "已通关各层的奖励均已到手，确定离开吗？",
    camp_floors_skipped: "战力碾压，从第{}层直达第{}层",
    camp_result_floor: "抵达第{}层 · 最高{}层",
    camp_result_score: "闯关积分 {}",
    camp_result_bonus: "特权加成 +{}",
    campaign9: "铜钱加成：+{}%",
    campaign11: "铜钱加成：未开启",
    campaign10_1: "材料加成：+{}%",
    campaign12_1: "材料加成：未开启",
    public219: "可挑战",
    camp_free_run: "可免费挑战",
    public229: "{}（令牌{}）",
    daily17_6: "悟道秘境",
    daily17_7: "聚宝秘境",
    daily17_8: "炼材秘境",
    [`retrieve_type_${RetrieveType.Camps}`]: "资源秘境",
  },
});
