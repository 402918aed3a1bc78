/*
 * Lets a player unlock fairies and search them through events, with a shared allowance of searches
 * a day. The lasting record counts searches by fairy, and the daily one counts them over all
 * fairies. Login, a new day, an unlocking and a finished fairy event each lead to the same send,
 * which first opens or closes the events and then pushes both counts.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TurnupPush, TurnupRequest, TurnupSwitch } from "@/cultivation/turnup/protocol";
import { eventsOfFairy, fairyRow, maxSearches, SEARCHES_PER_KEEPSAKE } from "@/cultivation/turnup/rules/fairies";
import { meets } from "../core/conditions";
import { ensureOpen } from "../core/switches";
import { eventFinished } from "../pve/events";
import { openByTurns } from "../pve/eventTurns";
import { giveOrMail } from "../social/mail/mail";

/** By unlocked node, how often it has been searched. */
export const fairies = playerRecord("fairies", (): Record<number, number> => ({}));
export const searchesToday = dailyRecord("fairySearches", () => ({ used: 0 }));

/**
 * Being a key of the record is what marks a fairy as unlocked, even with a count of 0. Object keys
 * are strings, hence the conversion.
 */
const nodesOf = (player: Player) => Object.keys(fairies.of(player)).map(Number);

/** Of each unlocked fairy one event is open, while the day's searches last. */
function openEvents(player: Player): void {
  const mayBeSearched = searchesToday.of(player).used < maxSearches();
  for (const node of nodesOf(player)) {
    // The number of searches so far decides whose turn it is among the fairy's events. Undefined,
    // unlike 0, stands for no turn at all, once the day's searches are used up.
    openByTurns(player, eventsOfFairy(node), mayBeSearched ? (fairies.of(player)[node] ?? 0) : undefined);
  }
}

function sendFairies(player: Player): void {
  openEvents(player);
  player.push(TurnupPush.fairies, { used: searchesToday.of(player).used, nodes: fairies.of(player) });
}

function unlock(player: Player, node: number): void {
  ensureOpen(player, TurnupSwitch.Fairies);
  ensure(meets(player, fairyRow(node)), "the fairy is out of reach");
  // Unlocking again keeps the count, as 0 is not nullish either.
  fairies.of(player)[node] ??= 0;
  sendFairies(player);
}

export default defineServerFeature({
  onLogin: sendFairies,
  onNewDay: sendFairies,
  requests: [on(TurnupRequest.unlockFairy, [arg.count], unlock)],
  listeners: [
    when(eventFinished, (player, { fairy }) => {
      // Other events end through the same signal and carry no fairy.
      if (fairy === undefined) return;
      // Both counts must rise before the send, which picks the next event by them.
      searchesToday.of(player).used++;
      const searches = (fairies.of(player)[fairy] ?? 0) + 1;
      fairies.of(player)[fairy] = searches;
      sendFairies(player);
      // If the constant were 5, the 5th, 10th and 15th search of one fairy would bring its goods.
      if (searches % SEARCHES_PER_KEEPSAKE === 0) {
        giveOrMail(player, parseGoodsList(fairyRow(fairy)?.p3), GoodsReason.Reward);
      }
    }),
  ],
});
