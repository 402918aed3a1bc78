/*
 * Shows the chosen fairy card with its stars, power, attributes and the costs of raising it, above
 * a list of all the cards. A tap sends a request and changes nothing on the page itself; the new
 * record arrives with FAIRYCARD_INFO, which runs `updateView` again. That method reads the star
 * and grade from `App.fairycard`, and also runs when another card is chosen. The last drawn state
 * is kept, so that a rise can be told from a mere change of card.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { CENTER, column, FILL, group, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  bodyText,
  caption,
  goldPanel,
  heading,
  page,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { FairyCardMsgProxy } from "../FairyCardMsgProxy";
import { starCost, TOP_GRADE } from "../FairyCardState";
import { fairyCardPicture } from "../fairyArt";
import { calPrecent } from "../fairyCurves";
import { FAIRY_CARD } from "../protocol";
import { FairyCardItem } from "./FairyCardItem";

const STARS = 5;
const CARD = { width: 225, height: 300 } as const;

const fairySkin = skin("FairyCardView", () => {
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const starView = generalStarView({ maxStar: STARS, scaleX: 0.8, scaleY: 0.8 });
  const cardImg = iconView({ ...CENTER, ...CARD });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const gradeLab = heading();
  const totalLab = caption({ wordWrap: false });
  const attrLab = bodyText();
  const [gradeCost, starCostItem] = [costLine(), costLine()];
  const gradeBtn = secondaryButton("public008");
  const starBtn = primaryButton();
  // Takes the place of the buttons when neither stars nor grades can go further.
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const cardList = list({ renderer: FairyCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const stage = group(
    { flex: 1 },
    frameBone(CENTER),
    cardImg,
    column({ horizontalCenter: 0, top: -6, gap: 0, align: "center" }, nameLab, starView),
    power,
  );
  // Stacks a cost over its button, so that hiding the column takes both away together.
  const buy = (cost: typeof gradeCost, button: typeof gradeBtn) =>
    column({ flex: 1, gap: spacing.xs, align: "center" }, cost, button);
  const [gradeGroup, starGroup] = [buy(gradeCost, gradeBtn), buy(starCostItem, starBtn)];
  return {
    root: group(
      FILL,
      page(
        { gap: spacing.sm, padding: [12, 20] },
        stage,
        goldPanel(row(gradeLab, spacer(), totalLab), attrLab),
        row({ gap: spacing.md }, gradeGroup, starGroup),
        maxImg,
        scroller({ height: CARD_CELL.height }, cardList),
      ),
    ),
    parts: {
      nameLab,
      starView,
      cardImg,
      power,
      gradeLab,
      totalLab,
      attrLab,
      gradeGroup,
      starGroup,
      gradeCost,
      starCostItem,
      gradeBtn,
      starBtn,
      maxImg,
      cardList,
    },
  };
});

/** The fairy cards. Stars multiply what a card gives, and exp stretches it. */
export class FairyCardView extends BaseUI<PartsOf<typeof fairySkin>> {
  /**
   * What the page drew last, for `celebrate` to compare with; undefined until the first drawing.
   */
  private shown: { card: number; star: number; grade: number } | undefined;

  constructor() {
    super("FairyCardView", fairySkin);
  }

  protected override initEvent(): void {
    const { cardList, gradeCost, gradeBtn, starCostItem, starBtn } = this.parts;
    const { fairycard } = App;
    this.addEnginEvent(cardList, "change", this.updateView);
    // The card is read inside the callback, so the request goes out for the card selected at that
    // moment, not the one selected at binding.
    gradeCost.bind(gradeBtn, () => FairyCardMsgProxy.sendGradeInfo(this.card));
    starCostItem.bind(starBtn, () => FairyCardMsgProxy.sendStarInfo(this.card));
    this.refreshOn([GEvent.FAIRYCARD_INFO], this.updateView);
    // The order is settled here and not in `updateView`, so a card that gains its first star keeps
    // its place in the list instead of jumping away under the player. Selecting the first entry
    // then gives `updateView` a row to draw.
    cardList.items = rowsOf(FAIRY_CARD).sort(fairycard.cardSort);
    cardList.selectedIndex = 0;
  }

  protected override initData(): void {
    this.updateView();
  }

  /**
   * Gives 0 when nothing is selected; `updateView` returns early in that case.
   */
  private get card(): number {
    return this.parts.cardList.selectedItem?.sonType ?? 0;
  }

  private updateView(): void {
    const { parts, card } = this;
    const { selectedItem: row } = parts.cardList;
    if (!row) return;
    const { fairycard } = App;
    const [star, grade] = [fairycard.getCardStar(card), fairycard.getCardGrade(card)];
    // Attributes are multiplied by the star count, so a card without stars would show nothing. It
    // is previewed as if it had one star: a worth of 1260 per mille gives 1.26 times the base
    // attributes instead of 0.
    const attrs = fairycard.attrsOf(row, Math.max(1, star));
    this.celebrate(star, grade);
    parts.nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    parts.starView.currStar = star;
    parts.cardImg.set({ source: fairyCardPicture(card), filters: star > 0 ? [] : [UIFilter.getDarkFilter()] });
    parts.power.update(powerOf(attrs));
    // This is the sum for the whole card type, taken from the record's two power values, while the
    // power above is for the selected card alone.
    parts.totalLab.text = Language.getString("fairycard_total", fairycard.getAllCardCapByType(FAIRY_CARD));
    // The worth comes in per mille and is shown in per cent: 1260 reads as 126.
    parts.gradeLab.text = Language.getString("fairycard_grade", grade, calPrecent(grade, row) / PER_MILLE_IN_PERCENT);
    // Puts the attributes on one flowing line instead of one below the other.
    parts.attrLab.richText = attrText(attrs).replaceAll("\n", "，");
    this.showCosts(row, star, grade);
  }

  /**
   * Decides which ways of raising are offered. A card with no stars gets the star column alone, an
   * activated one may have both, and the stamp appears when both limits are reached.
   */
  private showCosts(row: UpgradeTemp, star: number, grade: number): void {
    const { gradeGroup, starGroup, gradeCost, starCostItem, starBtn, maxImg } = this.parts;
    // Follows the same conditions as `gradeVerdict`: a card needs a star before it can take exp,
    // and stops at `TOP_GRADE`.
    const canBeFed = star > 0 && grade < TOP_GRADE;
    const gainsStars = star < row.maxgrade;
    gradeGroup.visible = canBeFed;
    starGroup.visible = gainsStars;
    // A cost is worked out only while its column is shown, and cleared otherwise, so no price is
    // left over from the card selected before.
    gradeCost.cost = canBeFed ? App.fairycard.gradeCost(row) : undefined;
    starCostItem.cost = gainsStars ? starCost(row) : undefined;
    starBtn.label = Language.getString(star > 0 ? "sets_star_up" : "public012");
    maxImg.visible = !canBeFed && !gainsStars;
  }

  /**
   * Plays an effect when the same card stands higher than at the last drawing. From 0 to 1 star it
   * plays the activation effect, from 1 to 2 the star effect; a grade is looked at only if the
   * star has not risen.
   */
  private celebrate(star: number, grade: number): void {
    const { shown, card } = this;
    // Stored before the early return, so that a first drawing or a switch of card becomes the base
    // for the next comparison without playing anything.
    this.shown = { card, star, grade };
    if (shown?.card !== card) return;
    if (star > shown.star) SuccessTips.playEffect(shown.star > 0 ? SuccessTips.shengxing : SuccessTips.jihuo);
    else if (grade > shown.grade) SuccessTips.playEffect(SuccessTips.shengji);
  }
}
