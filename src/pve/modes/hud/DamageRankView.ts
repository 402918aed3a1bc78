import type { DamageRankPanel } from "@/battle/hud/hudSlots";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { glassPanel, hint, spacing } from "@/widgets/theme";
import { NewDamageRankItem } from "./damageRows";
import { MonsterDamageView } from "./MonsterDamageView";

/** The lines of the panel. The last one says if there are more fighters, so that it covers nothing below. */
const LINES = 5;

const damageRankSkin = skin("DamageRankView", () => {
  const rankList = list({ renderer: NewDamageRankItem, gap: 0 });
  const moreTxt = hint("damage_rank_more", { textAlign: "center" });
  const root = glassPanel({ padding: [spacing.xs, spacing.sm], gap: 0, touchThrough: false }, rankList, moreTxt);
  return { root, parts: { rankList, moreTxt } };
});

/** The best fighters against a boss, beneath its life bar. A tap lists them all. */
export class DamageRankView extends BaseUI<PartsOf<typeof damageRankSkin>> implements DamageRankPanel {
  private _bossId = 0;

  constructor() {
    super("DamageRankView", damageRankSkin);
    this.visible = false;
  }

  get bossId(): number {
    return this._bossId;
  }

  set bossId(id: number) {
    if (id === this._bossId) return;
    this._bossId = id;
    this.updateView();
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.updateView);
    this.onTap(this, () => App.ui.popup(null, MonsterDamageView, null, () => this._bossId));
  }

  private updateView(): void {
    const { rank = [] } = App.campaign.damageInfo[this._bossId] ?? {};
    this.visible = rank.length > 0;
    const hasMore = rank.length > LINES;
    this.parts.rankList.items = rank.slice(0, hasMore ? LINES - 1 : LINES);
    this.parts.moreTxt.visible = hasMore;
  }
}
