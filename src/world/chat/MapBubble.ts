import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Cancel, type DisplayObject, type Group, type Skin, type Timeline, ticker } from "@/engine";
import { clamp } from "@/engine/math";

export interface BubbleParts {
  content: Group;
  tail: DisplayObject;
  show_mc: Timeline;
}

/** At the sides of the screen stand buttons. */
const SCREEN_MARGIN = 72;
/** And over a tall boss is its life. */
const TOP_MARGIN = 152;
/** The clock of a fight runs beneath that, at the right. */
const CLOCK = { bottom: 230, margin: 168 };
/** The tail keeps this far from the corners. */
const TAIL_MARGIN = 16;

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

  /**
   * Rests its tail on a point of the map, or lower if the body would be too high up. The body leans to the left for -1
   * and to the right for 1; near an edge of the screen it slides inwards. Either goes as far as the tail allows.
   */
  pointAt(x: number, y: number, lean = 0): void {
    this.set({ x, y });
    if (!this.parent) return;
    const { content, tail } = this.parts;
    // The words of somebody above the screen stay there.
    const isInSight = this.localToGlobal(0, 0).y > 0;
    if (isInSight) this.y += Math.max(0, this.globalToLocal(0, onStage(TOP_MARGIN)).y + content.height - content.y);
    const half = content.width / 2;
    const isBesideClock = this.localToGlobal(0, content.y - content.height).y < onStage(CLOCK.bottom);
    const rightMargin = isBesideClock ? CLOCK.margin : SCREEN_MARGIN;
    const left = this.globalToLocal(SCREEN_MARGIN, 0).x + half;
    const right = this.globalToLocal(StageManager.stageWidth - rightMargin, 0).x - half;
    const reach = half - TAIL_MARGIN;
    content.x = clamp(clamp(lean * reach, left, right), -reach, reach);
    tail.shiftX = -content.x;
  }

  protected resize(width: number, height: number): void {
    this.parts.content.set({ width, height, anchorOffsetX: Math.floor(width / 2), anchorOffsetY: Math.floor(height) });
  }
}

/** The bars lie lower under the menu button of a mini-game host. */
const onStage = (barY: number): number => App.layer.barLayer.localToGlobal(0, barY).y;
