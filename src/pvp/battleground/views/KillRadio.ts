/*
 * Queues kill news and shows it in one banner, each item for 1.8 seconds. `tell` starts the chain
 * when nothing is showing, and `showNext` then calls itself by timer until the queue is empty.
 * `stop` doubles as the busy flag: it is set while a banner is up and undefined when idle.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { Color } from "@/core/utils/Color";
import { type Cancel, escapeMarkup, ticker } from "@/engine";
import { banner, outlinedText } from "@/widgets/theme";
import type { Combatant, KillNews } from "../protocol";

const SHOW_MS = 1800;
/** Older news is dropped. */
const MOST_WAITING = 3;

/** Says over the map who has felled whom, one after another. */
export class KillRadio {
  private readonly text = outlinedText();
  private readonly view = banner({ horizontalCenter: 0, top: 176, touchEnabled: false }, this.text);
  private readonly waiting: KillNews[] = [];
  private stop: Cancel | undefined;

  constructor(private readonly isRed: (side: number) => boolean) {}

  tell(news: KillNews): void {
    this.waiting.push(news);
    // With four waiting, `splice(0, 1)` drops the oldest; with two, the count is -1, which removes
    // nothing.
    this.waiting.splice(0, this.waiting.length - MOST_WAITING);
    if (!this.stop) this.showNext();
  }

  dispose(): void {
    // The timer goes first, or `showNext` would later run on a disposed view.
    this.stop?.();
    this.view.dispose();
  }

  private showNext(): void {
    const news = this.waiting.shift();
    // With an empty queue this sets `stop` to undefined, which lets the next `tell` show its news
    // at once.
    this.stop = news && ticker.after(SHOW_MS, () => this.showNext());
    if (!news) {
      this.view.removeFromParent();
      return;
    }
    this.text.richText = Language.getString("lxw_felled", this.coloured(news.by), this.coloured(news.fallen));
    App.layer.addToLayer(this.view, Layer.MapOverlay);
  }

  private coloured({ name, camp }: Combatant): string {
    // The name goes into markup, so it is escaped lest its own characters be read as tags.
    return `<font color=${this.isRed(camp) ? Color.sff2d2d : Color.s48deff}>${escapeMarkup(name)}</font>`;
  }
}
