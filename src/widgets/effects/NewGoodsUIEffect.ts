/*
 * Shows one line of received goods that pops in, stays and fades. The first count and later ones
 * take the same path, which raises the total, rewrites the text and begins the animation afresh;
 * when that runs out, the line disposes itself and then calls back.
 */
import type { DropLabel } from "@/core/goods/dropLabels";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Container, image, Tween } from "@/engine";
import { ONE_LINE, outlinedText } from "../theme/texts";

const SIZE = { width: 298, height: 30 };
const STROKE_COLOR = 0x332e2e;
const SHOW = { zoom: 1.3, popMs: 120, stayMs: 1500, fadeMs: 200 };

/** The line with the name and count of goods just received. More of the same adds to it and keeps it up. Pooled. */
export class NewGoodsUIEffect extends Container {
  private readonly caption = outlinedText({
    ...ONE_LINE,
    width: SIZE.width,
    y: 5,
    size: 17,
    strokeColor: STROKE_COLOR,
  });
  private goods: DropLabel | undefined;
  private onEnd: (() => void) | undefined;

  constructor() {
    super();
    this.set({ ...SIZE, touchEnabled: false });
    this.addChild(image("core_json.new_goods_bg_png", SIZE));
    this.addChild(this.caption);
  }

  start(goods: DropLabel, onEnd: () => void): void {
    // A copy, so the caller's object keeps its count; zeroed because add puts it back: 3 at the
    // start, then 2 more, reads x5.
    this.goods = { ...goods, count: 0 };
    this.onEnd = onEnd;
    this.caption.textColor = GoodsQuality.getColorByQuality(goods.quality);
    this.add(goods.count);
  }

  shows(tid: number): boolean {
    return this.goods?.tid === tid;
  }

  add(count: number): void {
    if (!this.goods) return;
    this.goods.count += count;
    this.caption.text = `${this.goods.name} x${this.goods.count}`;
    // Otherwise the earlier fade and its end would still run and cut the new stay short.
    Tween.removeTweens(this);
    Tween.get<NewGoodsUIEffect>(this)
      .set({ alpha: 1, zoom: SHOW.zoom })
      .to({ zoom: 1 }, SHOW.popMs)
      .wait(SHOW.stayMs)
      .to({ alpha: 0 }, SHOW.fadeMs)
      .call(this.end, this);
  }

  recycle(): void {
    this.caption.text = "";
    this.goods = this.onEnd = undefined;
  }

  private end(): void {
    // Read before dispose, as recycle clears the field.
    const { onEnd } = this;
    this.dispose();
    onEnd?.();
  }
}
