/*
 * Builds the page of the xian books: eight listed books, a hidden ninth, two lines of study and
 * the goods that pay for them. The listed books link to skill families named in sampleSkills,
 * while the ninth has its levels and its cast defined here. All of it gathers in one SkillBook,
 * whose content is read by the export once the statements above have run. The guide, functions,
 * texts and page art join it there.
 */
import { Element } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import { GuideId } from "@/core/guide/GuideId";
import { SkillJump, SkillSwitch } from "@/cultivation/skills/protocol";
import { basicAttrs, itemOf } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { explosion } from "../../battle/effects/fire";
import { InlaidSkill, RareSkill, SampleBuff } from "../../battle/sampleSkills";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { guideList } from "../../guide/guideList";
import { defineHowTo } from "../../widgets/defineHowTo";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { firstGradeOf } from "../rebirthCurve";
import { SkillChapter } from "../skillLoot";
import { SkillBook, shareAt, TOP_GRADE, TOP_STAR } from "./SkillBook";
import { addStudy } from "./schools";

const BOOKS: { name: string; family: number; qua: number; desc: string }[] = [
  { name: "烈焰斩", family: InlaidSkill.flame, qua: 3, desc: "第1关领悟" },
  { name: "玄冰刺", family: InlaidSkill.frost, qua: 3, desc: "第2关领悟" },
  { name: "九天惊雷", family: InlaidSkill.thunder, qua: 4, desc: "第3关领悟" },
  { name: "万剑归宗", family: InlaidSkill.swords, qua: 5, desc: "第5关领悟" },
  { name: "罡风卷云", family: RareSkill.gale, qua: 4, desc: "得残卷领悟" },
  { name: "万毒蚀心", family: RareSkill.venom, qua: 5, desc: "得残卷领悟" },
  { name: "大日金光", family: RareSkill.golden, qua: 6, desc: "得残卷领悟" },
  { name: "陨星坠世", family: RareSkill.meteor, qua: 7, desc: "得残卷领悟" },
];
/** Nobody hears of this one before the rebirth that teaches it. */
const SECRET = { name: "涅槃天火", family: SkillType.Inlaid * 1000 + 9, stage: 7, share: 3600 };
/**
 * Paired with BOOKS by position. The ninth book takes no tone from here, as it has no scroll.
 */
const BOOK_TONES: Tone[] = ["red", "blue", "violet", "gold", "jade", "green", "orange", "pink"];

const book = new SkillBook(SkillJump.Books);

// The son type is the position plus 1, and ties the book's row to its scroll and to its stars.
// Reordering the list would hand a book's ids to another one.
for (const [index, { name, family, ...row }] of BOOKS.entries()) {
  const id = { masType: SkillTrack.Book, sonType: index + 1 };
  // The bound holds the lower qualities at 1: quality 4 would otherwise give 0. Quality 7 gives 3,
  // the same as the hidden book gets below.
  const attrid = book.addAttrs(id, [basicAttrs(Math.max(1, row.qua - 4))]);
  const skillid = skillIdOf(family, 1);
  book.addRow({ ...id, name, icon: family, sort: id.sonType, maxgrade: TOP_GRADE, skillid, attrid, ...row });
  // The row handed over is on the BookStar track, not the Book track of id, because scrolls pay
  // for stars and not for grades. The first character of the name marks the icon, which tells the
  // scrolls apart beyond their tone.
  book.addStarGoods(
    { masType: SkillTrack.BookStar, sonType: id.sonType },
    {
      tid: itemOf(SkillTrack.BookStar, id.sonType),
      name: `${name}残卷`,
      qua: row.qua,
      desc: `记载《${name}》的残卷，可领悟此法或为其升星。`,
      art: goodsIcon("tied-scroll", BOOK_TONES[index], { mark: name.charAt(0) }),
    },
  );
}

const INSIGHT = itemOf(SkillTrack.BookStudy);
// Both studies draw on the same item; they differ in son type and in strength, 20 against 36.
addStudy(book, SkillTrack.BookStudy, 1, INSIGHT, 20);
addStudy(book, SkillTrack.BookStudy, 2, INSIGHT, 36);
book.addGoods({
  tid: INSIGHT,
  name: "悟道笺",
  qua: 4,
  desc: "仙法等级足够后，可用来研习仙法。",
  surplus: 20,
  art: goodsIcon("scroll-brush", "gold"),
});

