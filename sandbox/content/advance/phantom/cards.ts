/*
 * Turns six heroes into cards, skills, battle effects and animations. The entries list joins each
 * hero from HEROES with its record in PHANTOMS and gives it a skill family and a tone. The cards,
 * skills, icons and sheets are all mapped from that list, which keeps their ids and names in
 * agreement. cardSystemContent makes the base, and the default export adds the skill looks,
 * tables, skeletons and sheets.
 */
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { PhantomJump } from "@/advance/phantom/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import type { Tone } from "../../art/color";
import { skillIcon } from "../../art/recipes/skillIcon";
import { calledSkill } from "../../battle/calledSkill";
import { cuts } from "../../battle/effects/blades";
import { defineContent, rowsBy } from "../../build/defineContent";
import { atChapter } from "../../core/privilegeRows";
import { phantomColumns } from "../../warband/divine/legion";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { joinSheets } from "../../world/figureSheets";
import { CardKind } from "../shared/CardSystemRecipe";
import { cardSystemContent } from "../shared/cardSystemContent";
import { secretGodwareCard } from "../shared/godwareSource";
import type { PhantomAttr } from "./attributes";
import { heroBones } from "./heroBones";
import { HEROES, heroSheets, heroStill } from "./heroes";

/** The son type of the one whom only the sky palace's godware calls. */
export const GODWARE_PHANTOM = 5;
/** The son type of the one whom only the end of the blessing calls. */
export const SECRET_PHANTOM = 6;

interface Phantom {
  name: string;
  quality: number;
  /** Where it is found, unless by the blessing, and its kind. */
  origin?: { source: string; foundAt: string; row: Partial<UpgradeTemp> };
  /**
   * The text and the numbers are written separately and must be kept in step. Time counts
   * milliseconds, so 2000 reads as 2 seconds, and henshin_dmgup counts tenths of a percent, so 100
   * reads as 10%.
   */
  special: [desc: string, attrs: Partial<Record<PhantomAttr, number>>];
  skill: { name: string; icon: string; share: number; show: SkillShow };
}

/**
 * The defaults come first, so a show that names its own action, atktype or atkrange overrides
 * them.
 */
const area = (show: SkillShow): SkillShow => ({ action: "aII", atktype: "bruise", atkrange: 300, ...show });

/**
 * The Record type asks for one entry per hero, so a hero added to HEROES without a record here
 * does not compile. The order of this table has no effect, as the entries below follow HEROES.
 */
const PHANTOMS: Record<keyof typeof HEROES, Phantom> = {
  7911: {
    name: "炎阳战神",
    quality: 4,
    special: ["烈日当空，变身充能+1", { henshin_charge: 1 }],
    skill: {
      name: "焚天一斩",
      icon: "fire-ray",
      share: 2600,
      show: {
        action: "aII",
        atktype: "shoot",
        attack: "skill_flame",
        bruise: "hit_flame",
        bruiseDelay: 260,
        atkrange: 260,
      },
    },
  },
  7912: {
    name: "太阴玄女",
    quality: 5,
    special: ["月华加身，变身时间+2秒", { henshin_time: 2000 }],
    skill: {
      name: "霜月寒天",
      icon: "ice-spear",
      share: 2900,
      show: {
        action: "aI",
        atktype: "impale",
        attack: "skill_frost",
        bruise: "hit_frost",
        bruiseDelay: 260,
        atkrange: 300,
      },
    },
  },
  7913: {
    name: "九幽冥帝",
    quality: 6,
    special: ["幽冥附体，变身伤害+10%", { henshin_dmgup: 100 }],
    skill: {
      name: "万鬼夜行",
      icon: "lightning-storm",
      share: 3300,
      show: area({ cast: "cast_thunder", attack: "skill_thunder", bruise: "hit_thunder", bruiseDelay: 280 }),
    },
  },
  7914: {
    name: "混元天尊",
    quality: 7,
    special: ["八臂通天，变身充能+3", { henshin_charge: 3 }],
    skill: {
      name: "八荒剑狱",
      icon: "sword-array",
      share: 3800,
      show: area({ cast: "cast_swords", attack: "skill_swords", bruise: "hit_spark", bruiseDelay: 320 }),
    },
  },
  7915: {
    name: "御天帝君",
    quality: 8,
    origin: secretGodwareCard,
    special: ["御天而行，变身时间+3秒", { henshin_time: 3000 }],
    skill: {
      name: "九天星落",
      icon: "star-swirl",
      share: 4000,
      show: area({ cast: "cast_thunder", attack: "skill_frost", bruise: "hit_frost", bruiseDelay: 280 }),
    },
  },
  7916: {
    name: "鸿蒙道祖",
    quality: 9,
    origin: { source: "祈福圆满", foundAt: String(PhantomJump.bless), row: { p4: CardKind.Exclusive } },
    special: ["鸿蒙初辟，变身伤害+20%", { henshin_dmgup: 200 }],
    skill: {
      name: "开天辟地",
      icon: "galaxy",
      share: 4600,
      show: area({ cast: "cast_swords", attack: "skill_thunder", bruise: "hit_thunder", bruiseDelay: 300 }),
    },
  },
};

/** From this quality on, screens show a skeletal model. */
const LIVING_QUALITY = 7;

