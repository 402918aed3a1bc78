import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { CARD_TYPES, CardSwitch } from "./protocol";
import { isFreeStep } from "./rules";

export const cardChecks = {
  /** Whether a privilege card has something to take. */
  checkPrivilegeRed: (type: number): boolean => isFreeStep(App.pc.nextStep(type)),
  checkPrivilegeEnterRed: (): boolean => isopen(CardSwitch.All, false) && CARD_TYPES.some(cardChecks.checkPrivilegeRed),
};
