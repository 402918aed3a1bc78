/*
 * Lists the teams that have invited the player, with a button to refuse and one to accept. Both
 * buttons take the invitation out through App.fallfairy.delTeamInfo, and the popup reads the
 * remaining ones again whenever one of its events fires. With none left it disposes of itself.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton, smallQuietButton, spacing } from "@/widgets/theme";
import type { Invitation } from "../FallFairyManager";
import { difficultyOf } from "../rules";

const rowSkin = skin("FallFairyInviteItem", () => {
  const nameTxt = bodyText({ bold: true });
  const campTxt = caption();
  const refuseBtn = smallQuietButton("family_refuse");
  const acceptBtn = smallPrimaryButton("family_accept");
  return {
    root: rowPlate(column({ flex: 1, gap: spacing.xs }, nameTxt, campTxt), refuseBtn, acceptBtn),
    parts: { nameTxt, campTxt, refuseBtn, acceptBtn },
  };
});

class FallFairyInviteItem extends BaseItemRenderer<Invitation, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onDecision(this.parts.acceptBtn, this.accept);
    // Refusing only drops the invitation by its tid; this handler sends no message of its own.
    this.onDecision(this.parts.refuseBtn, ({ tid }) => App.fallfairy.delTeamInfo(tid));
  }

  protected override dataChanged({ name, mapid }: Invitation): void {
    const { nameTxt, campTxt } = this.parts;
    // The camp may be unknown for this map id. The caption is then left blank, while the row can
    // still be accepted or refused.
    const camp = App.campaign.getCampById(mapid);
    nameTxt.text = name;
    campTxt.text = camp ? `${camp.name} · ${Language.getString(`fallf08_${difficultyOf(camp)}`)}` : "";
  }

  private accept({ tid, mapid }: Invitation): void {
    // Both refusals return before delTeamInfo, so an invitation that can't be accepted right now
    // stays in the list for another try, for instance after the player has left the present team.
    if (!App.scene.isCanSwitc()) return;
    if (App.team.myTeam.tid) {
      showTip("code05");
      return;
    }
    TeamMsgProxy.teamSend(TeamOp.Join, mapid, tid);
    // Taken out as soon as the request is sent, without waiting for the answer to it.
    App.fallfairy.delTeamInfo(tid);
  }
}

const inviteSkin = skin("FallFairyInvitePop", () => {
  const teams = list({ renderer: FallFairyInviteItem, gap: spacing.xs });
  const frameGroup = popGroup("fallf_invitations", { height: 420 }, scroller(teams).set({ flex: 1 }));
  return { root: frameGroup, parts: { frameGroup, teams } };
});

/** The teams that call the player to a dungeon. It closes with the last of them. */
export class FallFairyInvitePop extends BasePopFrame<PartsOf<typeof inviteSkin>> {
  constructor() {
    super("FallFairyInvitePop", inviteSkin);
  }

  protected override initData(): void {
    // The heartbeat makes the popup read the invitations again even when neither of the other two
    // events fires.
    this.refreshOn([GEvent.REFRESH_TEAM_LIST, GEvent.FALL_FAIRY_INVITE, QVEvent.HEARTBEAT], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const invitations = App.fallfairy.invitations();
    const { teams } = this.parts;
    if (invitations.length !== teams.items.length) teams.items = invitations;
    // This also runs from initData, so a popup that opens without any invitation closes at once.
    if (invitations.length === 0) this.dispose();
  }
}
