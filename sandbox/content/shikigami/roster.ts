import { Element } from "@/battle/formulas/elements";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { SampleBuff } from "../battle/sampleSkills";
import { beast } from "../world/creatures/beast";
import type { Creature } from "../world/creatures/motion";
import { sprite } from "../world/creatures/sprite";

export interface Companion {
  /** Its slot, and also the son type of its card. */
  element: number;
  name: string;
  quality: number;
  tone: Tone;
  creature: Creature;
  scale: number;
  /** The slot's own skill; for a summoned kind, the summons. */
  skill: { name: string; icon: string; sound: string; buff?: number };
  /** The name of the card's magic. */
  magic: string;
  lines: string[];
}

export const modelOf = ({ element }: Companion): string => `skgm${element}`;

export const FIRST_COMPANION: Companion = {
  element: Element.Burn,
  name: "小焰",
  quality: 4,
  tone: "orange",
  creature: beast(0xfff0d8, { brushes: 3, mark: 0xff5a2a, pale: 0xffffff, eyes: 0xf07a20, collar: 0xe8403a }),
  scale: 0.72,
  skill: { name: "狐火流星", icon: "fire-ray", sound: "skill_flame", buff: SampleBuff.burning },
  magic: "三尾燎原",
  lines: ["尾巴没着火啦！", "有烧鸡吃吗？", "冷就抱抱我！"],
};

/** The goods that activates it. */
export const FIRST_COMPANION_CARD = itemOf(SkgmType.Card, FIRST_COMPANION.element);

export const COMPANIONS: readonly Companion[] = [
  FIRST_COMPANION,
  {
    element: Element.Ice,
    name: "雪团",
    quality: 4,
    tone: "cyan",
    creature: { ...sprite(0xf4fbff, "ears", 0x58b8f0), height: 90 },
    scale: 0.72,
    skill: { name: "冰笋破土", icon: "ice-spear", sound: "skill_frost", buff: SampleBuff.brittle },
    magic: "漫天飞雪",
    lines: ["好热，要化了…", "这叫毛茸茸！", "想吃年糕了。"],
  },
  {
    element: Element.Elect,
    name: "雷啾",
    quality: 5,
    tone: "violet",
    creature: sprite(0xffe066, "bolt", 0x9a62f0),
    scale: 0.68,
    skill: { name: "落雷啾啾", icon: "lightning-storm", sound: "skill_thunder" },
    magic: "雷鸣九霄",
    lines: ["别摸，有电！", "我是大鹏鸟！", "啾，打个嗝。"],
  },
  {
    element: Element.Poison,
    name: "莲宝",
    quality: 5,
    tone: "green",
    creature: sprite(0xc8f0d0, "lotus", 0xf584b8),
    scale: 0.68,
    skill: { name: "醉莲迷雾", icon: "lotus-flower", sound: "skill_frost", buff: SampleBuff.poisoned },
    magic: "步步生莲",
    lines: ["花有毒哦。", "想晒太阳～", "尝颗莲子吗？"],
  },
  {
    element: Element.Shadow,
    name: "墨麟",
    quality: 6,
    tone: 0x7a5ae0,
    creature: beast(0x54488c, {
      brushes: 1,
      mane: 0x7ae8ff,
      mark: 0x7ae8ff,
      pale: 0xc8bcf4,
      eyes: 0x3fd0e6,
      collar: 0xf3c654,
    }),
    scale: 1.1,
    skill: { name: "墨麟降世", icon: "moon", sound: "skill_thunder" },
    magic: "永夜吞星",
    lines: ["谁扰本座清梦？", "打完还要补觉。"],
  },
];
