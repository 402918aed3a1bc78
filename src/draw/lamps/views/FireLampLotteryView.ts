/*
 * Fills in the hooks of LampView for a draw whose stage prize is claimed by a separate request.
 * Lighting and claiming send the same message with different operations, and both start by
 * beginning the session.
 */
import { showTip } from "@/core/common/notices";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { LampMsgProxy } from "../LampMsgProxy";
import { FireLampOp, LampKind } from "../protocol";
import { isStageLit, stageAwards } from "../rules";
import { LampView } from "./LampView";

/** The lamps of the sacred fires. Once all burn, the great prize is claimed. */
export class FireLampLotteryView extends LampView {
  constructor() {
    super("FireLampLotteryView", LampKind.Fire);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.claimBtn, () => this.announceAward(() => LampMsgProxy.sendFireLampLottery(FireLampOp.Claim)));
  }

  /**
   * LampView.draw asks this before it calls light, so a tap on a fully lit stage gives a tip
   * instead of a request. A finished draw yields false and gets its own tip there.
   */
  protected override awaitsClaim(): boolean {
    const isLit = isStageLit(this.info);
    if (isLit) showTip("fll_9");
    return isLit;
  }

  protected light(): void {
    if (this.session.begin()) LampMsgProxy.sendFireLampLottery(FireLampOp.Light);
  }

  /** The last one lies in a chest, and so does whatever is no card. */
  protected showAward(info: LampDrawInfo): void {
    // When the draw is over, l exceeds m, so the smaller one keeps the last stage: l 6 and m 5
    // give stage 5, read at index 4.
    const stage = Math.min(info.l, info.m);
    const { masttype = 0, sontype = 0 } = new GoodsInfo(stageAwards(this.kind)[stage - 1]?.tid).templateInfo ?? {};
    const isCard = UpgradeTempCate.getTempByParams(masttype, sontype, 1) !== undefined;
    this.showStageAward(stage, isCard && info.l < info.m);
  }

  protected override showClaim(): void {
    this.parts.claimBtn.visible = isStageLit(this.info) && !this.isBusy;
  }
}
