import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { showPause } from "@/social/chat/rules";
import { type ItemShow, itemShowSlot } from "./slots";

/**
 * Posts something the player owns to the chat once they have confirmed, and not too soon after the last.
 * @param last Keeps the time of the last one.
 */
export function confirmItemShow(
  show: ItemShow,
  last: { showTime: number } = App.trump,
  pauseSeconds = showPause(show),
): void {
  const { clock } = App;
  if (clock.serverSecond - last.showTime <= pauseSeconds) {
    showTip("platform7");
    return;
  }
  Alert.show(Language.getString("chat134"), {
    confirm() {
      if (!itemShowSlot.get()?.(show)) return;
      last.showTime = clock.serverSecond;
      showTip("lottery53");
    },
  });
}
