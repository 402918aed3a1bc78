/*
 * List item of a VIP boss, away until the time that the campaign keeps for its map.
 */
import { App } from "@/core/App";
import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";

export class VipBossItem extends BossCampItem {
  protected override awayUntil({ mapid }: CampTemp): number {
    return App.campaign.getVipBossTime(mapid);
  }
}
