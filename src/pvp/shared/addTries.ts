import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import type { BuyOffer } from "@/widgets/buy/BuyNumberFrame";
import type { BuyType } from "@/widgets/buy/buyTypes";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { TryOffer } from "./tries";

interface Ways {
  offer: TryOffer | undefined;
  /** The goods that bring a fight, where there are any. */
  ticket?: number;
  /**
   * The text key of a question, which is given the price, the purchases and their limit. The window in which the player
   * chooses how many asks by itself.
   */
  question?: string;
  /** Lets the player choose how many; otherwise `buy` buys one. */
  type?: BuyType;
  buy?(): void;
}

/** The plus button beside a mode's fights: uses a ticket, offers to buy some, or says where tickets come from. */
export function addTries({ offer, ticket, question, type, buy }: Ways): void {
  if (ticket && App.goods.offerUse(ticket)) return;
  if (!offer) {
    if (ticket) OutputAlert.show(ticket);
    else showTip("co30");
    return;
  }
  const { bought, most, price } = offer;
  const chooseCount = () => {
    const canBuy = most - bought;
    const order = { price, goodsId: Currency.point, canBuy, allowed: canBuy, maximum: most };
    if (type) void App.ui.showPopup("BuyNumberFrame", { type, ...order } satisfies BuyOffer);
    else buy?.();
  };
  if (question) Alert.show(Language.getString(question, price, bought, most), { confirm: chooseCount });
  else chooseCount();
}
