import type { SignalName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";

export interface ShopTraits {
  /** Announced when the rows of the shop have changed. */
  event: SignalName;
  /** When it closes, for the shop of an event. */
  endSecond?(): number;
}

export const shops = new Registry<number, ShopTraits>("currency shops");

/** Declares a shop, whose goods are rows of content: `addShop(SellType.Mine, { event: GEvent.MINE_SHOP })`. */
export function addShop(sellType: number, traits: ShopTraits): void {
  shops.register(sellType, traits);
}
