/*
 * Handles the requests that raise, feed and wear a player's swords, and supplies the other
 * features with their attributes, stars and powers. Each request first ensures that the switch is
 * open, builds a state over the player's two records and pays the verdict this state gives; only
 * then is the new value stored. Storing merges the changed keys into the record, pushes just those
 * keys and refreshes the power. One record holds stars and fight positions, the other experience
 * and part levels. Residents have no record here: their sword follows from the hours they have
 * played.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { starRaised } from "@sandbox/server/advance/shared/cardOperations";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { conditionTest } from "@sandbox/server/core/conditions";
import { charge, countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { profileOf } from "@sandbox/server/core/player/profile";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { isResident } from "@sandbox/server/social/people/people";
import type { Resident } from "@sandbox/server/social/people/Resident";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { emptyStars, emptyUps, expOf, NewSwordState } from "@/collection/newSword/NewSwordState";
import {
  NEW_SWORD_SWITCH,
  NewSwordPush,
  NewSwordRequest,
  type SwordStars,
  SwordType,
  type SwordUps,
} from "@/collection/newSword/protocol";
import { GoodsReason } from "@/core/goods/protocol";

/**
 * Counts for each item, not totals: every star part's item comes 9 times and every kind of food
 * 200 times.
 */
const VETERAN_STOCK = { parts: 9, exp: 200, books: 30 } as const;

const HOURS_TO_A_SWORD = 40;

const starRecord = playerRecord("newSwordStars", emptyStars);
const upRecord = playerRecord("newSwordUps", emptyUps);

/** A player's swords. */
export function swordsOf(player: Player): NewSwordState {
  // The counts and the svip grade are looked up when the state asks for them, not when it is
  // built, so a state still sees the right stock after a charge.
  const owner = {
    countOf: (tid: number) => countOf(player, tid),
    test: conditionTest(player),
    svipGrade: () => profileOf(player).svip,
  };
  return new NewSwordState(owner, starRecord.of(player), upRecord.of(player));
}

function storeStars(player: Player, changes: Partial<SwordStars>): void {
  // The merge is shallow: a map such as sword or part replaces the old one whole. Callers
  // therefore spread the old map into the new one; passing { part: { 7: 2 } } alone would drop the
  // stars of all other parts.
  Object.assign(starRecord.of(player), changes);
  player.push(NewSwordPush.stars, changes);
  refreshPower(player);
}

function storeUps(player: Player, changes: Partial<SwordUps>): void {
  Object.assign(upRecord.of(player), changes);
  player.push(NewSwordPush.ups, changes);
  refreshPower(player);
}

/** The items go in one by one, so no more are taken than the top grade has room for. */
function feed(player: Player, sword: number, item: number, count: number): void {
  const swords = swordsOf(player);
  const row = rowOf(SwordType.Up, sword);
  // The item comes from the request, so it has to be among those in the cost of this sword's row
  // before it may count as food.
  ensure(numbersOf(row?.cost).includes(item), "no food for this sword");
  pay(player, swords.feedVerdict(sword));
  const taken = Math.min(count, swords.itemsFor(sword, item, row?.maxgrade));
  // Refuses a count of zero as well as a sword without room, so that no empty charge follows.
  ensure(taken > 0, "nothing to feed");
  charge(player, [{ tid: item, count: taken }], GoodsReason.Upgrade);
  // What is stored is the total, not the rest within a grade: with a total of 120 and three items
  // worth 10 each, 150 is written.
  storeUps(player, {
    exp: { ...swords.upInfo.exp, [sword]: swords.getTotalExp(sword) + taken * expOf(item) },
  });
}

/** A resident who has played long enough has forged one. */
function swordsOfResident(resident: Resident): SwordStars["fight"] {
  const sword = resident.chance("swords").pick(rowsOf(SwordType.Star).map(({ sonType }) => sonType));
  // The sword stands in position 1. Exactly 40 hours are enough, and an empty list of swords gives
  // no sword either.
  return sword && resident.progress.hours >= HOURS_TO_A_SWORD ? { 1: sword } : {};
}

