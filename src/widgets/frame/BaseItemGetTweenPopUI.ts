import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Layer } from "@/core/ui/layers/Layer";
import type { XY } from "@/core/utils/GMath";
import { Container, type DisplayObject, Ease, image, random, Tween } from "@/engine";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Goods that flew to their counter have landed. */
    ARRIVE_ITEM_POINT: [goodsId: number];
  }
}

const PIECES = 7;
const PIECE_SIZE = 44;
const BURST = { ms: 260, nearest: 40, farthest: 90 };
/** Gold comes in every few seconds, and must not keep landing on what the player is reading. */
const SMALL_BURST = { scale: 0.45, belowGoal: 30 };
const FLIGHT = { ms: 480, staggerMs: 40, endScale: 0.6 };

/**
 * A handful of some goods that bursts from the middle of the screen and flies to where they are counted. While a frame
 * or a pop-up is open, it is a small one beside the counter.
 */
export class BaseItemGetTweenPopUI extends Container {
  /** @param target Where they fly; the top left corner without it. The flight ends with its target. */
  constructor(
    private readonly template: GoodsTemp,
    private readonly target?: DisplayObject,
  ) {
    super();
    this.set({ name: "BaseItemGetTweenPopUI", touchChildren: false, includeInLayout: false });
    target?.on("DISPOSE", this.dispose, this);
    this.own(() => target?.off("DISPOSE", this.dispose, this));
  }

  /** Plays on the top layer, and then disposes itself. */
  show(): void {
    App.layer.addToLayer(this, Layer.Top);
    const { target } = this;
    const onStage = target?.localToGlobal(target.width / 2, target.height / 2) ?? { x: PIECE_SIZE, y: PIECE_SIZE };
    const goal = this.globalToLocal(onStage.x, onStage.y);
    const isSmall = App.layer.isBehindBackdrop(App.layer.barLayer);
    const scale = isSmall ? SMALL_BURST.scale : 1;
    const endScale = scale * FLIGHT.endScale;
    const centre = isSmall
      ? { x: goal.x, y: goal.y + SMALL_BURST.belowGoal }
      : { x: App.layer.width / 2, y: App.layer.height / 2 };
    for (let index = 0; index < PIECES; index++) {
      this.burst(index, centre, scale)
        .wait(index * FLIGHT.staggerMs)
        .to({ x: goal.x, y: goal.y, scaleX: endScale, scaleY: endScale }, FLIGHT.ms, Ease.quadIn)
        .set({ alpha: 0 });
    }
    Tween.get(this)
      .wait(BURST.ms + PIECES * FLIGHT.staggerMs + FLIGHT.ms)
      .call(() => DispatcherManager.dispatch(GEvent.ARRIVE_ITEM_POINT, this.template.tid))
      .call(this.dispose, this);
  }

  private burst(index: number, { x, y }: XY, scale: number): Tween<DisplayObject> {
    const size = {
      width: PIECE_SIZE,
      height: PIECE_SIZE,
      anchorOffsetX: PIECE_SIZE / 2,
      anchorOffsetY: PIECE_SIZE / 2,
      scaleX: scale,
      scaleY: scale,
    };
    const piece = this.addChild(image(IconManager.getGoodsIconSrc(this.template.tid), { ...size, x, y }));
    const angle = (2 * Math.PI * index) / PIECES;
    const reach = scale * random.between(BURST.nearest, BURST.farthest);
    const spot = { x: x + reach * Math.cos(angle), y: y + reach * Math.sin(angle) };
    return Tween.get<DisplayObject>(piece).to(spot, BURST.ms, Ease.cubicOut);
  }
}
