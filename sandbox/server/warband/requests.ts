/*
 * Carries out what a client asks concerning bands: founding, applying, inviting, answering,
 * leaving and the captain's own operations. Each request arrives as BandRequest.operate with an
 * operation code, which picks the handler in the table at the end. Operations reserved for the
 * captain pass through ensureCaptain, directly or by way of fellow. Where the client acted on a
 * stale view, refuseOutdated gets the sender for the view in question. The three events are
 * emitted as a handler's last step, once the band has changed; residents.ts listens to them to let
 * residents answer, join or fill the room.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  serverEvent,
  type World,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { BandNews } from "@/warband/model/news";
import { BandOp, BandPush, BandRequest } from "@/warband/model/protocol";
import {
  BandSwitch,
  badgesOfGrade,
  foundingCost,
  gradeForMerit,
  isNameTooLong,
  renameCost,
} from "@/warband/model/rules";
import { isCleanText } from "../../platform/isCleanText";
import { charge } from "../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../core/notices";
import { ensureOpen, isOpen } from "../core/switches";
import { breakNews } from "../social/mail/breakNews";
import { isResident, type Person, personById, residents } from "../social/people/people";
import {
  allBands,
  type Band,
  bandOf,
  captainOf,
  createBand,
  ensureBand,
  ensureCaptain,
  findBand,
  isFull,
} from "./bands";
import { isBound } from "./factory/bonds";
import { sendBand, sendBandList, sendInvitations, strangerRecord, tellBand } from "./info";
import { acceptApplicant, apply, decline, ensureFree, part, settle, withdraw } from "./membership";
import { tellBandNews } from "./records";

/**
 * Bounds the raw text of a request. The game's own length rule applies later, in checkedName, to
 * the trimmed name.
 */
const NAME = arg.line(40);
/**
 * 1 accepts and 0 declines, for a captain's verdict on an applicant and for a player's reply to an
 * invitation alike.
 */
const DECISION = arg.oneOf([0, 1]);
/**
 * Players and residents share this limit.
 */
const MOST_CANDIDATES = 20;

/** The player has applied to a band. */
export const appliedToBand = serverEvent<[band: Band]>();
/** Somebody was invited to a player's band. */
export const invitedToBand = serverEvent<[band: Band, person: Person]>();
/** A player's band may have room: it was just founded or handed over, has lost a member or has answered an applicant. */
export const bandHasRoom = serverEvent<[band: Band]>();

/**
 * Returns the trimmed name, which is the one to store. Text of nothing but spaces trims to an
 * empty string and is refused. The comparison is exact and covers every existing band, so a
 * captain who renames his band to its present name is told that it is taken.
 */
function checkedName(world: World, text: string): string {
  const name = text.trim();
  ensure(name && !isNameTooLong(name), "no fit name");
  if (!isCleanText(name)) refuseWithTip("bt901");
  if (allBands(world).some((band) => band.name === name)) refuseWithTip("band_name_taken");
  return name;
}

/**
 * A price of zero skips the charge altogether, so charge never sees an empty count.
 */
const pay = (player: Player, count: number) =>
  count > 0 && charge(player, [{ tid: Currency.point, count }], GoodsReason.Upgrade);

function foundBand(player: Player, text: string): void {
  ensureOpen(player, BandSwitch.Band);
  ensureFree(player);
  // The name is checked while the arguments are evaluated, before createBand runs, so the new band
  // cannot clash with itself.
  const band = createBand(player.world, checkedName(player.world, text), player);
  pay(player, foundingCost());
  tellBandNews(player.world, band, BandNews.Founded, player.name);
  settle(band, player);
  bandHasRoom.emit(player, band);
}

/**
 * The band may have vanished since the client got its list, hence the fresh list with the refusal.
 * On success the list goes out again after apply, so that it is built from the state with the
 * application in it.
 */
function applyTo(player: Player, bandId: number): void {
  ensureOpen(player, BandSwitch.Band);
  ensureFree(player);
  const band = findBand(player.world, bandId) ?? refuseOutdated("band_gone", sendBandList);
  apply(band, player);
  sendBandList(player);
  appliedToBand.emit(player, band);
}

