import {
  dailyRecord,
  defineServerFeature,
  MINUTE,
  type Player,
  playerTimer,
  type World,
} from "@sandbox/server/runtime";
import { BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../core/switches";
import { isResident } from "../social/people/people";
import { allBands, type Band, bandOf, captainOf, isFull } from "./bands";
import { isBound } from "./factory/bonds";
import { sendInvitations } from "./info";

/** So long a player without a band is there before a captain asks for him. Nobody is asked twice a day. */
const LOOK_AROUND = 10 * MINUTE;

const today = dailyRecord("bandCaptainsToday", () => ({ hasAsked: false }));

const ask = playerTimer("residentCaptainAsks", (player) => {
  const { world } = player;
  if (!player.online || bandOf(player) || today.of(player).hasAsked) return;
  const band = isOpen(player, BandSwitch.Band) && !isBound(player) ? world.pick(bandsWithRoom(world)) : undefined;
  if (!band) {
    lookAround(player);
    return;
  }
  today.of(player).hasAsked = true;
  if (!band.invited.includes(player.id)) band.invited.push(player.id);
  player.beforeCommit(sendInvitations);
});

const bandsWithRoom = (world: World): Band[] =>
  allBands(world).filter((band) => isResident(captainOf(world, band)) && !isFull(band));

function lookAround(player: Player): void {
  if (!bandOf(player)) ask.set(player, player.now + LOOK_AROUND);
}

/** Residents who lead a band with room ask players to join them. */
export default defineServerFeature({ timers: [ask], onLogin: lookAround, onNewDay: lookAround });
