/*
 * Writes one line for each step of a suit, saying what the step gives and whether the suit has
 * reached it. The row supplies the attributes, and the collection supplies the suit's grade and
 * card count. The relic version changes the collection, the card type and part of the text, and
 * keeps the drawing in dataChanged as it is.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, cssColor, spacing, star, tick } from "@/widgets/theme";
import { AnecdoteMaster } from "../protocol";
import { type SuitState, stepAttrs } from "../SuitState";

const MARK = 20;

export const attrItemSkin = skin("AnecdoteSuitAttrItem", () => {
  const lightImg = tick({ width: MARK, height: MARK });
  const grayImg = star({ width: MARK, height: MARK, alpha: 0.35 });
  const descLab = caption({ flex: 1 });
  return {
    root: row({ gap: spacing.sm, minHeight: 24 }, group({ width: MARK, height: MARK }, lightImg, grayImg), descLab),
    parts: { lightImg, grayImg, descLab },
  };
});

/** What one step of a suit gives: lit once it is reached, and until then with the cards that it asks for. */
export class AnecdoteSuitAttrItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof attrItemSkin>> {
  /**
   * The subclass sets its own value only after this class's constructor has run, so it must not be
   * read during construction. The cards getter has no such limit.
   */
  protected cardMasType: number = AnecdoteMaster.Card;

  constructor() {
    super(attrItemSkin);
  }

  protected get cards(): SuitState {
    return App.anecdote;
  }

  /**
   * A description on the attributes wins over the list built from them. Only a missing one falls
   * through; an empty one is kept.
   */
  protected textOf(step: UpgradeTemp): string {
    const attrs = stepAttrs(step);
    return attrs?.desc ?? AttributeUtil.getAttrArrByTemp(attrs).join("  ");
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.ANECDOTE_INFO]);
  }

  protected override dataChanged(step: UpgradeTemp): void {
    const { lightImg, grayImg, descLab } = this.parts;
    // Everything is cleared before the early return, so that a step without attributes does not
    // keep the marks and text of the row shown before it.
    lightImg.visible = grayImg.visible = false;
    descLab.richText = "";
    if (!stepAttrs(step)) return;
    const text = this.textOf(step);
    // The grade of the step is looked up by its tid and compared with that of the suit. A suit at
    // grade 2 lights steps 1 and 2 and leaves step 3 grey.
    const isReached = this.cards.getShanhaiSuitGrade(step.sonType) >= UpgradeTemplate.getGradeByTid(step.tid);
    lightImg.visible = isReached;
    grayImg.visible = !isReached;
    descLab.textColor = isReached ? Color.xf9f3d7 : Color.x989898;
    // A step not yet reached also shows its progress: with 3 cards counted and a p6 of 5, the text
    // receives 3 and 5.
    descLab.richText = isReached
      ? Language.getString("anecdote01", text)
      : Language.getString(
          "anecdote02",
          StringUtil.changeAllColorStr(text, cssColor(Color.x989898)),
          this.cards.getSuitCardCount(step.sonType, this.cardMasType),
          step.p6 ?? 0,
        );
  }
}

/** The same for relics, whose steps may also strengthen the relics themselves. */
export class AnecdoteQiwuSuitAttrItem extends AnecdoteSuitAttrItem {
  protected override cardMasType = AnecdoteMaster.RelicCard;

  protected override get cards(): SuitState {
    return App.timeHoly;
  }

  protected override textOf(step: UpgradeTemp): string {
    const attrs = super.textOf(step);
    // The step's own description is added only when p7 is set and not 0.
    return step.p7 ? `${attrs}  ${step.desc ?? ""}` : attrs;
  }
}
