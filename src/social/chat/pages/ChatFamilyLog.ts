/*
 * Draws the guild's log as a small scrolling panel that hides itself while there is nothing to
 * tell. The panel takes its entries from the chat model, once at the start and again on
 * CHAT_FAMILY_LOG. Its rows turn each entry into rich text, and a tap on a link there goes back to
 * the model with the entry.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, list, type PartsOf, scroller, skin } from "@/engine";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, insetPanel } from "@/widgets/theme";
import { type FamilyLogEntry, getFamilyItemString } from "../text/familyLogText";

export const LOG_HEIGHT = 120;

const logItemSkin = skin("ChatFamilyLogItemSkin", () => {
  const text = caption({ left: 0, right: 0, textAlign: "left" });
  return { root: group({ width: 468 }, text), parts: { text } };
});

/** One thing that has happened in the guild. */
export class ChatFamilyLogItem extends BaseItemRenderer<FamilyLogEntry, PartsOf<typeof logItemSkin>> {
  constructor() {
    super(logItemSkin);
  }

  protected override initEvent(): void {
    this.parts.text.on("link", () => this.data && App.chat.clickFamilyItem(this.data));
  }

  protected override dataChanged(entry: FamilyLogEntry): void {
    // A text that the entry brings along wins, even an empty one; the wording is made here only if
    // `txt` is null or undefined.
    this.parts.text.richText = entry.txt ?? getFamilyItemString(entry);
  }
}

const logSkin = skin("ChatFamilyLog", () => {
  const entries = list({ renderer: ChatFamilyLogItem, gap: 4 });
  const panel = insetPanel({ left: 0, right: 0, height: LOG_HEIGHT }, fadeCutRows(scroller({ flex: 1 }, entries)));
  return { root: group({ left: 0, right: 0 }, panel), parts: { entries } };
});

/** What has happened in the guild, above what its members say. */
export class ChatFamilyLog extends BaseUI<PartsOf<typeof logSkin>> {
  constructor() {
    super("ChatFamilyLog", logSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.CHAT_FAMILY_LOG], this.showEntries);
    // The event tells of later changes, so a log that is already there has to be drawn now.
    this.showEntries();
  }

  private showEntries(): void {
    const { familyLog } = App.chat;
    this.parts.entries.items = familyLog;
    this.visible = familyLog.length > 0;
  }
}
