/*
 * Builds the comparators for the card lists from small keys that turn a row into a number.
 * highestFirst chains such keys, and cardOrders binds them to one ShikigamiState, so each
 * comparison reads the stars, powers and slots of that moment. A list that was sorted earlier does
 * not reorder itself when the records change.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import { SkgmType } from "../model/protocol";
import { cardRow, isLegend, slotOf } from "../model/rules";
import type { ShikigamiState } from "./state/ShikigamiState";

type Key = (row: UpgradeTemp) => number;
type Compare = (a: UpgradeTemp, b: UpgradeTemp) => number;

/**
 * The steps are far enough apart that a higher rank outweighs the lower ones added together: 1000
 * for a next star plus 100 for owning stays well below 10,000, as long as qualities are small
 * numbers.
 */
const SCORE = { legend: 20_000, news: 10_000, nextStar: 1000, owned: 100 };

/** The row with the higher key goes first; later keys break ties. */
function highestFirst(...keys: Key[]): Compare {
  // The first key on which the two rows differ decides, and the keys after it are not compared.
  return (a, b) => {
    const deciding = keys.find((key) => key(a) !== key(b));
    return deciding && deciding(a) < deciding(b) ? 1 : -1;
  };
}

const quality: Key = ({ qua = 0 }) => qua;
/**
 * Higher keys go first, so a column whose low values should lead is negated.
 */
const lowSort: Key = ({ sort = 0 }) => -sort;
const lowTid: Key = ({ tid }) => -tid;
/**
 * A slot without a row counts as sort 0.
 */
const lowSlotSort: Key = (card) => -(rowOf(SkgmType.Slot, slotOf(card))?.sort ?? 0);

/** The best of what is owned comes first, and the humblest of what is not. */
const ownership = (row: UpgradeTemp, owned: boolean) => (owned ? SCORE.owned + quality(row) : -quality(row));

/** The orders of the card lists. */
export function cardOrders(state: ShikigamiState) {
  const owns = ({ sonType }: UpgradeTemp) => state.getStarByType(sonType) > 0;
  const power: Key = ({ sonType }) => state.getStarCapByType(sonType);
  // Gives 1 for the card that its slot currently uses and 0 for the others.
  const inUse: Key = (card) => Number(state.getUseSubType(slotOf(card)) === card.sonType);
  const byPower = highestFirst(power, lowSlotSort, lowTid);

  function cardScore(card: UpgradeTemp): number {
    const affordable = Number(App.tool.getCardPoint(SkgmType.Card, card));
    // An affordable new card of quality 7 scores 10,000 - 7 = 9,993, above an owned common card
    // with a next star at 1000 + 100 + 4 = 1,104, but below an owned legend.
    if (!owns(card)) return affordable * SCORE.news + ownership(card, false);
    return affordable * SCORE.nextStar + Number(isLegend(card)) * SCORE.legend + ownership(card, true);
  }

  /** Cards that can be activated, then those that are owned, then the rest. */
  function standing(card: UpgradeTemp): number {
    if (owns(card)) return 0;
    const { tid, count } = costOf(card);
    // Holding exactly the price is enough.
    return App.goods.getCountByTId(tid) >= count ? 1 : -1;
  }

  // A dotted row gains 10,000, which lifts it above undotted rows whether they are owned or not.
  const dottedFirst = (check: "checkSKMCardRed2" | "checkSkgTCardRed", isOwned: (row: UpgradeTemp) => boolean) =>
    highestFirst((row) => Number(checkByName(check, row.sonType)) * SCORE.news + ownership(row, isOwned(row)), lowSort);

  return {
    cardSort: highestFirst(cardScore, lowSort),
    shikiSort: highestFirst(standing, lowSort),
    skgmTreasureSort: dottedFirst("checkSKMCardRed2", owns),
    skgTreasureSort: dottedFirst("checkSkgTCardRed", ({ sonType }) => state.getSkgTreasureStar(sonType) > 0),
    sortUpArr: highestFirst(inUse, quality, lowSlotSort, power, lowTid),
    bestFirst: highestFirst((card) => state.getLegendSkgmQua(card), power, lowTid),
    // Takes card numbers where the other orders take rows, so both rows are looked up first.
    sortUpArr2(first: number, second: number): number {
      const [a, b] = [cardRow(first), cardRow(second)];
      return a && b ? byPower(a, b) : -1;
    },
  };
}
