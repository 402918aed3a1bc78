/*
 * Generates the rebirth track: a row for each grade from 0 to TOP_REBIRTH, the tasks that lead
 * from one grade to the next, the attribute records, and the shorter track of god power.
 * Everything is derived from the grade number, with placeOf turning it into a stage and a step.
 * Tasks are built before the rows, since a row lists the ids of its tasks. Rows and records meet
 * through attrid, so both sides must add the same grade to the same base.
 */
import type { TaskTemp, UpgradeTemp } from "@/core/config/rows";
import { GuideId } from "@/core/guide/GuideId";
import { ORDINARY_STAGES, REBIRTH_TRACK } from "@/core/player/rebirth";
import { TurnupSwitch, TurnupTrack } from "@/cultivation/turnup/protocol";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import { rebirthFigure } from "@/cultivation/turnup/turnupArt";
import { TaskType } from "@/guide/task/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { darken, mix, shades, type Tone } from "../art/color";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { TIERS } from "../core/goods/equipmentTiers";
import { atChapter } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";
import { points, prize } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { kill, level, power, type TaskGoal } from "../guide/taskGoals";
import { CHAPTERS } from "../pve/chapterBosses";
import { breakPills, spiritQi, veinStones } from "./goods";
import { SEAT_STAGES } from "./houses";
import {
  CHAPTERS_PER_GRADE,
  chapterTowards,
  FIRST_REBIRTH_CHAPTER,
  firstGradeOf,
  placeOf,
  TOP_REBIRTH,
} from "./rebirthCurve";

/**
 * A record id is this base plus the grade. The base of god power lies 1000 higher, so rebirth
 * grades must stay within that room or the records would overwrite each other.
 */
const FIRST_RECORD = 31_200_000;
const FIRST_GOD_RECORD = 31_201_000;
const FIRST_TASK = 250_001;
/**
 * tasksOf makes at most three goals; a fourth would take the first id of the next grade. Grade 1
 * has the ids 250004 to 250006, while grade 0 has no chore and leaves 250003 unused.
 */
const TASKS_PER_GRADE = 3;
const GOD_POWER_FROM = 10;

const STAGE_NAMES = [
  ..."启灵 凝脉 通玄 照神 归真 御虚 涅槃 证道 飞升".split(" "),
  ..."天门 星河 混元 太始 无极 造化 永恒 鸿蒙 道祖".split(" "),
];
/** Every so many stages, the names of players take another colour. */
const STAGES_PER_COLOR = 3;
const NAME_TONES: readonly Tone[] = ["green", "blue", "violet", "orange", "pink", "gold"];
const NUMERALS = [..."一二三四五六七八九"];

/** What the first grade of a stage opens, besides its equipment and the seats of the houses. */
const OPENS: Record<number, string[]> = {
  1: ["本服聊天", "第一座洞府"],
  2: ["第二座洞府"],
  3: ["第三座洞府"],
  4: ["神力觉醒"],
  5: ["第四座洞府"],
  7: ["领悟秘传仙法"],
  10: ["太虚套装"],
};

/** As pairs of a text and whether it is something new. */
function opensAt(stage: number): string {
  // Equipment counts as new at the stage whose first grade equals its step. A tier with a step in
  // the middle of a stage would not be announced.
  const worn = TIERS.filter(({ step }) => stage > 0 && step === firstGradeOf(stage));
  const seats = SEAT_STAGES.has(stage) ? ["洞府驻守位"] : [];
  const features = [...(OPENS[stage] ?? []), ...seats, ...worn.map(({ material }) => `${material}装备`)];
  // The number after the comma is 1 for something new. A stage that opens nothing still gets one
  // line, marked 0, so the text is not empty.
  return features.length > 0 ? features.map((text) => `${text},1`).join("|") : "全属性提升,0";
}

/** In tens of thousands. The last grade asks for some 70% of what a player with everything has. */
const POWER = { first: 150, perGrade: 25 };

