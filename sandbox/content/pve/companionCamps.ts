/*
 * Builds the companion trials: a map, a camp row and floor powers for each chapter, with prizes
 * for floors, whole chapters and wipes. One list of chapters drives it all. The index in that list
 * gives the map id, the chapter number and the number of floors that come before, and that last
 * number places the chapter on one curve of difficulty running through the whole list. The switch,
 * the wipe ticket, the privileges and the texts are added around this.
 */
import { Currency } from "@/core/goods/currencies";
import { GuideId } from "@/core/guide/GuideId";
import { DAY_SECONDS } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampConstType } from "@/pve/camps/protocol";
import { COMPANION_CAMPS, FLOORS_PER_CHAPTER, SUIT_CAMPS, WIPE_TICKET } from "@/pve/challenges/families";
import { CHALLENGE_JUMP } from "@/pve/challenges/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { points, prize } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { COMPANIONS, companionCard, isRare } from "../shikigami/roster";
import { SkgmGoods } from "../shikigami/supplies";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { chapterAfter, type FloorPace, floorAttrs, floorPowers, powerOfChapter } from "./floorPowers";
import { guardsOf } from "./landGuards";

/**
 * The twelve chapters take consecutive ids from here, 32331 to 32342. Each id serves as map id and
 * as camp tid, so a longer list needs free ids after these.
 */
const FIRST_MAP = 32331;
const OPENS_AT = 30;
/** The later chapters are for those who have left the road's end behind them. */
const CHAPTERS_ON_ROAD = 6;
/**
 * The curve starts at road chapter 29, one before the trials open. It widens after the floors of
 * the sixth chapter, the same border at which the time limit for the reward changes.
 */
const PACE: FloorPace = {
  from: OPENS_AT - 1,
  step: 0.6,
  widens: { after: CHAPTERS_ON_ROAD * FLOORS_PER_CHAPTER, by: 0.27 },
};
/** A later chapter's last floor may ask for months of growth. */
const DAYS_FOR_REWARD = { onRoad: 3, later: 180 };
const KNOCK_OUT = 131;

/**
 * The order matters: moving an entry gives its name and guards another map id, another opening
 * power and other prizes. The last entry adds 5 to the guards of CloudPalace, so it does not
 * repeat those of the fourth.
 */
const CHAPTERS = [
  { name: "萤火林", guards: guardsOf("GlowingMarsh") },
  { name: "听雨亭", guards: guardsOf("GhostMarket") },
  { name: "寒霜洞", guards: guardsOf("SnowPass") },
  { name: "雷鸣谷", guards: guardsOf("CloudPalace") },
  { name: "幽莲池", guards: guardsOf("CoralPalace") },
  { name: "星月台", guards: guardsOf("StarSea") },
  { name: "赤枫岭", guards: guardsOf("MapleTemple") },
  { name: "流沙城", guards: guardsOf("DesertRuins") },
  { name: "烈焰窟", guards: guardsOf("SwordForge") },
  { name: "落英洲", guards: guardsOf("PeachRiver") },
  { name: "青冥竹海", guards: guardsOf("BambooValley") },
  { name: "天外天", guards: guardsOf("CloudPalace") + 5 },
];

/**
 * The index counts from 0, so the first chapter has no floors before it and the third has 2 *
 * FLOORS_PER_CHAPTER.
 */
const floorsBefore = (index: number): number => index * FLOORS_PER_CHAPTER;

/**
 * The opening power is 0 for the first chapter, because `index &&` stops at index 0. Each later
 * chapter asks for the power of the road chapter that the curve reaches after all the floors
 * before it. The limit is in seconds: three days for indexes 0 to 5 and 180 days from index 6 on.
 */
const camps = CHAPTERS.map(({ name, guards }, index): CampTemp => {
  const mapid = FIRST_MAP + index;
  return {
    tid: mapid,
    mapid,
    type: CampType.God,
    name,
    title: name,
    chapter: index + 1,
    sp2: FLOORS_PER_CHAPTER,
    sp4: guards,
    attrid: floorAttrs(mapid),
    opencap: index && powerOfChapter(chapterAfter(floorsBefore(index), PACE)),
    limit: DAY_SECONDS * (index < CHAPTERS_ON_ROAD ? DAYS_FOR_REWARD.onRoad : DAYS_FOR_REWARD.later),
  };
});
/**
 * Made from the camp rows, so that ids, types and names of the maps agree with the table.
 */
const maps = mapContent(...camps.map(({ mapid, type, name }) => arena(mapid, type, name, ArenaMap.Boss)));

const { floorKey, chapterKey, wipeKey, switchId } = COMPANION_CAMPS;
const common = COMPANIONS.filter((companion) => !isRare(companion));

/**
 * Floors are numbered through all chapters without starting again. Floor 4 gives 28 dew and 2
 * knots; floor 5 gives 30 dew and, as a multiple of five, 3 jade in place of the knots.
 */
