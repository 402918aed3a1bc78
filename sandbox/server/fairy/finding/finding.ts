/*
 * Runs the search for fairies and the raising of those who are gained. Each prize of a fairy draw
 * adds random progress to the fairy sought, and full progress gains her; after that the search
 * moves on by days. Items then raise her star, from which her attributes, ranking score, pack
 * checks and profile are worked out on demand. Whatever changes a star must therefore write the
 * record first, and then refresh the power and tell the listeners.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  SECOND,
  startOfDay,
  when,
} from "@sandbox/server/runtime";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { GoodsReason } from "@/core/goods/protocol";
import { sum, sumOf } from "@/core/utils/lists";
import {
  FAIRY_LUCK,
  FAIRY_STAR_CONDITION,
  FairyRaise,
  FairySwitch,
  FairyTrack,
  FindFairyRequest,
  isHarmony,
} from "@/fairy/finding/protocol";
import { fairyFormulas } from "@/fairy/finding/rules/curves";
import {
  EXP_PER_ITEM,
  fairyAttrs,
  fairyFood,
  fairyRow,
  itemsToNextStar,
  nextFairy,
  progressOf,
  progressOfDraw,
  soughtFairy,
} from "@/fairy/finding/rules/fairies";
import { FAIRY_PACKS, starOfPack } from "@/fairy/finding/rules/packs";
import { RankType } from "@/social/ranks/RankType";
import { starRaised } from "../../advance/shared/cardOperations";
import { charge, countOf, giveConfigured } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";
import { drawn } from "../../draw/shared/draws";
import { isResident } from "../../social/people/people";
import { powerShare } from "../../social/ranks/powerShare";
import { peopleBoard } from "../../social/ranks/RankBoard";
import { fairies, fairyGained, fairyStar, pushFairies } from "./fairies";
import { fairiesOfResident } from "./fairiesOfResident";

/** How long the draw works toward a fairy, from the midnight before. */
const DAYS_PER_FAIRY = 3;

/**
 * Counts from the last midnight whatever the hour: at 15:00, one day means the midnight nine hours
 * ahead. The result is in seconds, to be compared with player.second.
 */
const inDays = (player: Player, days: number) => (startOfDay(player.now) + days * DAY) / SECOND;

function gain(player: Player, fairy: number): void {
  const record = fairies.of(player);
  record.fairies[fairy] = { star: 1, exp: 0 };
  record.cur = fairy;
  // While another fairy is still missing, the turn to her falls due at the coming midnight; 0
  // means that no turn is waiting.
  record.rtime = nextFairy(record, fairy) ? inDays(player, 1) : 0;
  refreshPower(player);
  fairyGained.emit(player, fairy);
  starRaised.emit(player, FairyTrack.Fairies, fairy, 1);
}

function search(player: Player): void {
  const record = fairies.of(player);
  const fairy = soughtFairy(record, record.cur);
  if (fairy === undefined) return;
  const { least, most } = progressOfDraw(fairy);
  // The + 1 lets the upper bound itself come up: from 2 to 5, randomBelow(4) adds 0 to 3.
  const progress = (record.found[fairy] ?? 0) + least + player.world.randomBelow(most - least + 1);
  // Progress beyond the full amount is dropped, not carried over to the next fairy.
  record.found[fairy] = Math.min(progress, progressOf(fairy));
  if (progress >= progressOf(fairy)) gain(player, fairy);
}

/** The first fairy stays until she is found. After her, the draw turns from one missing fairy to the next. */
function turnToNext(player: Player): void {
  const record = fairies.of(player);
  const next = nextFairy(record, record.cur);
  // A turn made on a Monday sets rtime to Thursday's midnight, so the new days of Tuesday and
  // Wednesday return here.
  if (!next || Object.keys(record.fairies).length === 0 || player.second < record.rtime) return;
  record.cur = next;
  record.rtime = inDays(player, DAYS_PER_FAIRY);
}

/**
 * Feeds one item, or as many as the next star takes. The count never exceeds that need in the
 * second case, so one request brings one star at most.
 */
