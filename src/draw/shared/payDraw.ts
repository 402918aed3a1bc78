import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { DrawOffer } from "./prices";

/** The questions that a player may silence, each by itself. */
export const DrawPrompt = { Gold: 2, Again: 3, MoonBox: 6 } as const;

/** Says where to get what is missing, or asks before jade is spent. Without a `promptKey` it never asks. */
export function payDraw({ cost, affordable }: DrawOffer, promptKey: number | undefined, pay: () => void): void {
  if (!affordable) OutputAlert.show(cost.id, cost.count - App.goods.getSpendableCount(cost.id));
  else if (!promptKey || cost.id !== Currency.point) pay();
  else Alert.show(Language.getString("lottery50", Color.s41ff28, cost.count), { promptKey, confirm: pay });
}
