/*
 * Shows the sum of the envelopes and offers one button whose effect depends on how far the player
 * has come. All state lives in App.redEnvelopes: updateView draws from it when the view starts and
 * on each of the listened events, and act reads it again at the moment of the tap. The view
 * changes none of it. A payout is sent as a request, and its effect shows up here with a later
 * update.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { bodyText, goldPanel, hint, primaryButton, RED_DOT } from "@/widgets/theme";
import { CashOut, EnvelopeOp } from "../protocol";
import { GIFTS_FOR_CASH, totalAmount } from "../rules";
import { yuanText } from "./RedEnvelopesTips";

const cashSkin = skin("RedEnvelopesCashView", () => {
  const totalLab = bodyText({ textAlign: "center" });
  const getDesc = hint({ textAlign: "center" });
  const extractBtn = primaryButton({ alignSelf: "center" });
  const descLab = bodyText("red_envelopes48", { textAlign: "center" });
  return { root: goldPanel(totalLab, getDesc, extractBtn, descLab), parts: { totalLab, getDesc, extractBtn, descLab } };
});

/** What the envelopes held so far, and the way to have it paid out. */
export class RedEnvelopesCashView extends BaseUI<PartsOf<typeof cashSkin>> {
  constructor() {
    super("RedEnvelopesCashView", cashSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.extractBtn, () => this.act());
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.RED_ENVELOPES_UP], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { totalLab, getDesc, extractBtn, descLab } = this.parts;
    const { redEnvelopesInfo, canCashOut, getReceiveCount } = App.redEnvelopes;
    // An unset or zero xjhbc counts as not yet paid. Once it is set, the button and the progress
    // line give way to descLab.
    const isPaid = Boolean(redEnvelopesInfo.xjhbc);
    totalLab.richText = Language.getString("envelope_total", yuanText(totalAmount(redEnvelopesInfo)));
    getDesc.set({
      text: Language.getString("red_envelopes51", getReceiveCount, GIFTS_FOR_CASH),
      visible: !canCashOut && !isPaid,
    });
    // The button reads red_envelopes47 when the cash can be taken and red_envelopes46 while gifts
    // are still lacking. Passing undefined as the icon is what removes a dot set by an earlier
    // refresh.
    extractBtn.set({
      visible: !isPaid,
      label: Language.getString(canCashOut ? "red_envelopes47" : "red_envelopes46"),
      icon: RedPointUtils.checkFullReturnPoint() ? RED_DOT : undefined,
    });
    descLab.visible = isPaid;
  }

  private act(): void {
    const { canCashOut, isDue } = App.redEnvelopes;
    // This test must come before the plain canCashOut one, which would otherwise also match while
    // an envelope is due and send the request.
    if (canCashOut && isDue) {
      // The money is paid out once, and what an envelope still holds would be lost.
      showTip("envelope_first");
    } else if (canCashOut) {
      PlayerMsgProxy.senRedEnvelopesSignin(EnvelopeOp.CashOut, CashOut.Envelopes);
      showTip("red_envelopes44");
    } else if (App.funny.oneYuanInfo?.isProcessing) {
      // The close event goes out first, so what openOneYuanGift brings up comes after it. Without
      // a running one-yuan activity there is nowhere to lead the player, and a tip is shown.
      DispatcherManager.dispatch(GEvent.POP_CLOSE);
      SwitchHelps.openOneYuanGift();
    } else {
      showTip("public035");
    }
  }
}
