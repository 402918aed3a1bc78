import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { type Cancel, image, ticker } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { banner, outlinedText } from "@/widgets/theme";

interface News {
  /** Rich text. */
  line: string;
  /** A sign before it. */
  picture: string;
}

/** Beneath the warning of an attack and the notice of new cards, which tend to come with the news. */
const ABOVE_CENTRE = 126;
const SHOW_MS = 1800;
/** Older news is dropped. */
const MOST_WAITING = 3;

/** Says over the map what has happened there, one line after another. */
export class MapNews {
  private readonly sign = image("", { width: 30, height: 30 });
  private readonly text = outlinedText();
  private readonly view = banner(
    { horizontalCenter: 0, verticalCenter: -ABOVE_CENTRE, touchEnabled: false },
    this.sign,
    this.text,
  );
  private readonly waiting: News[] = [];
  private stop: Cancel | undefined;

  tell(line: string, picture = ""): void {
    this.waiting.push({ line, picture });
    this.waiting.splice(0, this.waiting.length - MOST_WAITING);
    if (!this.stop) this.showNext();
  }

  dispose(): void {
    this.stop?.();
    this.view.dispose();
  }

  private showNext(): void {
    const news = this.waiting.shift();
    this.stop = news && ticker.after(SHOW_MS, () => this.showNext());
    if (!news) {
      this.view.removeFromParent();
      return;
    }
    this.text.richText = news.line;
    this.sign.set({ source: news.picture, visible: news.picture !== "" });
    App.layer.addToLayer(this.view, Layer.MapOverlay);
    TweenPlugin.showRewardTween(this.view);
  }
}
