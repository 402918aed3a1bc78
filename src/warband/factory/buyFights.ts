/*
 * Puts more catches or rescues up for purchase: the number already bought and the matching rules
 * make the offer, and the `BuyType` leads to the sender registered for it.
 */
import { App } from "@/core/App";
import { addTries } from "@/pvp/shared/addTries";
import { tryOffer } from "@/pvp/shared/tries";
import { BuyType } from "@/widgets/buy/buyTypes";
import { catchRules, rescueRules } from "./rules";

export const buyCatchTimes = (): void =>
  addTries({
    offer: tryOffer({ bought: App.blf.originInfo.b_g_c }, catchRules()),
    type: BuyType.FactoryCatch,
  });

export const buyRescueTimes = (): void =>
  addTries({
    offer: tryOffer({ bought: App.blf.originInfo.b_s_c }, rescueRules()),
    type: BuyType.FactoryRescue,
  });
