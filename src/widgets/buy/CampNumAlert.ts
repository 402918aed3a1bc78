import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import "./bossAttempts";

/** By ticket: the question to ask before buying an attempt. */
const QUESTIONS: Record<number, string> = { 500401030: "303", 500401040: "461" };
/** The tickets of the modes that ask for themselves. */
const UNASKED = [500401050, 500401090, 500401300, 500401400];

/** For a boss or camp mode whose attempts are used up: offers the use of a ticket in the bag, or else offers to buy. */
export const CampNumAlert = {
  /** @param canBuy How many attempts may still be bought. */
  show(ticketId: number, canBuy = 0, buy?: () => void, receiver?: unknown, tip = true): void {
    if (CampNumAlert.checkCount(ticketId)) App.goods.offerUse(ticketId);
    else if (canBuy > 0) offer(ticketId, canBuy, () => buy?.call(receiver));
    else if (tip) showTip("campaign5");
  },

  checkCount: (ticketId: number): boolean => App.goods.getCountByTId(ticketId) > 0,
};

function offer(ticketId: number, canBuy: number, buy: () => void): void {
  const question = QUESTIONS[ticketId];
  if (question) {
    const [, , , maximum = 0, price = 0] = ConfigManager.instance.getDataByName(ConfigConst.BOSS_MAX_ATK_COUNT) ?? [];
    Alert.show(Language.getString(question, price, canBuy, maximum), { confirm: buy });
  } else if (UNASKED.includes(ticketId)) {
    buy();
  }
}
