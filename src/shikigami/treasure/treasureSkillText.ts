/*
 * Fills the placeholders of a treasure's skill description: first the two damage figures from the
 * skill's row, then the amount from the slot's attributes.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { fillAmount } from "../growth/fillAmount";
import { slotOf } from "../model/rules";

/** What a treasure's skill does, with the damage of its slot's element. */
export function treasureSkillText(treasure: UpgradeTemp): string {
  const { desc = "", damagep1 = 0, damagep2 = 0 } = TemplateManager.getSkillTempById(treasure.skillid ?? 0) ?? {};
  // Just damagep1 is divided by ten: 125 is told as 12.5, while a damagep2 of 125 stays 125.
  const told = desc.replace("{p1}", String(damagep1 / 10)).replace("{p2}", String(damagep2));
  return fillAmount(told, "{}", App.shikigami.getAttrByType(slotOf(treasure)).dam ?? 0);
}
