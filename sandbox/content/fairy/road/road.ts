/*
 * Builds the road itself: its steps, its training, the two ways a player may choose between, and
 * their skills, hints, privilege and pictures. ROADS is the source for both ways. The loop over it
 * fills the shared book with attribute rows and icons and the shared skills array with skill rows,
 * and the export then hands both over. Because the loop runs as the module loads, it has to stand
 * before the export that reads them.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { GuideId } from "@/core/guide/GuideId";
import { IconManager } from "@/core/resources/IconManager";
import {
  ROAD_HINTS,
  ROAD_PRIVILEGE,
  ROAD_STEP_CONDITION,
  RoadGoods,
  RoadJump,
  RoadSwitch,
  RoadTrack,
} from "@/fairy/road/protocol";
import { roadArt } from "@/fairy/road/roadArt";
import { WANDERING_LEFT_CONDITION } from "@/fairy/wandering/protocol";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { treasure } from "../../art/recipes/treasure";
import { times } from "../../art/svg";
import { calledSkill } from "../../battle/calledSkill";
import { castSkills } from "../../battle/castSkills";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { allOf, atChapter, privilegeRows } from "../../core/privilegeRows";
import { guideList } from "../../guide/guideList";
import { talk } from "../../guide/story/script";
import { ROAD_CHAPTER } from "./chapters";
import { SCRIPTURE_PACK_STEP } from "./offers";

const TOP_STEP = 20;
/**
 * Ten levels of training for each step, so 200 in all.
 */
const TOP_TRAINING = TOP_STEP * 10;
const PRIVILEGE_PRICE = 680;

/**
 * The numbers in desc are plain text and are not computed from attrs, so change both together. The
 * scale can differ: pvp_damup: 50 is described as 5%.
 */
interface Passive {
  step: number;
  name: string;
  desc: string;
  attrs: AttributeTemp;
}

interface Road {
  name: string;
  art: [icon: string, tone: Tone];
  desc: string;
  skill: string;
  /** Names the kind of damage in the skill's description. */
  kind: string;
  attack: string;
  passives: readonly Passive[];
}

/**
 * A road is known by its place here. Index 0 becomes sonType 1, emblem 1, the texts road_type_1
 * and road_type_desc_1, and the first skill family. Swapping two entries would therefore turn one
 * road into the other under the same numbers; add new ones at the end.
 */
const ROADS: readonly Road[] = [
  {
    name: "剑仙道",
    art: ["sword-array", "blue"],
    desc: "一剑破万法。\n攻势凌厉，克敌制胜。",
    skill: "万剑朝宗",
    kind: "剑气",
    attack: "skill_golden",
    passives: [
      { step: 1, name: "剑心", desc: "攻击提高<font color=#41ff28>400</font>点", attrs: { atk: 400 } },
      { step: 5, name: "剑意", desc: "命中提高<font color=#41ff28>300</font>点", attrs: { hit: 300 } },
      { step: 10, name: "剑魄", desc: "暴击提高<font color=#41ff28>500</font>点", attrs: { crit: 500 } },
      {
        step: 15,
        name: "剑胆",
        desc: "攻击提高<font color=#41ff28>1500</font>点，对战增伤<font color=#ffab3d>5%</font>",
        attrs: { atk: 1500, pvp_damup: 50 },
      },
    ],
  },
  {
    name: "灵仙道",
    art: ["lotus", "violet"],
    desc: "一念生莲华。\n气血绵长，久战不败。",
    skill: "莲华灵咒",
    kind: "灵力",
    attack: "skill_thunder",
    passives: [
      { step: 1, name: "灵台", desc: "生命提高<font color=#41ff28>8000</font>点", attrs: { hp: 8000 } },
      { step: 5, name: "灵识", desc: "闪避提高<font color=#41ff28>300</font>点", attrs: { dodge: 300 } },
      { step: 10, name: "灵韵", desc: "格挡提高<font color=#41ff28>500</font>点", attrs: { block: 500 } },
      {
        step: 15,
        name: "灵胎",
        desc: "生命提高<font color=#41ff28>30000</font>点，对战减伤<font color=#ffab3d>5%</font>",
        attrs: { hp: 30_000, pvp_dmgres: 50 },
      },
    ],
  },
];

const book = new RowBook();
const skills: SkillTemp[] = [];

