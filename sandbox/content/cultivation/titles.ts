/*
 * Builds the table of titles from three groups: deeds, patrons and treasures, where the treasures
 * also take in the finalists and the seats of the palace. The conditions of deeds and patrons are
 * numbered together and found again by position, so both sides must keep the same order. Attribute
 * records are numbered by a counter while the titles are being built, which makes the order of the
 * lists part of the numbering. Goods, recipes and pictures are derived from the finished titles.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { ACTIVE_CARDS_CONDITION } from "@/advance/phantom/protocol";
import { COUNTED_QUALITY } from "@/advance/shared/systemConditions";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { AppellTemp, AttributeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { LoadingConst } from "@/core/host/LoadingConst";
import { IconManager } from "@/core/resources/IconManager";
import { AURA_JUMP } from "@/cultivation/aura/protocol";
import { TERRITORY_JUMP } from "@/cultivation/territory/protocol";
import { TITLE_CONDITIONS, TITLE_GRADE_CONDITION, TITLE_JUMP, TitleType } from "@/cultivation/titles/protocol";
import { FAIRY_STAR_CONDITION } from "@/fairy/finding/protocol";
import { ShadowCondition } from "@/pve/darkShadow/areas/protocol";
import { DEFENCE_CONDITION } from "@/pve/defence/protocol";
import { BEST_LAYER_CONDITION } from "@/pve/fallFairy/protocol";
import { TOP_LAYER } from "@/pve/fallFairy/rules";
import { PlaneCondition } from "@/pve/godsPlane/protocol";
import { CLEARED_CAMPS } from "@/pve/godsSpace/protocol";
import { CROSS_ARENA_JUMP } from "@/pvp/crossArena/protocol";
import { FINAL_TITLES } from "@/pvp/crossArena/rules";
import { PALACE_JUMP } from "@/pvp/skyPalace/palace";
import { TITLE_SWITCH } from "@/role/personalize/titleBookSlot";
import { EffectData } from "@/widgets/effects/EffectData";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { QUALITY_NAMES } from "../core/goods/qualityNames";
import { allOf, atChapter, type ConditionRecipe, privilegeRows, vipName } from "../core/privilegeRows";
import { surplusRecipe } from "../items/surplus";
import { mailTexts } from "../social/mail/mailTexts";
import { animatedTitle } from "./animatedTitles";
import { atRebirth } from "./rebirthCurve";

const OPENS_AT = 9;
/** A condition on one of several fairies, or difficulties, is about the one whose number its row has. */
const FIRST = 1;
/**
 * The first record lies one above this, and the others follow in the order in which record is
 * called.
 */
const FIRST_RECORD = 31_230_000;
/**
 * The territory reads this too: it gives the goods of its title for as many steps as the title has
 * grades, and points after that.
 */
export const TOP_TITLE_GRADE = 5;
const COINS_PER_TITLE = 100;
/**
 * By quality. One without an entry falls back to green on the ribbon and to violet on the goods
 * icon.
 */
const TONES: Record<number, Tone> = { 3: "green", 4: "blue", 5: "violet", 6: "orange", 7: "red" };

/** Titles that a goods activates, and further ones raise. */
export const TitleGoods = {
  beastFriend: 500212301,
  lordOfLand: 500212302,
  cloudWalker: 500212303,
  /** By place in the finals across all servers. */
  finalists: [500212304, 500212305, 500212306, 500212307],
  /** By seat of the sky palace, from the emperor's. */
  seats: [500212311, 500212312, 500212313, 500212314, 500212315, 500212316],
} as const;

/** 云中散仙 */
export const CLOUD_WALKER = 121_602;

/**
 * Follows COUNTED_QUALITY, so the three texts that use it change along with that setting.
 */
const RARE = QUALITY_NAMES[COUNTED_QUALITY];