const entries = Object.entries(HEROES).map(([model, hero], index) => {
  // Object.entries gives the keys as strings, hence the Number. Whole-number keys come in
  // ascending order, so 7911 is card 1, and 7915 and 7916 are 5 and 6, as GODWARE_PHANTOM and
  // SECRET_PHANTOM expect. A new hero with a lower number would shift the cards after it, and
  // their skill families with them.
  const phantom = PHANTOMS[Number(model) as keyof typeof HEROES];
  return { model, hero, phantom, family: SkillType.PhantomCard * 1000 + index + 1, tone: hero.tone as Tone };
});

/**
 * An origin's row is spread first, so the fields after it win over any of the same name. The names
 * in p6 and p7 must equal those given to effectSheets at the end, and skillid must equal the id in
 * skills. Below quality 7, p1 is undefined; from 7 on it is 1 and the model gets a skeleton as
 * well.
 */
const content = cardSystemContent(phantomSystem, {
  name: "幻神",
  art: ["general-helmet", "orange"],
  mood: "inferno",
  // 神 stands for a quality.
  mark: "幻",
  opens: atChapter(5),
  gradeLink: PhantomJump.grade,
  cardsLink: PhantomJump.cards,
  foundAt: [PhantomJump.bless, SourceJump.Road].join(),
  food: { name: "神魂碎片", art: ["crystal-cluster", "orange"] },
  cards: entries.map(({ model, hero, phantom, family, tone }, index) => ({
    name: phantom.name,
    quality: phantom.quality,
    special: phantom.special,
    model,
    art: [heroStill(hero), tone],
    source: phantom.origin?.source ?? "神魔祈福",
    foundAt: phantom.origin?.foundAt,
    row: {
      ...phantom.origin?.row,
      p1: phantom.quality >= LIVING_QUALITY ? 1 : undefined,
      skillid: skillIdOf(family, 1),
      p6: `phd_cut_${model}`,
      p7: `phd_cuts_${model}`,
      ...phantomColumns(index + 1, phantom.quality),
    },
  })),
  talents: [
    {
      name: "神威",
      art: ["crown", "gold"],
      desc: "化身之时，威压四方。",
      attrs: { henshin_atk: 300, henshin_dam: 200, henshin_dmgup: 50 },
    },
    {
      name: "不灭",
      art: ["shield-reflect", "blue"],
      desc: "神魂不灭，化身更久。",
      attrs: { henshin_time: 1000, henshin_dmgdown: 60, hp: 1500 },
    },
    { name: "聚魂", art: ["spark-spirit", "violet"], desc: "杀敌聚魂，更快化身。", attrs: { henshin_charge: 1 } },
  ],
});

/**
 * The icon column holds the family number, and the picture is filed below under the path that
 * IconManager gives for that number. The share counts tenths of a percent: 2600 is shown as 260%.
 */
const skills = entries.map(({ family, phantom: { skill } }) => ({
  id: skillIdOf(family, 1),
  name: skill.name,
  mtype: SkillType.PhantomCard,
  icon: family,
  cd: 6,
  atkcount: 6,
  damagep1: skill.share,
  desc: `化身期间施放，对至多6个敌人造成${skill.share / 10}%伤害。`,
}));

/** Those whose wings would reach beyond their place in a profile. */
const winged = entries.flatMap(({ hero }, index) => ("wings" in hero ? index + 1 : []));

/**
 * Uses the same family as the skill rows, so that a skill and its look share one number.
 */
const looks = entries.map(({ family, tone, phantom: { skill } }) =>
  calledSkill(family, skill.name, [skill.icon, tone], skill.show),
);

/**
 * PHD_INFO_POS joins pairs of card number and 500: if cards 3 and 5 had wings, it would read
 * 3,500|5,500. MORPH and its two attacks are fixed text that relies on model 7911 and its two cut
 * sheets being among the animations. The quality test appears both for the skeletons and in the
 * flag for heroSheets, so both must go on using LIVING_QUALITY.
 */
export default defineContent(content, ...looks, {
  texts: { [phantomSystem.texts.attrTitle]: "幻神属性" },
  json: {
    output: {
      [PhantomJump.grade]: "幻神进阶",
      [PhantomJump.cards]: "幻神图鉴",
      [PhantomJump.parts]: "幻神魄器",
      [PhantomJump.skills]: "幻神神通",
      [PhantomJump.bless]: "神魔祈福",
    },
  },
  tables: { skilltemp: rowsBy("id", skills) },
  files: Object.fromEntries(
    entries.map(({ family, phantom, tone }) => [
      IconManager.getSkillIconByIcon(family),
      skillIcon(phantom.skill.icon, tone),
    ]),
  ),
  config: { PHD_INFO_POS: winged.map((type) => [type, 500].join()).join("|") },
  staticData: {
    MORPH: "7911",
    MORPH_ATK_I: "phd_cut_7911",
    MORPH_ATK_II: "phd_cuts_7911",
  },
  skeletons: Object.fromEntries(
    entries
      .filter(({ phantom }) => phantom.quality >= LIVING_QUALITY)
      .map(({ model, hero }) => [IconManager.getBonesByName(model), heroBones(hero)]),
  ),
  animations: joinSheets(
    ...entries.flatMap(({ model, hero, tone, phantom }) => [
      heroSheets(model, hero, phantom.quality < LIVING_QUALITY),
      effectSheets({ [`phd_cut_${model}`]: cuts(tone, 1), [`phd_cuts_${model}`]: cuts(tone, 1, -1) }),
    ]),
  ),
});
