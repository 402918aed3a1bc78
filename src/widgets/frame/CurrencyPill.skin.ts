/*
 * Lays out a gold pill with a currency's icon and, in the remaining width, its amount on one line.
 */
import { image, skin } from "@/engine";
import { bodyText, goldPill, ONE_LINE } from "../theme";

export const currencyPillSkin = skin("CurrencyPill", () => {
  const icon = image({ width: 26, height: 26 });
  const amountTxt = bodyText({ ...ONE_LINE, size: 17, flex: 1 });
  const root = goldPill({ width: 110, padding: { left: 3, right: 10 }, gap: 2 }, icon, amountTxt);
  return { root, parts: { icon, amountTxt } };
});
