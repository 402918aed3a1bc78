import { App } from "@/core/App";
import type { ItemRenderer } from "@/engine";
import { list, type PartsOf, type RowClass, row, scroller, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, page, pill, spacing } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../showTimeLeft";
import { ActivityView } from "./ActivityView";
import { FunnyBagItem } from "./FunnyBagItem";

export type TierRowClass = RowClass<FunnyBagVo, ItemRenderer<FunnyBagVo, object>>;

function tierPageSkin(name: string, renderer: TierRowClass) {
  return skin(name, () => {
    const banner = bannerView({ alignSelf: "center" });
    const timeLab = countdown("time_left", { endedKey: "public035" });
    const headLab = bodyText({ textAlign: "center", visible: false });
    const itemGroup = list({ renderer, gap: spacing.sm });
    const timeRow = row({ gap: spacing.sm }, pill({ flex: 1 }, timeLab));
    const root = page(banner, timeRow, headLab, scroller({ flex: 1 }, itemGroup));
    return { root, parts: { root, banner, timeRow, timeLab, headLab, itemGroup } };
  });
}

/** The tiers of an activity under its banner: the page of every type that has none of its own. */
export class FunnyBagView extends ActivityView<PartsOf<ReturnType<typeof tierPageSkin>>> {
  constructor(id = "FunnyBagView", row: TierRowClass = FunnyBagItem) {
    super(id, tierPageSkin(id, row));
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, timeLab, headLab, itemGroup } = this.parts;
    const heading = this.headingOf(activity);
    // Before the time, which takes the dot of an unseen exchange for a reward.
    if (App.funny.isCollection(activity.type)) App.funny.markExchangeSeen(activity.id);
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    headLab.set({ richText: heading, visible: heading !== "" });
    itemGroup.items = this.tiersOf(activity);
  }

  /** Hook: rich text above the tiers, such as what they all count. */
  protected headingOf(_activity: FunnyVo): string {
    return "";
  }

  /** Hook: the tiers to list, in order; by default those that are offered, the claimable first. */
  protected tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList
      .filter((tier) => tier.getP8IsReach() && App.funny.isShowBagDataItem(tier))
      .toSorted(App.funny.bagListSortFunc);
  }
}
