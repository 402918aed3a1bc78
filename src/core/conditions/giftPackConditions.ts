import type { GiftPackTemp } from "../config/rows";
import { Slot } from "../features/Slot";
import { PlatformSnKey } from "../host/PlatformSnKey";
import { checkReachByCondType, conditionTypes } from "./addCondition";
import { withoutEnding, wording } from "./conditionTexts";
import { conditionsOfPack } from "./rules";

/** Whether the player has bought a gift pack. */
export const giftPackBoughtSlot = new Slot<(mastype: number, tid: number) => boolean>("bought gift packs");

/** The packs that the native iOS build of the morvan channel never offers. */
const WITHHELD = { buytype: 1, mastype: 74, fromPrice: 998 };

function isWithheld({ buytype, mastype, price = 0 }: GiftPackTemp): boolean {
  const isSuchPack = buytype === WITHHELD.buytype && mastype === WITHHELD.mastype && price >= WITHHELD.fromPrice;
  return isSuchPack && PlatformSnKey.isMorvanIosNative();
}

/** Packs use the same condition types as everything else. */
export function checkGPackageValue(type: number, value: number): boolean {
  return checkReachByCondType(type, value);
}

/** Whether a pack may be offered to the player. */
export function isGPackCanShowByTemp(pack: GiftPackTemp | undefined, hideBought = true, skipFourth = false): boolean {
  if (!pack || isWithheld(pack)) return false;
  if (hideBought && giftPackBoughtSlot.get()?.(pack.mastype, pack.tid)) return false;
  return conditionsOfPack(pack, skipFourth).every(({ type, value }) => checkGPackageValue(type, value));
}

/** The text of a pack's first condition. */
export function getCondDescByTemp2(pack: GiftPackTemp | undefined): string {
  const [first] = pack ? conditionsOfPack(pack) : [];
  return first ? wording(conditionTypes.get(first.type)?.packText, first.value) : "";
}

/** The same as the title of a reward, which is still read when the pack has long been open. */
export function packGoal(pack: GiftPackTemp | undefined): string {
  return withoutEnding(getCondDescByTemp2(pack));
}
