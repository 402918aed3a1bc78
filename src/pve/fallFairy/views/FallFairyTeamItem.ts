/*
 * Draws one team that is gathering, with its member count and either a join button or a label that
 * it is full. A tap sends the request to join and changes nothing in the row itself; the row waits
 * for new data.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { MOST_MEMBERS, type OpenTeam, TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";

const teamSkin = skin("FallFairyTeamItem", () => {
  const head = headView({ size: 60 });
  const nameTxt = bodyText({ bold: true });
  const countTxt = caption();
  const fullTxt = caption("campaign103", { visible: false });
  const joinBtn = smallPrimaryButton("campaign110");
  return {
    root: rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, countTxt), fullTxt, joinBtn),
    parts: { head, nameTxt, countTxt, fullTxt, joinBtn },
  };
});

/**
 * The map id travels with the team, because the request to join needs both it and the tid.
 */
export interface TeamChoice {
  info: OpenTeam;
  mapid: number;
}

/** A team that the player can join. */
export class FallFairyTeamItem extends BaseItemRenderer<TeamChoice, PartsOf<typeof teamSkin>> {
  constructor() {
    super(teamSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.joinBtn, this.join);
  }

  protected override dataChanged({ info }: TeamChoice): void {
    const { head, nameTxt, countTxt, fullTxt, joinBtn } = this.parts;
    head.player = info;
    nameTxt.text = info.name;
    countTxt.text = Language.getString("family10", info.count, MOST_MEMBERS);
    // A count equal to MOST_MEMBERS is already full; with one member fewer the button still shows.
    fullTxt.visible = info.count >= MOST_MEMBERS;
    joinBtn.visible = !fullTxt.visible;
  }

  /** The list closes once the player is in a team: the last place may just have gone to another. */
  private join(): void {
    // The count is checked again at the moment of the tap, and a player who already has a tid
    // sends nothing, so taps after a successful join have no effect.
    if (!this.data || this.data.info.count >= MOST_MEMBERS || App.team.myTeam.tid) return;
    TeamMsgProxy.teamSend(TeamOp.Join, this.data.mapid, this.data.info.tid);
  }
}
