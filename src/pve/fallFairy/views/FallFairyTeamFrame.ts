import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FallFairyTeamView } from "./FallFairyTeamView";

/** Whoever closes the screen of a dungeon's team leaves the team, unless it goes in. */
export function giveUpTeam(): void {
  const { myTeam } = App.team;
  if (App.fallfairy.isEnter) return;
  if (myTeam.tid) TeamMsgProxy.crossServerTeamSend(TeamOp.Leave, myTeam.sceneid ?? 0);
  myTeam.reset();
  App.fallfairy.forgetTeam();
}

/** The team that gathers for the fall-fairy dungeon. */
export class FallFairyTeamFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: () => App.fallfairy.getCurrCount() > 0, events: [GEvent.FALLFAIRY_INFO] };
    super(id, [{ key: 0, label: "fallf_team", page: () => new FallFairyTeamView(), redDot }], {
      background: sceneryName("fall_fairy"),
    });
    this.own(giveUpTeam);
  }
}
