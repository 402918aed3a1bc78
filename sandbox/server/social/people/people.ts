import type { Player, World } from "@sandbox/server/runtime";
import { sequence } from "@/core/utils/lists";
import { PortraitPart } from "@/role/personalize/protocol";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";
import { lookOf } from "../../core/player/look";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { SERVER_COUNT } from "../../login/servers";
import { lastSeen } from "./lastSeen";
import { FIRST_RESIDENT, RESIDENTS, Resident } from "./Resident";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature adds to the card by which others know the person, such as the guild's name. */
    personCard?(person: Person): Partial<PersonCard>;
  }
}

/** Whoever can be met on the server: an account, online or not, or a resident. */
export type Person = Player | Resident;

/** The newest, where most players begin. */
const RESIDENTS_SERVER = SERVER_COUNT;

export const isResident = (person: Person): person is Resident => person instanceof Resident;

const isResidentId = (id: number) => id >= FIRST_RESIDENT && id < FIRST_RESIDENT + RESIDENTS;

/** An unknown id is refused. */
export function personById(world: World, id: number): Person {
  return isResidentId(id) ? residentById(world, id) : world.player(id);
}

export function findPerson(world: World, id: number): Person | undefined {
  return isResidentId(id) || world.accounts.byId(id) ? personById(world, id) : undefined;
}

export const residents = (world: World): Resident[] =>
  sequence(RESIDENTS, FIRST_RESIDENT).map((id) => residentById(world, id));

const present = new WeakMap<World, Map<number, Resident>>();

/** The same one for a whole transaction, in which lists, ranks and chat ask for him again and again. */
function residentById(world: World, id: number): Resident {
  const known = present.get(world) ?? new Map<number, Resident>();
  present.set(world, known);
  const resident = known.get(id) ?? new Resident(world, id);
  known.set(id, resident);
  return resident;
}

/** Everybody, which is what ranks and recommendations choose from. */
export function allPeople(world: World): Person[] {
  return [...world.allPlayers(), ...residents(world)];
}

/** The name with the server before it, for lists across all servers. */
export function nameAcrossServers(person: Person): string {
  const server = isResident(person) ? RESIDENTS_SERVER : person.account.serverId;
  return `S${server}.${person.name}`;
}

/** What lists, chat lines and ranks show of a person. */
export function cardOf(person: Person): PersonCard {
  const { id: uid, name, online } = person;
  const own = isResident(person) ? residentCard(person) : playerCard(person);
  const card = { uid, name, on: online ? 1 : 0, ...own };
  return Object.assign(
    card,
    ...person.world.features.having("personCard").map((feature) => feature.personCard(person)),
  );
}

export function portraitOf(person: Person): Portrait {
  const { uid, name, sex, head, hfrm, svip } = cardOf(person);
  return { uid, name, sex, head, hfrm, svip };
}

/** The power on a person's card, for whoever compares many. */
export const capOf = (person: Person): number => (isResident(person) ? person.progress.power : powerOf(person));

function playerCard(player: Player): Omit<PersonCard, "uid" | "name" | "on"> {
  const { grade, vip, svip, relife, apid, currentHead, currentFrame } = profileOf(player);
  return {
    sex: player.account.sex,
    head: currentHead,
    hfrm: currentFrame,
    cap: powerOf(player),
    offlinetime: lastSeen(player),
    grade,
    vip,
    svip,
    relife,
    apid,
    ...lookOf(player),
  };
}

function residentCard(resident: Resident): Omit<PersonCard, "uid" | "name" | "on"> {
  const { sex, vip, progress, offlineSince } = resident;
  const { level: grade, power: cap, rebirth: relife } = progress;
  const portrait = {
    head: resident.wornOf(PortraitPart.Head),
    hfrm: resident.wornOf(PortraitPart.Frame),
    cfrm: resident.wornOf(PortraitPart.ChatFrame),
  };
  return { sex, ...portrait, grade, vip, svip: vip, relife, apid: 0, cap, offlinetime: offlineSince };
}
