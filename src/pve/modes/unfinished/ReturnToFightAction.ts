import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Alert, type AlertRequest } from "@/core/ui/Alert";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import { enterMap } from "../entry/enterCamp";
import type { UnfinishedFight } from "./protocol";
import { isReturnOffered, setOffered } from "./unfinishedFight";

/** Offers the way back into a fight, while it lasts. */
export class ReturnToFightAction extends PopupAction<[UnfinishedFight]> {
  override readonly actionType = ActionType.OnMainScreen;

  override dispose(): void {
    setOffered(undefined);
  }

  protected override execute(): void {
    if (!isReturnOffered()) {
      this.overAction();
      return;
    }
    const [{ mapId }] = this.paramData;
    const question: AlertRequest = {
      message: Language.getString("fight_goes_on", TemplateManager.getRow("maptemp", mapId)?.name ?? ""),
      title: Language.getString("5"),
      buttons: Alert.YES | Alert.NO,
      confirm: () => isReturnOffered() && enterMap(mapId),
    };
    this.showPopup("BaseAlert", [question]);
  }
}
