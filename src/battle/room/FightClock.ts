import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { goldPill } from "@/widgets/theme";
import { isFightHeld } from "./isFightHeld";

const fightClockSkin = skin("FightClock", () => {
  const timeTxt = countdown("time_left");
  return { root: goldPill({ right: 10, top: 190 }, timeTxt), parts: { timeTxt } };
});

/** The time that is left to beat a boss. It goes when the fight ends in any way. */
export class FightClock extends BaseUI<PartsOf<typeof fightClockSkin>> {
  private secondsLeft = 0;

  constructor() {
    super("FightClock", fightClockSkin);
  }

  show(endSecond: number): void {
    this.parts.timeTxt.endSecond = endSecond;
    this.secondsLeft = this.parts.timeTxt.remaining;
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (shown) => shown || this.dispose());
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
  }

  /** It stands still with the fight. The server tells the new end only once the fight goes on. */
  private beat(): void {
    const { timeTxt } = this.parts;
    if (isFightHeld()) timeTxt.endSecond = App.clock.serverSecond + this.secondsLeft;
    else this.secondsLeft = timeTxt.remaining;
  }
}
