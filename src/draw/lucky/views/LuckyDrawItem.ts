import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DrawEffect } from "@/draw/shared/drawArt";
import { Component, FILL, group, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, goldPill, slotHighlight, tick } from "@/widgets/theme";

const SIDE = 84;
const WIN = { zoom: 1.3, ms: 180 };

const cellSkin = skin("LuckyDrawItem", () => {
  const goodsView = goodsItem({ size: SIDE });
  const litImg = slotHighlight({ ...FILL, visible: false });
  const wonImg = tick({ right: 2, bottom: 2, visible: false });
  const tagImg = goldPill({ left: -6, top: -6, height: 22, padding: [0, 6], visible: false }, caption("prize_rare"));
  return {
    root: group({ width: SIDE, height: SIDE }, goodsView, litImg, wonImg, tagImg),
    parts: { goodsView, litImg, wonImg, tagImg },
  };
});

/** One prize of the ring. */
export class LuckyDrawItem extends Component<PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  show(prize: GoodsAmount | undefined, isWon: boolean): void {
    const { goodsView, wonImg } = this.parts;
    goodsView.data = prize && GoodsInfo.of(prize);
    goodsView.gray = isWon;
    wonImg.visible = isWon;
  }

  set rare(rare: boolean) {
    this.parts.tagImg.visible = rare;
  }

  set lit(lit: boolean) {
    this.parts.litImg.visible = lit;
  }

  playWin(): void {
    Tween.get<LuckyDrawItem>(this).to({ zoom: WIN.zoom }, WIN.ms).to({ zoom: 1 }, WIN.ms);
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, SIDE / 2, SIDE / 2));
  }
}
