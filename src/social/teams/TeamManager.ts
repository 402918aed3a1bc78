import { singleton } from "@/core/utils/singleton";
import { MyTeamInfo } from "./MyTeamInfo";
import type { Candidate, OpenTeam } from "./protocol";

/** The player's team, and whom it could be formed with on the present map (`App.team`). */
export class TeamManager {
  readonly myTeam = new MyTeamInfo();
  teamList: OpenTeam[] = [];
  playerList: Candidate[] = [];
  /** Whose link in the chat has led the player to a shared map. */
  playId = 0;

  static get instance(): TeamManager {
    return singleton(TeamManager);
  }
}
