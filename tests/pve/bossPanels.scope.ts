/*
 * Hands the page scope two boss views and a helper that raises the side tip for a revived boss, so
 * tests can show them without a fight.
 */
import { RevivalView } from "@/battle/results/views/RevivalView";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";
import { BossBelongView } from "@/pve/boss/views/BossBelongView";

declare module "@tests/driver/page/scope" {
  interface Scope {
    BossBelongView: typeof BossBelongView;
    RevivalView: typeof RevivalView;
    announceRevival: typeof announceRevival;
  }
}

const SAMPLE_CAMP = { tid: 1, type: 65, mapid: 2002, name: "大力牛魔", icon: 202 };

/** Asks for the side tip of a revived boss. Camp 1 is sure to exist. */
export function announceRevival(campId: number): void {
  // Writes the sample under key 1, replacing an entry already there. If the table is missing, the
  // sample lands in a throwaway object.
  Object.assign(TemplateManager.getTable("camptemp") ?? {}, { [SAMPLE_CAMP.tid]: SAMPLE_CAMP });
  SpecialTipsBar.instance.showTips({ tipType: "TYPE_BOSS_REVIVE", data: campId, p1: 2 });
}

export { BossBelongView, RevivalView };
