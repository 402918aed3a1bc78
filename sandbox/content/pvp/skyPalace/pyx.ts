/*
 * Builds the content of four caskets, each with four parts and two skills. One loop fills the
 * shared RowBook and the list of skills: parts and skills come first, because the row of the
 * casket lists their numbers. The goods, the drop and the veterans' gift are read from the book
 * afterwards, so they must stay below the loop.
 */
import { SkillType } from "@/battle/records/SkillType";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { SourceJump } from "@/items/tips/protocol";
import { PALACE_SHOP_JUMP, PYX_JUMP } from "@/pvp/skyPalace/palace";
import { PYX_SWITCH, PyxType } from "@/pvp/skyPalace/pyx/PyxState";
import { pyxArt } from "@/pvp/skyPalace/pyx/pyxArt";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { PALACE_CHAPTER } from "./chapters";
import { pyxPicture } from "./pyxArt";

/**
 * One scroll serves every skill, whereas each part is raised with a good of its own.
 */
const SCROLL = itemOf(PyxType.Skill);
const TOP_SUIT = 10;
const TOP_PART = 50;
const TOP_SKILL = 10;
/** Of each kill, in per mille. */
const DROP_CHANCE = 8;
/**
 * How many of each listed part go into VETERAN_PYX_GOODS.
 */
const VETERAN_PARTS = 12;
const FIRST_SKILL = 36_400_000;
/**
 * The distance between the ids of two skills, which leaves space for the levels in between.
 */
const SKILL_BLOCK = 100;
/** The grades of a suit at which its skills unlock. */
const UNLOCKS = [1, 3];

interface Pyx {
  name: string;
  sign: string;
  tone: Tone;
  quality: number;
  /**
   * The gain is for one level. The words state the same figure again, so both must change
   * together.
   */
  skills: readonly [name: string, sign: string, gain: AttributeTemp, words: (level: number) => string][];
}

/**
 * The order fixes the numbers of caskets, parts and skills. A new casket belongs at the end, since
 * one put earlier would renumber those after it.
 */
const PYXES: readonly Pyx[] = [
  {
    name: "日曜宝匣",
    sign: "sun",
    tone: "gold",
    quality: 5,
    skills: [
      ["曜日", "sunrise", { atk: 120 }, (level) => `攻击提升${120 * level}点`],
      ["炎护", "fire-shield", { def: 60 }, (level) => `防御提升${60 * level}点`],
    ],
  },
  {
    name: "月华宝匣",
    sign: "moon",
    tone: "cyan",
    quality: 6,
    skills: [
      ["月影", "moon-claws", { dodge: 60 }, (level) => `闪避提升${60 * level}点`],
      ["清辉", "wave-crest", { hp: 3000 }, (level) => `生命提升${3000 * level}点`],
    ],
  },
  {
    name: "星罗宝匣",
    sign: "polar-star",
    tone: "violet",
    quality: 7,
    skills: [
      ["星陨", "star-swirl", { crit: 90 }, (level) => `暴击提升${90 * level}点`],
      ["列宿", "star-formation", { hit: 90 }, (level) => `命中提升${90 * level}点`],
    ],
  },
  {
    name: "太虚宝匣",
    sign: "vortex",
    tone: "red",
    quality: 8,
    skills: [
      ["归墟", "vortex", { atk: 260 }, (level) => `攻击提升${260 * level}点`],
      ["不灭", "heart-shield", { hp: 7000 }, (level) => `生命提升${7000 * level}点`],
    ],
  },
];
const PARTS = [
  ["天盖", "umbrella"],
  ["玉身", "chest"],
  ["灵锁", "padlock"],
  ["元珠", "crystal-ball"],
] as const;

