/*
 * Shows gifts tied to the days of an activity. The view keeps the tiers that `isShownToday` lets
 * through and sorts them, and the heading reads the same list to tell when nothing is left. Each
 * row takes its title and button from the first demand it finds in the tier's condition: a grade,
 * then an amount, then the login alone.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { RechargeJump } from "@/shop/recharge/protocol";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { roadTo } from "@/widgets/links/roadTo";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { gradeTitle } from "../../tiers/tierEntry";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { isShownToday } from "../rules";

const markOf = (isReached: boolean) => cssColor(isReached ? colors.gain : colors.warning);

/** A gift of one day. It may ask for a VIP grade, or for an amount paid. */
class LoginBagItem extends FunnyBagItem {
  /**
   * A tier with a grade in `p1` skips the inherited test, so that test can't close its row.
   */
  protected override closedBy(tier: FunnyBagVo): string | undefined {
    return tier.getConditionInfo()?.p1 ? undefined : super.closedBy(tier);
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const { p1: today, p2: paid } = tier.activity;
    const { value: day = 0, p1: grade = 0, p2: amount = 0 } = tier.getConditionInfo() ?? {};
    const entry = { ...super.entryOf(tier), progress: undefined, popsIn: true };
    // The grade goes before the amount: a tier with `p1` 3 and `p2` 100 is titled by grade 3, and
    // its amount isn't shown.
    if (grade > 0) {
      const isReached = App.vip.svipGrade >= grade;
      return {
        ...entry,
        title: gradeTitle(grade),
        go: isReached ? undefined : () => SwitchHelps.openVip(),
        goKey: "vippre1",
      };
    }
    // Once the amount is reached, `go` is set to undefined on purpose: leaving the key out would
    // keep the one from the inherited entry.
    if (amount > 0) {
      const isReached = paid >= amount;
      return {
        ...entry,
        title: Language.getString("funnyTitle10015_5", amount, markOf(isReached), paid, amount),
        ...(isReached ? { go: undefined } : roadTo(RechargeJump)),
        goKey: "funny3",
      };
    }
    return { ...entry, title: Language.getString(day === today ? "funnyTitle10003_1" : "funnyTitle10015_3") };
  }
}

/** Gifts that each belong to one day of an activity: today's, and a look at what tomorrow brings, if there is one. */
export class LoginBagView extends FunnyBagView {
  constructor() {
    super("LoginBagView", LoginBagItem);
  }

  /** Whoever comes only after the last day finds no gift. */
  protected override headingOf(activity: FunnyVo): string {
    return this.tiersOf(activity).length > 0 ? "" : Language.getString("public035");
  }

  protected override tiersOf({ bagList, p1: today, showEnd }: FunnyVo): FunnyBagVo[] {
    // The end must lie more than a full day ahead. With exactly `DAY_SECONDS` left, there is no
    // tomorrow to show.
    const hasTomorrow = showEnd - App.clock.serverSecond > DAY_SECONDS;
    return bagList
      .filter((tier) => isShownToday(tier.getConditionInfo(), today, hasTomorrow))
      .toSorted(App.funny.bagListSortFunc);
  }
}
