/*
 * Builds the tab button of one activity from a skin with a face, a name line and a corner image,
 * and adds an icon view in code. The skin's selected state swaps only the face and the text
 * colour. The icon therefore has to be drawn again whenever the button's state is invalidated,
 * besides the first time in the constructor.
 */
import { IconManager } from "@/core/resources/IconManager";
import { alter, FILL, group, image, label, skin } from "@/engine";
import { TabButton } from "@/widgets/frame/TabButton";
import { type BaseIconView, iconView } from "@/widgets/items/BaseIconView";
import { colors, DOT_CORNER, ONE_LINE, themeArt } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";

const ICON_SIZE = 54;

const funnyTopBtnSkin = skin("FunnyTopBtnSkin", () => {
  const face = image({ ...FILL, source: themeArt("button_ink") });
  const labelDisplay = label({
    ...ONE_LINE,
    left: 4,
    right: 4,
    bottom: 5,
    size: 15,
    bold: true,
    textColor: colors.textSoft,
  });
  const iconDisplay = image(DOT_CORNER);
  const mainGroup = group({ width: 88, height: 84 }, face, labelDisplay, iconDisplay);
  return {
    root: mainGroup,
    parts: { mainGroup, labelDisplay, iconDisplay },
    states: {
      selected: [
        alter(face, { source: themeArt("button_gold") }),
        alter(labelDisplay, { textColor: colors.textOnGold }),
      ],
    },
  };
});

/** The tab of an activity: its icon over its name. */
export class FunnyTopBtn extends TabButton {
  private readonly iconView: BaseIconView;

  constructor(private readonly funnyData: FunnyVo) {
    super(funnyTopBtnSkin);
    this.label = funnyData.describe;
    this.iconView = iconView({ horizontalCenter: 0, top: 5, width: ICON_SIZE, height: ICON_SIZE });
    // Index 1 instead of the end: the first child stays beneath the icon, and the others are drawn
    // over it.
    this.addChildAt(this.iconView, 1);
    this.drawIcon();
  }

  override invalidateState(): void {
    super.invalidateState();
    this.drawIcon();
  }

  private drawIcon(): void {
    // The base class draws its state before the icon exists.
    if (!this.iconView) return;
    const { backicon, type } = this.funnyData;
    const iconOf = this.selected ? IconManager.getFunnyIconByType : IconManager.getFunnyUnSelIconByType;
    // A backicon of 0 gives way to the type: with backicon 0 and type 12 the icon is looked up
    // under 12.
    this.iconView.icon = iconOf(backicon || type);
  }
}
