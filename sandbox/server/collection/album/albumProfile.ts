/*
 * Adds the album to a person's profile: the owned cards of each series with their stars. Players
 * are read from their real cards, while a resident's cards are derived from growth. Both ways
 * return the same shape, so albumOf builds the lists without caring which it got, and leaves out
 * unowned cards and empty series.
 */
import { starOf } from "@sandbox/server/advance/shared/cards";
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { isResident, type Person } from "@sandbox/server/social/people/people";
import type { Resident } from "@sandbox/server/social/people/Resident";
import { growthOf } from "@sandbox/server/social/profile/growth";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { albumCards, albumTypes, type CollectionTemp } from "@/collection/album/albumRows";
import type { CardShown } from "@/collection/album/protocol";

type Stars = Pick<CardShown, "star" | "awak">;

function starsOfPlayer(player: Player, { mastype, sontype }: CollectionTemp): Stars {
  const card = rowOf(mastype, sontype);
  const owners = player.world.features.having("cardAwakeStars");
  // The first feature that can tell awakening stars for this card type is asked. If there is none,
  // or the card's row has no star value, awak is 0.
  const awakeStar = owners.find(({ cardAwakeStars }) => cardAwakeStars[mastype])?.cardAwakeStars[mastype];
  return {
    star: card ? starOf(player, card) : 0,
    awak: card?.star ? (awakeStar?.(player, card.star) ?? 0) : 0,
  };
}

/** A resident has the first cards of each system that he or she cares for. */
function starsOfResident(resident: Resident, { mastype, sontype }: CollectionTemp): Stars {
  const systems = resident.world.features.having("cardSystem").map(({ cardSystem }) => cardSystem);
  const system = systems.find(({ types }) => types.card === mastype);
  // If growth gives 3 cards in a system, sontypes 1 to 3 show one star and sontype 4 shows none. A
  // type that belongs to no card system also shows none.
  return { star: system && sontype <= growthOf(resident, system).cards ? 1 : 0, awak: 0 };
}

function albumOf(person: Person): Record<number, CardShown[]> {
  const starsOf = (slot: CollectionTemp) =>
    isResident(person) ? starsOfResident(person, slot) : starsOfPlayer(person, slot);
  const owned = albumTypes().map((type) => {
    const cards = albumCards(type).map((slot) => ({ mt: slot.mastype, st: slot.sontype, ...starsOf(slot) }));
    return [type, cards.filter(({ star }) => star > 0)] as const;
  });
  return Object.fromEntries(owned.filter(([, cards]) => cards.length > 0));
}

export default defineServerFeature({ profile: (person) => ({ albumi: albumOf(person) }) });