/** With a zone, only its players can bear the title. */
type Deed = [name: string, quality: number, wants: ConditionRecipe, desc: string, attrs: AttributeTemp, zone?: string];

/**
 * The place goes into the tid and picks the condition, so an insertion would renumber the deeds
 * behind it. One added at the end keeps the tids of the others, though the records of patrons and
 * treasures still move up by one.
 */
const DEEDS: readonly Deed[] = [
  ["初入仙途", 3, [ConditionType.Level, 20], "角色达到20级", { hp: 800 }],
  ["踏遍千山", 4, [ConditionType.Chapter, 15], "征途抵达第15关", { hp: 1600, atk: 40 }],
  ["凡尘蜕尽", 5, atRebirth(1), "完成首次转生", { atk: 120, def: 60 }],
  ["力拔山河", 5, [ConditionType.Power, 1_000_000], "战力达到100万", { atk: 160 }],
  ["斩妖天师", 5, [ConditionType.Chapter, 35], "征途抵达第35关", { hp: 3600, def: 90 }],
  ["神力初醒", 6, atRebirth(10), "转生满10重，踏入四转", { atk: 260, hp: 4000 }],
  ["威震八荒", 6, [ConditionType.Power, 10_000_000], "战力达到1000万", { atk: 320, def: 160 }],
  ["九转真仙", 7, atRebirth(25), "转生满25重，踏入九转", { atk: 500, hp: 9000, def: 240 }],
  ["幻神之主", 6, [ACTIVE_CARDS_CONDITION, 5], "激活5位幻神", { atk: 280, hp: 4200 }],
  ["鸿蒙征者", 7, [ShadowCondition.Camps, 3], "通关3座暗影营地", { atk: 460, def: 220 }],
  ["司辰知己", 6, [FAIRY_STAR_CONDITION, 20], "仙子司辰升至20星", { atk: 300, hp: 4500 }],
  ["云岫故人", 6, [ConditionType.Level, 120], "本区专属，角色达到120级", { atk: 260, hp: 5200 }, LoadingConst.ZONE_KEY],
  ["霓裳绝世", 7, [fashionSystem.conditions?.rareCards ?? 0, 1], `激活1款${RARE}时装`, { atk: 420, hp: 8400 }],
  ["神兵绝世", 7, [artifactSystem.conditions?.rareCards ?? 0, 1], `激活1件${RARE}神兵`, { atk: 540, hp: 6000 }],
  ["羽化绝世", 7, [wingSystem.conditions?.rareCards ?? 0, 1], `激活1对${RARE}仙翼`, { hp: 12_000, def: 120 }],
  ["坠仙登顶", 6, [BEST_LAYER_CONDITION, TOP_LAYER], "登上坠仙塔首个难度的塔顶", { atk: 300, hp: 4200 }],
  ["神阙来客", 5, [PlaneCondition.Areas, 1], "踏入神界的神阙", { hp: 4800 }],
  ["诸神劲敌", 6, [CLEARED_CAMPS, 3], "诸神远征中通关3座营地", { atk: 320, def: 120 }],
  ["天女之盾", 6, [DEFENCE_CONDITION, 5], "天女守阵·初晓中守住全部5波", { hp: 5600, def: 100 }],
];

/** Those of charging: every other grade of VIP has one. */
const PATRONS = ["贵客", "雅士", "名流", "豪侠", "巨贾", "金玉满堂", "富甲一方", "富可敌国", "聚宝天尊"];

/**
 * The first entry is paid for with currency in p5 and has no p4, so it stays at a single grade and
 * no goods is made for it. The others spread raisedBy, which names their goods and gives them five
 * grades.
 */
