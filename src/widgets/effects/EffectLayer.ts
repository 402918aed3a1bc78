import { Bitmap, ROUNDING_MS } from "@/engine";
import { EffectItemVO } from "./EffectItemVO";

const NO_ITEM = new EffectItemVO();
/** Shared, or each pooled effect would come to keep as many layers as the richest sheet has. */
const spares: EffectLayer[] = [];

/** Draws one layer of a sheet effect. */
export class EffectLayer extends Bitmap {
  private item = NO_ITEM;

  static take(): EffectLayer {
    return spares.pop() ?? new EffectLayer();
  }

  show(item: EffectItemVO): void {
    const [first] = item.ttfs;
    const centred = item.anchorCenter && first !== undefined;
    this.item = item;
    this.x = item.x;
    this.y = item.y;
    this.anchorOffsetX = centred ? first.width / 2 : 0;
    this.anchorOffsetY = centred ? first.height / 2 : 0;
    this.scaleX = item.sx;
    this.scaleY = item.sy;
    this.rotation = item.angle;
    this.alpha = item.alpha;
    this.blendMode = item.bm;
  }

  /** Shows the frame that is due at a time of the pass. */
  seek(passTime: number, interval: number): void {
    const { item } = this;
    const age = passTime - item.delay + ROUNDING_MS;
    const share = age / item.duration(interval);
    const showing = share >= 0 && share < 1;
    this.texture = showing ? (item.ttfs[Math.floor(age / interval) % item.length] ?? null) : null;
    if (!showing) return;
    this.x = item.x + item.movex * share;
    this.y = item.y + item.movey * share;
  }

  giveBack(): void {
    if (this.disposed) return;
    this.item = NO_ITEM;
    this.texture = null;
    this.removeFromParent();
    spares.push(this);
  }
}
