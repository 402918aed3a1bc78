/*
 * Raises the parts and the suit of the gold clothes and lets players choose blessings for them. A
 * raise asks the rules for a verdict, pays by it, then writes the grade into goldClothesInfo, and
 * changed tells the client and refreshes power. Blessings take two steps: refresh pays and stores
 * offers for a slot, and bless accepts one of those without further payment.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { countOf, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { sequence } from "@/core/utils/lists";
import { ClothesOp, type ClothesPart, PlaneCondition, PlaneRequest, PlaneTrack } from "@/pve/godsPlane/protocol";
import {
  blessingPool,
  blessingVerdict,
  CLOTHES_SUIT,
  clothesAttrs,
  clothesParts,
  clothesPartVerdict,
  clothesSuitVerdict,
} from "@/pve/godsPlane/rules/clothes";
import { ensureWon } from "./ensureWon";
import { planeOf, pushPlane } from "./planes";

/** How many blessings a refresh offers. */
const OFFERS = 3;

/**
 * Depends on the goods and grades of this moment, so it has to be asked again after each payment.
 */
const verdictOf = (player: Player, part: number) =>
  clothesPartVerdict(planeOf(player), rowOf(PlaneTrack.ClothesPart, part), (tid) => countOf(player, tid));

function changed(player: Player): void {
  pushPlane(player, "goldClothesInfo");
  refreshPower(player);
}

/**
 * Creates the record on first use and returns the stored object itself, so callers change it in
 * place.
 */
function recordOf(player: Player, part: number): ClothesPart {
  const { ce } = planeOf(player).goldClothesInfo;
  ce[part] ??= { grade: 0, attrs: {} };
  return ce[part];
}

function raisePart(player: Player, part: number): void {
  ensureWon(player);
  // The price is that of the grade before the raise, so paying has to come before the grade goes
  // up.
  pay(player, verdictOf(player, part));
  recordOf(player, part).grade++;
  changed(player);
}

/** Goes round the parts until none can rise any more. */
function raiseAll(player: Player): void {
  ensureWon(player);
  const ready = () => clothesParts().filter(({ sonType }) => verdictOf(player, sonType).ok);
  ensure(ready().length > 0, "nothing can be raised");
  // The list is made anew each round, since a payment may use up goods that another part was
  // counting on.
  for (let parts = ready(); parts.length > 0; parts = ready()) {
    // The lowest part rises first, which keeps them level. On a tie the earlier one stays: grades
    // 3, 2, 2 pick the second.
    const lowest = parts.reduce((low, part) =>
      gradeOf(player, part.sonType) < gradeOf(player, low.sonType) ? part : low,
    );
    pay(player, verdictOf(player, lowest.sonType));
    recordOf(player, lowest.sonType).grade++;
  }
  // Sent once after the whole round, not for each grade.
  changed(player);
}

const gradeOf = (player: Player, part: number): number => planeOf(player).getGoldClothesPartGrade(part);

function raiseSuit(player: Player): void {
  ensureWon(player);
  const plane = planeOf(player);
  pay(player, clothesSuitVerdict(plane));
  plane.goldClothesInfo.suits[CLOTHES_SUIT] = plane.getGoldClothesGrade(CLOTHES_SUIT) + 1;
  changed(player);
}

/** No two are the same. */
function drawBlessings(player: Player): number[] {
  // Each drawn blessing is filtered out before the next draw. The filter makes a new array, so the
  // list from the rules is left as it was. If the pool runs out before the offers are full, the
  // draw fails.
  let pool = blessingPool();
  return sequence(OFFERS).map(() => {
    const drawn = found(
      player.world.pickByWeight(pool, ([, weight = 0]) => weight),
      "no blessing left",
    );
    pool = pool.filter((blessing) => blessing !== drawn);
    return drawn[0] ?? 0;
  });
}

/** Pays for new blessings to choose from. Those that the slot was offered before are gone. */
function refresh(player: Player, part: number, slot: number): void {
  ensureWon(player);
  const row = rowOf(PlaneTrack.ClothesPart, part);
  pay(
    player,
    blessingVerdict(planeOf(player), row, slot, (tid) => countOf(player, tid)),
  );
  const record = recordOf(player, part);
  // Replaces the offers of this slot and keeps those of the others. Power is not refreshed, as an
  // offer gives nothing until it is taken.
  record.offers = { ...record.offers, [slot]: drawBlessings(player) };
  pushPlane(player, "goldClothesInfo");
}

function bless(player: Player, part: number, slot: number, attr: number): void {
  const record = recordOf(player, part);
  // Splits off this slot's offers. Storing the others afterwards uses them up, so one payment
  // allows one choice.
  const { [slot]: offered, ...others } = record.offers ?? {};
  // A slot without offers yields undefined here and is refused like a blessing that was not on the
  // list.
  ensure(offered?.includes(attr), "not offered");
  record.attrs[slot] = attr;
  record.offers = others;
  changed(player);
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.clothes, [ClothesOp.Part, arg.count], (player, _op, part) => raisePart(player, part)),
    on(PlaneRequest.clothes, [ClothesOp.AllParts, CLOTHES_SUIT], raiseAll),
    on(PlaneRequest.clothes, [ClothesOp.Suit, CLOTHES_SUIT], raiseSuit),
    on(PlaneRequest.clothes, [ClothesOp.Refresh, arg.count, arg.count], (player, _op, part, slot = 0) =>
      refresh(player, part, slot),
    ),
    on(
      PlaneRequest.clothes,
      [ClothesOp.Bless, arg.count, arg.count, arg.count],
      (player, _op, part, slot = 0, attr = 0) => bless(player, part, slot, attr),
    ),
  ],
  cardStars: { [PlaneTrack.ClothesPart]: gradeOf },
  conditions: { [PlaneCondition.Clothes]: (player) => planeOf(player).getGoldClothesGrade(CLOTHES_SUIT) },
  attributes: (player) => clothesAttrs(planeOf(player)),
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GOLD_CLOTHES_GOODS"),
});
