import type { Person } from "@sandbox/server/social/people/people";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { SkgmType } from "@/shikigami/model/protocol";
import { cardRow, isSummonType, presentRow } from "@/shikigami/model/rules";
import type { ShikigamiShown } from "@/social/profile/OtherPlayerVo";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { fieldedBy } from "../social/profile/companions";

/** Those who fight for a person without being summoned, by slot. */
export const fieldedCompanions = (person: Person): [slot: number, ShikigamiShown][] =>
  Object.entries(fieldedBy(person)).flatMap(([key, shown]) => {
    const slot = Number(key);
    return isSummonType(slot) ? [] : [[slot, shown]];
  });

/** Those who fight beside a copy, with the skill of their slot and the magic of their card. */
export function copiedCompanions(fielded: ReturnType<typeof fieldedCompanions>, attr: AttrValues): CompanionEntry[] {
  return fielded.flatMap(([slot, { s = 0, life_grade = 0, inhe }]) => {
    const card = cardRow(s);
    if (!card) return [];
    const skills = [rowOf(SkgmType.Slot, slot)?.skillid, card.p5].flatMap((id) => (id ? Number(id) : []));
    const skill = Object.fromEntries(skills.map((id) => [id, 1]));
    return { i: slot, s, m: presentRow(card, life_grade).modulstr, g: 1, life_grade, inhe, attr, skill };
  });
}
