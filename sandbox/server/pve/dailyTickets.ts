import { dailyRecord, type Player, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { chapterChanged } from "../core/player/profile";
import { isOpen } from "../core/switches";
import { giveOrMail } from "../social/mail/mail";

/**
 * The tickets that everybody gets each day once the function is open. Spread the result into a feature.
 * @param tell Sends what the client counts apart from its goods.
 */
export function dailyTickets(switchId: number, tid: number, count: number, tell?: (player: Player) => void) {
  const today = dailyRecord(`tickets${tid}`, () => ({ given: false }));
  const hand = (player: Player) => {
    const record = today.of(player);
    if (record.given || !isOpen(player, switchId)) return;
    record.given = true;
    giveOrMail(player, [{ tid, count }], GoodsReason.Quiet);
    tell?.(player);
  };
  return { onNewDay: hand, seedVeteran: hand, listeners: [when(chapterChanged, hand)] };
}
