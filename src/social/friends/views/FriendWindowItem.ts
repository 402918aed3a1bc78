/*
 * Draws one conversation in the strip: head, name, a dot while it is unread, and a close button.
 * The skin's selected state handles what selection changes, and dataChanged handles what depends
 * on the conversation. Closing only sends a message with the uid; the row does not remove itself.
 */
import { GEvent } from "@/core/events/GEvent";
import { alter, escapeMarkup, FILL, group, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, closeButton, colors, ONE_LINE, redDot, rowPlate } from "@/widgets/theme";
import type { FriendWindow } from "../FriendManager";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { spouse } from "../order";
import { PrivateChat } from "../protocol";

const SIZE = { width: 84, height: 92 };
const HEAD = 58;
const CLOSE_SCALE = 0.4;

const windowItemSkin = skin("FriendWindowItem", () => {
  const head = headView({ size: HEAD, horizontalCenter: 0, top: 6 });
  const nameTxt = caption({ ...ONE_LINE, left: 2, right: 2, bottom: 2 });
  const dot = redDot({ right: 4, top: 2 });
  const closeBtn = closeButton({ right: 0, top: 0, scaleX: CLOSE_SCALE, scaleY: CLOSE_SCALE });
  // The button has a wrapper because two conditions govern it. The selected state shows the
  // wrapper and dataChanged shows the button, and both must be visible. On a single part, one
  // would overwrite the other.
  const closing = group({ ...FILL, visible: false }, closeBtn);
  const mark = rowPlate({ ...FILL, visible: false });
  return {
    root: group({ ...SIZE, touchThrough: false }, mark, head, nameTxt, dot, closing),
    parts: { head, nameTxt, dot, closeBtn },
    states: {
      selected: [
        alter(mark, { visible: true }),
        alter(closing, { visible: true }),
        alter(nameTxt, { textColor: colors.textGold }),
      ],
    },
  };
});

/** A conversation in the strip of the private chat. The selected one can be closed, unless it is the spouse's. */
export class FriendWindowItem extends BaseItemRenderer<FriendWindow, PartsOf<typeof windowItemSkin>> {
  constructor() {
    super(windowItemSkin);
  }

  protected override initEvent(): void {
    this.onDecision(this.parts.closeBtn, ({ uid }) => FriendMsgProxy.sendChatMsg(PrivateChat.Close, uid));
    this.refreshOn([GEvent.UPDATE_CHATFRIEND_READ_RP]);
  }

  protected override dataChanged({ uid, cvo, read }: FriendWindow): void {
    const { head, nameTxt, dot, closeBtn } = this.parts;
    head.player = cvo;
    // The name is set as rich text, so it is escaped to keep signs in it from being read as
    // markup.
    nameTxt.richText = escapeMarkup(cvo.name);
    dot.visible = !read;
    // Without a spouse the right side is undefined, which equals no uid, so the button is left
    // visible.
    closeBtn.visible = uid !== spouse()?.uid;
  }
}
