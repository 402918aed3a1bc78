import { dailyRecord, ensure, type Player, playerRecord } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RevengeKind, type RevengeRecord, revengeGoods, revengeLeft, revengePrice } from "@/pvp/shared/revenge/rules";
import type { PersonCard } from "@/social/people/PersonCard";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { giveOrMail } from "../social/mail/mail";
import { cardOf, personById } from "../social/people/people";
import { winsClash } from "./clash";

const MOST_FOES = 10;
/** With heaven's soldiers, beside the player's own. */
const HELPED_STRENGTH = 1.5;

/**
 * Whoever has robbed the players of a mode, and what they do about it.
 * @param bounties The preview type of what it earns.
 * @param prizeOf What such a preview pays to a player.
 */
export function revengeBook(
  name: string,
  bounties: string,
  prizeOf = (_player: Player, preview: string): GoodsAmount[] => previewGoods(preview),
) {
  const foes = playerRecord(`${name}Foes`, () => ({ ids: [] as number[] }));
  const today = dailyRecord(`${name}Revenge`, () => ({ used: [0, 0] }));
  return {
    note(player: Player, foe: number): void {
      const record = foes.of(player);
      record.ids = [foe, ...record.ids.filter((id) => id !== foe)].slice(0, MOST_FOES);
    },

    of: (player: Player): RevengeRecord => ({
      foes: foes.of(player).ids.map((id) => cardOf(personById(player.world, id))),
      used: today.of(player).used,
    }),

    /** Pays, and fights. A foe who is beaten is even with the player, who earns a bounty. */
    take(player: Player, foe: number, kind: RevengeKind): { foe: PersonCard; won: boolean; goods: GoodsAmount[] } {
      const record = foes.of(player);
      const { used } = today.of(player);
      ensure(record.ids.includes(foe), "no grudge against him");
      if (revengeLeft({ used }, kind) <= 0) refuseWithTip("yaochi16");
      charge(player, [{ tid: Currency.point, count: revengePrice(kind) ?? 0 }], GoodsReason.Purchase);
      used[kind] = (used[kind] ?? 0) + 1;
      const card = cardOf(personById(player.world, foe));
      const won = winsClash(player, card.cap, kind === RevengeKind.Helped ? HELPED_STRENGTH : 1);
      const goods = won ? prizeOf(player, revengeGoods(bounties, kind)) : [];
      if (won) record.ids = record.ids.filter((id) => id !== foe);
      // The client shows them once the fight is over.
      giveOrMail(player, goods, GoodsReason.Quiet);
      return { foe: card, won, goods };
    },
  };
}
