/*
 * Defines the goddess whom the player wakes by three trials and wins over with gifts. The gifts
 * are the hub: they are goods, drops from monsters, the cost of her favour and the rewards of the
 * trials, and their surplus can be taken apart. A RowBook gathers the row of her favour, its
 * attributes and the surplus recipes, and it has to be filled before the export reads its content.
 * The export adds her skill, tasks, drops, figure, effects and words.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { AthenaEffect, athenaArt, goddessModel } from "@/pve/athena/athenaArt";
import { ATHENA_JUMP, FavourGift } from "@/pve/athena/protocol";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { ATHENA, GODDESS_GRADE, PlaneSwitch, PlaneTrack } from "@/pve/godsPlane/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { aura } from "../../art/effects/aura";
import { ringBurst } from "../../art/effects/ringBurst";
import { zither } from "../../art/emblems";
import { emblem, type Subject } from "../../art/icon";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { calledSkill } from "../../battle/calledSkill";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter } from "../../core/privilegeRows";
import { upgradeId } from "../../core/upgradeTrack";
import { fairyFigure } from "../../fairy/finding/looks";
import { beatBosses } from "../../guide/taskGoals";
import { COINS_PER_QUALITY, surplusRecipe } from "../../items/surplus";
import { showLine } from "../../social/chat/showLine";
import { athenaColumns } from "../../warband/divine/legion";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { ATHENA_OUTFIT } from "./goddesses";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";

/**
 * Number of the whole family. The skill's grades are derived from it through skillIdOf, and its
 * icon is filed under it.
 */
const SKILL_FAMILY = SkillType.Athena * 1000 + 1;
/**
 * The highest grade of her favour, and also the grade from which spare gifts can be taken apart.
 */
const TOP_FAVOUR = 60;
const FIRST_TRIAL = 32511;
/** In per mille of each kill. */
const GIFT_CHANCE = 4;

/**
 * From the least to the most precious. The place in the list sets the quality, 4 to 6, and gift()
 * picks by it, so a new gift in between changes the quality of later ones and the rewards of the
 * trials.
 */
const GIFTS: { tid: number; name: string; exp: number; art: [subject: Subject, tone: Tone]; desc: string }[] = [
  { tid: FavourGift.Olive, name: "橄榄枝", exp: 10, art: ["olive", "jade"], desc: "和平的信物，天女见之莞尔。" },
  { tid: FavourGift.Lyre, name: "七弦琴", exp: 50, art: [zither, "blue"], desc: "琴声所至，天女驻足。" },
  { tid: FavourGift.Crown, name: "月桂冠", exp: 200, art: ["laurel-crown", "gold"], desc: "献给胜利女神的荣光。" },
];

/** The round buttons of her page. */
const BUTTONS: Record<string, [icon: string, tone: Tone, words: string]> = {
  favour: ["hearts", "red", "好感"],
  events: ["scroll-unfurled", "violet", "奇遇"],
  chat: ["talk", "blue", "对话"],
  weapon: ["winged-sword", "gold", "神兵"],
  attrs: ["upgrade", "jade", "属性"],
  show: ["megaphone", "blue", "展示"],
  name: ["ink-brush", "violet", "赐名"],
};

/**
 * Written as id and count with a comma between. The index must be 0 to 2, since beyond that the
 * text would begin with the word undefined.
 */
const gift = (index: number, count: number) => `${GIFTS[index]?.tid},${count}`;

/**
 * Mostly columns of a task, with art added for the picture and taken out again before the rows are
 * written. The last goal is PLANE_CHAPTER + 1 although its words name PLANE_CHAPTER: whoever has
 * passed a chapter stands in the next.
 */
