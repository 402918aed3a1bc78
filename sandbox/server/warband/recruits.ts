import { defineServerFeature, MINUTE, type Player } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { BAND_RECRUITS, BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../core/switches";
import { momentsBetween } from "../social/chat/moments";
import { senderOf } from "../social/chat/sender";
import { isResident } from "../social/people/people";
import { allBands, bandOf, captainOf, isFull, membersOf } from "./bands";

/** One band looks for companions in each of these. */
const SLOT = 10 * MINUTE;

/** Only players without a band hear it, from the first of its members who is there. */
function callsForMembers(player: Player, after: number, until: number): ChatLine[] {
  const { world } = player;
  if (!isOpen(player, BandSwitch.Band) || bandOf(player)) return [];
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    // A player who leads one chooses his companions himself.
    const withRoom = allBands(world).filter((band) => isResident(captainOf(world, band)) && !isFull(band));
    const speakers = withRoom.flatMap((band) => {
      const speaker = membersOf(world, band).find((person) => isResident(person) && person.isOnlineAt(rtime));
      return speaker ? [{ speaker, item: { jt: BAND_RECRUITS, name: band.name } }] : [];
    });
    const call = chance.pick(speakers);
    return call ? [{ ...senderOf(call.speaker), op: ChatType.CHANNEL_2, item: call.item, rtime }] : [];
  });
}

export default defineServerFeature({ chatter: callsForMembers });