/**
 * Takes the next free son type, 9 with eight books listed. It moves by itself if a book is added,
 * and its sort and star row follow.
 */
const secret = { masType: SkillTrack.Book, sonType: BOOKS.length + 1 };
const shared = { name: SECRET.name, icon: SECRET.family, qua: 7 };
// Hidden, and with p1 set to the grade that firstGradeOf gives for stage 7, the rebirth that
// teaches it.
book.addRow({
  ...secret,
  ...shared,
  sort: secret.sonType,
  maxgrade: TOP_GRADE,
  skillid: skillIdOf(SECRET.family, 1),
  attrid: book.addAttrs(secret, [basicAttrs(3)]),
  hide: 1,
  p1: firstGradeOf(SECRET.stage),
});
// Stars of the hidden book cost the study item, as the loot lists scrolls for son types 1 to 8 and
// none for this one.
book.addRow({
  ...shared,
  masType: SkillTrack.BookStar,
  sonType: secret.sonType,
  maxgrade: TOP_STAR,
  skillid: skillIdOf(SECRET.family, 0),
  cost: String(INSIGHT),
});
/**
 * The attack name has to match the key given to effectSheets in the export, where its explosion is
 * drawn.
 */
const phoenixFire: SkillShow = {
  action: "aII",
  atktype: "bruise",
  cast: "appear_fire",
  attack: "skill_nirvana",
  bruise: "hit_flame",
  bruiseDelay: 300,
  atkrange: 320,
};
// The text leaves {p1} as a placeholder, unlike the big skills, which write the percentage into
// it. The share runs from 3600 at level 1 to 6840 at level 10.
book.addSkill(
  { family: SECRET.family, name: SECRET.name, art: ["phoenix", "red"], sort: secret.sonType, show: phoenixFire },
  (level) => ({
    cd: 12,
    atkcount: 6,
    p1: Element.Burn,
    damagep1: shareAt(SECRET.share, level),
    damagep2: 2,
    buff: `${SampleBuff.burning}`,
    modul: "skill_flame",
    desc: "对至多6个敌人造成{p1}%伤害，并使其灼烧3秒。",
  }),
);

const howTo = defineHowTo("SealedBookView", "仙法修行", "violet", [
  ["lotus", "积累仙缘", "挂机与击败首领可得仙缘，用来提升仙法等级。"],
  ["tied-scroll", "收集残卷", "残卷可领悟新的仙法；等级到顶后，用它升星。"],
  ["scroll-brush", "研习真意", "等级越高，能研习的层数越多，属性随之增长。"],
]);
const functions = defineFunctions([
  { id: SkillSwitch.Book, name: "仙法", opens: atChapter(SkillChapter.Books) },
  { id: SkillSwitch.BookStar, name: "仙法升星", opens: atChapter(SkillChapter.Stars) },
]);

/**
 * The position in the slot lists is the slot. As the slot text says, either condition is enough:
 * the fifth opens at level 30 or at 2 in the second list, the sixth at 60 or 4.
 */
export default defineContent(functions, book.content, howTo, {
  tables: { chapter_guide: guideList({ [SkillChapter.Books]: { gid: GuideId.SealedBook } }) },
  staticData: {
    SKILL_SLOT_LEVELS: [0, 0, 0, 0, 30, 60],
    SKILL_SLOT_SVIPS: [0, 0, 0, 0, 2, 4],
  },
  animations: effectSheets({ skill_nirvana: explosion("red") }),
  images: pageScenery({ xian_books: ["mystic", 0.6, "library"] }),
  json: { output: { [SkillJump.Books]: "仙法" } },
  texts: {
    skill_tab_books: "仙法",
    skill_slot_terms: "达到{}级或{}可解锁此出战位",
    skill_star_closed: "仙法升星尚未开启",
    novice25: "一键装备最强的仙法",
    novice_books: "一键提升，仙法更强",
    yx_5: "需仙法{}级<font color={}>（{}/{}）</font>",
  },
});
