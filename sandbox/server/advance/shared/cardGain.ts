import type { Player } from "@sandbox/server/runtime";
import { ownStarAttrs, powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { attrsFromGodware } from "../../pvp/skyPalace/godwares";
import type { CardAccount } from "./CardAccount";
import { cardAccountOf, starOf } from "./cards";

/** What a card gives by its stars or, where it is the look of a godware, by that. */
export const gainOf = (account: CardAccount, card: UpgradeTemp): MaybeAttrs =>
  sumAttrs([ownStarAttrs(account, card), ...attrsFromGodware(account.player, card)]);

/** The power of that, for a card of any system. */
export function gainPower(player: Player, card: UpgradeTemp): number {
  const account = cardAccountOf(player, card.masType);
  return powerOf(account ? gainOf(account, card) : starAttrs(card, starOf(player, card)));
}
