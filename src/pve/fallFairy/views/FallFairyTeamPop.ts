/*
 * Lists the teams that gather for one map and lets the player found a new one. preData stores the
 * map id that every message of the popup carries. initData opens the list on the server and asks
 * for the teams, MONSTER_TEAM_LIST redraws the rows from App.team.teamList, and removeEvent closes
 * the list again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { ListOp, TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, primaryButton, spacing } from "@/widgets/theme";
import { FallFairyMsgProxy } from "../FallFairyMsgProxy";
import { FallFairyOp } from "../protocol";
import { FallFairyTeamItem } from "./FallFairyTeamItem";

const teamsSkin = skin("FallFairyTeamPop", () => {
  const teams = list({ renderer: FallFairyTeamItem, gap: spacing.sm });
  const emptyTip = emptyListTip("team_none");
  const createBtn = primaryButton("fallf_create");
  const frameGroup = popGroup("pboss17", group({ height: 420 }, scroller(FILL, teams), emptyTip), footer(createBtn));
  return { root: frameGroup, parts: { frameGroup, teams, emptyTip, createBtn } };
});

/** The teams that gather for a difficulty. The player joins one, or founds another. */
export class FallFairyTeamPop extends BasePopFrame<PartsOf<typeof teamsSkin>> {
  private mapId = 0;

  constructor() {
    super("FallFairyTeamPop", teamsSkin);
  }

  override preData(mapId: number): void {
    this.mapId = mapId;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.createBtn, () => FallFairyMsgProxy.fallFairySend(FallFairyOp.Form, this.mapId));
    this.refreshOn([GEvent.MONSTER_TEAM_LIST], this.updateView);
    // Joining and founding both end here: the popup goes once the player has a tid. An update
    // without one leaves it open.
    this.addGevent(GEvent.MY_TEAM_UPDATE, () => App.team.myTeam.tid && this.dispose());
  }

  protected override initData(): void {
    // Cleared first, so that teams of a difficulty looked at earlier don't show; until the answer
    // comes, the empty tip is visible.
    App.team.teamList = [];
    this.askPerLink(() => {
      TeamMsgProxy.crossServerTeamUpdateSend(ListOp.Open, this.mapId);
      TeamMsgProxy.crossServerTeamSend(TeamOp.Teams, this.mapId);
    });
    this.updateView();
  }

  protected override removeEvent(): void {
    // The counterpart of ListOp.Open in initData. The map id must still be the one that the list
    // was opened with.
    TeamMsgProxy.crossServerTeamUpdateSend(ListOp.Close, this.mapId);
  }

  private updateView(): void {
    const { teams, emptyTip } = this.parts;
    teams.items = App.team.teamList.map((info) => ({ info, mapid: this.mapId }));
    emptyTip.visible = teams.items.length === 0;
  }
}
