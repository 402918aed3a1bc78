import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const rideChecks = {
  checkRideRedPoint: (): boolean => App.ride.dots.any(),
  checkRideUpgradeRedPoint: (): boolean => App.ride.rules.reachesNextGrade(),
  checkRideCardRp: (card: UpgradeTemp): boolean => App.ride.dots.card(card),
  checkRideIllPointByType: (kind: number): boolean => App.ride.dots.cards(kind),
  checkRideSkillItemRed: (talent: number): boolean => App.ride.rules.talent(talent).ok,
  checkRidePillPoint: (): boolean => App.ride.rules.poolPill().ok,
};

type RideChecks = typeof rideChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RideChecks {}
}
