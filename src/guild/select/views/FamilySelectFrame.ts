/*
 * Holds two tabs, one to join a guild and one to found one, and gives way to the guild screen once
 * the player belongs to a guild. Every FAMILY_INFO event leads to enter, which does nothing until
 * isJoin is true.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { FamilyCreateView } from "./FamilyCreateView";
import { FamilySelectListView } from "./FamilySelectListView";

/** For a player without a guild: the guilds to join, and the way to found one. */
export class FamilySelectFrame extends TabFrame {
  constructor(id: string) {
    const tabs = [
      { key: 0, label: "family_join", page: () => new FamilySelectListView() },
      { key: 1, label: "family_found", page: () => new FamilyCreateView() },
    ];
    super(id, tabs, { background: sceneryName("guild") });
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FAMILY_INFO], this.enter);
  }

  private enter(): void {
    const { isJoin, familyInfo } = App.family;
    if (!isJoin) return;
    App.ui.close(UIConst.FAMILY_SELECT);
    App.ui.open(UIConst.FAMILY);
    // Where the guild's info bears the player's own name, a tip is all that follows. Otherwise an
    // update is requested as well, and another tip is shown.
    if (familyInfo.name === App.playerVo.name) {
      showTip("family156");
      return;
    }
    FamilyMsgProxy.requestFmUpdateFunny();
    showTip("family157");
  }
}
