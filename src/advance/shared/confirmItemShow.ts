import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { type ItemShow, itemShowSlot } from "./slots";

const SHOW_INTERVAL_SECONDS = 120;

/** Posts something the player owns to the chat once they have confirmed, at most every two minutes unless told. */
export function confirmItemShow(show: ItemShow, intervalSeconds = SHOW_INTERVAL_SECONDS): void {
  const { trump, clock } = App;
  if (clock.serverSecond - trump.showTime <= intervalSeconds) {
    showTip("platform7");
    return;
  }
  Alert.show(Language.getString("chat134"), {
    confirm() {
      itemShowSlot.get()?.(show);
      trump.showTime = clock.serverSecond;
    },
  });
}
