import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const fireChecks = {
  checkFireRedPoint: (): boolean => App.fire.dots.any(),
  checkFirePageOneRed: (): boolean => App.fire.dots.track(),
  checkFirePageTwoRed: (): boolean => App.fire.dots.cards(),
  checkFireUpgradeRed: (): boolean => App.fire.track.reachesNextGrade(),
  checkFireStepRed: (): boolean => App.fire.track.stepUp().ok,
  checkFireTalentItemRed: (talent: number): boolean => App.fire.rules.talent(talent).ok,
  checkFireCardRed: (card: UpgradeTemp): boolean => App.fire.dots.card(card),
  checkFireTogRed: (kind: number): boolean => App.fire.dots.cards(kind),
};

type FireChecks = typeof fireChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FireChecks {}
}
