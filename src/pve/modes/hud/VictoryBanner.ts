import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, Ease, escapeMarkup, type PartsOf, skin, ticker, timeline, track } from "@/engine";
import { banner, bodyText, ONE_LINE, spacing, title } from "@/widgets/theme";

const LENGTH_MS = 1500;

const victorySkin = skin("VictoryBanner", () => {
  const titleTxt = title("mirror_victory", { ...ONE_LINE, size: 60 });
  const msgTxt = bodyText({ ...ONE_LINE });
  const msg = banner({ height: 40 }, msgTxt);
  const show_mc = timeline(
    track(titleTxt, (tween) => tween.set({ alpha: 0, zoom: 3 }).to({ alpha: 1, zoom: 1 }, 240, Ease.quadIn)),
    track(msg, (tween) => tween.set({ alpha: 0 }).wait(240).to({ alpha: 1 }, 200)),
  );
  return {
    root: column({ ...CENTER, verticalCenter: -120, gap: spacing.md, align: "center" }, titleTxt, msg),
    parts: { msgTxt, show_mc },
  };
});

/** The player has beaten another's copy. The result follows. */
export class VictoryBanner extends BaseUI<PartsOf<typeof victorySkin>> {
  constructor(done: () => void) {
    super("VictoryBanner", victorySkin);
    this.set({ touchEnabled: false, touchChildren: false });
    this.own(
      ticker.after(LENGTH_MS, () => {
        done();
        this.dispose();
      }),
    );
  }

  show(opponent: string): void {
    this.parts.msgTxt.richText = Language.getString("map34", escapeMarkup(opponent));
    App.layer.addToLayer(this, Layer.Frames);
    this.parts.show_mc.play();
  }
}
