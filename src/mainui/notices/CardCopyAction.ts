import { App } from "@/core/App";
import { ActionQueueBase } from "@/core/ui/actions/ActionQueueBase";
import { Layer } from "@/core/ui/layers/Layer";
import { Ease, Tween } from "@/engine";
import { banner, ONE_LINE, outlinedText, textSizes } from "@/widgets/theme";
import { TipPopManager } from "./TipPopManager";

/** On the map, over the hero's head and clear of the tips in the middle. */
const PLACE = { horizontalCenter: 0, verticalCenter: -170, height: 46, minWidth: 320 };
const SHOW = { inMs: 200, stayMs: 1800, outMs: 200, zoom: 0.8 };

/** Tells of further copies of cards, in a line of rich text that takes no touches. */
export class CardCopyAction extends ActionQueueBase<[news: string]> {
  /** A new level, which often comes with the cards, is announced in the same place. */
  override beforeCheck(): boolean {
    return !TipPopManager.instance.isAnnouncing;
  }

  protected override execute(): void {
    const [richText] = this.paramData;
    const newsTxt = outlinedText({ ...ONE_LINE, size: textSizes.body, maxWidth: 400 }).set({ richText });
    const view = banner({ ...PLACE, name: "CardCopyBanner", touchEnabled: false, touchChildren: false }, newsTxt);
    App.layer.addToLayer(view, Layer.Bars);
    Tween.get(view)
      .set({ alpha: 0, zoom: SHOW.zoom })
      .to({ alpha: 1, zoom: 1 }, SHOW.inMs, Ease.backOut)
      .wait(SHOW.stayMs)
      .to({ alpha: 0 }, SHOW.outMs)
      .call(() => {
        view.dispose();
        this.overAction();
      });
  }
}
