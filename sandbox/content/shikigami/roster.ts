/*
 * Holds the companions and the element slots as plain data, with a few helpers that derive names
 * and numbers from them. Groups, bodies, bloodlines, legends and royal souls all build on it, and
 * they find a companion by its id and a slot by its element. The first two companions are
 * constants of their own and are put into the list by reference, so each is described once.
 * Optional fields act as switches: where one is absent, the companion is an ordinary one in that
 * respect.
 */
import { Element } from "@/battle/formulas/elements";
import { CampType } from "@/pve/campaign/camps";
import { TOWERS } from "@/pve/towers/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { SampleBuff } from "../battle/sampleSkills";
import { beast } from "../world/creatures/beast";
import type { Creature } from "../world/creatures/motion";
import { qilin } from "../world/creatures/qilin";
import { sprite } from "../world/creatures/sprite";
import { serpent } from "../world/creatures/waterFolk";

/** An element's slot, whose skill serves whichever companion it fields. For a summoned kind it is the summons. */
export interface SlotRecipe {
  /**
   * The key by which a slot is found, so no two slots may share it. The royal souls match it
   * against the numbers 1 to 6 and also use it, less one, as a place in a list.
   */
  element: number;
  /**
   * Either a named tone or a colour number, as the slot of Shadow shows. It colours the element's
   * emblem and ring, and the royal souls of that element.
   */
  tone: Tone;
  /**
   * The icon does double duty: the royal souls draw the element's emblem from it. Buff and effect
   * go together; the slots of Shadow and Light have neither.
   */
  skill: { name: string; icon: string; sound: string; buff?: number; effect?: string };
}

/**
 * One companion, whose optional fields decide which features take it in. With lives it becomes a
 * legend with tasks and a pack, and with ofGodware it gets no hongmeng body, whatever its quality.
 */
export interface Companion {
  /** The son type of its card. */
  id: number;
  /**
   * Many companions may share an element, and with it the skill of that element's slot.
   */
  element: number;
  /**
   * For a legend this is the name of its first life as well; the further ones bring their own.
   */
  name: string;
  /**
   * More than a label, since other rules measure against it: from 5 on there is a hongmeng body,
   * above 6 a companion is rare, and a legend gains one with each life.
   */
  quality: number;
  /**
   * For a legend, the look of its first life; the others are listed in lives.
   */
  creature: Creature;
  /**
   * A legend has a single scale for all its lives, so a new look has to suit the size of the
   * first.
   */
  scale: number;
  /** The name of its magic. */
  magic: string;
  /**
   * What it says where linesAt has nothing for the scene.
   */
  lines: string[];
  /** For a legend: its further lives, each with a name, an attack and a look of its own. */
  lives?: readonly { name: string; attack: string; creature: Creature }[];
  /** Only the emperor's godware brings it. */
  ofGodware?: boolean;
  /** It belongs to the star signs, whose skill adds to its god force. */
  ofStars?: boolean;
  /** No list shows it to those who have not come across it. */
  isSecret?: boolean;
  /** What it says in some kinds of scene, in place of all else. */
  linesAt?: Readonly<Record<number, string[]>>;
}

/** The model of a companion; for a legend, in one of its lives. */
export const modelOf = ({ id }: Pick<Companion, "id">, life = 1): string => `skgm${id}${life > 1 ? `_${life}` : ""}`;

/**
 * The highest quality that still counts as common: 6 is common, 7 is rare. Raising it to 7 would
 * make companions 9, 13 and 15 common, which isRare would then report to those who ask.
 */
const COMMON_QUALITY = 6;

/** No boss leaves the card of a rare one, and its magic is the stronger. */
export const isRare = ({ quality }: Companion): boolean => quality > COMMON_QUALITY;

/** The goods that activates a companion. */
export const companionCard = (id: number): number => itemOf(SkgmType.Card, id);

/**
 * One slot for each element, so that a search by element finds a single one. The effect texts
 * state their own figures, such as 3 seconds or 50%; a change to a buff does not reach them, so
 * the two have to be kept in step by hand.
 */