const TREASURES: readonly (AppellTemp & { attrs: AttributeTemp; extra?: AttributeTemp })[] = [
  {
    tid: 121401,
    name: "锦衣夜行",
    quality: 4,
    desc: "花费仙玉换上，七日为限",
    p5: `${Currency.point},88`,
    indate: 7,
    attrs: { atk: 200 },
  },
  {
    tid: 121501,
    name: "御兽仙君",
    quality: 5,
    desc: "孵化碧灵卵时偶得",
    ...raisedBy(TitleGoods.beastFriend),
    attrs: { atk: 180 },
    extra: { hp: 1200 },
  },
  {
    tid: 121601,
    name: "一界之主",
    quality: 6,
    desc: "开拓领域所得",
    ...raisedBy(TitleGoods.lordOfLand),
    attrs: { atk: 240 },
    extra: { def: 60 },
  },
  {
    tid: CLOUD_WALKER,
    name: "云中散仙",
    quality: 6,
    desc: "孵化紫灵卵时偶得",
    ishide: 1,
    ...raisedBy(TitleGoods.cloudWalker),
    attrs: { hp: 5200 },
    extra: { atk: 50 },
  },
];

/** Those of the finals across all servers, from the champion's. */
const FINALISTS: readonly [name: string, desc: string, attrs: AttributeTemp, extra: AttributeTemp][] = [
  ["论道至尊", "在跨服论道决战中夺魁", { atk: 420 }, { hp: 3600 }],
  ["论道亚圣", "在跨服论道决战中位列第二", { atk: 340 }, { hp: 2800 }],
  ["论道真君", "在跨服论道决战中位列第三", { atk: 300 }, { hp: 2400 }],
  ["论道上仙", "在跨服论道决战中位列第四", { atk: 270 }, { hp: 2000 }],
];
/**
 * Tids and goods are matched to the finalists by place. Where either list is shorter, the number
 * becomes 0 instead of the load failing. The champion alone has quality 7.
 */
const finalists = FINALISTS.map(([name, desc, attrs, extra], index) => ({
  tid: FINAL_TITLES[index] ?? 0,
  name,
  quality: index === 0 ? 7 : 6,
  desc,
  ...raisedBy(TitleGoods.finalists[index] ?? 0),
  attrs,
  extra,
}));

/** Those of the sky palace's seats, which their holders are given. */
const SEATS: readonly [name: string, attrs: AttributeTemp][] = [
  ["凌霄天帝", { atk: 600, hp: 9000 }],
  ["太虚战神", { atk: 380 }],
  ["玄矿尊者", { def: 260 }],
  ["万宗盟主", { hp: 6800 }],
  ["伏魔天将", { atk: 340 }],
  ["御天帝君", { hp: 6400 }],
];
/**
 * The six seats take 121701 to 121706. Their order must match TitleGoods.seats, or a goods would
 * raise the title of another seat.
 */
const seats = SEATS.map(([name, attrs], index) => ({
  tid: 121_701 + index,
  name,
  quality: index === 0 ? 7 : 6,
  desc: "登临天宫宝座所得",
  ...raisedBy(TitleGoods.seats[index] ?? 0),
  attrs,
}));

/** Where their goods come from, if not from the aura's eggs. */
const SOURCES: Readonly<Record<number, number>> = {
  [TitleGoods.lordOfLand]: TERRITORY_JUMP,
  ...Object.fromEntries(TitleGoods.finalists.map((tid) => [tid, CROSS_ARENA_JUMP])),
  ...Object.fromEntries(TitleGoods.seats.map((tid) => [tid, PALACE_JUMP])),
};

/**
 * Has to stay a function declaration. TREASURES calls it further up while the module loads, which
 * hoisting allows; an arrow in a const would throw there. TOP_TITLE_GRADE is a const and therefore
 * must stand above that first call.
 */
function raisedBy(tid: number): Pick<AppellTemp, "p4" | "p5" | "maxGrade"> {
  return { p4: tid, p5: `${tid},1`, maxGrade: TOP_TITLE_GRADE };
}

/**
 * Deeds come first and patrons after them. The first patron wants 2 and the ninth 18, by the same
 * 2 * (index + 1) that the patron titles work out again for p2 and their text.
 */
