/*
 * Supplies the two answers that the general boss row needs for field bosses: until when a boss is
 * away and whether it is fought over.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { CONTESTED_FIELD } from "../protocol";
import { standsFrom } from "../rules";

/** A field boss in its turn's list. */
export class ManyBossItem extends BossCampItem {
  protected override awayUntil({ tid }: CampTemp): number {
    // Gives 0 while no revival time is set; a time of 1000 gives 1003.
    return standsFrom(App.campaign.getCampVoById(tid));
  }

  protected override isContested({ mapid }: CampTemp): boolean {
    // A map without a row counts as not contested.
    return TemplateManager.getRow("maptemp", mapid)?.type === CONTESTED_FIELD;
  }
}
