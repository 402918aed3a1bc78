/*
 * Registers the mascot activities with the shared activity cases; the contribution one is earned
 * by counting 50 for the player on the server, while the others have a null claim.
 */
import { countActivity } from "@sandbox/server/activity/activities";
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import { ActivityType } from "@/activity/model/ActivityType";

export default defineActivityCases({
  [ActivityType.Mascot]: { claim: null },
  [ActivityType.MascotContribution]: {
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.MascotContribution, 50)),
  },
  [ActivityType.MascotPack]: { claim: null },
  [ActivityType.MascotGrades]: { claim: null },
  [ActivityType.MascotRank]: { claim: null },
  [ActivityType.MascotPersonRank]: { claim: null },
  [ActivityType.MascotBattle]: { claim: null },
});
