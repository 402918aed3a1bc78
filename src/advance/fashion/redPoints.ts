/*
 * Publishes the shared card checks under the costumes' own names. `checksOf` gets a function
 * instead of the manager, so `App.fashion` need not exist when it is called.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.fashion);

export const fashionChecks = {
  checkFashionRedPoint: checks.any,
  checkFashionIllPoint: checks.allCards,
  checkFashionIllPointByType: checks.cardsOfKind,
  checkFashionCardRP: checks.card,
};

/**
 * Derived from the object, so a check added there is typed without a second list.
 */
type FashionChecks = typeof fashionChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FashionChecks {}
}
