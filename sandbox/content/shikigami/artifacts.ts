/*
 * Builds the rows, goods, skills and pictures of the companions' artifacts while the module loads.
 * Owners are picked from `COMPANIONS` by element and place; the place fixes their quality, and the
 * quality their attack. For each owner, `addSuit` writes three suit rows and a passive skill, and
 * `addPiece` writes each piece with its goods. All of it gathers in the shared `book`, so the loop
 * must run before `book.content` is exported. `CardColumns` is imported as a type only, which
 * keeps this module and `furtherColumns` from needing each other at run time.
 */
import { ELEMENTS } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, itemOf, RowBook } from "../advance/shared/RowBook";
import type { Subject } from "../art/icon";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import type { CardColumns } from "./furtherColumns";
import { COMPANIONS, type Companion, SLOTS } from "./roster";
import { SkgmChapter } from "./supplies";

/**
 * `flatMap` drops the empty list, so an element with too few companions is skipped and leaves no
 * gap. The order of `COMPANIONS` decides who is first and who is second.
 */
const ofEachElement = (place: number): Companion[] =>
  SLOTS.flatMap(({ element }) => COMPANIONS.filter((companion) => companion.element === element)[place] ?? []);

/** The first two companions of each element have an artifact, and the second ones the better. */
const FIRST_OWNERS = ofEachElement(0);
const LATER_OWNERS = ofEachElement(1);
const OWNERS = [...FIRST_OWNERS, ...LATER_OWNERS];
/**
 * `includes` compares by identity, so the companion must be the very object from `COMPANIONS`; a
 * copy of a later owner would count as quality 6.
 */
const qualityOf = (companion: Companion): number => (LATER_OWNERS.includes(companion) ? 7 : 6);
/** Its owner on a piece. A name's 小 would say that the piece is small. */
const markOf = ({ name }: Companion): string => name.replace(/^小/, "").charAt(0);
/**
 * Quality 6 gives 25 and quality 7 gives 50.
 */
const attackOf = (companion: Companion): number => 25 * (qualityOf(companion) - 5);

const PIECES: readonly [name: string, art: Subject][] = [
  ["灵铃", "bronze-bell"],
  ["护符", "rune-stone"],
  ["战袍", "cape"],
  ["宝珠", "crystal-ball"],
];
const TOP_GRADE = 10;
/** The stars of the card, and the grade that they let its pieces reach. */
const CAPS = "0,2|2,4|5,7|8,10";
/** The grades that all pieces need for the effects of their suit. */
const SUIT_GRADES = [1, 3, 6];
const ELEMENT_DAMAGE = 10;
const COMPANION_ATTACK = 600;
const FIRST_SKILL = 800;

const book = new RowBook();

/** The card's artifact has its number. */
export const artifactColumns: CardColumns = (companion) => (OWNERS.includes(companion) ? { p6: companion.id } : {});

/**
 * Leaves one decimal digit for the piece: companion 12 gets 121 to 124. With more than ten pieces
 * the numbers would run into those of the next companion.
 */
export const pieceNumber = ({ id }: Companion, index: number) => id * 10 + index + 1;

/** The last effect of a suit is told as a passive skill, whose effect is the row's further record. */
function addSuit(companion: Companion): void {
  const id = { masType: SkgmType.ArtifactSuit, sonType: companion.id };
  const family = SkillType.Passive * 1000 + FIRST_SKILL + companion.id;
  // The piece numbers follow the order of `PIECES`. `maxgrade` counts the steps of the suit, not
  // the grades of its pieces.
  const first = { p5: PIECES.map((_, index) => pieceNumber(companion, index)).join(), maxgrade: SUIT_GRADES.length };
  for (const [index, needed] of SUIT_GRADES.entries()) {
    const isLast = index === SUIT_GRADES.length - 1;
    // A first owner has 100 and then 200, a second one 200 and then 400. The last step does not
    // use this value and grants `COMPANION_ATTACK` instead.
    const attack = 4 * attackOf(companion) * (index + 1);
    const base = book.addAttrs(id, [isLast ? { shikigami_atk: COMPANION_ATTACK } : basicAttrs(attack)], index);
    const record = book.attrtemp[base + 1];
    if (record && !isLast) record.desc = `攻击+${attack}，生命与防御同步提升`;
    // The earlier steps point to their attributes through `attrid2`. The last one names its skill
    // and carries its attributes in `attrext`.
    const effect = isLast ? { skillid: skillIdOf(family, 0), attrext: base } : { attrid2: base };
    book.addRow(
      { ...id, ...first, ...effect, name: `${companion.name}法宝`, qua: qualityOf(companion), p2: needed },
      index + 1,
    );
  }
  book.skills.push({
    id: skillIdOf(family, 1),
    name: `${companion.name}·同心`,
    icon: family,
    mtype: SkillType.Passive,
    desc: `被动：人与式神同心，式神攻击永久提升<font color='#41ff28'>${COMPANION_ATTACK}</font>点。`,
  });
  const slot = SLOTS.find(({ element }) => element === companion.element);
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon("aura", slot?.tone ?? "gold");
}