export const SLOTS: readonly SlotRecipe[] = [
  {
    element: Element.Burn,
    tone: "orange",
    skill: {
      name: "狐火流星",
      icon: "fire-ray",
      sound: "skill_flame",
      buff: SampleBuff.burning,
      effect: "使其灼烧3秒",
    },
  },
  {
    element: Element.Ice,
    tone: "cyan",
    skill: {
      name: "冰笋破土",
      icon: "ice-spear",
      sound: "skill_frost",
      buff: SampleBuff.brittle,
      effect: "使其防御降低50%，持续3秒",
    },
  },
  {
    element: Element.Elect,
    tone: "violet",
    skill: {
      name: "落雷啾啾",
      icon: "lightning-storm",
      sound: "skill_thunder",
      buff: SampleBuff.shared,
      effect: "分三成攻击给主人，持续4秒",
    },
  },
  {
    element: Element.Poison,
    tone: "green",
    skill: {
      name: "醉莲迷雾",
      icon: "lotus-flower",
      sound: "skill_frost",
      buff: SampleBuff.poisoned,
      effect: "使其中毒4秒",
    },
  },
  {
    element: Element.Shadow,
    tone: 0x7a5ae0,
    skill: { name: "暗影降世", icon: "moon", sound: "skill_thunder" },
  },
  {
    element: Element.Light,
    tone: "gold",
    skill: { name: "圣光降世", icon: "sun", sound: "skill_flame" },
  },
];

/**
 * Stands outside the list because its card number is derived from it below. COMPANIONS holds this
 * same object, so an edit here shows in both. Its lines for certain scenes are keyed by camp type.
 */
export const FIRST_COMPANION: Companion = {
  id: 1,
  element: Element.Burn,
  name: "小焰",
  quality: 4,
  creature: beast(0xfff0d8, { brushes: 3, mark: 0xff5a2a, pale: 0xffffff, eyes: 0xf07a20, collar: 0xe8403a }),
  scale: 0.72,
  magic: "三尾燎原",
  lines: ["尾巴没着火啦！", "有烧鸡吃吗？", "冷就抱抱我！"],
  linesAt: { [CampType.Gold]: ["这么多铜钱，能买几只烧鸡？"], [CampType.WorldBoss]: ["大家一起上，别怕！"] },
};

/** The goods that activates it. */
export const FIRST_COMPANION_CARD = companionCard(FIRST_COMPANION.id);

/** Joins the newcomer for the slot that the first one has opened. */
export const SECOND_COMPANION: Companion = {
  id: 7,
  element: Element.Burn,
  name: "吼吼",
  quality: 5,
  creature: beast(0xf7b04a, { ears: "round", ruff: 0xe0552a, eyes: 0xc0401a, collar: 0x3a8ad0 }),
  scale: 0.74,
  magic: "雄狮怒焰",
  lines: ["吼——吓到没？", "鬃毛要天天梳。", "我不是猫！"],
};

/**
 * Each id has to be unique and should stay as it is: card goods, model names, lighting rows and
 * the task numbers of legends are worked out from it, and the groups and bloodlines name
 * companions by it. Companion 15, for one, has the model skgm15 and, in its second life, skgm15_2.
 * The place in the list is not the key, but it sets the order in which rows are made. Ids below
 * 100 keep the icons of further lives apart from those of cards.
 */
