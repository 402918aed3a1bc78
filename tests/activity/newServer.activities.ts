import type { Game } from "@tests/driver";
import { tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { defineActivityCases } from "./defineActivityCases";

export default defineActivityCases({
  // It pays in lists, goals and packs, not in tiers.
  [ActivityType.GameOpenRank]: {
    open: (game: Game) => tapGrouped(game, "group_opening", "game_open_rank"),
    claim: null,
  },
});
