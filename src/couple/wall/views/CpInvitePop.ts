/*
 * Lists the open proposals to the player, one SuitorItem for each entry of App.cp.inviteInfo.
 * updateView runs once at the start and again on CP_INVITE_UPDATE, replacing the whole list and
 * showing the tip when nobody is left.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { SuitorItem } from "./SuitorItem";

const HEIGHT = 420;

const inviteSkin = skin("CpInvitePop", () => {
  const suitorList = list({ renderer: SuitorItem, gap: spacing.sm });
  const tipView = emptyListTip("cp_no_suitors");
  const frameGroup = popGroup("cp_suitors", group({ height: HEIGHT }, scroller(FILL, suitorList), tipView));
  return { root: frameGroup, parts: { frameGroup, suitorList, tipView } };
});

/** Those who want to marry the player. */
export class CpInvitePop extends BasePopFrame<PartsOf<typeof inviteSkin>> {
  constructor() {
    super("CpInvitePop", inviteSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.CP_INVITE_UPDATE], this.updateView);
    closeWithMarriage(this);
    this.updateView();
  }

  private updateView(): void {
    // Object.values builds a new array, so sorting in place leaves inviteInfo as it was. The
    // largest t comes first: 10, 30, 20 becomes 30, 20, 10.
    const suitors = Object.values(App.cp.inviteInfo).sort((a, b) => b.t - a.t);
    this.parts.suitorList.items = suitors;
    this.parts.tipView.visible = suitors.length === 0;
  }
}
