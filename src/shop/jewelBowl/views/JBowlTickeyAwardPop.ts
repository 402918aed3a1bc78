/*
 * Shows in a pop-up what a batch of opened tickets brought: picture, grade and number of the best
 * ticket, and the goods of all of them. Everything is set in preData from the award handed in, and
 * the class listens to no events.
 */
import { mergeGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, spacing } from "@/widgets/theme";
import { gradePicture } from "../bowlArt";
import { luckyNumber } from "../numberText";
import type { JBowlAward } from "../protocol";
import { prizeGoods } from "../rules";

const awardSkin = skin("JBowlTickeyAwardPop", () => {
  const gradeImg = iconView({ width: 110, height: 110, alignSelf: "center" });
  const gradeLab = bodyText({ textAlign: "center", bold: true });
  const numLab = bodyText({ textAlign: "center" });
  const rewards = rewardStrip({ size: 64 });
  const frameGroup = popGroup("jewelbowl_award", { gap: spacing.md }, gradeImg, gradeLab, numLab, rewards);
  return { root: frameGroup, parts: { frameGroup, gradeImg, gradeLab, numLab, rewards } };
});

/** What the player's tickets have brought. */
export class JBowlTickeyAwardPop extends BasePopFrame<PartsOf<typeof awardSkin>> {
  constructor() {
    super("JBowlTickeyAwardPop", awardSkin);
  }

  override preData(award: JBowlAward): void {
    const { gradeImg, gradeLab, numLab, rewards } = this.parts;
    // A smaller grade is a better one, so of 4, 2 and 5 the ticket of grade 2 is shown; among
    // equals the first in the award wins. The copy keeps the caller's array in its order, as sort
    // works in place.
    const [best] = [...award].sort((a, b) => a.grade - b.grade);
    // An empty award leaves the parts untouched.
    if (!best) return;
    gradeImg.source = gradePicture(best.grade);
    gradeLab.text = Language.getString(`jewelbowl_grade_${best.grade}`);
    numLab.text = luckyNumber(best.number);
    rewards.goods = mergeGoods(award.flatMap(({ grade }) => prizeGoods(grade)));
  }
}
