import { FriendMsgProxy } from "../FriendMsgProxy";
import { FriendList } from "../protocol";
import { PersonItem } from "./PersonItem";

/** Somebody who has the player on their list. */
export class AttentionItem extends PersonItem {
  protected override initView(): void {
    super.initView();
    this.parts.addBtn.visible = true;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.addBtn, () => this.data && FriendMsgProxy.addFriend(FriendList.Attention, this.data.uid));
  }
}
