import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { DisplayQuality } from "@/core/settings/protocol";
import { Ease, type PartsOf, resources, Tween } from "@/engine";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { qualityColor } from "../theme";
import { resultsWinItemSkin } from "./ResultsWinItem.skin";

export const ITEM_ENTRANCE_MS = 200;

const RAYS_MS_PER_DEGREE = 40;

const ALOFT = { zoom: 1.8, alpha: 0 };
const AT_REST = { zoom: 1, alpha: 1 };

const isGreatPrize = ({ quality }: GoodsInfo): boolean =>
  quality >= GoodsQuality.QUALITY_7 && App.gamesetting.isHigher(DisplayQuality.High);

/** Goods with their name that drop into place, the finest before turning rays. It emits `change` as it appears. */
export class ResultsWinItem extends BaseItemRenderer<GoodsInfo, PartsOf<typeof resultsWinItemSkin>> {
  /** Milliseconds before it appears. Set it before `data`. */
  delay = 0;

  constructor() {
    super(resultsWinItemSkin);
  }

  /** Ends the entrance at once. */
  skip(): void {
    Tween.removeTweens(this.parts.mainGroup);
    this.parts.mainGroup.set({ ...AT_REST, visible: true });
  }

  protected override dataChanged(goods: GoodsInfo): void {
    const { mainGroup, rays, item, nameTxt } = this.parts;
    item.data = goods;
    nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
    if (isGreatPrize(goods)) rays.start(resources.getTexture("kit_json.kit_rays_png"), RAYS_MS_PER_DEGREE);
    Tween.removeTweens(mainGroup);
    Tween.get(mainGroup.set({ ...ALOFT, visible: false }))
      .wait(this.delay)
      .set({ visible: true })
      .call(() => this.emit("change"))
      .to(AT_REST, ITEM_ENTRANCE_MS, Ease.quadIn);
  }
}
