import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { ONLINE } from "@/core/common/protocol";
import { Registry } from "@/core/features/Registry";
import { openingMapSlot } from "@/core/guide/guideSlots";
import { LoadingConst } from "@/core/host/LoadingConst";
import { is_IOS } from "@/core/switches/switchTests";

/**
 * What greets the player after login, in this order. A newcomer takes a number between two of them: the rarer it is, the
 * earlier. There is something to buy every day, so that comes last.
 */
export const LoginPopup = { Offline: 10, Activities: 20, Ranks: 30, ChargePush: 38 } as const;

const Device = { WxMiniGame: 1, Other: 2, WxMiniGameOnIos: 3 } as const;

const greetings = new Registry<number, () => void>("login pop-ups");
greetings.expect(Object.values(LoginPopup));

/**
 * `greet` runs once the login data is complete, unless one before it has queued a pop-up: a player is held up by one at
 * most, and finds the rest by its dot. It queues its own with `App.aqueue` if it has one to show. The offline rewards
 * don't count, as they wait for everybody who comes once a day.
 */
export function addLoginPopup(order: number, greet: () => void): void {
  greetings.register(order, greet);
}

export function greetPlayer(): void {
  CommonMsgProxy.sendDeviceInfo(device());
  if (App.common.onLineStatus !== ONLINE || openingMapSlot.get()?.()) return;
  let most = 1;
  for (const [order, greet] of greetings.entries().sort(([a], [b]) => a - b)) {
    if (App.aqueue.popupCount >= most) return;
    greet();
    if (order === LoginPopup.Offline) most += App.aqueue.popupCount;
  }
}

function device(): number {
  if (!LoadingConst.IS_WX_MINI) return Device.Other;
  return is_IOS() && LoadingConst.IS_ORVIK ? Device.WxMiniGameOnIos : Device.WxMiniGame;
}
