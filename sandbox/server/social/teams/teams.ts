import { type Player, refuse, sessionMemory, type World, worldCollection } from "@sandbox/server/runtime";
import { ConditionType } from "@/core/conditions/ConditionType";
import { TemplateManager } from "@/core/config/TemplateManager";
import {
  type Candidate,
  MOST_MEMBERS,
  type OpenTeam,
  TeamKind,
  type TeamMember,
  TeamPush,
  TeamResult,
} from "@/social/teams/protocol";
import { guildOf, membersOf } from "../../guild/guilds";
import { mapOf } from "../../world/maps";
import {
  capOf,
  cardOf,
  findPerson,
  isResident,
  type Person,
  personById,
  portraitOf,
  residents,
} from "../people/people";
import type { Resident } from "../people/Resident";

export interface Team {
  tid: string;
  kind: number;
  mapId: number;
  /** The captain first. */
  members: number[];
}

/** What a mode asks of its teams. */
export interface TeamRules {
  /** `MOST_MEMBERS` if absent. */
  size?: number;
  /** Whether somebody may be in that captain's team for the map. */
  admits?(person: Person, captain: Person, mapId: number): boolean;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By kind of team. */
    teamKinds?: Record<number, TeamRules>;
  }
}

const teams = worldCollection<Team>("teams");

/** The map whose lists the player has open; 0 for none. */
export const watched = sessionMemory(() => ({ mapId: 0 }));

/** Residents who stroll about each map and would join, and those of them who lead a team of their own. */
const STROLLERS = 12;
const LEADERS = 3;

const refuseWith = (result: number): never => refuse(`team result ${result}`, TeamPush.result, { res_state: result });

/** The team that a person is in. */
export function teamOf(person: Person): Team | undefined {
  return teams.all(person.world).find(({ members }) => members.includes(person.id));
}

export function sendTeam(player: Player): void {
  const team = teamOf(player);
  const ps = team?.members.map((id) => memberOf(personById(player.world, id), id === team.members[0]));
  player.push(TeamPush.own, team ? { tid: team.tid, type: team.kind, sceneid: team.mapId, ps } : {});
}

function memberOf(person: Person, iscap: boolean): TeamMember {
  const { familyid = 0, cap } = cardOf(person);
  return { ...portraitOf(person), iscap, familyid, cap };
}

function save(world: World, team: Team): void {
  teams.set(world, team.tid, team);
  tellMembers(world, team);
  tellWatchers(world, team.mapId);
}

function tellMembers(world: World, { members }: Team): void {
  for (const id of members) {
    const member = findPerson(world, id);
    if (member && !isResident(member)) sendTeam(member);
  }
}

/** The others of the team see how the player is now. */
export function showMember(player: Player): void {
  const team = teamOf(player);
  if (team) tellMembers(player.world, team);
}

/** Those who look at the lists of the map see each change. */
export function tellWatchers(world: World, mapId: number): void {
  for (const player of world.onlinePlayers()) {
    if (watched.of(player).mapId !== mapId) continue;
    player.push(TeamPush.teams, openTeams(player, mapId));
    player.push(TeamPush.candidates, candidates(player, mapId));
  }
}

const rulesOf = (world: World, kind: number): TeamRules =>
  world.features.having("teamKinds").find(({ teamKinds }) => teamKinds[kind])?.teamKinds[kind] ?? {};

export const isAdmitted = (kind: number, mapId: number, person: Person, captain: Person): boolean =>
  rulesOf(person.world, kind).admits?.(person, captain, mapId) ?? true;

export const teamSize = (world: World, { kind }: Team): number => rulesOf(world, kind).size ?? MOST_MEMBERS;

export function formTeam(player: Player, kind: number, mapId: number, guest: Person): void {
  if (teamOf(player)) refuseWith(TeamResult.InTeam);
  ensureFree(guest, mapId);
  foundTeam(player, kind, mapId, [guest]);
}

/** Without guests, the player waits for others alone. */
export function foundTeam(player: Player, kind: number, mapId: number, guests: readonly Person[] = []): Team {
  if (teamOf(player)) refuseWith(TeamResult.InTeam);
  const tid = `t${teams.nextId(player.world)}`;
  const team = { tid, kind, mapId, members: [player.id, ...guests.map(({ id }) => id)] };
  save(player.world, team);
  return team;
}

/** An invitation is taken at once, so only those can be invited who have come to the map or look for a team there. */
const seeksTeam = (player: Player, mapId: number): boolean =>
  mapOf(player)?.id === mapId || watched.of(player).mapId === mapId;

export function invite(player: Player, guest: Person): void {
  const team = teamOf(player) ?? refuseWith(TeamResult.NoTeam);
  ensureFree(guest, team.mapId);
  add(player.world, team, guest);
}

