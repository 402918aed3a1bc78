import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { dayPackChecks } from "../dayPacks/redPoints";
import { lampLooks } from "./lampKinds";
import { LampKind, LampSwitch } from "./protocol";
import { isOver, isStageLit, lampTerms } from "./rules";

/** Whether a lamp can be lit, or a great prize be claimed. */
const checkOf = (kind: LampKind) =>
  whileOpen(LampSwitch[kind], () => {
    const info = lampLooks[kind].info();
    const canLight = !isOver(info) && App.goods.getCountByTId(lampTerms(kind).item) > 0;
    return canLight || (kind === LampKind.Fire && isStageLit(info));
  });

/** Packs that were paid for can still be claimed when every lamp is lit. */
export const hasFireLamps = (): boolean =>
  !isOver(App.lottery.fireLampInfo) || dayPackChecks.checkFireLampLotteryPack();

export const lampChecks = {
  checkFireLampLotteryRp: checkOf(LampKind.Fire),
  CheckWeaponSoulLotteryRp: checkOf(LampKind.WeaponSoul),
};
