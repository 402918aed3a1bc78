import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { CostKind } from "@/draw/shared/protocol";
import { priceInGoods } from "@/shop/packs/rules";
import { MOON_LUCK, MoonGoods, MoonPack, MoonSwitch, TrackReward } from "./protocol";
import { trackGoals } from "./rules";

export const MOON_DRAW_EVENTS: readonly EventName[] = ["MOON_BOX_INFO", "TIMEWHEEL_INFO", "GOODS_UPDATE"];
export const MOON_PACK_EVENTS: readonly EventName[] = ["MOON_BOX_INFO", "GOODPACKAGE_UPDATE"];

/** Whether the wheel can be turned, if need be after it has been filled anew, which costs nothing. */
const checkMoonWheelRP = whileOpen(
  MoonSwitch.Wheel,
  () => App.mb.getSuitType() > 0 && App.goods.getCountByTId(MoonGoods.wheelCoin) > 0,
);

const checkMoonBoxDrawRed = whileOpen(MoonSwitch.Draw, () => {
  const offer = App.lottery.offer(MOON_LUCK, 1);
  return checkMoonWheelRP() || (offer?.kind === CostKind.Second && offer.affordable);
});

/** The dot of a button that leads to the draw. */
export const moonDrawDot: RedDot = { check: checkMoonBoxDrawRed, events: MOON_DRAW_EVENTS };

const checkMoonBoxTaskGetBtnRed = whileOpen(MoonSwitch.Track, () => {
  const rewards = App.mb.isActiveVip() ? Object.values(TrackReward) : [TrackReward.Free];
  return trackGoals(App.mb.moonBoxVip).some(
    (goal) => App.mb.isGoalReached(goal) && rewards.some((reward) => !App.mb.getTaskStautsByTemp(goal, reward)),
  );
});

/** Whether the present stage of a schedule has a pack for nothing. */
const hasFreePack = (mastype: number) => () =>
  App.mb.stagePacks(mastype).some((pack) => !priceInGoods(pack) && App.directBuy.isPackDue(pack));

const checkTimeTreasureRP = whileOpen(MoonSwitch.TimeTreasure, hasFreePack(MoonPack.TimeTreasure));
const checkMoonUpgradeRP = whileOpen(MoonSwitch.Upgrade, hasFreePack(MoonPack.Upgrade));
/** Whether the activity that counts draws of the moon box has something to claim. */
const checkMoonGiftFunnyRp = (activity: FunnyVo | undefined) => activity?.hasReceiveBag ?? false;
const checkMoonTreasureFunnyRp = () => App.funny.getMoonTreasureFunny().some(checkMoonGiftFunnyRp);

/** The dot of the way in, which is there while the draw is open. */
export const moonBoxDot = dotOfChecks(
  [checkMoonBoxDrawRed, checkMoonBoxTaskGetBtnRed, checkTimeTreasureRP, checkMoonUpgradeRP, checkMoonTreasureFunnyRp],
  [...MOON_DRAW_EVENTS, ...MOON_PACK_EVENTS, "FUNNY_USER_UPDATE"],
);

export const moonChecks = {
  checkMoonWheelRP,
  checkMoonBoxDrawRed,
  checkMoonBoxTaskGetBtnRed,
  checkTimeTreasureRP,
  checkMoonUpgradeRP,
  checkMoonGiftFunnyRp,
  checkMoonTreasureFunnyRp,
  checkMoonPreRed: () => App.mb.isGiftDue(),
  checkMoonBoxEnterRed: whileOpen(MoonSwitch.Draw, moonBoxDot.check),
};
