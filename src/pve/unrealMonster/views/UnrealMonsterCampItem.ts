import { App } from "@/core/App";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";

export class UnrealMonsterCampItem extends BossCampItem {
  protected override awayUntil({ mapid }: CampTemp): number {
    return App.campaign.enterTimeDict.hyjt?.[mapid] ?? 0;
  }

  protected override isContested({ type }: CampTemp): boolean {
    return type === CampType.GuildUnrealMonster;
  }
}