export const COMPANIONS: readonly Companion[] = [
  FIRST_COMPANION,
  {
    id: 2,
    element: Element.Ice,
    name: "雪团",
    quality: 4,
    creature: { ...sprite(0xf4fbff, "ears", 0x58b8f0), height: 90 },
    scale: 0.72,
    magic: "漫天飞雪",
    lines: ["好热，要化了…", "这叫毛茸茸！", "想吃年糕了。"],
    linesAt: { [CampType.GuildBoss]: ["盟里的人都在看我呢！"], [CampType.WorldBoss]: ["它好大…躲你身后行吗？"] },
  },
  {
    id: 3,
    element: Element.Elect,
    name: "雷啾",
    quality: 5,
    creature: sprite(0xffe066, "bolt", 0x9a62f0),
    scale: 0.68,
    magic: "雷鸣九霄",
    lines: ["别摸，有电！", "我是大鹏鸟！", "啾，打个嗝。"],
    linesAt: {
      ...Object.fromEntries(TOWERS.map(({ type }) => [type, ["再高一层！我不怕高！"]])),
      [CampType.WorldBoss]: ["看我一道雷劈醒它！"],
    },
  },
  {
    id: 4,
    element: Element.Poison,
    name: "莲宝",
    quality: 5,
    creature: sprite(0xc8f0d0, "lotus", 0xf584b8),
    scale: 0.68,
    magic: "步步生莲",
    lines: ["花有毒哦。", "想晒太阳～", "尝颗莲子吗？"],
    linesAt: { [CampType.PersonalBoss]: ["就我们两个，我陪你。"], [CampType.Gold]: ["铜钱堆里长不出莲花。"] },
  },
  {
    id: 5,
    element: Element.Shadow,
    name: "墨麟",
    quality: 6,
    creature: qilin(0x54488c, { mane: 0x7ae8ff, pale: 0xc8bcf4, eyes: 0x3fd0e6, tame: true }),
    scale: 1.1,
    magic: "永夜吞星",
    lines: ["谁扰本座清梦？", "打完还要补觉。"],
  },
  {
    id: 6,
    element: Element.Light,
    name: "曦角",
    quality: 6,
    creature: qilin(0xfff0c8, { mane: 0xffb83a, pale: 0xffffff, eyes: 0xe8982a, tame: true }),
    scale: 1.05,
    magic: "晨光普照",
    lines: ["太阳晒屁股啦！", "跟着光走准没错。"],
  },
  SECOND_COMPANION,
  {
    id: 8,
    element: Element.Ice,
    name: "霜牙",
    quality: 6,
    creature: beast(0xe4f0fc, { ears: "round", striped: true, eyes: 0x3a9ae8, collar: 0x58b8f0 }),
    scale: 0.76,
    magic: "白虎凝霜",
    lines: ["雪地最好睡。", "爪子冰不冰？", "王从不打滑。"],
  },
  {
    id: 9,
    element: Element.Elect,
    name: "轰隆",
    quality: 7,
    creature: beast(0x9a7ad0, { tusked: true, mane: 0xffe066, eyes: 0xffd23a, collar: 0xffe066 }),
    scale: 0.76,
    magic: "奔雷冲撞",
    lines: ["让开，刹不住！", "打雷别怕，是我。"],
  },
  {
    id: 10,
    element: Element.Poison,
    name: "菇菇",
    quality: 6,
    creature: sprite(0xfbeedc, "cap", 0x9a4ad0),
    scale: 0.7,
    magic: "百菇迷魂",
    lines: ["别舔我的帽子。", "下雨天长得快！", "咕叽咕叽。"],
  },
  {
    id: 11,
    element: Element.Shadow,
    name: "幽幽",
    quality: 8,
    creature: beast(0x2c2840, { eyes: 0x9affc8, mark: 0xc88aff, pale: 0x6a5c94, collar: 0xc88aff }),
    scale: 1.1,
    magic: "九幽潜行",
    lines: ["喵，看不见我。", "月亮借我玩玩。"],
    ofStars: true,
  },
  {
    id: 12,
    element: Element.Light,
    name: "福灯",
    quality: 9,
    creature: sprite(0xfff0c0, "flame", 0xffb02a),
    scale: 1.05,
    magic: "万家灯火",
    lines: ["许个愿吧！", "再黑也不怕。"],
    ofStars: true,
  },
  {
    id: 13,
    element: Element.Burn,
    name: "烛九",
    quality: 7,
    creature: serpent(0xd8402c, 0xffe0a0, 0xff9a2c),
    scale: 0.72,
    magic: "烛照九阴",
    lines: ["吹不灭的哦。", "我睁眼，天就亮。"],
    isSecret: true,
  },
  {
    id: 14,
    element: Element.Ice,
    name: "露露",
    quality: 3,
    creature: sprite(0xc4ecff, "leaves", 0x3fc0a0),
    scale: 0.66,
    magic: "甘露凝珠",
    lines: ["嘀嗒，嘀嗒。", "叶子借你遮雨。"],
  },
  {
    id: 15,
    element: Element.Elect,
    name: "九霄·初醒",
    quality: 7,
    creature: beast(0xdce8ff, { mane: 0x7ab8ff, mark: 0x9a62f0, eyes: 0x5a8af0, collar: 0xffe066, brushes: 1 }),
    scale: 0.8,
    magic: "九霄惊雷",
    lines: ["本座睡了三千年。", "云在听我说话。"],
    lives: [
      {
        name: "九霄·凝魂",
        attack: "紫电连珠",
        creature: beast(0xcabcff, { mane: 0xb48aff, mark: 0xffe066, eyes: 0x8a5af0, collar: 0xffe066, brushes: 2 }),
      },
      {
        name: "九霄·化神",
        attack: "赤霄雷鞭",
        creature: beast(0xffe0a8, { mane: 0xffb03a, mark: 0xe8402a, eyes: 0xe8802a, collar: 0xe8402a, brushes: 3 }),
      },
      {
        name: "九霄·归真",
        attack: "万霆归一",
        creature: beast(0xffffff, { mane: 0xff8ad8, mark: 0x3fd0e6, eyes: 0xf04a9a, collar: 0xffd25a, brushes: 5 }),
      },
    ],
  },
  {
    id: 16,
    element: Element.Light,
    name: "凌霄",
    quality: 10,
    creature: beast(0xfff0c0, { mane: 0xf3a83c, mark: 0xe8483a, pale: 0xffffff, eyes: 0xc8402a, collar: 0xe8402a }),
    scale: 1.1,
    magic: "天威浩荡",
    lines: ["见帝不拜？", "本座只认天帝。"],
    ofGodware: true,
  },
];
