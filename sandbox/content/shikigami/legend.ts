/*
 * Builds what sets legends apart from other companions: several lives, tasks to pass from one to
 * the next, tasks for stars, and a pack on sale. Being a legend means having lives in the roster,
 * and all else follows from that. The main loop fills two shared stores, the book through addLife
 * and the task list through addTask, before the export reads them. Task numbers come from taskOf
 * alone, so that the rows which name a task and the task itself agree. The columns for the card
 * row are exported as a function for the code that builds the cards.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { TaskTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { LEGEND_LINE, ShikigamiJump, ShikigamiTask, SkgmType } from "@/shikigami/model/protocol";
import { getLegendSkgmHeadIcon } from "@/shikigami/shikigamiArt";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { RowBook } from "../advance/shared/RowBook";
import { lettering } from "../art/recipes/lettering";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import type { Creature } from "../world/creatures/motion";
import { creatureSheets } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import type { CardColumns } from "./furtherColumns";
import { cardLikeness, likeness } from "./likeness";
import { COMPANIONS, type Companion, companionCard, modelOf } from "./roster";
import { cardSkillIds } from "./skills";
import { SkgmChapter, SkgmGoods } from "./supplies";

/**
 * Used by the star cost and by the pack, so one pack holds the cards for exactly one star.
 */
export const CARDS_PER_STAR = 3;
const TOP_STAR = 10;
const FIRST_TASK = 31_300;
/**
 * Companion 15 owns the tasks from 32050 to 32099. An index of 50 or more would run into those of
 * the next companion.
 */
const TASKS_PER_CARD = 50;
/** Star tasks come after those of the lives. */
const FIRST_STAR_TASK = 20;
/** What each life asks for before the next: levels of the slots, and monsters slain since it began. */
const TRIALS = [
  { levels: 20, kills: 200 },
  { levels: 100, kills: 1000 },
  { levels: 240, kills: 3000 },
];
/**
 * Life 2 of companion 15 has icon 1502. A first life keeps the bare id as its icon, so ids have to
 * stay below 100 for the two to be distinct.
 */
const LIVES_PER_ICON = 100;

const book = new RowBook();
const tasks: TaskTemp[] = [];
const taskOf = ({ id }: Companion, index: number): number => FIRST_TASK + id * TASKS_PER_CARD + index;
/**
 * Life n has the indexes 2n and 2n + 1, the same that the main loop gives its tasks: life 1 of
 * companion 15 names 32052 and 32053. A life beyond the trials has none, which leaves p5 empty for
 * the last one.
 */
const lifeTasks = (companion: Companion, life: number): number[] =>
  life <= TRIALS.length ? [taskOf(companion, 2 * life), taskOf(companion, 2 * life + 1)] : [];

/**
 * Adds one task under the companion's own range. The index is also its sort, so tasks of lives
 * come before those of stars.
 */
function addTask(
  companion: Companion,
  index: number,
  task: Pick<TaskTemp, "type" | "mv" | "de" | "reward" | "p2">,
): void {
  // Only tasks about slot levels lead to the slots; the others carry no jump.
  const jid = task.type === ShikigamiTask.Levels ? ShikigamiJump.Slots : undefined;
  tasks.push({ tid: taskOf(companion, index), tt: TaskType.Shikigami, sort: index, p1: companion.id, jid, ...task });
}

/**
 * Writes one life as a grade of the companion's row, and draws the art that belongs to it. Quality
 * rises by one with each life: a legend of quality 7 has 10 in its fourth.
 */
function addLife(companion: Companion, life: number, name: string, creature: Creature): void {
  const { id: sonType, quality } = companion;
  // The lives in the roster are the further ones, so the first is added: three of them make four
  // grades.
  const maxgrade = 1 + (companion.lives?.length ?? 0);
  const icon = life === 1 ? sonType : sonType * LIVES_PER_ICON + life;
  const columns = { name, icon, maxgrade, qua: quality + life - 1, modulstr: modelOf(companion, life) };
  const skillid = cardSkillIds(companion, life).plain;
  const p5 = lifeTasks(companion, life).join();
  book.addRow({ masType: SkgmType.LifeGrade, sonType, ...columns, skillid, p5 }, life);
  // The first life goes by the icon of the companion itself, so no art is registered for it here.
  if (life === 1) return;
  book.files[IconManager.getShikigamiCard(icon)] = cardLikeness(creature, 140);
  book.files[IconManager.getShikigamiName(icon)] = lettering(name, { size: 28, upright: true });
  book.files[getLegendSkgmHeadIcon(icon)] = likeness(creature, 64);
}

