/*
 * Fills a row for one boss of the trial and starts the ways to take it on. `dataChanged` sets what
 * belongs to the boss itself, such as pictures and name, and then calls `updateInfo` for what
 * changes in play: floor, life, buttons and dots. Goods and trial events call `updateInfo` alone.
 * A challenge goes through `enterCamp` into a real fight, while a mop-up or a sweep is only a
 * request sent by `settle`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import type { PartsOf } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { RED_DOT } from "@/widgets/theme";
import { CpPage } from "../../frame/CpPage";
import { CpTrialMsgProxy } from "../CpTrialMsgProxy";
import { TRIAL_TICKET, TrialOp } from "../protocol";
import { canChallenge } from "../redPoints";
import { fallKey } from "../rules";
import { trialArt } from "../trialArt";
import { lifePercent } from "../trialLife";
import { cpTrialItemSkin } from "./CpTrialItem.skin";

/**
 * Shaped as a check with its own remedy, so `enterCamp` can take it beside the usual ones and
 * `settle` can ask it directly.
 */
const hasTicket = {
  holds: () => App.goods.getCountByTId(TRIAL_TICKET) > 0,
  otherwise: () => OutputAlert.show(TRIAL_TICKET),
};

/** A boss of the couple's trial, and the ways to take it on. */
export class CpTrialItem extends BaseItemRenderer<CampTemp, PartsOf<typeof cpTrialItemSkin>> {
  private readonly motion = new BaseListTween();
  private readonly guard = new TapGuard();

  constructor() {
    super(cpTrialItemSkin);
  }

  protected override initEvent(): void {
    const { challengeBtn, mopupBtn, sweepBtn, previewBtn } = this.parts;
    this.onTap(challengeBtn, this.__challengeHandler);
    this.onTap(mopupBtn, () => this.settle(TrialOp.MopUp));
    this.onTap(sweepBtn, () => this.settle(TrialOp.Sweep));
    this.onTap(previewBtn, () => this.data && void App.ui.showPopup("PreviewFrame", previewGoods(fallKey(this.data))));
    // The events may come while the row has no boss, hence the test.
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.CP_TRIAL_INFO], () => this.data && this.updateInfo(this.data));
  }

  protected override dataChanged(camp: CampTemp): void {
    const { backImg, titleImg, headImg, nameTxt, labImg } = this.parts;
    // A missing, zero or non-numeric `sp1` falls back to the row's place: the third row, with
    // index 2, takes set 3.
    const set = Number(camp.sp1) || this.itemIndex + 1;
    const weakness = Number(camp.sp2 ?? 0);
    backImg.source = trialArt("name_back", set);
    titleImg.source = trialArt("name", set);
    headImg.source = IconManager.getBossHeadIconById(camp.icon || 1);
    nameTxt.text = camp.name;
    // With weakness 0 the label is hidden and its source emptied, so a reused row keeps no old
    // picture.
    labImg.set({ visible: weakness > 0, source: weakness > 0 ? trialArt("lab", weakness) : "" });
    this.updateInfo(camp);
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  private updateInfo(camp: CampTemp): void {
    const { floorTxt, bar, hpTxt, challengeBtn, mopupBtn, sweepBtn } = this.parts;
    const { cp } = App;
    const { mapid } = camp;
    const isReached = CondHelp.isReachByTemp(camp);
    const floor = cp.getTrialFloor(mapid);
    // A boss without a known full life counts as 100 per cent.
    const percent = lifePercent(cp.getHpById(mapid), cp.getMaxHpById(mapid));
    floorTxt.richText = isReached
      ? Language.getString("cp_trial_floor", floor)
      : CondHelp.getCondText(camp.con, camp.conval);
    // The bar takes whole per cents rounded down, while the text keeps two decimals: 45.678 fills
    // the bar to 45 and reads 45.68%.
    bar.value = Math.floor(percent);
    hpTxt.text = `${percent.toFixed(2)}%`;
    // A sweep needs a floor the couple has taken before. With a record of 5, floors up to 5 can be
    // swept; at floor 6 the button goes, and a mop-up takes its place if any damage has been done.
    // The next line reads this result, so the order matters.
    sweepBtn.visible = floor <= (cp.cpSweepInfo[mapid] ?? 0);
    mopupBtn.visible = !sweepBtn.visible && cp.getMaxDmgById(mapid) > 0;
    const dot = canChallenge(camp) ? RED_DOT : undefined;
    // The mop-up button gets no dot.
    challengeBtn.icon = sweepBtn.icon = dot;
  }

  private __challengeHandler(): void {
    const { canSwitch, reached, bagRoom } = usualChecks;
    enterCamp(this.data, {
      checks: [canSwitch, reached, hasTicket, bagRoom],
      back: [UIConst.CPFRAME, CpPage.Trial],
    });
  }

  /** Without a fight: as well as the best one went, or a floor that the couple has taken before. */
  private settle(op: number): void {
    if (!this.data) return;
    // Each refusal ends the chain with its own message. The tap guard is asked last, so a tap
    // refused for another reason never reaches it.
    if (!CondHelp.isReachByTemp(this.data)) CondHelp.showCondTip(this.data);
    else if (!hasTicket.holds()) hasTicket.otherwise();
    else if (!App.scene.isCanSwitc(false)) showTip("214");
    else if (this.guard.accept()) CpTrialMsgProxy.sendTrial(op, this.data.mapid);
  }
}
