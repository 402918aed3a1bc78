/*
 * Shows the time left, the guild's box and the number of felled demons over the camp's map. The
 * view puts itself on the overlay layer when it is constructed and redraws from `App.fkd` on three
 * events. A tap on the box sends a claim or shows a tip.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, colors, glassPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { FamilyKillDevilMsgProxy } from "../FamilyKillDevilMsgProxy";
import { BoxState, DevilOp } from "../protocol";
import { AwardBigBoxView } from "./AwardBigBoxView";

const WIDTH = 116;

const rewardSkin = skin("FKDRewardView", () => {
  const boxGroup = group({ width: 92, height: 92 });
  const killTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const timeTxt = countdown(undefined, { ...ONE_LINE, width: WIDTH - 16, textAlign: "center" });
  return {
    root: glassPanel(
      { left: 6, top: 180, width: WIDTH, padding: spacing.sm, align: "center", touchThrough: false },
      timeTxt,
      boxGroup,
      killTxt,
    ),
    parts: { boxGroup, killTxt, timeTxt },
  };
});

/** At the left edge of the camp: the guild's box, the demons felled so far, and the time. */
export class FKDRewardView extends BaseUI<PartsOf<typeof rewardSkin>> {
  /**
   * Field initialisers run right after `super`, so the box exists before the view is added to its
   * layer.
   */
  private readonly bigBox = this.parts.boxGroup.addChild(new AwardBigBoxView());

  constructor() {
    super("FKDRewardView", rewardSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    this.onTap(this.bigBox, () => {
      // The state is read from the model at the time of the tap. A claimed box has its touch
      // switched off, so the tip is meant for a box not yet earned.
      if (App.fkd.warInfo.kd === BoxState.Claimable) FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.ClaimBox);
      else showTip("fkd_19");
    });
    this.refreshOn(
      [GEvent.FAMILY_KILL_DEVIL, GEvent.FAMILY_KILL_DEVIL_ENTER, GEvent.FAMILY_KILL_TOTAL_INFO],
      this.updateView,
    );
    this.updateView();
  }

  private updateView(): void {
    const { killTxt, timeTxt } = this.parts;
    // This `kill` counts the demons of the current fight. The field of the same name in `warInfo`
    // counts those not yet paid for.
    const { kill = 0, e } = App.fkd.battleInfo;
    this.bigBox.state = App.fkd.warInfo.kd ?? BoxState.None;
    killTxt.text = Language.getString("fkd_felled", kill);
    // Each of the three events leads here, so the countdown is touched only when the end has
    // really moved.
    if (timeTxt.endSecond !== e) timeTxt.endSecond = e;
  }
}
