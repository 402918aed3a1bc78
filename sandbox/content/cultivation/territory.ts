/*
 * Lays out the ten steps of the territory: what a step costs, which tasks belong to it, what it
 * gives and how its ground looks. LANDS sets the number of steps, and costs, tasks, attributes and
 * skills are derived from step numbers that start at 1. A single upgrade row carries the steps as
 * joined strings, among them the task numbers, so the tasks have to be built before the row. The
 * tasks in turn pay the boundary stones that the steps cost.
 */
import type { AttributeTemp, SkillTemp, TaskTemp, UpgradeTemp } from "@/core/config/rows";
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { IconManager } from "@/core/resources/IconManager";
import { DEVOUR_JUMP, DevourTask } from "@/cultivation/devour/protocol";
import { TERRITORY, TERRITORY_JUMP, TERRITORY_SWITCH, TERRITORY_TRACK } from "@/cultivation/territory/protocol";
import { getTerritoryName, getTerritoryPicture, TERRITORY_MODEL } from "@/cultivation/territory/territoryArt";
import { STAND_ACTION } from "@/engine/skeleton/format";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, shades, type Tone } from "../art/color";
import { glow } from "../art/filters";
import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { rig, swing, through } from "../art/rig";
import { circle, group, polar, times } from "../art/svg";
import { defineContent, rowsBy, type SkeletonRecipe } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";
import { points, prize } from "../guide/daily/prizes";
import { kill, type TaskGoal } from "../guide/taskGoals";
import { surplusOf } from "../items/surplus";
import { showLine } from "../social/chat/showLine";
import { TitleGoods, TOP_TITLE_GRADE } from "./titles";

const OPENS_AT = 46;
/**
 * Shares its value with FIRST_SKILL, which does no harm as the two number rows of different
 * tables.
 */
const FIRST_RECORD = 31_240_000;
const FIRST_SKILL = 31_240_000;
const FIRST_TASK = 250_301;
/**
 * Has to equal the number of goals that goalsOf returns. With more goals than this, the task
 * numbers of neighbouring steps would overlap.
 */
const TASKS_PER_STEP = 3;
const DROP = 31259;
const BOUNDARY_STONE = itemOf(TERRITORY_TRACK);
const COINS_PER_STONE = 20;

/**
 * Another land at the end adds a step together with its tasks, cost and attributes. An insertion
 * would shift the names and pictures of the steps behind it.
 */
const LANDS: readonly [name: string, subject: string, tone: Tone][] = [
  ["青萍小筑", "lotus", "green"],
  ["寒潭月影", "moon", "cyan"],
  ["碧竹幽林", "bamboo", "jade"],
  ["赤霞丹谷", "flame", "orange"],
  ["雷泽惊涛", "focused-lightning", "blue"],
  ["紫府星台", "polar-star", "violet"],
  ["金阙云城", "sun", "gold"],
  ["幽冥血海", "demon-face", "red"],
  ["混元道域", "yin-yang", "silver"],
  ["鸿蒙天界", "galaxy", "pink"],
];
const STEPS = LANDS.length;
const steps = times(STEPS, (index) => index + 1);

const SIZE = 420;
const MIDDLE = SIZE / 2;
/** The land lies flat, seen from before it. */
const FLATNESS = 0.42;
const IDLE_MS = 4000;
const APPEAR_MS = 700;

/** A circle of runes on the ground, richer with every step. */
function ground(step: number, subject: string, tone: Tone): Picture {
  const { light, base } = shades(tone);
  // From 5 glints at the first step to 14 at the tenth, spread evenly over the bright ring of
  // radius 186.
  const marks = 4 + step;
  // Drawn as true circles in a square of 420 and then pressed flat as one group, so the shapes can
  // use plain polar positions. The height is cut by the same factor, to 176.4.
  return picture(SIZE, SIZE * FLATNESS, () =>
    group(
      { transform: `scale(1 ${FLATNESS})` },
      circle(MIDDLE, MIDDLE, 205, { fill: halo(base, 0.75) }),
      glow(base, 4, circle(MIDDLE, MIDDLE, 186, { fill: "none", stroke: light, strokeWidth: 4 })),
      circle(MIDDLE, MIDDLE, 168, { fill: "none", stroke: alpha(light, 0.6), strokeWidth: 7, strokeDasharray: "3 12" }),
      circle(MIDDLE, MIDDLE, 112, { fill: "none", stroke: alpha(light, 0.8), strokeWidth: 3 }),
      times(marks, (index) => glint(...polar(MIDDLE, MIDDLE, 186, (index * 360) / marks), 22, light)),
      // The middle is under the feet of whoever stands there.
      times(4, (quarter) => emblem(subject, ...polar(MIDDLE, MIDDLE, 142, 45 + quarter * 90), 58, tone)),
    ),
  );
}

