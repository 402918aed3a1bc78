/*
 * Lists the player's friends, each with a button that proposes to them with the gift chosen in the
 * picker above. updateView turns every friend into a Choice, which adds the asked flag and a
 * propose callback, and FriendToAsk draws it and calls back on a tap. The popup's propose then
 * checks the cost and sends the invite. The list is rebuilt when the friend list changes or
 * CP_PROPOSED arrives, which is how a button turns to its asked state.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { byPresence } from "@/social/friends/order";
import type { FriendEntry } from "@/social/friends/protocol";
import { PersonItem } from "@/social/friends/views/PersonItem";
import { popGroup } from "@/widgets/frame/PopGroup";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import { giftPicker } from "./GiftPicker";

const LIST_HEIGHT = 300;

interface Choice extends FriendEntry {
  isCourted: boolean;
  propose(): void;
}

class FriendToAsk extends PersonItem<Choice> {
  protected override initView(): void {
    super.initView();
    this.parts.titleGroup.visible = false;
    this.parts.addBtn.visible = true;
  }

  protected override initEvent(): void {
    super.initEvent();
    // Looks up the data at the tap, so the button acts for the friend the row shows at that
    // moment, and does nothing while the row has none.
    this.onTap(this.parts.addBtn, () => this.data?.propose());
  }

  protected override dataChanged(friend: Choice): void {
    super.dataChanged(friend);
    const { titleGroup, addBtn } = this.parts;
    // Set again after the base class has drawn the friend, so that this row's choice has the last
    // word on each change of data.
    titleGroup.visible = false;
    addBtn.set({ enabled: !friend.isCourted, label: Language.getString(friend.isCourted ? "cp_asked" : "cp_ask") });
  }
}

const friendPopSkin = skin("CpFriendPop", () => {
  const picker = giftPicker();
  const friendList = list({ renderer: FriendToAsk, gap: spacing.xs });
  const tipView = emptyListTip("cp_no_friends");
  const frameGroup = popGroup(
    "cp_invite_friend",
    picker,
    group({ height: LIST_HEIGHT }, scroller(FILL, friendList), tipView),
  );
  return { root: frameGroup, parts: { frameGroup, picker, friendList, tipView } };
});

/** Proposes to a friend, with a gift of the player's own. */
export class CpFriendPop extends BasePopFrame<PartsOf<typeof friendPopSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("CpFriendPop", friendPopSkin);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.tipView, "link", () => {
      this.dispose();
      SwitchHelps.openFriendFrame();
    });
    this.refreshOn([GEvent.FRIEND_LIST, GEvent.CP_PROPOSED], this.updateView);
    // A friend has said yes: the wedding plays on the page behind.
    closeWithMarriage(this);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const friends = byPresence(App.friend.friendListInfo.friendlist);
    this.parts.friendList.items = friends.map((friend) => ({
      ...friend,
      isCourted: App.cp.hasCourted(friend.uid),
      propose: () => this.propose(friend.uid),
    }));
    this.parts.tipView.visible = friends.length === 0;
  }

  private propose(uid: number): void {
    const { picker } = this.parts;
    // The cost comes first, so a failed check does not use up the tap guard. The gift kind is read
    // here, which makes a change in the picker count for rows already drawn.
    if (picker.parts.cost.check() && this.guard.accept()) CpWallMsgProxy.sendInvite(uid, picker.kind);
  }
}