export default defineServerFeature({
  requests: [
    on(NewSwordRequest.upStar, [null, arg.natural], (player, _none, sword) => {
      ensureOpen(player, NEW_SWORD_SWITCH);
      const swords = swordsOf(player);
      pay(player, swords.starVerdict(sword));
      // The new star isn't the old one plus one, as it is for parts: it is whatever
      // getStarPartNGrade gives for the sword.
      const star = swords.getStarPartNGrade(sword);
      storeStars(player, { sword: { ...swords.starInfo.sword, [sword]: star } });
      // Comes after the storing, so that whoever listens already finds the new star in the record.
      starRaised.emit(player, SwordType.Star, sword, star);
    }),
    on(NewSwordRequest.partStar, [null, arg.natural, arg.natural], (player, _none, sword, part) => {
      ensureOpen(player, NEW_SWORD_SWITCH);
      const swords = swordsOf(player);
      // The verdict below is asked about the part alone, so the tie between the part and the named
      // sword has to be checked here.
      ensure(swords.getStarPartSubVec(sword).includes(part), "no part of this sword");
      pay(player, swords.partVerdict(part));
      storeStars(player, { part: { ...swords.starInfo.part, [part]: swords.getStarPartGrade(part) + 1 } });
    }),
    on(
      NewSwordRequest.upGrade,
      [null, arg.natural, 0, arg.natural, arg.natural],
      (player, _none, sword, _0, ...food) => {
        ensureOpen(player, NEW_SWORD_SWITCH);
        // The rest parameter holds the item and the count in the order in which feed takes them.
        feed(player, sword, ...food);
      },
    ),
    on(NewSwordRequest.partGrade, [null, arg.natural], (player, _none, part) => {
      ensureOpen(player, NEW_SWORD_SWITCH);
      const swords = swordsOf(player);
      pay(player, swords.upPartVerdict(part));
      storeUps(player, { part: { ...swords.upInfo.part, [part]: swords.getUpPartLv(part) + 1 } });
    }),
    on(NewSwordRequest.swordFight, [null, arg.count, arg.natural], (player, _none, position, sword) => {
      ensureOpen(player, NEW_SWORD_SWITCH);
      const swords = swordsOf(player);
      pay(player, swords.fightVerdict(position, sword));
      storeStars(player, { fight: swords.fightWith(position, sword) });
    }),
  ],
  attributes(player) {
    return [inOneRecord(swordsOf(player).allAttrs())];
  },
  cardStars: {
    [SwordType.Star]: (player, sword) => swordsOf(player).getStarGrade(sword),
    [SwordType.StarPart]: (player, part) => swordsOf(player).getStarPartGrade(part),
    [SwordType.Up]: (player, sword) => swordsOf(player).getUpBySub(sword),
    [SwordType.UpPart]: (player, part) => swordsOf(player).getUpPartLv(part),
  },
  cardPowers: { [SwordType.Star]: (player, sword) => swordsOf(player).getStarCap(sword) },
  profile: (person) => ({ flys_array: isResident(person) ? swordsOfResident(person) : starRecord.of(person).fight }),
  onLogin(player) {
    // At login both records go out whole, since the later pushes carry only the keys that changed.
    player.push(NewSwordPush.stars, starRecord.of(player));
    player.push(NewSwordPush.ups, upRecord.of(player));
  },
  seedVeteran(player) {
    const stock = (type: number, count: number) => rowsOf(type).map((row) => ({ tid: costOf(row).tid, count }));
    // The set keeps an item that feeds several swords from being given once for each of them.
    const food = [...new Set(rowsOf(SwordType.Up).flatMap(({ cost }) => numbersOf(cost)))];
    // Only the item of the first row is taken, so there are 30 books in all, however many parts
    // have rows. Without rows there is none.
    const book = stock(SwordType.UpPart, VETERAN_STOCK.books)[0];
    give(player, stock(SwordType.StarPart, VETERAN_STOCK.parts), GoodsReason.Quiet);
    give(
      player,
      [...food.map((tid) => ({ tid, count: VETERAN_STOCK.exp })), ...(book ? [book] : [])],
      GoodsReason.Quiet,
    );
  },
});
