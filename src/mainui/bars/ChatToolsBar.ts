import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Slot } from "@/core/features/Slot";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import { type DisplayObject, FILL } from "@/engine";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";

/** Makes the view of the latest chat lines, which is given its place and size. */
export const chatStripSlot = new Slot<() => DisplayObject>("chat strip");

/** Holds the chat strip. It spans the screen and lets touches through, so maps may add their own panels to it. */
export class ChatToolsBar extends BarView {
  protected override _barType = BarType.Chat;

  constructor() {
    super("ChatToolsBar");
    this.set(FILL);
  }

  static get instance(): ChatToolsBar {
    return singleton(ChatToolsBar);
  }

  /** The chat starts after the first fight has begun. */
  protected override initEvent(): void {
    if (App.common.sendOver) this.addStrip();
    else this.addGevent(GEvent.SEND_OVER, this.addStrip);
  }

  private addStrip(): void {
    const strip = chatStripSlot.get()?.();
    if (strip) this.addChild(strip.set(barMetrics.chatStrip));
  }
}
