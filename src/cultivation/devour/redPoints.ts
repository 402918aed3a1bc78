/*
 * Decides whether something can be eaten: a kind asks its foods, and the whole feature asks its
 * kinds, so one edible food lights every level above it.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { DEVOUR_SWITCH } from "./protocol";
import { foodRow } from "./rules";

/**
 * Rebirth belongs here because it raises the limits of foods.
 */
export const DEVOUR_EVENTS: readonly EventName[] = ["DEVOUR_INFO", "GOODS_UPDATE", "REVOLVELIFE_UPDATE"];

/** Whether one of the food can be eaten now. */
const checkFoodRPByStype = whileOpen(DEVOUR_SWITCH, (food: number): boolean => {
  // Having eaten exactly the limit leaves nothing: 5 of 5 is false.
  const isLeft = App.devour.getMaxCountByStype(food) > App.devour.getFoodGradeByType(food);
  return isLeft && App.goods.getCountByTId(Number(foodRow(food)?.cost)) > 0;
});

const checkDevourRpByType = (kind: number): boolean =>
  App.devour.getFoodListByType(kind).some(({ sonType }) => checkFoodRPByStype(sonType));

export const devourChecks = {
  checkFoodRPByStype,
  checkDevourRpByType,
  checkDevourRp: (): boolean => App.devour.getDevourList().some(({ sonType }) => checkDevourRpByType(sonType)),
};
