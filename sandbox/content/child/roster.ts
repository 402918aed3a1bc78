/*
 * Lists the children and the skills they can have, as plain data for the content that turns them
 * into cards, rows and sheets. The two lists are joined by number: a child names its skills by
 * their place in CHILD_SKILLS, counted from 1. Both lists are therefore ordered, and a new entry
 * belongs at the end unless everything that counts along is changed too.
 */
import type { Tone } from "@sandbox/content/art/color";
import type { Creature } from "@sandbox/content/world/creatures/motion";
import { BirthKind } from "@/child/model/protocol";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { Emblem, Named } from "../advance/shared/CardSystemRecipe";
import { childDoll } from "./looks/childDoll";

interface ChildRecipe {
  name: string;
  quality: number;
  tone: Tone;
  /**
   * Built once when the module loads. The card's picture and the sheets for map and screen all
   * draw from this one creature.
   */
  doll: Creature;
  /** The kind of birth that brings it; none for one that a godware brings. */
  born?: BirthKind;
  /** Its skills by number, each with the star that unlocks it. */
  skills: readonly (readonly [skill: number, star: number])[];
}

/**
 * The place in this list becomes the child's sort and its model name, child1 for the first, and
 * the first three are pictured on the icon of the joint skill. As an example of skills, the first
 * child has [1, 1] and [2, 3]: the first skill from star 1 and the second from star 3. Numbers
 * must stay within 1 and the length of CHILD_SKILLS, now 8. Children may share a skill.
 */
export const CHILDREN: readonly ChildRecipe[] = [
  {
    name: "阿福",
    quality: 4,
    tone: "red",
    doll: childDoll({ hair: "tuft", hairColor: 0x3a2c34, robe: 0xe2583c, trim: 0xffd35c, eyes: 0x8a4a2a }),
    born: BirthKind.Normal,
    skills: [
      [1, 1],
      [2, 3],
    ],
  },
  {
    name: "小荷",
    quality: 4,
    tone: "green",
    doll: childDoll({ hair: "buns", hairColor: 0x2f4038, robe: 0x7fcf9a, trim: 0xff8fb8, eyes: 0x3a9a6a }),
    born: BirthKind.Normal,
    skills: [
      [3, 1],
      [1, 3],
    ],
  },
  {
    name: "云舟",
    quality: 5,
    tone: "blue",
    doll: childDoll({ hair: "ponytail", hairColor: 0x2c3658, robe: 0x6fa8ec, trim: 0xffffff, eyes: 0x3a6fd0 }),
    born: BirthKind.Normal,
    skills: [
      [2, 1],
      [4, 2],
      [5, 4],
    ],
  },
  {
    name: "月汐",
    quality: 5,
    tone: "violet",
    doll: childDoll({ hair: "loose", hairColor: 0xcfd6f4, robe: 0x9a86e0, trim: 0xffe9a0, eyes: 0x7a5ae0 }),
    born: BirthKind.Senior,
    skills: [
      [3, 1],
      [5, 2],
      [6, 4],
    ],
  },
  {
    name: "锦鲤",
    quality: 6,
    tone: "orange",
    doll: childDoll({ hair: "braids", hairColor: 0x5a2a2a, robe: 0xffa860, trim: 0xe23c4c, eyes: 0xd0602a }),
    born: BirthKind.Senior,
    skills: [
      [1, 1],
      [4, 2],
      [6, 3],
      [7, 5],
    ],
  },
  {
    name: "玄麟",
    quality: 7,
    tone: "gold",
    doll: childDoll({ hair: "horns", hairColor: 0x24303c, robe: 0x2f5a78, trim: 0xf3c654, eyes: 0xe0a02a }),
    born: BirthKind.Senior,
    skills: [
      [2, 1],
      [5, 2],
      [7, 3],
      [8, 5],
    ],
  },
  {
    name: "伏魔童子",
    quality: 8,
    tone: "cyan",
    doll: childDoll({ hair: "ponytail", hairColor: 0xf4f8ff, robe: 0x2c6ca8, trim: 0xffd86a, eyes: 0x3f8cf0 }),
    skills: [
      [5, 1],
      [7, 1],
      [8, 1],
    ],
  },
];

/**
 * A skill has one grade, so one set of attributes is all it needs. Its number is not written down
 * here, as it follows from the place in the list.
 */
interface ChildSkillRecipe extends Named {
  art: Emblem;
  desc: string;
  attrs: AttrValues;
}

/** In the order of their numbers. */
export const CHILD_SKILLS: readonly ChildSkillRecipe[] = [
  { name: "撒欢", art: ["sprint", "orange"], desc: "满院子疯跑，脚下生风。", attrs: { dodge: 60 } },
  {
    name: "弹弓",
    art: ["slingshot", "red"],
    desc: "百步之外，弹无虚发。",
    attrs: { hit: 80, comb_crit: 60, comb_critdam: 60 },
  },
  { name: "撒娇", art: ["heart-wings", "pink"], desc: "谁也舍不得让他受伤。", attrs: { hp: 1500 } },
  { name: "捉迷藏", art: ["hidden", "blue"], desc: "一眨眼便不见了踪影。", attrs: { dodge: 120 } },
  {
    name: "小拳头",
    art: ["punch", "orange"],
    desc: "拳头虽小，劲头不小。",
    attrs: { atk: 140, comb_dmg: 200, comb_dmgup: 120 },
  },
  {
    name: "护身符",
    art: ["rune-stone", "cyan"],
    desc: "爹娘缝的护身符，百邪不侵。",
    attrs: { def: 160, comb_dmgreduce: 200, comb_dmgdown: 60 },
  },
  { name: "灵气满满", art: ["sparkles", "gold"], desc: "天生灵骨，吐纳自成。", attrs: { hp: 4000, atk: 120 } },
  { name: "麒麟降世", art: ["dragon-head", "gold"], desc: "祥瑞相随，万邪退避。", attrs: { atk: 260, crit: 160 } },
];
