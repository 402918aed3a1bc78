/**
 * Rows of the tables that `TemplateManager` has a getter for. The feature that owns a table adds the columns that
 * only it reads: `declare module "@/core/config/rows" { interface SkillTemp { atkcount: number } }`.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";

/** A column whose meaning, and so whose form, depends on the kind of row. */
export type Param = number | string;

export interface GoodsTemp {
  tid: number;
  name: string;
  qua: number;
  /** The bag in which goods of this id lie; 0 for what stands for a whole kind, and is never held itself. */
  nbtype: number;
  icon: number;
  desc: string;
  /** The growth entry that the goods stands for: keys of the upgrade table, not digits of the goods id. */
  masttype?: number;
  sontype?: number;
  /** Player level needed to wear or use it. */
  needgrade?: number;
  /** Rebirth grade needed to wear it. */
  step?: number;
  /** 1 when it can be decomposed. */
  resolve?: number;
  /** Go-to links shown as where-to-get rows; `outsrc` holds plain rows for goods without links. */
  jumpid?: string;
  outsrc?: string;
  /** A go-to link that the use button follows in place of using the goods. */
  fucjumpid?: number;
  sellgold?: number;
  showtips?: number;
  /** What spending one earns in a spending race. */
  score?: number;
  p1?: number;
  p2?: number;
  p3?: number;
  p4?: number;
  p5?: Param;
  p6?: number;
  /** Appearance cards: avatar code, model, son type. */
  p7?: string;
  p8?: number;
  /** Boxes: preview keys of the fixed and of the random rewards. */
  p9?: Param;
  p10?: Param;
}

export interface AttributeTemp extends AttrValues {
  /** The power that the record is worth. */
  attrcap?: number;
  p1?: number;
  quality?: number;
  desc?: string;
  /** For a record that counts once for each point of a growth counter: the counter's type, and the most that count. */
  calctype?: number;
  calcmax?: number;
  /** The star of its card from which it works. */
  calcstar?: number;
}

/** What a random card may carry. */
export interface AffixTemp {
  id: number;
  /** 1 for a skill. */
  p3?: number;
  /** Its words at a grade are those of the skill of this id plus the grade. */
  skillId?: number;
  /** The record of its first grade. */
  attrId: number;
  icon: number;
}

/** One grade of one item of a growth system. The grade is `tid` modulo 10,000. */
export interface UpgradeTemp {
  tid: number;
  masType: number;
  sonType: number;
  maxgrade: number;
  name?: string;
  desc?: string;
  qua?: number;
  /** A goods id, or a goods id and a count. */
  cost?: string;
  cost2?: string;
  attrid?: number;
  attrid2?: number;
  attrext?: number;
  skillid?: number;
  star?: number;
  icon?: number;
  modulstr?: string;
  sort?: number;
  hide?: number;
  needgrade?: number;
  /** The total experience at which this grade begins. */
  needgp?: number;
  fp?: Param;
  p1?: Param;
  p2?: Param;
  p3?: Param;
  p4?: Param;
  p5?: Param;
  p6?: Param;
  p7?: Param;
  p8?: Param;
  p9?: Param;
  p10?: Param;
}

export interface GiftPackTemp {
  tid: number;
  mastype: number;
  sontype: number;
  buytype?: number;
  price?: number;
  /** A condition: its type and its value. */
  p4?: string;
  /** Up to four conditions under which the pack is offered. */
  type1?: number;
  value1?: number;
  type2?: number;
  value2?: number;
  type3?: number;
  value3?: number;
  type4?: number;
  value4?: number;
}

export interface SkillTemp {
  id: number;
  name: string;
}

export interface BuffTemp {
  id: number;
}

export interface LuckTemplate {
  cost1?: string;
  cost2?: string;
}

export interface TriggerEventTemp {
  id: number;
}

export interface TriggerConditionTemp {
  ctype: number;
  cvalue: number;
  desc: string;
}

export interface AppellTemp {
  tid: number;
  name?: string;
  quality?: number;
  /** 1 for a title that is an animation. */
  animated?: number;
  /** The goods that grant it. */
  p5?: string;
  /** 1 for a title that chat lines leave out of the sender's name. */
  ischathide?: number;
  /** The badge that it has in the chat; none when absent. */
  exticon?: number;
}

export interface ForgeTemp {
  nmat: number;
}

export interface SwitchTemp {
  name?: string;
  /** A chapter or a super-VIP level, depending on the switch. */
  grade?: number;
  /** The server starts with the function disabled. */
  disabled?: boolean;
  /** The function has an unveil although it has no open condition. */
  unveil?: boolean;
}

/** Up to three conditions that must all be reached, and what reaching them grants. */
export interface PrivilegeTemp {
  id: number;
  masterType: number;
  sonType: number;
  condictionType?: number;
  condictionValue?: number;
  condictionType1?: number;
  condictionValue1?: number;
  condictionType2?: number;
  condictionValue2?: number;
  /** A ready text of the conditions. */
  desc?: string;
  reward?: number;
  p1?: Param;
  p2?: Param;
  p3?: Param;
  p4?: Param;
  p5?: Param;
}

export interface TaskTemp {
  tid: number;
  /** The list that it belongs to, and the kind of its condition. */
  tt: number;
  type: number;
  /** The progress that completes it. */
  mv: number;
  /** What the condition is about, such as a boss or a goods id. */
  tar?: number;
  tar2?: number;
  /** Of the tasks of one group, only the nearest unfinished one is listed. */
  gpid?: number;
  sort?: number;
  /** Its go-to link. */
  jid?: number | string;
  tit?: string;
  de?: string;
  /** A goods text. */
  reward?: string;
  /**
   * For a main task: its chapter, the tasks before it there (`p1`) and the tasks before the boss (`p2`). One of the gods
   * plane earns the score `p1`, and an achievement that has it announces itself.
   */
  chapter?: number;
  p1?: number;
  p2?: number;
  p3?: number | string;
}

export interface ExploreTaskTemp {
  desc?: string;
}

export interface ShareTaskTemp {
  desc?: string;
}

export interface AuctionTemp {
  tid: number;
  /** The goods of the lot, and how many. */
  item: number;
  count: number;
  /** The first price, and by how much each bid raises it. */
  price: number;
  ap: number;
}
