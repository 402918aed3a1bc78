/*
 * Draws one entry in the list of card types, with icon, name, a line of text and a red dot.
 * Whether the type is reached decides the look: a closed one is grey and faint, and its text gives
 * way to the condition. The entry is drawn anew on the card events, and limitOf words the
 * condition both here and for the tip of the slots view.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, insetPanel, ONE_LINE, outlinedText, redDot, slotHighlight, textSizes } from "@/widgets/theme";
import { randomCardArt } from "../cardArt";
import { RANDOM_CARD_EVENTS } from "../RandomCardManager";
import { randomCardChecks } from "../redPoints";

const CELL = { width: 122, height: 118 } as const;

const typeSkin = skin("RandomCardTypeItem", () => {
  const iconImg = iconView({ horizontalCenter: 0, top: 6, width: 62, height: 62 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 6, right: 6, top: 68, size: textSizes.body });
  const descLab = outlinedText({ ...ONE_LINE, left: 6, right: 6, bottom: 8, size: textSizes.tiny });
  // Lies in the same spot as descLab. dataChanged hides that one while the type is closed and
  // empties this one once it is open, so the two texts never overlap.
  const limitLab = outlinedText({
    ...ONE_LINE,
    left: 4,
    right: 4,
    bottom: 8,
    size: textSizes.tiny,
    textColor: colors.warning,
  });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redImg = redDot({ right: 0, top: 0 });
  const mainGroup = group(
    FILL,
    insetPanel({ ...FILL, touchEnabled: false }),
    iconImg,
    nameLab,
    descLab,
    limitLab,
    highlight,
    redImg,
  );
  return {
    root: group({ ...CELL, touchThrough: false }, mainGroup),
    parts: { iconImg, nameLab, descLab, limitLab, redImg },
    states: { selected: [alter(highlight, { visible: true }), alter(mainGroup, { left: 3, right: -3 })] },
  };
});

/** A type of cards; one that is not open yet says what opens it. */
export class RandomCardTypeItem extends BaseItemRenderer<PrivilegeTemp, PartsOf<typeof typeSkin>> {
  private readonly listTween = new BaseListTween();

  constructor() {
    super(typeSkin);
    // The tween helper is not part of the skin, so its disposal is tied to this component here.
    this.own(() => this.listTween.dispose());
  }

  protected override initEvent(): void {
    this.refreshOn(RANDOM_CARD_EVENTS);
  }

  protected override dataChanged(type: PrivilegeTemp): void {
    const { iconImg, nameLab, descLab, limitLab, redImg } = this.parts;
    const isReached = PrivilegeHelp.isReachByTemp(type);
    // Both cases set filters and alpha, as an entry drawn grey before must get its full colours
    // back.
    iconImg.set({
      source: randomCardArt.getRandomTypeIcon(type.sonType),
      filters: isReached ? [] : [UIFilter.getGrayFilter()],
      alpha: isReached ? 1 : 0.4,
    });
    nameLab.text = Language.getString(`rc_18_${type.sonType}`);
    descLab.set({ text: type.tempName ?? "", visible: isReached });
    limitLab.richText = isReached ? "" : limitOf(type);
    redImg.visible = randomCardChecks.checkRandomCampRed(type.sonType);
    // Registering comes first, because enterTween is not told what to move.
    this.listTween.registerTarget(this, this.itemIndex);
    this.listTween.enterTween();
  }
}

export function limitOf(type: PrivilegeTemp): string {
  // A god force condition of 3000 fills 3000 into rc_25, and a missing value counts as 0. Other
  // conditions are worded by PrivilegeHelp.
  return type.condictionType === ConditionType.GodForce
    ? Language.getString("rc_25", type.condictionValue ?? 0)
    : PrivilegeHelp.getCondDescByTemp(type);
}