const wants: readonly ConditionRecipe[] = [
  ...DEEDS.map(([, , condition]) => condition),
  ...PATRONS.map((_name, index): ConditionRecipe => [ConditionType.SuperVip, 2 * (index + 1)]),
];
/**
 * The arrow hands allOf the condition alone, where map by itself would pass the index and the list
 * as well.
 */
const conditions = privilegeRows(
  TITLE_CONDITIONS,
  FIRST,
  wants.map((condition) => allOf(condition)),
);
/**
 * Object.keys lists whole-number keys in ascending order, whatever the order of insertion. The id
 * at position n therefore belongs to wants[n] as long as privilegeRows numbers its rows upwards.
 */
const conditionIds = Object.keys(conditions).map(Number);

/**
 * Filled as a side effect of record, so it is complete once deeds, patrons and treasures have been
 * built.
 */
const records: Record<number, AttributeTemp> = {};
function record(attrs: AttributeTemp): number {
  // The next number comes from the count so far, so deleting an entry in between would hand out a
  // number that is still in use. The nineteen deeds take 31230001 to 31230019, and the first
  // patron gets 31230020.
  const id = FIRST_RECORD + Object.keys(records).length + 1;
  records[id] = attributeRecord(attrs);
  return id;
}

/**
 * The tid is made of place and quality: the first deed, of quality 3, has 101301 and the second,
 * of quality 4, has 102401. A change of quality thus changes the tid. The second part of the
 * condition, such as level 20, is copied into p2.
 */
const deeds = DEEDS.map(
  ([name, quality, [, target], desc, attrs, spname], index): AppellTemp => ({
    tid: 101_001 + 1000 * index + 100 * quality,
    type: TitleType.Deeds,
    name,
    quality,
    desc,
    attrid: record(attrs),
    maxGrade: 1,
    show: 1,
    exticon: 1,
    // The first of all is nothing to boast of.
    ischathide: Number(index === 0),
    p2: target,
    spname,
    actcontype: conditionIds[index],
  }),
);

/**
 * Quality runs 3, 4, 4, 5, 5, 6, 6, 7, 7, and Math.min would hold a tenth patron at 7 where the
 * sum gives 8. Their conditions lie behind those of the deeds, hence the offset by DEEDS.length.
 */
const patrons = PATRONS.map((name, index): AppellTemp => {
  const grade = 2 * (index + 1);
  return {
    tid: 110_000 + grade,
    type: TitleType.Patrons,
    name,
    quality: Math.min(7, 3 + Math.ceil(index / 2)),
    desc: `达到${vipName(grade)}`,
    attrid: record({ atk: 30 * grade, hp: 400 * grade }),
    maxGrade: 1,
    show: 1,
    p2: grade,
    actcontype: conditionIds[DEEDS.length + index],
  };
});

/** Those that move, with their crest. */
const ANIMATED: readonly [name: string, tone: Tone, crest: Subject][] = [
  ["论道至尊", "violet", "crown"],
  ["凌霄天帝", "red", "imperial-crown"],
];
/**
 * Goes by name, so a title that is renamed must be renamed in ANIMATED too.
 */
const isAnimated = (name: string | undefined) => ANIMATED.some(([animated]) => animated === name);

/**
 * The defaults stand before the spread, so the five grades of raisedBy replace maxGrade 1, while
 * the fields after it win over the title's own. The attrs and extra are taken out and enter as
 * record numbers. Without an extra, p1 stays undefined and no record is used up.
 */
const treasures = [...TREASURES, ...finalists, ...seats].map(
  ({ attrs, extra, ...title }: (typeof TREASURES)[number]): AppellTemp => ({
    maxGrade: 1,
    exticon: 1,
    ...title,
    animated: Number(isAnimated(title.name)),
    type: TitleType.Treasures,
    attrid: record(attrs),
    p1: extra && record(extra),
  }),
);

