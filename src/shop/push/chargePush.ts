import { App } from "@/core/App";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { DateUtil } from "@/core/utils/DateUtil";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { firstChargePushSlot } from "./firstChargePushSlot";
import { PushPackOpenAction } from "./PushPackOpenAction";
import { PushTrigger } from "./pushPacks";

const FIRST_CHARGE_SWITCHES = [484, 200];
const NEWCOMER_DAYS = 3;

const isNewcomer = (): boolean =>
  App.playerVo.svip < 1 &&
  DateUtil.openServerDay() <= NEWCOMER_DAYS &&
  FIRST_CHARGE_SWITCHES.some((switchId) => isopen(switchId, false));

/** After login and after a lost boss: the first recharge for new players, and a pack for all others. */
export function initChargPush(): void {
  const { directBuy } = App;
  if (!GConfig.AUTO_POPUPS) return;
  if (!isNewcomer())
    PushPackOpenAction.queue(directBuy.getDayPushPackTemp(PushTrigger.Login) ?? directBuy.getNeedShowTemp());
  else if (isChargingOpen()) firstChargePushSlot.get()?.();
}

/** Every tenth chapter offers the day's pack again, unless the player has seen it. */
export function showDayPushPack(trigger: number): void {
  if (GConfig.AUTO_POPUPS) PushPackOpenAction.queue(App.directBuy.getDayPushPackTemp(trigger));
}