/** Two chapters to a grade, which bring four levels, until there are none left; from then on, power. */
function milestone(grade: number): TaskGoal {
  // The goal of a grade is what the next one takes, hence the + 1: grade 0 looks to chapter 21,
  // grade 1 to chapter 23.
  const chapter = chapterTowards(grade + 1);
  if (chapter < CHAPTERS) return level(LEVELS_PER_CHAPTER * chapter);
  // The first grade without a chapter is 0 or 1 beyond CHAPTERS, which rounds down to 0 and asks
  // for a power of 150. The grades after it ask for 175, 200 and so on.
  const passed = Math.floor((chapter - CHAPTERS) / CHAPTERS_PER_GRADE);
  return power(POWER.first + POWER.perGrade * passed);
}

const CHORES: readonly TaskGoal[] = [
  { type: RefiningTask.Claim, mv: 2, jid: REFINING_JUMP, de: "收取炼化所得" },
  { type: ItemTask.Smelt, mv: 10, jid: BagJump.Smelting, de: "熔炼装备" },
  { type: ForgingTask.Strengthen, mv: 5, jid: ForgingJump.Strengthen, de: "强化装备" },
];

function tasksOf(grade: number): TaskTemp[] {
  // Grade 0 is valid here: the remainder of -1 is -1, so placeOf gives stage 0 and step 0, which
  // is not a last step.
  const { stage, isLastStep } = placeOf(grade);
  // Chores take turns by remainder: grade 1 smelts, grade 2 strengthens, grade 3 claims, grade 4
  // smelts again.
  const chore = grade > 0 ? CHORES[grade % CHORES.length] : undefined;
  const goals = [milestone(grade), kill(100 + 20 * grade), ...(chore ? [chore] : [])];
  // The position of a goal fixes both its id and its sort, so reordering the goals would give
  // existing ids other tasks. On the last step of a stage the first goal pays breakPills in place
  // of points: grade 3 ends stage 1 and pays one.
  return goals.map((goal, index) => ({
    ...goal,
    tid: FIRST_TASK + TASKS_PER_GRADE * grade + index,
    tt: TaskType.Rebirth,
    sort: index,
    reward: prize(
      spiritQi(200 + 40 * grade),
      veinStones(4 + grade),
      index === 0 && isLastStep ? breakPills(stage) : points(10),
    ),
  }));
}

const grades = times(TOP_REBIRTH + 1, (grade) => grade);
/**
 * The top grade leads nowhere and gets no tasks. The index in this list equals the grade, which
 * the rows below rely on when they look up their tasks.
 */
const tasks = grades.slice(0, TOP_REBIRTH).map(tasksOf);

function nameOf(stage: number, step: number): string {
  const isPeak = stage > ORDINARY_STAGES;
  // Numerals start again from one after the ordinary stages, and the prefix tells the two series
  // apart. The stage names run on without a restart, so stage 1, step 2 reads 一转二重·启灵.
  const number = NUMERALS[(stage - 1) % ORDINARY_STAGES];
  return `${isPeak ? "神" : ""}${number}转${NUMERALS[step - 1]}重·${STAGE_NAMES[stage - 1]}`;
}

/** The colour of a name and that of its outline. */
function nameColors(stage: number): string | undefined {
  // Stages 1 to 3 are green, 4 to 6 blue, and so on up to gold for 16 to 18. Stage 0 gives index
  // -1 and therefore no colour.
  const tone = NAME_TONES[Math.ceil(stage / STAGES_PER_COLOR) - 1];
  if (!tone) return undefined;
  const { light, base, dark } = shades(tone);
  // toString(16) drops leading zeros, so both colours are padded to six digits before they are
  // joined by a comma.
  return [mix(light, base, 0.5), darken(dark, 0.3)].map((color) => color.toString(16).padStart(6, "0")).join();
}

