/*
 * Tells how many seconds a player has been online today, from a daily sum of earlier connections
 * and the start of the present one, which logout adds to that sum.
 */
import {
  dailyRecord,
  defineServerFeature,
  type Player,
  SECOND,
  sessionRecord,
  startOfDay,
} from "@sandbox/server/runtime";

const earlierToday = dailyRecord("onlineTime", () => ({ seconds: 0 }));
const connection = sessionRecord("onlineSince", (player) => ({ since: player.now }));

export function onlineSecondsToday(player: Player): number {
  // A connection made before today counts from the start of the day: ten minutes into it, that is
  // 600 seconds.
  const since = Math.max(connection.of(player).since, startOfDay(player.now));
  return earlierToday.of(player).seconds + Math.max(0, Math.floor((player.now - since) / SECOND));
}

export default defineServerFeature({
  onLogin(player) {
    connection.of(player).since = player.now;
  },
  onLogout(player) {
    earlierToday.of(player).seconds = onlineSecondsToday(player);
  },
});
