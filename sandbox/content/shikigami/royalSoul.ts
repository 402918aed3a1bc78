/*
 * Builds the royal souls: skills tied to an element, each made up of eight parts that are goods as
 * well as upgrade rows. The main loop gives each skill its row and icons, then its parts with
 * their goods, and sorts the goods into open and hidden ones. A second loop draws an emblem and a
 * ring for each element slot. The loops have to run before the switch is defined, because its
 * preview shows goods that the first one collects.
 */
import { GuideId } from "@/core/guide/GuideId";
import { SourceJump } from "@/items/tips/protocol";
import { elementEmblem } from "@/shikigami/frame/shikigamiPictures";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { ELEMENT_RING, royalSoulIcons } from "@/shikigami/royalsoul/royalSoulArt";
import { basicAttrs, itemOf, RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { emblem, type Subject } from "../art/icon";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { group, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { SLOTS } from "./roster";
import { SkgmChapter } from "./supplies";

/**
 * A skill's number is not stored here but comes from its place in SKILLS.
 */
interface SkillRecipe {
  /**
   * Has to match the element of a slot in the roster, from which the skill takes its tone.
   */
  element: number;
  name: string;
  art: Subject;
  /**
   * Shared by the skill and its parts. Attributes grow with quality less 5, so a skill of quality
   * 5 would give basicAttrs(0).
   */
  quality: number;
  /** It is listed only once the player has something for it. */
  hide?: 1;
}

/**
 * New skills belong at the end: one put in between would shift the son types of those after it,
 * and the numbers of their parts and goods. An element may have more than one, as the first and
 * the last show.
 */
const SKILLS: readonly SkillRecipe[] = [
  { element: 1, name: "朱雀御魂", art: "fire-silhouette", quality: 6 },
  { element: 2, name: "玄冥御魂", art: "snowflake-1", quality: 6 },
  { element: 3, name: "雷泽御魂", art: "lightning-helix", quality: 6 },
  { element: 4, name: "青萝御魂", art: "vine-flower", quality: 6 },
  { element: 5, name: "太阴御魂", art: "moon", quality: 6 },
  { element: 6, name: "太阳御魂", art: "sun", quality: 6 },
  { element: 1, name: "祝融御魂", art: "burning-eye", quality: 8, hide: 1 },
];
/** The eight trigrams, by what they stand for. */
const PARTS: readonly [name: string, art: Subject][] = [
  ["乾天", "temple-gate"],
  ["兑泽", "water-drop"],
  ["离火", "small-fire"],
  ["震雷", "lightning-trio"],
  ["巽风", "whirlwind"],
  ["坎水", "waterfall"],
  ["艮山", "mountains"],
  ["坤地", "stone-sphere"],
];
/** What turns round the skills of each element. */
const ELEMENT_SIGNS: readonly Subject[] = [
  "small-fire",
  "snowflake-2",
  "focused-lightning",
  "poison-bottle",
  "moon",
  "sun",
];
/**
 * One sign every 22.5 degrees, large and small by turns, 18 and 10.
 */
const RING_SIGNS = 16;
/**
 * Each sign is drawn this far above the centre and then turned about it with its group.
 */
const RING_RADIUS = 88;
const TOP_GRADE = 10;
/**
 * For each point of quality above 5: a part of quality 6 has 6 and one of quality 8 has 18,
 * against 60 and 180 for the skill.
 */
const PART_ATTACK = 6;
const SKILL_ATTACK = 60;
/** What each gives the companions as soon as it is awake. */
const AWAKENED = { shikigami_atk: 60, shikigami_crit: 15, shikigami_critdam: 15 };

const book = new RowBook();
const ownGoods: number[] = [];
/**
 * Kept apart so that whoever hands out goods can treat the parts of hidden skills differently.
 */
const hiddenGoods: number[] = [];

for (const [index, { element, name, art, quality: qua, hide }] of SKILLS.entries()) {
  const skill = { masType: SkgmType.RoyalSkill, sonType: index + 1 };
  const tone = SLOTS.find((slot) => slot.element === element)?.tone ?? "gold";
  // Numbers run on across the skills: the first has parts 1 to 8, the second 9 to 16, the seventh
  // 49 to 56. The count of PARTS is the stride, so a ninth part would renumber all but those of
  // the first skill.
  const partNumber = (place: number) => index * PARTS.length + place + 1;
  // The goods of the skill's first part, which p3 of the skill row refers to.
  const emblemOf = itemOf(SkgmType.RoyalPart, partNumber(0));
  // Leads to its eight parts through p5, while each part leads back through p2.
  book.addRow({
    ...skill,
    name,
    qua,
    hide,
    icon: skill.sonType,
    maxgrade: TOP_GRADE,
    sort: skill.sonType,
    p1: element,
    p3: emblemOf,
    p5: PARTS.map((_, place) => partNumber(place)).join(),
    attrid: book.addAttrs(skill, [basicAttrs(SKILL_ATTACK * (qua - 5))]),
    attrid2: book.addAttrs(skill, [AWAKENED], 1),
  });
  // The same drawing in two sizes, 150 for the skill and 80 for the tips.
  book.files[royalSoulIcons.getShikigamiRsSkill(skill.sonType)] = skillIcon(art, tone, 150);
  book.files[royalSoulIcons.getShikigamiRsTips(skill.sonType)] = skillIcon(art, tone, 80);

  for (const [place, [partName, partArt]] of PARTS.entries()) {
    const part = { masType: SkgmType.RoyalPart, sonType: partNumber(place) };
    // Ties the part's cost, its p3 and the goods defined below to one number.
    const tid = itemOf(part.masType, part.sonType);
    // Takes the first two characters of the skill's name, so 朱雀御魂 with 乾天 becomes 朱雀·乾天. A new
    // skill needs a name that can be cut there.
    const fullName = `${name.slice(0, 2)}·${partName}`;
    book.addRow({
      ...part,
      name: fullName,
      qua,
      maxgrade: TOP_GRADE,
      cost: `${tid},1`,
      p2: skill.sonType,
      p3: tid,
      attrid: book.addAttrs(part, [basicAttrs(PART_ATTACK * (qua - 5))]),
    });
    // Defines the goods that the cost above asks for, with the same name and quality. Only those
    // of a hidden skill are drawn as precious.
    book.addFood(
      { ...part, maxgrade: TOP_GRADE },
      {
        tid,
        name: fullName,
        qua,
        desc: `注入「${name}」的${partName}之位，集齐八位便可唤醒御魂。`,
        masttype: part.masType,
        sontype: part.sonType,
        jumpid: [SourceJump.ChapterBoss, SourceJump.Road].join(),
        fucjumpid: ShikigamiJump.RoyalSoul,
        art: goodsIcon(partArt, tone, { precious: hide !== undefined }),
      },
    );
    (hide ? hiddenGoods : ownGoods).push(tid);
  }
}

/** Small signs of an element all round, upright towards the middle. */
const elementRing = (subject: Subject, tone: Tone): Picture =>
  picture(ELEMENT_RING, ELEMENT_RING, () =>
    times(RING_SIGNS, (index) =>
      group(
        { transform: `translate(${ELEMENT_RING / 2} ${ELEMENT_RING / 2}) rotate(${(360 * index) / RING_SIGNS})` },
        emblem(subject, 0, -RING_RADIUS, index % 2 ? 10 : 18, tone),
      ),
    ),
  );

for (const { element, tone, skill } of SLOTS) {
  book.files[elementEmblem(element)] = skillIcon(skill.icon, tone, 64);
  // The signs are listed from element 1 on, hence the minus one; an element beyond the list would
  // get the glint.
  book.files[royalSoulIcons.getElementRing(element)] = elementRing(ELEMENT_SIGNS[element - 1] ?? "glint", tone);
}

/**
 * The loop above has filled both lists by now, in the order of the skills and their parts.
 */
export const ROYAL_SOUL_GOODS = ownGoods;
export const HIDDEN_SOUL_GOODS = hiddenGoods;

/**
 * The preview offers one each of the first four parts of the first skill, which is why it shows
 * that skill's art.
 */
const functions = defineFunctions([
  {
    id: ShikigamiSwitch.RoyalSoul,
    name: "式神御魂",
    opens: atChapter(SkgmChapter.RoyalSoul),
    preview: {
      desc: "八位归元，唤醒御魂",
      art: skillIcon("fire-silhouette", "orange", 120),
      reward: ownGoods
        .slice(0, 4)
        .map((tid) => `${tid},1`)
        .join("|"),
    },
  },
]);

/**
 * The guide is keyed one chapter number above the one given to the switch. The text for an empty
 * slot is written once for each element.
 */
export default defineContent(functions, book.content, {
  tables: {
    chapter_guide: guideList({ [SkgmChapter.RoyalSoul + 1]: { gid: GuideId.SkgmRoyalSoul } }),
  },
  json: { output: { [ShikigamiJump.RoyalSoul]: "式神御魂" } },
  staticData: { SKGM_SOUL_AUTO: 0 },
  texts: {
    shikigami_tab_soul: "御魂",
    shikigami_soul_part: "御魂之位",
    shikigami_soul_skill: "御魂",
    shikigami44: "当前属性",
    shikigami110: "{}级{}",
    shikigami111: "八位皆高于御魂后，方可进阶",
    shikigami114: "一键注灵",
    shikigami115: "激活属性",
    shikigami117: "{}级",
    shikigami181: "御魂进阶",
    shikigami_soul_empty: "激活该位置后，御魂便会现世",
    output04: "材料来源",
    tendons11: "（已生效）",
    public169: "{}级",
    novice24: "为御魂注灵，八位归元",
    ...Object.fromEntries(SLOTS.map(({ element }) => [`shikigami136_${element}`, "请先激活该位置的式神"])),
  },
});
