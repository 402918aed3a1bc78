/*
 * Shows a countdown over the map, lowered by one at each heartbeat. It puts itself on the map
 * overlay when constructed and removes itself at 0, or sooner when a role is added to the map or a
 * result arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { figure, glassPanel, outlinedText } from "@/widgets/theme";

const SECONDS = 10;

const startSkin = skin("MapCrossArenaStartView", () => {
  // The starting number is written here because beat lowers the count before it shows it: the
  // first beat already reads 9.
  const countTxt = figure({ size: 64, textAlign: "center", text: String(SECONDS) });
  const root = glassPanel(
    { horizontalCenter: 0, top: 300, width: 280 },
    outlinedText("cross_awaits", { textAlign: "center" }),
    countTxt,
  );
  return { root, parts: { countTxt } };
});

/** Counts down until the opponent has come. */
export class MapCrossArenaStartView extends BaseUI<PartsOf<typeof startSkin>> {
  private countdown = SECONDS;

  constructor() {
    super("MapCrossArenaStartView", startSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_ADD_ROLE, this.dispose);
    this.addGevent(GEvent.CROSS_ARENA_RESULT, this.dispose);
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
  }

  private beat(): void {
    this.countdown--;
    // The last number shown is 1; the beat that reaches 0 closes the view.
    if (this.countdown > 0) this.parts.countTxt.text = String(this.countdown);
    else this.dispose();
  }
}
