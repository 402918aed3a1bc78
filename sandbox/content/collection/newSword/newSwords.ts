/*
 * Builds the content of the star swords. Each recipe in SWORDS passes once through addSword, which
 * makes the four forging parts, the sword's row and item, its pictures, its skill and, through
 * addUpTrack, its tempering. All of that lands in one shared RowBook, and later steps read it
 * back: the drops pick the parts out of its goods, the album and the skill shows pick the swords
 * out of its rows. The loop over SWORDS must therefore run before those filters. A sword's
 * position in the list sets its number, model and ids.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { Element } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { AlbumType } from "@/collection/album/albumRows";
import {
  FIGHT_POSITIONS,
  LAST_POSITION_GRADE,
  NEW_SWORD_JUMP,
  NEW_SWORD_SWITCH,
  SWORD_FEEDING_JUMP,
  SwordType,
} from "@/collection/newSword/protocol";
import { swordArt } from "@/collection/newSword/swordArt";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { mapAttrs } from "@/core/attributes/attributeMath";
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { BagType } from "@/core/goods/BagType";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { type Showpiece, showpieceSheets, stillOf } from "../../advance/looks/showpiece";
import { charging } from "../../advance/looks/skillLooks";
import type { Emblem, Named } from "../../advance/shared/CardSystemRecipe";
import { addFetters, addLight, TOP_STAR } from "../../advance/shared/cardRows";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { luckyKnot } from "../../art/emblems";
import { textBadge } from "../../art/recipes/badge";
import { card as cardPicture } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { SampleBuff } from "../../battle/sampleSkills";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { allOf, atChapter, atVip, privilegeRows } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { joinSheets } from "../../world/figureSheets";
import { at } from "../../world/inking";
import { albumRows } from "../album/albumRows";
import { KINDS } from "./kinds";
import { newSword, type SwordLook } from "./swordLooks";

const CHAPTER = 51;
/** The chapters that open the fight positions. The last one is for VIPs. */
const POSITIONS_OPEN = [CHAPTER, CHAPTER + 4, CHAPTER + 10, CHAPTER + 16];
/** The blades have the numbers below, and share the pictures' folders with the swords. */
const BLADES = 10;
const BLADE_FETTERS = 2;
/**
 * One below the first model in use: the six swords have the models 261 to 266.
 */
const FIRST_MODEL = 260;

/** What a sword's skill does besides. */
interface Gift {
  /** That of the seal that tells of it. */
  element?: number;
  /**
   * One of the SampleBuff values; the skill's row carries it as text.
   */
  buff: number;
  /**
   * Joined to the skill's description after a comma and followed there by the full stop, so it has
   * neither of its own.
   */
  effect: string;
  /** What it rests on. */
  attrs?: AttrValues;
}

/**
 * The first three name an element, which becomes the sword's p1 and has its badge in SEALS. The
 * last two have no element and bring an attribute instead, which is added to those of the sword
 * itself. A gift with a new element needs an entry in SEALS as well.
 */
const GIFTS: Readonly<Record<"flame" | "frost" | "thunder" | "awe" | "mastery", Gift>> = {
  flame: { element: Element.Burn, buff: SampleBuff.burning, effect: "并使其灼烧3秒" },
  frost: { element: Element.Ice, buff: SampleBuff.brittle, effect: "并使其防御降低50%，持续3秒" },
  thunder: { element: Element.Elect, buff: SampleBuff.shocked, effect: "并有60%几率使其眩晕1.5秒" },
  awe: {
    buff: SampleBuff.overawed,
    effect: "并震慑威慑不及自身者，使其受到的伤害提高8%（首领加倍），持续5秒",
    attrs: { healdamp: 30 },
  },
  mastery: {
    buff: SampleBuff.mastery,
    effect: "此后6秒内技能以最强元素攻其最弱抗性，元素增伤提高50%",
    attrs: { spelldmg: 60 },
  },
};
const SEALS: readonly [element: number, letter: string, tone: Tone][] = [
  [Element.Burn, "火", "orange"],
  [Element.Ice, "冰", "cyan"],
  [Element.Elect, "雷", "violet"],
];

