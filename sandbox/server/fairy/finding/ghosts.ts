/*
 * Activates ghost cards, each by an event to win and an item to pay with. Gaining the ghosts'
 * fairy opens the event of the first card whose turn it is, and every activation opens that of the
 * next. The list of activated cards lies in the fairies' shared record, and both the attributes
 * and the card stars are read from it.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { Fairy, FairySwitch, FairyTrack, FindFairyRequest } from "@/fairy/finding/protocol";
import { currentGhost, ghostAttrs, ghostEvent, ghostItem, ghostRow } from "@/fairy/finding/rules/ghosts";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { charge } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";
import { storeEvent, triggerEvents } from "../../pve/events";
import { ensureGained, fairies, fairyGained, pushFairies } from "./fairies";

/** The event of the card whose turn it is waits for the player until it has been won. */
function openEvent(player: Player): void {
  const card = currentGhost(fairies.of(player).ghosts);
  const event = ghostEvent(card === undefined ? undefined : ghostRow(card));
  // An event that is already stored is left alone; storing it again would set a won one back to
  // open.
  if (event && !triggerEvents.of(player)[event.id]) storeEvent(player, event.id, { state: EVENT_OPEN });
}

function activate(player: Player, card: number): void {
  ensureOpen(player, FairySwitch.Main);
  ensureGained(player, Fairy.Ghosts);
  const row = found(ghostRow(card), "no such card");
  const { ghosts } = fairies.of(player);
  ensure(!ghosts.includes(card), "activated already");
  charge(player, [{ tid: ghostItem(row), count: 1 }], GoodsReason.Use);
  // The card must be in the list before openEvent, which finds the next turn from it.
  ghosts.push(card);
  openEvent(player);
  refreshPower(player);
  pushFairies(player);
}

export default defineServerFeature({
  requests: [on(FindFairyRequest.activateGhost, [arg.count], activate)],
  listeners: [
    when(fairyGained, (player, fairy) => {
      if (fairy === Fairy.Ghosts) openEvent(player);
    }),
  ],
  attributes: (player) => ghostAttrs(fairies.of(player).ghosts),
  cardStars: { [FairyTrack.Ghosts]: (player, card) => Number(fairies.of(player).ghosts.includes(card)) },
});
