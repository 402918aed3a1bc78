import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { CARD_TYPES, CardSwitch } from "./protocol";
import { isFreeStep } from "./rules";

/** Whether the page of the cards has any for the player. */
export const areCardsOffered = (): boolean =>
  isopen(CardSwitch.All, false) && CARD_TYPES.some((type) => App.pc.isWithinReach(type));

export const cardChecks = {
  /** Whether a privilege card has something to take. */
  checkPrivilegeRed: (type: number): boolean => isFreeStep(App.pc.nextStep(type)),
  checkPrivilegeEnterRed: (): boolean => isopen(CardSwitch.All, false) && CARD_TYPES.some(cardChecks.checkPrivilegeRed),
};
