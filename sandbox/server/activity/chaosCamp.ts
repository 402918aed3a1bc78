import { defineServerFeature, when } from "@sandbox/server/runtime";
import { CHAOS_LUCK, ChaosTask } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { CampType } from "@/pve/campaign/camps";
import { bossFightEnded } from "../battle/bossRoom/fight";
import { giveConfigured } from "../core/goods/inventory";
import { drawn } from "../draw/shared/draws";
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
    when(bossFightEnded, (player, sceneType) => {
      if (sceneType === CampType.Chaos) countChaosTask(player, ChaosTask.Fights, 1);
    }),
    when(drawn, (player, type, { length }) => {
      if (type === CHAOS_LUCK || type === ActivityType.ChaosHunt) countChaosTask(player, ChaosTask.Draws, length);
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_CHAOS_GOODS"),
});
