/*
 * Assembles what the game loads about the children: cards, skills, goods, drops, privileges,
 * pictures, animations and texts. Order in the roster carries meaning here: a child's index gives
 * its sort and its model name, and a skill's index gives its number. Card content, skill rows and
 * birth goods are built first as separate pieces, and then the talent books within the finished
 * card tables are changed in place. The default export joins those pieces and adds the tables,
 * sheets and texts that depend on several of them.
 */
import { SkillType } from "@/battle/records/SkillType";
import { getChildSkillIcon } from "@/child/childIcons";
import { childSystem } from "@/child/model/childSystems";
import { CHILD_SKILL, ChildJump, ChildType, WORK_PRIVILEGE } from "@/child/model/protocol";
import { BagType } from "@/core/goods/BagType";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { substituteOf } from "../advance/shared/cardRows";
import { cardSystemContent } from "../advance/shared/cardSystemContent";
import { godwareCard } from "../advance/shared/godwareSource";
import { itemOf, RowBook } from "../advance/shared/RowBook";
import { picture, place } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { mailTexts } from "../social/mail/mailTexts";
import { STANDING_MOTIONS } from "../world/creatures/motion";
import { creatureMapSheets, creatureScreenSheet, creatureStill } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import { garden } from "./looks/garden";
import { CHILD_SKILLS, CHILDREN } from "./roster";
import { BIRTH_COUNT, BirthGoods, CHILD_CHAPTER } from "./supplies";

const MAP_SCALE = 0.8;
/**
 * Serves as the skill's icon, as its key in SKILL_INFO and as the name of the icon's file. The
 * three must agree, so change it here and not at one of the uses.
 */
const SKILL_FAMILY = Math.floor(CHILD_SKILL / 1000);
const SKILL_SHARE = 1600;
/** What each child at work adds to the skill: so much of the power of all of them, in per mille. */
const POWER_SHARE = 300;
const SKILL_TARGETS = 3;
/** What opens the six places at work. */
const PLACES = [
  atChapter(CHILD_CHAPTER),
  atChapter(CHILD_CHAPTER + 2),
  atChapter(CHILD_CHAPTER + 5),
  atChapter(CHILD_CHAPTER + 9),
  atChapter(CHILD_CHAPTER + 14),
  atVip(5),
];
/** Of each kill, in per mille. */
const DROP_CHANCE = { normal: 12, senior: 5, book: 3 } as const;

/** They never walk or die. */
const FIGHT_MOTIONS = Object.fromEntries(
  Object.entries(STANDING_MOTIONS).filter(([action]) => action !== AvatarConsts.ACTION_DIE),
);

/**
 * The text goes in untouched, so placeholders survive: child5 ends up with four {} to be filled in
 * order, two within the grey and two after it.
 */
const grey = (text: string) => `<font color=#989898>${text}</font>`;
/**
 * Counts from 1, so the child at index 0 is child1. The cards and the sheets both take their model
 * from here, since a card finds its figure only under the same name.
 */
const modelOf = (index: number) => `child${index + 1}`;

/**
 * A child with a kind of birth points to the family page; one without takes source, link and row
 * from godwareCard. That row is spread first, so sort, p1 and p5 win over whatever it holds. In p5
 * the pairs of skill and star become text: [[1, 1], [2, 3]] gives "1,1|2,3".
 */
