import { defineServerFeature, MINUTE, on, type Player, sessionMemory } from "@sandbox/server/runtime";
import * as v from "valibot";
import { CampaignPush, CampaignRequest, CampCall } from "@/pve/campaign/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ExitReason } from "@/world/map/protocol";
import { campOfMap } from "../battle/floorCamp";
import { say } from "../social/chat/rooms";
import { senderOf } from "../social/chat/sender";
import { forceExit } from "../world/maps";

const CALL_PAUSE = MINUTE;

const lastCall = sessionMemory(() => ({ time: 0 }));

/** Whoever goes into a shared camp calls the others to it, but does not repeat himself. */
function call(player: Player, jt: number, mapId: number): void {
  const record = lastCall.of(player);
  if (player.now < record.time + CALL_PAUSE) return;
  record.time = player.now;
  say(player.world, { ...senderOf(player), op: ChatType.CHANNEL_8, item: { jt, sid: campOfMap(mapId).mapid } });
}

const entry = v.object({ ac: v.picklist(Object.values(CampCall)), mapid: v.number() });

/** The other campaign requests are answered by the modes that they concern. */
export default defineServerFeature({
  requests: [
    on(CampaignRequest.exit, [], (player) => forceExit(player, ExitReason.Silent)),
    on(CampaignRequest.announceEntry, [ChatType.CHANNEL_8, entry], (player, _channel, { ac, mapid }) =>
      call(player, ac, mapid),
    ),
  ],
  onLogin: (player) => player.push(CampaignPush.sweepInfo, { open: 1 }),
});
