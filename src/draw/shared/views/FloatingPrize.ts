/*
 * Shows one prize that can fly in, float, turn over to another, be marked as won and fly away.
 * Movement is split over two objects: flying, floating and leaving act on the whole component,
 * while a turn narrows just the card inside it, so the two do not disturb each other. `fly` stops
 * the floating, and the end of the flight starts it again through `beginMove`. The goods on the
 * card change in `draw`, either at once or halfway through a turn.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DisplayQuality } from "@/core/settings/protocol";
import { BaseMovePlugin } from "@/core/ui/plugins/BaseMovePlugin";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GMath } from "@/core/utils/GMath";
import { CENTER, FILL, group, type Image, type PartsOf, skin, Tween } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ItemShowTween } from "@/widgets/lists/ItemShowTween";
import { colors, emptySlot, glow, ONE_LINE, outlinedText, tick } from "@/widgets/theme";

const SIDE = 74;
const LIGHT = 128;
const FLOAT = { angle: 90, radius: 5, interval: 100 };
/** The prizes of a page do not float in step. */
const MOST_LAG_MS = 30;
/**
 * `ms` is half a turn. Place 7 waits 350 ms, changes its goods at 500 ms and is open again at 650
 * ms.
 */
const TURN = { staggerMs: 50, ms: 150 };

export interface Flight {
  x: number;
  y: number;
  scale?: number;
  /** In milliseconds. */
  wait?: number;
  from?: { x: number; y: number; scale: number };
}

const floatingSkin = skin("FloatingPrize", () => {
  const lightImg = glow({
    ...CENTER,
    width: LIGHT,
    height: LIGHT,
    anchorOffsetX: LIGHT / 2,
    anchorOffsetY: LIGHT / 2,
    visible: false,
  });
  const goodsView = goodsItem({ size: SIDE });
  const emptyImg = group(
    FILL,
    emptySlot(FILL),
    outlinedText({ ...ONE_LINE, ...CENTER, size: 34, textColor: colors.textGold, text: "+" }),
  );
  const wonImg = tick({ ...CENTER, width: 46, height: 46, visible: false });
  // The anchor in the middle lets a turn close the card towards its centre instead of its left
  // edge.
  const card = group(
    { ...CENTER, width: SIDE, height: SIDE, anchorOffsetX: SIDE / 2, anchorOffsetY: SIDE / 2 },
    goodsView,
    emptyImg,
    wonImg,
  );
  return {
    root: group({ width: SIDE, height: SIDE }, lightImg, card),
    parts: { lightImg, card, goodsView, emptyImg, wonImg },
  };
});

/** A prize in the air. It turns over when another takes its place. */
export class FloatingPrize extends BaseUI<PartsOf<typeof floatingSkin>> {
  private readonly swing = new BaseMovePlugin();
  private readonly flight = new ItemShowTween();
  /**
   * The goods id set last, not the one in view: during a turn it already names the prize to come.
   */
  private shown: number | undefined;

  constructor(
    id: string,
    /** From 0. Those of a higher place turn later. */
    readonly place: number,
  ) {
    super(id, floatingSkin);
    this.own(() => {
      this.swing.dispose();
      this.flight.dispose();
    });
  }

  /** An empty place has a plus. */
  set prize(prize: GoodsAmount | undefined) {
    // Filling an empty place, emptying one, or a new count of the same goods changes the card
    // without a turn.
    const turns = this.shown !== undefined && prize !== undefined && prize.tid !== this.shown;
    this.shown = prize?.tid;
    const { card } = this.parts;
    // A turn that is cut short would leave the card narrowed, and its pending call would later
    // draw the older prize over this one.
    Tween.removeTweens(card.set({ scaleX: 1 }));
    if (turns && App.gamesetting.tweenPlay) {
      Tween.get(card)
        .wait(TURN.staggerMs * this.place)
        .to({ scaleX: 0 }, TURN.ms)
        .call(() => this.draw(prize))
        .to({ scaleX: 1 }, TURN.ms);
    } else {
      this.draw(prize);
    }
  }

  set won(won: boolean) {
    this.parts.goodsView.gray = won;
    this.parts.wonImg.visible = won;
  }

  /** Whether light moves behind it. */
  set lit(lit: boolean) {
    const { lightImg } = this.parts;
    // Refreshes set this again and again; without the check each would start the light's movement
    // anew.
    if (lightImg.visible === lit) return;
    lightImg.visible = lit;
    if (lit && App.gamesetting.isHigher(DisplayQuality.High)) this.moveLight(lightImg);
    else Tween.removeTweens(lightImg);
  }

  /** Hook: by default the light pulses. */
  protected moveLight(light: Image): void {
    TweenPlugin.showBreatheTween(light);
  }

  /** Flies to its place, and floats there. */
  fly({ x, y, scale = 1, wait = 0, from }: Flight): void {
    // Floating has to end first, or it and the flight would both move the component.
    this.swing.unRegisterTarget();
    this.flight.registerTween(this, {
      needAnchorCenter: true,
      bPos: from,
      bScale: from?.scale,
      ePos: { x, y },
      eScale: scale,
      layout: wait,
      callFunc: this.beginMove,
      callObj: this,
    });
    this.flight.show();
  }

  /** Flies away, and is gone. */
  leave({ x, y, scale }: { x: number; y: number; scale: number }, ms: number): void {
    // Stops floating and any tween on the component before the last flight. At the end it is
    // hidden, but neither removed from its parent nor disposed.
    this.swing.unRegisterTarget();
    Tween.removeTweens(this);
    Tween.get<FloatingPrize>(this).to({ x, y, scaleX: scale, scaleY: scale }, ms).set({ visible: false });
  }

  private beginMove(): void {
    if (!App.gamesetting.tweenPlay) return;
    // The random part is drawn anew at each landing, and the spread leaves the shared `FLOAT` as
    // it is.
    this.swing.registerTarget(this, { ...FLOAT, interval: FLOAT.interval + GMath.randomInt(0, MOST_LAG_MS) });
  }

  private draw(prize: GoodsAmount | undefined): void {
    const { goodsView, emptyImg } = this.parts;
    goodsView.visible = prize !== undefined;
    emptyImg.visible = prize === undefined;
    if (prize) goodsView.data = GoodsInfo.of(prize);
  }
}