const content = cardSystemContent(childSystem, {
  name: "仙童",
  art: ["baby-face", "pink"],
  opens: atChapter(CHILD_CHAPTER),
  foundAt: String(SourceJump.Road),
  cardsLink: ChildJump.cards,
  cards: CHILDREN.map(({ name, quality, tone, doll, born, skills }, index) => ({
    name,
    quality,
    model: modelOf(index),
    art: [creatureStill(doll), tone],
    source: born ? "仙侣孕育" : godwareCard.source,
    foundAt: born ? String(ChildJump.family) : godwareCard.foundAt,
    row: {
      ...(born ? undefined : godwareCard.row),
      sort: index,
      p1: born,
      p5: skills.map((skill) => skill.join()).join("|"),
    },
  })),
  talents: [
    { name: "手足", art: ["linked-rings", "pink"], desc: "兄弟姐妹，同心同力。", attrs: { hp: 3600, def: 140 } },
    { name: "慧根", art: ["lotus", "cyan"], desc: "一点即通，过目不忘。", attrs: { hit: 200, crit: 120 } },
    { name: "虎胆", art: ["tiger-head", "orange"], desc: "初生牛犊，不畏强敌。", attrs: { atk: 280 } },
  ],
  fetters: [
    { name: "竹马青梅", quality: 5, art: ["bamboo", "green"], members: [1, 2, 3] },
    { name: "星月相随", quality: 6, art: ["moon-orbit", "violet"], members: [3, 4, 5] },
    { name: "满堂祥瑞", quality: 7, art: ["dragon-head", "gold"], members: [4, 5, 6] },
    { name: "六合同心", quality: 8, art: ["linked-rings", "jade"], members: [1, 2, 3, 4, 5, 6] },
  ],
});

/** The last one stands in front. */
const TROOP = [
  [26, 46],
  [86, 46],
  [56, 54],
] as const;
/**
 * Shows the first three children of the roster, painted in the order of TROOP so that later ones
 * cover earlier ones.
 */
const troop = picture(112, 100, () =>
  TROOP.map(([x, y], index) => {
    // Undefined when the roster has fewer children than TROOP has places; the place then stays
    // empty.
    const child = CHILDREN[index];
    return child && place(creatureStill(child.doll), x, y);
  }),
);

const book = new RowBook();
for (const [index, { name, desc, art, attrs }] of CHILD_SKILLS.entries()) {
  // The number is the index plus one, and it is what the roster's skill pairs refer to: a pair [1,
  // 3] means the first entry here, at star 3. Moving an entry in CHILD_SKILLS therefore gives
  // other skills to the children.
  const id = { masType: ChildType.Skill, sonType: index + 1 };
  // A skill has a single grade, hence one set of attributes in the list. addAttrs runs while the
  // row is being made, because the row needs the id it returns.
  book.addRow({ ...id, name, desc, maxgrade: 1, icon: id.sonType, attrid: book.addAttrs(id, [attrs]) });
  book.files[getChildSkillIcon(id.sonType)] = skillIcon(...art);
}
book.skills.push({
  id: CHILD_SKILL,
  icon: SKILL_FAMILY,
  name: "童子齐来",
  mtype: SkillType.Child,
  cd: 20,
  atkcount: SKILL_TARGETS,
  damagep1: SKILL_SHARE,
  damagep2: POWER_SHARE,
  desc: `历练中的仙童一拥而上，造成{}%伤害，每位仙童另附加众仙童总战力${POWER_SHARE / 10}%的伤害。`,
});

/**
 * Shared by the birth goods and the talent books, as both drop on the road and both lead on to the
 * family page.
 */
const fromTheRoad = { jumpid: String(SourceJump.Road), outsrc: "关卡掉落", fucjumpid: ChildJump.family };
const births = defineGoods([
  {
    tid: BirthGoods.normal,
    name: "同心露",
    qua: 4,
    desc: `仙侣同饮${BIRTH_COUNT}滴，可孕育一位仙童。`,
    art: goodsIcon("water-drop", "pink", { mark: "心" }),
    ...fromTheRoad,
  },
  {
    tid: BirthGoods.senior,
    name: "麒麟玉露",
    qua: 6,
    desc: `仙侣同饮${BIRTH_COUNT}滴，可孕育一位天资卓绝的仙童。`,
    art: goodsIcon("water-drop", "gold", { mark: "麟" }),
    ...fromTheRoad,
  },
]);

/** They have a bag of their own. */
const talentBooks = Object.values(content.tables.goodstemp).filter(
  ({ tid }) => tid > itemOf(ChildType.Talent, 0) && tid < itemOf(ChildType.Talent + 1, 0),
);
// These are the very row objects held by content.tables.goodstemp, so assigning to them changes
// the content itself. It has to happen before the content is handed to defineContent below.
for (const item of talentBooks) Object.assign(item, fromTheRoad, { nbtype: BagType.ChildrenSkills });
/**
 * What the third drop row can give: the talent books and the card system's substitute.
 */