const step = { masType: RoadTrack.Step, sonType: 1 };
// addAttrs runs while the row is still being put together, so the attributes are booked first,
// under the same masType and sonType, and the row keeps the id that comes back.
book.addRow({ ...step, name: "仙阶", maxgrade: TOP_STEP, attrid: book.addAttrs(step, [basicAttrs(60)]) });
const training = { masType: RoadTrack.Training, sonType: 1 };
book.addRow({
  ...training,
  name: "修行",
  maxgrade: TOP_TRAINING,
  cost: String(RoadGoods.incense),
  attrid: book.addAttrs(training, [basicAttrs(2)]),
});

/**
 * The family ids end in 101 for the first road and 102 for the second. They are worked out before
 * the loop because the looks further down need the same ids. The list is mapped from ROADS, so the
 * fallback to 0 where it is indexed is not reached.
 */
const FAMILIES = ROADS.map((_, index) => SkillType.Rotation * 1000 + 101 + index);

for (const [index, { name, art, skill, passives }] of ROADS.entries()) {
  const family = FAMILIES[index] ?? 0;
  const id = { masType: RoadTrack.Skill, sonType: index + 1 };
  // Each road has a block of ten numbers: 301 to 304 for the first road's four passives, 311 to
  // 314 for the second's. An eleventh passive would run into the next road's block.
  const passiveId = (place: number) => skillIdOf(SkillType.Passive * 1000 + 301 + 10 * index + place, 1);
  // The row points at level 0 of the family, while the skill rows pushed below start at level 1.
  // p5 pairs each passive's step with its skill id, in the form "1,id|5,id|10,id|15,id", using the
  // same passiveId as the skill rows so that the two agree.
  book.addRow({
    ...id,
    name,
    maxgrade: TOP_STEP,
    skillid: skillIdOf(family, 0),
    attrid: book.addAttrs(
      id,
      passives.map(({ attrs }) => attrs),
    ),
    p5: passives.map((passive, place) => `${passive.step},${passiveId(place)}`).join("|"),
  });
  // One row for each level of the road's skill, then a single level 1 row for each passive. The
  // damage is written twice on different scales: damagep1 starts at 2000 and the text at 200%, and
  // where at is 5 they read 2500 and 250%. Change both formulas together. The {} in the text is
  // left as a place to fill in, not a template value.
  skills.push(
    ...times(TOP_STEP, (at) => ({
      id: skillIdOf(family, at + 1),
      name: skill,
      mtype: SkillType.Rotation,
      icon: family,
      sort: 20 + index,
      cd: 12,
      atkcount: 8,
      damagep1: 2000 + 100 * at,
      desc: `以{}攻击至多8个敌人，造成<font color=#41ff28>${200 + 10 * at}%</font>伤害。`,
    })),
    ...passives.map(({ name, desc }, place) => ({
      id: passiveId(place),
      name,
      mtype: SkillType.Passive,
      icon: family,
      desc,
    })),
  );
  // The skill rows and passive rows above all use the family as their icon, so this one picture
  // serves the whole road.
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon(...art);
  // Emblems of roads count from 1, because the export uses emblem 0 for the silver mountain road
  // that belongs to neither.
  book.files[roadArt.emblem(index + 1)] = treasure(...art, { size: 180, gems: 3 });
}

const functions = defineFunctions([
  {
    id: RoadSwitch.Road,
    name: "仙途",
    opens: atChapter(ROAD_CHAPTER),
    preview: { desc: "云游四海，与天下修士论剑", art: medallion("mountain-road", "", { size: 120, tone: "jade" }) },
  },
]);

/**
 * In both rows p2 repeats the condition that the row's last requirement tests. The second row
 * takes its step from SCRIPTURE_PACK_STEP for the condition and the text alike, so moving the pack
 * in offers.ts moves the hint with it.
 */
const hints = privilegeRows(ROAD_HINTS, 1, [
  {
    ...allOf(atChapter(ROAD_CHAPTER), [WANDERING_LEFT_CONDITION, 1]),
    desc: "还可云游挑战<font color=#41ff28>{}</font>次",
    p1: 1,
    p2: WANDERING_LEFT_CONDITION,
  },
  {
    ...allOf(atChapter(ROAD_CHAPTER), [ROAD_STEP_CONDITION, 1], [ROAD_STEP_CONDITION, SCRIPTURE_PACK_STEP]),
    desc: `经卷礼包：仙阶<font color=#41ff28>{}/${SCRIPTURE_PACK_STEP}</font>`,
    p2: ROAD_STEP_CONDITION,
  },
]);
/**
 * The description holds two effects parted by a bar. Its percentages are literal text and do not
 * follow from the row's fields.
 */