const legends = COMPANIONS.filter(({ lives }) => lives);
for (const legend of legends) {
  // The companion's own name and look go in front, so that place plus one is the number of the
  // life.
  const lives = [{ name: legend.name, creature: legend.creature }, ...(legend.lives ?? [])];
  for (const [index, { name, creature }] of lives.entries()) addLife(legend, index + 1, name, creature);
  // Three trials lead through four lives. The second asks for 100 levels and 1000 kills, and each
  // of its two tasks pays 100 dew and 2 scrolls.
  for (const [index, { levels, kills }] of TRIALS.entries()) {
    const life = index + 1;
    const reward = `${SkgmGoods.dew},${50 * life}|${SkgmGoods.scroll},${life}`;
    const [first = 0] = [2 * life];
    addTask(legend, first, {
      type: ShikigamiTask.Levels,
      mv: levels,
      de: `式神位置总等级达到${levels}级`,
      reward,
      p2: life,
    });
    addTask(legend, first + 1, { type: TaskCondition.KillMonsters, mv: kills, de: `斩妖${kills}只`, reward, p2: life });
  }
  // Stars 2 to 10, as the first needs no task. Star 2 asks for 8 levels in all and pays 20 dew,
  // star 10 asks for 40 and pays 100.
  for (const star of times(TOP_STAR - 1, (index) => index + 2)) {
    const levels = 4 * star;
    const reward = `${SkgmGoods.dew},${10 * star}`;
    // For companion 15 these are the tasks 32072 to 32080. The fp column in legendColumns works
    // out the same numbers, so a change here has to be made there too.
    addTask(legend, FIRST_STAR_TASK + star, {
      type: ShikigamiTask.Levels,
      mv: levels,
      de: `式神位置总等级达到${levels}级`,
      reward,
      p2: 1,
    });
  }
}

/** A legend takes several cards for each star, and from the second on a task. */
export const legendColumns: CardColumns = (companion) =>
  companion.lives
    ? {
        p4: 1,
        cost: `${companionCard(companion.id)},${CARDS_PER_STAR}`,
        fp: times(TOP_STAR - 1, (index) => `${index + 2},${taskOf(companion, FIRST_STAR_TASK + index + 2)}`).join("|"),
      }
    : {};

/**
 * Models only for the further lives, hence the count from 2. They share the scale of the first
 * life.
 */
const further = legends.flatMap((legend) =>
  (legend.lives ?? []).map(({ creature }, index) => creatureSheets(modelOf(legend, index + 2), creature, legend.scale)),
);

/** On sale beside the slots while the server says so. */
const packs = definePacks(
  legends.map(({ id, name }, index) => ({
    tid: PackType.Push * 1000 + LEGEND_LINE * 10 + 1 + index,
    mastype: PackType.Push,
    sontype: LEGEND_LINE,
    name: `${name}传说礼包`,
    icon: "pack_growth",
    desc: "传说降世，机缘难得",
    type1: ConditionType.Chapter,
    value1: SkgmChapter.Summons,
    buytype: FOR_MONEY,
    price: 30,
    renews: "week",
    p2: 68,
    p6: "growth",
    goods: `${companionCard(id)},${CARDS_PER_STAR}|${SkgmGoods.dew},300`,
  })),
);

export default defineContent(book.content, packs, {
  tables: { tasktemp: rowsBy("tid", tasks) },
  animations: joinSheets(...further),
  texts: {
    skgm_legend_pack: "传说",
    directbuy19: "礼包已售罄，下周再来",
    skgm_lives: "传说历世",
    skgm_last_life: "终极形态",
    skgm_next_life: "下一世",
    skgm_life_up: "历世进阶",
    skgm_life_attack: "新攻击「{}」\n{}",
    skgm_life_hint: "领取本世全部任务的奖励后，即可进入下一世",
    skgm_life_tasks: "请先完成本世的全部任务",
    skgm_star_hint: "完成任务并集齐卡片后即可升星",
    skgm_star_task: "请先完成升星任务",
  },
});
