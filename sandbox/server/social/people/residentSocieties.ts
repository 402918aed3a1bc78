import { MINUTE, type Player, playerTimer, SECOND, type World, worldTimer } from "@sandbox/server/runtime";
import { isResident, type Person, personById, residents } from "./people";
import type { Resident } from "./Resident";

const ANSWER_TIME = 8 * SECOND;
const FIRST_APPLICATION = 20 * SECOND;
const MOST_WAITING = 3;

interface Society {
  id: number;
  applicants: readonly number[];
}

export interface SocietyTerms<S extends Society> {
  timers: { answer: string; application: string };
  all(world: World): readonly S[];
  find(world: World, id: number): S | undefined;
  of(person: Person): S | undefined;
  leader(world: World, society: S): Person;
  /** Whether a player has a say in who joins. */
  isPlayersChoice(world: World, society: S): boolean;
  isFull(society: S): boolean;
  apply(society: S, person: Person): void;
  admit(society: S, person: Person): void;
  /** In minutes, between two residents who apply. */
  pause: { least: number; spread: number };
}

/** How residents take in players, and apply where players decide who joins: guilds and bands. */
export function residentSocieties<S extends Society>(terms: SocietyTerms<S>) {
  const { timers, all, find, of, leader, isPlayersChoice, isFull, apply, admit, pause } = terms;
  const isLedByResident = (world: World, society: S): boolean => isResident(leader(world, society));

  /** A resident takes in everybody for whom there is room. */
  const answerTime = playerTimer(timers.answer, (player, key) => {
    const society = find(player.world, Number(key));
    if (!society?.applicants.includes(player.id) || of(player)) return;
    if (isLedByResident(player.world, society) && !isFull(society)) admit(society, player);
  });

  function awaitAnswer(player: Player, society: S): void {
    if (isLedByResident(player.world, society)) answerTime.set(player, player.now + ANSWER_TIME, society.id);
  }

  /** Those who belong to none apply, a few at a time. */
  const applicationTime = worldTimer(timers.application, (world, key) => {
    const society = find(world, Number(key));
    if (!society || !isPlayersChoice(world, society)) return;
    if (isFull(society) || society.applicants.length >= MOST_WAITING) return;
    const hasApplied = ({ id }: Resident) => all(world).some(({ applicants }) => applicants.includes(id));
    const applicant = world.pick(residents(world).filter((person) => !of(person) && !hasApplied(person)));
    if (!applicant) return;
    apply(society, applicant);
    const wait = pause.least * MINUTE + world.randomBelow(pause.spread * MINUTE);
    applicationTime.set(world, world.now + wait, society.id);
  });

  /** Where a player decides, residents apply. One who has come to lead takes in those who still wait for the player before him. */
  function fillRoom(world: World, society: S): void {
    if (isPlayersChoice(world, society)) applicationTime.set(world, world.now + FIRST_APPLICATION, society.id);
    else for (const id of society.applicants) if (!isFull(society)) admit(society, personById(world, id));
  }

  return { timers: [answerTime, applicationTime], awaitAnswer, fillRoom };
}

/** Divides the residents among the societies that have been there for a while. Each comes with its leader. */
export function foundByResidents<R extends { size: number }>(
  world: World,
  kind: string,
  recipes: readonly R[],
  establish: (recipe: R, leader: Resident, others: readonly Resident[]) => void,
): void {
  const people = residents(world).sort((a, b) => a.chance(kind).next() - b.chance(kind).next());
  for (const recipe of recipes) {
    const [leader, ...others] = people.splice(0, recipe.size);
    if (leader) establish(recipe, leader, others);
  }
}
