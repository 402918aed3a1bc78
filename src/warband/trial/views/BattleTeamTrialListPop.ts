/*
 * Lists the band's members who can still be called into the trial team. The popup draws at once,
 * asks for the band's fresh data, and draws again whenever the band or the team changes, so a
 * member who joins the team drops out of the list.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { FallFairyFamilyListItem } from "@/pve/fallFairy/views/FallFairyFamilyListItem";
import { TeamKind } from "@/social/teams/protocol";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, spacing } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";

const membersSkin = skin("BattleTeamTrialListPop", () => {
  const members = list({ renderer: FallFairyFamilyListItem, gap: spacing.sm });
  const emptyTip = emptyListTip("band_trial_alone");
  const frameGroup = popGroup(
    "bt74",
    caption("bt73", { textAlign: "center" }),
    group({ height: 340 }, scroller(FILL, members), emptyTip),
  );
  return { root: frameGroup, parts: { frameGroup, members, emptyTip } };
});

/** The other members of the band, to call one along. */
export class BattleTeamTrialListPop extends BasePopFrame<PartsOf<typeof membersSkin>> {
  private mapid = 0;

  constructor() {
    super("BattleTeamTrialListPop", membersSkin);
  }

  /**
   * The map is passed on to every row, so it has to be set before the first drawing.
   */
  override preData(mapId: number): void {
    this.mapid = mapId;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE, GEvent.MY_TEAM_UPDATE], this.updateView);
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Refresh);
    this.updateView();
  }

  private updateView(): void {
    const { mapid } = this;
    const { captainId, members } = App.bt;
    const inTeam = App.team.myTeam.ps.map(({ uid }) => uid);
    // Gives 1 for the captain and 0 for others, so that the difference can be used for sorting.
    const rank = (uid: number) => Number(uid === captainId);
    // Leaves out the player and the team, then puts the captain first and the others by falling
    // `cap`: with 900, 700 and a captain of 500 the order is 500, 900, 700. Since `filter` makes a
    // new array, the sort does not reorder the band's own list.
    const others = members
      .filter(({ uid }) => uid !== App.playerVo.uid && !inTeam.includes(uid))
      .sort((a, b) => rank(b.uid) - rank(a.uid) || b.cap - a.cap);
    this.parts.members.items = others.map((info) => ({ info, mapid, type: TeamKind.WarBandTrial }));
    // The tip also shows when there are members but all of them are in the team.
    this.parts.emptyTip.visible = others.length === 0;
  }
}
