/*
 * Shows a fixed number of team places in a row, filled in order from App.team.myTeam. Each
 * MY_TEAM_UPDATE rebuilds the whole row. A tap is decided by the uid at the tapped index: with one
 * it opens that player's info, without one it calls the invite callback.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { list, type PartsOf, row, skin } from "@/engine";
import type { TeamMember } from "@/social/teams/protocol";
import { spacing } from "@/widgets/theme";
import { TeamSlotItem } from "./TeamSlotItem";

const slotsSkin = skin("TeamSlots", () => {
  const members = list({ renderer: TeamSlotItem, horizontal: true, gap: spacing.sm });
  return { root: row({ justify: "center" }, members), parts: { members } };
});

/** Whoever has no team yet waits alone. */
function ownSlot(): Partial<TeamMember> {
  // The current head and frame go under the field names of a TeamMember, so the renderer draws
  // this like a member.
  const { uid, name, sex, currentHead: head, currentFrame: hfrm, svip } = App.playerVo;
  return { uid, name, sex, head, hfrm, svip, cap: App.player.totalCap };
}

/** The places of the player's team. */
export class TeamSlots extends BaseUI<PartsOf<typeof slotsSkin>> {
  constructor(
    private readonly size: number,
    private readonly invite: () => void,
  ) {
    super("TeamSlots", slotsSkin);
  }

  protected override initData(): void {
    const { members } = this.parts;
    this.addEnginEvent(members, "itemTap", (index) => {
      const uid = members.items[index]?.uid;
      if (uid) App.chat.showPlayerInfoByUid(uid);
      else this.invite();
    });
    this.refreshOn([GEvent.MY_TEAM_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { ps } = App.team.myTeam;
    const members = ps.length > 0 ? ps : [ownSlot()];
    // Free places get {} rather than undefined, because the renderer destructures its data. With
    // size 3 and two members, the third place is {}.
    this.parts.members.items = sequence(this.size).map((place) => members[place] ?? {});
  }
}
