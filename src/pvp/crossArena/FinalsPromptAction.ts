/*
 * Shows a notice with the time of the first round and a single button;
 * `CrossArenaManager.promptByRound` queues it, at most once for each manager.
 */
import { Language } from "@/core/text/Language";
import { Alert, type AlertRequest } from "@/core/ui/Alert";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { roundTime } from "./rules";

/** Announces the finals of the day, once nothing else is open. */
export class FinalsPromptAction extends UnaskedPopupAction<[]> {
  protected override execute(): void {
    const message = Language.getString("crossarena37", roundTime(0) ?? "");
    const notice: AlertRequest = { message, title: Language.getString("crossarena96"), buttons: Alert.YES };
    this.showPopup("BaseAlert", [notice]);
  }
}
