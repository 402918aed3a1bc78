/*
 * Draws the trial's main page: the score, the time left, the bosses and the tickets held, with
 * buttons to the stage rewards, the ranking and the sources of tickets. The boss list and the
 * ticket icon are filled once in initData, while updateView writes the changing numbers whenever
 * trial info or goods change. A FENGYAO_BATTLEINFO event takes a path of its own: showDuel turns
 * it into a sweep popup, whose callback opens the result frame.
 */
import { showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { BaseSweepView, SweepFoe, SweepOutcome } from "@/widgets/reward/BaseSweepView";
import { figure, glassPanel, hint, page, plusButton, smallButton, spacing, valueText } from "@/widgets/theme";
import { TRIAL_TICKET, type TrialDuel } from "../protocol";
import { TRIAL_EVENTS, trialChecks } from "../redPoints";
import { trialCamps } from "../rules";
import { CpTrialItem } from "./CpTrialItem";
import { CpTrialStagePop } from "./CpTrialStagePop";

const trialSkin = skin("CpTrialView", () => {
  const scoreTxt = figure({ size: 34 });
  const timeTxt = countdown("cp_trial_ends");
  const stageBtn = smallButton("cptrial4");
  const rankBtn = smallButton("rank_enter");
  const head = glassPanel(
    row(
      { gap: spacing.md },
      column({ gap: 2 }, hint("cp_trial_score"), scoreTxt, timeTxt),
      spacer(),
      column({ gap: spacing.sm }, stageBtn, rankBtn),
    ),
  );
  const bossList = list({ renderer: CpTrialItem, gap: spacing.sm });
  const ticketItem = goodsItem({ size: 44 });
  const ticketTxt = valueText({ wordWrap: false });
  const addBtn = plusButton();
  const foot = row({ justify: "center", gap: spacing.sm }, ticketItem, ticketTxt, addBtn);
  // Only the boss list scrolls. It takes the height that is left over, so the score above and the
  // tickets below stay in view however many bosses there are.
  return {
    root: page({ gap: spacing.sm }, head, scroller(bossList).set({ flex: 1 }), foot),
    parts: { scoreTxt, timeTxt, stageBtn, rankBtn, bossList, ticketItem, ticketTxt, addBtn },
  };
});

/** The bosses that a couple wears down together, week by week. */
export class CpTrialView extends BaseUI<PartsOf<typeof trialSkin>> {
  constructor() {
    super("CpTrialView", trialSkin);
  }

  protected override initEvent(): void {
    const { stageBtn, rankBtn, addBtn } = this.parts;
    this.onTap(stageBtn, () => App.ui.popup(null, CpTrialStagePop, null));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.CP_TRIAL_RANK]));
    bindRanksDot(rankBtn, RankType.CP_TRIAL_RANK);
    this.onTap(addBtn, () => OutputAlert.showSources(TRIAL_TICKET));
    bindRedPoint(stageBtn, trialChecks.checkCptrialStage, TRIAL_EVENTS);
    // GOODS_UPDATE is needed beside the trial event because the ticket count comes from App.goods
    // and not from trialInfo; without it the number would stay old after tickets are gained or
    // spent.
    this.refreshOn([GEvent.CP_TRIAL_INFO, GEvent.GOODS_UPDATE], this.updateView);
    this.addGevent(GEvent.FENGYAO_BATTLEINFO, this.showDuel);
  }

  protected override initData(): void {
    this.parts.bossList.items = trialCamps();
    // The 1 only serves the icon. How many tickets the player holds stands in ticketTxt, which
    // updateView writes.
    this.parts.ticketItem.data = new GoodsInfo(TRIAL_TICKET, 1);
    this.updateView();
  }

  private updateView(): void {
    const { score, endtime } = App.cp.trialInfo;
    this.parts.scoreTxt.text = String(score);
    this.parts.timeTxt.endSecond = endtime;
    this.parts.ticketTxt.text = Language.getString("cp_tickets", App.goods.getCountByTId(TRIAL_TICKET));
  }

  /**
   * The outcome hangs on nh alone: 0 gives Won, 1 or more gives Lost. The field win therefore
   * carries a SweepOutcome and not a boolean.
   */
  private showDuel({ nh, bc, bh, bn, result }: TrialDuel): void {
    const win = nh > 0 ? SweepOutcome.Lost : SweepOutcome.Won;
    const foe = { type: SweepFoe.Monster, name: bn, cap: bc, head: bh, win };
    // The result frame is not opened here but handed over as a callback, which keeps this duel's
    // result until the sweep view calls it.
    App.ui.popup(null, BaseSweepView, null, foe, () => showResultFrame("CpTrialWinFrame", result));
  }
}
