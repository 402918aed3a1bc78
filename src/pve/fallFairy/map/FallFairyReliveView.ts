/*
 * Dims the map and counts down the seconds the player has to wait. `show` fixes the end on the
 * server's clock and puts the view on the map's overlay; each heartbeat then works out the rest
 * from that end, so a late or missed beat does not make the count drift.
 */
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, FILL, group, type PartsOf, rect, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";

const reliveSkin = skin("FallFairyReliveView", () => {
  const tipTxt = outlinedText({ ...CENTER, size: 24, textAlign: "center" });
  const mask = rect({ ...FILL, fillAlpha: 0.45 });
  return { root: group(FILL, mask, tipTxt), parts: { tipTxt } };
});

/** The map darkens while the player lies on the ground. The bars stay within reach. */
export class FallFairyReliveView extends BaseUI<PartsOf<typeof reliveSkin>> {
  private endSecond = 0;

  constructor() {
    super("FallFairyReliveView", reliveSkin);
    // Touches pass through the dark layer to what lies beneath.
    this.set({ ...FILL, touchEnabled: false, touchChildren: false });
  }

  show(seconds: number): void {
    this.endSecond = App.clock.serverSecond + seconds;
    // Writes the text at once, rather than leaving it blank or stale until the next heartbeat.
    this.showSeconds();
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.showSeconds);
  }

  private showSeconds(): void {
    this.parts.tipTxt.richText = Language.getString("fallf25", App.clock.secondsUntil(this.endSecond));
  }
}
