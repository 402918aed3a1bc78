/*
 * Pops up the players who can be called to a cross-server team for one map. preData has to store
 * the map id before initData runs, which asks the server for candidates. The answer lands in the
 * shared App.team.playerList, and MONSTER_PLAYER_LIST makes updateView rebuild the rows from it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { TeamKind, TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { FallFairyFamilyListItem } from "./FallFairyFamilyListItem";

const callSkin = skin("FallFairyCallPop", () => {
  const people = list({ renderer: FallFairyFamilyListItem, gap: spacing.sm });
  const emptyTip = emptyListTip("team_nobody");
  const frameGroup = popGroup("pboss15", group({ height: 500 }, scroller(FILL, people), emptyTip));
  return { root: frameGroup, parts: { frameGroup, people, emptyTip } };
});

/** Guild mates and others who could come along. */
export class FallFairyCallPop extends BasePopFrame<PartsOf<typeof callSkin>> {
  private mapid = 0;

  constructor() {
    super("FallFairyCallPop", callSkin);
  }

  override preData(mapId: number): void {
    this.mapid = mapId;
  }

  protected override initData(): void {
    // Emptied before the request, so that candidates from an earlier map don't show until the new
    // list is in.
    App.team.playerList = [];
    this.refreshOn([GEvent.MONSTER_PLAYER_LIST], this.updateView);
    TeamMsgProxy.crossServerTeamSend(TeamOp.Candidates, this.mapid);
    this.updateView();
  }

  private updateView(): void {
    const { mapid } = this;
    const { people, emptyTip } = this.parts;
    // Each row gets the map id and the team kind as well, because the row sends its invitation by
    // itself.
    people.items = App.team.playerList.map((info) => ({ info, mapid, type: TeamKind.CrossServer }));
    emptyTip.visible = people.items.length === 0;
  }
}
