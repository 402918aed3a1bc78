import { defineServerFeature, Order, type Player, type World, when } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { type BandCard, type BandMember, BandPush, type BandRecord } from "@/warband/model/protocol";
import { CARD_CHANGES } from "../social/people/cardChanges";
import { capOf, cardOf, isResident, nameAcrossServers, type Person, personById } from "../social/people/people";
import { allBands, type Band, bandOf, captainOf, findBand, membersOf, onlineMembers } from "./bands";
import { isBound } from "./factory/bonds";
import { scoreIn, seasonOf } from "./season";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature adds to the band's record, as this member sees it. */
    bandInfo?(player: Player, band: Band): Partial<BandRecord>;
  }
}

/** Somebody who is not in the band yet. */
export function strangerRecord(person: Person): BandMember {
  const { uid, name, sex, head, hfrm, vip, svip, cap, on: ol } = cardOf(person);
  return { uid, name, sex, head, hfrm, vip, svip, cap, ol };
}

const memberRecord = (person: Person): BandMember => ({ ...strangerRecord(person), name: nameAcrossServers(person) });

function bandCard(world: World, band: Band, viewer?: Player): BandCard {
  const { id: ti, name: tn, badge, members, applicants } = band;
  const allcap = sumOf(membersOf(world, band), (person) => capOf(person));
  const applied = viewer !== undefined && applicants.includes(viewer.id);
  return { ti, tn, badge, ln: captainOf(world, band).name, mn: members.length, allcap, applied };
}

/** Tells the player all about the band, or that there is none. */
export function sendBand(player: Player): void {
  const band = bandOf(player);
  const season = seasonOf(player.world);
  player.push(BandPush.info, band ? { ...season, ...recordFor(player, band) } : season);
  sendApplicants(player, band);
}

function recordFor(player: Player, band: Band): BandRecord {
  const { world } = player;
  const { id: ti, name: tn, captain: li, badge, merit } = band;
  const tl = Object.fromEntries(membersOf(world, band).map((person) => [person.id, memberRecord(person)]));
  const own = { ti, tn, li, tl, badge, merit, score: scoreIn(world, band) };
  return Object.assign(own, ...world.features.having("bandInfo").map((feature) => feature.bandInfo(player, band)));
}

/** Only the captain hears who wants to join. */
function sendApplicants(player: Player, band: Band | undefined): void {
  const ids = band?.captain === player.id ? band.applicants : [];
  player.push(
    BandPush.applicants,
    ids.map((id) => {
      const person = personById(player.world, id);
      return { ...strangerRecord(person), bound: isBound(person) };
    }),
  );
}

/** Those that players lead come first, then the strongest. */
export function sendBandList(player: Player): void {
  const { world } = player;
  const isResidents = (band: Band) => Number(isResident(captainOf(world, band)));
  const cards = allBands(world).map((band) => ({ card: bandCard(world, band, player), rank: isResidents(band) }));
  cards.sort((a, b) => a.rank - b.rank || b.card.allcap - a.card.allcap);
  player.push(
    BandPush.list,
    cards.map(({ card }) => card),
  );
}

export function sendInvitations(player: Player): void {
  const inviting = allBands(player.world).filter(({ invited }) => invited.includes(player.id));
  player.push(
    BandPush.invitations,
    inviting.map((band) => bandCard(player.world, band)),
  );
}

/** Tells every member who is online, once a request however much of the band has changed. */
export function tellBand(world: World, { id }: Band): void {
  const band = findBand(world, id);
  for (const member of band ? onlineMembers(world, band) : []) member.beforeCommit(sendBand);
}

/** Shows all members how one of them is now, who also finds himself among them. */
function showMember(player: Player, changed: Partial<BandMember> = {}): void {
  const band = bandOf(player);
  if (!band) {
    showApplicant(player);
    return;
  }
  const tl = Object.fromEntries(membersOf(player.world, band).map((person) => [person.id, memberRecord(person)]));
  tl[player.id] = { ...memberRecord(player), ...changed };
  for (const member of onlineMembers(player.world, band)) member.push(BandPush.info, { ti: band.id, tl });
}

function showApplicant({ id, world }: Player): void {
  for (const band of allBands(world).filter(({ applicants }) => applicants.includes(id))) {
    for (const member of onlineMembers(world, band)) sendApplicants(member, band);
  }
}

export default defineServerFeature({
  order: Order.Early,
  onLogin(player) {
    sendBand(player);
    sendInvitations(player);
    showMember(player);
  },
  // Until the hooks have run, whoever leaves still counts as online.
  onLogout: (player) => showMember(player, { ol: 0 }),
  listeners: CARD_CHANGES.map((event) => when(event, (player) => player.beforeCommit(showMember))),
  onNewDay: sendBand,
  // An empty name, as a client keeps what is not told anew.
  profile: (person) => ({ tn: bandOf(person)?.name ?? "" }),
});
