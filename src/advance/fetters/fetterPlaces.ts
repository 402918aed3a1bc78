import type { CardManager } from "@/advance/shared/CardManager";
import { Registry } from "@/core/features/Registry";
import type { Tab } from "@/widgets/kit/Tab";

/** The places of the fetters hub, in its order. Callers open it by them. */
export const FetterPlace = {
  TurnSuit: 0,
  Companions: 1,
  Gather: 2,
  Ride: 3,
  Blade: 4,
  Talisman: 5,
  SoulGuide: 6,
  Child: 7,
  Enlivener: 8,
} as const;
export type FetterPlace = (typeof FetterPlace)[keyof typeof FetterPlace];

/** A page of a feature's own, described once all features have registered; or the cards whose fetters to show. */
export type FetterEntry = (() => Omit<Tab, "key" | "order">) | CardManager;

/** A place that nobody takes has no tab. */
export const fetterPlaces = new Registry<FetterPlace, FetterEntry>("fetters hub places");
fetterPlaces.expect(Object.values(FetterPlace));

export function addFetterTab(place: FetterPlace, entry: FetterEntry): void {
  fetterPlaces.register(place, entry);
}
