/*
 * Guides the player from the main bar into the hub and on to one system, then starts that system's
 * guide. The entry, taken from the guide's parameter, decides both the tap and the guide that
 * follows.
 */
import { GuideId, TrumpGuideEntry } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { above, below, enterByMainBar, type GuideStep, NoviceRoute, tap } from "@/guide/route";

const NEXT_GUIDES: Readonly<Record<number, number>> = {
  [TrumpGuideEntry.Ride]: GuideId.Ride,
  [TrumpGuideEntry.Blade]: GuideId.Blade,
  [TrumpGuideEntry.Talisman]: GuideId.Talisman,
  [TrumpGuideEntry.BladeStar]: GuideId.BladeStar,
};

/** Leads to one of the hub's systems, and hands over to that system's guide. */
export class NoviceNodeTrump extends NoviceRoute {
  protected override readonly screens = [GuideView.Trump];

  protected route(): GuideStep[] {
    // Entries count from 1, so the tap gets one less: entry 3 passes 2.
    return [enterByMainBar("talismanBtn", above("novice4")), tap(GuideView.Trump, 2, below("novice4"), this.entry - 1)];
  }

  /**
   * An entry missing from the table hands over to 0.
   */
  protected override arrive(): void {
    this.handOver(NEXT_GUIDES[this.entry] ?? 0);
  }

  /**
   * Without a parameter the route leads to the ride.
   */
  private get entry(): number {
    return Number(this.gparam ?? TrumpGuideEntry.Ride);
  }
}
