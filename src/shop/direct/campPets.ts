import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";

/** Whether the player could have the pet of a camp type with what he holds. */
export function directBuyRed(campType: number): boolean {
  const pack = App.directBuy.getCampDBTemp(campType);
  return pack !== undefined && App.directBuy.callsBuyer(pack);
}

/** Whether the pet is there for the taking, such as one that has been paid for. */
function isPetDue(campType: number): boolean {
  const pack = App.directBuy.getCampDBTemp(campType);
  return pack !== undefined && App.directBuy.isPackDue(pack);
}

/** The dot of a way to the pets that raise the yield of these camps. */
export const campPetsDot = (...campTypes: readonly number[]): RedDot => ({
  check: () => campTypes.some(isPetDue),
  events: ["GOODPACKAGE_UPDATE", "GOODS_UPDATE"],
});
