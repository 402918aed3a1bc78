/*
 * Gives a player a grown family on the server: cards of three systems are starred up with the
 * player's goods, then work and gear are written directly to the family's record.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { families, familyChanged } from "@sandbox/server/child/family";
import type { Player } from "@sandbox/server/runtime";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { childSystem, childWeaponSystem, childWingSystem } from "@/child/model/childSystems";

function own(player: Player, system: CardSystem): void {
  const account = new CardAccount(player, system);
  for (const { sonType } of account.getAllTemp()) {
    // Card 3 gets up to three stars and card 1 just one, which makes them differ. The loop stops
    // early once the rules refuse a further star.
    for (let star = 0; star < sonType && account.rules.star(sonType).ok; star++) {
      cardOperations.star(account, { son: sonType, kind: 0, oneKey: 0 });
    }
  }
}

/** Spends the veteran's goods: all children and gear with some stars, dressed, and most of them at work. */
export function raiseFamily(player: Player): void {
  for (const system of [childSystem, childWeaponSystem, childWingSystem]) own(player, system);
  // Replaces work and gear as a whole. Place 1 takes child 6, and child 1 stays at home undressed.
  Object.assign(families.of(player), {
    work: { 1: 6, 2: 2, 3: 3, 4: 4, 5: 5 },
    gear: { 6: { w: 4, wing: 4 }, 2: { w: 3 }, 3: { w: 2, wing: 2 }, 4: { wing: 1 }, 5: { w: 1 } },
  });
  // Called last, when both parts of the record are in place.
  familyChanged(player);
}
