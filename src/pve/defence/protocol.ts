import type { XY } from "@/core/utils/GMath";
import { ZodiacGoods } from "../zodiac/protocol";

/** The link to the defence. */
export const DEFENCE_JUMP = 32522;

export const DefenceGoods = {
  /** One admits to a run. */
  Ticket: 124700001,
  /** What every wave leaves, and what the waves of a boss leave besides. */
  Sand: ZodiacGoods.Single,
  Dew: ZodiacGoods.Area,
  Chest: 500111019,
} as const;

/** What other features may ask for: the highest wave that was held off in a camp. */
export const DEFENCE_CONDITION = 126;

/** How long Athena must be defended at most, in seconds. */
export const RUN_SECONDS = 240;

export interface SaintPoint extends XY {
  /** What the saint says. */
  pop: readonly string[];
  /** In place of the sign's own model. */
  model?: string;
}

/** How monsters come. */
export interface DefenceRoad {
  birth: XY;
  /** From there to Athena. */
  paths: readonly XY[];
}

export interface DefenceField {
  athena: XY & { model: string; direct: number };
  /** By sign. */
  npc: { point: Readonly<Record<number, SaintPoint>> };
  monster: DefenceRoad;
}

declare module "@/world/map/MapData" {
  interface MapData {
    readonly towerdefend?: DefenceField;
  }
}
