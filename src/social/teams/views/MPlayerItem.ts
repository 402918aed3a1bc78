/*
 * Draws one row of the list of candidates and sends the invitation when its button is used.
 * `dataChanged` fills the parts that the skin hands out, and `invite` chooses the request by
 * whether the player already has a team.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { type Candidate, TeamOp } from "../protocol";
import { TeamMsgProxy } from "../TeamMsgProxy";

const playerItemSkin = skin("MPlayerItem", () => {
  const head = personHead({ size: 60 });
  const nameTxt = bodyText({ bold: true });
  const capTxt = caption();
  const inviteBtn = smallPrimaryButton("pboss16");
  const root = rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, capTxt), inviteBtn);
  return { root, parts: { head, nameTxt, capTxt, inviteBtn } };
});

export class MPlayerItem extends BaseItemRenderer<Candidate, PartsOf<typeof playerItemSkin>> {
  constructor() {
    super(playerItemSkin);
  }

  protected override initEvent(): void {
    this.onDecision(this.parts.inviteBtn, ({ uid }) => invite(uid));
  }

  protected override dataChanged(player: Candidate): void {
    const { head, nameTxt, capTxt } = this.parts;
    head.player = player;
    // Set as plain text, so that markup characters in a player's name are shown and not
    // interpreted.
    nameTxt.text = player.name;
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(player.cap));
  }
}

/** The first invitation founds a team. */
function invite(uid: number): void {
  const { mapId } = App.scene;
  // With a team only the invited player's id is sent. Without one, `Form` leaves the player's
  // place null and lists both members: player 1 inviting 7 sends [1, 7].
  if (App.team.myTeam.tid) TeamMsgProxy.monsterTeamSend(TeamOp.Invite, mapId, uid);
  else TeamMsgProxy.monsterTeamSend(TeamOp.Form, mapId, null, [App.playerVo.uid, uid]);
}
