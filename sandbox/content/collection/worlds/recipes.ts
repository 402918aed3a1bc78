/*
 * Holds the worlds as plain data: what each is called, what its parts give and how they look. The
 * content builder of the worlds turns each recipe into upgrade tracks, goods and drops, and the
 * screens take the names and sayings. Attributes and texts belong together, since a placeholder in
 * a text is filled from the attributes of the same part. Lists are read by position, so their
 * order decides the numbers under which parts are filed.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { Emblem, Named } from "../../advance/shared/CardSystemRecipe";
import type { Tone } from "../../art/color";
import { ALBUM_CHAPTER } from "../album/chapters";
import { MASTER_FIGURES } from "./figures";

/**
 * A part becomes one upgrade track. Its attrs are figures for a single grade, which the text
 * multiplies: atk 60 reads as 180 at grade 3. A placeholder whose key is not in attrs shows 0.
 * Without words the track gets no skill row.
 */
interface Part extends Named {
  attrs: AttrValues;
  /** Of a skill, what it does at a grade: each `{attribute}` stands for its figure. */
  words?: string;
}

export interface WorldRecipe {
  /**
   * Shown as the title and woven into goods texts; its first character also marks the goods icons.
   */
  name: string;
  /**
   * The world's own track. Its name begins the names of the goods and is lettered as a picture.
   * Its desc is passed on as it stands, with {p1} to {p3} unfilled, unlike the words of other
   * parts.
   */
  skill: Part & { desc: string };
  /**
   * Colours what has no tone of its own: goods icons, the points and their line, the refining and
   * the stars. Other parts carry a tone in art.
   */
  tone: Tone;
  /**
   * Goes to the goods and most tracks, and scales what surplus goods yield: quality 7 gives seven
   * times COINS_PER_QUALITY.
   */
  quality: number;
  /** The chapter from which on monsters leave what the world needs. */
  chapter: number;
  /** What each further step adds. */
  step: AttrValues;
  /**
   * One track under its own master type, with the points as its parts.
   */
  sword: Part;
  /**
   * The position gives the son type, and also the numbers of the skill's three stars: the third
   * skill has stars 30, 31 and 32. Masters are matched by the same position, and a skill without
   * one shows the ruler.
   */
  skills: readonly Part[];
  /** The models of those who teach the skills, where it is not the ruler. */
  masters?: readonly string[];
  /**
   * The position gives the son type; one kind of food raises them all.
   */
  animals: readonly Part[];
  /**
   * The track that the animals lead to; it names their master type as its parts.
   */
  suit: Part;
  /** What the world says when it reaches a step. */
  words: readonly string[];
}

/**
 * The key is also a master type, and the next six numbers go to the parts: 277 takes 278 to 283,
 * so the next world can start at 284 at the earliest. An entry whose key is not in WORLDS yields
 * no tracks.
 */
