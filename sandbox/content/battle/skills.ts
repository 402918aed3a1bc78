/*
 * Builds the skill rows, the upgrade rows and the icons from two lists. `INLAID` is the single
 * source for the player's skills: each entry yields ten skill rows, one upgrade track and one
 * icon, tied together by its family. Boss skills are written out as single rows and get no icon.
 * The references at the end name the icon and buffs that each row relies on.
 */
import { Element } from "@/battle/formulas/elements";
import { INLAID_SKILL_MAS_TYPE } from "@/battle/records/ActSkillInfo";
import { SkillType } from "@/battle/records/SkillType";
import { skillBuffIds, skillIdOf } from "@/battle/records/skillTables";
import type { SkillTemp } from "@/core/config/rows";
import { itemOf } from "../advance/shared/RowBook";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { toResource, toRow } from "../build/references";
import { upgradeTrack } from "../core/upgradeTrack";
import { BossSkill, InlaidSkill, RareSkill, SampleBuff } from "./sampleSkills";

const TOP_STAR = 10;
/**
 * Added per star on top of the first, always as a part of the one-star share, so growth is linear
 * and not compounded.
 */
const SHARE_PER_STAR = 0.1;

/** `share` is in per mille of a plain blow, at one star. */
const INLAID = [
  {
    family: InlaidSkill.flame,
    share: 1700,
    effect: "并使其灼烧3秒",
    art: skillIcon("fire-ray", "red"),
    row: { name: "烈焰斩", cd: 5, atkcount: 3, p1: Element.Burn, buff: `${SampleBuff.burning}`, modul: "skill_flame" },
  },
  {
    family: InlaidSkill.frost,
    share: 2000,
    effect: "并使其防御降低50%，持续3秒",
    art: skillIcon("ice-spear", "blue"),
    row: { name: "玄冰刺", cd: 7, atkcount: 3, p1: Element.Ice, buff: `${SampleBuff.brittle}`, modul: "skill_frost" },
  },
  {
    family: InlaidSkill.thunder,
    share: 2400,
    effect: "并有60%几率使其眩晕1.5秒",
    art: skillIcon("lightning-storm", "violet"),
    row: {
      name: "九天惊雷",
      cd: 9,
      atkcount: 4,
      p1: Element.Elect,
      buff: `${SampleBuff.shocked}`,
      modul: "skill_thunder",
    },
  },
  {
    family: InlaidSkill.swords,
    share: 3000,
    effect: "自身伤害提高15%，持续4秒",
    art: skillIcon("sword-array", "gold"),
    row: { name: "万剑归宗", cd: 12, atkcount: 6, buff: `${SampleBuff.swordHeart}`, modul: "skill_swords" },
  },
  {
    family: RareSkill.gale,
    share: 2300,
    effect: "暴击时令其命中、闪避与格挡减半，持续4秒",
    art: skillIcon("whirlwind", "jade"),
    row: { name: "罡风卷云", cd: 6, atkcount: 4, buff: `${SampleBuff.tossed}`, modul: "skill_frost" },
  },
  {
    family: RareSkill.venom,
    share: 2500,
    effect: "并使其中毒，毒至三重即会毒发，自身重伤时毒性更烈",
    art: skillIcon("poison-cloud", "green"),
    row: {
      name: "万毒蚀心",
      cd: 8,
      atkcount: 4,
      p1: Element.Poison,
      buff: [SampleBuff.seeping, SampleBuff.venomBurst, SampleBuff.desperate].join(),
      modul: "skill_flame",
    },
  },
  {
    family: RareSkill.golden,
    share: 3200,
    effect: "若有人生命不足三成，自身伤害提高30%，持续4秒",
    art: skillIcon("sunrise", "gold"),
    row: { name: "大日金光", cd: 10, atkcount: 5, buff: `${SampleBuff.sunlit}`, modul: "skill_thunder" },
  },
  {
    family: RareSkill.meteor,
    share: 3800,
    effect: "并使其眩晕1.5秒",
    art: skillIcon("burning-meteor", "violet"),
    row: { name: "陨星坠世", cd: 13, atkcount: 6, buff: `${SampleBuff.quaked}`, modul: "skill_thunder" },
  },
];

