/*
 * Puts calls for teams into the chat, some shouted by players and some made up for residents. Both
 * kinds share one builder, so a client gets the same item from either. A player's line goes out at
 * once, while the residents' lines are worked out for whatever span of time is asked for.
 */
import { defineServerFeature, found, MINUTE, on, type Player } from "@sandbox/server/runtime";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { FallFairyOp, FallFairyRequest, TEAM_CALL } from "@/pve/fallFairy/protocol";
import { difficultyOf } from "@/pve/fallFairy/rules";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { campOfMap } from "../../battle/floorCamp";
import { passGate } from "../../social/chat/chat";
import { momentsBetween } from "../../social/chat/moments";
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

/**
 * Without a team the request ends at the first line, before the chat's gate is asked.
 */
function shout(player: Player): void {
  const { mapId } = found(teamOf(player), "no team");
  passGate(player);
  say(player.world, callFor(player, campOfMap(mapId)));
}

/** They lead teams that can be joined. */
function residentsCalls({ world }: Player, after: number, until: number): ChatLine[] {
  // Leaders are looked up for the moment of the call, not for now. A slot without a camp or a
  // leader gives an empty list, which flatMap drops.
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    const camp = chance.pick(campsOfType(CampType.FallFairy).slice(0, USUAL));
    const leader = camp && chance.pick(leadersOn(world, camp.mapid, rtime));
    return leader ? [{ ...callFor(leader, camp), rtime }] : [];
  });
}

export default defineServerFeature({
  chatter: residentsCalls,
  requests: [on(FallFairyRequest.operate, [FallFairyOp.Shout], shout)],
});