const trials = [
  {
    type: TaskCondition.KillMonsters,
    jid: SourceJump.Road,
    mv: 200,
    de: "斩妖200只，以示勇武",
    reward: gift(0, 10),
    art: ["crossed-swords", "red"],
  },
  {
    ...beatBosses(5),
    de: "击败5名首领，以示坚毅",
    reward: gift(1, 2),
    art: ["crowned-skull", "jade"],
  },
  {
    type: TaskCondition.Chapter,
    jid: SourceJump.ChapterBoss,
    mv: PLANE_CHAPTER + 1,
    de: `通过第${PLANE_CHAPTER}关，以示智慧`,
    reward: gift(1, 2),
    art: ["owl", "violet"],
  },
] satisfies { art: [string, Tone]; [column: string]: unknown }[];
/**
 * Must follow the same count as the tid in tasktemp below, because the goddess's switch refers to
 * the trials by these ids: 32511, 32512 and 32513.
 */
const trialIds = trials.map((_, index) => FIRST_TRIAL + index);

const SAYINGS = [
  "你来了，我正想着你呢。",
  "智慧与勇气，缺一不可。",
  "云海那边的风景，陪我去看看吧。",
  "每一次胜利，我都与你同在。",
  "这把盾，曾为你挡下过星辰。",
];

const book = new RowBook();
/**
 * The pair that identifies her track; the row and its attributes share it and so stay linked.
 */
const favour = { masType: PlaneTrack.Favour, sonType: ATHENA };
// The attributes are added while the row is being put together, as the row needs the number that
// addAttrs returns, plus one. What athenaColumns brings is spread before p5 and attrid, so these
// two win over any column of the same name. The row holds the skill at grade 0, while skilltemp
// below describes grade 1.
book.addRow({
  ...favour,
  name: "天女",
  qua: 8,
  icon: 1,
  maxgrade: TOP_FAVOUR,
  cost: GIFTS.map(({ tid }) => tid).join(),
  skillid: skillIdOf(SKILL_FAMILY, 0),
  ...athenaColumns,
  // The parts of her weapon.
  p5: "1,2,3,4,5,6",
  attrid: book.addAttrs(favour, [basicAttrs(120)]) + 1,
});

/**
 * The favour that a gift brings stands in p1 and in its description, both from exp, so the words
 * cannot differ from the effect.
 */
const goods = defineGoods(
  GIFTS.map(({ tid, name, exp, art, desc }, index) => ({
    tid,
    name,
    qua: 4 + index,
    p1: exp,
    desc: `${desc}赠予天女，增加${exp}点好感。好感圆满后，余下的可以分解。`,
    resolve: 1,
    jumpid: [SourceJump.Road, ATHENA_JUMP].join(),
    fucjumpid: ATHENA_JUMP,
    art: goodsIcon(...art),
  })),
);
for (const [index, { tid }] of GIFTS.entries()) {
  // The factor 4 + index repeats the quality given to the goods above and must change with it: the
  // crown yields six times COINS_PER_QUALITY. The recipe is bound to her favour at TOP_FAVOUR,
  // which is what the description of the gifts promises.
  book.recipes.push(surplusRecipe(tid, COINS_PER_QUALITY * (4 + index), [GODDESS_GRADE, TOP_FAVOUR], ATHENA));
}

/**
 * A single way to open her, which combines the chapter with a crown in p3 and the three trials in
 * p4.
 */
const functions = defineFunctions([
  {
    id: PlaneSwitch.Athena,
    name: "天女",
    opens: {
      anyOf: [{ ...allOf(atChapter(PLANE_CHAPTER)), p3: `${FavourGift.Crown},1`, p4: trialIds.join() }],
    },
  },
]);

const SKILL_NAME = "天女圣裁";
/**
 * Used for the look of the skill and for its icon file, so that both show the same shield.
 */
const SKILL_ART = ["winged-shield", "gold"] as const;
const look = calledSkill(SKILL_FAMILY, SKILL_NAME, SKILL_ART, {
  action: "aII",
  atktype: "bruise",
  attack: "skill_golden",
  bruise: "hit_spark",
  bruiseDelay: 280,
  atkrange: 360,
});