interface SwordRecipe {
  name: string;
  kind: number;
  quality: number;
  tone: Tone;
  look: SwordLook;
  skill: string;
  gift?: keyof typeof GIFTS;
}

/**
 * The order matters beyond the numbering: the first three swords form one fetter and the rest the
 * other, which now agrees with their kinds. Putting a new sword among the first three would shift
 * a member from one fetter to the other.
 */
const SWORDS: readonly SwordRecipe[] = [
  {
    name: "青霜剑",
    kind: KINDS.world,
    quality: 7,
    tone: "cyan",
    look: { steel: 0xd8f4ff, light: 0x3cb8f0, metal: 0xd0dcec, edge: "straight", guard: "cloud" },
    skill: "霜华万里",
    gift: "frost",
  },
  {
    name: "赤霄剑",
    kind: KINDS.world,
    quality: 7,
    tone: "red",
    look: { steel: 0xffd2b8, light: 0xff4a30, edge: "waved", guard: "flame" },
    skill: "赤焰焚霄",
    gift: "flame",
  },
  {
    name: "承影剑",
    kind: KINDS.world,
    quality: 8,
    tone: "violet",
    look: { steel: 0xc8b8ff, light: 0x8a4cf0, metal: 0x9a94c8, edge: "notched", guard: "crescent" },
    skill: "无影无踪",
    gift: "mastery",
  },
  {
    name: "惊雷剑",
    kind: KINDS.heaven,
    quality: 8,
    tone: "blue",
    look: { steel: 0xd0dcff, light: 0x4a78ff, edge: "notched", guard: "star" },
    skill: "九天惊雷",
    gift: "thunder",
  },
  {
    name: "太阿剑",
    kind: KINDS.heaven,
    quality: 9,
    tone: "jade",
    look: { steel: 0xd4f8e0, light: 0x2ab878, edge: "broad", guard: "cloud" },
    skill: "威道长存",
    gift: "awe",
  },
  {
    name: "曜日剑",
    kind: KINDS.heaven,
    quality: 9,
    tone: "gold",
    look: { steel: 0xfff0b8, light: 0xffa41c, edge: "broad", guard: "flame" },
    skill: "大日剑轮",
    gift: "flame",
  },
];

/** What each sword is forged of. */
const STAR_PARTS: readonly [name: string, icon: Emblem[0]][] = [
  ["剑锋", "sword-blade"],
  ["剑格", "sword-guard"],
  ["剑柄", "sword-handle"],
  ["剑穗", luckyKnot],
];

/**
 * The attrs are those of the first level; addUpTrack multiplies them for the higher ones. The
 * position gives the icon's number and the last digit of the part's id.
 */
const UP_PARTS: readonly (Named & { unlocksAt: number; attrs: AttrValues })[] = [
  { name: "剑意", art: ["energy-sword", "cyan"], unlocksAt: 5, attrs: { atk: 160 } },
  { name: "剑气", art: ["sonic-boom", "violet"], unlocksAt: 10, attrs: { hp: 3600, def: 80 } },
  { name: "剑魄", art: ["sword-array", "orange"], unlocksAt: 15, attrs: { crit: 240, hit: 160 } },
  { name: "剑魂", art: ["winged-sword", "gold"], unlocksAt: 20, attrs: { blade_atk: 600, atk: 200 } },
];

const FOOD: readonly [name: string, exp: number, art: Emblem][] = [
  ["凡铁剑胚", 50, ["stone-block", "silver"]],
  ["寒玉剑胚", 500, ["crystal-growth", "cyan"]],
  ["星辰剑胚", 5000, ["floating-crystal", "gold"]],
];

/** The exp to the top grade, and what a grade is worth; both bend after the grades 20 and 40. */
const UP_CURVE = { fp: "0.05,0.01,1.00274735,1,20,0.6", p6: "14992,750000,5000000", top: 40 } as const;
const UP_PART_TOP = 10;
/** Of each kill, in per mille. */
const DROPS = { part: 12, food: 24, book: 4 } as const;

/**
 * Shared by addLight and addFetters. The swords have a card type of their own, but their fetters
 * go under the type that the blades use.
 */
const types = { card: SwordType.Star, fetter: bladeSystem.types.fetter };
/**
 * Takes the position in FOOD, counted from 0, whereas the item's number counts from 1.
 */
