/*
 * Turns the flat list of task tiers into one row for each line of tasks, with a way to the page
 * where that line is done. The view chooses and orders the tiers, and its item class adds the jump
 * to the claim entry.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { groupBy } from "@/core/utils/lists";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { ChaosTask } from "../rules";

const lineOf = (tier: FunnyBagVo) => tier.getConditionInfo()?.p3 ?? 0;
const goalOf = (tier: FunnyBagVo) => tier.getConditionInfo()?.value ?? 0;

/** The page on which each line of tasks is done. */
const PAGES: Partial<Record<number, number>> = {
  [ChaosTask.Floors]: ActivityType.ChaosCamp,
  [ChaosTask.Fights]: ActivityType.ChaosCamp,
  [ChaosTask.Draws]: ActivityType.ChaosDraw,
};

class FunnyChaosFeedbackItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const page = PAGES[lineOf(tier)];
    const go = page && (() => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, page));
    // A line missing from `PAGES` gets no `go`. The `||` is there because `&&` would pass on a
    // page of 0 as a number.
    return { ...super.entryOf(tier), go: go || undefined };
  }
}

/** Of each line of tasks, the next that has not been claimed; the last one stays. */
export class FunnyChaosFeedbackView extends FunnyBagView {
  constructor() {
    super("FunnyChaosFeedbackView", FunnyChaosFeedbackItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    // With goals 10, 20 and 30 in a line, and 10 claimed, 20 is shown; once all are claimed, 30
    // stays. The last sort orders the chosen rows among themselves.
    const lines = groupBy(bagList, lineOf);
    return Object.values(lines)
      .map((tiers) => tiers.toSorted((a, b) => goalOf(a) - goalOf(b)))
      .flatMap((tiers) => tiers.find(({ status }) => status !== TierStatus.Claimed) ?? tiers.at(-1) ?? [])
      .toSorted(App.funny.bagListSortFunc4);
  }
}