function decide(player: Player, applicant: number, isAccepted: boolean): void {
  const band = ensureCaptain(player);
  // The applicant may have withdrawn or been answered already. Without this check a captain could
  // admit somebody who never applied.
  if (!band.applicants.includes(applicant)) refuseOutdated("band_changed", sendBand);
  const person = personById(player.world, applicant);
  // Being bound bars only acceptance; a bound applicant can still be declined.
  if (isAccepted && isBound(person)) refuseWithTip("btf_61");
  if (isAccepted) acceptApplicant(band, person);
  else decline(band, person);
  // Emitted after a refusal as well as after an acceptance, since either settles one application
  // and may leave a place to fill.
  bandHasRoom.emit(player, band);
}

/**
 * Nobody who has a band qualifies, which also rules out the captain himself. A resident needs
 * nothing more, while a player must have the band switch open.
 */
const mayBeInvited = (person: Person): boolean =>
  !bandOf(person) && (isResident(person) || isOpen(person, BandSwitch.Band));

/** Players before residents, and those who are there now before the others. */
function sendCandidates(player: Player): void {
  // Membership is enough to see the candidates; only inviting them takes the captain.
  const { invited } = ensureBand(player);
  // Each group is filtered and sorted by itself: higher ol first, then higher cap. Status is 1 for
  // those already invited and 0 for the rest.
  const [players, others] = [player.world.allPlayers(), residents(player.world)].map((people: Person[]) =>
    people
      .filter((person) => person.id !== player.id && mayBeInvited(person))
      .map((person) => ({ ...strangerRecord(person), status: Number(invited.includes(person.id)) }))
      .sort((a, b) => b.ol - a.ol || b.cap - a.cap),
  );
  // The cut comes after joining the groups, so players use up places first: with 3 fitting players
  // and 30 residents, the list holds the 3 and the first 17 residents.
  player.push(BandPush.candidates, [...(players ?? []), ...(others ?? [])].slice(0, MOST_CANDIDATES));
}

function invite(player: Player, uid: number): void {
  const band = ensureCaptain(player);
  if (isFull(band)) refuseWithTip("bt28");
  const person = personById(player.world, uid);
  // The candidate may have joined a band since the list was sent, so the captain gets a new one.
  if (!mayBeInvited(person)) refuseOutdated("band_invited_late", sendCandidates);
  // A repeated invitation ends quietly, without a second entry or a second event.
  if (band.invited.includes(uid)) return;
  band.invited.push(uid);
  // A resident has no client to update. He learns of it through the event below, which sets the
  // timer for his answer in residents.ts.
  if (!isResident(person)) person.beforeCommit(sendInvitations);
  invitedToBand.emit(player, band, person);
}

function answer(player: Player, bandId: number, isAccepted: boolean): void {
  const band = findBand(player.world, bandId);
  // The optional chaining covers a band that no longer exists too: the test then yields undefined
  // and the request is refused. Below this line the band is known to exist and to have invited the
  // player.
  if (!band?.invited.includes(player.id)) refuseOutdated("band_gone", sendInvitations);
  if (isAccepted) {
    ensureFree(player);
    // An invitation reserves no place, so the band may have filled up since it was sent.
    if (isFull(band)) refuseOutdated("bt28", sendInvitations);
    acceptApplicant(band, player);
    return;
  }
  withdraw(player.world, band, player.id);
  sendInvitations(player);
}

function leave(player: Player): void {
  const band = ensureBand(player);
  // Read before part, because afterwards the player is no longer a member and the captaincy may
  // have passed on.
  const isCaptain = band.captain === player.id;
  tellBandNews(player.world, band, BandNews.Left, player.name);
  part(band, player);
  // The last member has gone, so there is no successor to present and no room to offer.
  if (band.members.length === 0) return;
  if (isCaptain) presentCaptain(player, band);
  bandHasRoom.emit(player, band);
}

