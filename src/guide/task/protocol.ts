import { push, request } from "@/core/net/messages";

/** The lists that tasks belong to: `tt` of a row. */
export const TaskType = {
  Main: 1,
  Day: 2,
  TurnUp: 5,
  Achievement: 6,
  GodDemon: 7,
  Rebirth: 8,
  Shikigami: 9,
  Week: 10,
  CoupleDay: 13,
  NewServerChapter: 21,
  NewServerLevel: 22,
  NewServerEquipment: 23,
  NewServerPower: 24,
  NewServerCompanions: 25,
  NewServerTower: 26,
  NewServerGrowth: 27,
  RobotBulletin: 35,
  GameOpen: 38,
  JadePool: 39,
  MountSea: 42,
  DemonTrial: 45,
  NineFairySword: 51,
  Territory: 53,
  NewYearTrial: 55,
  Athena: 57,
  PlaneAchievement: 58,
  WarBandOpening: 59,
  GodsPlane: 61,
  DemonDefence: 63,
  GloryDeed: 30721,
  PhantomBless: 31102,
  DemonDisplay: 33001,
  /** Their points advance the pass of the display of demons. */
  DemonPass: 33002,
  NewYearDraw: 33161,
  NewYearRebate: 33162,
  /** Their points advance the pass of an activity, and that of the war band. */
  ActivityPass: 32801,
  WarBandPass: 32802,
  Guild: 31801,
  /** What war bands do for their records. */
  WarBandDeed: 32101,
  Combined: 32901,
  /** They open the door between the worlds. */
  TimeDoor: 32340,
} as const;

/** The conditions that the task system itself knows: `type` of a row. A feature names its own. */
export const TaskCondition = {
  KillMonsters: 1,
  Level: 2,
  /** Play for `mv` minutes. */
  Online: 3,
  /** Defeat the chapter boss `tar`. */
  MainBoss: 4,
  /** Defeat the chapter boss `tar`, beside the main task. With `tar2`, it shows as one step whatever its target. */
  Paired: 5,
  /** Reach chapter `mv`. */
  Chapter: 6,
  Power: 7,
  /** Hold `mv` of the goods `tar`. */
  OwnGoods: 310,
} as const;

export interface TaskState {
  tid: number;
  tt: number;
  pro: number;
  /** Its reward has been taken. */
  fin: boolean;
}

export const TaskPush = {
  /** All tasks at login, later the changed ones. Of the main tasks it brings at most one unfinished: the current. */
  tasks: push<TaskState[]>(30711),
};

export const TaskRequest = {
  complete: request<[tid: number]>(30711),
  completeAll: request<[taskType: number]>(30712),
};
