/*
 * Shows the two newest chat lines on the main screen and opens the chat when tapped. Chat events
 * and the first set-up all lead to showLines, which rebuilds both rows from App.chat, so no copy
 * of the messages is kept here. Each row pairs a label with a hidden picture, and an emoticon
 * message shows the picture after the sender's name in place of words. A red dot follows the state
 * of the chat's hub entry.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { escapeMarkup, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { barMetrics } from "@/mainui/barMetrics";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { glassPanel, outlinedText, redDot, textSizes } from "@/widgets/theme";
import { ChatType, SpeakerKind } from "../ChatType";
import type { ChatVO } from "../ChatVO";
import { getEmoticonPathStr } from "../emoticons";
import { messageText } from "../text/messageText";

const LINES = 2;
const PADDING = 10;
/**
 * The padding is taken off on both sides, so 20 less than the strip's width; longer lines end in
 * an ellipsis.
 */
const TEXT_WIDTH = barMetrics.chatStrip.width - 2 * PADDING;
const EMOTICON_SIZE = 18;

const stripSkin = skin("ChatStrip", () => {
  const style = { size: textSizes.tiny, wordWrap: false, overflow: "ellipsis", maxWidth: TEXT_WIDTH } as const;
  const lineTxt = [outlinedText(style), outlinedText(style)] as const;
  const emoticon = () => image({ width: EMOTICON_SIZE, height: EMOTICON_SIZE, visible: false });
  // There must be as many pictures as labels, since showLines pairs them by index.
  const emoticons = [emoticon(), emoticon()] as const;
  const inLine = { justify: "start", gap: 2 } as const;
  const lines = [row(inLine, lineTxt[0], emoticons[0]), row(inLine, lineTxt[1], emoticons[1])];
  const dot = redDot({ right: -4, top: -4, visible: false });
  const panel = glassPanel({ ...FILL, padding: [6, PADDING], gap: 4, justify: "center" }, ...lines);
  return { root: group({ touchThrough: false }, panel, dot), parts: { lineTxt, emoticons, dot } };
});

/** The latest lines on the main screen, and the way into the chat. */
export class ChatStrip extends BaseUI<PartsOf<typeof stripSkin>> {
  constructor() {
    super("ChatStrip", stripSkin);
  }

  protected override initData(): void {
    this.onTap(this, () => SwitchHelps.openChat());
    const events = [
      GEvent.CHAT_UPDATE,
      GEvent.CHAT_RESTORED,
      GEvent.CHAT_FILTER_CHANGE,
      GEvent.DELETE_CHAT_INFO,
    ] as const;
    this.refreshOn(events, this.showLines);
    const { check, events: changes } = hubRedDot(UIConst.CHAT);
    bindRedPoint(this.parts.dot, check, changes);
    this.showLines();
  }

  private showLines(): void {
    // Filtering comes before the cut. The other way round, filtered lines among the last two would
    // leave rows empty although older lines could fill them.
    const newest = App.chat.filterList(App.chat.newestChatList).slice(-LINES);
    const { lineTxt, emoticons } = this.parts;
    for (const [index, label] of lineTxt.entries()) {
      // With a single message, index 1 finds nothing, so its label is emptied and its picture
      // hidden.
      const vo = newest[index];
      const picture = vo && getEmoticonPathStr(vo);
      emoticons[index]?.set({ visible: Boolean(picture), source: picture });
      // Only the first row says that the chat is quiet, and only when no message is left after
      // filtering.
      label.richText = vo ? lineOf(vo) : index === 0 ? Language.getString("chat_quiet") : "";
    }
  }
}

const SERVER_SPEAKS: readonly number[] = [SpeakerKind.Bulletin, SpeakerKind.RedBagNotice];

/**
 * The sender's name is escaped because it goes into markup. An emoticon message passes an empty
 * text, as its picture stands beside the label.
 */
function lineOf(vo: ChatVO): string {
  // Any one of the three signs is enough: no positive uid, the system channel, or a kind of
  // speaker listed above.
  const isServer = vo.uid <= 0 || vo.op === ChatType.CHANNEL_1 || SERVER_SPEAKS.includes(vo.urt);
  const text = getEmoticonPathStr(vo) ? "" : messageText(vo);
  return isServer
    ? Language.getString("chat_strip_system", text)
    : Language.getString("chat_strip", escapeMarkup(vo.name), text);
}
