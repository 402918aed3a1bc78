/*
 * Lets a player fight a copy of someone on their friend list and tells the world's chat how it
 * went. A challenge stores the rival and pushes the copy to the client, which later reports a win
 * or a loss. A report counts only while a rival is stored and the player is on the duel map.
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
import { ChatType } from "@/social/chat/ChatType";
import { DUEL_NEWS, FRIEND_DUEL_SCENE, FriendDuelPush, FriendDuelRequest } from "@/social/duels/protocol";
import { MapOutcome } from "@/world/map/protocol";
import { fairCopyOf } from "../../pvp/copyOf";
import { ensureOneFight } from "../../pvp/grantedFights";
import { mapLeft, mapOf } from "../../world/maps";
import { say } from "../chat/rooms";
import { senderOf } from "../chat/sender";
import { personById } from "../people/people";
import { hasFriend } from "./circle";

/** The friend whom the player fights now; 0 for nobody. */
const duel = playerRecord("friendDuel", () => ({ rival: 0 }));
/** A duel is news once a day with each friend. */
const news = dailyRecord("friendDuelNews", () => ({ told: [] as number[] }));

function challenge(player: Player, uid: number): void {
  ensure(hasFriend(player, uid), "no friend");
  // The last argument says whether a duel is already recorded, so it has to be read before the
  // next line overwrites the rival.
  ensureOneFight(player, FRIEND_DUEL_SCENE, duel.of(player).rival !== 0);
  duel.of(player).rival = uid;
  player.push(FriendDuelPush.friend, fairCopyOf(player, uid));
}

function report(player: Player, result: number): void {
  const record = duel.of(player);
  const { rival } = record;
  ensure(rival !== 0 && mapOf(player)?.type === FRIEND_DUEL_SCENE, "no duel is under way");
  // Cleared before the news check, so the duel ends even when the early return skips the
  // announcement, and a repeated report is refused.
  record.rival = 0;
  const { told } = news.of(player);
  if (told.includes(rival)) return;
  told.push(rival);
  const opponame = personById(player.world, rival).name;
  const item = { jt: DUEL_NEWS, name: player.name, result, opponame };
  say(player.world, { ...senderOf(player), op: ChatType.CHANNEL_2, item });
}

export default defineServerFeature({
  requests: [
    on(FriendDuelRequest.challenge, [arg.count], challenge),
    on(FriendDuelRequest.report, [arg.oneOf([MapOutcome.Win, MapOutcome.Loss])], report),
  ],
  listeners: [
    when(mapLeft, (player, map) => {
      // Covers a player who leaves without reporting; after a report the rival is 0 already.
      if (map?.type === FRIEND_DUEL_SCENE) duel.of(player).rival = 0;
    }),
  ],
});
