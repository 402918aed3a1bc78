import { App } from "@/core/App";
import { DAY_SECONDS } from "@/core/time/units";
import type { CampTemp } from "@/pve/campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { victoriesADay } from "../redPoints";
import { victoriesLeft } from "../rules";

/** A boss that has paid as often as it does in a day is back tomorrow. */
export const backAt = (camp: CampTemp): number =>
  victoriesLeft(App.campaign.singleBossInfo, camp, victoriesADay()) > 0 ? 0 : App.clock.midnightTime + DAY_SECONDS;

export class SingleBossItem extends BossCampItem {
  protected override awayUntil(camp: CampTemp): number {
    return backAt(camp);
  }
}
