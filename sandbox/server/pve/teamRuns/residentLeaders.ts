import { dailyRecord, defineServerFeature, MINUTE, type Player, playerTimer } from "@sandbox/server/runtime";
import { FallFairyPush } from "@/pve/fallFairy/protocol";
import { openTeams, teamOf } from "../../social/teams/teams";
import { mapOf } from "../../world/maps";
import { nextDungeon } from "./fallFairy";

/** So long a player with challenges left is there before a leader asks him along. Nobody is asked twice a day. */
const LOOK_AROUND = 20 * MINUTE;

const today = dailyRecord("dungeonLeadersToday", () => ({ hasAsked: false }));

const ask = playerTimer("residentLeaderAsks", (player) => {
  if (!player.online || today.of(player).hasAsked) return;
  const camp = teamOf(player) || mapOf(player) ? undefined : nextDungeon(player);
  const team = camp && player.world.pick(openTeams(player, camp.mapid));
  if (!team) {
    lookAround(player);
    return;
  }
  today.of(player).hasAsked = true;
  player.push(FallFairyPush.invitation, { tid: team.tid, name: team.name, mapid: camp.mapid });
});

const lookAround = (player: Player): void => ask.set(player, player.now + LOOK_AROUND);

/** Leaders of teams for the fall-fairy dungeon ask players to join them. */
export default defineServerFeature({ timers: [ask], onLogin: lookAround, onNewDay: lookAround });