const privilege = privilegeRows(ROAD_PRIVILEGE, 1, [
  {
    desc: "仙途玩法所得仙途通宝增加<font color=#41ff28>20%</font>（榜单除外）|云游体力恢复加快<font color=#41ff28>20%</font>",
    reward: 200,
    p1: PRIVILEGE_PRICE,
  },
]);

/**
 * Both roads share the action, timing and range of the cast; only the name, the art and the attack
 * effect differ. The looks use the ids in FAMILIES, so they belong to the same skills as the rows
 * built in the loop.
 */
const looks = ROADS.map(({ skill, art, attack }, index) =>
  calledSkill(FAMILIES[index] ?? 0, skill, art, {
    action: "aII",
    atktype: "bruise",
    bruiseDelay: 260,
    atkrange: 300,
    attack,
    bruise: "hit_spark",
  }),
);

const button = (icon: string, tone: Tone) => medallion(icon, "", { size: 64, tone });

/**
 * The hints and the privilege are merged into one table, so their keys must not meet, or the later
 * would replace the earlier. The three guides follow ROAD_CHAPTER and the two chapters after it,
 * so moving that constant moves them together with the opening of the road. Names, descriptions
 * and damage kinds are spread in from ROADS, which saves typing them again among the texts.
 */
export default defineContent(functions, book.content, ...looks, {
  tables: {
    privilegetemp: { ...hints, ...privilege },
    chapter_guide: guideList({
      [ROAD_CHAPTER]: { gid: GuideId.FairyRoad },
      [ROAD_CHAPTER + 1]: { gid: GuideId.FairyPvp },
      [ROAD_CHAPTER + 2]: { gid: GuideId.Prestige },
    }),
    ...castSkills(skills),
  },
  files: {
    [roadArt.emblem(0)]: treasure("mountain-road", "silver", { size: 180 }),
    [roadArt.button("skill")]: button("sword-spin", "blue"),
    [roadArt.button("equip")]: button("crown", "gold"),
    [roadArt.button("talent")]: button("enlightenment", "jade"),
    [roadArt.button("gift")]: button("present", "red"),
    [roadArt.button("privilege")]: button("jade-seal", "violet"),
  },
  images: pageScenery({ fairy_road: ["night", 0.35], road_equip: ["mystic", 0.5, "hall"] }),
  json: {
    output: { [RoadJump.Road]: "仙途" },
    story_data: {
      fairy_road_join: [
        talk(
          ["xiu", "你听，云那边有钟声！师父说，那是仙途开启的声音。"],
          ["hero", "仙途？那是什么地方？"],
          ["xiu", "四海的仙人都在那条路上论剑呢。先择一条道，咱们也去会会他们！"],
        ),
      ],
    },
  },
  texts: {
    fairy_road: "仙途",
    fairyroad80: "行走仙途，论剑争锋，所得仙途通宝可在商店兑换奇珍。",
    fairyroad16: "仙阶达到{}阶",
    road_shop: "仙途商店",
    road_rank: "我的排名：{}",
    novice8: "就从这里开始",
    novice27: "仙途修行，又可精进",
    ...Object.fromEntries(ROADS.map(({ name }, index) => [`road_type_${index + 1}`, name])),
    ...Object.fromEntries(ROADS.map(({ desc }, index) => [`road_type_desc_${index + 1}`, desc])),
    ...Object.fromEntries(ROADS.map(({ kind }, index) => [`fairyroad43_${index + 1}`, kind])),
    road_step: "{} · {}阶",
    road_none: "尚未踏上仙途",
    road_none_hint: "择一条仙道，方可修行进阶",
    road_training: "修行 <font color=#41ff28>{}</font> 级（点击查看加成）",
    road_further: "前路漫漫，尚有更多去处等你发现",
    road_join: "踏上仙途",
    road_join_first: "请先择一条仙道",
    road_join_title: "择道",
    road_join_hint: "两条仙道各有所长，选定之后不可更改。",
    road_train: "修行",
    road_take_step: "进阶",
    road_skill: "仙技",
    road_equip: "仙体",
    road_talent: "天赋",
    road_gift: "礼包",
    road_gifts: "仙途礼包",
    road_privilege: "特权",
    road_privilege_ask: "花费{}仙玉开通仙途特权？<br/>{}<br/>{}",
    fairyroad10: "修行加成",
    fairyroad57: "{}（{}阶开启）",
    fairyroad59: "仙阶加成",
    fairyroadbuy2: "◆ {}",
    fairyroadbuy3: "（未开通）",
    fairyroadbuy4: "仙途特权",
    skilldesc7: "攻击范围",
  },
});
