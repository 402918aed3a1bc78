/*
 * Adds a line for a new best to the fall-fairy result, and names the trial's own popup for the
 * cards.
 */
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { FallFairyResultsFrame } from "@/pve/fallFairy/results/FallFairyResultsFrame";

/** The result of a trial, which may be the band's best. */
export class BattleTeamTrialResultsFrame extends FallFairyResultsFrame {
  constructor() {
    super("BattleTeamTrialResultsFrame", "BtTrialLotteryPop");
  }

  protected override get hasCards(): boolean {
    return !App.bt.isNoResult();
  }

  protected override createRows(): DisplayObject[] {
    const { ds = 0, ods = 0 } = App.bt.btTrialTeamInfo;
    const [first, ...others] = super.createRows();
    // With `ds` 12 and `ods` 10 the line appears; an equal score adds none.
    const record = ds > ods ? [resultLine(Language.getString("bt84"))] : [];
    // The line goes second, under the base's first row; if the base gives no rows, it is left out
    // too.
    return first ? [first, ...record, ...others] : [];
  }
}
