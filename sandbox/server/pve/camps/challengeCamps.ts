/*
 * Runs the challenge camps on the server: floor fights, knock-outs, sweeps of finished chapters,
 * and the reward for a whole chapter. Fights and knock-outs share the `challenge` adapter, which
 * hands each camp to its book, so both read and store the same progress. The request handlers
 * check first, then charge or mark, then give, and push last, so that a refusal leaves the player
 * as he was. Companion chapters are opened by listeners and at login, not by a request.
 */
import { arg, defineServerFeature, ensure, found, gmCommand, on, type Player, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { wipePrices } from "@/pve/campaign/wipePrices";
import { CHALLENGE_FAMILIES, type ChallengeFamily, COMPANION_CAMPS, familyOf } from "@/pve/challenges/families";
import { ChallengeCampRequest } from "@/pve/challenges/protocol";
import { canRoll, jadeOf, topOf, wipePrice, wipeRewards } from "@/pve/challenges/rules";
import { knockOutRate, templatePower } from "@/pve/modes/floors/rules";
import { campOfMap, type FloorCamp, floorMode, isCampOpen, knockOutFloor } from "../../battle/floorCamp";
import { conditionTest } from "../../core/conditions";
import { charge, countOf, ensureAgreed, give } from "../../core/goods/inventory";
import { powerChanged, powerOf } from "../../core/player/power";
import { chapterChanged } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { refuseEntry } from "../../world/maps";
import { suitFloors } from "../suitCamps";
import { bookOf, companionCamps, wipes } from "./challengeBooks";

/**
 * Map ids come from the client and may name a camp of another sort. This refuses such a camp
 * before `bookOf` could take it for a suit camp.
 */
const familyOfCamp = (camp: CampTemp): ChallengeFamily => found(familyOf(camp), "no challenge camp");

const campsOf = (family: ChallengeFamily): CampTemp[] =>
  TemplateManager.getRows("camptemp").filter((camp) => familyOf(camp) === family);

/**
 * One adapter serves both families, because every call looks up the book of the camp it is given.
 * It keeps no state of its own.
 */
const challenge: FloorCamp = {
  cleared: (player, camp) => bookOf(camp).cleared(player, camp),
  store(player, camp, floor) {
    bookOf(camp).store(player, camp, floor);
    // Storing and telling belong together here, so whoever stores a floor through the adapter need
    // not push the book himself.
    bookOf(camp).push(player);
  },
  top: topOf,
  power: templatePower,
  rewards: (_player, camp, floor) => previewGoods(familyOfCamp(camp).floorKey(camp.chapter ?? 1, floor)),
  // The family's switch and the chapter itself must both be open. `knockOut` makes the same two
  // checks, since it does not pass through here.
  admit(player, camp) {
    if (!isOpen(player, familyOfCamp(camp).switchId) || !bookOf(camp).isOpen(player, camp)) {
      refuseEntry("the chapter is closed");
    }
  },
};

function knockOut(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  const family = familyOfCamp(camp);
  const strength = { power: powerOf(player), rate: knockOutRate(conditionTest(player)) };
  ensureOpen(player, family.switchId);
  ensure(bookOf(camp).isOpen(player, camp), "the chapter is closed");
  ensure(canRoll(family, camp, challenge.cleared(player, camp), strength), "too strong to be knocked out");
  // Has to come before the push, which reads the cleared floor anew: from 9 cleared floors a
  // successful knock-out of the tenth reports level 10.
  const awards = [...knockOutFloor(player, challenge, camp)];
  player.push(CampaignPush.sweepResult, { stype: camp.type, awards, level: challenge.cleared(player, camp) });
}

/** The chapters that are behind the player give something again. */
function wipe(player: Player, kind: number, agreedPrice: number): void {
  const family = found(CHALLENGE_FAMILIES[kind], "no such camps");
  const used = wipes.of(player);
  ensureOpen(player, family.switchId);
  // A chapter counts only when its top floor is cleared: with a top of 10, a player at floor 9
  // gets nothing from it.
  const cleared = campsOf(family).filter((camp) => challenge.cleared(player, camp) >= topOf(camp));
  ensure(cleared.length > 0, "nothing to sweep");
  const tickets = family.ticket ? countOf(player, family.ticket) : 0;
  // There may be no price at all, once neither a ticket nor a further paid sweep is to be had; the
  // request then ends before anything is charged.
  const price = found(wipePrice(family, used[kind] ?? 0, tickets, wipePrices()), "no sweep is left today");
  // The client sends the jade that the player has agreed to. If the price has risen meanwhile, the
  // sweep is refused instead of costing more than he saw.
  ensureAgreed(jadeOf(price), agreedPrice);
  charge(player, price.cost, GoodsReason.Use);
  // Comes after the charge, so a sweep that cannot be paid is not counted. Tickets leave the count
  // and thereby the next price alone: free, ticket, 50 jade and 100 jade lead to counts of 1, 1, 2
  // and 3.
  if (!price.byTicket) used[kind] = (used[kind] ?? 0) + 1;
  const awards = mergeGoods(wipeRewards(family, cleared));
  give(player, awards, GoodsReason.Quiet);
  bookOf(family).push(player);
  player.push(CampaignPush.sweepResult, { stype: family.type, awards });
}

function claimChapter(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  const { chapterKey } = familyOfCamp(camp);
  ensure(bookOf(camp).canClaim(player, camp), "nothing to claim");
  // The claim is marked before the goods are given, and `canClaim` is false from then on, so a
  // repeated request pays nothing.
  bookOf(camp).claim(player, camp);
  give(player, previewGoods(chapterKey(camp.chapter ?? 1)), GoodsReason.Reward);
  bookOf(camp).push(player);
}

/** A chapter of the companion camps opens for good once the player has the power for it, and its time begins. */
function openChapters(player: Player): void {
  if (!isOpen(player, COMPANION_CAMPS.switchId)) return;
  const { openTime } = companionCamps.of(player);
  // Chapters with an opening time are passed over, or each gain in power would start their time
  // anew. A chapter without `opencap` asks for no power.
  const due = campsOf(COMPANION_CAMPS).filter(
    ({ mapid, opencap = 0 }) => !openTime[mapid] && opencap <= powerOf(player),
  );
  for (const { mapid } of due) openTime[mapid] = player.second;
  // Runs on every change of power or chapter, so it stays silent unless something has opened.
  if (due.length > 0) bookOf(COMPANION_CAMPS).push(player);
}

function pushBooks(player: Player): void {
  for (const type of [CampType.God, CampType.Suit]) bookOf({ type }).push(player);
}

/** In the chapters that are open to the player. */
function setSuitFloors(player: Player, floors: number): void {
  for (const camp of campsOfType(CampType.Suit).filter((each) => isCampOpen(player, each))) {
    // Sets the floor outright, so it can lower it too; asking for 12 in a camp with a top of 10
    // gives 10. Nothing is pushed here, which is why the command below does it.
    suitFloors.of(player)[camp.tid] = Math.min(floors, topOf(camp));
  }
}

export default defineServerFeature({
  bossModes: { [CampType.God]: floorMode(challenge), [CampType.Suit]: floorMode(challenge) },
  requests: [
    on(ChallengeCampRequest.knockOut, [arg.count], knockOut),
    on(ChallengeCampRequest.wipe, [arg.natural, arg.natural], wipe),
    on(CampaignRequest.godCampReward, [arg.count], claimChapter),
  ],
  listeners: [when(powerChanged, openChapters), when(chapterChanged, openChapters)],
  seedVeteran: (player) => setSuitFloors(player, 10),
  onNewDay: pushBooks,
  onLogin(player) {
    // Opening comes first, so that the books pushed next already hold the new opening times.
    openChapters(player);
    pushBooks(player);
  },
  gm: {
    suitcamp: gmCommand("套装副本进度 <层数>", [arg.natural], (player, floors) => {
      setSuitFloors(player, floors);
      bookOf({ type: CampType.Suit }).push(player);
    }),
  },
});
