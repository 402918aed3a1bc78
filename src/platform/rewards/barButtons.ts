/*
 * Puts the buttons for three host rewards on the top bar. A reward update makes the bar repeat
 * each `check`, so a button goes once its reward has been taken. The classes add only the red dot,
 * which has its own check and events.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { PlatformSwitch } from "../bridge/protocol";
import { checkQQColorSign, checkQQSubscribe, hostRewards, isDoneOnHost, isOnOffer } from "./hostRewards";

class TopColorSignBtn extends TopToolsBaseBtn {
  protected override readonly description = {
    dot: {
      // The dot asks for the action on the host, so it goes out once that is done, even while the
      // reward is unclaimed.
      check: () => checkQQColorSign() && !isDoneOnHost(hostRewards.QQColorSignFrame),
      events: [GEvent.QQ_COLOR_SIGN_STATE, GEvent.PLATFORM_REWARD_UPDATE],
    },
  };
}

class TopSubscribeBtn extends TopToolsBaseBtn {
  /**
   * No done status is known for this action, so the dot stays as long as the button.
   */
  protected override readonly description = {
    dot: { check: checkQQSubscribe, events: [GEvent.QQ_SUBSCRIBE_STATE, GEvent.PLATFORM_REWARD_UPDATE] },
  };
}

class TopVideoadBtn extends TopToolsBaseBtn {}

/** Each button stays for as long as its reward is on offer. */
export function addRewardButtons(): void {
  const recheckOn = [GEvent.PLATFORM_REWARD_UPDATE];
  addBarButton("top", {
    type: "color_sign",
    cls: TopColorSignBtn,
    check: checkQQColorSign,
    recheckOn,
    // Looked up at the tap, since the helpers are added only after the buttons.
    click: () => SwitchHelps.openQQColorSign(),
  });
  addBarButton("top", {
    type: "subscribe",
    cls: TopSubscribeBtn,
    check: checkQQSubscribe,
    recheckOn,
    click: () => SwitchHelps.openQQSubscribe(),
  });
  addBarButton("top", {
    type: "videoad",
    cls: TopVideoadBtn,
    switches: [PlatformSwitch.VideoAd],
    check: () => isOnOffer(hostRewards.VideoAdFrame),
    recheckOn,
    click: () => void App.ui.showPopup("VideoAdFrame"),
  });
}
