import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GMath2 } from "@/core/utils/GMath2";
import { DrawEffect } from "@/draw/shared/drawArt";
import { cellLights, LitCell } from "@/draw/shared/views/LitCell";
import { group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";

const SIDE = 78;
/** The pointer lights a cell from so many degrees before it to as many behind. */
const REACH = 20;

const cellSkin = skin("LskgmThingGoodItem", () => {
  const { lightImg, litImg } = cellLights(SIDE);
  const goodsView = goodsItem();
  const root = group({ width: SIDE, height: SIDE }, lightImg, goodsView, litImg);
  return { root, parts: { lightImg, goodsView, litImg } };
});

/** One place of the wheel. */
export class LskgmThingGoodItem extends LitCell<PartsOf<typeof cellSkin>> {
  /** Where it lies, in degrees clockwise from the top. */
  angle = 0;

  constructor() {
    super(cellSkin);
  }

  set goods(tid: number | undefined) {
    this.parts.goodsView.data = tid ? new GoodsInfo(tid, 1) : null;
  }

  updateAngle(pointer: number): void {
    this.lit = GMath2.withinAngle(pointer, this.angle - REACH, this.angle + REACH);
  }

  winning(): void {
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG, SIDE / 2, SIDE / 2));
  }
}
