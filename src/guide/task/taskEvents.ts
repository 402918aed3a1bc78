/*
 * Ties task types to the events that tell screens of a change, and adds those names to the game's
 * event map so that listeners and dispatchers are type-checked. TaskMsgProxy looks up the event
 * once for each type in a push, after the records are updated, and sends TASK_UPDATE after it.
 * Athena and GodsPlane share one event, so its listeners cannot tell which of the two has changed.
 */
import { TaskType } from "./protocol";
import type { TaskRecord } from "./TaskRecord";

/** What is announced when tasks of a type change. */
const TASK_EVENTS = {
  [TaskType.Main]: "TASK_MAIN_UPDATE",
  [TaskType.Day]: "TASK_DAY_UPDATE",
  [TaskType.Week]: "TASK_WEEK_UPDATE",
  [TaskType.TurnUp]: "TASK_TEST_UPDATE",
  [TaskType.Achievement]: "TASK_TURNUP_UPDATE",
  [TaskType.GodDemon]: "TASK_BATTLE_UPDATE",
  [TaskType.Rebirth]: "TASK_REBIRTH_UPDATE",
  [TaskType.Shikigami]: "TASK_LIFE_UPDATE",
  [TaskType.CoupleDay]: "TASK_CPCHI_DAY_UPDATE",
  [TaskType.NewServerChapter]: "TASK_CHAPTER",
  [TaskType.NewServerLevel]: "TASK_GRADE",
  [TaskType.NewServerEquipment]: "TASK_EQUIP",
  [TaskType.NewServerPower]: "TASK_FIGHT",
  [TaskType.NewServerCompanions]: "TASK_SHIKIGAMI",
  [TaskType.NewServerTower]: "TASK_TOWER",
  [TaskType.NewServerGrowth]: "TASK_NSG_UPDATE",
  [TaskType.GameOpen]: "GAME_OPEN_TASK",
  [TaskType.JadePool]: "TASK_YAO_CHI",
  [TaskType.MountSea]: "TASK_MOUNTSEA_UPDATE",
  [TaskType.DemonTrial]: "TASK_DEMON_DISPLAY_TRIAL",
  [TaskType.NineFairySword]: "TASK_NINEFAIRYSWORD",
  [TaskType.Territory]: "TERRITORY_TASK",
  [TaskType.NewYearTrial]: "TASK_NEW_YEAR_TRIAL",
  [TaskType.NewYearDraw]: "NEW_YEAR_DRAW_TASK",
  [TaskType.NewYearRebate]: "TASK_NEW_YEAR_USE_REBATE",
  [TaskType.Athena]: "TASK_GODSPLANE_ACT",
  [TaskType.GodsPlane]: "TASK_GODSPLANE_ACT",
  [TaskType.PlaneAchievement]: "PLANES_ACHV_TASK",
  [TaskType.WarBandOpening]: "BATTLETEAM_OPEN_TASK",
  [TaskType.DemonDefence]: "DEMONS_DEFEND_TASK",
  [TaskType.GloryDeed]: "GLORY_DEED_TASK",
  [TaskType.PhantomBless]: "PHANTOM_BLESS_TASK",
  [TaskType.DemonDisplay]: "TASK_DEMON_DISPLAY",
  [TaskType.DemonPass]: "TASK_DEMON_PASS",
  [TaskType.ActivityPass]: "FUNNY_FLG_TASK",
  [TaskType.Combined]: "COMB_FUNNY_TASK",
  [TaskType.WarBandPass]: "BT_FLG_TASK",
  [TaskType.Guild]: "TASK_FAMILY_UPDATE",
  [TaskType.TimeDoor]: "SPACE_TIME_TASK",
} as const;

/**
 * The union of the names in the table, which `as const` keeps as literals. A name added there
 * becomes a known event, without arguments, and needs no declaration of its own.
 */
type ListEvent = (typeof TASK_EVENTS)[keyof typeof TASK_EVENTS];

declare module "@/core/events/GEvent" {
  interface GameEvents extends Record<ListEvent, []> {
    /** Follows the event of the type, for every type. */
    TASK_UPDATE: [taskType: number];
    /** A screen that a task leads to has been filled: 1 is the list of guilds. */
    TASK_OPEN_FRAME: [screen: number];
    TURNUP_TASK_POP: [task: TaskRecord];
    MAIN_BOSS_LOSE: [];
  }
}

export function eventOfTaskType(taskType: number): ListEvent | undefined {
  // The type is a plain number from the server, hence the wider key. A type without an entry, such
  // as WarBandDeed, gives undefined, and then only TASK_UPDATE goes out.
  const events: Record<number, ListEvent> = TASK_EVENTS;
  return events[taskType];
}
