/*
 * Draws a tab as a plate with an icon, a name and a looping effect. A state change runs through
 * `invalidateState` to `drawIcon`, which asks `iconOf` for the picture and sets or empties the
 * effect's key.
 */
import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import { alter, FILL, group, image, label, skin } from "@/engine";
import { type BaseIconView, iconView } from "@/widgets/items/BaseIconView";
import { EffectData } from "../effects/EffectData";
import { colors, DOT_CORNER, ONE_LINE, themeArt } from "../theme";
import { FrameTabEffect } from "./FrameTabEffect";
import { TabButton } from "./TabButton";

const ICON_SIZE = 54;
/**
 * With no size of its own, centring puts its origin on the tab's middle: x is 44 in a tab 88 wide.
 */
const MOTES = { horizontalCenter: 0, top: 34, width: 0, height: 0 } as const;

const iconTabSkin = skin("FunnyTopBtnSkin", () => {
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

/** A tab with an icon over its name. Motes rise from the selected one. */
export class IconTabButton extends TabButton {
  /**
   * Assigned after `motes` and `iconOf`, so once it exists `drawIcon` can use all three.
   */
  private readonly iconView: BaseIconView;
  private readonly motes = new FrameTabEffect();

  /** @param iconOf The path of its icon. */
  constructor(
    name: string,
    private readonly iconOf: (selected: boolean) => string,
  ) {
    super(iconTabSkin);
    this.label = name;
    this.iconView = iconView({ horizontalCenter: 0, top: 5, width: ICON_SIZE, height: ICON_SIZE });
    this.addChildAt(this.iconView, 1);
    // Goes in one place above the icon, so the motes are drawn over it.
    this.addChildAt(this.motes.set(MOTES), 2);
    // Draws asked for during `super` were skipped, so the first one happens here.
    this.drawIcon();
  }

  override invalidateState(): void {
    super.invalidateState();
    this.drawIcon();
  }

  private drawIcon(): void {
    // The base class draws its state before the icon exists.
    if (!this.iconView) return;
    this.iconView.icon = this.iconOf(this.selected);
    // The empty text stops the motes. The quality setting is read only here, so a change to it
    // shows at the next state change.
    this.motes.source = this.selected && App.gamesetting.isHigher(DisplayQuality.High) ? EffectData.ty_lizi : "";
  }
}
