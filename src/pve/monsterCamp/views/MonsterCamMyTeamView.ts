/*
 * Shows the player's team in a monster camp, with free places, and the bonus that the team brings.
 * A tap on leaving just sends the request; the popup reacts when the team update arrives. If a
 * team remains, the rows, bonus and invite button are refreshed, otherwise the popup gives way to
 * the one for players without a team. Leaving the scene closes it too.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, list, type PartsOf, skin } from "@/engine";
import { MOST_MEMBERS, type TeamMember, TeamOp } from "@/social/teams/protocol";
import { TeamMsgProxy } from "@/social/teams/TeamMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, footer, rowPlate, secondaryButton, spacing } from "@/widgets/theme";
import { teamBonus } from "../protocol";

const memberSkin = skin("MonsterMyTeamItem", () => {
  const head = headView({ size: 60 });
  const nameTxt = bodyText({ bold: true });
  const capTxt = caption();
  return {
    root: rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, capTxt)),
    parts: { head, nameTxt, capTxt },
  };
});

/** A member of the team, or a place that is still free. */
class MonsterMyTeamItem extends BaseItemRenderer<Partial<TeamMember>, PartsOf<typeof memberSkin>> {
  constructor() {
    super(memberSkin);
  }

  /**
   * A row without `uid` is a free place. It gets an empty portrait and an empty power text, so
   * that nothing of a former member stays when the row is reused.
   */
  protected override dataChanged({ uid, name = "", cap = 0, ...portrait }: Partial<TeamMember>): void {
    const { head, nameTxt, capTxt } = this.parts;
    // `portrait` is whatever remains of the member once `uid`, `name` and `cap` are taken out.
    head.player = uid ? portrait : {};
    nameTxt.text = uid ? name : Language.getString("monster_camp_vacant");
    capTxt.richText = uid ? Language.getString("public018", StringUtil.formatNumber_4(cap)) : "";
  }
}

const myTeamSkin = skin("MonsterCamMyTeamView", () => {
  const memberList = list({ renderer: MonsterMyTeamItem, gap: spacing.sm });
  const descTxt = bodyText({ textAlign: "center" });
  const inviteBtn = secondaryButton("monster_camp_invite");
  const leaveBtn = secondaryButton("monster_camp_leave");
  const frameGroup = popGroup("pboss21", descTxt, memberList, footer(leaveBtn, inviteBtn));
  return { root: frameGroup, parts: { frameGroup, memberList, descTxt, inviteBtn, leaveBtn } };
});

/** The player's team in a monster camp, and what it adds to the spoils. */
export class MonsterCamMyTeamView extends BasePopFrame<PartsOf<typeof myTeamSkin>> {
  constructor() {
    super("MonsterCamMyTeamView", myTeamSkin);
  }

  protected override initEvent(): void {
    const { inviteBtn, leaveBtn } = this.parts;
    this.addGevent(GEvent.MY_TEAM_UPDATE, this.__teamUpdateHandler);
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    this.onTap(inviteBtn, () => void App.ui.showPopup("MPlayerListView"));
    // Sends the current map's id along with the request. The popup stays open until
    // `MY_TEAM_UPDATE` shows that the team is gone.
    this.onTap(leaveBtn, () => TeamMsgProxy.monsterTeamSend(TeamOp.Leave, App.scene.mapId));
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { ps, psnum, familynum } = App.team.myTeam;
    // With no members there is nothing to list, and the view keeps what it showed before.
    if (psnum === 0) return;
    const { memberList, descTxt, inviteBtn } = this.parts;
    // Pads the list to `MOST_MEMBERS` rows; a place beyond the members becomes an empty object,
    // which the renderer shows as vacant.
    memberList.items = Array.from({ length: MOST_MEMBERS }, (_, place) => ps[place] ?? {});
    // Guild mates are counted among the members and once more on their own: 3 members with 2 guild
    // mates give 5 * (3 + 2) = 25 percent.
    descTxt.richText = Language.getString("campaign42", teamBonus(psnum, familynum));
    inviteBtn.visible = psnum < MOST_MEMBERS;
  }

  private __teamUpdateHandler(): void {
    // Without a `tid` the player has no team any more, the same test by which `showTeam` picks its
    // popup.
    if (App.team.myTeam.tid) {
      this.updateView();
      return;
    }
    this.dispose();
    void App.ui.showPopup("MonsterNoTeamView");
  }
}
