/*
 * Gives the passes their earning and claiming steps; as no entry has an opener, the fortnight
 * journey opens them by group and type.
 */
import { countActivity } from "@sandbox/server/activity/activities";
import { advancePass } from "@sandbox/server/activity/passes";
import type { Game } from "@tests/driver";
import { ActivityType } from "@/activity/model/ActivityType";
import { defineActivityCases } from "./defineActivityCases";

const claimAll = (view: string) => (game: Game) => game.tap(`${view} > getAllBtn`);
/**
 * No claim is given, so these passes are claimed by the default tap.
 */
const counted = (type: number) => ({ earn: (game: Game) => game.onServer((player) => countActivity(player, type, 5)) });

export default defineActivityCases({
  [ActivityType.Pass1]: {
    // This pass moves on through advancePass, not through countActivity like Pass2 to Pass4.
    earn: (game) => game.onServer((player) => advancePass(player, ActivityType.Pass1, 10)),
    claim: claimAll("ActivityPassView"),
  },
  [ActivityType.LoginPass]: { claim: claimAll("FunnyFlgCombLoginView") },
  [ActivityType.Pass2]: counted(ActivityType.Pass2),
  [ActivityType.Pass3]: counted(ActivityType.Pass3),
  [ActivityType.Pass4]: counted(ActivityType.Pass4),
});
