/** The tabs of the fairy road. Others add theirs by `addRoadTab`. */
export const RoadTab = { Home: 0, TimeDoor: 1, DarkShadow: 2, GodsPlane: 3 } as const;

/** The modes of the home page, in its order. */
export const RoadMode = { Wandering: 1, Arena: 2, JadePool: 3, DanBattle: 4, CrossArena: 5, WarGodHall: 6 } as const;
export type RoadMode = (typeof RoadMode)[keyof typeof RoadMode];

/** The function behind each mode. */
export const MODE_SWITCHES: Readonly<Record<RoadMode, number>> = {
  [RoadMode.Wandering]: 196,
  [RoadMode.Arena]: 197,
  [RoadMode.JadePool]: 331,
  [RoadMode.DanBattle]: 337,
  [RoadMode.CrossArena]: 198,
  [RoadMode.WarGodHall]: 344,
};

export const RoadSwitch = { Road: 172, TimeDoor: 173, Shop: 250, DarkShadow: 470 } as const;

/** What the modes of the road pay, and its shop takes. */
export const ROAD_COIN = 116_200_001;
