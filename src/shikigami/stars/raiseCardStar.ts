/*
 * Hands the card's star verdict to actOn, with confirmStar as the step that follows. The current
 * star is read inside that callback, so it is the one at the time the callback runs, not when the
 * verdict was made.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { actOn } from "@/advance/shared/views/actOn";
import { confirmStar } from "@/advance/shared/views/cards/raiseStar";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { lifeTasks } from "../growth/lifeTasks";
import { ShikigamiMsgProxy } from "../model/ShikigamiMsgProxy";

/** Activates a companion or adds a star, or says what that lacks. */
export function raiseCardStar(card: UpgradeTemp): void {
  const { shikigami } = App;
  const send = () => ShikigamiMsgProxy.sendStar(card.sonType);
  actOn(shikigami.starVerdict(card, countHeld, lifeTasks), () =>
    confirmStar(card, shikigami.getStarByType(card.sonType), send),
  );
}