function addPiece(companion: Companion, [kind, art]: (typeof PIECES)[number], index: number): void {
  const { element } = companion;
  const id = { masType: SkgmType.Artifact, sonType: pieceNumber(companion, index) };
  // One number serves both as the cost in the row and as the `tid` of the goods, so a piece is
  // paid for with copies of itself.
  const tid = itemOf(id.masType, id.sonType);
  const name = `${companion.name}的${kind}`;
  // Elements count from 1 and the list from 0, hence the minus one. The attribute's name is put
  // together from the element's stem.
  const damage = { [`${ELEMENTS[element - 1]?.stem}dam`]: ELEMENT_DAMAGE };
  book.addRow({
    ...id,
    name,
    desc: name,
    qua: qualityOf(companion),
    maxgrade: TOP_GRADE,
    cost: `${tid}`,
    p1: element,
    p2: companion.id,
    p3: companion.id,
    p5: CAPS,
    attrid: book.addAttrs(id, [basicAttrs(attackOf(companion))]),
    attrid2: book.addAttrs(id, [damage], 1),
  });
  book.addFood(
    { ...id, maxgrade: TOP_GRADE },
    {
      tid,
      name,
      qua: qualityOf(companion),
      desc: `${companion.name}的贴身之物，用于激活和提升它的法宝。`,
      masttype: id.masType,
      sontype: id.sonType,
      p2: attributeRecord(basicAttrs(attackOf(companion))).attrcap,
      p3: SkgmType.ArtifactSuit,
      jumpid: [SourceJump.ChapterBoss, SourceJump.Road].join(),
      fucjumpid: ShikigamiJump.Artifacts,
      art: goodsIcon(art, SLOTS.find((slot) => slot.element === element)?.tone, { mark: markOf(companion) }),
    },
  );
}

for (const companion of OWNERS) {
  addSuit(companion);
  for (const [index, piece] of PIECES.entries()) addPiece(companion, piece, index);
}

const piecesOf = (owners: readonly Companion[]): number[] =>
  owners.flatMap((owner) => PIECES.map((_, index) => itemOf(SkgmType.Artifact, pieceNumber(owner, index))));
/**
 * Four goods for each owner, in the order of `PIECES`. The lists stay apart because
 * `companionLoot` supplies the second from a later chapter.
 */
export const ARTIFACT_GOODS = piecesOf(FIRST_OWNERS);
export const LATER_ARTIFACT_GOODS = piecesOf(LATER_OWNERS);

const functions = defineFunctions([
  { id: ShikigamiSwitch.Artifacts, name: "式神法宝", opens: atChapter(SkgmChapter.Artifacts) },
]);

export default defineContent(functions, book.content, {
  json: { output: { [ShikigamiJump.Artifacts]: "式神法宝" } },
  staticData: { SKGM_GOD_EQUIP_AUTO: 0, LIFE_SKGM_TYPE: FIRST_OWNERS.map(({ id }) => id) },
  texts: {
    shikigami_tab_artifacts: "法宝",
    shikigami_artifact_card: "专属威能",
    shikigami_artifact_none: "这一系还没有可炼的法宝",
    shikigami143: "已与式神共鸣",
    shikigami144: "激活{}后，威能全开（战力{}）",
    shikigami146: "所属式神达到{}星后，才能继续提升",
    public099: "材料不足，无法提升",
    turnsuit_3: "材料不足，无法激活",
    ...Object.fromEntries(
      SLOTS.flatMap(({ element }) => [
        [`shikigami154_${element}`, "式神总战力：{}"],
        [`shikigami155_${element}`, "拥有式神：{}"],
      ]),
    ),
    saft5: "套装部件：{}/{}",
    shikigami_artifact_effects: "已激活效果：{}/{}",
    saft6: "全部件达{}级",
    shikigami119: "{} {}级",
    shikigami120: "{}（未激活）",
  },
});
