import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { type Cancel, ticker } from "@/engine";
import { banner, outlinedText } from "@/widgets/theme";

const SHOW_MS = 1800;
/** Older news is dropped. */
const MOST_WAITING = 3;

/** Says over the map what has happened there, one line after another. */
export class MapNews {
  private readonly text = outlinedText();
  private readonly view = banner({ horizontalCenter: 0, top: 176, touchEnabled: false }, this.text);
  private readonly waiting: string[] = [];
  private stop: Cancel | undefined;

  /** @param line Rich text. */
  tell(line: string): void {
    this.waiting.push(line);
    this.waiting.splice(0, this.waiting.length - MOST_WAITING);
    if (!this.stop) this.showNext();
  }

  dispose(): void {
    this.stop?.();
    this.view.dispose();
  }

  private showNext(): void {
    const line = this.waiting.shift();
    this.stop = line === undefined ? undefined : ticker.after(SHOW_MS, () => this.showNext());
    if (line === undefined) {
      this.view.removeFromParent();
      return;
    }
    this.text.richText = line;
    App.layer.addToLayer(this.view, Layer.MapOverlay);
  }
}
