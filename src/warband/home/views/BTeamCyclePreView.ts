import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { OPEN_CONDITIONS } from "@/core/conditions/rules";
import { DAY_SECONDS, MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, row, skin, spacer } from "@/engine";
import { rewardKey } from "@/social/ranks/rankSteps";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, page, panel, sectionHeading, spacing } from "@/widgets/theme";
import { BandSwitch, SEASON_REWARDS } from "../../model/rules";
import { BattleTeamTopView } from "./BattleTeamTopView";

const previewSkin = skin("BTeamCyclePreView", () => {
  const rewards = rewardStrip({ size: 72 });
  const timeTxt = countdown("btc8", { visible: false });
  const root = page(
    { gap: spacing.lg },
    new BattleTeamTopView(),
    spacer(),
    panel(
      bodyText("bt119", { textAlign: "center" }),
      sectionHeading("band_season_prize"),
      row({ justify: "center" }, rewards),
      row({ justify: "center" }, timeTxt),
    ),
    spacer(),
  );
  return { root, parts: { rewards, timeTxt } };
});

/** The server second at which the first season begins, if that is a matter of days. */
function openingSecond(): number | undefined {
  const [row] = PrivilegeTempCate.instance.getTempByMasAndSonType(OPEN_CONDITIONS, BandSwitch.Season);
  if (row?.condictionType !== ConditionType.ServerDay) return undefined;
  return DateUtil.getOpenServerZeroClock() / MS_PER_SECOND + DAY_SECONDS * ((row.condictionValue ?? 1) - 1);
}

/** What the first season will bring, and when it begins. The band can gather meanwhile. */
export class BTeamCyclePreView extends BaseUI<PartsOf<typeof previewSkin>> {
  constructor() {
    super("BTeamCyclePreView", previewSkin);
  }

  protected override initData(): void {
    const { rewards, timeTxt } = this.parts;
    rewards.goods = App.goods.getGoodsListByPreId(rewardKey(SEASON_REWARDS, 1) ?? "");
    const endSecond = openingSecond();
    timeTxt.set({ endSecond, visible: endSecond !== undefined });
  }
}
