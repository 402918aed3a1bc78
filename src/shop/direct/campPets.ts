import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { ClaimStatus, PackType } from "../packs/rules";

/** Whether the pack of a camp type can be bought now. */
export function directBuyRed(campType: number): boolean {
  const pack = App.directBuy.getCampDBTemp(campType);
  const isOwned = pack && App.directBuy.getGoodPackageGetStatus(PackType.Camp, pack.tid) !== ClaimStatus.NotBought;
  return pack !== undefined && !isOwned && App.vip.svipGrade > 0 && App.directBuy.isPackDue(pack);
}

/** Also while the pet has been paid for, and waits in its pack. */
export function isCampPetDue(campType: number): boolean {
  const pack = App.directBuy.getCampDBTemp(campType);
  const isPaid = pack && App.directBuy.getGoodPackageGetStatus(PackType.Camp, pack.tid) === ClaimStatus.Claimable;
  return isPaid || directBuyRed(campType);
}

/** The dot of a way to the pets that raise the yield of these camps. */
export const campPetsDot = (...campTypes: readonly number[]): RedDot => ({
  check: () => campTypes.some(isCampPetDue),
  events: ["GOODPACKAGE_UPDATE", "GOODS_UPDATE"],
});