const foodOf = (index: number) => itemOf(SwordType.Up, index + 1);
const BOOK = itemOf(SwordType.UpPart);
const book = new RowBook();

/**
 * Adds all that one sword needs to the book. The parts are made before the sword's own row,
 * because its p5 lists the numbers that the loop over STAR_PARTS returns.
 */
function addSword({ name, kind, quality, tone, look, skill, gift }: SwordRecipe, index: number): void {
  // Without a gift the empty object leaves all four undefined: the row gets no p1, the skill no
  // buff, its description ends after the damage, and spreading attrs adds nothing.
  const { element, buff, effect, attrs } = (gift && GIFTS[gift]) ?? {};
  // The swords are numbered 11 to 16. The blades hold the numbers up to 10, and pictures are filed
  // by number, so without the offset a sword's card would take a blade's file.
  const son = BLADES + index + 1;
  const id = { masType: SwordType.Star, sonType: son };
  const model = String(FIRST_MODEL + index + 1);
  const tid = itemOf(id.masType, son);
  // Serves as the base of the skill's id and as its icon's number. SKILL_INFO repeats this sum for
  // its keys, so both must change together.
  const family = SkillType.NewBlade * 1000 + son;
  // Grows with the square of the quality above 2: 500 at quality 7, 720 at 8 and 980 at 9. Each
  // part is worth a fifth of that, so 100 at quality 7.
  const attack = 20 * (quality - 2) ** 2;
  // One still of the sword serves the item's icon, the card and the skill's icon.
  const picture = stillOf((phase) => at({ turn: 40, scale: 0.92 }, newSword(look)(phase)));
  const parts = STAR_PARTS.map(([partName, art], place) => {
    // Sword 11 has the parts 111 to 114: the last digit is the place and the digits before it are
    // the sword. This leaves room for nine parts, as a tenth would run into the next sword's
    // numbers.
    const part = { masType: SwordType.StarPart, sonType: son * 10 + place + 1 };
    const item = itemOf(part.masType, part.sonType);
    // Only the first two characters of the name are kept, so 青霜剑 and 剑锋 give 青霜剑锋 without a
    // doubled 剑.
    const title = `${name.slice(0, 2)}${partName}`;
    const attrid = book.addAttrs(part, [basicAttrs(attack / 5)]);
    // The link runs both ways: p1 holds the part's sword, while the p5 of the sword lists its
    // parts.
    book.addRow({ ...part, name: title, maxgrade: TOP_STAR, qua: quality, cost: String(item), p1: son, attrid });
    const food = {
      tid: item,
      name: title,
      qua: quality,
      desc: `铸造「${name}」的剑材。集齐四件，方可铸剑升星。`,
      masttype: part.masType,
      sontype: part.sonType,
      jumpid: String(SourceJump.Road),
      fucjumpid: NEW_SWORD_JUMP,
      outsrc: "关卡掉落",
      art: goodsIcon(art, tone, { mark: name.charAt(0) }),
    };
    book.addFood({ ...part, maxgrade: TOP_STAR }, food);
    return part.sonType;
  });

  // For sword 11, p5 reads 111,112,113,114. The blade_atk equals the attack computed above, and
  // god_force is twice the quality, so 14 at quality 7. The gift's attrs are spread last and would
  // win over an attribute of the same name.
  book.addRow({
    ...id,
    name,
    qua: quality,
    icon: son,
    modulstr: model,
    maxgrade: TOP_STAR,
    cost: String(tid),
    p1: element,
    p4: kind,
    p5: parts.join(),
    skillid: skillIdOf(family, 0),
    attrid: book.addAttrs(id, [{ ...basicAttrs(attack), blade_atk: attack, god_force: 2 * quality, ...attrs }]),
  });
  // The icon, name and card all come from the same number: p6 repeats it, and p7 packs the avatar
  // code, the model and the number into one text, in that order.
  book.goods.push({
    tid,
    name,
    qua: quality,
    desc: `集齐四件剑材，即可铸成神剑「${name}」。`,
    nbtype: BagType.Cards,
    masttype: id.masType,
    sontype: son,
    p6: son,
    p7: `${avatarCodeOf(id.masType)},${model},${son}`,
    fucjumpid: NEW_SWORD_JUMP,
    outsrc: "剑材铸造",
    art: goodsIcon(picture, tone),
  });
  book.files[IconManager.getBladeCard(son)] = cardPicture(picture, tone);
  book.files[IconManager.getBladeNameIcon(son)] = lettering(name, { size: 28, upright: true });
  book.files[swordArt.name(son)] = lettering(name, { size: 32, tone });

  // Quality shortens the wait and raises the damage: quality 7 gives a cd of 11 with 2100 and
  // 1400, quality 9 a cd of 9 with 2700 and 1800. The atkcount of 3 is also written out in the
  // description, so change both. The {p1} there is plain text, not filled in by this template.
  book.skills.push({
    id: skillIdOf(family, 1),
    icon: family,
    name: skill,
    mtype: SkillType.NewBlade,
    cd: 18 - quality,
    atkcount: 3,
    damagep1: 300 * quality,
    damagep2: 200 * quality,
    buff: buff?.toString(),
    desc: `神剑出鞘，对至多3个敌人造成{p1}%伤害，并附加自身的飞剑攻击${effect ? `，${effect}` : ""}。`,
  });
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon(picture, tone);
  addUpTrack(son, name, quality);
  addLight(book, { types }, son);
}

