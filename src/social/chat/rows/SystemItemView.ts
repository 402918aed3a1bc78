/*
 * Draws a chat row for a line of the system, with a fixed head, a bubble and text that may hold
 * links. The unchanging parts and the link listener are set up in initData, while dataChanged only
 * swaps the text. A tapped link comes back as a short word, which the handler matches against the
 * record that the row holds at that moment.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Sex } from "@/core/utils/StringConst";
import { group, type PartsOf, skin } from "@/engine";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, ONE_LINE } from "@/widgets/theme";
import { SpeakerKind } from "../ChatType";
import type { ChatVO } from "../ChatVO";
import { showNewsGoods } from "../chatLinks";
import { BUBBLE, FROM_SIDE, ROW, TEXT_WIDTH } from "./ChatItemView.skin";

const TEXT_SIZE = 18;

const systemItemSkin = skin("SystemItemViewSkin", () => {
  const head = headView({ left: FROM_SIDE.head, top: 14 });
  const bubble = chatFrame({ left: FROM_SIDE.bubble, top: 26 });
  const text = bodyText({ left: FROM_SIDE.text, top: 26, width: TEXT_WIDTH.usual, height: BUBBLE.height });
  const nameTxt = caption("chat_system", { ...ONE_LINE, left: FROM_SIDE.name, top: 0, textColor: colors.redLight });
  text.verticalAlign = "middle";
  return { root: group({ width: ROW.width, height: 116 }, bubble, head, nameTxt, text), parts: { head, bubble, text } };
});

/** A line that the server has worded. */
export class SystemItemView extends BaseItemRenderer<ChatVO, PartsOf<typeof systemItemSkin>> {
  constructor() {
    super(systemItemSkin);
  }

  protected override initData(): void {
    this.parts.head.setData(Sex.GIRL);
    this.parts.bubble.setData(1, BUBBLE.width, BUBBLE.height);
    this.parts.text.on("link", this.__linkHandler, this);
  }

  protected override dataChanged(vo: ChatVO): void {
    // The size passed here is the row's own, larger than the default LINE_SIZE of 16 in lineText.
    this.parts.text.richText = App.chat.getFormatBulletinString(vo, TEXT_SIZE);
  }

  private __linkHandler(link: string): void {
    const { data: vo } = this;
    // The record is read at the time of the tap, not captured in initData, so a row that has been
    // given other data acts on the new line.
    if (!vo) return;
    if (link === "name") openSender(vo);
    else if (link === "goods1") showNewsGoods(vo.gid);
    else if (link === "goods2") showNewsGoods(vo.gid1);
  }
}

/**
 * The sender's uid is looked up only for other kinds of speaker; for a robot or a bulletin a
 * notice appears instead.
 */
function openSender({ uid, urt }: ChatVO): void {
  if (urt === SpeakerKind.Robot || urt === SpeakerKind.Bulletin) showTip("chat123");
  else App.chat.showPlayerInfoByUid(uid);
}
