import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { smallPrimaryButton } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { pricedEntry } from "../../tiers/tierEntry";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { isForSale, TEAM_BUYS } from "../rules";

/** Goods for sale, or a gift for those who have bought some. */
class TeamBuyItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    if (isForSale(tier)) return pricedEntry(tier);
    return { ...super.entryOf(tier), reason: tier.getP8IsReach() ? undefined : Language.getString("team_buy_join") };
  }

  /** Whoever has bought nothing by the end can no longer join. */
  protected override closedBy(tier: FunnyBagVo): string | undefined {
    const isTooLate = !tier.activity.isProcessing && !tier.getP8IsReach();
    return isTooLate ? Language.getString("time_over") : super.closedBy(tier);
  }
}

/** The more all players buy together, the more each of the buyers is given. */
export class TeamBuyView extends FunnyBagView {
  constructor() {
    super("TeamBuyView", TeamBuyItem);
  }

  protected override initView(): void {
    this.onTap(this.parts.timeRow.addChild(smallPrimaryButton("team_buy_rank", { name: "rankBtn" })), () => {
      const lists = TEAM_BUYS.filter(({ activity }) => activity === this.funnyData?.type).map(({ list }) => list);
      SwitchHelps.openWorldRank(lists);
    });
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return Language.getString("team_buy_total", actData.p2, actData.p1);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.toSorted(App.funny.bagListSortFunc);
  }
}
