import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { showPause } from "@/social/chat/rules";
import { type ItemShow, itemShowSlot } from "./slots";

/** Posts something the player owns to the chat once they have confirmed, and not too soon after the last. */
export function confirmItemShow(show: ItemShow): void {
  const { trump, clock } = App;
  if (clock.serverSecond - trump.showTime <= showPause(show)) {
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
