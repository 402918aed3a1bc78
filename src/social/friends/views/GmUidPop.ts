/*
 * Takes a player's id and asks for a private chat with that player. A tap on the button checks the
 * id, notes it in App.friend, sends the request and closes the popup. If a check fails, the popup
 * stays open for another try.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, inputBox, primaryButton, textInput } from "@/widgets/theme";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { canTalkTo } from "../openPrivateChat";
import { PrivateChat } from "../protocol";

const gmUidSkin = skin("GmUidPop", () => {
  const input = textInput("gm_chat_uid");
  const confirmBtn = primaryButton("gm_chat_open");
  const frameGroup = popGroup("gm_chat", inputBox(input), footer(confirmBtn));
  return { root: frameGroup, parts: { frameGroup, input, confirmBtn } };
});

/** Lets a game master talk to any player by id. */
export class GmUidPop extends BasePopFrame<PartsOf<typeof gmUidSkin>> {
  constructor() {
    super("GmUidPop", gmUidSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.confirmBtn, this.openWindow);
  }

  /** The window shows once the server has found the player. */
  private openWindow(): void {
    const uid = Number.parseInt(this.parts.input.text, 10);
    // Written this way round to catch NaN too, which "uid <= 0" would let through. An empty text
    // or "abc" gives NaN, while "12ab" gives 12.
    if (!(uid > 0)) {
      showTip("gm_chat_uid");
      return;
    }
    if (!canTalkTo(uid)) return;
    // Set before the message goes out, so it is in place when the answer comes.
    App.friend.jumpChatUid = uid;
    FriendMsgProxy.sendChatMsg(PrivateChat.Open, uid, 0);
    this.__closeBtnHandler();
  }
}
