/*
 * Shows a popup for a player without a team, with one button that opens the player list and one
 * that opens the team list. The skin builds the widgets and hands the named parts to the class,
 * which wires them in initEvent. Either button closes this frame before the next popup opens.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton, secondaryButton } from "@/widgets/theme";

const noTeamSkin = skin("MonsterNoTeamView", () => {
  const inviteBtn = secondaryButton("monster_camp_invite");
  const findBtn = primaryButton("monster_camp_find");
  const descTxt = bodyText("monster_camp_alone", { textAlign: "center" });
  const frameGroup = popGroup("pboss21", descTxt, footer(inviteBtn, findBtn));
  return { root: frameGroup, parts: { frameGroup, inviteBtn, findBtn } };
});

/** The two ways to a team in a monster camp. It gives way to the team. */
export class MonsterNoTeamView extends BasePopFrame<PartsOf<typeof noTeamSkin>> {
  constructor() {
    super("MonsterNoTeamView", noTeamSkin);
  }

  protected override initEvent(): void {
    const { inviteBtn, findBtn } = this.parts;
    this.onTap(inviteBtn, () => this.leaveFor("MPlayerListView"));
    this.onTap(findBtn, () => this.leaveFor("MTeamListView"));
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    // A team update can also arrive without a team; a missing or zero tid leaves the frame open.
    this.addGevent(GEvent.MY_TEAM_UPDATE, () => {
      if (App.team.myTeam.tid) this.dispose();
    });
  }

  private leaveFor(popup: "MPlayerListView" | "MTeamListView"): void {
    this.dispose();
    void App.ui.showPopup(popup);
  }
}
