import { type Player, serverEvent, type World, worldCollection, worldRecord } from "@sandbox/server/runtime";
import { BAND_SIZE, FIRST_BADGE } from "@/warband/model/rules";
import { refuseWithTip } from "../core/notices";
import { groupRecords } from "../social/groups";
import { type Person, personById } from "../social/people/people";

/** What a war band owns. What a member has done, drawn or claimed is a record of the player, and stays with him. */
export interface Band {
  id: number;
  name: string;
  badge: number;
  captain: number;
  /** In the order in which they joined. */
  members: number[];
  /** Those who want to join, and those who are invited; the earliest first. */
  applicants: number[];
  invited: number[];
  /** All that the band has earned, from which its grade follows. */
  merit: number;
  /** What the last deeds have left of a point. Most bring so few that the beast's share would else be lost. */
  part?: number;
}

const bands = worldCollection<Band>("warBands");
/** The band of everybody who is in one, by the person's id. */
const memberships = worldRecord("warBandMemberships", (): Record<number, number> => ({}));

const records = groupRecords<Band>();

/** The player has joined a band, or is in none any more. */
export const bandChanged = serverEvent();

export const allBands = (world: World): Band[] => bands.all(world);

export const findBand = (world: World, id: number): Band | undefined => bands.get(world, id);

/** The band of a player or a resident. */
export function bandOf({ id, world }: Person): Band | undefined {
  const bandId = memberships.peek(world)[id];
  return bandId === undefined ? undefined : findBand(world, bandId);
}

export const isFull = ({ members }: Band): boolean => members.length >= BAND_SIZE;

/** Whoever the band consists of, in the order in which they joined. */
export const membersOf = (world: World, { members }: Band): Person[] => members.map((id) => personById(world, id));

export const captainOf = (world: World, { captain }: Band): Person => personById(world, captain);

export const onlineMembers = (world: World, { members }: Band): Player[] =>
  world.onlinePlayers().filter(({ id }) => members.includes(id));

/** The player's band. Without one, the request is refused with a tip. */
export const ensureBand = (player: Player): Band => bandOf(player) ?? refuseWithTip("bt39");

/** The same for what only the captain may do. */
export function ensureCaptain(player: Player): Band {
  const band = ensureBand(player);
  return band.captain === player.id ? band : refuseWithTip("bt29");
}

/** One record for each band, which ends with the band. `guildRecord` is its like. */
export const bandRecord = records.record;

/** For what is earned by a score, or by a record that is no band's. */
export const bandOwes = records.owes;

export function createBand(world: World, name: string, captain: Person): Band {
  const id = bands.nextId(world);
  const lists = { members: [], applicants: [], invited: [] };
  const band: Band = { id, name, badge: FIRST_BADGE, captain: captain.id, ...lists, merit: 0 };
  bands.set(world, id, band);
  enrol(band, captain);
  return band;
}

/** Only the list: `membership.ts` does what else belongs to it. */
export function enrol(band: Band, { id, world }: Person): void {
  band.members.push(id);
  memberships.of(world)[id] = band.id;
}

/** Whoever has been there longest follows a captain who leaves. The last member takes the band along. */
export function strike(band: Band, person: Person): void {
  const { id, world } = person;
  records.payLeaver(person);
  band.members = band.members.filter((member) => member !== id);
  delete memberships.of(world)[id];
  const [heir] = band.members;
  if (heir !== undefined) {
    if (band.captain === id) band.captain = heir;
    return;
  }
  bands.delete(world, band.id);
  records.end(world, band);
}
