/*
 * Draws one row of the boss list by pairing a camp with the server's entry for it, and redraws on
 * each panel push.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { type AdventEntry, AdventState } from "../protocol";

const STATES: Readonly<Record<number, string>> = {
  [AdventState.Here]: "adventking_here",
  [AdventState.Over]: "adventking_over",
};

/**
 * Paired by position, so both lists must keep the same order. A camp that isn't found gives -1,
 * for which the list has no entry.
 */
const entryOf = (camp: CampTemp): AdventEntry | undefined =>
  App.adventking.panelInfo.list[App.campaign.getCampsByType(CampType.WorldBoss).indexOf(camp)];

/** One of the day's world bosses: when it comes, or how it stands. */
export class AKBossItem extends BossCampItem {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(["ADVENTKING_PANEL"]);
  }

  protected override isToCome(camp: CampTemp): boolean {
    // Without an entry this is false, and the note below stays empty.
    return entryOf(camp)?.state === AdventState.Waits;
  }

  protected override noteOf(camp: CampTemp): string {
    const entry = entryOf(camp);
    if (!entry) return "";
    const state = STATES[entry.state];
    // A waiting boss has no text in `STATES` and shows its hour instead: an opening 43200 seconds
    // after midnight stands for noon.
    return state ? Language.getString(state) : DateUtil.formatDateBySec5_1(entry.open - App.clock.midnightTime);
  }
}
