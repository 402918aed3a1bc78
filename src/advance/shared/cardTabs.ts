import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import type { CardState } from "./rules/CardState";
import { isSecretKind, SECRET_KINDS } from "./rules/cardKinds";
import { starVerdict } from "./rules/starRules";
import { costOf } from "./rules/upgradeRows";

export const FIRST_LISTED_KIND = 2;
const PAID_KIND = 3;
/** Of this kind, holding a hidden card's item is not enough to see it. */
const OWNED_ONLY_KIND = 136;
const NEVER_LISTED = 2;

export const countHeld = (tid: number): number => App.goods.getCountByTId(tid);

/** The order of a card screen's tabs: the secret kinds, then the others by their number. */
export function btnSort(a: { index: number }, b: { index: number }): number {
  const rankOf = (kind: number) => (isSecretKind(kind) ? -kind : kind);
  return rankOf(a.index) - rankOf(b.index);
}

export function isCardListed(state: CardState, card: UpgradeTemp): boolean {
  const kind = Number(card.p4 ?? 0);
  if (kind < FIRST_LISTED_KIND || (kind === PAID_KIND && !isChargingOpen())) return false;
  if (!card.hide) return true;
  if (card.hide === NEVER_LISTED) return false;
  return state.getStarGrade(card.sonType) > 0 || (kind !== OWNED_ONLY_KIND && countHeld(costOf(card).tid) > 0);
}

/** The cards of a card screen by their kind, in the order of its tabs. */
export function cardTabs(state: CardState): Map<number, UpgradeTemp[]> {
  const tabs = new Map<number, UpgradeTemp[]>(SECRET_KINDS.map((kind) => [kind, []]));
  for (const card of state.getAllTemp().filter((each) => isCardListed(state, each))) {
    const kind = Number(card.p4);
    const cards = tabs.get(kind) ?? [];
    const star = state.getStarGrade(card.sonType);
    const isKnown = star > 0 || starVerdict(card, star, countHeld).ok;
    if (isKnown || cards.length > 0 || !isSecretKind(kind)) tabs.set(kind, [...cards, card]);
  }
  const filled = [...tabs].filter(([, cards]) => cards.length > 0);
  return new Map(filled.sort(([a], [b]) => btnSort({ index: a }, { index: b })));
}
