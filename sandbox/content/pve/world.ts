/*
 * Supplies the world page: the lands that the road runs through, the chests along it, the bonuses
 * on idle output, and the pictures and texts that show them. Nearly all of it is worked out from
 * CHAPTERS, which is shared out evenly among lands, road backgrounds and chests. The drawings
 * themselves come from worldArt and roadScenery, and are given here the names under which they are
 * filed.
 */
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { WORLD_JUMP, WORLD_SWITCH } from "@/pve/world/protocol";
import { BUILDINGS, ROAD } from "@/pve/world/roadLayout";
import { boxPreviewKey, OUTPUT_PRIVILEGE, OutputBonus, type WorldChapter } from "@/pve/world/rules";
import { WorldEffect } from "@/pve/world/worldEffects";
import { swirl } from "../art/effects/swirl";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { effectSheets } from "../widgets/effects/effectSheets";
import { CHAPTERS } from "./chapterBosses";
import { roadScenery } from "./roadScenery";
import { chest, clashingSwords, driftingClouds, landmark, node, stretch, trail } from "./worldArt";

/**
 * Name and description, in the order of the road. The number of entries sets how many chapters a
 * land has, so adding one moves the bounds of all the others.
 */
const LANDS = [
  ["青溪乡", "竹影桃花间，修行由此启程。"],
  ["云岭道", "翻过雪岭，古驿的灯火在云中明灭。"],
  ["栖凤原", "相传凤凰曾在此歇翼，流沙下埋着一座古城。"],
  ["忘忧泽", "水雾终年不散，荧菇为迷途的人点灯。"],
  ["铸剑谷", "火山脚下的剑冢，夜夜可闻剑鸣。"],
  ["流霞川", "红叶与霞光同落河中，淘得出千年的仙缘。"],
  ["沧溟渊", "海底龙宫里的鼾声，据说已响了三千年。"],
  ["照夜城", "不夜的仙市，人与妖在此同席而饮。"],
  ["扶摇海", "大风起于云海，直送行人上九霄。"],
  ["太虚境", "天路的尽头，时空之门在云上静候。"],
] as const;

/**
 * CHAPTERS has to divide evenly by the number of lands, by the number of backgrounds and by the
 * chapters per box, or the bounds and targets below would turn into fractions.
 */
export const CHAPTERS_PER_LAND = CHAPTERS / LANDS.length;
const CHAPTERS_PER_ROAD = CHAPTERS / ROAD.backgrounds;
const CHAPTERS_PER_BOX = 5;
/**
 * Counted from 1, like the lands themselves.
 */
const FIRST_LAND_WITH_AURA = 3;

/**
 * In these rows `chapter` is the number of the land, while `min` and `max` are chapters of the
 * road, both included. If a land had 50 chapters, the second would run from 51 to 100.
 */
const lands = LANDS.map(([name, desc], index): WorldChapter => {
  const chapter = index + 1;
  const max = chapter * CHAPTERS_PER_LAND;
  // Output is reckoned from the middle of the land. With 50 chapters to a land, the second has its
  // middle at 75 and yields 6000 * 75 = 450,000 experience.
  const middle = max - CHAPTERS_PER_LAND / 2;
  // The first two lands give none; the third starts at 120, and each later one adds 40.
  const aura = chapter >= FIRST_LAND_WITH_AURA ? 40 * chapter : 0;
  return {
    chapter,
    name,
    desc,
    min: max - CHAPTERS_PER_LAND + 1,
    max,
    exp: 6000 * middle,
    gold: 1800 * middle,
    zq: 60 * chapter,
    aura,
  };
});

/**
 * The chapters at which a chest waits: 5, 10, 15 and so on, up to and including the last.
 */
const boxes = times(CHAPTERS / CHAPTERS_PER_BOX, (index) => (index + 1) * CHAPTERS_PER_BOX);
/**
 * Grows with the chapter: the chest at chapter 10 holds 50 + 2 * 10 = 70 points, 20,000 gold and
 * one treasure chest.
 */
const boxGoods = (target: number) =>
  formatGoodsList([
    { tid: Currency.point, count: 50 + 2 * target },
    { tid: Currency.gold, count: 2000 * target },
    { tid: SampleGoods.treasureChest, count: 1 },
  ]);

/** Each of these grades adds a tenth. */
const vipBonus = [2, 4, 6].map((grade) => ({ ...allOf(atVip(grade)), reward: 100 }));
/**
 * Also a tenth each, but from other grades, for the two outputs other than experience and gold.
 */
const lateVipBonus = [5, 8].map((grade) => ({ ...allOf(atVip(grade)), reward: 100 }));
/**
 * In the same thousandths as the grades, so that 200 adds a fifth. It is given on experience
 * alone.
 */
