/*
 * Builds the four shentong as skills that grow along two tracks: grades paid with a sand they
 * share, and stars paid with a rune of their own. The loop writes one row to either track for the
 * same skill family, then adds the levels of the skill and the goods for its stars. The study and
 * the two shared goods follow, and book.content is read after these additions.
 */
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import { SkillJump, SkillSwitch } from "@/cultivation/skills/protocol";
import { basicAttrs, itemOf } from "../../advance/shared/RowBook";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { SampleBuff } from "../../battle/sampleSkills";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { defineHowTo } from "../../widgets/defineHowTo";
import { SkillChapter } from "../skillLoot";
import { type Art, SkillBook, shareAt, TOP_GRADE, TOP_STAR } from "./SkillBook";
import { addStudy } from "./schools";

const SHENTONG: {
  name: string;
  qua: number;
  art: Art;
  /**
   * shareAt works out the share of a level from this, in per mille: a result of 3000 is told as
   * 300%.
   */
  share: number;
  /**
   * Goes into p1 and p2 of the star row: how many phantoms must be active, and the step they are
   * asked to have.
   */
  asks: [cards: number, step: number];
  show: SkillShow;
  buff: number;
  /**
   * The words for buff, written by hand. Nothing derives them from it, so the two must be changed
   * together.
   */
  effect: string;
  sound: string;
}[] = [
  {
    name: "法天象地",
    qua: 4,
    art: ["sky-giant", "orange"],
    share: 3000,
    asks: [1, 1],
    show: { atktype: "bruise", attack: "boss_quake", bruise: "hit_spark" },
    buff: SampleBuff.lastStand,
    effect: "对决中生命不足三成时，另得金身2.5秒",
    sound: "skill_thunder",
  },
  {
    name: "三昧真火",
    qua: 5,
    art: ["dragon-breath", "red"],
    share: 3300,
    asks: [1, 2],
    show: { atktype: "shoot", attack: "skill_flame", bruise: "hit_flame" },
    buff: SampleBuff.unveiled,
    effect: "并焚尽其增益",
    sound: "skill_flame",
  },
  {
    name: "掌心神雷",
    qua: 6,
    art: ["lightning-shield", "violet"],
    share: 3700,
    asks: [2, 3],
    show: { atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder" },
    buff: SampleBuff.cleansed,
    effect: "并驱散自身的减益",
    sound: "skill_thunder",
  },
  {
    name: "斗转星移",
    qua: 7,
    art: ["star-swirl", "cyan"],
    share: 4200,
    asks: [3, 4],
    show: { vanishTime: 240, teleport: 130, atktype: "bruise", attack: "skill_golden", bruise: "hit_shadow" },
    buff: SampleBuff.polymorph,
    effect: "并将其变作小兔3秒",
    sound: "skill_swords",
  },
];

const book = new SkillBook(SkillJump.Shentong);
const SPIRIT_SAND = itemOf(SkillTrack.Shentong);
const DAO_MARK = itemOf(SkillTrack.ShentongStudy);

for (const [index, { name, qua, art, share, asks, show, buff, effect, sound }] of SHENTONG.entries()) {
  // Rows count from 101, while the family and the star item count from 1. The third shentong has
  // sonType 103, a family 3 past the thousand of Rotation, and star item 3.
  const sonType = 101 + index;
  const family = SkillType.Rotation * 1000 + index + 1;
  const skill = { masType: SkillTrack.Shentong, sonType };
  const star = { masType: SkillTrack.ShentongStar, sonType };
  const item = itemOf(SkillTrack.ShentongStar, index + 1);
  const attrid = book.addAttrs(skill, [basicAttrs(qua)]);
  const common = { name, qua, icon: family };
  // The grade row points at level 1 of the family, the star row further down at level 0 of the
  // same one.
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
  // Ten times the record of the grade row: for quality 5, basicAttrs(50) against basicAttrs(5).
  const starAttrs = book.addAttrs(star, [basicAttrs(10 * qua)]);
  const [p1, p2] = asks;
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
  // Spread last, the show of an entry wins over the timing and range set here.
  const cast = { action: "aII", bruiseDelay: 260, atkrange: 300, ...show };
  // The damage and its text call shareAt with the same arguments, so the number told is the number
  // used. Down the list, cd goes from 7 to 10.
  book.addSkill({ family, name, art, sort: index + 1, show: cast }, (level) => ({
    cd: 7 + index,
    atkcount: 6,
    damagep1: shareAt(share, level),
    buff: `${buff}`,
    modul: sound,
    desc: `化身期间施放，对至多6个敌人造成${shareAt(share, level) / 10}%伤害，${effect}。`,
  }));
  book.addStarGoods(star, {
    tid: item,
    name: `${name}道印`,
    qua,
    desc: `蕴含“${name}”真意的道印，可激活此神通或为其升星。`,
    art: goodsIcon("rune-stone", art[1], { mark: name.charAt(0) }),
  });
}

// One study serves the four together, hence sonType 1 and not one of 101 to 104. Its ten levels
// run from basicAttrs(40) to basicAttrs(400).
addStudy(book, SkillTrack.ShentongStudy, 1, DAO_MARK, 40);
book.addGoods(
  {
    tid: SPIRIT_SAND,
    name: "神通灵砂",
    qua: 4,
    desc: "凝聚神力的灵砂，可提升神通的等级。",
    surplus: 4,
    art: goodsIcon("crystal-shine", "pink"),
  },
  {
    tid: DAO_MARK,
    name: "神通道纹",
    qua: 5,
    desc: "神通等级足够后，可用来研习神通。",
    surplus: 20,
    art: goodsIcon("ink-swirl", "violet"),
  },
);

const howTo = defineHowTo("ShentongView", "神通修行", "red", [
  ["general-helmet", "唤醒幻神", "激活幻神并提升其阶数，方可领悟神通。"],
  ["rune-stone", "激活神通", "消耗道印激活神通，再以灵砂提升等级。"],
  ["dragon-breath", "化身施展", "变身期间，出战的神通会自行施放。"],
]);
const functions = defineFunctions([
  { id: SkillSwitch.Shentong, name: "神通", opens: atChapter(SkillChapter.Shentong) },
]);

export default defineContent(functions, book.content, howTo, {
  images: pageScenery({ shentong: ["inferno", 0.6, "hall"] }),
  json: { output: { [SkillJump.Shentong]: "神通" } },
  texts: {
    skill_tab_shentong: "神通",
    skill_shentong_asks: "需激活幻神{}个，幻神{}阶",
    yx_6: "需神通{}级<font color={}>（{}/{}）</font>",
  },
});
