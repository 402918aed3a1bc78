/*
 * Lays out a page with a banner, a countdown, a strip of goods and a held count, and fills it from
 * one activity. The skin builds the layout and hands out the four parts that change. `updateView`
 * writes the activity's values into them, so the layout itself depends on no activity.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { parseGoodsList } from "@/core/goods/goodsList";
import { type PartsOf, row, skin } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, goldPanel, page, sectionHeading, spacing } from "@/widgets/theme";

const readySkin = skin("NyuwaDrawReadyView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const timeLab = countdown("nyw_1", { textAlign: "center" });
  const itemIcon = heldCount();
  const itemList = rewardStrip({ size: 68 });
  const root = page(
    banner,
    timeLab,
    goldPanel(
      sectionHeading("public107"),
      itemList,
      row({ justify: "center", gap: spacing.sm }, bodyText("public230", { wordWrap: false }), itemIcon),
    ),
    howTo("nyuwa"),
  );
  // Parts left out here can't be reached through `this.parts`; the headings and the help stay as
  // built.
  return { root, parts: { banner, timeLab, itemIcon, itemList } };
});

/** What the coming draw takes, how much of that the player has, and what there will be to win. */
export class NyuwaDrawReadyView extends ActivityView<PartsOf<typeof readySkin>> {
  constructor() {
    super("NyuwaDrawReadyView", readySkin);
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, timeLab, itemIcon, itemList } = this.parts;
    banner.funnyVo = activity;
    timeLab.endSecond = activity.showEnd;
    itemIcon.goodsId = activity.p1;
    // The strip takes parsed goods, so the text in `p4` goes through the parser, while `p1` is
    // handed on as an id.
    itemList.goods = parseGoodsList(activity.p4);
  }
}
