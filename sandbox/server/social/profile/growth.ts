/*
 * Shows how far a person has come in each card system, keyed by the system's card type. For a
 * player his account is asked, while `growthOf` estimates a resident from his hours. The figure
 * and the phantoms of a resident build on that same estimate.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { stepOf } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { GrowthShown } from "@/social/profile/OtherPlayerVo";
import { CardAccount } from "../../advance/shared/CardAccount";
import { isResident, type Person } from "../people/people";
import type { Resident } from "../people/Resident";

/** A resident who cares for a system gains about as much in it by the hour as a player does. */
const AN_HOUR = { grades: 4, cards: 0.3 };

/**
 * `cards` is a mere count. Callers read it as the first so many rows of the card table.
 */
export function growthOf(resident: Resident, { name, types }: CardSystem): GrowthShown {
  const track = rowOf(types.grade, MAIN_TRACK);
  // 10 hours at a zeal of 0.5 are an effort of 5, which makes 20 grades and floor(1.5) = 1 card,
  // before the caps.
  const effort = resident.progress.hours * resident.chance(name).between(0.2, 1);
  const grade = Math.min(track?.maxgrade ?? 0, Math.floor(effort * AN_HOUR.grades));
  const cards = Math.min(rowsOf(types.card).length, Math.floor(effort * AN_HOUR.cards));
  return { grade, step: track ? stepOf(track, grade) : 0, cards };
}

function growthIn(person: Person, system: CardSystem): GrowthShown {
  if (isResident(person)) return growthOf(person, system);
  const account = new CardAccount(person, system);
  return { grade: account.getGrade(), step: account.getStep(), cards: account.activeCards().length };
}

export default defineServerFeature({
  profile(person) {
    const systems = person.world.features.having("cardSystem").map(({ cardSystem }) => cardSystem);
    const growth = systems.map((system) => [system.types.card, growthIn(person, system)] as const);
    // A system with neither grade nor card is left out altogether.
    return { upgMasType: Object.fromEntries(growth.filter(([, { grade, cards }]) => grade + cards > 0)) };
  },
});
