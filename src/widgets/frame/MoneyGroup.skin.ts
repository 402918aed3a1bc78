/*
 * Sets a goods icon and a one-line amount side by side in a pill, whose text keeps a minimum width
 * for short amounts.
 */
import { skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, ONE_LINE, pill } from "../theme";

export const moneyGroupSkin = skin("MoneyGroup", () => {
  const myCostIcon = smallIcon({ isJump: true });
  const myCostTxt = bodyText({ ...ONE_LINE, size: 17, minWidth: 64 });
  const root = pill({ padding: { left: 4, right: 12 } }, myCostIcon, myCostTxt);
  return { root, parts: { myCostIcon, myCostTxt } };
});
