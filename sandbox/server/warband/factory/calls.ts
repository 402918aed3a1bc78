import { defineServerFeature, MINUTE, type Player } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { CALL_FOR_RESCUE } from "@/warband/factory/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../../core/switches";
import { momentsBetween } from "../../social/chat/moments";
import { roomOf } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { isResident, type Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { bondOf } from "./bonds";

/** Where a captive can call: to his spouse, his guild and his band. */
export const RESCUE_CHANNELS = [ChatType.CHANNEL_11, ChatType.CHANNEL_13, ChatType.CHANNEL_17] as const;
/** One resident calls in each of these. */
const SLOT = 20 * MINUTE;

export const callFrom = (captive: Person, channel: number): ChatLine => ({
  ...senderOf(captive),
  op: channel,
  item: { jt: CALL_FOR_RESCUE },
});

/** The player's friends in need. His own miners hope for others. */
function captivesIn(player: Player, channel: number): Resident[] {
  const company = roomOf(player, channel)?.company?.() ?? [];
  return company.filter(isResident).filter((person) => (bondOf(person)?.owner ?? player.id) !== player.id);
}

function residentsCalls(player: Player, after: number, until: number): ChatLine[] {
  if (!isOpen(player, BandSwitch.BlackFactory)) return [];
  const callers = RESCUE_CHANNELS.flatMap((channel) =>
    captivesIn(player, channel).map((captive) => ({ captive, channel })),
  );
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    const caller = chance.pick(callers.filter(({ captive }) => captive.isOnlineAt(rtime)));
    return caller ? [{ ...callFrom(caller.captive, caller.channel), rtime }] : [];
  });
}

export default defineServerFeature({ chatter: residentsCalls });
