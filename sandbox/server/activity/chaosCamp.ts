/*
 * Registers the parts of the chaos camp with the server: its activity kinds, boss fights, race
 * board and draw. The rules themselves lie in the imported modules; the listeners here tie them to
 * events from maps and draws, so that those need not know of the camp.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { CHAOS_LUCK, ChaosTask } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { CampType } from "@/pve/campaign/camps";
import { giveConfigured } from "../core/goods/inventory";
import { drawn } from "../draw/shared/draws";
import { mapLeft } from "../world/maps";
import { sendActivityChanges } from "./activities";
import { chaosBosses, chaosCamp, chaosRace } from "./chaosCamp/bosses";
import { chaosDraw, treasureHunt } from "./chaosCamp/draws";
import { chaosTasks, countChaosTask } from "./chaosCamp/tasks";
import { raceBoard } from "./raceBoards";
import { notice } from "./unclaimed";

export default defineServerFeature({
  activityKinds: {
    [ActivityType.ChaosCamp]: chaosCamp,
    [ActivityType.ChaosTasks]: chaosTasks,
    [ActivityType.ChaosHunt]: treasureHunt,
    [ActivityType.ChaosDraw]: notice,
    [chaosRace.activity]: notice,
  },
  bossModes: { [CampType.Chaos]: chaosBosses },
  rankBoards: { [chaosRace.list]: raceBoard(chaosRace) },
  draws: { [CHAOS_LUCK]: chaosDraw },
  listeners: [
    // Whoever walks away has no result that would tell what the boss has lost.
    when(mapLeft, (player, map) => {
      if (map?.type === CampType.Chaos) player.beforeCommit(sendActivityChanges);
    }),
    when(drawn, (player, type, { length }) => {
      // Counts prizes and not requests: ten drawn at once add 10. The draw and the hunt feed the
      // same task.
      if (type === CHAOS_LUCK || type === ActivityType.ChaosHunt) countChaosTask(player, ChaosTask.Draws, length);
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_CHAOS_GOODS"),
});
