import {
  defineServerFeature,
  HOUR,
  MINUTE,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  when,
} from "@sandbox/server/runtime";
import { CouplePush, type Invitation } from "@/couple/model/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { ProposeResult, WallPush } from "@/couple/wall/protocol";
import { isOpen } from "../../core/switches";
import { blacklist } from "../../social/chat/blacklist";
import { whenNextOnline } from "../../social/friends/residentAnswers";
import { breakNews } from "../../social/mail/breakNews";
import { CARD_CHANGES } from "../../social/people/cardChanges";
import { cardOf, findPerson, isResident, type Person, personById, residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { isMarried, marriageChanged } from "../couples";
import { postOf } from "./posts";
import { canBring, ensureMayReceive, wed } from "./wedding";

interface Offer {
  /** The kind of gift that the suitor brings; 0 for one who answers a post, which names the gift. */
  gift: number;
  /** The kind that this post promised. */
  promised?: number;
}

interface Proposal extends Offer {
  /** In server seconds. */
  t: number;
}

interface Courtship {
  /** Who waits for the player's word, by id. */
  suitors: Record<number, Proposal>;
  /** Whom the player has asked, and until when there is no asking again, in server milliseconds. */
  asked: Record<number, number>;
  /** The residents among them who have yet to answer. */
  unanswered?: number[];
}

const courtships = playerRecord("courtship", (): Courtship => ({ suitors: {}, asked: {} }));

const MOST_SUITORS = 20;
/** The other places are kept for players. */
const MOST_RESIDENTS = 10;
const PATIENCE = HOUR / 6;

const tellResult = (player: Player, result: number): void => player.push(WallPush.proposed, { result });

/** Whoever has asked hears a no, also after he has left. */
function decline(suitor: Player, asked: Person): void {
  const letter = { key: "proposal_declined", args: [asked.name] };
  breakNews(suitor, letter, (present) => tellResult(present, ProposeResult.Declined));
}

function invitation(suitor: Person, { t, gift }: Proposal): Invitation {
  const { uid, name, sex, head, hfrm, vip, svip, cap } = cardOf(suitor);
  return { uid, name, sex, head, hfrm, vip, svip, cap, t, gift };
}

/** A wedding ends all courtship of a player, so that no old proposal binds whoever is single again. */
const stillAsks = (suitor: Person, asked: Person): boolean =>
  isResident(suitor) || asked.id in courtships.of(suitor).asked;

/**
 * Those who wait for the player's word. Whoever has found somebody else since is forgotten, and so is whoever has answered a
 * post that the player has taken down.
 */
function suitorsOf(player: Player): Courtship["suitors"] {
  const { suitors } = courtships.of(player);
  for (const [uid, { gift, promised }] of Object.entries(suitors)) {
    const suitor = personById(player.world, Number(uid));
    const hasGift = gift > 0 || postedGift(player, promised) !== undefined;
    if (!isMarried(suitor) && stillAsks(suitor, player) && hasGift) continue;
    delete suitors[Number(uid)];
    if (!hasGift) release(suitor, player);
  }
  return suitors;
}

/** Whose answer has gone with the post can answer the next one at once. */
function release(suitor: Person, poster: Player): void {
  if (isResident(suitor)) return;
  delete courtships.of(suitor).asked[poster.id];
  suitor.beforeCommit(sendCourted);
}

export function sendSuitors(player: Player): void {
  const invitations = Object.entries(suitorsOf(player)).map(([uid, proposal]) => [
    uid,
    invitation(personById(player.world, Number(uid)), proposal),
  ]);
  player.push(CouplePush.invitations, Object.fromEntries(invitations));
}

/** Whomever the player has asked sees who is asking, and need not answer a proposal that a wedding has ended. */
function tellAsked(player: Player): void {
  for (const uid of Object.keys(courtships.of(player).asked).map(Number)) {
    const other = personById(player.world, uid);
    if (!isResident(other) && other.online) other.beforeCommit(sendSuitors);
  }
}

/** With a wedding, everybody else who waits for the player's word has it. */
function declineOthers(player: Player): void {
  for (const uid of Object.keys(suitorsOf(player)).map(Number)) {
    const suitor = personById(player.world, uid);
    if (!isResident(suitor)) decline(suitor, player);
  }
}

const sendCourted = (player: Player): void => player.push(WallPush.courted, courtships.of(player).asked);

function addSuitor(player: Player, suitor: Person, offer: Offer): void {
  courtships.of(player).suitors[suitor.id] = { t: player.second, ...offer };
  player.beforeCommit(sendSuitors);
}

/** Whether the other still thinks about the player's proposal, or has just refused it. */
export const hasAsked = (player: Player, other: Person): boolean =>
  (courtships.of(player).asked[other.id] ?? 0) > player.now ||
  (!isResident(other) && player.id in courtships.of(other).suitors);

const awaitsAnswer = (player: Player, other: Person): boolean =>
  isResident(other) ? (courtships.of(player).unanswered?.includes(other.id) ?? false) : player.id in suitorsOf(other);

/** What stands against the proposal, or that it can be made. */
function verdict(player: Player, other: Person): number {
  if (isMarried(player)) return ProposeResult.Married;
  if (isMarried(other)) return ProposeResult.OtherMarried;
  if (awaitsAnswer(player, other)) return ProposeResult.AlreadySent;
  if ((courtships.of(player).asked[other.id] ?? 0) > player.now) return ProposeResult.TooSoon;
  if (isResident(other)) return ProposeResult.Sent;
  if (Object.keys(suitorsOf(other)).length >= MOST_SUITORS) return ProposeResult.TooMany;
  const hears = isOpen(other, COUPLE_SWITCH) && !(player.id in blacklist.of(other));
  return hears ? ProposeResult.Sent : ProposeResult.NotOpen;
}

function propose(player: Player, other: Person, offer: Offer): void {
  const result = verdict(player, other);
  if (result === ProposeResult.Sent) {
    const answersAt = isResident(other) ? letConsider(player, other, offer) : player.now;
    courtships.of(player).asked[other.id] = Math.max(answersAt, player.now + PATIENCE);
    if (!isResident(other)) addSuitor(other, player, offer);
    sendCourted(player);
  }
  tellResult(player, result);
}

/** @param promised The kind of gift that the player has read of. The poster may have written anew since. */
export function answerPost(player: Player, postId: number, promised: number): void {
  const poster = findPerson(player.world, postId);
  const post = poster && postOf(poster);
  if (!poster || post?.gift !== promised) tellResult(player, ProposeResult.PostGone);
  else if (poster.id === player.id) tellResult(player, ProposeResult.OwnPost);
  else {
    if (isResident(poster)) ensureMayReceive(player);
    propose(player, poster, { gift: 0, promised });
  }
}

export function inviteFriend(player: Player, friend: Person, gift: number): void {
  if (canBring(player, gift)) propose(player, friend, { gift });
  else tellResult(player, ProposeResult.NoGift);
}

interface Match extends Offer {
  /** Who was asked, and who did the asking. */
  asked: Person;
  suitor: Person;
}

/** The kind that a post still stands for: a resident keeps the word of yesterday's, a player may promise less by now. */
function postedGift(asked: Person, promised: number | undefined): number | undefined {
  const posted = postOf(asked)?.gift;
  if (!promised) return posted;
  return isResident(asked) || posted === promised ? promised : undefined;
}

/** Marries the two if both are still free and the gift is there. Gives the result as the player is told it. */
function conclude(player: Player, { asked, suitor, gift, promised }: Match): number {
  if (isMarried(player)) return ProposeResult.Married;
  if (isMarried(asked) || isMarried(suitor)) return ProposeResult.OtherMarried;
  if (!stillAsks(suitor, asked)) return ProposeResult.PostGone;
  const giver = gift ? suitor : asked;
  const kind = gift || postedGift(asked, promised);
  if (!kind) return ProposeResult.PostGone;
  if (!canBring(giver, kind)) return giver.id === player.id ? ProposeResult.NoGift : ProposeResult.GiftGone;
  wed(asked, suitor, giver, kind);
  return ProposeResult.Accepted;
}

/** The player's word to a suitor. */
export function answerSuitor(player: Player, uid: number, accepts: boolean): void {
  const { suitors } = courtships.of(player);
  const proposal = suitors[uid];
  const suitor = findPerson(player.world, uid);
  if (!proposal || !suitor) {
    tellResult(player, ProposeResult.PostGone);
    return;
  }
  const result = accepts ? conclude(player, { ...proposal, asked: player, suitor }) : ProposeResult.TurnedDown;
  tellResult(player, result);
  if (result === ProposeResult.NoGift) return;
  delete suitors[uid];
  player.beforeCommit(sendSuitors);
  if (isResident(suitor)) return;
  if (result === ProposeResult.Accepted) tellResult(suitor, result);
  if (result === ProposeResult.TurnedDown) decline(suitor, player);
}

const PAUSE = { least: 6 * SECOND, most: 40 * SECOND };
/** The share of proposals that residents accept. */
const WILLING = 3 / 4;

const residentsWord = playerTimer("residentsWord", (player, key) => {
  const [uid, gift = 0, promised] = key.split(" ").map(Number);
  const resident = findPerson(player.world, uid ?? 0);
  if (!resident || !isResident(resident)) return;
  const courtship = courtships.of(player);
  // A wedding has ended the courtship, and nobody need hear of it any more.
  if (!courtship.unanswered?.includes(resident.id)) return;
  courtship.unanswered = courtship.unanswered.filter((id) => id !== resident.id);
  const isWilling = resident.chance(`takes ${player.id} ${player.second}`).next() < WILLING;
  if (isWilling) tellResult(player, conclude(player, { asked: resident, suitor: player, gift, promised }));
  else decline(player, resident);
});

/** A resident answers soon, or once back. Gives the time of the answer. */
function letConsider(player: Player, resident: Resident, { gift, promised = 0 }: Offer): number {
  const pause = resident.chance(`considers ${player.now}`).between(PAUSE.least, PAUSE.most);
  const answersAt = whenNextOnline(resident, player.now) + pause;
  residentsWord.set(player, answersAt, `${resident.id} ${gift} ${promised}`);
  const courtship = courtships.of(player);
  courtship.unanswered = [...(courtship.unanswered ?? []), resident.id];
  return answersAt;
}

const SUITOR_COMES = { least: MINUTE, most: 5 * MINUTE };

/** Now and then a resident takes to the player's post. */
const residentComes = playerTimer("residentComes", (player) => {
  const promised = postOf(player)?.gift;
  if (!promised || isMarried(player)) return;
  const suitors = suitorsOf(player);
  const free = residents(player.world).filter((each) => each.online && !isMarried(each) && !(each.id in suitors));
  const suitor = player.world.pick(free);
  if (suitor && Object.keys(suitors).length < MOST_RESIDENTS) addSuitor(player, suitor, { gift: 0, promised });
  waitForResidents(player, 1 + Object.keys(suitors).length);
});

/** @param patience The more suitors there are, the longer the next one takes. */
export function waitForResidents(player: Player, patience = 1): void {
  residentComes.set(player, player.now + patience * player.world.randomBetween(SUITOR_COMES));
}

export default defineServerFeature({
  onLogin(player) {
    sendSuitors(player);
    sendCourted(player);
  },
  timers: [residentsWord, residentComes],
  listeners: [
    ...CARD_CHANGES.map((event) => when(event, tellAsked)),
    when(marriageChanged, (player) => {
      tellAsked(player);
      declineOthers(player);
      courtships.reset(player);
      player.beforeCommit(sendSuitors);
      player.beforeCommit(sendCourted);
    }),
  ],
});
