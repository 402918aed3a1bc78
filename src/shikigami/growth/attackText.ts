import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { cardRow, slotOf } from "../model/rules";
import { fillAmount } from "./fillAmount";

/** Its owner's share of the support behind a summoned kind. */
const SHARE = 0.05;

function ownSupport({ sonType }: UpgradeTemp): number {
  const card = cardRow(sonType);
  return card ? App.shikigami.getTotalKnghtSupCap(slotOf(card)) : 0;
}

/**
 * What the attack of a companion does.
 * @param row The card, or one of its lives.
 * @param support The power behind its kind, if not the player's.
 */
export function attackText(row: UpgradeTemp, support = ownSupport(row)): string {
  const { desc = "" } = TemplateManager.getSkillTempById(row.skillid ?? 0) ?? {};
  return fillAmount(desc, "{p3}", Math.trunc(SHARE * support));
}