function pillar(tone: Tone): Picture {
  const { light, base } = shades(tone);
  return picture(120, 120, () => [circle(60, 60, 58, { fill: halo(base, 0.8) }), glint(60, 60, 40, light)]);
}

function land(step: number, subject: string, tone: Tone): SkeletonRecipe {
  // In swing the second number is the size of the movement and the third its middle. The pillars
  // get opposite signs, so that one goes up while the other goes down, and their light alternates
  // as well.
  const idle = (duration: number) => ({
    duration,
    tracks: {
      ground: { scaleX: swing(duration, 0.02, 1), scaleY: swing(duration, 0.02, 1) },
      left: { y: swing(duration, 10, -50), alpha: swing(duration, 0.25, 0.7) },
      right: { y: swing(duration, -10, -50), alpha: swing(duration, -0.25, 0.7) },
    },
  });
  // While appearing, the ground grows from 0.1 past its size to 1.1 and settles at 1, and the
  // pillars stay unseen until that overshoot. It ends at scale 1 and alpha 0.7, the middle values
  // of the idle swing, which keeps the change to idle small.
  return rig(
    [-MIDDLE, -160, SIZE, 260],
    {
      left: { picture: pillar(tone), x: -130, y: -50 },
      right: { picture: pillar(tone), x: 130, y: -50 },
      ground: { picture: ground(step, subject, tone) },
    },
    {
      show: idle(IDLE_MS),
      [STAND_ACTION]: idle(IDLE_MS),
      c: {
        duration: APPEAR_MS,
        tracks: {
          ground: { scaleX: through(APPEAR_MS, 0.1, 1.1, 1), scaleY: through(APPEAR_MS, 0.1, 1.1, 1) },
          left: { alpha: through(APPEAR_MS, 0, 0, 0.7) },
          right: { alpha: through(APPEAR_MS, 0, 0, 0.7) },
        },
      },
    },
  );
}

/** What a step asks for: monsters, something devoured, and a chapter. */
function goalsOf(step: number): TaskGoal[] {
  // Step 1 asks for chapter 48 and step 10 for chapter 66. The condition is about the chapter
  // reached, so the words name the one before it as the one to pass, 47 for step 1.
  const chapter = OPENS_AT + 2 * step;
  // The order counts: the chapter stands third, and the third task is the one that pays the title.
  return [
    kill(200 + 100 * step),
    { type: DevourTask.Eat, mv: 2 + step, jid: DEVOUR_JUMP, de: "吞噬灵物" },
    { type: TaskCondition.Chapter, mv: chapter, de: `征途通过第${chapter - 1}关` },
  ];
}

/** The title, until it can rise no further. */
const conquestOf = (step: number) => (step <= TOP_TITLE_GRADE ? { tid: TitleGoods.lordOfLand, count: 1 } : points(100));

/**
 * Numbers run on from 250301, so step 2 has 250304 to 250306. The three tasks of a step pay 12 *
 * step stones together against its cost of 10 * step, which leaves 2 over at step 1 and 20 at step
 * 10.
 */
const tasks = steps.map((step): TaskTemp[] =>
  goalsOf(step).map((goal, index) => ({
    ...goal,
    tid: FIRST_TASK + TASKS_PER_STEP * (step - 1) + index,
    tt: TaskType.Territory,
    sort: index,
    reward: prize({ tid: BOUNDARY_STONE, count: 4 * step }, index === 2 ? conquestOf(step) : points(20)),
  })),
);

/**
 * Steps are parted by | and the values within a step by commas: p5 begins
 * 250301,250302,250303|250304. In p6 there is one number for a step, from 80 to 98. The attrid and
 * skillid are bases, and the entry of a step lies at base + step.
 */
const row: UpgradeTemp = {
  tid: upgradeId(TERRITORY_TRACK, TERRITORY, 1),
  masType: TERRITORY_TRACK,
  sonType: TERRITORY,
  maxgrade: STEPS,
  name: "领域",
  qua: 6,
  modulstr: TERRITORY_MODEL,
  attrid: FIRST_RECORD,
  skillid: FIRST_SKILL,
  cost: steps.map((step) => `${BOUNDARY_STONE},${10 * step}`).join("|"),
  p5: tasks.map((list) => list.map(({ tid }) => tid).join()).join("|"),
  p6: steps.map((step) => 78 + 2 * step).join(),
};

