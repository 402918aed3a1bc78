/*
 * Draws the bulletin held in App.common. On opening it either shows the held text or sends a
 * request, and BULLETIN_INFO then triggers the drawing.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { bulletinViewSkin } from "./BulletinView.skin";

const FRESH_FOR_MS = 300_000;

/** The title and text of the server's bulletin, which it asks for anew when the last one is old. */
export class BulletinView extends BaseUI<PartsOf<typeof bulletinViewSkin>> {
  constructor() {
    super("BulletinView", bulletinViewSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.BULLETIN_INFO], this.refresh);
  }

  protected override initData(): void {
    const { bulletinInfo } = App.common;
    // Marks the bulletin as read, so showIfForced does not open it again at the next SEND_OVER.
    bulletinInfo.f = false;
    // No utime counts as old. An age of exactly 300,000 ms, five minutes, is still fresh; one more
    // asks the server.
    if (!bulletinInfo.utime || GApp.timer - bulletinInfo.utime > FRESH_FOR_MS) CommonMsgProxy.sendBulletinInfo();
    else this.refresh();
  }

  private refresh(): void {
    const { t, c } = App.common.bulletinInfo;
    this.parts.titleTxt.text = t;
    this.parts.contentTxt.richText = c;
  }
}
