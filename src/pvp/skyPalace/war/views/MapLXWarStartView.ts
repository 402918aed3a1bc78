/*
 * Runs the countdown before the battle on the game's heartbeat. `show` stores the seconds and the
 * callback and puts the view on the map's overlay; each beat then lowers the number, until the
 * call to battle replaces it and a short timer ends the view.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin, ticker } from "@/engine";
import { figure, glassPanel, ONE_LINE, outlinedText } from "@/widgets/theme";

const FAREWELL_MS = 1000;

const startSkin = skin("MapLXWarStartView", () => {
  const descTxt = outlinedText("lxw_begins", ONE_LINE);
  const countTxt = figure({ ...ONE_LINE, size: 64 });
  const tipTxt = figure("lxw_fight", { ...ONE_LINE, size: 56, visible: false });
  // Above the player, whose camp gathers around him.
  const root = glassPanel(
    { horizontalCenter: 0, top: 220, width: 280, touchEnabled: false },
    descTxt,
    countTxt,
    tipTxt,
  );
  return { root, parts: { descTxt, countTxt, tipTxt } };
});

/** Counts down to the start, and calls back once the call to battle has faded, unless the war has ended by then. */
export class MapLXWarStartView extends BaseUI<PartsOf<typeof startSkin>> {
  private seconds = 0;
  private started: (() => void) | undefined;

  constructor() {
    super("MapLXWarStartView", startSkin);
  }

  show(seconds: number, started: () => void): void {
    // Set before the view joins the layer, because `initData` draws the first number from it.
    this.seconds = seconds;
    this.started = started;
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.MAP_RESULT, this.dispose);
    // Draws at once instead of waiting for the next heartbeat.
    this.beat();
  }

  private beat(): void {
    const { descTxt, countTxt, tipTxt } = this.parts;
    if (this.seconds > 0) {
      // Shows the number, then lowers it: from 3, the beats show 3, 2 and 1, and the fourth brings
      // the call.
      countTxt.text = String(this.seconds--);
      return;
    }
    // Heartbeats go on during the farewell; without this each would start another timer.
    if (tipTxt.visible) return;
    descTxt.visible = countTxt.visible = false;
    tipTxt.visible = true;
    this.own(ticker.after(FAREWELL_MS, () => this.finish()));
  }

  private finish(): void {
    // Taken out first, so that the view is gone before the callback runs.
    const { started } = this;
    this.dispose();
    started?.();
  }
}