/**
 * In per mille, and used both for the attribute and for the text of the skill so that they agree:
 * step 3 gives 45 and is told as 4.5%.
 */
const SKILL_PER_STEP = 15;
/**
 * The square makes a later step gain more than an earlier one: atk is 220 at step 1, 780 at step 3
 * and 4000 at step 10.
 */
const attributes = (step: number): AttributeTemp =>
  attributeRecord({
    atk: 200 * step + 20 * step ** 2,
    def: 100 * step + 10 * step ** 2,
    hp: 4000 * step + 400 * step ** 2,
    dmgup: SKILL_PER_STEP * step,
  });
/**
 * The ten entries share the icon number FIRST_SKILL, so one picture is enough for them.
 */
const skills = steps.map(
  (step): SkillTemp => ({
    id: FIRST_SKILL + step,
    name: "画地为界",
    mtype: 0,
    icon: FIRST_SKILL,
    desc: `身在己域，造成的伤害提升${(SKILL_PER_STEP * step) / 10}%`,
  }),
);

/**
 * The p7 names the model of the first land, so a skeleton has to exist under TERRITORY_MODEL
 * followed by 1.
 */
const goods = defineGoods([
  {
    tid: BOUNDARY_STONE,
    name: "界石",
    qua: 5,
    desc: "划定疆界的灵石，开拓领域时使用。开拓圆满后，余下的可以分解。",
    masttype: TERRITORY_TRACK,
    sontype: TERRITORY,
    p7: `${avatarCodeOf(TERRITORY_TRACK)},${TERRITORY_MODEL}1,${TERRITORY}`,
    resolve: 1,
    jumpid: `${TERRITORY_JUMP},${SourceJump.Road}`,
    fucjumpid: TERRITORY_JUMP,
    outsrc: "领域任务、挂机",
    art: goodsIcon("stone-tablet", "violet", { precious: true }),
  },
]);
/**
 * The level is reckoned from the opening chapter, so moving OPENS_AT moves the drop, the function
 * and the chapters of the tasks together.
 */
const drops: DropTemp[] = [{ id: DROP, chance: 6, goods: [BOUNDARY_STONE], fromLevel: LEVELS_PER_CHAPTER * OPENS_AT }];
const functions = defineFunctions([{ id: TERRITORY_SWITCH, name: "领域", opens: atChapter(OPENS_AT) }]);

/**
 * The ground of a land is drawn twice, once as a still picture and once as a part of its skeleton.
 * Both use the place plus one, so picture and model show the same step.
 */
export default defineContent(functions, goods, {
  tables: {
    upgradetemp: rowsBy("tid", [row]),
    attrtemp: Object.fromEntries(steps.map((step) => [FIRST_RECORD + step, attributes(step)])),
    skilltemp: rowsBy("id", skills),
    tasktemp: rowsBy("tid", tasks.flat()),
    droptemp: rowsBy("id", drops),
    forgetemp: rowsBy("id", [surplusOf(BOUNDARY_STONE, COINS_PER_STONE, row)]),
  },
  config: { VETERAN_TERRITORY_GOODS: `${BOUNDARY_STONE},200` },
  files: {
    [IconManager.getSkillIconByIcon(FIRST_SKILL)]: skillIcon("magic-portal", "violet"),
    ...Object.fromEntries(
      LANDS.flatMap(([name, subject, tone], index) => [
        [getTerritoryName(index + 1), lettering(name, { size: 28, upright: true })],
        [getTerritoryPicture(index + 1), ground(index + 1, subject, tone)],
      ]),
    ),
  },
  skeletons: Object.fromEntries(
    LANDS.map(([, subject, tone], index) => [
      IconManager.getBonesByName(`${TERRITORY_MODEL}${index + 1}`),
      land(index + 1, subject, tone),
    ]),
  ),
  images: pageScenery({ territory: ["night", 0.35] }),
  json: { output: { [TERRITORY_JUMP]: "领域" } },
  texts: {
    territory_tab: "领域",
    territory1: "领域属性",
    territory_step: "{}重领域",
    territory_play: "展开",
    territory_rise: "开拓",
    territory_ready: "任务已尽数完成，可开拓下一重领域",
    [`show_type_${TERRITORY_TRACK}`]: "领域",
    [`chat39_${TERRITORY_TRACK}`]: showLine("已开拓至{}重"),
  },
});
