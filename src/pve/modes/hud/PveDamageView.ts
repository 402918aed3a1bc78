/*
 * Follows the player's damage through the ranking events and shows one line with the total and the
 * average per second. Only growth since the last event counts. It is added to the public figures,
 * and PVE_TOTAL_DAMAGE then tells listeners that they have changed.
 */
import type { PveDamagePanel } from "@/battle/hud/hudSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { glassPanel, spacing } from "@/widgets/theme";
import { PveDamageItem } from "./damageRows";

const pveDamageSkin = skin("PveDamageView", () => {
  const damageList = list({ renderer: PveDamageItem, gap: 0 });
  return { root: glassPanel({ padding: [spacing.xs, spacing.sm] }, damageList), parts: { damageList } };
});

/** What the player does to a boss that counts nothing but damage: in all, and in a second. */
export class PveDamageView extends BaseUI<PartsOf<typeof pveDamageSkin>> implements PveDamagePanel {
  firstDamage = 0;
  /** Since the boss's bar was last full. */
  totalDamage = 0;
  private lastTotal = 0;
  private readonly startedAt = GApp.timer;

  constructor() {
    super("PveDamageView", pveDamageSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.updateView);
  }

  private updateView(): void {
    // Here the entry is looked up by the player's uid and not by a boss's id.
    const { s: total = 0 } = App.campaign.damageInfo[App.playerVo.uid] ?? {};
    const dealt = total - this.lastTotal;
    // A repeated or lower total changes nothing and sends no event.
    if (dealt <= 0) return;
    this.lastTotal = total;
    // Only a value of 0 is replaced, so the first gain stays.
    this.firstDamage ||= dealt;
    this.totalDamage += dealt;
    // Counting at least one second keeps early figures sane: 500 damage after 0.2 seconds shows
    // 500, not 2500. After 4 seconds it shows 125.
    const seconds = Math.max(1, (GApp.timer - this.startedAt) / MS_PER_SECOND);
    this.parts.damageList.items = [{ n: App.playerVo.name, t: total, p: Math.round(total / seconds) }];
    DispatcherManager.dispatch(GEvent.PVE_TOTAL_DAMAGE);
  }
}
