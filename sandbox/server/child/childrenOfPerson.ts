import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type ChildShown, ChildType, WORK_PLACES } from "@/child/model/protocol";
import { isResident, type Person } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { familyOf } from "./family";

/** A resident has the first child after so many hours of play, and each further one after as many again. */
const HOURS_A_CHILD = 30;

function childrenOfResident(resident: Resident): Record<number, ChildShown> {
  const chance = resident.chance("children");
  const count = Math.min(WORK_PLACES.length, Math.floor(resident.progress.hours / HOURS_A_CHILD));
  const born = rowsOf(ChildType.Child)
    .map(({ sonType }) => ({ sonType, turn: chance.next() }))
    .sort((a, b) => a.turn - b.turn)
    .slice(0, count);
  return Object.fromEntries(born.map(({ sonType }, index) => [index + 1, { s: sonType, g: 1 }]));
}

/** The children at work of anybody who can be met, by place. */
export const childrenOfPerson = (person: Person): Record<number, ChildShown> =>
  isResident(person) ? childrenOfResident(person) : familyOf(person).atWork();