const floorRewards = sequence(CHAPTERS.length * FLOORS_PER_CHAPTER, 1).map((floor) => {
  const extra = floor % 5 === 0 ? { tid: SkgmGoods.jade, count: 3 } : { tid: SkgmGoods.knot, count: 2 };
  return [floorKey(1, floor), prize({ tid: SkgmGoods.dew, count: 20 + 2 * floor }, extra)];
});
/**
 * The companions that are not rare take turns as chapter prizes, and the remainder starts the
 * round again when there are more chapters than companions. Should the list be empty, the index is
 * NaN, nothing is found and id 1 is used. The wipe prize grows with the chapter: the fourth gives
 * 80 dew and 4 knots.
 */
const chapterRewards = sequence(CHAPTERS.length, 1).flatMap((chapter) => {
  const friend = common[(chapter - 1) % common.length]?.id ?? 1;
  return [
    [chapterKey(chapter), prize({ tid: companionCard(friend), count: 2 }, points(100))],
    [wipeKey(chapter), prize({ tid: SkgmGoods.dew, count: 20 * chapter }, { tid: SkgmGoods.knot, count: chapter })],
  ];
});

const functions = defineFunctions([{ id: switchId, name: "式神试炼", opens: atChapter(OPENS_AT) }]);
/**
 * The ticket's second jump is worked out from the first entry of SUIT_CAMPS, so reordering that
 * list changes where it leads.
 */
const goods = defineGoods([
  {
    tid: WIPE_TICKET,
    jumpid: String(ShopJump.Mystical),
    fucjumpid: CHALLENGE_JUMP + SUIT_CAMPS[0].kind,
    name: "试炼扫荡令",
    qua: 4,
    desc: "套装试炼的免费扫荡用完后，可凭此令再扫荡一次。",
    art: goodsIcon("scroll-unfurled", "orange", { mark: "扫" }),
  },
]);

/**
 * floorPowers is told how many floors came before, so the curve goes on from one chapter to the
 * next instead of starting again. Object.assign keeps the later of two equal keys, so the camps
 * must not share attribute keys. The guide entry stands at chapter 31, one after the switch opens.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: privilegeRows(KNOCK_OUT, 1, [
      { ...allOf(atChapter(16)), reward: 800 },
      { ...allOf(atVip(3)), reward: 100 },
      { ...allOf(atVip(6)), reward: 100 },
    ]),
    camptemp: rowsBy("tid", camps),
    chapter_guide: guideList({ [OPENS_AT + 1]: { gid: GuideId.CompanionCamp } }),
    attrtemp: Object.assign(
      {},
      ...camps.map(({ mapid }, index) => floorPowers(mapid, FLOORS_PER_CHAPTER, PACE, floorsBefore(index))),
    ),
    previewtemp: Object.fromEntries([...floorRewards, ...chapterRewards]),
  },
  images: pageScenery({ challenges: ["forest", 0.55, "pond"] }),
  config: {
    // In the first chapter the first three floors must be fought for.
    GOD_WILL_KO_LIMIT: "1,2|0,50000",
    CAMP_WIPE_NEED: `1,0,0|2,${Currency.point},50|3,${Currency.point},100`,
  },
  texts: {
    challenge_tab: "试炼",
    challenge_companions: "式神试炼",
    [`camp_title_${CampConstType.SHIKIGAMI}`]: "式神试炼",
    godcamp3: "战力达到{}开启",
    godcamp4: "当前战力：<font color={}>{}</font>",
    godcamp7: "第{}章 {}",
    godcamp8: "{}<font color=#41ff28>（可扫荡）</font>",
    godcamp9: "{}（{}/{}层）",
    godcamp11: "{}<font color=#ff2d2d>（战力达到{}开启）</font>",
    godcamp13: "通关{}可领取（{}/{}层）",
    godcamp17: "第{}层 {}",
    godcamp19: "{}第{}层的妖魔在等你！",
    godcamp20: "只差{}层就通关啦！",
    godcamp21: "快来领取通关奖励！",
    challenge55: "本层首通奖励",
    challenge_last_floor: "末层首通奖励",
    challenge_wipe_gives: "扫荡可得",
    challenge_chapter_reward: "通关大奖",
    challenge_reward_late: "限时奖励已结束",
    challenge_reward_time: "限时 {}",
    challenge_wipe: "扫荡",
    challenge_wipe_free: "本次免费",
    challenge_wipe_none: "今日扫荡次数已用完",
    challenge_wipe_closed: "通关任一章后可扫荡",
    challenge_closed: "{}<font color=#ff2d2d>（{}）</font>",
    challenge_grow: "提升战力",
    floor_rewards_here: "第{}层奖励",
    floor_won: "通关第{}层",
  },
});
