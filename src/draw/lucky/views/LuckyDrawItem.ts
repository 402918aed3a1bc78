import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DrawEffect } from "@/draw/shared/drawArt";
import { CENTER, Component, Ease, FILL, group, type PartsOf, skin, Tween } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, glow, goldPill, slotHighlight, tick } from "@/widgets/theme";

const SIDE = 84;
/** It reaches beyond the cell: a lit frame alone would be lost among those of golden goods. */
const LIGHT = 160;
const WIN = { zoom: 1.3, ms: 180 };
const ENTRANCE = { from: 0.3, ms: 500 };
const WAVES = 3;
const TRAIL_MS = 260;

const cellSkin = skin("LuckyDrawItem", () => {
  const lightImg = glow({ ...CENTER, width: LIGHT, height: LIGHT, visible: false });
  const goodsView = goodsItem({ size: SIDE });
  const litImg = slotHighlight({ ...FILL, visible: false });
  const wonImg = tick({ right: 2, bottom: 2, visible: false });
  const tagImg = goldPill({ left: -6, top: -6, height: 22, padding: [0, 6], visible: false }, caption("prize_rare"));
  return {
    root: group({ width: SIDE, height: SIDE }, lightImg, goodsView, litImg, wonImg, tagImg),
    parts: { lightImg, goodsView, litImg, wonImg, tagImg },
  };
});

/** One prize of the ring. */
export class LuckyDrawItem extends Component<PartsOf<typeof cellSkin>> {
  private isLit = false;

  constructor() {
    super(cellSkin);
  }

  show(prize: GoodsAmount | undefined, isWon: boolean): void {
    const { goodsView, wonImg } = this.parts;
    goodsView.data = prize && GoodsInfo.of(prize);
    goodsView.gray = isWon;
    // What was won and can be again lies in a new round, which nobody has drawn from yet.
    if (wonImg.visible && !isWon) this.lit = false;
    wonImg.visible = isWon;
  }

  /** A great prize has a mark and a light of its own. */
  set rare(rare: boolean) {
    const { goodsView, tagImg } = this.parts;
    if (rare === tagImg.visible) return;
    tagImg.visible = rare;
    goodsView.shines = rare;
    if (!rare || !App.gamesetting.tweenPlay) return;
    Tween.get<LuckyDrawItem>(this.set({ zoom: ENTRANCE.from })).to({ zoom: 1 }, ENTRANCE.ms, Ease.backOut);
    TweenPlugin.showLogoTweenWithDiffusion(tagImg, 0, 0, WAVES);
  }

  /** A light that runs on leaves a trail. */
  set lit(lit: boolean) {
    if (lit === this.isLit) return;
    this.isLit = lit;
    for (const light of [this.parts.lightImg, this.parts.litImg]) {
      Tween.removeTweens(light);
      if (lit || !App.gamesetting.tweenPlay) light.set({ visible: lit, alpha: 1 });
      else Tween.get(light).to({ alpha: 0 }, TRAIL_MS).set({ visible: false });
    }
  }

  playWin(): void {
    Tween.get<LuckyDrawItem>(this).to({ zoom: WIN.zoom }, WIN.ms).to({ zoom: 1 }, WIN.ms);
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, SIDE / 2, SIDE / 2));
  }
}
