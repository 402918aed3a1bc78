/*
 * Hands out a daily ticket allowance to married players, at the new day or on marrying, whichever
 * comes first.
 */
import { dailyRecord, type Player, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { isOpen } from "../core/switches";
import { giveOrMail } from "../social/mail/mail";
import { isMarried, marriageChanged } from "./couples";

/** The tickets that whoever is married gets each day. Spread the result into a feature. */
export function coupleTickets(tid: number, count: number) {
  // The ticket id in the name keeps a separate daily mark for each kind.
  const today = dailyRecord(`coupleTickets${tid}`, () => ({ given: false }));
  const hand = (player: Player) => {
    const record = today.of(player);
    // Leaving before the mark is set lets someone who marries later that day still get the
    // tickets.
    if (record.given || !isMarried(player) || !isOpen(player, COUPLE_SWITCH)) return;
    record.given = true;
    giveOrMail(player, [{ tid, count }], GoodsReason.Quiet);
  };
  return { onNewDay: hand, listeners: [when(marriageChanged, hand)] };
}