export function join(player: Player, kind: number, mapId: number, tid: string): void {
  if (teamOf(player)) refuseWith(TeamResult.InTeam);
  const leader = leadersOn(player.world, mapId).find(({ id }) => tidOf(id) === tid);
  // A dungeon waits for its captain's word, so a resident leaves that post to the player.
  if (leader && kind === TeamKind.CrossServer) {
    foundTeam(player, kind, mapId, [leader]);
    return;
  }
  const team = teams.get(player.world, tid) ?? (leader && { tid, kind, mapId, members: [leader.id] });
  add(player.world, team ?? refuseWith(TeamResult.NoTeam), player);
}

export function add(world: World, team: Team, person: Person): void {
  if (team.members.length >= teamSize(world, team)) refuseWith(TeamResult.Full);
  const captain = personById(world, team.members[0] ?? 0);
  if (!isAdmitted(team.kind, team.mapId, person, captain)) refuseWith(TeamResult.NoTeam);
  save(world, { ...team, members: [...team.members, person.id] });
}

/** What the team has gathered for changes; everybody stays. */
export const turnTeam = (world: World, team: Team, mapId: number): void => save(world, { ...team, mapId });

function ensureFree(guest: Person, mapId: number): void {
  if (teamOf(guest)) refuseWith(TeamResult.OtherInTeam);
  const isThere = guest.online && (isResident(guest) || seeksTeam(guest, mapId));
  if (!isThere) refuseWith(TeamResult.OtherAway);
}

/** The next player becomes captain, as a team waits for its captain's word. One without players is over. */
export function leave(player: Player): void {
  const team = teamOf(player);
  if (!team) return;
  const others = team.members.filter((id) => id !== player.id);
  const heir = others.find((id) => !isResident(personById(player.world, id)));
  if (heir) save(player.world, { ...team, members: [heir, ...others.filter((id) => id !== heir)] });
  else {
    teams.delete(player.world, team.tid);
    tellWatchers(player.world, team.mapId);
  }
  sendTeam(player);
}

const tidOf = (leader: number): string => `r${leader}`;

/** What opens the map's camp: a chapter of the road, or a power. */
function gateOf(mapId: number): { by: "chapter" | "power"; needed: number } {
  const camp = TemplateManager.getRows("camptemp").find(({ mapid }) => mapid === mapId);
  const needed = camp?.conval ?? 0;
  if (camp?.con === ConditionType.Power) return { by: "power", needed };
  return { by: "chapter", needed: camp?.con === ConditionType.Chapter ? needed : 0 };
}

/** Only those who have got so far are there. If they are too few, those who are nearest to it join them. */
function strollersOn(world: World, mapId: number, time = world.now): Person[] {
  const { by, needed } = gateOf(mapId);
  const reached = (resident: Resident) => resident.progressAt(time)[by];
  const online = residents(world).filter((resident) => resident.isOnlineAt(time));
  const fit = online.filter((resident) => reached(resident) >= needed);
  const present = fit.length >= STROLLERS ? fit : online.sort((a, b) => reached(b) - reached(a)).slice(0, STROLLERS);
  const start = present.length > 0 ? mapId % present.length : 0;
  return [...present.slice(start), ...present.slice(0, start)].slice(0, STROLLERS).filter((person) => !teamOf(person));
}

/** The residents whose teams have room. */
export const leadersOn = (world: World, mapId: number, time?: number): Person[] =>
  strollersOn(world, mapId, time).slice(0, LEADERS);

export function openTeams(player: Player, mapId: number): OpenTeam[] {
  const { world } = player;
  const formed = teams.all(world).filter((team) => team.mapId === mapId && team.members.length < teamSize(world, team));
  const entry = (tid: string, captain: Person, count: number): OpenTeam => {
    const { name, sex, head, hfrm, svip } = cardOf(captain);
    return { tid, count, name, sex, head, hfrm, svip };
  };
  return [
    ...formed.map(({ tid, members }) => entry(tid, personById(world, members[0] ?? 0), members.length)),
    ...leadersOn(world, mapId).map((leader) => entry(tidOf(leader.id), leader, 1)),
  ];
}

export function candidates(player: Player, mapId: number): Candidate[] {
  const { world } = player;
  const players = world
    .onlinePlayers()
    .filter((other) => other !== player && !teamOf(other) && seeksTeam(other, mapId));
  return [...players, ...strollersOn(world, mapId).slice(LEADERS)].map(candidateOf);
}

/** Those who can be called to a team from wherever they are, the guild mates first. */
export function callable(player: Player, mapId: number): Candidate[] {
  const { world } = player;
  const guild = guildOf(player);
  const mates = guild ? membersOf(world, guild) : [];
  const strangers = [...world.onlinePlayers(), ...strollersOn(world, mapId).slice(LEADERS)];
  const people = new Map([...mates, ...strangers].map((person) => [person.id, person]));
  people.delete(player.id);
  const isFree = (person: Person) => person.online && !teamOf(person);
  return [...people.values()]
    .filter((person) => isFree(person) && isAdmitted(TeamKind.CrossServer, mapId, person, player))
    .map(candidateOf);
}

const candidateOf = (person: Person): Candidate => ({ ...portraitOf(person), cap: capOf(person) });
