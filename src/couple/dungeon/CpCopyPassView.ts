/*
 * Counts down the seconds in which a victory takes several floors at once, and names how many.
 * Each new floor or finished map entry works out the number and the deadline afresh; the heartbeat
 * then redraws the line until time runs out or a result comes in. The deadline alone decides
 * whether the line is visible.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { group, image, type PartsOf, skin } from "@/engine";
import { ONE_LINE, valueText } from "@/widgets/theme";
import { copyArt } from "./copyArt";
import { cpSkipPass, LAST_FLOOR, QUICK_SECONDS } from "./rules";

const SIZE = { width: 380, height: 34 };
/** Above the boss's bar, in the sky: below it stand the names of the pair. */
const TOP = 48;

const passSkin = skin("CpCopyPassView", () => {
  const passTxt = valueText({ ...ONE_LINE, horizontalCenter: 0, top: 3, textColor: Color.C, size: 17 });
  return { root: group(SIZE, image(copyArt("bg"), SIZE), passTxt), parts: { passTxt } };
});

/** For so long a victory takes several floors at once. It begins anew with every floor. */
export class CpCopyPassView extends BaseUI<PartsOf<typeof passSkin>> {
  private endSecond = 0;
  private _pass = 0;

  constructor() {
    super("CpCopyPassView", passSkin);
    this.touchEnabled = this.touchChildren = false;
    this.__passhandler();
  }

  /** The last floor leads to no other. */
  __passhandler(): void {
    const { pass, fought } = App.cp.cpCamInfo;
    // The floor now being fought is one more than those fought before. With `fought` 0 the skip is
    // 4, with 1 it is 3, and from 2 on it stays at 2. At `pass` 98 at most 2 floors remain, at 99
    // only 1.
    this._pass = Math.min(cpSkipPass(fought + 1), LAST_FLOOR - pass);
    // A single floor is no skip, so the deadline becomes 0, which hides the line.
    this.endSecond = this._pass > 1 ? App.clock.serverSecond + QUICK_SECONDS : 0;
    this.showTime();
    this.set({ horizontalCenter: 0, top: TOP });
    App.layer.addToLayer(this, Layer.Frames);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_ENTER_OVER, () => this.__passhandler());
    // The fight is decided, so the countdown goes at once instead of running on through the
    // result.
    this.addGevent(GEvent.MAP_RESULT, () => {
      this.endSecond = 0;
      this.showTime();
    });
    this.addGevent(QVEvent.HEARTBEAT, this.showTime);
  }

  private showTime(): void {
    const seconds = App.clock.secondsUntil(this.endSecond);
    this.visible = seconds > 0;
    this.parts.passTxt.richText = Language.getString("teamcopy28", seconds, this._pass);
  }
}
