import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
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
});
