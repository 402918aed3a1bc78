import type { World } from "@sandbox/server/runtime";
import type { SquadMember } from "@/guild/formation/protocol";
import { SQUADS } from "@/guild/formation/stands";
import { cardOf, isResident, type Person, personById } from "../../social/people/people";
import { type Guild, membersOf } from "../guilds";

/** The ids of their members, in order. */
export type Squads = Record<number, number[]>;

/** A member as the lists of squads show him. */
export function squadMember(world: World, id: number): SquadMember {
  const { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing, mask } = cardOf(personById(world, id));
  return { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing, mask };
}

/** Players stand before residents, who fill the squads up. */
export function joinSquad(world: World, guild: Guild, squads: Squads, person: Person, squad: number): void {
  for (const members of Object.values(squads)) {
    const at = members.indexOf(person.id);
    if (at >= 0) members.splice(at, 1);
  }
  squads[squad] ??= [];
  const members = squads[squad];
  const residentIds = new Set(
    membersOf(world, guild)
      .filter(isResident)
      .map(({ id }) => id),
  );
  const firstResident = members.findIndex((id) => residentIds.has(id));
  members.splice(firstResident < 0 || isResident(person) ? members.length : firstResident, 0, person.id);
}

/** Whoever has left the guild has left his squad. */
export const squadsOf = ({ members }: Guild, squads: Squads): Squads =>
  Object.fromEntries(Object.entries(squads).map(([squad, ids]) => [squad, ids.filter((id) => id in members)]));

/** Whoever stands in no squad joins the smallest. */
export function placeInSquad(world: World, guild: Guild, squads: Squads, person: Person): void {
  if (Object.values(squads).some((members) => members.includes(person.id))) return;
  const sizeOf = (squad: number) => squads[squad]?.length ?? 0;
  const [smallest = 1] = [...SQUADS].sort((a, b) => sizeOf(a) - sizeOf(b));
  joinSquad(world, guild, squads, person, smallest);
}

/** Sends the residents who stand in no squad to one. Players choose for themselves. */
export function completeSquads(world: World, guild: Guild, squads: Squads): void {
  Object.assign(squads, squadsOf(guild, squads));
  for (const member of membersOf(world, guild).filter(isResident)) placeInSquad(world, guild, squads, member);
}
