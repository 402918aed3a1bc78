/*
 * Builds the rows, goods, icons, texts and page art for four kinds of skills: books, shentong,
 * secret arts and big skills. Each kind has a list of entries, and a loop turns an entry into
 * upgrade rows, attributes and goods, and for all but the books into skill levels as well. The
 * loops write into two shared stores, the row book and the record of shows. The export at the end
 * reads both, so whatever adds to them has to run before it.
 */
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { GuideId } from "@/core/guide/GuideId";
import { IconManager } from "@/core/resources/IconManager";
import { BIG_SLOT_PRIVILEGE, FIRST_BIG_SKILL, SkillJump, SkillSwitch } from "@/cultivation/skills/protocol";
import { getMiShuJobIcon, getSealedboosSkillAttrIcon } from "@/cultivation/skills/skillArt";
import { SourceJump } from "@/items/tips/protocol";
import { basicAttrs, itemOf, RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { textBadge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { times } from "../art/svg";
import { InlaidSkill, RareSkill } from "../battle/sampleSkills";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { allOf, atChapter, atLevel, privilegeRows } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { defineHowTo } from "../widgets/defineHowTo";
import { beast } from "../world/creatures/beast";
import { bird } from "../world/creatures/hillFolk";
import type { Creature } from "../world/creatures/motion";
import { creatureScreenSheet } from "../world/creatures/recipes";
import { serpent, turtle } from "../world/creatures/waterFolk";
import { joinSheets } from "../world/figureSheets";
import { SkillChapter } from "./skillLoot";

type Art = [icon: string, tone: Tone];

const TOP_GRADE = 100;
const TOP_STAR = 10;
const TOP_STUDY = 10;
const GRADES_PER_STUDY = 10;
const SHARE_PER_STAR = 0.1;
/**
 * Both sources joined by a comma into one string, which the goods below carry as their jumpid.
 */
const FOUND_AT = [SourceJump.ChapterBoss, SourceJump.Road].join();

const book = new RowBook();
/**
 * Keyed by skill family. The shentong and the big skills enter themselves here, while the secret
 * arts do not, as their levels have no blow to show.
 */
const shows: Record<number, SkillShow> = {};

/** Levels 1 to 10 of a skill that is cast, or of one that only tells what it gives. */
function addSkill(family: number, name: string, art: Art, sort: number, row: (level: number) => Partial<SkillTemp>) {
  // Families are built as a SkillType times 1000 plus a number below 1000, so the division gives
  // the type back. A family numbered 1000 or more within its type would be taken for the next
  // type.
  const mtype = Math.floor(family / 1000);
  // The caller's fields are spread last, so a row may replace a shared field such as the name or
  // the sort. Levels start at 1, hence the index + 1.
  const levels = times(TOP_STAR, (index) => ({
    id: skillIdOf(family, index + 1),
    name,
    mtype,
    icon: family,
    sort,
    ...row(index + 1),
  }));
  book.skills.push(...levels);
  // The ten levels share one icon, since the file is keyed by the family that each of them carries
  // as its icon.
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon(...art);
}

/**
 * A level above the first adds a tenth of the base share. A share of 3000 gives 3000 at level 1,
 * 3300 at level 2 and 5700 at level 10. Rounding removes the fractions that the multiplication by
 * 0.1 can leave.
 */
const shareAt = (share: number, level: number) => Math.round(share * (1 + (level - 1) * SHARE_PER_STAR));

/**
 * Adds one line of study: ten attribute records that grow evenly, and eleven rows, for levels 0 to
 * 10. With an atk of 20 the records are made from 20, 40 and so on up to 200.
 */
function addStudy(masType: number, sonType: number, item: number, atk: number): void {
  const attrid = book.addAttrs(
    { masType, sonType },
    times(TOP_STUDY, (index) => basicAttrs(atk * (index + 1))),
  );
  for (let level = 0; level <= TOP_STUDY; level++) {
    // Level 0 is the state before any study and gives nothing, so it gets no attrid. Level 1
    // points to attrid + 1, which means that the id returned by addAttrs stands one before the
    // first record.
    const records = level > 0 ? { attrid: attrid + level } : {};
    // At level 0 the row has p1 0 and a cost of 1 item; at level 3 it has p1 30 and a cost of 4.
    // At level 10 p1 reaches 100, the same number as TOP_GRADE.
    book.addRow(
      { masType, sonType, maxgrade: TOP_STUDY, p1: GRADES_PER_STUDY * level, cost: `${item},${level + 1}`, ...records },
      level,
    );
  }
}

// The xian books

const BOOKS: { name: string; family: number; qua: number; desc: string; hide?: number }[] = [
  { name: "烈焰斩", family: InlaidSkill.flame, qua: 3, desc: "第1关领悟" },
  { name: "玄冰刺", family: InlaidSkill.frost, qua: 3, desc: "第2关领悟" },
  { name: "九天惊雷", family: InlaidSkill.thunder, qua: 4, desc: "第3关领悟" },
  { name: "万剑归宗", family: InlaidSkill.swords, qua: 5, desc: "第5关领悟" },
  { name: "罡风卷云", family: RareSkill.gale, qua: 4, desc: "得残卷领悟" },
  { name: "万毒蚀心", family: RareSkill.venom, qua: 5, desc: "得残卷领悟" },
  { name: "大日金光", family: RareSkill.golden, qua: 6, desc: "得残卷领悟" },
  { name: "陨星坠世", family: RareSkill.meteor, qua: 7, desc: "得残卷领悟" },
];
/**
 * Matched to BOOKS by position, so a book added there needs a tone here at the same place.
 */
const BOOK_TONES: Tone[] = ["red", "blue", "violet", "gold", "jade", "green", "orange", "pink"];

// The position in the list becomes the son type, which also picks the item and the sort. Moving a
// book within the list therefore changes its ids. No skill levels are added here: the row just
// links to a family named in sampleSkills.
for (const [index, { name, family, ...row }] of BOOKS.entries()) {
  const id = { masType: SkillTrack.Book, sonType: index + 1 };
  // Quality 3, 4 and 5 all give 1, quality 6 gives 2 and quality 7 gives 3. Without the lower
  // bound a book of quality 3 would get -1.
  const attrid = book.addAttrs(id, [basicAttrs(Math.max(1, row.qua - 4))]);
  const skillid = skillIdOf(family, 1);
  // What is left of the entry, its quality and desc among it, is spread last and so wins over the
  // fields named before it.
  book.addRow({ ...id, name, icon: family, sort: id.sonType, maxgrade: TOP_GRADE, skillid, attrid, ...row });
  book.goods.push({
    tid: itemOf(SkillTrack.BookStar, id.sonType),
    name: `${name}残卷`,
    qua: row.qua,
    desc: `记载《${name}》的残卷，可领悟此法或为其升星。`,
    jumpid: FOUND_AT,
    fucjumpid: SkillJump.Books,
    art: goodsIcon("tied-scroll", BOOK_TONES[index]),
  });
}
/**
 * One item pays for both lines of study, so they compete for the same stock.
 */
const INSIGHT = itemOf(SkillTrack.BookStudy);
addStudy(SkillTrack.BookStudy, 1, INSIGHT, 20);
addStudy(SkillTrack.BookStudy, 2, INSIGHT, 36);

// The shentong

const SHENTONG: {
  name: string;
  qua: number;
  art: Art;
  share: number;
  /**
   * Written to p1 and p2 of the star row. The step also appears in the desc of the grade row, so
   * the text and the condition come from one number.
   */
  asks: [cards: number, step: number];
  show: SkillShow;
}[] = [
  {
    name: "法天象地",
    qua: 4,
    art: ["muscle-up", "orange"],
    share: 3000,
    asks: [1, 1],
    show: { atktype: "bruise", attack: "boss_quake", bruise: "hit_spark" },
  },
  {
    name: "三昧真火",
    qua: 5,
    art: ["dragon-breath", "red"],
    share: 3300,
    asks: [1, 2],
    show: { atktype: "shoot", attack: "skill_flame", bruise: "hit_flame" },
  },
  {
    name: "掌心神雷",
    qua: 6,
    art: ["lightning-shield", "violet"],
    share: 3700,
    asks: [2, 3],
    show: { atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder" },
  },
  {
    name: "斗转星移",
    qua: 7,
    art: ["star-swirl", "cyan"],
    share: 4200,
    asks: [3, 4],
    show: { atktype: "bruise", attack: "skill_golden", bruise: "hit_shadow" },
  },
];
const SPIRIT_SAND = itemOf(SkillTrack.Shentong);
const DAO_MARK = itemOf(SkillTrack.ShentongStudy);

// Each shentong gets two rows that share a son type: one for its grade, up to 100 and paid in
// sand, and one for its stars, up to 10 and paid in its own item.
for (const [index, { name, qua, art, share, asks, show }] of SHENTONG.entries()) {
  // Son types of the shentong start at 101, but their star items are numbered from 1, as the
  // supplies list them. The two numbers must not be swapped.
  const sonType = 101 + index;
  const family = SkillType.Rotation * 1000 + index + 1;
  const skill = { masType: SkillTrack.Shentong, sonType };
  const star = { masType: SkillTrack.ShentongStar, sonType };
  const item = itemOf(SkillTrack.ShentongStar, index + 1);
  const attrid = book.addAttrs(skill, [basicAttrs(qua)]);
  const common = { name, qua, icon: family };
  const skillid = skillIdOf(family, 1);
  const desc = `需幻神${asks[1]}阶`;
  book.addRow({
    ...skill,
    ...common,
    desc,
    sort: index + 1,
    maxgrade: TOP_GRADE,
    skillid,
    attrid,
    cost: `${SPIRIT_SAND}`,
  });
  // Stars weigh ten times as much as the grade record: a quality of 4 gives 40 here and 4 there.
  const starAttrs = book.addAttrs(star, [basicAttrs(10 * qua)]);
  const [p1, p2] = asks;
  // The skill id is taken at level 0, for which addSkill makes no row, as its levels run from 1 to
  // 10. The grade row above points to level 1, which does exist.
  book.addRow({
    ...star,
    ...common,
    maxgrade: TOP_STAR,
    skillid: skillIdOf(family, 0),
    attrid: starAttrs,
    cost: `${item}`,
    p1,
    p2,
  });
  // The share is in thousandths and the text in percent, hence the division by 10: 3000 at level 1
  // reads as 300%. Both call shareAt with the same arguments, so the text cannot drift from the
  // damage. The cooldown rises from 7 for the first to 10 for the fourth.
  addSkill(family, name, art, index + 1, (level) => ({
    cd: 7 + index,
    atkcount: 6,
    damagep1: shareAt(share, level),
    desc: `化身期间施放，对至多6个敌人造成${shareAt(share, level) / 10}%伤害。`,
  }));
  // The entry's own show is spread last, so it may replace any of these shared timings.
  shows[family] = { action: "aII", bruiseDelay: 260, atkrange: 300, ...show };
  book.goods.push({
    tid: item,
    name: `${name}道印`,
    qua,
    desc: `蕴含“${name}”真意的道印，可激活此神通或为其升星。`,
    jumpid: FOUND_AT,
    fucjumpid: SkillJump.Shentong,
    art: goodsIcon("rune-stone", art[1]),
  });
}
addStudy(SkillTrack.ShentongStudy, 1, DAO_MARK, 40);

// The secret arts

const SECRET_TAB = { Attack: 140, Guard: 141, Generals: 142 };
const SecretClass = { Arms: 1, Spirit: 2, Body: 3 } as const;
/**
 * Keyed by the kind of a secret art, the number that is also written to p3 of its row.
 */
const CLASS_BADGES: Record<number, [word: string, tone: Tone]> = {
  [SecretClass.Arms]: ["武", "red"],
  [SecretClass.Spirit]: ["灵", "violet"],
  [SecretClass.Body]: ["体", "jade"],
};
/**
 * The order matters: the place in this list, counted from 1, is both p2 of a secret art and the
 * number in the badge's file name. The third entry, 暴击, is therefore badge 3.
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
  attrs: AttributeTemp;
  effect: string;
  hide?: number;
}

const { Attack, Guard, Generals } = SECRET_TAB;
const { Arms, Spirit, Body } = SecretClass;
const SECRETS: SecretArt[] = [
  {
    name: "破军诀",
    tab: Attack,
    kind: Arms,
    art: ["sword-clash", "red"],
    about: "攻击",
    attrs: { atk: 60 },
    effect: "攻势如潮",
  },
  {
    name: "天眼通",
    tab: Attack,
    kind: Spirit,
    art: ["third-eye", "violet"],
    about: "命中",
    attrs: { hit: 60, atk: 20 },
    effect: "洞察先机",
  },
  {
    name: "裂风爪",
    tab: Attack,
    kind: Body,
    art: ["triple-claws", "orange"],
    about: "暴击",
    attrs: { crit: 60, atk: 20 },
    effect: "直取要害",
  },
  {
    name: "弑神印",
    tab: Attack,
    kind: Spirit,
    art: ["hand-of-god", "gold"],
    about: "神力",
    attrs: { atk: 90, god_force: 3 },
    effect: "引动神力",
    hide: 1,
  },
  {
    name: "金钟罩",
    tab: Guard,
    kind: Arms,
    art: ["breastplate", "gold"],
    about: "防御",
    attrs: { def: 50 },
    effect: "刀枪不入",
  },
  {
    name: "龟息功",
    tab: Guard,
    kind: Body,
    art: ["heart-beats", "jade"],
    about: "生命",
    attrs: { hp: 1200 },
    effect: "生机绵长",
  },
  {
    name: "月影步",
    tab: Guard,
    kind: Spirit,
    art: ["moon-orbit", "blue"],
    about: "闪避",
    attrs: { dodge: 60, hp: 300 },
    effect: "身如鬼魅",
  },
  {
    name: "不灭体",
    tab: Guard,
    kind: Body,
    art: ["sun-priest", "pink"],
    about: "神力",
    attrs: { hp: 1600, god_force: 3 },
    effect: "万劫不坏",
    hide: 1,
  },
  {
    name: "天兵阵",
    tab: Generals,
    kind: Arms,
    art: ["rally-the-troops", "cyan"],
    about: "攻击",
    attrs: { atk: 120, hp: 800 },
    effect: "八方天兵，听我号令",
  },
  {
    name: "神将铠",
    tab: Generals,
    kind: Body,
    art: ["lamellar", "gold"],
    about: "防御",
    attrs: { def: 120, hp: 1200 },
    effect: "神将护体，刀兵难入",
  },
];

// A secret art is one row with ten stars and no grades. Its skill levels carry a desc but no
// cooldown or damage, so they tell what the art gives without being cast.
for (const [index, { name, tab, kind, art, about, attrs, effect, hide }] of SECRETS.entries()) {
  const id = { masType: SkillTrack.Secret, sonType: index + 1 };
  // The 700 keeps these families in a range of their own among the passive skills: the first art
  // is 701 above the type's thousand.
  const family = SkillType.Passive * 1000 + 700 + id.sonType;
  const item = itemOf(SkillTrack.Secret, id.sonType);
  // The hidden arts are also the rarer ones: quality 6 against 4, for both the row and its item.
  const qua = hide ? 6 : 4;
  const attrid = book.addAttrs(id, [attrs]);
  const skillid = skillIdOf(family, 0);
  // p2 is looked up by the word of the badge. A word that is not in ATTRIBUTE_BADGES is not found,
  // which gives -1 + 1 = 0, a number no badge has, so a typo in about shows up as a lost icon and
  // not as an error.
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
    skillid,
  });
  addSkill(family, name, art, id.sonType, (level) => ({
    desc: `${effect}：第<font color='#41ff28'>${level}</font>重境界。`,
  }));
  book.goods.push({
    tid: item,
    name: `${name}秘卷`,
    qua,
    desc: `失传的秘术，可激活“${name}”或为其升星。`,
    jumpid: FOUND_AT,
    fucjumpid: SkillJump.Secrets,
    art: goodsIcon("scroll-unfurled", art[1]),
  });
}

// The big skills

const BIG_SKILLS: {
  name: string;
  model: string;
  qua: number;
  art: Art;
  creature: Creature;
  show: SkillShow;
  effect: string;
}[] = [
  {
    name: "青龙破海",
    model: "7951",
    qua: 4,
    art: ["sea-dragon", "cyan"],
    creature: serpent(0x3cb8a0, 0xe6fff4, 0x2468b8),
    show: { atktype: "impale", attack: "skill_frost", bruise: "hit_frost" },
    effect: "青龙出海",
  },
  {
    name: "白虎裂天",
    model: "7952",
    qua: 5,
    art: ["tiger-head", "gold"],
    creature: beast(0xf4f6fa, { ears: "round", striped: true, mane: 0x9cc4f0, eyes: 0x3c8ce4 }),
    show: { atktype: "bruise", attack: "skill_swords", bruise: "hit_spark" },
    effect: "白虎裂空",
  },
  {
    name: "朱雀焚世",
    model: "7953",
    qua: 6,
    art: ["eagle-emblem", "red"],
    creature: bird(0xff6a3c, 0xa81c34, 0xffd84c),
    show: { atktype: "bruise", attack: "skill_golden", bruise: "hit_flame" },
    effect: "朱雀展翼",
  },
  {
    name: "玄武镇渊",
    model: "7954",
    qua: 7,
    art: ["turtle-shell", "violet"],
    creature: turtle(0x6a5cb8, 0x241c58, 0x9cf0ff),
    show: { atktype: "bruise", attack: "boss_quake", bruise: "hit_shadow" },
    effect: "玄武镇世",
  },
];

// As with the shentong, the son type has an offset, here FIRST_BIG_SKILL, while the item is
// numbered from 1. There is one row for each skill, for its stars; the grade is a single row
// shared by all four, added further down.
for (const [index, { name, model, qua, art, show, effect }] of BIG_SKILLS.entries()) {
  const id = { masType: SkillTrack.BigStar, sonType: FIRST_BIG_SKILL + index };
  const family = SkillType.Big * 1000 + index + 1;
  const item = itemOf(SkillTrack.BigStar, index + 1);
  const attrid = book.addAttrs(id, [basicAttrs(12 * qua)]);
  const skillid = skillIdOf(family, 0);
  book.addRow({
    ...id,
    name,
    qua,
    icon: family,
    modulstr: model,
    maxgrade: TOP_STAR,
    cost: `${item},3`,
    attrid,
    skillid,
  });
  // The base share grows by 700 from one skill to the next: 4200, 4900, 5600, 6300. The last one
  // at level 10 deals 11970, which the text gives as 1197%.
  addSkill(family, name, art, 1, (level) => ({
    cd: 20,
    atkcount: 8,
    damagep1: shareAt(4200 + 700 * index, level),
    desc: `${effect}，对至多8个敌人造成${shareAt(4200 + 700 * index, level) / 10}%伤害。`,
  }));
  shows[family] = {
    action: "aII",
    bruiseDelay: 300,
    atkrange: 360,
    shakeRate: 100,
    shakeRange: 5,
    shakeTime: 300,
    ...show,
  };
  book.goods.push({
    tid: item,
    name: `${name}真印`,
    qua,
    desc: `圣兽留下的真印，可激活大招“${name}”或为其升星。`,
    jumpid: FOUND_AT,
    fucjumpid: SkillJump.BigSkill,
    art: goodsIcon("dragon-orb", art[1]),
  });
}

/**
 * Files made from the two badge lists, under the names that the icon functions return. The two
 * groups differ in shape, a seal for the kind and a flower for the attribute.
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

const BIG_FOOD = itemOf(SkillTrack.BigGrade);
const BIG_PILL = itemOf(SkillTrack.BigPill);
const bigGrade = { masType: SkillTrack.BigGrade, sonType: FIRST_BIG_SKILL };
const bigPill = { masType: SkillTrack.BigPill, sonType: 1 };
// The grade belongs to the big skills as a whole, so its one row sits under the first son type.
book.addRow({ ...bigGrade, maxgrade: 100, cost: `${BIG_FOOD}`, attrid: book.addAttrs(bigGrade, [basicAttrs(10)]) });
// There is a single record and a single grade, so the row points straight at the record, one past
// the id that addAttrs returns, as in addStudy.
book.addRow({ ...bigPill, maxgrade: 1, cost: `${BIG_PILL}`, attrid: book.addAttrs(bigPill, [basicAttrs(12)]) + 1 });

/**
 * Goods that belong to no single skill. The link is the page where the item is used and becomes
 * its fucjumpid.
 */
const SUPPLIES: [tid: number, name: string, qua: number, link: number, art: Art, desc: string][] = [
  [INSIGHT, "悟道笺", 4, SkillJump.Books, ["scroll-quill", "gold"], "仙法等级足够后，可用来研习仙法。"],
  [SPIRIT_SAND, "神通灵砂", 4, SkillJump.Shentong, ["crystal-shine", "cyan"], "凝聚神力的灵砂，可提升神通的等级。"],
  [DAO_MARK, "神通道纹", 5, SkillJump.Shentong, ["ink-swirl", "violet"], "神通等级足够后，可用来研习神通。"],
  [BIG_FOOD, "圣兽精血", 4, SkillJump.BigSkill, ["bottle-vapors", "red"], "四方圣兽的精血，可提升大招的等级。"],
  [BIG_PILL, "圣兽丹", 5, SkillJump.BigSkill, ["pill", "gold"], "服用后永久提升属性，大招的星级越高，可服用的越多。"],
];
book.goods.push(
  ...SUPPLIES.map(([tid, name, qua, link, art, desc]) => ({
    tid,
    name,
    qua,
    desc,
    jumpid: FOUND_AT,
    fucjumpid: link,
    art: goodsIcon(...art),
  })),
);

const bookSteps = defineHowTo("SealedBookView", "仙法修行", "violet", [
  ["lotus", "积累仙缘", "挂机与击败首领可得仙缘，用来提升仙法等级。"],
  ["tied-scroll", "收集残卷", "残卷可领悟新的仙法；等级到顶后，用它升星。"],
  ["scroll-quill", "研习真意", "等级越高，能研习的层数越多，属性随之增长。"],
]);
const shentongSteps = defineHowTo("ShentongView", "神通修行", "red", [
  ["crowned-skull", "唤醒幻神", "激活幻神并提升其阶数，方可领悟神通。"],
  ["rune-stone", "激活神通", "消耗道印激活神通，再以灵砂提升等级。"],
  ["dragon-breath", "化身施展", "变身期间，出战的神通会自行施放。"],
]);

const functions = defineFunctions([
  { id: SkillSwitch.Book, name: "仙法", opens: atChapter(SkillChapter.Books) },
  { id: SkillSwitch.BookStar, name: "仙法升星", opens: atChapter(SkillChapter.Stars) },
  { id: SkillSwitch.Shentong, name: "神通", opens: atChapter(SkillChapter.Shentong) },
  { id: SkillSwitch.Secrets, name: "秘术", opens: atChapter(SkillChapter.Secrets) },
]);
/**
 * One condition for each slot, in order: chapter 14, then level 60, then level 100.
 */
const bigSlots = [allOf(atChapter(SkillChapter.Books)), allOf(atLevel(60)), allOf(atLevel(100))];

/**
 * The content of the row book is read here, after the loops have filled it. In the two slot lists
 * the position is the slot: the first four ask for nothing, the fifth for level 30 or 2 in the
 * other list, the sixth for 60 or 4.
 */
export default defineContent(functions, book.content, bookSteps, shentongSteps, {
  tables: {
    chapter_guide: guideList({ [SkillChapter.Books]: { gid: GuideId.SealedBook } }),
    privilegetemp: privilegeRows(BIG_SLOT_PRIVILEGE, 1, bigSlots),
  },
  staticData: {
    SKILL_INFO: shows,
    SKILL_SLOT_LEVELS: [0, 0, 0, 0, 30, 60],
    SKILL_SLOT_SVIPS: [0, 0, 0, 0, 2, 4],
  },
  files: badges,
  animations: joinSheets(...BIG_SKILLS.map(({ model, creature }) => creatureScreenSheet(model, creature))),
  images: pageScenery({
    xian_books: ["mystic", 0.6],
    shentong: ["inferno", 0.6],
    secret_arts: ["forest", 0.6],
    big_skill: ["frost", 0.55],
  }),
  json: {
    output: {
      [SkillJump.Books]: "仙法",
      [SkillJump.Shentong]: "神通",
      [SkillJump.Secrets]: "秘术",
      [SkillJump.BigSkill]: "大招",
    },
  },
  texts: {
    skill_tab_books: "仙法",
    skill_tab_shentong: "神通",
    skill_tab_secrets: "秘术",
    skill_tab_big: "大招",
    skill_worn: "出战中",
    skill_best_worn: "已装备最强的技能",
    skill_none_rises: "没有可提升的技能",
    skill_fight_hint: "选择下方大招，再点击出战位；战斗中施放最后放入的大招",
    skill_pill_room: "大招每升一星，可多服用{}颗",
    skill_slots: "出战位",
    skill_wear_best: "一键装备",
    skill_slot_level: "{}级解锁",
    skill_slot_locked: "该出战位尚未解锁",
    skill_star_first: "等级已达上限，升星后可继续提升",
    skill_star_closed: "仙法升星尚未开启",
    skill_grade_first: "等级达到{}级后方可升星",
    skill_choose_big: "请先选择一个已激活的大招",
    skill_level: "{}级（上限{}级）",
    skill_study: "研习",
    skill_preview: "演示",
    skill_use: "出战",
    skill_pills: "圣兽丹",
    skill_fight_slots: "出战",
    skill_shentong_asks: "需激活幻神{}个，幻神{}阶",
    skill032: "装备",
    skill095: "卸下",
    skill082: "已达最高等级",
    skill100: "已达最高星级",
    skill105: "尚未激活",
    skill109: "大招属性",
    skill200: "大招出战",
    skill203: "大招升星",
    public119: "{}级",
    novice25: "一键装备最强的仙法",
    ew_6: "秘术",
    upg_148: "大招",
    upg_385: "秘术",
    upgradecard140: "攻伐",
    upgradecard141: "护体",
    upgradecard142: "天将",
    yx_title: "研习",
    yx_1: "<font color={}>{}</font> 研习{}重",
    yx_3: "研习满{}重，需技能达到{}级",
    yx_4: "研习",
    yx_5: "需仙法{}级<font color={}>（{}/{}）</font>",
    yx_6: "需神通{}级<font color={}>（{}/{}）</font>",
    yx_7: "技能等级不足，无法研习",
  },
});
