/*
 * Draws one row of a feedback track, with the free reward and the progress above and the paid pack
 * below. Each entry carries its track, so the row asks that for progress and target and needs to
 * know nothing of the feature measured. Claiming and buying both depend on the one comparison in
 * `isReached`. Data comes in through `dataChanged`; taps lead to the track, to a pack request, to
 * the purchase or to an alert.
 */
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { isPackBought } from "@/shop/packs/isPackBought";
import { PackAction } from "@/shop/packs/PackAction";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseListTween2 } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, divider, rowPlate, spacing, stamp } from "@/widgets/theme";
import { type FeedbackTrack, feedbackProgress, feedbackTarget } from "../feedbackTracks";
import type { FeedbackStep } from "../rules";

export interface FeedbackEntry extends FeedbackStep {
  track: FeedbackTrack;
}

const ICON_SIZE = 64;

const itemSkin = skin("AchieveFeedbackItem", () => {
  const titleLab = bodyText({ flex: 1, bold: true });
  const freeGoods = rewardStrip({ size: ICON_SIZE, justify: "start" });
  const action = claimButton();
  const paidGoods = rewardStrip({ size: ICON_SIZE, justify: "start", flex: 1 });
  const buyBtn = priceButton({ name: "buyBtn" });
  const boughtMark = stamp("pack_bought");
  const mainGroup = rowPlate(
    column(
      { flex: 1, gap: spacing.sm },
      row({ gap: spacing.md }, freeGoods, titleLab, action),
      divider(),
      row({ gap: spacing.md }, paidGoods, buyBtn, boughtMark),
    ),
  );
  return { root: mainGroup, parts: { mainGroup, titleLab, freeGoods, action, paidGoods, buyBtn, boughtMark } };
});

/** A target of a feedback track. Its pack can be bought as soon as it is reached. */
export class AchieveFeedbackItem extends BaseItemRenderer<FeedbackEntry, PartsOf<typeof itemSkin>> {
  private readonly purchase = new PackAction(this.parts.buyBtn, this.parts.boughtMark);
  private readonly guard = new TapGuard();
  private readonly motion = new BaseListTween2(3);

  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, this.buy);
  }

  protected override dataChanged({ track, free, paid }: FeedbackEntry): void {
    const { titleLab, freeGoods, action, paidGoods } = this.parts;
    // Read once, so that the reward strip and the claim button show the same state.
    const isClaimed = isPackBought(free);
    titleLab.richText = progressText(track, free);
    // Just the first of the free goods is shown, even if the preview lists more; the paid strip
    // below shows its whole preview.
    freeGoods.goods = previewGoods(free.preview).slice(0, 1);
    freeGoods.claimed = isClaimed;
    paidGoods.goods = previewGoods(paid.preview);
    paidGoods.claimed = isPackBought(paid);
    action.show({
      state: claimStateOf(this.isReached, isClaimed),
      claim: () => {
        // A tap that the guard refuses sends nothing. Otherwise a track with its own `claim`
        // handles the reward, and the ordinary pack request is left for tracks without one.
        if (!this.guard.accept()) return;
        if (track.claim) track.claim(free);
        else DirectBuyMsgProxy.buyGoodPackageWithTicket(free.tid);
      },
      go: () => track.jump(free),
    });
    this.purchase.show(paid);
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  /**
   * Worked out anew at each use, so a tap on the buy button is judged by the progress of that
   * moment and not by that of the last drawing. A row without data counts as not reached.
   */
  private get isReached(): boolean {
    const { data } = this;
    return data ? feedbackProgress(data.track, data.free) >= feedbackTarget(data.track, data.free) : false;
  }

  private buy(): void {
    if (!this.data) return;
    if (this.isReached) this.purchase.run(this.data.paid);
    else Alert.show(Language.getString("themeweek24"), { buttons: Alert.YES });
  }
}

function progressText(track: FeedbackTrack, free: FeedbackStep["free"]): string {
  const [progress, target] = [feedbackProgress(track, free), feedbackTarget(track, free)];
  // Reaching the target exactly is enough, as in `isReached`: 5 of 5 takes `Color.C`, 4 of 5 takes
  // `Color.D`. The raw numbers are compared here, before they are formatted as text.
  const color = progress >= target ? Color.C : Color.D;
  const values = [progress, target].map((value) => StringUtil.formatNumber(value));
  return StringUtil.getString(free.desc ?? "", Language.getString("achiFeed", color, ...values));
}