const lessons = [...talentBooks.map(({ tid }) => tid), substituteOf(childSystem)];
/**
 * Drops begin with the chapter that opens the children, turned into a level by the number of
 * levels in a chapter.
 */
const fromLevel = CHILD_CHAPTER * LEVELS_PER_CHAPTER;

/**
 * The six places become privilege rows numbered from 1 and are merged into one table. The two
 * births are written as goods and count, joined by a bar, with the same BIRTH_COUNT that the
 * goods' descriptions quote. Every child gets two sheets under one model name: a scaled one for
 * the map, without the motion of dying, and one for the screen.
 */
export default defineContent(content, book.content, births, {
  tables: {
    privilegetemp: Object.assign(
      {},
      ...PLACES.map((opens, index) => privilegeRows(WORK_PRIVILEGE, index + 1, [allOf(opens)])),
    ),
    droptemp: rowsBy("id", [
      { id: ChildType.Child, chance: DROP_CHANCE.normal, goods: [BirthGoods.normal], fromLevel },
      { id: ChildType.Skill, chance: DROP_CHANCE.senior, goods: [BirthGoods.senior], fromLevel },
      { id: ChildType.Talent, chance: DROP_CHANCE.book, goods: lessons, fromLevel },
    ]),
  },
  config: { BIRTH_CONF1: `${BirthGoods.normal},${BIRTH_COUNT}|${BirthGoods.senior},${BIRTH_COUNT}` },
  staticData: {
    SKILL_INFO: { [SKILL_FAMILY]: { bruise: "hit_spark", bruiseDelay: 700, atkrange: 260 } },
  },
  files: {
    [IconManager.getSkillIconByIcon(SKILL_FAMILY)]: skillIcon(troop, "pink"),
  },
  images: { "scenery_child.jpg": garden() },
  animations: joinSheets(
    ...CHILDREN.flatMap(({ doll }, index) => [
      creatureMapSheets(modelOf(index), doll, MAP_SCALE, FIGHT_MOTIONS),
      creatureScreenSheet(modelOf(index), doll),
    ]),
  ),
  json: { output: { [ChildJump.family]: "仙童孕育", [ChildJump.cards]: "仙童升星" } },
  texts: {
    ...mailTexts({
      child_born: [
        "仙童降生",
        "恭喜道友！仙侣{}迎来了仙童{}。\n\n仙童住在仙侣的庭院里，他的一部分属性也归你所有。你也可以在自己的庭院孕育仙童。",
      ],
    }),
    child_family: "庭院",
    child_none: "庭院里还静悄悄的。\n与仙侣孕育仙童，再让他们下山历练，\n便会在战斗中一拥而上。",
    child_dress: "装扮",
    child_skill: "仙童技能",
    child_at_work: "历练中的仙童：{}位",
    child_work: "派去历练",
    child_work_full: "历练的位置已满，可先让一位仙童回家休息",
    child_rest: "回家休息",
    child_birth: "孕育仙童",
    child_birth_hint: "每次迎来一位新的仙童；全部到齐后，则获得升星用的仙童卡",
    child_birth_normal: "仙侣同心",
    child_birth_senior: "麒麟送子",
    child2: "仙童历练",
    child3: "历练中的仙童会与你并肩作战，人数越多，威力越强",
    child5: `${grey("{}达到{}星后解锁")}（{}/{}）`,
    child10: "仙童装扮",
    child11: "兵器",
    child12: "羽翼",
    child13: "点击兵器，为仙童佩带或卸下",
    child14: "点击羽翼，为仙童佩带或卸下",
    child15: "一键装扮",
    child25: "没有闲着的仙童，先孕育一位吧",
    childrenAttr9: "<font color=#ffe241>{}星解锁</font>\n{}：{}",
    children46: "还没有仙童兵器",
    children47: "还没有仙童羽翼",
    skillchild1: "技能范围",
    cshow1: "仙童总战力：{}",
    cshow2: "仙童数量：{}",
    profile_children: "仙童",
    friend26_child: "仙童",
  },
});
