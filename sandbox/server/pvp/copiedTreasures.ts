import { isResident, type Person } from "@sandbox/server/social/people/people";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { SkgmType } from "@/shikigami/model/protocol";
import { slotOf } from "@/shikigami/model/rules";
import { stateOf } from "../shikigami/shikigami";
import { fieldedBy } from "../social/profile/companions";

/** Whoever has played for less has no treasures yet. */
const HOURS_TO_TREASURES = 12;

/** The skills of the treasures that a person's copy casts, by id. */
export function copiedTreasures(person: Person): Record<number, number> {
  const skills = treasuresOf(person).flatMap((treasure) => rowOf(SkgmType.Treasure, treasure)?.skillid ?? []);
  return Object.fromEntries(skills.map((id) => [id, 1]));
}

/** A resident has placed the plainest treasure of each slot. */
function treasuresOf(person: Person): number[] {
  if (!isResident(person)) return stateOf(person).getSkgTAllFightSub();
  if (person.progress.hours < HOURS_TO_TREASURES) return [];
  const treasures = rowsOf(SkgmType.Treasure);
  return Object.keys(fieldedBy(person)).flatMap(
    (slot) => treasures.find((treasure) => slotOf(treasure) === Number(slot))?.sonType ?? [],
  );
}
