import { dailyRecord, defineServerFeature, MINUTE, type Player, playerTimer, when } from "@sandbox/server/runtime";
import { isMarried, marriageChanged } from "./couples";
import { inviteSpouse } from "./dungeon";

/** So long a married player is there before the spouse asks him along. Nobody is asked twice a day. */
const LOOK_AROUND = 30 * MINUTE;

const today = dailyRecord("spouseToday", () => ({ hasAsked: false }));

const ask = playerTimer("residentSpouseAsks", (player) => {
  if (!player.online || today.of(player).hasAsked) return;
  today.of(player).hasAsked = inviteSpouse(player);
  lookAround(player);
});

function lookAround(player: Player): void {
  if (isMarried(player) && !today.of(player).hasAsked) ask.set(player, player.now + LOOK_AROUND);
}

/** Residents ask the player to whom they are married to come to the couple's dungeon. */
export default defineServerFeature({
  timers: [ask],
  onLogin: lookAround,
  onNewDay: lookAround,
  listeners: [when(marriageChanged, lookAround)],
});
