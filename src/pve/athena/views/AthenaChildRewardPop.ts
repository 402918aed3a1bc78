/*
 * Shows a popup with a row for each band of places in Athena's ranking and the goods it earns. The
 * popup turns ATHENA_RANK_REWARDS into plain rows of a preview key and an area. Each row looks up
 * its goods by that key only when it is given its data, so the popup itself handles no goods.
 */
import { App } from "@/core/App";
import { formatGoodsList } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { placeMark } from "@/social/ranks/kit/PlaceMark";
import { areaOfStep, type PlaceArea } from "@/social/ranks/rankSteps";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, rowPlate, spacing } from "@/widgets/theme";
import { ATHENA_RANK_REWARDS } from "../athenaRewards";

interface RewardRow {
  /** The preview that lists the goods. */
  key: string;
  /**
   * The places that earn these goods, as the place mark draws them.
   */
  area: PlaceArea;
}

const rowSkin = skin("AthenaChildRewardItem", () => {
  const place = placeMark();
  const goodsList = rewardStrip({ size: 66, flex: 1 });
  const mainGroup = rowPlate(row({ flex: 1, gap: spacing.sm }, place, goodsList));
  return { root: mainGroup, parts: { mainGroup, place, goodsList } };
});

class AthenaChildRewardItem extends BaseItemRenderer<RewardRow, PartsOf<typeof rowSkin>> {
  /**
   * One for each renderer, so that every row moves in by itself.
   */
  private readonly motion = new BaseListTween();

  constructor() {
    super(rowSkin);
  }

  /**
   * Runs whenever the renderer is given a row, so it has to set both the place and the goods, or
   * those of an earlier row would remain.
   */
  protected override dataChanged({ key, area }: RewardRow): void {
    this.parts.place.area = area;
    this.parts.goodsList.goods = formatGoodsList(App.goods.getGoodsListByPreId(key));
    // The target and its index have to be registered before the tween starts.
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

const popSkin = skin("AthenaChildRewardPop", () => {
  const rewardList = list({ renderer: AthenaChildRewardItem });
  const words = caption("athenaChild2", { textAlign: "center" });
  const frameGroup = popGroup(
    "athenaChild9",
    { height: 620 },
    column({ flex: 1, gap: spacing.sm }, words, scroller({ flex: 1 }, rewardList)),
  );
  return { root: frameGroup, parts: { frameGroup, rewardList } };
});

/** What the places of Athena's list earn, from the first down. */
export class AthenaChildRewardPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaChildRewardPop", popSkin);
  }

  protected override initData(): void {
    const { ends, preview } = ATHENA_RANK_REWARDS;
    // Steps count from 1, both in the key and for areaOfStep. With three ends the keys are the
    // preview name followed by _1, _2 and _3.
    this.parts.rewardList.items = sequence(ends.length, 1).map((step) => ({
      key: `${preview}_${step}`,
      area: areaOfStep(ends, step),
    }));
  }
}
