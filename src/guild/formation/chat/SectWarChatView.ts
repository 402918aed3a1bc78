/*
 * Shows the talk of the map in a panel that opens and closes, and sends what the player writes.
 * The lines and the picked emoticons live in `App.sectwarchat`: a tap changes them there, the
 * manager dispatches an event, and the view draws them anew from its lists. Sending goes one of
 * two ways, picked emoticons before typed words, both past a check of `App.chat.gate`. When the
 * view goes, it takes the drifting lines with it and empties the manager.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { BETWEEN_EMOTICONS, type GuildWarLine } from "@/social/barrage/guildWarLines";
import { SWarBarrageView } from "@/social/barrage/views/barrageViews";
import { ChatType } from "@/social/chat/ChatType";
import { allEmoticons, canSendEmoticon } from "@/social/chat/emoticons";
import { MAX_LINE_LENGTH } from "@/social/chat/rules";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, glassPanel, inputBox, smallButton, smallPrimaryButton, spacing, textInput } from "@/widgets/theme";
import { SectWarEmoticonBItem, SectWarEmoticonSItem, SectWarEmoticonSSItem } from "./emoticonCells";

const WIDTH = 300;

/**
 * The text stays in use for a line of emoticons as well, since it carries the name; the pictures
 * follow below it.
 */
const lineSkin = skin("SectWarChatItem", () => {
  const textLab = caption({ wordWrap: true });
  const emoticonList = list({ renderer: SectWarEmoticonSSItem, horizontal: true, gap: 2 });
  return { root: column({ gap: 0 }, textLab, emoticonList), parts: { textLab, emoticonList } };
});

/** A line that was said on the map. */
class SectWarChatItem extends BaseItemRenderer<GuildWarLine, PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  /**
   * A line holds either words or emoticons. For emoticons, `text` is a row of numbers joined by
   * `BETWEEN_EMOTICONS`, so it is split and read back into numbers for the cells.
   */
  protected override dataChanged({ name, text, emoticon = false }: GuildWarLine): void {
    const { textLab, emoticonList } = this.parts;
    // Name and words go into rich text, so both are escaped; otherwise a sign of markup typed by a
    // player would be read as formatting.
    textLab.richText = Language.getString("familywar34_1", escapeMarkup(name), emoticon ? "" : escapeMarkup(text));
    // Set for both kinds of line, so that an item that is given words after emoticons keeps no
    // pictures of the former line.
    emoticonList.items = emoticon ? text.split(BETWEEN_EMOTICONS).map(Number) : [];
    emoticonList.visible = emoticon;
  }
}

const chatSkin = skin("SectWarChatView", () => {
  const lines = list({ renderer: SectWarChatItem, gap: 2 });
  const viewport = scroller({ height: 120 }, lines);
  const picker = tileList({ renderer: SectWarEmoticonBItem, columns: 4, gap: 2, lineGap: 2 });
  const pickerGroup = scroller({ height: 150, visible: false }, picker);
  const picked = list({ renderer: SectWarEmoticonSItem, horizontal: true, gap: 0, visible: false });
  const input = textInput("chat_input", { maxChars: MAX_LINE_LENGTH });
  const inputGroup = inputBox(input, { flex: 1 });
  const emoticonBtn = smallButton("map_chat_emoticons");
  const sendBtn = smallPrimaryButton("470");
  const panel = glassPanel(
    { width: WIDTH, padding: spacing.sm, gap: spacing.xs, visible: false, touchThrough: false },
    viewport,
    pickerGroup,
    picked,
    row(inputGroup),
    row({ gap: spacing.sm, justify: "end" }, emoticonBtn, sendBtn),
  );
  const openBtn = smallButton("map_chat", { alignSelf: "start" });
  return {
    root: column({ left: 10, bottom: 274, gap: spacing.xs }, panel, openBtn),
    parts: { lines, viewport, picker, pickerGroup, picked, input, inputGroup, emoticonBtn, sendBtn, panel, openBtn },
  };
});

/** The talk on the map of a guild's battle: its last lines, and what the player writes. The lines also drift across. */
export class SectWarChatView extends BaseUI<PartsOf<typeof chatSkin>> {
  /**
   * A view of its own on the layer, not a child of this one, which is why `removeEvent` has to
   * dispose it.
   */
  private readonly barrage = new SWarBarrageView();

  constructor() {
    super("SectWarChatView", chatSkin);
    App.layer.addToLayer(this.barrage, Layer.MapOverlay);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    const { openBtn, panel, emoticonBtn, pickerGroup, picker, picked, sendBtn, input } = this.parts;
    this.onTap(openBtn, () => {
      panel.visible = !panel.visible;
    });
    this.onTap(emoticonBtn, () => {
      pickerGroup.visible = !pickerGroup.visible;
    });
    // The row shows `curEmoticonTxt` in its order, so the index of the cell is the index to drop.
    // With 5, 9, 5 picked, a tap on the last cell sends 2 and leaves 5, 9; the number alone could
    // not tell the two fives apart.
    this.addEnginEvent(picked, "itemTap", (index) => App.sectwarchat.drop(index));
    this.onTap(sendBtn, this.send);
    this.addEnginEvent(input, "submit", this.send);
    // The cells get the bare `sonType`, the number that `pick` stores and that is turned into a
    // code as the line is sent.
    picker.items = allEmoticons()
      .filter(canSendEmoticon)
      .map(({ sonType }) => sonType);
    this.refreshOn([GEvent.SECTWAR_CHAT], this.showLines);
    this.refreshOn([GEvent.SECTWAR_INPUT_EMOTICON], this.showPicked);
    // The events tell of changes from here on; what the manager holds already is drawn by these
    // two calls.
    this.showLines();
    this.showPicked();
  }

  /**
   * `clear` dispatches no event, so it causes no redraw of a view that is going away. Lines and
   * picks do not carry over to the next visit.
   */
  protected override removeEvent(): void {
    this.barrage.dispose();
    App.sectwarchat.clear();
  }

  private showLines(): void {
    this.parts.lines.items = [...App.sectwarchat.chatList];
    // An endless offset means the bottom, however tall the lines are. A player who has scrolled up
    // is brought down again by the next line.
    this.parts.viewport.scrollV = Number.POSITIVE_INFINITY;
  }

  /** Picked emoticons take the place of the words. */
  private showPicked(): void {
    const { picked, inputGroup } = this.parts;
    // `pick` pushes into the manager's array in place, so the list gets a copy.
    picked.items = [...App.sectwarchat.curEmoticonTxt];
    picked.visible = picked.items.length > 0;
    // The field is hidden, not emptied: words typed before the first pick are back once the picks
    // are sent or dropped.
    inputGroup.visible = !picked.visible;
  }

  /**
   * Picks go out alone, and typed words wait for the next sending. If the gate refuses, picks or
   * words stay as they are, so the player can try again.
   */
  private send(): void {
    const { input, pickerGroup } = this.parts;
    const { gate } = App.chat;
    if (App.sectwarchat.curEmoticonTxt.length > 0) {
      if (!gate.checkEmoticon(ChatType.CHANNEL_14)) return;
      // This empties the picks and dispatches, and through `showPicked` the text field comes back.
      App.sectwarchat.sendEmoticons();
      pickerGroup.visible = false;
      return;
    }
    if (!gate.checkLine(input.text, ChatType.CHANNEL_14)) return;
    App.sectwarchat.say(input.text.trim());
    input.text = "";
  }
}
