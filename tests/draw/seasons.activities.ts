/*
 * Tells the activity tests how to open the goddess's activities and the spring, and what to claim
 * there. The packs have a claim of their own, and `null` marks activities without one.
 */
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import type { Game } from "@tests/driver";
import { ActivityType } from "@/activity/model/ActivityType";

/**
 * The type is handed over as an argument because the inner function runs in the page, where it
 * cannot see this scope.
 */
const byGoddess = (type: number) => ({
  open: (game: Game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openNyuwa(type), type),
});

export default defineActivityCases({
  [ActivityType.Nyuwa]: { ...byGoddess(ActivityType.Nyuwa), claim: null },
  [ActivityType.NyuwaReady]: { ...byGoddess(ActivityType.NyuwaReady), claim: null },
  [ActivityType.NyuwaLogin]: byGoddess(ActivityType.NyuwaLogin),
  [ActivityType.NyuwaPack]: {
    ...byGoddess(ActivityType.NyuwaPack),
    claim: (game) => game.tap("SouthRelicPackItem[0] > buyBtn"),
  },
  [ActivityType.ExclusiveLottery]: {
    open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openRoleAura(2)),
    claim: null,
  },
});
