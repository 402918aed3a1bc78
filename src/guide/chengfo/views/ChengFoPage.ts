import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin, tileList } from "@/engine";
import { caption, pageBanner, page as pageColumn, panel, spacing } from "@/widgets/theme";
import { ChengFoRewardItem } from "./ChengFoRewardItem";

const chengFoPageSkin = skin("ChengFoPage", () => {
  const descLab = caption({ textAlign: "center" });
  const rewardList = tileList({ renderer: ChengFoRewardItem, columns: 3, gap: spacing.xl, justify: "center" });
  const head = pageBanner("chengfo_json.chengfo_banner_png");
  return {
    root: pageColumn(head, descLab, panel({ padding: spacing.lg }, rewardList)),
    parts: { descLab, rewardList },
  };
});

export class ChengFoPage extends BaseUI<PartsOf<typeof chengFoPageSkin>> {
  constructor(page: number) {
    super("ChengFoPage", chengFoPageSkin);
    this.parts.descLab.text = Language.getString(`chengfo_desc_${page}`);
    this.parts.rewardList.items = App.chengfo.getRewards(page).map((_reward, index) => ({ page, index }));
  }
}