/**
 * Adds the sword's tempering row and the four parts that open along it. The row's cost joins the
 * ids of all three foods, and its growth comes from UP_CURVE, the same for each sword; only the
 * basic attributes, taken from four times the quality, differ.
 */
function addUpTrack(son: number, name: string, quality: number): void {
  const track = { masType: SwordType.Up, sonType: son };
  const { fp, p6, top } = UP_CURVE;
  const cost = FOOD.map((_, index) => foodOf(index)).join();
  const attrid = book.addAttrs(track, [basicAttrs(4 * quality)]);
  book.addRow({ ...track, name, qua: quality, icon: son, maxgrade: top, cost, fp, p6, attrid });
  for (const [place, { name: partName, unlocksAt, attrs }] of UP_PARTS.entries()) {
    const part = { masType: SwordType.UpPart, sonType: son * 10 + place + 1 };
    // The level counts from 0, so the values run from one to ten times the attrs: a crit of 240
    // becomes 2400 at the last level. The number of entries and the maxgrade below both come from
    // UP_PART_TOP and have to stay equal.
    const levels = times(UP_PART_TOP, (level) => mapAttrs(attrs, (value) => value * (level + 1)));
    const worth = { maxgrade: UP_PART_TOP, needgrade: unlocksAt, attrid: book.addAttrs(part, levels) };
    book.addRow({ ...part, ...worth, name: partName, icon: place + 1, cost: `${BOOK},1`, p1: son });
  }
}

for (const [index, sword] of SWORDS.entries()) addSword(sword, index);
for (const [element, letter, tone] of SEALS) {
  book.files[swordArt.skillAttr(element)] = textBadge(letter, tone, { shape: "flower", size: 44 });
}
// Numbered from 1 like the icon field that addUpTrack writes. The swords share these four
// pictures, so they are drawn once, outside addSword.
for (const [index, { art }] of UP_PARTS.entries()) book.files[swordArt.upPart(index + 1)] = skillIcon(...art);
// Quality and surplus rise with the position: 4, 5, 6 and 4, 8, 12. The ids come from foodOf, as
// they do in the cost of the tempering rows.
for (const [index, [name, exp, art]] of FOOD.entries()) {
  book.goods.push({
    tid: foodOf(index),
    name,
    qua: 4 + index,
    desc: `用于淬炼神剑，每个提供${exp}点经验。`,
    surplus: 4 * (index + 1),
    p1: exp,
    jumpid: String(SourceJump.Road),
    fucjumpid: SWORD_FEEDING_JUMP,
    outsrc: "关卡掉落",
    art: goodsIcon(...art, { mark: "胚" }),
  });
}
book.goods.push({
  tid: BOOK,
  name: "悟剑玉简",
  qua: 6,
  desc: "用于参悟神剑的剑意、剑气、剑魄与剑魂。",
  surplus: 20,
  jumpid: String(SourceJump.Road),
  fucjumpid: SWORD_FEEDING_JUMP,
  outsrc: "关卡掉落",
  art: goodsIcon("tied-scroll", "jade", { mark: "悟" }),
});
const sons = SWORDS.map((_, index) => BLADES + index + 1);
/**
 * With six swords no default applies: the first three are 11 to 13 and heavenly holds 14 to 16. A
 * sword appended to SWORDS joins the second fetter by itself.
 */
