/*
 * Shows who leads the damage ranking of the present boss, with a button to the full list. The
 * boss's id arrives through nodeId, either set directly or taken from the map's target by refresh.
 * A new id and each ranking event redraw the view from App.campaign.damageInfo.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { colors, glassPanel, hint, ONE_LINE, outlinedText, smallButton, spacing } from "@/widgets/theme";
import type { BossMapObiter, MapPanel } from "../boss/BossMapObiter";
import { MonsterDamageView } from "./MonsterDamageView";

/** At the foot of the stage. Higher up it would cover the name of a mounted player, and those of the skills. */
const PLACE = { left: 8, bottom: 130 } as const;

const monsterRankSkin = skin("MonsterRankView", () => {
  const head = personHead({ size: 52 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 16, textAlign: "left", maxWidth: 130 });
  const rankBtn = smallButton("teamcopy10");
  const words = column({ gap: 2 }, hint("damage_best", { textColor: colors.textGold }), nameTxt);
  return {
    root: glassPanel({ ...PLACE, padding: spacing.xs }, row({ gap: spacing.xs }, head, words, rankBtn)),
    parts: { head, nameTxt, rankBtn },
  };
});

/** The name behind the server's tag. */
export const plainName = (tagged = ""): string => tagged.slice(tagged.indexOf(".") + 1);

/** Who has hurt the present boss most. */
export class MonsterRankView extends BaseUI<PartsOf<typeof monsterRankSkin>> implements MapPanel {
  private _nodeId = 0;

  constructor(private readonly map: BossMapObiter) {
    super("MonsterRankView", monsterRankSkin);
    this.updateView();
    // The view puts itself on the stage, so constructing it is enough to show it.
    App.layer.addToLayer(this, Layer.Bars);
  }

  get nodeId(): number {
    return this._nodeId;
  }

  set nodeId(id: number) {
    // The same id again causes no redraw, which keeps repeated calls of refresh cheap.
    if (id === this._nodeId) return;
    this._nodeId = id;
    this.updateView();
  }

  refresh(): void {
    // With no target, or one that is no boss, the last boss's id stays.
    if (this.map.target?.data.isboss) this.nodeId = this.map.target.data.id;
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.updateView);
    // Passing a function lets the open frame follow later changes of the id.
    this.onTap(this.parts.rankBtn, () => App.ui.popup(null, MonsterDamageView, null, () => this._nodeId));
  }

  private updateView(): void {
    const [first] = App.campaign.damageInfo[this._nodeId]?.rank ?? [];
    const { u, n, sex, f, h, v } = first ?? {};
    this.parts.head.player = { uid: u, sex, hfrm: f, head: h, svip: v };
    // The name is cut after its first dot, so "s1.Fox" shows as "Fox". Without a dot indexOf gives
    // -1 and the cut starts at 0, which keeps the whole name. With nobody in the ranking the text
    // is empty.
    this.parts.nameTxt.text = plainName(n);
  }
}
