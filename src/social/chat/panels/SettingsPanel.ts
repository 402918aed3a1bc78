/*
 * Shows the two filters of the chat, a button to the blacklist, and the horns and free lines left.
 * The boxes are filled from `App.chat` once; from then on a change flows the other way, into
 * `App.chat` and out as CHAT_FILTER_CHANGE.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, row, skin, spacer } from "@/engine";
import { bodyText, checkBox, panel, smallButton } from "@/widgets/theme";

const START = { alignSelf: "start" } as const;

const settingsSkin = skin("ChatSettings", () => {
  const vipBox = checkBox("chat29", START);
  const levelBox = checkBox("chat30", START);
  const blackBtn = smallButton("chat27");
  const hornTxt = bodyText();
  const ground = panel({ left: 0, right: 0, touchThrough: false }, vipBox, levelBox, row(hornTxt, spacer(), blackBtn));
  return { root: group({ left: 0, right: 0 }, ground), parts: { vipBox, levelBox, blackBtn, hornTxt } };
});

/** Whom the player does not want to hear, and the horns held. */
export class SettingsPanel extends BaseUI<PartsOf<typeof settingsSkin>> {
  constructor() {
    super("ChatSettings", settingsSkin);
  }

  protected override initData(): void {
    const { vipBox, levelBox, blackBtn } = this.parts;
    const { chat } = App;
    // The states are numbers, where 1 means ticked. The boxes are set before their listeners are
    // added, so that filling them does not run `shield`.
    vipBox.set({ visible: App.platform.isOpenChange, selected: chat.closeUnderVip2State === 1 });
    levelBox.selected = chat.closeUnder200State === 1;
    for (const box of [vipBox, levelBox]) this.addEnginEvent(box, "change", this.shield);
    this.onTap(blackBtn, () => void App.ui.showPopupByName("ChatBlackListView"));
    this.refreshOn([GEvent.CHAT_HORN, GEvent.GOODS_UPDATE], this.showHorns);
    this.showHorns();
  }

  /**
   * Whichever box changed, both states are written, true as 1 and false as 0. The event comes
   * last, so that its listeners read the new states.
   */
  private shield(): void {
    const { vipBox, levelBox } = this.parts;
    App.chat.closeUnderVip2State = Number(vipBox.selected);
    App.chat.closeUnder200State = Number(levelBox.selected);
    DispatcherManager.dispatch(GEvent.CHAT_FILTER_CHANGE);
  }

  private showHorns(): void {
    const { horn, freeLines } = App.chat;
    // A count below zero is shown as 0.
    this.parts.hornTxt.text = Language.getString("chat_horns", Math.max(0, freeLines), horn);
  }
}