/**
 * Gifts drop from the level at which PLANE_CHAPTER chapters lie behind the player. The skill's
 * damagep1 counts in per mille: 5200 is the 520% in its description, which also names the 10 of
 * atkcount, so numbers and words must be changed together. Pictures of the trials are numbered
 * from one. BUTTONS is read twice, for the round pictures and for the athena_btn_ words; the heart
 * is drawn apart from it and has no words there.
 */
export default defineContent(functions, book.content, goods, look, {
  tables: {
    droptemp: {
      [PlaneTrack.Favour]: {
        id: PlaneTrack.Favour,
        chance: GIFT_CHANCE,
        goods: GIFTS.map(({ tid }) => tid),
        fromLevel: PLANE_CHAPTER * LEVELS_PER_CHAPTER,
      },
    },
    tasktemp: rowsBy(
      "tid",
      trials.map(({ art: _, ...goal }, index) => ({ ...goal, tid: FIRST_TRIAL + index, tt: TaskType.Athena })),
    ),
    skilltemp: rowsBy("id", [
      {
        id: skillIdOf(SKILL_FAMILY, 1),
        name: SKILL_NAME,
        mtype: SkillType.Athena,
        icon: SKILL_FAMILY,
        cd: 18,
        atkcount: 10,
        damagep1: 5200,
        desc: "天女降下圣光，对至多10个敌人造成<font color=#41ff28>520%</font>伤害。",
      },
    ]),
  },
  staticData: {
    AVATARCHAT: { [upgradeId(PlaneTrack.Favour, ATHENA, 1)]: SAYINGS },
  },
  files: {
    [IconManager.getSkillIconByIcon(SKILL_FAMILY)]: skillIcon(...SKILL_ART),
    ...olympusMode(OlympusMode.Athena, "天女", ["winged-shield", "gold"]),
    ...Object.fromEntries(
      trials.map(({ art: [icon, tone] }, index) => [
        athenaArt.trial(index + 1),
        medallion(icon, "", { size: 70, tone }),
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(BUTTONS).map(([name, [icon, tone]]) => [
        athenaArt.button(name),
        medallion(icon, "", { size: 64, tone }),
      ]),
    ),
    [athenaArt.button("heart")]: picture(48, 48, () => emblem("hearts", 24, 24, 44, "red")),
  },
  images: pageScenery({ athena: ["mystic", 0.3] }),
  animations: {
    ...fairyFigure(goddessModel(ATHENA), {
      outfit: ATHENA_OUTFIT,
      light: 0xffe2a0,
      holds: "winged-shield",
      circled: "olive",
    }),
    ...effectSheets({
      [AthenaEffect.call]: { ftime: 80, layers: [aura("gold", { size: 220 }), aura("violet", { size: 150 })] },
      [AthenaEffect.gift]: { ftime: 60, layers: [ringBurst("gold", { size: 160 })] },
      [AthenaEffect.heart]: { ftime: 70, layers: [ringBurst("red", { size: 320 })] },
    }),
  },
  json: { output: { [ATHENA_JUMP]: "天女" } },
  texts: {
    athena_act_reward: "唤醒奖励",
    ...Object.fromEntries(Object.entries(BUTTONS).map(([name, [, , words]]) => [`athena_btn_${name}`, words])),
    athena_1: "好感加成",
    athena_shown: "好感{}级",
    [`chat39_${PlaneTrack.Favour}`]: showLine("好感已达{}级"),
    athena_tab_favour: "好感",
    athena_talent: "天女天赋",
    athena_name_hint: "为她取一个名字",
    athena_44_1: "星命{}阶：{}",
    athena_44_2: "圣衣{}阶：{}",
    athena_66_1: "{}",
    public272: "赠送",
    athena_call: "三重试炼已成，轻触星光，唤醒天女",
  },
});
