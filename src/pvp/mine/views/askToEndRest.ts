/*
 * Asks whether to pay for ending the rest, and sends the option once the player agrees. A price of
 * 0 means there is nothing to ask.
 */
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineOption } from "../protocol";
import { endRestPrice } from "../rules";

/** @param key A question that is given the price. */
export function askToEndRest(key: "mine36" | "mine_end_rest"): void {
  const price = endRestPrice(App.mine.coolDown);
  if (price === 0) return;
  const confirm = () => {
    // Points are compared on confirming, not on asking, as they may have changed meanwhile; the
    // price stays the one shown.
    if (App.playerVo.point < price) OutputAlert.show(Currency.point);
    else MineMsgProxy.sendMineOption(MineOption.EndRest);
  };
  Alert.show(Language.getString(key, price), { confirm });
}
