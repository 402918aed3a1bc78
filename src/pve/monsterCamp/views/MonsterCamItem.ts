/*
 * Adapts a boss list entry to the monster camps: when the camp can be entered again, and whether
 * players fight over it there.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { CONTESTED_MONSTER_CAMP } from "../protocol";

export class MonsterCamItem extends BossCampItem {
  protected override readonly waitKey = "palace_boss_opens";

  /**
   * The same record serves the entry button and the entry check in `MonsterCamView`; a camp
   * without an entry gives 0, which means no wait.
   */
  protected override awayUntil({ mapid }: CampTemp): number {
    return App.campaign.enterTimeDict.ymjt?.[mapid] ?? 0;
  }

  protected override isContested({ mapid }: CampTemp): boolean {
    return TemplateManager.getRow("maptemp", mapid)?.type === CONTESTED_MONSTER_CAMP;
  }
}
