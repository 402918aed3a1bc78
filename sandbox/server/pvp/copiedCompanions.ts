import type { Person } from "@sandbox/server/social/people/people";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { SkgmType } from "@/shikigami/model/protocol";
import { cardRow, isSummonType, presentRow } from "@/shikigami/model/rules";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { fieldedBy } from "../social/profile/companions";

/** Those who fight beside a person's copy, with the skill of their slot and the magic of their card. */
export function copiedCompanions(person: Person, attr: AttrValues): CompanionEntry[] {
  return Object.entries(fieldedBy(person)).flatMap(([key, { s = 0, life_grade = 0 }]) => {
    const [slot, card] = [Number(key), cardRow(s)];
    if (!card || isSummonType(slot)) return [];
    const skills = [rowOf(SkgmType.Slot, slot)?.skillid, card.p5].flatMap((id) => (id ? Number(id) : []));
    const skill = Object.fromEntries(skills.map((id) => [id, 1]));
    return { i: slot, s, m: presentRow(card, life_grade).modulstr, g: 1, life_grade, attr, skill };
  });
}
