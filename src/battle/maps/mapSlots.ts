import { Slot } from "@/core/features/Slot";
import type { BossListEntry, DamageInfo, MapResult } from "@/world/map/protocol";

/** The members of the campaign model that map pushes fill. */
export interface MapCampaign {
  unrealBossList: BossListEntry[];
  damageInfo: DamageInfo;
  enterTimeDict: object;
  unrealMonsterTimeInfo: Record<string, number | string>;
}

export const mapCampaignSlot = new Slot<() => MapCampaign>("campaign model of the maps");

/** Starts the bullet comments of a boss node, unless they are running. */
export const startBarrageSlot = new Slot<(nodeId: number) => void>("bullet comments of a boss");

/** Builds the `awards` of a chaos-camp result. */
export const chaosCampRewardsSlot = new Slot<(result: MapResult) => void>("chaos-camp rewards");
