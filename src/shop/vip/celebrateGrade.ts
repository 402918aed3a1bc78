import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** The kind of celebration card that shows VIP grades. */
const VIP_CARD = 1;

/** Shows the grades that have not been celebrated yet: an earlier pop-up may have taken in a later rise. */
class VipUpAction extends PopupAction<[]> {
  protected override execute(): void {
    const { celebratedGrade, svipGrade } = App.vip;
    if (celebratedGrade < svipGrade) this.showPopup("VipUpTipPop", [VIP_CARD, celebratedGrade]);
    else this.overAction();
  }
}

/** A rise is celebrated, and on the main screen it then leads to the gifts that it has opened. */
export function celebrateGrades(openGifts: () => void): void {
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    App.vip.celebratedGrade = App.vip.svipGrade;
  });
  DispatcherManager.addListener(GEvent.VIP_INFO_UPDATE, () => {
    const isNews = App.common.sendOver && App.vip.svipGrade > App.vip.celebratedGrade;
    if (GConfig.AUTO_POPUPS && isNews) App.aqueue.addAction(VipUpAction);
  });
  DispatcherManager.addListener(GEvent.VIP_UPGRADE_GIFT_POP, () => {
    if (!App.ui.existUI) openGifts();
  });
}
