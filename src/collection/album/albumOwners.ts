import { countHeld } from "@/advance/shared/cardTabs";
import { ownerOf } from "@/advance/shared/growthOwners";
import { cardChecks } from "@/advance/shared/redPoints";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { albumCards, albumSystems, type CollectionTemp } from "./albumRows";
import { albumWorlds } from "./albumWorlds";

/** A card of the album, with its row in its own system. */
export interface AlbumCard {
  slot: CollectionTemp;
  card: UpgradeTemp;
}

/** After these, the album may look different: they are the events of its worlds, and of all systems that have cards in it. */
export function albumEvents(): EventName[] {
  const ofOwners = albumSystems().flatMap((type) => ownerOf(type).events ?? []);
  const ofWorlds = albumWorlds.values().flatMap(({ redDot }) => redDot.events);
  return [...new Set([GEvent.GOODS_UPDATE, ...ofOwners, ...ofWorlds])];
}

/** Like its own system, the album hides a secret card until the player could have it. */
const isShown = (card: UpgradeTemp): boolean =>
  !card.hide || App.tool.getUpStarGrade(card.masType, card.sonType) > 0 || countHeld(costOf(card).tid) > 0;

export function shownCards(type: number): AlbumCard[] {
  return albumCards(type).flatMap((slot) => {
    const card = rowOf(slot.mastype, slot.sontype);
    return card && isShown(card) ? { slot, card } : [];
  });
}

export const starsOf = ({ masType, sonType }: UpgradeTemp): number => App.tool.getUpStarGrade(masType, sonType);

export const awakeStarsOf = ({ masType, star }: UpgradeTemp): number =>
  star ? App.tool.getAwakeStar(masType, star) : 0;

/** Cards that can gain a star come first, then the player's own. */
export function inAlbumOrder(cards: readonly AlbumCard[]): AlbumCard[] {
  const ranked = cards.map((entry) => ({
    entry,
    rank: 2 * Number(cardChecks.checkUpStarTempRP(entry.card)) + Number(starsOf(entry.card) > 0),
  }));
  return ranked.sort((a, b) => b.rank - a.rank || a.entry.slot.id - b.entry.slot.id).map(({ entry }) => entry);
}