const [first = 0, second = 0, third = 0, ...heavenly] = sons;
addFetters(
  book,
  { types },
  {
    fetters: [
      { name: "三剑镇世", quality: 7, art: ["sword-clash", "violet"], members: [first, second, third] },
      { name: "天外剑阵", quality: 9, art: ["sword-array", "gold"], members: heavenly },
    ],
  },
  { card: bladeSystem.types.card, taken: BLADE_FETTERS },
);

const functions = defineFunctions([{ id: NEW_SWORD_SWITCH, name: "神剑", opens: atChapter(CHAPTER) }]);
/**
 * Makes five positions numbered from 1: four that open at the chapters 51, 55, 61 and 67, then the
 * one for VIPs. The spread hands each position's rows to Object.assign, which merges them into a
 * single table; a key used twice would keep only the later row.
 */
const positions = Object.assign(
  {},
  ...[...POSITIONS_OPEN.map(atChapter), atVip(LAST_POSITION_GRADE)].map((opens, index) =>
    privilegeRows(FIGHT_POSITIONS, index + 1, [allOf(opens)]),
  ),
);
const fromLevel = CHAPTER * LEVELS_PER_CHAPTER;
/**
 * An empty array makes flatMap drop an item, so this filters and maps in one pass. The parts are
 * recognised by the masttype that addSword sets on them.
 */
const partItems = book.goods.flatMap(({ tid, masttype }) => (masttype === SwordType.StarPart ? tid : []));
/**
 * The first food is listed twice: if one of the goods is picked evenly, it comes half of the time
 * and the two better ones a quarter each.
 */
const drops: DropTemp[] = [
  { id: SwordType.StarPart, chance: DROPS.part, goods: partItems, fromLevel },
  { id: SwordType.Up, chance: DROPS.food, goods: [foodOf(0), foodOf(0), foodOf(1), foodOf(2)], fromLevel },
  { id: SwordType.UpPart, chance: DROPS.book, goods: [BOOK], fromLevel },
];
/**
 * The attack is named after the sword's model, the same name under which the charging animation is
 * filed at the end.
 */
const show = (model: string) => ({
  atktype: "shoot" as const,
  attack: model,
  bruise: "hit_spark",
  bruiseDelay: 280,
  atkrange: 260,
});
/**
 * The book also holds the rows of the parts and the tempering, so the swords' own are picked by
 * their type.
 */
const swordRows = book.rows.filter(({ masType }) => masType === SwordType.Star);
/**
 * Applies the turn and scale afresh in each phase, so the light and sparks keep moving, unlike the
 * single still that addSword uses for its pictures.
 */
const drawn =
  (look: SwordLook, turn: number, scale = 1): Showpiece =>
  (phase) =>
    at({ turn, scale }, newSword(look)(phase));

export default defineContent(functions, book.content, {
  tables: {
    droptemp: rowsBy("id", drops),
    collectiontemp: albumRows(AlbumType.Arms, swordRows),
    privilegetemp: positions,
  },
  staticData: {
    SKILL_INFO: Object.fromEntries(
      swordRows.map(({ sonType, modulstr = "" }) => [SkillType.NewBlade * 1000 + sonType, show(modulstr)]),
    ),
  },
  animations: joinSheets(
    ...SWORDS.flatMap(({ look }, index) => {
      // Must be the same sum as the model in addSword, since the rows and items refer to the
      // animations by this name.
      const model = String(FIRST_MODEL + index + 1);
      // The same sword drawn twice under one name: at a turn of 18 as the weapon part, and turned
      // by 90 and slightly smaller as the effect that the skill shoots.
      return [
        showpieceSheets(model, drawn(look, 18), AvatarConsts.PART_WEAPON),
        effectSheets({ [model]: charging(drawn(look, 90, 0.85)) }),
      ];
    }),
  ),
  json: { output: { [NEW_SWORD_JUMP]: "神剑铸造", [SWORD_FEEDING_JUMP]: "神剑淬炼" } },
});
