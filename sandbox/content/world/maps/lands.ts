/*
 * Lists the lands of the road in walking order and finds the one that a chapter number falls in.
 * Each entry ties a map id to its painted theme, music, monsters, wanderer, weather and effects,
 * most of which are made in neighbouring modules and only chosen here. No chapter number is
 * stored: it follows from the order of the entries and from how many names each `chapters` string
 * holds. To insert, move or lengthen a land therefore renumbers every chapter after it.
 */
import { SoundIds } from "@/core/sound/SoundIds";
import type { XY } from "@/core/utils/GMath";
import type { MapEffectRecord } from "@/world/map/MapData";
import { CLOUD_WALKER } from "../../cultivation/titles";
import { type CreatureEntry, MONSTERS as M } from "../creatures/roster";
import { type Arrival, DASH, DRIFT, SLIDE } from "./arrivals";
import { decorate, driftingClouds, risingClouds } from "./decorations";
import { FROM_FIRE, FROM_GLOOM, FROM_ICE } from "./emergences";
import { ChapterMap } from "./mapIds";
import { bambooValley } from "./paint/bambooValley";
import { cloudPalace } from "./paint/cloudPalace";
import { coralPalace } from "./paint/coralPalace";
import { desertRuins } from "./paint/desertRuins";
import { ghostMarket } from "./paint/ghostMarket";
import { glowingMarsh } from "./paint/glowingMarsh";
import type { Theme } from "./paint/landscape";
import { mapleTemple } from "./paint/mapleTemple";
import { peachRiver } from "./paint/peachRiver";
import { snowPass } from "./paint/snowPass";
import { starSea } from "./paint/starSea";
import { swordForge } from "./paint/swordForge";

/**
 * The optional members mark departures from a default, so a land that leaves them out is complete
 * as it stands. The type does not fix the length of `monsters`; each entry must itself supply five
 * kinds, one for each fight of a lap.
 */
export interface Land {
  /**
   * Taken from `ChapterMap` and different for each land. `mapContent` keys files, rows and ground
   * by map id, so of two recipes with one id the later would overwrite the earlier.
   */
  mapId: number;
  name: string;
  /** The names of its chapters, in the order of the road. */
  chapters: string;
  /**
   * The theme holds functions that draw, not a finished picture, so an entry here costs little
   * until something paints it.
   */
  theme: Theme;
  /**
   * Lands may share a track: `BGM_4` plays in four of them and `BGM_1` in two.
   */
  bgm: string;
  /** The kind that waits at each of a lap's five fights. */
  monsters: readonly CreatureEntry[];
  /** Who strolls by the roadside: the name, and the clothes with the sex. */
  wanderer: readonly [name: string, model: string, title?: number];
  /**
   * The signs give the direction: the valley's leaves have a `y` of 38, while the bubbles of the
   * sea palace have -58. A large `x` beside a small `y`, as in the desert's -260 and 12, drives
   * the flakes almost level.
   */
  weather: { count: number; velocity: XY };
  /**
   * Each helper returns a list of records, so a land with several kinds spreads them into one flat
   * array. After the kind, `decorate` takes one `[x, y]` pair for each place, and these are fixed
   * numbers: when a theme's scenery moves, the effects set upon it must be moved by hand.
   */
  decorations?: readonly MapEffectRecord[];
  /** How the hero comes to the lap's last fight, if not in a leap. */
  arrival?: Arrival;
  /** How its monsters and bosses appear, if not in a rising light. */
  emergence?: string;
  /** Its monsters swarm to the hero, who stands fast. */
  ambush?: boolean;
}