export const WORLD_RECIPES: Readonly<Record<number, WorldRecipe>> = {
  277: {
    name: "弑神秘境",
    skill: {
      name: "弑神",
      art: ["star-lord", "jade"],
      desc: "攻击有{p1}几率弑神，造成双倍伤害，伤害再提高{p2}，并附加{p3}点伤害。",
      attrs: { godslay_chance: 30, godslay_dmgup: 50, godslay_dam: 400 },
    },
    tone: "jade",
    quality: 7,
    chapter: ALBUM_CHAPTER,
    step: { godslay_chance: 5, godslay_dmgup: 20, godslay_dam: 200 },
    sword: {
      name: "弑神剑诀",
      art: ["energy-sword", "cyan"],
      attrs: { atk: 120, godslay_dmgup: 10 },
      words: "剑诀贯体，攻击提高{atk}点；弑神之时剑威更盛，伤害再提高{godslay_dmgup}。",
    },
    masters: MASTER_FIGURES,
    skills: [
      {
        name: "破天式",
        art: ["sun-spear", "gold"],
        attrs: { atk: 60, godslay_dam: 60 },
        words: "一戟破天：攻击提高{atk}点，弑神时多造成{godslay_dam}点伤害。",
      },
      {
        name: "裂魂式",
        art: ["crystal-eye", "violet"],
        attrs: { hp: 1200, godslay_dmgup: 4 },
        words: "剑意裂魂：生命提高{hp}点，弑神造成的伤害提高{godslay_dmgup}。",
      },
      {
        name: "归墟式",
        art: ["evil-moon", "blue"],
        attrs: { def: 40, godslay_dam: 60 },
        words: "万法归墟：防御提高{def}点，弑神时多造成{godslay_dam}点伤害。",
      },
      {
        name: "弑神式",
        art: ["falling-star", "red"],
        attrs: { godslay_chance: 2 },
        words: "神亦可诛：每次攻击的弑神几率提高{godslay_chance}。",
      },
    ],
    animals: [
      { name: "青龙", art: ["dragon-head", "cyan"], attrs: { atk: 40 } },
      { name: "白虎", art: ["tiger-head", "silver"], attrs: { def: 30 } },
      { name: "玄武", art: ["turtle-shell", "blue"], attrs: { hp: 1000 } },
    ],
    suit: { name: "三灵护体", art: ["dragon-spiral", "jade"], attrs: { hp: 3000, atk: 100, godslay_dam: 100 } },
    words: ["神威渐醒，诸天震动。", "此境之中，神亦可诛。", "再进一步，便是天外。"],
  },
  284: {
    name: "战神秘境",
    skill: {
      name: "战神",
      art: ["general-helmet", "red"],
      desc: "攻击有{p1}几率化身战神，追加一击，造成{p2}至{p3}的伤害。",
      attrs: { wargod_chance: 30, wargod_dmgbtn: 300, wargod_dmgtop: 900 },
    },
    tone: "red",
    quality: 8,
    chapter: 27,
    step: { wargod_chance: 5, wargod_dmgbtn: 20, wargod_dmgtop: 60 },
    sword: {
      name: "战神剑魄",
      art: ["winged-sword", "orange"],
      attrs: { atk: 140, wargod_dmgup: 4, wargod_dmgtop: 10 },
    },
    skills: [
      {
        name: "破军",
        art: ["trident", "red"],
        attrs: { atk: 80, wargod_dmgbtn: 5 },
        words: "破阵斩将：攻击提高{atk}点，化身战神时最低伤害提高{wargod_dmgbtn}。",
      },
      {
        name: "擂鼓",
        art: ["drum", "orange"],
        attrs: { hp: 1600, wargod_dmgtop: 10 },
        words: "鼓声催战：生命提高{hp}点，化身战神时最高伤害提高{wargod_dmgtop}。",
      },
      {
        name: "不败",
        art: ["crown", "gold"],
        attrs: { wargod_chance: 2 },
        words: "百战不殆：每次攻击化身战神的几率提高{wargod_chance}。",
      },
    ],
    animals: [
      { name: "苍狼", art: ["wolf-head", "silver"], attrs: { atk: 50 } },
      { name: "雄狮", art: ["lion", "gold"], attrs: { hp: 1200 } },
      { name: "蛮牛", art: ["bull", "bronze"], attrs: { def: 40 } },
    ],
    suit: {
      name: "万兽战铠",
      art: ["general-armor", "red"],
      attrs: { hp: 3600, def: 80, wargod_dam: 100, wargod_dmgbtn: 20 },
    },
    words: ["鼓声不息，战意不灭。", "血染征袍，方为战神。", "千军万马，我自往矣。"],
  },
  291: {
    name: "花果秘境",
    skill: {
      name: "重击",
      art: ["bo", "gold"],
      desc: "攻击有{p1}几率当头一棒，追加一击，伤害提高{p2}，并附加{p3}点伤害。",
      attrs: { cudgel_chance: 30, cudgel_dmgup: 50, cudgel_dam: 400 },
    },
    tone: "gold",
    quality: 9,
    chapter: 31,
    step: { cudgel_chance: 5, cudgel_dmgup: 20, cudgel_dam: 200 },
    sword: { name: "通天剑心", art: ["sword-array", "gold"], attrs: { atk: 160, cudgel_dmgup: 10 } },
    skills: [
      {
        name: "腾云",
        art: ["sun-cloud", "cyan"],
        attrs: { dodge: 60, cudgel_dam: 80 },
        words: "筋斗云起：闪避提高{dodge}点，当头一棒多造成{cudgel_dam}点伤害。",
      },
      {
        name: "火眼",
        art: ["burning-eye", "orange"],
        attrs: { hit: 60, cudgel_dmgup: 4 },
        words: "火眼金睛：命中提高{hit}点，当头一棒造成的伤害提高{cudgel_dmgup}。",
      },
      {
        name: "定海",
        art: ["waterfall", "blue"],
        attrs: { cudgel_chance: 2 },
        words: "定海神针：每次攻击当头一棒的几率提高{cudgel_chance}。",
      },
    ],
    animals: [
      { name: "灵明石猴", art: ["monkey", "gold"], attrs: { atk: 60 }, words: "通变化，识天时：攻击提高{atk}点。" },
      { name: "通臂猿猴", art: ["gorilla", "silver"], attrs: { hp: 1400 }, words: "拿日月，缩千山：生命提高{hp}点。" },
      {
        name: "六耳猕猴",
        art: ["monkey", "bronze"],
        attrs: { def: 50 },
        words: "善聆音，能察理：防御提高{def}点。",
      },
    ],
    suit: {
      name: "齐天战意",
      art: ["monkey", "gold"],
      attrs: { hp: 4200, atk: 120, cudgel_dam: 120 },
      words: "灵猴归心，战意齐天：生命提高{hp}点，攻击提高{atk}点，当头一棒多造成{cudgel_dam}点伤害。",
    },
    words: ["花果山上，又添一岁春秋。", "这一棒，可定四海。", "俺老孙来也！"],
  },
};

/** The stars of every skill, with the grades that light them. */
export const SKILL_STARS: readonly { name: string; art: Emblem[0]; grade: number; attrs: AttrValues }[] = [
  { name: "小成", art: "flat-star", grade: 3, attrs: { hp: 2000 } },
  { name: "大成", art: "flower-star", grade: 6, attrs: { hp: 3000, atk: 150 } },
  { name: "圆满", art: "falling-star", grade: 10, attrs: { hp: 5000, atk: 250, def: 125 } },
];
