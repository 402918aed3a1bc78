import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { goldPill } from "@/widgets/theme";

const fightClockSkin = skin("FightClock", () => {
  const timeTxt = countdown("time_left");
  return { root: goldPill({ right: 10, top: 190 }, timeTxt), parts: { timeTxt } };
});

/** The time that is left to beat a boss. It goes when the fight ends in any way. */
export class FightClock extends BaseUI<PartsOf<typeof fightClockSkin>> {
  constructor() {
    super("FightClock", fightClockSkin);
  }

  show(endSecond: number): void {
    this.parts.timeTxt.endSecond = endSecond;
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (shown) => shown || this.dispose());
  }
}
