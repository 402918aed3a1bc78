import { PLAIN_ATTACK_ID } from "@/battle/records/skillTables";
import { castsOf } from "../cultivation/skills";
import type { Person } from "../social/people/people";

/** So many of a person's blows are struck with a skill. */
const SKILL_SHARE = 0.6;

/** The skill as which a blow shows that the server strikes for somebody; now and then the plain one. */
export function lookOfBlow(person: Person): number {
  const { world } = person;
  return (world.random() < SKILL_SHARE && world.pick(castsOf(person))) || PLAIN_ATTACK_ID;
}