const book = new RowBook();
const skills: SkillTemp[] = [];
for (const [index, { name, sign, tone, quality, skills: known }] of PYXES.entries()) {
  const suit = index + 1;
  // The base for attributes: the casket uses it whole and each of its four parts a quarter, so the
  // first has 60 and 15.
  const strength = 60 * suit;
  const parts = PARTS.map(([piece, subject], place) => {
    // Parts count on across caskets from 1 to 16: the second part of the third casket is 2 * 4 + 1
    // + 1 = 10.
    const id = { masType: PyxType.Part, sonType: index * PARTS.length + place + 1 };
    const tid = itemOf(id.masType, id.sonType);
    // The first two characters of the casket's name lead the part's, as in 日曜天盖.
    const title = `${name.slice(0, 2)}${piece}`;
    const art = goodsIcon(subject, tone);
    const attrid = book.addAttrs(id, [basicAttrs(strength / 4)]);
    // Each upgrade costs one of the part's own good, the same tid that addFood registers below.
    book.addRow({ ...id, name: title, icon: id.sonType, qua: quality, maxgrade: TOP_PART, cost: `${tid},1`, attrid });
    book.files[pyxArt.part(id.sonType)] = art;
    book.addFood(
      { ...id, maxgrade: TOP_PART },
      {
        tid,
        name: title,
        qua: quality,
        masttype: id.masType,
        sontype: id.sonType,
        art,
        desc: `${name}的部件，可提升其等级。`,
        fucjumpid: PYX_JUMP,
        jumpid: String(SourceJump.Road),
        outsrc: "关卡掉落",
      },
    );
    return id.sonType;
  });
  const learnt = known.map(([title, subject, gain, words], place) => {
    // This counts by the casket's own number of skills, so all caskets need equally many or their
    // numbers would clash.
    const id = { masType: PyxType.Skill, sonType: index * known.length + place + 1 };
    const levels = Array.from({ length: TOP_SKILL }, (_, level) => level + 1);
    // Levels are added to this base: skill 3 at level 10 has the id 36,400,310.
    const skillid = FIRST_SKILL + id.sonType * SKILL_BLOCK;
    // One record for each level, growing in a straight line: 120 atk becomes 360 at level 3.
    const records = levels.map((level) =>
      Object.fromEntries(Object.entries(gain).map(([key, value]) => [key, Number(value) * level])),
    );
    skills.push(
      ...levels.map((level) => ({ id: skillid + level, name: title, mtype: SkillType.Passive, desc: words(level) })),
    );
    // Here p5 is the casket grade that unlocks the skill. UNLOCKS needs an entry for each place,
    // as a gap would become the text "undefined".
    book.addRow({
      ...id,
      name: title,
      icon: id.sonType,
      maxgrade: TOP_SKILL,
      skillid,
      p5: String(UNLOCKS[place]),
      cost: `${SCROLL},1`,
      attrid: book.addAttrs(id, records),
    });
    book.files[pyxArt.skill(id.sonType)] = skillIcon(subject, tone);
    return id.sonType;
  });
  const id = { masType: PyxType.Suit, sonType: suit };
  const attrid = book.addAttrs(id, [basicAttrs(strength)]);
  // On a casket p5 lists its parts and p6 its skills: "1,2,3,4" and "1,2" for the first.
  const members = { p5: parts.join(), p6: learnt.join() };
  book.addRow({ ...id, name, icon: suit, sort: suit, qua: quality, maxgrade: TOP_SUIT, attrid, ...members });
  book.files[pyxArt.suit(suit)] = pyxPicture(sign, tone);
}

const pieces = book.goods.map(({ tid }) => tid);
const goods = defineGoods([
  {
    tid: SCROLL,
    name: "匣灵真解",
    qua: 6,
    desc: "参悟天宫宝匣的技能所用。",
    surplus: 20,
    jumpid: String(PALACE_SHOP_JUMP),
    outsrc: "天宫宝阁",
    fucjumpid: PYX_JUMP,
    art: goodsIcon("scroll-unfurled", "gold", { precious: true }),
  },
]);
const functions = defineFunctions([{ id: PYX_SWITCH, name: "天宫宝匣", opens: atChapter(PALACE_CHAPTER + 3) }]);
/**
 * Drops begin at the first level reckoned from the same chapter that opens the caskets, so both
 * offsets must move together.
 */
const drop = {
  id: PyxType.Part,
  chance: DROP_CHANCE,
  goods: pieces,
  fromLevel: (PALACE_CHAPTER + 3) * LEVELS_PER_CHAPTER,
};

/**
 * The veterans' gift is written as "tid,count" entries parted by bars: the first eight goods of
 * the book, 12 of each, then 20 scrolls.
 */
export default defineContent(functions, book.content, goods, {
  tables: {
    skilltemp: rowsBy("id", skills),
    droptemp: rowsBy("id", [drop]),
  },
  config: {
    VETERAN_PYX_GOODS: [...pieces.slice(0, 8).map((tid) => `${tid},${VETERAN_PARTS}`), `${SCROLL},20`].join("|"),
  },
  json: { output: { [PYX_JUMP]: "天宫宝匣" } },
  texts: {
    lx_pyx: "宝匣",
    lx_pyx_part: "宝匣部件",
    lx_pyx_skill: "宝匣技能",
    lx_pyx_effect: "技能效果",
    lx_pyx_grade: "{}阶",
    lx_pyx_first: "全部部件达到{}级可激活",
    lx_pyx_next: "全部部件达到{}级可进阶",
    lx_pyx_needs_parts: "全部部件达到{}级后方可进阶",
    lx_pyx_skill_locked: "宝匣达到{}阶后解锁",
    lx42: "宝匣总属性",
    lx47: "{}（{}阶解锁）",
    lx48: "{} {}级",
    lx49: "暂无可提升的部件",
  },
});