const auraBonus = { condictionType: AURA_CONDITION, condictionValue: 1, reward: 200 };
const functions = defineFunctions([{ id: WORLD_SWITCH, name: "世界", opens: atChapter(2) }]);

const button = barButtons("left", { world: { art: ["treasure-map", "世界"], index: 5 } });

/**
 * The privilege rows of the four outputs are spread into one table, so their keys must not
 * overlap. Landmarks are filed by the land's number modulo BUILDINGS, which puts the land whose
 * number equals BUILDINGS at `build0`; lands with the same remainder would overwrite one another,
 * the later one winning. Each landmark is drawn for the first chapter of its land.
 */
export default defineContent(functions, button, {
  texts: {
    world_road: "关卡",
    world_map: "世界",
    world_event: "奇遇",
    world_pass: "战令",
    world_boss_reward: "第{}关首领",
    task6: "再完成<font color=#41ff28>{}</font>个任务可挑战首领",
    world_door: "时空之门",
    world_finished: "已通关",
    world_functions: "功能开启",
    world_advance: "更进一步",
    world_box_claimed: "已领取",
    11: "战力",
    37: "挑战",
    38: "排名",
    39: "第{}关",
    104: "领取",
    107: "功绩奖励",
    114: "{}/小时",
    box01: "{}可领取（<font color={}>{}/{}</font>）",
    box02: "到达第{}关",
    challengRank_2: "关卡排行",
    rank206: "玩家",
    task53: "{}关",
    taskworld1: "第{}章",
    taskworld2: "挂机收益",
    taskworld3: "第{}-{}关",
    taskworld5: "前往闯关",
    taskworld8: "到达的章节越高，挂机收益越丰厚",
    open08: "第{}关开启",
    public161: "敬请期待",
  },
  tables: {
    privilegetemp: {
      ...privilegeRows(OUTPUT_PRIVILEGE, OutputBonus.Exp, [...vipBonus, auraBonus]),
      ...privilegeRows(OUTPUT_PRIVILEGE, OutputBonus.Gold, vipBonus),
      ...privilegeRows(OUTPUT_PRIVILEGE, OutputBonus.Fairyism, lateVipBonus),
      ...privilegeRows(OUTPUT_PRIVILEGE, OutputBonus.Aura, lateVipBonus),
    },
    previewtemp: Object.fromEntries(boxes.map((target) => [boxPreviewKey(target), boxGoods(target)])),
  },
  staticData: {
    WORLD_LEVEL_CHAPTER: rowsBy("chapter", lands),
    MAX_CHAPTER: CHAPTERS,
    CHAPTER_BOXES: boxes,
    EQUIP_PER_HOUR: 4,
  },
  json: { output: { [WORLD_JUMP]: "关卡宝箱" } },
  files: { [previewIconURL("999")]: goodsIcon("emoji:white-question-mark") },
  images: {
    ...Object.fromEntries(
      times(ROAD.backgrounds, (index) => {
        // Each background is painted from two chapters, its first and the one half a road further
        // on. With 100 chapters to a road, the second would take 101 and 151.
        const [first, later] = [index * CHAPTERS_PER_ROAD + 1, (index + 0.5) * CHAPTERS_PER_ROAD + 1];
        return [`task_bg_${index + 1}.jpg`, roadScenery(first, later)];
      }),
    ),
    "task_world_left.jpg": stretch(-1),
    "task_world_right.jpg": stretch(1),
  },
  strips: {
    [WorldEffect.TIAOZHAN_MC]: clashingSwords(52),
    // Shown at half its size everywhere.
    [WorldEffect.GJ_EFFECT]: clashingSwords(88, 1),
    [WorldEffect.ZHUOYAO_BOX1]: chest("locked-chest", "silver", 0),
    [WorldEffect.ZHUOYAO_BOX2]: chest("locked-chest", "gold", 3),
    [WorldEffect.ZHUOYAO_BOX3]: chest("open-treasure-chest", "gold", 6),
  },
  animations: effectSheets({
    [WorldEffect.ui_xuanwo]: swirl("violet", { size: 84 }),
    [WorldEffect.zongmen_yun]: { ftime: 160, layers: [{ frames: driftingClouds(), sx: 2, sy: 2 }] },
  }),
  sheets: {
    world: {
      group: "WorldFrame",
      frames: {
        ...Object.fromEntries(lands.map(({ chapter, min }) => [`build${chapter % BUILDINGS}`, landmark(min)])),
        trail: trail(),
        node_passed: node("jade"),
        node_current: node("gold"),
        node_ahead: node(0x566a76),
        node_last: node("red"),
        door: goodsIcon("magic-portal", "violet"),
        pass: goodsIcon("jade-seal", "gold"),
        event: goodsIcon("scroll-unfurled", "gold"),
        rank: goodsIcon("ding", "gold"),
      },
    },
  },
});
