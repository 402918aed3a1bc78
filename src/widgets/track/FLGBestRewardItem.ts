/*
 * Draws one reward cell and turns its state into a look and a tap action. `dataChanged` sets the
 * grey icon, tick, red dot and lock from the data, while the tap handler reads the current data
 * again. The claim itself is left to the callback that comes with the data.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { COMPACT_ITEM_SIZE } from "@/widgets/items/goodsCells.skin";
import { ClaimState } from "../kit/claimState";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { lock, redDot, tick } from "../theme";

export interface TrackGoods {
  goods: GoodsAmount;
  state: ClaimState;
  locked?: boolean;
  claim(): void;
}

const trackGoodsSkin = skin("FLGBestRewardItem", () => {
  const baseReward = goodsItem({ size: COMPACT_ITEM_SIZE });
  const lockImg = lock({ left: 2, top: 2, width: 20, height: 20 });
  const haveGetImg = tick({ ...CENTER, width: 38, height: 38 });
  const redPoint = redDot({ right: 0, top: 0 });
  const root = group({ elastic: false }, baseReward, lockImg, haveGetImg, redPoint);
  return { root, parts: { baseReward, lockImg, haveGetImg, redPoint } };
});

/** An item of a track's rewards. A tap claims what can be claimed; otherwise it tells about the goods. */
export class FLGBestRewardItem extends BaseItemRenderer<TrackGoods, PartsOf<typeof trackGoodsSkin>> {
  override elastic = false;

  constructor() {
    super(trackGoodsSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // Reads `this.data` at the time of the tap, so a cell that has been given other data claims
      // for that and not for what it showed before.
      if (this.data?.state === ClaimState.Claimable) this.data.claim();
    });
  }

  protected override dataChanged({ goods, state, locked = false }: TrackGoods): void {
    const { baseReward, lockImg, haveGetImg, redPoint } = this.parts;
    const isClaimable = state === ClaimState.Claimable;
    const isClaimed = state === ClaimState.Claimed;
    // While a tap means claiming, the tips move to a long touch, so that one tap doesn't do both.
    baseReward.set({ data: GoodsInfo.of(goods), gray: isClaimed, longTouchShowTips: isClaimable });
    // The lock follows its own flag, not the state, so it can appear together with the tick or the
    // red dot.
    lockImg.visible = locked;
    haveGetImg.visible = isClaimed;
    redPoint.visible = isClaimable;
  }
}
