/*
 * Fills the list from the configuration and sends the tapped emoticon to the server, at most once
 * per interval. The panel opens and closes with the button, and closes after a sending or on a
 * touch elsewhere.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { MapRequest } from "../map/protocol";
import { emoticonPickerSkin } from "./MapEmoticonView.skin";

const SEND_INTERVAL = 2000;

/** A button that opens a panel of emoticons, to be sent to everyone on the map. */
export class MapEmoticonView extends BaseUI<PartsOf<typeof emoticonPickerSkin>> {
  /**
   * Lets the very first tap pass the interval check, whatever the timer shows.
   */
  private lastSent = Number.NEGATIVE_INFINITY;

  constructor() {
    super("MapEmoticonView", emoticonPickerSkin);
  }

  protected override initEvent(): void {
    const { emoticonBtn, list, panel } = this.parts;
    this.onTap(emoticonBtn, () => panel.set({ visible: !panel.visible }));
    list.on("itemTap", (index) => this.sendMapEmotion(list.items[index] ?? 0));
    if (!this.stage) return;
    this.addEnginEvent(this.stage, "touchBegin", ({ target }) => {
      // Touches on the button count as inside, otherwise this would close the panel just before
      // the tap toggles it open again.
      if (!this.contains(target)) panel.visible = false;
    });
  }

  protected override initData(): void {
    this.parts.list.items = App.config.getDataByName("LXW_CHAT_EMOTICON") ?? [];
  }

  private sendMapEmotion(emoticon: number): void {
    if (GApp.timer - this.lastSent < SEND_INTERVAL) {
      showTip("Cp111");
      return;
    }
    this.lastSent = GApp.timer;
    if (emoticon > 0) App.socket.sendArgs(MapRequest.emoticon, emoticon);
    this.parts.panel.visible = false;
  }
}
