/*
 * Turns a list of ten secret arts into upgrade rows, passive skills, star goods and pictures, and
 * hands them over as one piece of content. A single loop feeds the shared SkillBook, and the place
 * of an art in the list gives the numbers that tie its row, skill, item and card together. Badges
 * and cards are drawn apart from the book but follow the same numbering, so that the rows can
 * point at them.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import type { AttributeTemp } from "@/core/config/rows";
import { SecretTab, SkillJump, SkillSwitch, secretJump } from "@/cultivation/skills/protocol";
import { getMiShuCard, getMiShuJobIcon, getSealedboosSkillAttrIcon, MiShuEffect } from "@/cultivation/skills/skillArt";
import { FIND_FAIRY_JUMP } from "@/fairy/finding/protocol";
import { itemOf } from "../../advance/shared/RowBook";
import { shades, type Tone } from "../../art/color";
import { animate, swell } from "../../art/effects/animate";
import { aura } from "../../art/effects/aura";
import { halo } from "../../art/gradients";
import { glint } from "../../art/ornaments";
import { textBadge } from "../../art/recipes/badge";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { ellipse, times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { motes } from "../../widgets/effects/lights";
import { SkillChapter } from "../skillLoot";
import { type Art, SkillBook, TOP_STAR } from "./SkillBook";

const SecretClass = { Arms: 1, Spirit: 2, Body: 3 } as const;
/**
 * Keyed by the numbers that the rows carry in p3, so a new class needs an entry here to get an
 * icon.
 */
const CLASS_BADGES: Record<number, [word: string, tone: Tone]> = {
  [SecretClass.Arms]: ["武", "red"],
  [SecretClass.Spirit]: ["灵", "violet"],
  [SecretClass.Body]: ["体", "jade"],
};
/**
 * The order is part of the data: the place of a word plus one goes into p2 and into the key of its
 * icon. 命中 stands second, so an art about it has p2 = 2.
 */
const ATTRIBUTE_BADGES: [word: string, tone: Tone][] = [
  ["攻击", "orange"],
  ["命中", "gold"],
  ["暴击", "red"],
  ["神力", "violet"],
  ["防御", "blue"],
  ["生命", "green"],
  ["闪避", "cyan"],
];

interface SecretArt {
  name: string;
  tab: number;
  kind: number;
  art: Art;
  /** One of the badges. */
  about: string;
  /**
   * The art's own attributes, stored in a record apart from the share that its effect adds per
   * star.
   */
  attrs: AttributeTemp;
  /** What its skill does, and the share per star in per mille. */
  effect: [words: string, key: AttrKey, perStar: number];
  /**
   * Set on two arts, whose quality it also raises from 4 to 6.
   */
  hide?: number;
}

const { Attack, Guard, Generals } = SecretTab;
const { Arms, Spirit, Body } = SecretClass;
/**
 * Append new arts at the end. The place in this list becomes sonType and with it decides the skill
 * family, the item and the card, so an insertion would renumber the arts behind it.
 */
const SECRETS: SecretArt[] = [
  {
    name: "破军诀",
    tab: Attack,
    kind: Arms,
    art: ["sword-clash", "red"],
    about: "攻击",
    attrs: { atk: 60 },
    effect: ["攻势如潮，对首领伤害+{}%", "boss_dmg_atk", 5],
  },
  {
    name: "天眼通",
    tab: Attack,
    kind: Spirit,
    art: ["third-eye", "violet"],
    about: "命中",
    attrs: { hit: 60, atk: 20 },
    effect: ["洞察先机，技能伤害+{}%", "spelldmgup", 4],
  },
  {
    name: "裂风爪",
    tab: Attack,
    kind: Body,
    art: ["triple-claws", "orange"],
    about: "暴击",
    attrs: { crit: 60, atk: 20 },
    effect: ["直取要害，暴击伤害+{}%", "crit_dmgup", 8],
  },
  {
    name: "弑神印",
    tab: Attack,
    kind: Spirit,
    art: ["hand-of-god", "gold"],
    about: "神力",
    attrs: { atk: 90, god_force: 3 },
    effect: ["引动神力，造成的伤害+{}%", "dmgup", 5],
    hide: 1,
  },
  {
    name: "金钟罩",
    tab: Guard,
    kind: Arms,
    art: ["general-armor", "gold"],
    about: "防御",
    attrs: { def: 50 },
    effect: ["刀枪不入，所受伤害-{}%", "dmgresistup", 3],
  },
  {
    name: "龟息功",
    tab: Guard,
    kind: Body,
    art: ["jade-vase", "jade"],
    about: "生命",
    attrs: { hp: 1200 },
    effect: ["生机绵长，对战中所受伤害-{}%", "pvp_dmgres", 5],
  },
  {
    name: "月影步",
    tab: Guard,
    kind: Spirit,
    art: ["moon-orbit", "blue"],
    about: "闪避",
    attrs: { dodge: 60, hp: 300 },
    effect: ["身如鬼魅，所受技能伤害-{}%", "spellresistup", 4],
  },
  {
    name: "不灭体",
    tab: Guard,
    kind: Body,
    art: ["star-lord", "pink"],
    about: "神力",
    attrs: { hp: 1600, god_force: 3 },
    effect: ["万劫不坏，所受伤害-{}%", "dmgresistup", 5],
    hide: 1,
  },
  {
    name: "天兵阵",
    tab: Generals,
    kind: Arms,
    art: ["rally-the-troops", "cyan"],
    about: "攻击",
    attrs: { atk: 120, hp: 800 },
    effect: ["八方天兵，听我号令，式神伤害+{}%", "all_shikigamidmgup", 10],
  },
  {
    name: "神将铠",
    tab: Generals,
    kind: Body,
    art: ["lamellar", "gold"],
    about: "防御",
    attrs: { def: 120, hp: 1200 },
    effect: ["神将护体，首领造成的伤害-{}%", "boss_dmg_def", 8],
  },
];

