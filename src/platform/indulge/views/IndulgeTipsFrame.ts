/*
 * Shows a warning whose text is fixed when it opens: the whole hours played, and whether earnings
 * have stopped. As the text does not count on, an update of the record closes the frame rather
 * than redrawing it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { HOUR_SECONDS } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { PlayTime } from "../rules";
import { indulgeTipsSkin } from "./indulge.skin";

/** Tells the player how long the game has been going. */
export class IndulgeTipsFrame extends BasePopFrame<PartsOf<typeof indulgeTipsSkin>> {
  constructor(id: string) {
    super(id, indulgeTipsSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
    this.onTap(this.parts.registerBtn, () => {
      this.dispose();
      void App.ui.showPopup("IndulgeRegisterView");
    });
    this.refreshOn([GEvent.INDULGE_UPDATE, GEvent.SWITCH_CHANGE], this.dispose);
  }

  protected override initData(): void {
    const { t } = App.indulge.indulgeVO;
    const key = t < PlayTime.NoIncome ? "indulge16" : "indulge17";
    const { descTxt, registerTxt, registerBtn } = this.parts;
    // Part hours are dropped: 5.5 hours is 19800 seconds, below the mark of 28800, and gives
    // "indulge16" with 5. At exactly 28800 it is "indulge17" with 8.
    descTxt.richText = Language.getString(key, Math.floor(t / HOUR_SECONDS));
    registerTxt.visible = registerBtn.visible = !App.indulge.isRegistered;
  }
}
