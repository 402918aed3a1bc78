/*
 * Posts something that a player owns to the world channel. The request names only the thing; its
 * details come from recordOf, which refuses what the player lacks. The line then goes through the
 * same gate as other chat and into the room.
 */
import { arg, defineServerFeature, found, on, type Player, SECOND, sessionMemory } from "@sandbox/server/runtime";
import { TERRITORY_TRACK } from "@/cultivation/territory/protocol";
import { FairyTrack } from "@/fairy/finding/protocol";
import { PlaneTrack } from "@/pve/godsPlane/protocol";
import { PortraitPart } from "@/role/personalize/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ChatRequest, type ShownThing } from "@/social/chat/protocol";
import { showPause } from "@/social/chat/rules";
import { refuseWithTip } from "../../core/notices";
import { HASTE, passGate } from "./chat";
import { roomOf, sayIn } from "./rooms";
import { senderOf } from "./sender";
import { recordOf } from "./shownPiece";

/** As on the player's screen, these do not wait for the rest, but only for those of their own queue. */
const QUEUES: Readonly<Record<number, string>> = {
  [PlaneTrack.Favour]: "goddess",
  [TERRITORY_TRACK]: "land",
  [FairyTrack.Fairies]: "land",
  [PortraitPart.Head]: "portrait",
  [PortraitPart.Frame]: "portrait",
  [PortraitPart.ChatFrame]: "portrait",
};
/** By queue. Nothing waits after a login. */
const lastShows = sessionMemory((): Record<string, number> => ({}));

function show(player: Player, thing: ShownThing): void {
  const queue = QUEUES[thing.mt ?? 0] ?? "cards";
  const last = lastShows.of(player);
  // HASTE lets a request pass that comes slightly early. If showPause gives 10, the next show of
  // that queue is accepted from 10 seconds less HASTE after the last.
  if (player.now < (last[queue] ?? 0) + showPause(thing) * SECOND - HASTE) refuseWithTip("platform7");
  last[queue] = player.now;
  const item = recordOf(player, thing);
  passGate(player);
  // The world room is looked up for its members and its key, under which the line is kept.
  const room = found(roomOf(player, ChatType.CHANNEL_2), "not in the world");
  sayIn(player.world, room, { ...senderOf(player), op: ChatType.CHANNEL_2, item });
}

export default defineServerFeature({
  requests: [
    on(
      ChatRequest.show,
      [arg.fields({ mt: arg.natural, st: arg.natural, jt: arg.optional(arg.natural), tid: arg.optional(arg.count) })],
      show,
    ),
  ],
});
