import { App } from "@/core/App";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { StageManager } from "@/core/StageManager";
import { Layer } from "@/core/ui/layers/Layer";
import { anchorAtCentre, Container, image, Tween } from "@/engine";
import { ONE_LINE, outlinedText } from "../theme/texts";

const SIZE = { width: 298, height: 30 };
const STROKE_COLOR = 0x332e2e;
const START_BELOW_CENTRE = 150;
const STAGGER_MS = 250;
const MS_PER_PIXEL = 8;

/** The label that rises with the name and count of goods just received. Pooled. */
export class NewGoodsUIEffect extends Container {
  private readonly caption = outlinedText({
    ...ONE_LINE,
    width: SIZE.width,
    y: 5,
    size: 17,
    strokeColor: STROKE_COLOR,
  });

  constructor() {
    super();
    this.set({ ...SIZE, ...anchorAtCentre(SIZE), touchEnabled: false });
    this.addChild(image("core_json.new_goods_bg_png", SIZE));
    this.addChild(this.caption);
  }

  /** Labels of one delivery leave in the order of their `index`. They rise straight up, so only the target's y counts. */
  start(name: string, quality: number, count: number, _targetX: number, targetY: number, index: number): void {
    this.caption.set({ text: `${name} x${count}`, textColor: GoodsQuality.getColorByQuality(quality) });
    const startY = StageManager.stageHeightHalf + START_BELOW_CENTRE + this.anchorOffsetY;
    const endY = targetY + this.anchorOffsetY;
    this.set({ x: StageManager.stageWidthHalf, y: startY, scaleX: 1.5, scaleY: 1.5 });
    Tween.get<NewGoodsUIEffect>(this)
      .wait(STAGGER_MS * index)
      .call(() => App.layer.addToLayer(this, Layer.Bars))
      .to({ scaleX: 1, scaleY: 1 }, 75)
      .to({ y: endY }, (startY - endY) * MS_PER_PIXEL)
      .wait(200 + 150 * index)
      .to({ alpha: 0 }, 200)
      .call(this.dispose, this);
  }

  recycle(): void {
    this.caption.text = "";
  }
}
