/*
 * Lists the floors where the player's guild digs and lets a member call the others to the mine.
 * Opening it asks the server for the list and draws what `App.mine` already holds; the answer
 * redraws it through `MINE_LIST_UPDATE`. Choosing a floor in a row closes the pop-up by way of
 * `MINE_SELECT_AREA`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { callGuild } from "@/guild/model/callGuild";
import { isMember } from "@/guild/model/isMember";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, hint, primaryButton, spacing } from "@/widgets/theme";
import { MineMsgProxy } from "../MineMsgProxy";
import { CALL_TO_MINE, MineOption } from "../protocol";
import { MineListItem } from "./MineListItem";

const CALL_PAUSE_MS = 5000;

const listSkin = skin("MineListPop", () => {
  const floorList = list({ renderer: MineListItem, gap: spacing.xs });
  const inviteBtn = primaryButton("campaign30");
  const frameGroup = popGroup(
    "mine4",
    hint("mine_fellows", { textAlign: "center" }),
    scroller({ height: 520 }, floorList),
    footer(inviteBtn),
  );
  return { root: frameGroup, parts: { frameGroup, floorList, inviteBtn } };
});

/** Where the guild digs, and the way to call it together. */
export class MineListPop extends BasePopFrame<PartsOf<typeof listSkin>> {
  constructor() {
    super("MineListPop", listSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.inviteBtn, this.__inviteHandler);
    this.addGevent(GEvent.MINE_LIST_UPDATE, this.updateView);
    this.addGevent(GEvent.MINE_SELECT_AREA, () => this.dispose());
    MineMsgProxy.sendMineOption(MineOption.List);
    this.updateView();
  }

  private updateView(): void {
    this.parts.floorList.items = Object.values(App.mine.mineList);
  }

  private __inviteHandler(): void {
    const { mine } = App;
    if (!isMember()) return;
    // The time of the last call lives in `App.mine`, so reopening the pop-up does not shorten the
    // pause. After a call at 20000, a tap at 23000 is refused and one at 25000 goes through.
    if (GApp.timer - mine.invite_time < CALL_PAUSE_MS) {
      showTip("familyboss61");
    } else if (callGuild(CALL_TO_MINE, Language.getString("mine_call"))) {
      // Noted only when `callGuild` reports success, so a call that failed can be tried again at
      // once.
      mine.invite_time = GApp.timer;
      showTip("familyboss60");
      this.dispose();
    }
  }
}
