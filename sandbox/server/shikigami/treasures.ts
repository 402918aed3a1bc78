/*
 * Raises treasures by stars or infusion and decides which of them stand in the fight places of a
 * slot. Growth lives in skgTreasure and placement in useSkgTrea, a flat list of slot, place and
 * treasure. Placing, filling and removing each replace that list with a new one and then announce
 * it through recordsChanged. Stars and total worth are also offered to the chat and to card-star
 * lookups.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { sumOf } from "@/core/utils/lists";
import { openFightPlaces } from "@/shikigami/growth/fightPlaces";
import {
  type ShikigamiRecords,
  ShikigamiRequest,
  ShikigamiSwitch,
  SkgmType,
  TreasureOp,
} from "@/shikigami/model/protocol";
import { slotOf } from "@/shikigami/model/rules";
import { pay } from "../advance/shared/CardAccount";
import { starRaised } from "../advance/shared/cardOperations";
import { conditionTest } from "../core/conditions";
import { countOf } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { recordsChanged, shikigami, stateOf } from "./shikigami";

/**
 * The keys of the record itself serve as names of the two kinds of growth, so raise can use one as
 * an index.
 */
type Growth = keyof ShikigamiRecords["skgTreasure"];

/** Adds a star to a treasure, or a grade to its infusion. */
const raise = (growth: Growth) => (player: Player, treasure: number) => {
  ensureOpen(player, ShikigamiSwitch.Treasures);
  const state = stateOf(player);
  const held = (tid: number) => countOf(player, tid);
  // Both verdicts receive the same lookup of held goods. Payment has to come before the grade is
  // touched, otherwise a refused verdict would still leave the treasure raised.
  pay(player, growth === "stars" ? state.treasureStarVerdict(treasure, held) : state.infuseVerdict(treasure, held));
  const grades = shikigami.of(player).skgTreasure[growth];
  // A treasure without an entry counts as 0, so its first raise stores 1.
  const grade = (grades[treasure] ?? 0) + 1;
  grades[treasure] = grade;
  // Only stars are announced to listeners, and only once the new grade is stored, so a listener
  // that reads the record finds the same grade it was handed.
  if (growth === "stars") starRaised.emit(player, SkgmType.Treasure, treasure, grade);
  recordsChanged(player, "skgTreasure");
};

/**
 * Puts one treasure into one place while keeping two rules: a treasure stands in at most one
 * place, and a place holds at most one treasure.
 */
function place(player: Player, treasure: number, index: number, slot: number): void {
  ensureOpen(player, ShikigamiSwitch.Treasures);
  const row = found(rowOf(SkgmType.Treasure, treasure), "no such treasure");
  // The slot comes from the client and must match the one the treasure's row belongs to. A
  // treasure with no stars counts as not owned.
  ensure(slotOf(row) === slot && stateOf(player).getSkgTreasureStar(treasure) > 0, "not owned in this slot");
  ensure(openFightPlaces(conditionTest(player)).includes(index), "the place is closed");
  const records = shikigami.of(player);
  // Drops the treasure's old position as well as whatever stood in the target place. If slot 2 has
  // treasure 7 at place 1 and treasure 9 at place 3, moving 7 to place 3 removes both entries and
  // adds a single new one.
  const others = records.useSkgTrea.filter(
    (placed) => placed.treasure !== treasure && (placed.slot !== slot || placed.place !== index),
  );
  records.useSkgTrea = [...others, { slot, place: index, treasure }];
  recordsChanged(player, "useSkgTrea");
}

/**
 * Refills a whole slot with its strongest treasures, whatever stood there before.
 */
function fill(player: Player, slot: number): void {
  ensureOpen(player, ShikigamiSwitch.Treasures);
  const state = stateOf(player);
  // Highest total worth comes first, because the position in this list decides who gets a place.
  const strongest = state
    .getSkgTreaActSubByType(slot)
    .sort((a, b) => state.getTreasureTotalCap(b) - state.getTreasureTotalCap(a));
  const places = openFightPlaces(conditionTest(player));
  const records = shikigami.of(player);
  // Other slots keep their entries. With places 1 and 2 open and treasures worth 50, 90 and 70,
  // the 90 goes to place 1, the 70 to place 2, and the 50 stays out. The slice never exceeds the
  // number of places, so the fallback of 0 is not reached; with fewer treasures than places, the
  // last places stay empty.
  records.useSkgTrea = [
    ...records.useSkgTrea.filter((placed) => placed.slot !== slot),
    ...strongest.slice(0, places.length).map((treasure, rank) => ({ slot, place: places[rank] ?? 0, treasure })),
  ];
  recordsChanged(player, "useSkgTrea");
}

function remove(player: Player, treasure: number, slot: number): void {
  const records = shikigami.of(player);
  const placed = found(
    records.useSkgTrea.find((each) => each.treasure === treasure && each.slot === slot),
    "not in this slot",
  );
  // The entry found above is compared by identity, so exactly that one leaves the list.
  records.useSkgTrea = records.useSkgTrea.filter((each) => each !== placed);
  recordsChanged(player, "useSkgTrea");
}

/** What a treasure shown in the chat is worth, infusion and all. */
function shownWorth(player: Player, treasure: number) {
  const state = stateOf(player);
  const owned = state.getSkgTreaAllActSub();
  const capOf = (each: number) => state.getTreasureTotalCap(each);
  // cap is the shown treasure alone, p1 the sum over all active ones and p2 their number. With two
  // worth 40 and 60, showing the second gives 60, 100 and 2.
  return { cap: capOf(treasure), p1: sumOf(owned, capOf), p2: owned.length };
}

/**
 * The three placeTreasure requests share one name and are told apart by their first argument.
 * Positions an operation has no use for must be null, which is why the handlers skip them.
 */
export default defineServerFeature({
  chatShows: { [SkgmType.Treasure]: shownWorth },
  cardStars: {
    [SkgmType.Treasure]: (player, treasure) => stateOf(player).getSkgTreasureStar(treasure),
    [SkgmType.Infusion]: (player, treasure) => stateOf(player).getSkgZhuLingGrade(treasure),
  },
  requests: [
    on(ShikigamiRequest.treasureStar, [arg.natural], raise("stars")),
    on(ShikigamiRequest.infuse, [arg.natural], raise("infusion")),
    on(
      ShikigamiRequest.placeTreasure,
      [TreasureOp.Place, arg.natural, arg.natural, arg.natural],
      (player, _op, treasure, index, slot) => place(player, treasure, index, slot),
    ),
    on(ShikigamiRequest.placeTreasure, [TreasureOp.Fill, null, null, arg.natural], (player, _op, _none, _place, slot) =>
      fill(player, slot),
    ),
    on(
      ShikigamiRequest.placeTreasure,
      [TreasureOp.Remove, arg.natural, null, arg.natural],
      (player, _op, treasure, _place, slot) => remove(player, treasure, slot),
    ),
  ],
});
