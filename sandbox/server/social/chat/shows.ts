import { arg, defineServerFeature, found, on, type Player, SECOND, sessionMemory } from "@sandbox/server/runtime";
import { PlaneTrack } from "@/pve/godsPlane/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ChatRequest, type ShownThing } from "@/social/chat/protocol";
import { showPause } from "@/social/chat/rules";
import { refuseWithTip } from "../../core/notices";
import { HASTE, passGate } from "./chat";
import { roomOf, sayIn } from "./rooms";
import { senderOf } from "./sender";
import { recordOf } from "./shownPiece";

/** As on the player's screen, the goddess does not wait for the rest, and nothing waits after a login. */
const lastShow = sessionMemory(() => ({ time: 0 }));
const lastGoddess = sessionMemory(() => ({ time: 0 }));

function show(player: Player, thing: ShownThing): void {
  const record = (thing.mt === PlaneTrack.Favour ? lastGoddess : lastShow).of(player);
  if (player.now < record.time + showPause(thing) * SECOND - HASTE) refuseWithTip("platform7");
  record.time = player.now;
  const item = recordOf(player, thing);
  passGate(player);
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
