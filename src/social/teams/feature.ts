import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { TeamManager } from "./TeamManager";
import { TeamMsgProxy } from "./TeamMsgProxy";
import { teamOpeners } from "./teamSlots";
import type { MPlayerListView } from "./views/MPlayerListView";
import type { MTeamListView } from "./views/MTeamListView";

declare module "@/core/App" {
  interface AppMembers {
    team: TeamManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    MY_TEAM_UPDATE: [];
    MONSTER_TEAM_LIST: [];
    MONSTER_PLAYER_LIST: [];
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The player has a team, of this kind, after having had none. */
    teamUpdate(kind?: number): void;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MPlayerListView: MPlayerListView;
    MTeamListView: MTeamListView;
  }
}

/**
 * After a fight the team's screen comes back by itself, unless another one was open over the fight. Without it, the team
 * would go in again without the player, who would not know that he is still in it.
 */
function gatherAgain(): void {
  if (App.ui.existUI) SwitchHelps.teamUpdate(App.team.myTeam.type);
}

export default defineFeature({
  models: () => ({ team: TeamManager.instance }),
  proxies: [TeamMsgProxy],
  popups: {
    MPlayerListView: () => import("./views/MPlayerListView"),
    MTeamListView: () => import("./views/MTeamListView"),
  },
  register() {
    addOpenHelpers({ teamUpdate: (kind = 0) => teamOpeners.find(kind)?.() });
  },
  start: () => DispatcherManager.addListener(GEvent.MAP_ENTER_OVER, gatherAgain),
});
