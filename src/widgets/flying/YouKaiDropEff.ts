/*
 * Queues the ids of rare drops and shows them one after another in a single lasting banner.
 * `listen` fills the queue from the event; `show` takes the next id and is called again when
 * `present` reports the end, until the queue is empty.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { singleton } from "@/core/utils/singleton";
import { CENTER } from "@/engine";
import { DropBanner } from "./DropBanner";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Rare goods have dropped. */
    YOUKAI_DROP: [drops: readonly { tid: number }[]];
  }
}

const MAX_WAITING = 3;

/** Announces rare drops one at a time, for the whole game, which goes on beneath. */
export class YouKaiDropEff extends DropBanner {
  private readonly queue: number[] = [];
  private playing = false;

  constructor() {
    super("YouKaiDropEff");
    this.set({ ...CENTER, touchEnabled: false, touchChildren: false });
  }

  static get instance(): YouKaiDropEff {
    return singleton(YouKaiDropEff);
  }

  listen(): void {
    this.addGevent(GEvent.YOUKAI_DROP, (drops) => {
      // Only waiting ids count, as the one being shown has left the queue. With two waiting, just
      // the first of four new drops gets in, and the others are discarded.
      this.queue.push(...drops.slice(0, MAX_WAITING - this.queue.length).map(({ tid }) => tid));
      this.show();
    });
  }

  show(): void {
    const goodsId = this.playing ? undefined : this.queue.shift();
    if (goodsId === undefined) return;
    this.playing = true;
    if (!this.parent) App.layer.addToLayer(this, Layer.Top);
    const isGolden = TemplateManager.getGoodsTempsById(goodsId)?.p4 === 1;
    this.present(goodsId, isGolden ? "s" : "a", () => {
      // This has to be cleared before `show` runs again, or the next id would stay in the queue.
      // The banner is only taken off its layer, since the same instance shows the next drop.
      this.playing = false;
      this.parts.show_mc.stop();
      this.removeFromParent();
      this.show();
    });
  }
}