/**
 * Eight entries with ten stars each make 80 rows. `row` is spread first, so the computed fields
 * win over it. The ten rows of a skill share their icon and `sort`. In `desc`, `{p1}` has no
 * dollar sign and stays in the text as a placeholder, whereas the number of foes is filled in
 * here.
 */
const inlaidRows = INLAID.flatMap(({ family, share, effect, row }, index) =>
  Array.from({ length: TOP_STAR }, (_, starsAdded): SkillTemp => {
    // The flame skill has 1700 at one star and 1700 * 1.9 = 3230 at ten. Rounding keeps the value
    // whole, since multiples of 0.1 are inexact in floating point.
    const damagep1 = Math.round(share * (1 + starsAdded * SHARE_PER_STAR));
    return {
      ...row,
      id: skillIdOf(family, starsAdded + 1),
      mtype: SkillType.Inlaid,
      icon: family,
      sort: index + 1,
      damagep1,
      damagep2: 2,
      desc: `对至多${row.atkcount}个敌人造成{p1}%伤害，${effect}。`,
    };
  }),
);

/**
 * Position in `INLAID` gives the `sonType` and the item that pays, so thunder, the third entry,
 * has 3 for both and for its `sort`. Inserting an entry before others renumbers them; append new
 * ones instead. `skillid` is made with level 0, one below the first skill row, and the inner
 * `maxgrade` is the number of stars, not the single grade of the track.
 */
const books = INLAID.flatMap(({ family, row }, index) =>
  upgradeTrack({ masType: INLAID_SKILL_MAS_TYPE, sonType: index + 1, maxgrade: 1 }, () => ({
    name: row.name,
    icon: family,
    skillid: skillIdOf(family, 0),
    maxgrade: TOP_STAR,
    cost: String(itemOf(INLAID_SKILL_MAS_TYPE, index + 1)),
  })),
);

/**
 * The shared fields are added last and would override the same field in a row, so a boss skill
 * with its own `cd` or `atkcount` needs a change to the `map` as well. The ids are used as they
 * stand, without `skillIdOf`.
 */
const bossRows: SkillTemp[] = [
  { id: BossSkill.quake, name: "撼地重击", desc: "震晕目标。", damagep1: 1400, buff: `${SampleBuff.quaked}` },
  {
    id: BossSkill.venom,
    name: "蚀骨毒雾",
    desc: "使目标中毒。",
    damagep1: 1100,
    p1: Element.Poison,
    buff: `${SampleBuff.poisoned}`,
  },
  {
    id: BossSkill.breath,
    name: "焚天吐息",
    desc: "使目标灼烧。",
    damagep1: 1500,
    p1: Element.Burn,
    buff: `${SampleBuff.burning}`,
  },
  { id: BossSkill.meteor, name: "幽冥陨星", desc: "造成大量伤害。", damagep1: 2200, p1: Element.Shadow },
  { id: BossSkill.frost, name: "裂地冰棱", desc: "造成寒冰伤害。", damagep1: 1900, p1: Element.Ice },
  {
    id: BossSkill.thunder,
    name: "唤雨落雷",
    desc: "震晕目标。",
    damagep1: 1400,
    p1: Element.Elect,
    buff: `${SampleBuff.quaked}`,
  },
  { id: BossSkill.crescent, name: "赤焰裂空", desc: "造成火焰伤害。", damagep1: 2000, p1: Element.Burn },
  { id: BossSkill.needles, name: "万刃穿心", desc: "造成大量伤害。", damagep1: 2100 },
].map((row) => ({ ...row, mtype: SkillType.Boss, cd: 8, atkcount: 1 }));

/**
 * Used both for writing the icons and for referring to them, so the two paths can't drift apart.
 */
const iconFile = (icon: number) => `icons/skill/${icon}.png`;

export default defineContent({
  tables: { skilltemp: rowsBy("id", [...inlaidRows, ...bossRows]), upgradetemp: rowsBy("tid", books) },
  files: Object.fromEntries(INLAID.map(({ family, art }) => [iconFile(family), art])),
  references: {
    // Boss rows have no `icon`, so `undefined` is passed on for them instead of a path that no
    // file has.
    skilltemp: (row) => [
      toResource(row.icon && iconFile(row.icon)),
      ...skillBuffIds(row).map((id) => toRow("bufftemp", id)),
    ],
  },
});