/**
 * Grade 0 is the mortal who has not been reborn. It has no attrid, matching the records, which
 * start at grade 1. The desc is the part of the name before the dot, so that separator must stay
 * in nameOf.
 */
const rebirths = grades.map((grade): UpgradeTemp => {
  const { stage, step } = grade ? placeOf(grade) : { stage: 0, step: 0 };
  return {
    ...REBIRTH_TRACK,
    tid: upgradeId(REBIRTH_TRACK.masType, REBIRTH_TRACK.sonType, grade),
    maxgrade: TOP_REBIRTH,
    name: grade ? nameOf(stage, step) : "凡尘·未转生",
    desc: grade ? nameOf(stage, step).split("·")[0] : "未转生",
    attrid: grade ? FIRST_RECORD + grade : undefined,
    modulstr: rebirthFigure(grade),
    p3: stage,
    p6: tasks[grade]?.map(({ tid }) => tid).join(","),
    p8: grade ? opensAt(stage) : "修炼之路,1",
    p9: step,
    p10: nameColors(stage),
  };
});

/**
 * The square term makes later grades worth more. Grade 10 has 400 + 200 = 600 atk, 300 def and
 * 8000 + 4000 = 12000 hp.
 */
const records = grades.slice(1).map((grade) => [
  FIRST_RECORD + grade,
  attributeRecord({
    atk: 40 * grade + 2 * grade ** 2,
    def: 20 * grade + grade ** 2,
    hp: 800 * grade + 40 * grade ** 2,
  }),
]);

/**
 * One grade of god power for each stage from the one that holds rebirth grade 10, with that stage
 * included. Grade 10 is the first step of stage 4, so a last stage of 18 would give 18 - 4 + 1 =
 * 15.
 */
const godPowers = times(LAST_STAGE - placeOf(GOD_POWER_FROM).stage + 1, (index) => index + 1);
const godPowerRows = godPowers.map(
  (grade): UpgradeTemp => ({
    tid: upgradeId(TurnupTrack.GodPower, 1, grade),
    masType: TurnupTrack.GodPower,
    sonType: 1,
    maxgrade: godPowers.length,
    name: `神力${grade}阶`,
    attrid: FIRST_GOD_RECORD + grade,
    p1: GOD_POWER_FROM,
  }),
);
/**
 * god_force is set beside the result of attributeRecord instead of passing through it. Grade 2 has
 * 300 atk, 6000 hp, 20 dmgup and 10 god_force.
 */
const godPowerRecords = godPowers.map((grade) => [
  FIRST_GOD_RECORD + grade,
  { ...attributeRecord({ atk: 150 * grade, hp: 3000 * grade, dmgup: 10 * grade }), god_force: 5 * grade },
]);

const functions = defineFunctions([
  { id: TurnupSwitch.Main, name: "修仙", opens: atChapter(FIRST_REBIRTH_CHAPTER) },
  { id: TurnupSwitch.GodPower, name: "神力" },
]);

/**
 * The guide entries follow FIRST_REBIRTH_CHAPTER, so moving the chapter at which the main switch
 * opens moves them as well.
 */
export default defineContent(functions, {
  tables: {
    upgradetemp: rowsBy("tid", [...rebirths, ...godPowerRows]),
    attrtemp: Object.fromEntries([...records, ...godPowerRecords]),
    tasktemp: rowsBy("tid", tasks.flat()),
    chapter_guide: guideList({
      [FIRST_REBIRTH_CHAPTER]: { gid: GuideId.Rebirth },
      [FIRST_REBIRTH_CHAPTER + 2]: { gid: GuideId.Rebirth },
      [FIRST_REBIRTH_CHAPTER + 3]: { gid: GuideId.RebirthPreview },
    }),
  },
  texts: {
    rebirth_reminder: "转生的条件已齐备",
    turnup_stage: "{}转",
    turnup_peak: "神{}转",
    turnup_step: "{}{}重",
  },
});
