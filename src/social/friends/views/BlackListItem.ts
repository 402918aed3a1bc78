import { Language } from "@/core/text/Language";
import { ChatMsgProxy } from "../../chat/ChatMsgProxy";
import { PersonItem } from "./PersonItem";

/** Somebody whom the player has blocked. */
export class BlackListItem extends PersonItem {
  protected override initView(): void {
    super.initView();
    this.parts.addBtn.set({ visible: true, label: Language.getString("chat28") });
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.addBtn, () => this.data && ChatMsgProxy.sendRemoveBlackList(this.data.uid));
  }
}
