import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Alert, type AlertRequest } from "@/core/ui/Alert";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { enterMap } from "../entry/enterCamp";
import type { UnfinishedFight } from "./protocol";
import { isReturnOffered, setOffered } from "./unfinishedFight";

/** Offers the way back into a fight, while it lasts. */
export class ReturnToFightAction extends UnaskedPopupAction<[UnfinishedFight]> {
  override dispose(): void {
    setOffered(undefined);
  }

  protected override execute(): void {
    if (!isReturnOffered()) {
      this.overAction();
      return;
    }
    const [{ mapId, ends: endSecond }] = this.paramData;
    const question: AlertRequest = {
      message: Language.getString("fight_goes_on", TemplateManager.getRow("maptemp", mapId)?.name ?? ""),
      title: Language.getString("5"),
      buttons: Alert.YES | Alert.NO,
      endSecond,
      confirm: () => isReturnOffered() && enterMap(mapId),
    };
    this.showPopup("BaseAlert", [question]);
  }
}
