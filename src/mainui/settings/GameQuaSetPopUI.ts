/*
 * Lets the player pick a display quality and writes it to the settings when the OK button is
 * tapped. Until then the choice lives in the toggle group alone.
 */
import { App } from "@/core/App";
import { holdGuides } from "@/core/guide/viewReports";
import { DisplayQuality } from "@/core/settings/protocol";
import { PopUI } from "@/core/ui/views/PopUI";
import { type PartsOf, ToggleButtonGroup } from "@/engine";
import { gameQuaSetSkin } from "./GameQuaSetPopUI.skin";

/** Explains the display qualities and suggests the middle one. */
export class GameQuaSetPopUI extends PopUI<PartsOf<typeof gameQuaSetSkin>> {
  private readonly qualities = new ToggleButtonGroup(this.parts.quaBtns);

  constructor() {
    super("GameQuaSetPopUI", gameQuaSetSkin);
  }

  protected override initView(): void {
    this.qualities.selectedIndex = DisplayQuality.Middle - 1;
  }

  protected override initEvent(): void {
    holdGuides(this);
    this.onTap(this.parts.closeBtn, this.__closeBtnHandler);
    this.onTap(this.parts.okBtn, () => {
      // Indexes start at 0 and qualities at 1, so the first button, index 0, is stored as 1.
      App.gamesetting.displayqua = this.qualities.selectedIndex + 1;
      App.gamesetting.saveData();
      this.dispose();
    });
  }
}