/**
 * Feeds both the table and the ribbons, so a title that moves has a still ribbon as well.
 */
const titles = [...deeds, ...patrons, ...treasures];

/** The first and the last character tell the titles of one rank apart. */
const initialsOf = (name = ""): string => `${name.charAt(0)}${name.slice(-1)}`;

/**
 * Title and goods point at each other: p4 of the title names the goods, and p1 of the goods names
 * the title. Goods without an entry in SOURCES lead to the aura, which here means beastFriend and
 * cloudWalker.
 */
const goods = defineGoods(
  treasures.flatMap((title) =>
    title.p4
      ? {
          tid: title.p4,
          name: `称号·${title.name}`,
          qua: title.quality ?? 5,
          desc: "使用后获得称号；重复使用可提升称号等级。满级之后，余下的可以分解。",
          resolve: 1,
          p1: title.tid,
          jumpid: String(SOURCES[title.p4] ?? AURA_JUMP),
          outsrc: title.desc,
          art: goodsIcon("command-token", TONES[title.quality ?? 5] ?? "violet", {
            precious: true,
            mark: initialsOf(title.name),
          }),
        }
      : [],
  ),
);

/**
 * Ties the breaking up of spare goods to grade 5 of the title, whose tid goes along to say which
 * title is meant. Titles without goods fall out through the empty list.
 */
const recipes = treasures.flatMap(({ tid, p4 }) =>
  p4 ? surplusRecipe(p4, COINS_PER_TITLE, [TITLE_GRADE_CONDITION, TOP_TITLE_GRADE], tid) : [],
);

const functions = defineFunctions([{ id: TITLE_SWITCH, name: "称号", opens: atChapter(OPENS_AT) }]);
/**
 * The order gives the frame names, appell_icon_1 to appell_icon_3.
 */
const pageIcons = [goodsIcon("ruyi", "jade"), goodsIcon("phoenix-crown", "gold"), goodsIcon("command-token", "violet")];

/**
 * ROBOT_APPELL_LIST is filled from the deeds and leaves out patrons and treasures.
 */
export default defineContent(functions, goods, {
  tables: {
    privilegetemp: conditions,
    appelltemp: rowsBy("tid", titles),
    attrtemp: records,
    forgetemp: rowsBy("id", recipes),
  },
  files: Object.fromEntries(
    titles.map(({ tid, name = "", quality = 3 }) => [
      IconManager.getAppellIconById(tid),
      ribbon(name, TONES[quality] ?? "green"),
    ]),
  ),
  strips: Object.fromEntries(
    ANIMATED.map(([name, tone, crest]) => {
      // The name is the one link between the crest and its title. If no treasure had that name,
      // the strip would be filed under tid 0.
      const title = treasures.find((treasure) => treasure.name === name);
      return [EffectData.getEffectAppell(title?.tid ?? 0), animatedTitle(name, tone, crest)];
    }),
  ),
  sheets: {
    appell: {
      group: "PersonalizeView",
      frames: Object.fromEntries(pageIcons.map((icon, index) => [`appell_icon_${index + 1}`, icon])),
    },
  },
  staticData: { ROBOT_APPELL_LIST: deeds.map(({ tid }) => tid) },
  json: { output: { [TITLE_JUMP]: "称号" } },
  texts: {
    ...mailTexts({ title_over: ["称号到期", "称号「{}」的期限已到，特此告知。若仍喜欢，可再次激活。"] }),
    appell6: "请先激活该称号",
    appell8: "没有可用来提升称号的道具",
    appell10: "激活条件：{}",
    appell11: "激活条件：<font color={}>{}（{}/{}）</font>",
    appell17: "有效期至：{}",
    appell18: "永久有效",
    appell19: "佩戴",
    appell21: "是否花费{}{}激活该称号？",
    title_worn: "佩戴中",
    title_raise: "提升",
    title_show: "展示",
  },
});
