/*
 * Draws one player who can be called to the team, and sends the call. A row shows either the
 * invite button or a label, not both. Who has been invited is kept in App.fallfairy.hasInFaList
 * and not in the row, so the mark survives when the list is rebuilt.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { type Candidate, TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";

const rowSkin = skin("FallFairyFamilyListItem", () => {
  const head = personHead({ size: 60 });
  const nameTxt = bodyText({ bold: true });
  const capTxt = caption();
  const invitedTxt = caption({ visible: false });
  const inviteBtn = smallPrimaryButton("pboss16");
  return {
    root: rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, capTxt), invitedTxt, inviteBtn),
    parts: { head, nameTxt, capTxt, invitedTxt, inviteBtn },
  };
});

export interface Guest {
  info: Candidate;
  mapid: number;
  /** A `TeamKind`. */
  type: number;
}

/** Somebody who can be called to the player's team. */
export class FallFairyFamilyListItem extends BaseItemRenderer<Guest, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.inviteBtn, this.invite);
  }

  protected override dataChanged({ info }: Guest): void {
    const { head, nameTxt, capTxt, invitedTxt, inviteBtn } = this.parts;
    head.player = info;
    nameTxt.text = info.name;
    capTxt.text = powerText(info.cap);
    // Being offline wins over being invited: a player who was called and then went offline reads
    // "Cp98", not "campaign112".
    const isOffline = info.ol === 0;
    invitedTxt.text = Language.getString(isOffline ? "Cp98" : "campaign112");
    invitedTxt.visible = isOffline || App.fallfairy.hasInFaList.includes(info.uid);
    inviteBtn.visible = !invitedTxt.visible;
  }

  private invite(): void {
    if (!this.data) return;
    const { info, mapid, type } = this.data;
    // The uid has to be in the list before the row is redrawn, since dataChanged looks there to
    // hide the button. The other way round the button would stay, and a second tap would send the
    // call again.
    App.fallfairy.hasInFaList.push(info.uid);
    this.dataChanged(this.data);
    TeamMsgProxy.crossServerTeamSend(TeamOp.Call, mapid, info.uid, type);
  }
}
