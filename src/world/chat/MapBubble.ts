import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Cancel, type Group, type Skin, type Timeline, ticker } from "@/engine";

export interface BubbleParts {
  content: Group;
  show_mc: Timeline;
}

/** Something that a unit says. Its position is the point that its tail rests on. */
export class MapBubble<P extends BubbleParts> extends BaseUI<P> {
  private cancelExpiry: Cancel | undefined;

  constructor(id: string, skin: Skin<P>) {
    super(id, skin);
    this.touchEnabled = false;
    this.touchChildren = false;
    this.own(() => this.cancelExpiry?.());
  }

  /** With a duration in milliseconds, it disposes itself after that. */
  show(duration?: number, onClose?: () => void, receiver?: unknown): void {
    GApp.avatarLayer.addEffect(this);
    this.parts.show_mc.play();
    this.cancelExpiry?.();
    if (duration) this.cancelExpiry = ticker.after(duration, () => this.dispose());
    if (onClose) this.own(() => onClose.call(receiver));
  }

  /** It can be shown again. */
  hide(): void {
    this.parts.show_mc.stop();
    this.removeFromParent();
  }

  protected resize(width: number, height: number): void {
    this.parts.content.set({ width, height, anchorOffsetX: Math.floor(width / 2), anchorOffsetY: Math.floor(height) });
  }
}
