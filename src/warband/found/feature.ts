/*
 * Makes the screens and popups for founding a band known to the program. Each is given as a
 * loader, so its module is fetched only when the loader runs. The view classes are imported as
 * types for the same reason: a plain import would load them together with this feature. The start
 * hook ties returning to the two screens to the player having no band.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import type { BattleTeamCreateFrame } from "./views/BattleTeamCreateFrame";
import type { BattleTeamInvitationPop } from "./views/BattleTeamInvitationPop";
import type { BattleTeamOpenFrame } from "./views/BattleTeamOpenFrame";
import type { BTeamOpenPrePop } from "./views/BTeamOpenPrePop";
import type { BTeamOpenTaskPop } from "./views/BTeamOpenTaskPop";

/**
 * Adds the names to the shared interfaces, so that opening by name is checked against the right
 * class. It has no effect at run time, so each name also needs its loader below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamCreateFrame: BattleTeamCreateFrame;
    BattleTeamOpenFrame: BattleTeamOpenFrame;
  }
  interface Popups {
    BattleTeamInvitationPop: BattleTeamInvitationPop;
    BTeamOpenPrePop: BTeamOpenPrePop;
    BTeamOpenTaskPop: BTeamOpenTaskPop;
  }
}

export default defineFeature({
  frames: {
    [UIConst.BattleTeam_Create]: () => import("./views/BattleTeamCreateFrame"),
    [UIConst.BATTLE_TEAM_OPEN]: () => import("./views/BattleTeamOpenFrame"),
  },
  popups: {
    BattleTeamInvitationPop: () => import("./views/BattleTeamInvitationPop"),
    BTeamOpenPrePop: () => import("./views/BTeamOpenPrePop"),
    BTeamOpenTaskPop: () => import("./views/BTeamOpenTaskPop"),
  },
  // An application may be accepted while another screen is open.
  start: () =>
    App.ui.returnOnlyWhile(() => !App.bt.isJoin, new Set([UIConst.BattleTeam_Create, UIConst.BATTLE_TEAM_OPEN])),
});
