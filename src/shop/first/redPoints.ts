import { App } from "@/core/App";
import { tierPacks, treasurePacks } from "./rules";

export const firstChargeChecks = {
  /** Whether a tier of the first recharge has a pack to claim. */
  checkFirstCharge2BtnRp: (tier: number): boolean => tierPacks(tier).some((pack) => App.directBuy.isPackDue(pack)),
  /** Whether a treasure has a pack to claim. */
  checkFCtreasureRp: (treasure: number): boolean =>
    treasurePacks(treasure).some((pack) => App.directBuy.isPackDue(pack)),
};
