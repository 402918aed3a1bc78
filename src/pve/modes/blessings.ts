import { StaticData } from "@/core/config/StaticData";

/** Helps for one fight: the buff, and its price in premium currency. */
export type Blessing = readonly [buff: number, price: number];

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By scene type, what its maps sell. */
    MAP_BLESSINGS: Readonly<Record<number, readonly Blessing[]>>;
  }
}

export const blessingsOn = (sceneType: number): readonly Blessing[] => StaticData.MAP_BLESSINGS[sceneType] ?? [];
