import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import { smallPrimaryButton } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

const OVER_BANNER = { name: "rankBtn", right: 34, top: 116 };

/** The more members of a guild pay, the more each of them can claim. */
export class FamilyGroupPurchaseView extends FunnyBagView {
  constructor() {
    super("FamilyGroupPurchaseView");
  }

  protected override initView(): void {
    this.onTap(this.addChild(smallPrimaryButton("team_buy_rank", OVER_BANNER)), () =>
      SwitchHelps.openWorldRank([RankType.TEAMBUY_RANK]),
    );
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return Language.getString("funny119", actData.p1);
  }
}
