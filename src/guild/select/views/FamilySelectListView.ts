/*
 * Asks for the list of guilds and shows them by standing, or a tip if there are none. Both the
 * list event and the guild info event lead to updateView, which reads everything anew from
 * App.family.familyInfo.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { hint, page, spacing } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { GuildOp } from "../../model/protocol";
import { byStanding } from "../order";
import { FamilySelectItem } from "./FamilySelectItem";

/** The number of this list among the screens that tasks lead to. */
const GUILD_LIST = 1;

const selectListSkin = skin("FamilySelectListView", () => {
  const guildList = list({ renderer: FamilySelectItem, gap: spacing.sm });
  // The scroller and the tip share one group, and updateView shows just one of them.
  const guildScroller = scroller(FILL, guildList);
  const tipView = emptyListTip("familySele16", { visible: false });
  return {
    root: page(hint("family_join_hint"), group({ flex: 1 }, guildScroller, tipView)),
    parts: { guildList, guildScroller, tipView },
  };
});

/** The guilds that the player can apply to. */
export class FamilySelectListView extends BaseUI<PartsOf<typeof selectListSkin>> {
  constructor() {
    super("FamilySelectListView", selectListSkin);
  }

  protected override initData(): void {
    FamilyMsgProxy.sendFamily(GuildOp.List);
    this.refreshOn([GEvent.FAMILY_LIST, GEvent.FAMILY_INFO], this.updateView);
    // Shows at once what is already known; the events bring the rest.
    this.updateView();
  }

  private updateView(): void {
    const { guildList, guildScroller, tipView } = this.parts;
    // The list may still be missing, which counts as empty. toSorted returns a new array, so the
    // one in familyInfo keeps its order.
    const guilds = (App.family.familyInfo.fl ?? []).toSorted(byStanding);
    guildList.items = guilds;
    guildScroller.visible = guilds.length > 0;
    tipView.visible = guilds.length === 0;
    // Sent at every update, even for an empty list, and not just when the page opens.
    DispatcherManager.dispatch(GEvent.TASK_OPEN_FRAME, GUILD_LIST);
  }
}