/** The road from the first chapter to the last. */
export const LANDS: readonly Land[] = [
  {
    mapId: ChapterMap.BambooValley,
    name: "青竹幽谷",
    chapters: "青竹林 听雨亭 碧溪涧 藏云坳 翠微峰",
    theme: bambooValley,
    // As on the login screens, so that a newcomer need not fetch another.
    bgm: SoundIds.BGM_1,
    monsters: [M.dumpling, M.mushroom, M.boar, M.monkey, M.snake],
    wanderer: ["采笋的阿竹", "74011"],
    weather: { count: 9, velocity: { x: -26, y: 38 } },
  },
  {
    mapId: ChapterMap.PeachRiver,
    name: "落霞桃溪",
    chapters: "桃花渡 落英坡 晚照湾 渔火洲 流霞崖",
    theme: peachRiver,
    bgm: SoundIds.BGM_2,
    monsters: [M.fox, M.frog, M.imp, M.crab, M.lantern],
    wanderer: ["渡口阿桃", "74022"],
    weather: { count: 22, velocity: { x: -34, y: 42 } },
    decorations: decorate("glints", [300, 1110], [980, 1120]),
  },
  {
    mapId: ChapterMap.SnowPass,
    name: "寒月雪关",
    chapters: "踏雪岭 寒梅驿 冰魄川 望月台 玉门关 朔风口 千松原 照影湖 广寒道 冰心阙",
    theme: snowPass,
    bgm: SoundIds.BGM_4,
    monsters: [M.wolf, M.stone, M.wisp, M.crow, M.sapling],
    wanderer: ["踏雪寻梅客", "74012"],
    weather: { count: 46, velocity: { x: -14, y: 52 } },
    decorations: decorate("stars", [420, 1090], [1120, 1095]),
    arrival: SLIDE,
    emergence: FROM_ICE,
  },
  {
    mapId: ChapterMap.DesertRuins,
    name: "流沙古城",
    chapters: "落日关 胡杨林 千佛窟 驼铃道 栖凤山 鸣沙湾 月牙泉 烽燧台 风蚀城 楼兰墟",
    theme: desertRuins,
    bgm: SoundIds.BGM_6,
    monsters: [M.scorpion, M.fennec, M.vulture, M.sentry, M.idol],
    wanderer: ["驼铃行商", "74011"],
    weather: { count: 26, velocity: { x: -260, y: 12 } },
    decorations: [...decorate("dust", [470, 720], [1080, 730]), ...decorate("glints", [700, 1110])],
  },
  {
    mapId: ChapterMap.GlowingMarsh,
    name: "萤菇幽泽",
    chapters: "迷雾津 夜光圃 苔衣渡 枯木潭 忘忧泽 听蛙浦 浮萍洲 荧火径 鬼柏林 孢云谷",
    theme: glowingMarsh,
    bgm: SoundIds.BGM_4,
    monsters: [M.glowcap, M.newt, M.marshSpider, M.phosphor, M.mossTree],
    wanderer: ["采菇小妹", "74012"],
    weather: { count: 30, velocity: { x: 8, y: -22 } },
    decorations: decorate("fireflies", [250, 640], [690, 700], [1150, 660], [480, 1090], [1300, 1080]),
  },
  {
    mapId: ChapterMap.SwordForge,
    name: "熔火剑冢",
    chapters: "焦土原 赤岩隘 断剑坡 淬火池 铸剑庐 炎风峡 流火川 千刃冢 地心炉 焚天口",
    theme: swordForge,
    bgm: SoundIds.BGM_6,
    monsters: [M.cinder, M.magma, M.hellhound, M.blade, M.smith],
    wanderer: ["寻剑老客", "74031", CLOUD_WALKER],
    weather: { count: 40, velocity: { x: 18, y: -64 } },
    decorations: [
      ...decorate("furnaceFire", [420, 700], [1270, 712]),
      ...decorate("lava", [160, 1110], [610, 1140], [1010, 1105], [1400, 1130]),
    ],
    arrival: DASH,
    emergence: FROM_FIRE,
  },
  {
    mapId: ChapterMap.MapleTemple,
    name: "枫霞古刹",
    chapters: "红叶径 听钟亭 银杏坪 流霞川 飞虹桥 秋水渡 落枫台 古禅院 夕照峰 叩心门",
    theme: mapleTemple,
    bgm: SoundIds.BGM_1,
    monsters: [M.maple, M.tanuki, M.ginkgoApe, M.bellFrog, M.mapleTree],
    wanderer: ["扫叶书生", "74011"],
    weather: { count: 26, velocity: { x: -40, y: 46 } },
    decorations: [...decorate("glints", [200, 1110], [900, 1120]), ...driftingClouds(400)],
  },
  {
    mapId: ChapterMap.CoralPalace,
    name: "沧溟龙宫",
    chapters: "观潮矶 珊瑚林 沉舟湾 明珠圃 水晶桥 鲛绡坊 海藻原 龙门阙 归墟口 定海宫",
    theme: coralPalace,
    bgm: SoundIds.BGM_4,
    monsters: [M.jellyfish, M.yaksha, M.coralCrab, M.goldfish, M.seaTurtle],
    wanderer: ["采珠女", "74022"],
    weather: { count: 26, velocity: { x: 6, y: -58 } },
    decorations: decorate("bubbles", [330, 650], [1320, 660], [820, 670], [560, 1060], [1150, 1060]),
    arrival: DRIFT,
  },
  {
    mapId: ChapterMap.GhostMarket,
    name: "幽冥鬼市",
    chapters: "子夜桥 纸伞巷 千灯街 忘川渡 柳魂堤 骨玩铺 照夜楼 半月坊 无常关 黄泉驿",
    theme: ghostMarket,
    bgm: SoundIds.BGM_6,
    monsters: [M.parasol, M.blackCat, M.redLantern, M.ghost, M.hopper],
    wanderer: ["提灯引路人", "74031"],
    weather: { count: 16, velocity: { x: 14, y: -30 } },
    decorations: [...decorate("fireflies", [350, 640], [1120, 650], [800, 1090])],
    emergence: FROM_GLOOM,
    ambush: true,
  },
  {
    mapId: ChapterMap.CloudPalace,
    name: "凌霄云宫",
    chapters: "登云阶 白鹤坪 南天门 盘龙柱 瑶池畔 蟠桃园 扶摇台 揽月阁 昆仑顶 凌霄殿",
    theme: cloudPalace,
    bgm: SoundIds.BGM_2,
    monsters: [M.cloudling, M.crane, M.jadeHare, M.lion, M.soldier],
    wanderer: ["瑶池仙娥", "74042"],
    weather: { count: 24, velocity: { x: -10, y: -16 } },
    decorations: [
      ...decorate("glints", [330, 535], [860, 535], [1180, 535]),
      ...driftingClouds(400, 1170),
      ...risingClouds([300, 1060], [1060, 1070]),
    ],
  },
  {
    mapId: ChapterMap.StarSea,
    name: "太虚星海",
    chapters: "摘星台 流萤汉 银河渡 浑天仪 星陨原 北斗阵 织女津 紫微垣 混沌门 太虚境",
    theme: starSea,
    bgm: SoundIds.BGM_4,
    monsters: [M.starlet, M.prism, M.starJelly, M.comet, M.voidSnake],
    wanderer: ["观星道人", "74031"],
    weather: { count: 34, velocity: { x: -12, y: 20 } },
    decorations: decorate("stars", [90, 560], [560, 570], [980, 550], [1370, 570], [300, 1110], [1050, 1120]),
    arrival: DASH,
  },
];

/** The land that a chapter lies in. */
export function landOf(chapter: number): Land | undefined {
  // Repeats each land once for every chapter name, so that position in the flat list is the
  // chapter number less one. The first two lands have five names each and the others ten: chapter
  // 5 reads index 4, still the bamboo valley, chapter 6 reads index 5, the peach river, and
  // chapter 11 opens the snow pass. Chapter 0 or 101 falls outside the hundred and gives
  // undefined. Names must be parted by exactly one space, since a doubled one would count as an
  // empty chapter and push all later ones along.
  return LANDS.flatMap((land) => land.chapters.split(" ").map(() => land))[chapter - 1];
}
