/*
 * Tells weaker players when somebody stronger than every resident logs in, and tells each player
 * when the strongest resident comes online. Residents have no login event, so their arrival is
 * found by comparing their state now with that at the player's last look. A GM command shows a
 * banner to everybody online.
 */
import {
  arg,
  defineServerFeature,
  gmCommand,
  MINUTE,
  Order,
  type Player,
  sessionMemory,
} from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import { NoticePush } from "@/social/notice/protocol";
import { capOf, cardOf, isResident, type Person, residents } from "../people/people";

/**
 * Starts at the current time, so a resident who was already there is not announced.
 */
const looked = sessionMemory((player) => ({ time: player.now }));

/** A banner over the game of each of these players. Nobody hears of it later. */
export function announce(players: readonly Player[], text: string): void {
  for (const player of players) player.push(ChatPush.line, { op: ChatType.CHANNEL_NOTICE, text });
}

function strongest(people: readonly Person[]): Person | undefined {
  // On equal power the earlier one stays; an empty list gives undefined.
  return people.reduce<Person | undefined>(
    (best, person) => (best && capOf(best) >= capOf(person) ? best : person),
    undefined,
  );
}

function tell(player: Player, person: Person): void {
  const { uid, name, sex, head, hfrm, vip, svip, cap } = cardOf(person);
  player.push(NoticePush.login, { uid, name, sex, head, hfrm, vip, svip, cap });
}

export default defineServerFeature({
  // The power is settled by then.
  order: Order.Late,
  onLogin(player) {
    const { world } = player;
    const top = strongest(residents(world));
    // Equal power still counts as the top.
    if (top && capOf(top) > capOf(player)) return;
    for (const other of world.onlinePlayers()) {
      if (other !== player && capOf(other) < capOf(player)) tell(other, player);
    }
  },
  onSecond(player) {
    const last = looked.of(player);
    if (player.now - last.time < MINUTE) return;
    const top = strongest(residents(player.world));
    if (top && isResident(top) && top.online && !top.isOnlineAt(last.time)) tell(player, top);
    // Moves on even when nothing was told, so the same arrival is not told twice.
    last.time = player.now;
  },
  gm: {
    notice: gmCommand("全服通告 <内容>", [arg.text()], ({ world }, text) => announce(world.onlinePlayers(), text)),
  },
});