/** Tells the band and its new captain who leads it from now on in the player's place. */
function presentCaptain(player: Player, band: Band): void {
  const captain = captainOf(player.world, band);
  tellBandNews(player.world, band, BandNews.HandedOver, captain.name, player.name);
  breakNews(captain, { key: "band_captain", args: [player.name, band.name] }, "tip");
}

/**
 * Common checks for acting on another member: the player leads the band, does not mean himself,
 * and the other is still in it. A captain who wants to go must therefore use leave.
 */
function fellow(player: Player, uid: number): { band: Band; person: Person } {
  const band = ensureCaptain(player);
  ensure(uid !== player.id, "oneself");
  if (!band.members.includes(uid)) refuseOutdated("band_changed", sendBand);
  return { band, person: personById(player.world, uid) };
}

function remove(player: Player, uid: number): void {
  const { band, person } = fellow(player, uid);
  tellBandNews(player.world, band, BandNews.Removed, person.name, player.name);
  part(band, person);
  breakNews(person, { key: "band_removed", args: [player.name, band.name] }, "alert");
  bandHasRoom.emit(player, band);
}

function handOver(player: Player, uid: number): void {
  const { band } = fellow(player, uid);
  // Must precede presentCaptain, which looks the new captain up from the band.
  band.captain = uid;
  presentCaptain(player, band);
  tellBand(player.world, band);
  bandHasRoom.emit(player, band);
}

function rename(player: Player, text: string): void {
  const band = ensureCaptain(player);
  // The old name is overwritten here, so the news below carries the new one. A refused name leaves
  // both the band and the player's goods untouched.
  band.name = checkedName(player.world, text);
  pay(player, renameCost());
  tellBandNews(player.world, band, BandNews.Renamed, player.name, band.name);
  tellBand(player.world, band);
}

function wearBadge(player: Player, badge: number): void {
  const band = ensureCaptain(player);
  // The badge must be among those of the grade that the band's present merit gives; any other
  // number is refused and the old badge stays.
  band.badge = found(
    badgesOfGrade(gradeForMerit(band.merit)).find((owned) => owned === badge),
    "the band lacks this badge",
  );
  tellBand(player.world, band);
}

/**
 * The number after the operation code differs in meaning: a band's id for Apply and Answer, a
 * badge for Badge, and a person's id for Invite, Remove, HandOver and Decide. Found and Rename
 * leave two places unused before the name.
 */
export default defineServerFeature({
  requests: [
    on(BandRequest.operate, [BandOp.Refresh], sendBand),
    on(BandRequest.operate, [BandOp.Creation], (player) => {
      player.push(BandPush.creation, { n1: allBands(player.world).length });
    }),
    on(BandRequest.operate, [BandOp.List], sendBandList),
    on(BandRequest.operate, [BandOp.Candidates], sendCandidates),
    on(BandRequest.operate, [BandOp.Leave], leave),
    on(BandRequest.operate, [BandOp.Found, null, null, NAME], (player, _op, _a, _b, name) => foundBand(player, name)),
    on(BandRequest.operate, [BandOp.Rename, null, null, NAME], (player, _op, _a, _b, name) => rename(player, name)),
    on(BandRequest.operate, [BandOp.Apply, arg.count], (player, _op, bandId) => applyTo(player, bandId)),
    on(BandRequest.operate, [BandOp.Invite, arg.count], (player, _op, uid) => invite(player, uid)),
    on(BandRequest.operate, [BandOp.Remove, arg.count], (player, _op, uid) => remove(player, uid)),
    on(BandRequest.operate, [BandOp.HandOver, arg.count], (player, _op, uid) => handOver(player, uid)),
    on(BandRequest.operate, [BandOp.Badge, arg.natural], (player, _op, badge) => wearBadge(player, badge)),
    on(BandRequest.operate, [BandOp.Decide, arg.count, DECISION], (player, _op, uid, decision) =>
      decide(player, uid, decision === 1),
    ),
    on(BandRequest.operate, [BandOp.Answer, arg.count, DECISION], (player, _op, bandId, decision) =>
      answer(player, bandId, decision === 1),
    ),
  ],
});
