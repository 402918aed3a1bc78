import { litText } from "@/advance/shared/views/suitText";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";

/** What a treasure's skill does, with the damage of the slot's element. */
export function treasureSkillText({ desc = "", damagep1 = 0, damagep2 = 0 }: SkillTemp, slot: number, isLit: boolean) {
  const text = desc
    .replace("{p1}", String(damagep1 / 10))
    .replace("{p2}", String(damagep2))
    .replace("{}", String(App.shikigami.getAttrByType(slot).dam ?? 0));
  return litText(text, isLit);
}
