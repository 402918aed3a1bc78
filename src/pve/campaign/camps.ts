import type { CampCondition } from "@/core/conditions/CondHelp";
import { TemplateManager } from "@/core/config/TemplateManager";
import { groupBy } from "@/core/utils/lists";

declare module "@/core/config/Tables" {
  interface Tables {
    camptemp: CampTemp;
  }
}

/** A camp's type is also the scene type of its map. */
export const CampType = {
  Shura: 4,
  FirstShura: 5,
  Experience: 6,
  RideTower: 7,
  BladeTower: 8,
  TalismanTower: 9,
  FirstFieldBoss: 15,
  Gold: 20,
  UltimateDemon: 21,
  God: 32,
  Activity: 36,
  GuildTrial: 42,
  TimeSpace: 43,
  TimeBoss: 45,
  CrossBoss: 56,
  WorldBoss: 60,
  GuildBoss: 62,
  PersonalBoss: 64,
  FieldBoss: 65,
  VipBoss: 67,
  Monster: 70,
  SouthRelic: 73,
  Batch: 75,
  Suit: 76,
  MonsterGod: 77,
  SouthRelic2: 81,
  PalaceBoss: 82,
  InfiniteExperience: 84,
  InfiniteGold: 85,
  InfiniteBatch: 86,
  FallFairy: 89,
  DarkShadow: 91,
  WarBandTrial: 98,
  StarOcean: 100,
  WarBandExpedition: 102,
  ActivityBoss: 103,
  UnrealMonster: 104,
  GodsSpace: 105,
  GuildUnrealMonster: 106,
  Maze: 107,
  TrialTower: 108,
  AthenaDefence: 109,
  Chaos: 111,
  DemonDisplay: 33001,
  DemonDefence: 33002,
  NewYear: 33161,
} as const;

/** What the parameters mean is up to each camp type. */
type CampParameters = Partial<Record<`sp${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8}`, number | string>>;

export interface CampTemp extends CampCondition, CampParameters {
  tid: number;
  type: number;
  mapid: number;
  name: string;
  icon?: number | string;
  /** The boss's figure; a skeletal one if `restype` is set. */
  avate?: string;
  restype?: number;
  title?: string;
  chapter?: number;
  /** The preview keys of its rewards. */
  pre?: string;
  /** The attribute template of its first floor. */
  attrid?: number;
  /** The super-VIP level for sweeping, and the recommended power. */
  npcp2?: number;
  npcp3?: number;
  /** The goods id of the entry ticket. */
  ticket?: number;
  /** For a boss, the tab that lists it, from 1. */
  turn?: number;
  /** The power that opens its chapter. */
  opencap?: number;
  /** The seconds within which a god camp gives its timed reward. */
  limit?: number;
}

export const campsOfType = (type: number): CampTemp[] =>
  TemplateManager.getRows("camptemp").filter((camp) => camp.type === type);

/** Groups camps by a numeric column, leaving out those that lack it. */
export function groupCamps(
  camps: readonly CampTemp[],
  column: "type" | "chapter" | "turn",
): Record<number, CampTemp[]> {
  return groupBy(camps, (camp) => camp[column]);
}
