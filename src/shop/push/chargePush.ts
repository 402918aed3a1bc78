import { App } from "@/core/App";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { DateUtil } from "@/core/utils/DateUtil";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { firstChargePushSlot } from "./firstChargePushSlot";
import { queueFunnyPushPack, queuePushPack } from "./PushPackOpenAction";
import { PushTrigger } from "./pushPacks";

const FIRST_CHARGE_SWITCHES = [484, 200];
const NEWCOMER_DAYS = 3;

const isNewcomer = (): boolean =>
  App.playerVo.svip < 1 &&
  DateUtil.openServerDay() <= NEWCOMER_DAYS &&
  FIRST_CHARGE_SWITCHES.some((switchId) => isopen(switchId, false));

/** After login and after a lost boss: the first recharge for new players, and a pack for all others. */
export function initChargPush(): void {
  if (!GConfig.AUTO_POPUPS) return;
  if (!isNewcomer()) pushPack();
  else if (isChargingOpen()) firstChargePushSlot.get()?.();
}

function pushPack(): void {
  const pack = App.directBuy.getDayPushPackTemp(PushTrigger.Login) ?? App.directBuy.getNeedShowTemp();
  const activity = App.fpPack.getNeedShow();
  if (pack) queuePushPack(pack);
  else if (activity) queueFunnyPushPack(activity);
}

/** Every tenth chapter offers the day's pack, unless the player has seen it. */
export function showDayPushPack(trigger: number): void {
  const pack = GConfig.AUTO_POPUPS ? App.directBuy.getDayPushPackTemp(trigger) : undefined;
  if (pack) queuePushPack(pack);
}
