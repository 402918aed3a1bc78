/*
 * Builds eight activities that each ask for one deed to be done a growing number of times. DEEDS
 * holds what differs between them, and a single mapping turns its goals into tiers with titles and
 * rewards. The rewards depend on a goal's place and not on its size, so the same step pays the
 * same in each activity.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { defineContent } from "../build/defineContent";
import { LAND_GOD_COMES_AT } from "../fairy/explore/landGod";
import { chests, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { type ActivityRecipe, defineActivities } from "./defineActivity";

/**
 * Borrows its fields from ActivityRecipe, so a change there is checked here too. The deed and the
 * goals are working data that the mapping uses up. opensAt may be left out, and just the offerings
 * set it, because they depend on the land god having come.
 */
type Deeds = Pick<ActivityRecipe, "type" | "schedule" | "describe" | "art" | "opensAt"> & {
  /** Reads on with how often. */
  deed(times: number): string;
  /**
   * Keep these rising: rewards grow with the place in the list, whatever the number is.
   */
  goals: readonly number[];
};

const { SlayTasks, ComposeTasks, BossTasks, DiligenceTasks } = ActivityType;
const { RefiningTasks, CompanionDrawTasks, SuitDrawTasks, OfferingTasks } = ActivityType;

/** Each asks for one deed, done often. */
const DEEDS: readonly Deeds[] = [
  {
    type: SlayTasks,
    schedule: calendar.slaying,
    describe: "荡妖除魔",
    art: ["wolf-head", "red"],
    deed: (times) => `击杀妖物${times}只`,
    goals: [200, 600, 1200, 2000],
  },
  {
    type: ComposeTasks,
    schedule: calendar.composing,
    describe: "巧夺天工",
    art: ["gems", "cyan"],
    deed: (times) => `合成物品${times}次`,
    goals: [3, 10, 20, 40],
  },
  {
    type: BossTasks,
    schedule: calendar.bosses,
    describe: "伏魔卫道",
    art: ["demon-face", "violet"],
    deed: (times) => `击败首领${times}次`,
    goals: [2, 6, 12, 20],
  },
  {
    type: DiligenceTasks,
    schedule: calendar.diligence,
    describe: "勤修不辍",
    art: ["scroll-unfurled", "jade"],
    deed: (times) => `领取每日任务奖励${times}次`,
    goals: [5, 12, 20, 30],
  },
  {
    type: RefiningTasks,
    schedule: calendar.refining,
    describe: "炉火纯青",
    art: ["fire-bowl", "orange"],
    deed: (times) => `炼化妖魄${times}缕`,
    goals: [3, 8, 15, 25],
  },
  {
    type: CompanionDrawTasks,
    schedule: calendar.companionDraws,
    describe: "百灵来朝",
    art: ["paw-print", "pink"],
    deed: (times) => `召灵${times}次`,
    goals: [5, 20, 40, 80],
  },
  {
    type: SuitDrawTasks,
    schedule: calendar.suitDraws,
    describe: "神装现世",
    art: ["beast-armor", "gold"],
    deed: (times) => `神装宝库抽取${times}次`,
    goals: [1, 3, 6, 10],
  },
  {
    type: OfferingTasks,
    schedule: calendar.offerings,
    describe: "香火鼎盛",
    art: ["flame", "orange"],
    deed: (times) => `土地庙炼化供奉${times}份`,
    goals: [3, 10, 20, 40],
    opensAt: LAND_GOD_COMES_AT,
  },
];

/**
 * Pulling out deed and goals leaves in "activity" just the fields that belong to a recipe.
 */
const activities = DEEDS.map(({ deed, goals, ...activity }): ActivityRecipe => {
  // Gold and a chest take turns, with points growing by 10 beside them. For slaying, index 0 reads
  // "击杀妖物200只" and gives 20,000 gold and 10 points, while index 1 asks for 600 and gives one chest
  // and 20 points.
  const tiers = goals.map((target, index) => ({
    title: deed(target),
    target,
    rewards: join(index % 2 ? chests(1) : gold(20_000 * (index + 1)), points(10 * (index + 1))),
  }));
  return { ...activity, tiers };
});

export default defineContent(defineActivities(activities));
