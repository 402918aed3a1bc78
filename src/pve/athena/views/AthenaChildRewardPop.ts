import { App } from "@/core/App";
import { formatGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, rowPlate } from "@/widgets/theme";
import { ATHENA_RANK_REWARDS } from "../athenaRewards";

interface RewardRow {
  /** The preview that lists the goods. */
  key: string;
  lang: string;
}

const rowSkin = skin("AthenaChildRewardItem", () => {
  const langTxt = caption({ textAlign: "center" });
  const goodsList = rewardStrip({ size: 66 });
  const mainGroup = rowPlate(column({ flex: 1 }, langTxt, goodsList));
  return { root: mainGroup, parts: { mainGroup, langTxt, goodsList } };
});

class AthenaChildRewardItem extends BaseItemRenderer<RewardRow, PartsOf<typeof rowSkin>> {
  private readonly motion = new BaseListTween();

  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ key, lang }: RewardRow): void {
    this.parts.langTxt.richText = lang;
    this.parts.goodsList.goods = formatGoodsList(App.goods.getGoodsListByPreId(key));
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

const popSkin = skin("AthenaChildRewardPop", () => {
  const rewardList = list({ renderer: AthenaChildRewardItem });
  const frameGroup = popGroup("athenaChild9", { height: 620 }, scroller(rewardList));
  return { root: frameGroup, parts: { frameGroup, rewardList } };
});

/** What the places of Athena's list earn, from the first down. */
export class AthenaChildRewardPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaChildRewardPop", popSkin);
  }

  protected override initData(): void {
    const { ends, preview } = ATHENA_RANK_REWARDS;
    const lang = Language.getString("athenaChild2");
    this.parts.rewardList.items = sequence(ends.length, 1).map((step) => ({ key: `${preview}_${step}`, lang }));
  }
}
