import { App } from "@/core/App";
import { ActionQueueBase } from "@/core/ui/actions/ActionQueueBase";
import { Layer } from "@/core/ui/layers/Layer";
import { linesOf } from "@/core/utils/lists";
import { Ease, Tween } from "@/engine";
import { banner, ONE_LINE, outlinedText, textSizes } from "@/widgets/theme";
import { TipPopManager } from "./TipPopManager";

/** On the map, over the hero's head and clear of the tips in the middle. */
const PLACE = {
  horizontalCenter: 0,
  verticalCenter: -170,
  height: Number.NaN,
  minWidth: 320,
  padding: [10, 64],
} as const;
/** A great boss leaves so many cards that a single line would be cut off. */
const CARDS_IN_LINE = 3;
const SHOW = { inMs: 200, stayMs: 1200, perLineMs: 600, outMs: 200, zoom: 0.8 };

/** Tells of further copies of cards, each in a few words of rich text. It takes no touches. */
export class CardCopyAction extends ActionQueueBase<[news: readonly string[]]> {
  /** A new level, which often comes with the cards, is announced in the same place. */
  override beforeCheck(): boolean {
    return !TipPopManager.instance.isAnnouncing;
  }

  protected override execute(): void {
    const [news] = this.paramData;
    const lines = linesOf(news, CARDS_IN_LINE).map((line) => line.join("  "));
    const richText = lines.join("\n");
    const newsTxt = outlinedText({ ...ONE_LINE, size: textSizes.body, maxWidth: 400 }).set({ richText });
    const view = banner({ ...PLACE, name: "CardCopyBanner", touchEnabled: false, touchChildren: false }, newsTxt);
    App.layer.addToLayer(view, Layer.Bars);
    Tween.get(view)
      .set({ alpha: 0, zoom: SHOW.zoom })
      .to({ alpha: 1, zoom: 1 }, SHOW.inMs, Ease.backOut)
      .wait(SHOW.stayMs + SHOW.perLineMs * lines.length)
      .to({ alpha: 0 }, SHOW.outMs)
      .call(() => {
        view.dispose();
        this.overAction();
      });
  }
}
