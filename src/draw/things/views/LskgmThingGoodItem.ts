import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GMath2 } from "@/core/utils/GMath2";
import { DrawEffect } from "@/draw/shared/drawArt";
import { Component, FILL, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { slotHighlight } from "@/widgets/theme";

const SIDE = 78;
/** The pointer lights a cell from so many degrees before it to as many behind. */
const REACH = 20;

const cellSkin = skin("LskgmThingGoodItem", () => {
  const goodsView = goodsItem();
  const litImg = slotHighlight({ ...FILL, visible: false });
  return { root: group({ width: SIDE, height: SIDE }, goodsView, litImg), parts: { goodsView, litImg } };
});

/** One place of the wheel. */
export class LskgmThingGoodItem extends Component<PartsOf<typeof cellSkin>> {
  /** Where it lies, in degrees clockwise from the top. */
  angle = 0;

  constructor() {
    super(cellSkin);
  }

  set goods(tid: number | undefined) {
    this.parts.goodsView.data = tid ? new GoodsInfo(tid, 1) : null;
  }

  updateAngle(pointer: number): void {
    this.parts.litImg.visible = GMath2.withinAngle(pointer, this.angle - REACH, this.angle + REACH);
  }

  winning(): void {
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG, SIDE / 2, SIDE / 2));
  }
}
