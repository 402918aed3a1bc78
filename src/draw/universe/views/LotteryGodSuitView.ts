/*
 * Lays out the god-suit page and fills it for the current step. The base view drives it: its
 * update works out the step, then calls `stepTitle` and `showPrizes`.
 */
import { Language } from "@/core/text/Language";
import { column, FILL, list, type PartsOf } from "@/engine";
import { spacing } from "@/widgets/theme";
import { LotteryKind } from "../protocol";
import { grandPrizes, ordinaryPrizes } from "../rules";
import { LotteryBestItem } from "./LotteryBestItem";
import { PrizeStrip } from "./PrizeStrip";
import { StepLotteryView } from "./StepLotteryView";
import { stepLotterySkin } from "./StepLotteryView.skin";

const suitViewSkin = stepLotterySkin("LotteryGodSuitView", () => {
  const bestList = list({ renderer: LotteryBestItem, horizontal: true, gap: 70, alignSelf: "center" });
  // With -1 this strip runs to the right; the lower one gets 1 and runs to the left.
  const upperStrip = new PrizeStrip(-1);
  const lowerStrip = new PrizeStrip(1);
  const content = column(
    { ...FILL, top: 104, bottom: 190, gap: spacing.xl, justify: "center" },
    upperStrip,
    bestList,
    lowerStrip,
  );
  return { content, parts: { bestList, upperStrip, lowerStrip } };
});

/** The god-suit lottery: two grand prizes between two strips that run against each other. */
export class LotteryGodSuitView extends StepLotteryView<PartsOf<typeof suitViewSkin>> {
  /**
   * Sends each result, even one of ten prizes, to the result pop-up instead of the cards.
   */
  protected override readonly showsCards = false;

  constructor() {
    super("LotteryGodSuitView", suitViewSkin, LotteryKind.GodSuit);
  }

  protected stepTitle(): string {
    return Language.getString("lottery11");
  }

  protected showPrizes(step: number): void {
    const { bestList, upperStrip, lowerStrip } = this.parts;
    const [upper, lower] = ordinaryPrizes(this.kind, step);
    // Steps count from 1 and the array from 0, so step 1 reads entry 0. A step without an entry
    // leaves the list empty.
    bestList.items = (grandPrizes(this.kind)[step - 1] ?? []).map((itemId) => ({ itemId, kind: this.kind }));
    upperStrip.prizes = upper;
    lowerStrip.prizes = lower;
  }
}