const book = new SkillBook(SkillJump.Secrets);

for (const [index, { name, tab, kind, art, about, attrs, effect, hide }] of SECRETS.entries()) {
  const [words, key, perStar] = effect;
  const id = { masType: SkillTrack.Secret, sonType: index + 1 };
  // For the fifth art this is 705 past the thousand of Passive. The same number serves the row as
  // its icon.
  const family = SkillType.Passive * 1000 + 700 + id.sonType;
  const item = itemOf(SkillTrack.Secret, id.sonType);
  const qua = hide ? 6 : 4;
  // Two calls store records under the same id: this one the art's own attributes, and the one
  // inside the row, told apart by its last argument, the share of one star.
  const attrid = book.addAttrs(id, [attrs]);
  // The row refers to level 0 of the family, while the texts of the levels come from the callback
  // given to addSkill.
  const skillid = skillIdOf(family, 0);
  book.addRow({
    ...id,
    name,
    qua,
    hide,
    icon: family,
    maxgrade: TOP_STAR,
    cost: `${item},2`,
    p2: 1 + ATTRIBUTE_BADGES.findIndex(([word]) => word === about),
    p3: kind,
    p4: tab,
    attrid,
    attrid2: book.addAttrs(id, [{ [key]: perStar }], 1),
    skillid,
  });
  // The share is turned from per mille to percent inside the text. The pattern takes in the sign
  // before the braces, so that sign and number are coloured together: 5 per star at level 3 makes
  // +{}% into +1.5%.
  book.addSkill({ family, name, art, sort: id.sonType }, (level) => ({
    desc: words.replace(
      /[+-]{}%/,
      (share) => `<font color=#41ff28>${share.replace("{}", String((perStar * level) / 10))}</font>`,
    ),
  }));
  // Scrolls of the Generals tab also get a jump to the search for fairies and a source text. For
  // the other tabs the spread of false adds no keys.
  book.addStarGoods(id, {
    tid: item,
    name: `${name}秘卷`,
    qua,
    desc: `失传的秘术，可激活“${name}”或为其升星。`,
    fucjumpid: secretJump(tab),
    ...(tab === Generals && { jumpid: String(FIND_FAIRY_JUMP), outsrc: "天将的考校与战利" }),
    art: goodsIcon("scroll-unfurled", art[1], { mark: name.charAt(0) }),
  });
}

/**
 * Keyed by place plus one, which is the sonType that the loop above gives to the same art.
 */
const cards = Object.fromEntries(
  SECRETS.map(({ art }, index) => [getMiShuCard(index + 1), card(...art, { width: 180, height: 240 })]),
);

/** A shimmer as long as a name, in which glints wander. */
const nameLight = animate(280, 56, 12, (time) => [
  ellipse(0, 0, 130, 16 + 6 * swell(time), { fill: halo(shades("violet").base, 0.75) }),
  times(4, (index) => {
    // The four glints run a quarter of the loop apart, and % 1 sends one that has reached the end
    // back to the start. At time 0 their ages are 0, 0.25, 0.5 and 0.75.
    const age = (time + index / 4) % 1;
    // An age from 0 to 1 becomes an x from -105 to 105, which stays inside the width of 280. Even
    // and odd glints travel on different sides of the middle line.
    return glint((age - 0.5) * 210, index % 2 ? 12 : -12, 9 * swell(age), shades("gold").light);
  }),
]);

/**
 * Both maps have to use the numbers that the rows carry, the class from p3 and the attribute from
 * p2. Object.entries gives the class numbers back as strings, and they are passed on that way.
 */
const badges = {
  ...Object.fromEntries(
    Object.entries(CLASS_BADGES).map(([kind, [word, tone]]) => [
      getMiShuJobIcon(kind),
      textBadge(word, tone, { shape: "seal" }),
    ]),
  ),
  ...Object.fromEntries(
    ATTRIBUTE_BADGES.map(([word, tone], index) => [
      getSealedboosSkillAttrIcon(index + 1),
      textBadge(word, tone, { shape: "flower" }),
    ]),
  ),
};

const functions = defineFunctions([{ id: SkillSwitch.Secrets, name: "秘术", opens: atChapter(SkillChapter.Secrets) }]);

/**
 * The aura is drawn at 192 and doubled by sx and sy, so it covers 384 without larger frames.
 */
export default defineContent(functions, book.content, {
  files: { ...badges, ...cards },
  animations: effectSheets({
    [MiShuEffect.UI_MISHU_BG]: {
      layers: [{ frames: aura("violet", { size: 192 }), sx: 2, sy: 2 }, motes("jade", 300)],
    },
    [MiShuEffect.UI_MISHU_NAME_BG]: nameLight,
  }),
  images: pageScenery({ secret_arts: ["forest", 0.6, "library"] }),
  json: { output: { [SkillJump.Secrets]: "秘术" } },
  texts: {
    skill_tab_secrets: "秘术",
    upg_385: "秘术",
    upgradecard140: "攻伐",
    upgradecard141: "护体",
    upgradecard142: "天将",
  },
});
