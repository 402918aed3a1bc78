import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { isStackable } from "@/core/goods/rules";

/** What the player has gathered and never paid with, as far as a look now and then shows. */
export class Hoard {
  private readonly most = new Map<number, number>();
  private readonly spent = new Set<number>();

  look(): void {
    for (const { tid } of TemplateManager.getRows("goodstemp")) {
      if (!isStackable(tid)) continue;
      const held = App.goods.getCountByTId(tid);
      const most = this.most.get(tid) ?? 0;
      if (held < most) this.spent.add(tid);
      if (held > most) this.most.set(tid, held);
    }
  }

  unspent(): string[] {
    return [...this.most]
      .filter(([tid]) => !this.spent.has(tid))
      .map(([tid, count]) => `${tid} ${TemplateManager.getGoodsTempsById(tid)?.name ?? ""} × ${count}`);
  }
}
