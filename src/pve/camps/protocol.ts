import { CampType } from "../campaign/camps";

/** The tabs of the campaign frame. Other features add theirs by `addHubTab`. */
export const CampTab = { Resources: 0, Challenge: 1, Towers: 2, FallFairy: 3 } as const;

/** The frame, and its resource camps. */
export const CAMPAIGN_SWITCH = 253;
export const CampSwitch = { Experience: 430, Gold: 431, Batch: 432 } as const;

/** The camp types whose ticket and switch belong to a resource camp. */
export const RESOURCE_TABS = [
  { type: CampType.InfiniteExperience, switchId: CampSwitch.Experience, name: "exp" },
  { type: CampType.InfiniteGold, switchId: CampSwitch.Gold, name: "gold" },
  { type: CampType.InfiniteBatch, switchId: CampSwitch.Batch, name: "batch" },
] as const;

/** The links to the resource camps. */
export const CampJump = { exp: 32300, gold: 32301, batch: 32302 } as const;

export type ResourceTab = (typeof RESOURCE_TABS)[number];

/** What a tab of the frame shows, which names the frame's title. */
export const CampConstType = {
  RIDE: 1,
  BLADE: 2,
  FIRE: 3,
  TAILSMAN: 4,
  RUNE: 5,
  EXP: 6,
  GOLD: 7,
  BATCH: 8,
  SHIKIGAMI: 9,
  GOD: 10,
  GOD_NORMAL: 11,
  GOD_HARD: 12,
  TIMESPACE: 13,
  FALL_FLARY: 14,
} as const;
