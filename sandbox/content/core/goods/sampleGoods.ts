/** The ids of the general goods, for other features' rewards and for tests. */
export const SampleGoods = {
  renameCard: 500430801,
  goldPouch: 500130801,
  travelChest: 500130802,
  treasureChest: 500630801,
  /** A material that is good for nothing but keeping, in each quality from 3 to 12 and in 99. */
  curio: (quality: number) => 330801000 + quality,
};

/** The id of a piece of role equipment: its part (a son type), its quality and its tier from 1. */
export const equipmentId = (part: number, quality: number, tier: number): number =>
  part * 100_000 + quality * 10_000 + tier;
