/*
 * Puts the final notice over the game and ends the session. Each heartbeat takes one second off a
 * counter, and at zero the platform is told to log out. Two things can change that course: opening
 * registration lengthens the counter, and an update that lifts the limit closes the notice.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { vyr } from "@/core/log/vyr";
import { Language } from "@/core/text/Language";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { PopUI } from "@/core/ui/views/PopUI";
import type { PartsOf } from "@/engine";
import { indulgeLeaveSkin } from "./indulge.skin";

const GRACE_SECONDS = 60;
/** A name and eighteen digits take longer. */
const REGISTRATION_SECONDS = 300;

/** Says that the player must stop, and logs out at a tap or after a minute. */
export class IndulgeLeaveView extends PopUI<PartsOf<typeof indulgeLeaveSkin>> {
  private secondsLeft = GRACE_SECONDS;

  constructor() {
    super("IndulgeLeaveView", indulgeLeaveSkin);
  }

  override preData(text: string): void {
    this.parts.descTxt.richText = text;
  }

  override show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Cover);
  }

  protected override initEvent(): void {
    const { okBtn, closeBtn, registerBtn } = this.parts;
    // Closing counts as agreeing, so neither button leads back into the game.
    for (const button of [okBtn, closeBtn]) this.onTap(button, () => vyrPlatSdk.gameLogout());
    this.onTap(registerBtn, this.register);
    this.addGevent(QVEvent.HEARTBEAT, this.countDown);
    this.addGevent(GEvent.INDULGE_UPDATE, () => !App.indulge.isLimited && this.dispose());
  }

  protected override initData(): void {
    const { registerTxt, registerBtn } = this.parts;
    registerTxt.visible = registerBtn.visible = !App.indulge.isRegistered;
  }

  protected override removeEvent(): void {
    // The registration pop-up reads this flag to choose its layer, so once the notice is gone it
    // must open among the ordinary pop-ups again.
    App.indulge.isOpenAuthen = false;
  }

  private register(): void {
    // The countdown goes on beneath the registration pop-up, so it needs the longer time.
    this.secondsLeft = REGISTRATION_SECONDS;
    void App.ui.showPopup("IndulgeRegisterView");
  }

  private countDown(): void {
    // From 60 the label shows 60 down to 1, and the heartbeat after that finds 0 and logs out.
    if (this.secondsLeft <= 0) {
      this.removeGevent(QVEvent.HEARTBEAT, this.countDown);
      vyrPlatSdk.gameLogout();
      return;
    }
    this.parts.okBtn.label = Language.getString("471", this.secondsLeft);
    vyr.log(`防沉迷退出倒计时：${this.secondsLeft}`);
    this.secondsLeft--;
  }
}
