/*
 * Shows the latest notice in a single banner. The static show makes the banner if none is up and
 * hands it the message; a further message rewrites the same banner and starts its minute again.
 * The heartbeat compares its age with GApp.timer and disposes of it when the time is over.
 */
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, type PartsOf, skin } from "@/engine";
import { bodyText, colors, glassPanel } from "@/widgets/theme";
import type { ChatVO } from "../chat/ChatVO";

const SHOWN_MS = 60_000;
const SIZE = { width: 332, height: 104 };
const TOP = 240;

const noticeSkin = skin("ChatNoticeView", () => {
  const noticeTxt = bodyText({ ...CENTER, width: 278, textAlign: "center", textColor: colors.textGold });
  return { root: glassPanel({ ...SIZE, justify: "center" }, noticeTxt), parts: { noticeTxt } };
});

/** A notice to everybody, in a banner that stays for a minute. A newer one takes its place. */
export class ChatNoticeView extends BaseUI<PartsOf<typeof noticeSkin>> {
  private static shown: ChatNoticeView | undefined;
  private _startTime = 0;

  constructor() {
    super("ChatNoticeView", noticeSkin);
    this.set({ touchEnabled: false, touchChildren: false });
    // Without this the next notice would be written into a view that is already disposed.
    this.own(() => {
      ChatNoticeView.shown = undefined;
    });
  }

  /**
   * It names the class instead of using this, so it also works when passed on as a bare listener.
   */
  static show(message: ChatVO | undefined): void {
    if (!message) return;
    ChatNoticeView.shown ??= new ChatNoticeView();
    ChatNoticeView.shown.$show(message);
  }

  $show({ text }: ChatVO): void {
    this.parts.noticeTxt.text = text;
    this._startTime = GApp.timer;
    // On a layer 640 wide, x becomes (640 - 332) / 2 = 154.
    this.set({ x: (App.layer.width - SIZE.width) / 2, y: TOP });
    if (!this.parent) App.layer.addToLayer(this, Layer.Top);
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, () => {
      if (GApp.timer - this._startTime > SHOWN_MS) this.dispose();
    });
  }
}
