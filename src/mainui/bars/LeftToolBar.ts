/*
 * Gives the folding bar its place on the left edge, with the toggle on top and the buttons in
 * columns below it. `CollapsibleBar` chooses the buttons and their sections, and this class only
 * measures the space and passes both to `placeButtons`.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, skin } from "@/engine";
import { BarType } from "../BarType";
import { BUTTON, barMetrics } from "../barMetrics";
import type { BarButton } from "../buttons/BarButton";
import { TopToolsSecBar } from "../buttons/SubBar";
import { CollapsibleBar, foldToggle, TOGGLE_SIZE } from "./CollapsibleBar";
import { placeButtons } from "./placeButtons";

const { margin, leftBarTop, leftBarBottom } = barMetrics;

const leftToolBarSkin = skin("LeftToolBar", () => {
  // Centred over the first column: with buttons 76 wide, the toggle of 36 starts at 20.
  const switchBtn = foldToggle({ x: (BUTTON.width - TOGGLE_SIZE) / 2 });
  const bigGroup = group({ y: TOGGLE_SIZE });
  return { root: group({ left: margin, top: leftBarTop }, bigGroup, switchBtn), parts: { switchBtn, bigGroup } };
});

/** The buttons of packs and, below them, of events, down the left edge. */
export class LeftToolBar extends CollapsibleBar<PartsOf<typeof leftToolBarSkin>> {
  protected override _barType = BarType.Left;
  protected readonly bar = "left";
  protected override readonly groups = { table: StaticData.LEFTTOOL_BAR_BTN_GROUP, subBar: TopToolsSecBar.instance };

  constructor() {
    super("LeftToolBar", leftToolBarSkin);
  }

  static get instance(): LeftToolBar {
    return singleton(LeftToolBar);
  }

  protected placeSections(sections: readonly (readonly BarButton[])[]): void {
    // Takes off all that lies above and below the columns. The toggle counts because `bigGroup`
    // starts beneath it, and without that term the columns would reach too far down by its height.
    const height = App.layer.barLayer.height - leftBarTop - TOGGLE_SIZE - leftBarBottom;
    placeButtons(this.parts.bigGroup, sections, { width: 2 * BUTTON.width, height, from: "top left", flow: "columns" });
  }
}
