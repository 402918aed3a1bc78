import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import type { RedDot } from "@/core/redpoint/RedDot";

const petsDot = (campTypes: readonly number[], calls: (pack: GiftPackTemp) => boolean): RedDot => ({
  check: () => campTypes.flatMap((type) => App.directBuy.getCampDBTemp(type) ?? []).some(calls),
  events: ["GOODPACKAGE_UPDATE", "GOODS_UPDATE", "POINT_CHANGE"],
});

/** The dot of a way to the pets that raise the yield of these camps. It also calls whoever can pay for one. */
export const petOffersDot = (...campTypes: readonly number[]): RedDot =>
  petsDot(campTypes, (pack) => App.directBuy.callsBuyer(pack));

/** Only for a pet that is there for the taking, such as one that has been paid for. */
export const duePetDot = (campType: number): RedDot => petsDot([campType], (pack) => App.directBuy.isPackDue(pack));

/** Whether the player could have the pet of a camp type with what he holds. */
export const directBuyRed = (campType: number): boolean => petOffersDot(campType).check();
