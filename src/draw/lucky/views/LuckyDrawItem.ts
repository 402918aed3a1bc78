/*
 * Draws one cell of the ring: its goods, a tick once it is won, and a mark for a rare prize. The
 * view calls show whenever it redraws the ring and playWin when the light has stopped here, while
 * the light itself comes from LitCell.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DrawEffect } from "@/draw/shared/drawArt";
import { cellLights, LitCell } from "@/draw/shared/views/LitCell";
import { Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, goldPill, tick } from "@/widgets/theme";

const SIDE = 84;
const WIN = { zoom: 1.3, ms: 180 };
const ENTRANCE = { from: 0.3, ms: 500 };
const WAVES = 3;

const cellSkin = skin("LuckyDrawItem", () => {
  const { lightImg, litImg } = cellLights(SIDE);
  const goodsView = goodsItem({ size: SIDE });
  const wonImg = tick({ right: 2, bottom: 2, visible: false });
  const tagImg = goldPill({ left: -6, top: -6, height: 22, padding: [0, 6], visible: false }, caption("prize_rare"));
  // Later children lie on top: lightImg is under the goods, litImg over them, and the tick and the
  // tag over both.
  return {
    root: group({ width: SIDE, height: SIDE }, lightImg, goodsView, litImg, wonImg, tagImg),
    parts: { lightImg, goodsView, litImg, wonImg, tagImg },
  };
});

/** One prize of the ring. */
export class LuckyDrawItem extends LitCell<PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  show(prize: GoodsAmount | undefined, isWon: boolean): void {
    const { goodsView, wonImg } = this.parts;
    goodsView.data = prize && GoodsInfo.of(prize);
    goodsView.gray = isWon;
    // What was won and can be again lies in a new round, which nobody has drawn from yet.
    if (wonImg.visible && !isWon) this.lit = false;
    // Set last, because the test above needs the tick's previous state to notice that a won cell
    // has become free.
    wonImg.visible = isWon;
  }

  /** A great prize has a mark and a light of its own. */
  set rare(rare: boolean) {
    const { goodsView, tagImg } = this.parts;
    // The tag's visibility serves as the memory, so setting the same value again does not replay
    // the entrance.
    if (rare === tagImg.visible) return;
    tagImg.visible = rare;
    goodsView.shines = rare;
    if (!rare || !App.gamesetting.tweenPlay) return;
    Tween.get<LuckyDrawItem>(this.set({ zoom: ENTRANCE.from })).to({ zoom: 1 }, ENTRANCE.ms, Ease.backOut);
    TweenPlugin.showLogoTweenWithDiffusion(tagImg, 0, 0, WAVES);
  }

  /**
   * Swells to 1.3 and back in 360 ms, with the burst at the cell's centre, 42 from both edges.
   */
  playWin(): void {
    Tween.get<LuckyDrawItem>(this).to({ zoom: WIN.zoom }, WIN.ms).to({ zoom: 1 }, WIN.ms);
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, SIDE / 2, SIDE / 2));
  }
}