function raise(player: Player, op: FairyRaise, fairy: number): void {
  ensureOpen(player, FairySwitch.Main);
  const record = fairies.of(player);
  const needed = itemsToNextStar(record, fairy);
  // This is the live entry of the record, so the changes to exp and star below need no writing
  // back.
  const state = found(needed > 0 ? record.fairies[fairy] : undefined, "the fairy can't be raised");
  const tid = fairyFood(fairy);
  // With 3 needed, 50 held give 3 and 2 held give 2. With none held the count is still 1, so that
  // charge is asked for a real price and not for nothing.
  const count = op === FairyRaise.One ? 1 : Math.max(1, Math.min(needed, countOf(player, tid)));
  charge(player, [{ tid, count }], GoodsReason.Upgrade);
  state.exp += count * EXP_PER_ITEM;
  // Exp adds up over all stars and is compared with the total for the next one, which is why it is
  // not reduced here.
  if (state.exp >= fairyFormulas.getFindFariyExp(state.star + 1, fairy)) {
    state.star++;
    refreshPower(player);
    starRaised.emit(player, FairyTrack.Fairies, fairy, state.star);
  }
  pushFairies(player);
}

export default defineServerFeature({
  draws: { [FAIRY_LUCK]: { switchId: FairySwitch.Main } },
  listeners: [
    when(drawn, (player, type, prizes) => {
      if (type !== FAIRY_LUCK) return;
      // Every prize counts as one search. The sought fairy is looked up anew each time, so one
      // gained midway does not swallow the rest of the draw.
      for (const _prize of prizes) search(player);
      pushFairies(player);
    }),
  ],
  packChecks: {
    [FAIRY_PACKS]: (player, pack) =>
      ensure(fairyStar(player, pack.sontype ?? 0) >= starOfPack(pack), "the fairy has not brought it yet"),
  },
  requests: [on(FindFairyRequest.raise, [arg.oneOf(Object.values(FairyRaise)), arg.count], raise)],
  onNewDay(player) {
    // The turn comes before the push, or the client would show yesterday's fairy.
    turnToNext(player);
    pushFairies(player);
  },
  onLogin: pushFairies,
  // Built from the stars at the time of the call, hence the refreshPower after each change of a
  // star.
  attributes(player) {
    const owned = Object.entries(fairies.of(player).fairies);
    return [inOneRecord(owned.map(([fairy, { star }]) => fairyAttrs(Number(fairy), star)))];
  },
  cardStars: { [FairyTrack.Fairies]: fairyStar },
  rankBoards: {
    [RankType.fairy_cap]: peopleBoard({
      score: (player) =>
        sumOf(Object.entries(fairies.of(player).fairies), ([fairy, { star }]) =>
          powerOf(fairyAttrs(Number(fairy), star)),
        ),
      residentScore: (resident) => powerShare(resident, "fairies"),
    }),
  },
  chatShows: {
    [FairyTrack.Fairies](player, fairy) {
      // Harmony fairies are compared with harmony fairies and ordinary ones with ordinary ones:
      // cap is the power of the one shown, p1 and p2 the total power and number of her kind.
      const kin = Object.entries(fairies.of(player).fairies).filter(
        ([key]) => isHarmony(Number(key)) === isHarmony(fairy),
      );
      const powers = kin.map(([key, { star }]) => powerOf(fairyAttrs(Number(key), star)));
      return { cap: powerOf(fairyAttrs(fairy, fairyStar(player, fairy))), p1: sum(powers), p2: kin.length };
    },
  },
  conditions: { [FAIRY_STAR_CONDITION]: (player, fairy, row) => fairyStar(player, Number(fairy ?? row?.sonType)) },
  profile: (person) => {
    // A resident's stars follow from the chapter: at chapter 61, (61 - 34) / 9 gives three fairies
    // with 7, 4 and 1 stars.
    if (isResident(person)) return { respect_fairy: fairiesOfResident(person) };
    const stars = Object.entries(fairies.of(person).fairies).filter(([fairy]) => !fairyRow(Number(fairy))?.hide);
    return { respect_fairy: Object.fromEntries(stars.map(([fairy, { star }]) => [fairy, star])) };
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_FAIRY_GOODS"),
});
