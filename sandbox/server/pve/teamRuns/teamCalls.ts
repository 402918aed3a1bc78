import { defineServerFeature, found, MINUTE, on, type Player } from "@sandbox/server/runtime";
import { Random } from "@/engine/time/random";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { FallFairyOp, FallFairyRequest, TEAM_CALL } from "@/pve/fallFairy/protocol";
import { difficultyOf } from "@/pve/fallFairy/rules";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { campOfMap } from "../../battle/floorCamp";
import { passGate } from "../../social/chat/chat";
import { say } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import type { Person } from "../../social/people/people";
import { leadersOn, teamOf } from "../../social/teams/teams";

/** One resident calls in each of these. */
const SLOT = 20 * MINUTE;
/** Most are at one of the first difficulties. */
const USUAL = 2;

const callFor = (leader: Person, camp: CampTemp): ChatLine => ({
  ...senderOf(leader),
  op: ChatType.CHANNEL_2,
  item: { jt: TEAM_CALL, p2: difficultyOf(camp), sid: camp.mapid },
});

function shout(player: Player): void {
  const { mapId } = found(teamOf(player), "no team");
  passGate(player);
  say(player.world, callFor(player, campOfMap(mapId)));
}

/** They lead teams that can be joined. */
function residentsCalls({ world }: Player, after: number, until: number): ChatLine[] {
  const lines: ChatLine[] = [];
  for (let slot = Math.floor(after / SLOT); slot * SLOT <= until; slot++) {
    const chance = new Random(slot);
    const rtime = Math.floor((slot + chance.next()) * SLOT);
    if (rtime <= after || rtime > until) continue;
    const camp = chance.pick(campsOfType(CampType.FallFairy).slice(0, USUAL));
    const leader = camp && chance.pick(leadersOn(world, camp.mapid, rtime));
    if (leader) lines.push({ ...callFor(leader, camp), rtime });
  }
  return lines;
}

export default defineServerFeature({
  chatter: residentsCalls,
  requests: [on(FallFairyRequest.operate, [FallFairyOp.Shout], shout)],
});
