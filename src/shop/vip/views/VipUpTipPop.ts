/*
 * Covers the screen with a dim layer and runs through the grades between a starting one and the
 * player's current one. `preData` has to set the start before `initData` runs; from then on each
 * card's `complete` calls `showNext`, which adds the next card or closes the popup.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { PopUI } from "@/core/ui/views/PopUI";
import { FILL, group, type PartsOf, rect, skin, ticker } from "@/engine";
import { VipUpTipItem } from "./VipUpTipItem";

const CLOSE_AFTER_MS = 200;
const DIM = 0.55;

const vipUpSkin = skin("VipUpTipPop", () => {
  const items = group(FILL);
  return { root: group(FILL, rect({ ...FILL, fillAlpha: DIM }), items), parts: { items } };
});

/** Celebrates each VIP grade that the player has just risen to, one after another. */
export class VipUpTipPop extends PopUI<PartsOf<typeof vipUpSkin>> {
  private kind = 1;
  private grade = 0;

  constructor() {
    super("VipUpTipPop", vipUpSkin);
    this.own(() => DispatcherManager.dispatch(GEvent.VIP_UPGRADE_GIFT_POP));
  }

  /** @param kind The kind of card that carries the grades. */
  override preData(kind: number, startGrade: number): void {
    this.kind = kind;
    // This grade itself gets no card, since `showNext` counts up first: from 3 to a current 5 come
    // cards 4 and 5.
    this.grade = startGrade;
  }

  override show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Plain);
  }

  protected override initData(): void {
    App.sound.playEff(SoundIds.fs_vip);
    this.showNext();
  }

  protected override openEffect(): void {}

  private showNext(): void {
    // The player's grade is read anew each time, so a rise during the show is included. If there
    // is nothing to celebrate, the popup closes after the short delay without a card.
    if (this.grade >= App.vip.svipGrade) {
      this.own(ticker.after(CLOSE_AFTER_MS, () => this.dispose()));
      return;
    }
    this.grade++;
    // Records progress card by card, not once at the end.
    App.vip.celebratedGrade = this.grade;
    const item = new VipUpTipItem(this.kind, this.grade);
    item.on("complete", this.showNext, this);
    this.parts.items.addChild(item);
  }
}
