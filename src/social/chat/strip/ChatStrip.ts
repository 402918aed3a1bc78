import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { escapeMarkup, FILL, group, type PartsOf, skin } from "@/engine";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { glassPanel, outlinedText, redDot, textSizes } from "@/widgets/theme";
import { ChatType, SpeakerKind } from "../ChatType";
import type { ChatVO } from "../ChatVO";
import { emoticonOf } from "../emoticons";
import { messageText } from "../text/messageText";

const LINES = 2;

const stripSkin = skin("ChatStrip", () => {
  const line = () => outlinedText({ size: textSizes.tiny, textAlign: "left", wordWrap: false, overflow: "ellipsis" });
  const lineTxt = [line(), line()] as const;
  const dot = redDot({ right: -4, top: -4, visible: false });
  const panel = glassPanel({ ...FILL, padding: [6, 10], gap: 4, justify: "center" }, ...lineTxt);
  return { root: group({ touchThrough: false }, panel, dot), parts: { lineTxt, dot } };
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
    const newest = App.chat.filterList(App.chat.newestChatList).slice(-LINES);
    for (const [index, label] of this.parts.lineTxt.entries()) {
      const vo = newest[index];
      label.richText = vo ? lineOf(vo) : index === 0 ? Language.getString("chat_quiet") : "";
    }
  }
}

const SERVER_SPEAKS: readonly number[] = [SpeakerKind.Bulletin, SpeakerKind.RedBagNotice];

function lineOf(vo: ChatVO): string {
  const words = emoticonOf(vo.text)?.name;
  const isServer = vo.uid <= 0 || vo.op === ChatType.CHANNEL_1 || SERVER_SPEAKS.includes(vo.urt);
  const text = words ? `[${words}]` : messageText(vo);
  return isServer
    ? Language.getString("chat_strip_system", text)
    : Language.getString("chat_strip", escapeMarkup(vo.name), text);
}
