/*
 * Announces the first season with a strip of its prizes that scrolls without end and a countdown
 * to the day it opens. The skin lays out the page. initData then fetches the prizes of the first
 * reward step, starts the scrolling and sets the countdown from the opening condition of the
 * season switch. Both parts cope with missing configuration: no prizes means no scrolling, and no
 * date hides the countdown.
 */
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { OPEN_CONDITIONS } from "@/core/conditions/rules";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DAY_SECONDS, MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, row, skin, spacer } from "@/engine";
import { rewardKey } from "@/social/ranks/rankSteps";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, page, panel, sectionHeading, spacing } from "@/widgets/theme";
import { openingTasksButton } from "../../found/views/openingTasksButton";
import { BandSwitch, SEASON_REWARDS } from "../../model/rules";
import { BattleTeamTopView } from "./BattleTeamTopView";

const ICON = 72;
const STEP = ICON + spacing.sm;
const SHOWN = 4;

const previewSkin = skin("BTeamCyclePreView", () => {
  // Four icons with the three gaps between them: the last step's gap is taken off, so no blank
  // edge shows.
  const rewards = rewardStrip({ size: ICON, justify: "start", width: SHOWN * STEP - spacing.sm });
  const timeTxt = countdown("btc8", { visible: false });
  const root = page(
    { gap: spacing.lg },
    new BattleTeamTopView(),
    row({ justify: "center" }, openingTasksButton()),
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
  // Days count from 1, the opening day itself: a condition value of 8 gives that day's midnight
  // plus 7 days. A missing value counts as day 1.
  return DateUtil.getOpenServerZeroClock() / MS_PER_SECOND + DAY_SECONDS * ((row.condictionValue ?? 1) - 1);
}

/** What the first season will bring, and when it begins. The band can gather meanwhile. */
export class BTeamCyclePreView extends BaseUI<PartsOf<typeof previewSkin>> {
  constructor() {
    super("BTeamCyclePreView", previewSkin);
  }

  protected override initData(): void {
    const { timeTxt } = this.parts;
    const prizes = App.goods.getGoodsListByPreId(rewardKey(SEASON_REWARDS, 1) ?? "");
    // With no prizes the scroll position would be taken modulo zero and become NaN.
    if (prizes.length > 0) this.showInTurn(prizes);
    const endSecond = openingSecond();
    timeTxt.set({ endSecond, visible: endSecond !== undefined });
  }

  /** Lets the prizes pass by for ever: those that show at the end are those of the beginning. */
  private showInTurn(prizes: readonly GoodsInfo[]): void {
    const { rewards } = this.parts;
    // Five prizes fill nine places: 0 to 4, then 0 to 3 again.
    rewards.goods = sequence(prizes.length + SHOWN).flatMap((place) => prizes[place % prizes.length] ?? []);
    const turn = () => {
      // Moves one unit a frame. After a full round of prizes the window shows the repeated ones,
      // so the jump back to 0 goes unseen as long as STEP equals the distance between icons in the
      // strip.
      rewards.scrollH = (rewards.scrollH + 1) % (prizes.length * STEP);
    };
    App.enterFrame.registeEnterFrame(turn, this);
  }
}
