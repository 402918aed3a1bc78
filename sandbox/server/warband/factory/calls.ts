/*
 * Lets a bound player call for help in a chat room and, a minute later, has a resident from that
 * room free him without a fight. callForHelp sends the line and sets the timer, which looks up
 * bond and room afresh when it fires. The other way round, residentsCalls makes up chat lines for
 * residents who are bound, drawn from the bonds as they stand when it is asked.
 */
import { defineServerFeature, ensure, found, MINUTE, type Player, playerTimer } from "@sandbox/server/runtime";
import { MINUTE_SECONDS } from "@/core/time/units";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { CALL_FOR_RESCUE } from "@/warband/factory/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../../core/switches";
import { momentsBetween } from "../../social/chat/moments";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { isResident, type Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { bondOf, isBound } from "./bonds";
import { free } from "./fights";
import { visits } from "./news";

/** Where a captive can call: to his spouse, his guild and his band. */
export const RESCUE_CHANNELS = [ChatType.CHANNEL_11, ChatType.CHANNEL_13, ChatType.CHANNEL_17] as const;
/** One resident calls in each of these. */
const SLOT = 20 * MINUTE;
const HELP_PAUSE = 10 * MINUTE_SECONDS;
/** How soon a resident answers a call. */
const ANSWER_TIME = MINUTE;

const callFrom = (captive: Person, channel: number): ChatLine => ({
  ...senderOf(captive),
  op: channel,
  item: { jt: CALL_FOR_RESCUE },
});

/** A resident who has heard the call comes to the rescue; first of all one who is there. */
const answer = playerTimer("factoryAnswer", (player, channel) => {
  // Within the minute the captive may have been freed or have beaten his master; without a bond
  // there is nobody to free him from.
  const master = bondOf(player)?.owner;
  if (master === undefined) return;
  const company = roomOf(player, Number(channel))?.company?.() ?? [];
  const friends = company.filter(isResident).filter(({ id }) => id !== master);
  const present = friends.filter(({ online }) => online);
  // Friends who are away are drawn only if none is online. With no friends at all the call stays
  // unanswered.
  const helper = player.world.pick(present.length > 0 ? present : friends);
  if (helper) free(player, helper);
});

export function callForHelp(player: Player, channel: number): void {
  const { help } = visits.of(player);
  const room = found(roomOf(player, channel), "not in such a room");
  ensure(isBound(player), "nobody's miner");
  // The pause runs for each channel by itself. The mark is the second from which the next call is
  // allowed: after a call at 1000 it is 1600.
  ensure((help[channel] ?? 0) <= player.second, "asked a moment ago");
  help[channel] = player.second + HELP_PAUSE;
  sayIn(player.world, room, callFrom(player, channel));
  answer.set(player, player.now + ANSWER_TIME, channel);
}

/** The player's friends in need. His own miners hope for others. */
function captivesIn(player: Player, channel: number): Resident[] {
  const company = roomOf(player, channel)?.company?.() ?? [];
  // Somebody without a bond is treated as if the player owned him, so one comparison drops both
  // the free and the player's own miners.
  return company.filter(isResident).filter((person) => (bondOf(person)?.owner ?? player.id) !== player.id);
}

function residentsCalls(player: Player, after: number, until: number): ChatLine[] {
  if (!isOpen(player, BandSwitch.BlackFactory)) return [];
  // A captive who shares two channels with the player is listed once for each, so that whichever
  // entry is drawn knows its channel.
  const callers = RESCUE_CHANNELS.flatMap((channel) =>
    captivesIn(player, channel).map((captive) => ({ captive, channel })),
  );
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    // Only captives online at that moment can be drawn; a moment with nobody to draw from gives no
    // line.
    const caller = chance.pick(callers.filter(({ captive }) => captive.isOnlineAt(rtime)));
    return caller ? [{ ...callFrom(caller.captive, caller.channel), rtime }] : [];
  });
}

export default defineServerFeature({ chatter: residentsCalls, timers: [answer] });
