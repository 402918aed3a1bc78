import { defineServerFeature, type Player, sessionMemory } from "@sandbox/server/runtime";
import { Seat, seatSwitch } from "@/pvp/skyPalace/palace";
import { SeatPush } from "@/pvp/skyPalace/seats/protocol";
import { isOpen } from "../../core/switches";
import { cardOf, isResident, type Person, personById } from "../../social/people/people";
import { holderOf, seatsOf } from "./holders";

/** Whether a resident who reigns was there at the last look. */
const court = sessionMemory((): { hasEmperor?: boolean } => ({}));

/** Whoever knows the palace hears who has come. */
function herald(holder: Person, seat: Seat, hearers: readonly Player[]): void {
  for (const hearer of hearers) {
    if (isOpen(hearer, seatSwitch(Seat.Emperor))) hearer.push(SeatPush.arrived, { seat, holder: cardOf(holder) });
  }
}

/** Announces the holders of seats as they come; of the residents only the emperor. */
export default defineServerFeature({
  onLogin(player) {
    const [seat] = seatsOf(player.world, player.id);
    if (seat) herald(player, seat, player.world.onlinePlayers());
  },
  onSecond(player) {
    const emperor = personById(player.world, holderOf(player.world, Seat.Emperor).id);
    const memory = court.of(player);
    const wasAway = memory.hasEmperor === false;
    memory.hasEmperor = !isResident(emperor) || emperor.online;
    if (wasAway && isResident(emperor) && emperor.online) herald(emperor, Seat.Emperor, [player]);
  },
});
