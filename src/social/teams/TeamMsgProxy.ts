/*
 * Carries team messages both ways: pushes are stored in `App.team` and then announced by an event,
 * while the static methods send the requests. Views read the stored state when the event arrives,
 * so storing has to come first. Result codes are not stored, they only become tips.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { usable } from "@/core/utils/basics";
import { twoDigits } from "@/core/utils/dateTexts";
import { TeamPush, type TeamRecord, TeamRequest, TeamResult } from "./protocol";

const LAST_RESULT = 16;

type Members = number[] | string | number | null;

export class TeamMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(TeamPush.own, this.onTeam);
    this.listen(TeamPush.teams, (teams) => {
      App.team.teamList = teams;
      DispatcherManager.dispatch(GEvent.MONSTER_TEAM_LIST);
    });
    this.listen(TeamPush.candidates, (players) => {
      App.team.playerList = players;
      DispatcherManager.dispatch(GEvent.MONSTER_PLAYER_LIST);
    });
    this.listen(TeamPush.result, ({ res_state: result }) => {
      // The text keys count from 1: result 0 shows `code01` and 16 shows `code17`. Silent results
      // and those outside 0 to 16 show nothing.
      if (result !== TeamResult.Silent && result >= 0 && result <= LAST_RESULT) showTip(`code${twoDigits(result + 1)}`);
    });
  }

  static monsterTeamSend(op: number, mapId: number, playerId?: number | null, members?: Members, kind?: number): void {
    App.socket.sendArgs(TeamRequest.monster, op, mapId, playerId, members, kind);
  }

  static monsterTeamUpdateSend(op: number, mapId: number): void {
    App.socket.sendArgs(TeamRequest.monsterLists, op, mapId);
  }

  static crossServerTeamSend(
    op: number,
    mapId: number,
    playerId?: number | null,
    members?: Members,
    kind?: number,
  ): void {
    App.socket.sendArgs(TeamRequest.crossServer, op, mapId, playerId, members, kind);
  }

  static crossServerTeamUpdateSend(op: number, mapId: number): void {
    App.socket.sendArgs(TeamRequest.crossServerLists, op, mapId);
  }

  /**
   * The null fills the player's place, so that the team's id arrives as the fourth argument.
   */
  static teamSend(op: number, mapId: number, tid: string): void {
    App.socket.sendArgs(TeamRequest.join, op, mapId, null, tid);
  }

  private onTeam(record: TeamRecord): void {
    const { myTeam } = App.team;
    // Read before the record is taken over, because afterwards the old `tid` is gone. It keeps
    // later pushes about the same team, such as a new member, from opening its screen again.
    const hadNone = !myTeam.tid;
    // A record without a usable `tid` means that the team is gone, so everything is cleared, the
    // captain included.
    if (usable(record.tid)) this.oto(record, myTeam);
    else myTeam.reset();
    if (hadNone) SwitchHelps.teamUpdate(record.type);
    DispatcherManager.dispatch(GEvent.MY_TEAM_UPDATE);
  }
}
