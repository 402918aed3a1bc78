import { defineServerFeature, MINUTE, type Player, playerTimer, SECOND, type World } from "@sandbox/server/runtime";
import { Seat } from "@/pvp/skyPalace/palace";
import { isResident, personById } from "../../social/people/people";
import { heirTo, holdsThrone, nextRaid, pretenderTo } from "../clash";
import { crown, holderOf, seatsOf } from "./holders";
import { isDayOfRest } from "./seatClock";
import { tellEverybody } from "./seatRecords";
import { throneFight } from "./throneFight";

/** A new emperor is left in peace for a while. */
const PEACE = 30 * MINUTE;

/** One of the strongest residents reaches for the throne. */
const raid = playerTimer("throneRaid", (player) => {
  const { world, id, now } = player;
  if (holderOf(world, Seat.Emperor).id !== id) return;
  raid.set(player, nextRaid(player));
  if (isDayOfRest(now) || throneFight(world) !== undefined) return;
  if (holdsThrone(player)) return;
  ascend(world, pretenderTo(world).id);
  tellEverybody(player);
});

const ascend = (world: World, id: number): void =>
  crown(world, Seat.Emperor, id, Math.floor((world.now + PEACE) / SECOND));

/** The player has beaten the emperor. */
export function enthrone(player: Player): void {
  ascend(player.world, player.id);
  raid.set(player, nextRaid(player));
}

/** A resident who reigns gives way to one who has outgrown him and holds no other seat. */
function succeed(world: World): void {
  const { id } = holderOf(world, Seat.Emperor);
  if (!isResident(personById(world, id)) || throneFight(world) !== undefined) return;
  const heir = heirTo(world, (resident) => resident.id === id || seatsOf(world, resident.id).length === 0);
  crown(world, Seat.Emperor, heir.id);
}

export default defineServerFeature({ timers: [raid], onWorldNewDay: succeed });
