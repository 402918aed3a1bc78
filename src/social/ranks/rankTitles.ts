/*
 * Holds the ids of the titles that first places wear, keyed by list type, and the names of the
 * constants for the charging titles. A list without a title has no entry, so a lookup by type can
 * come back undefined.
 */
import { RankType } from "./RankType";

/** The titles of charging, by the constants that name them. */
export const VIP_TITLES = [
  "APPELL_VIP_2",
  "APPELL_VIP_4",
  "APPELL_VIP_6",
  "APPELL_VIP_8",
  "APPELL_VIP_10",
  "APPELL_VIP_12",
  "APPELL_VIP_14",
  "APPELL_VIP_16",
  "APPELL_VIP_18",
] as const;

declare module "@/core/config/StaticData" {
  // The keys are taken from `VIP_TITLES`, so a name added there becomes a number of `StaticData`
  // for the type checker too.
  interface StaticValues extends Record<(typeof VIP_TITLES)[number], number> {}
}

/** The titles that first places wear. */
export const TITLES: Readonly<Record<string, number>> = {
  [RankType.rank_cap]: 100001,
  [RankType.rank_grade]: 100002,
  [RankType.rank_shikigami]: 100003,
  [RankType.fairy_cap]: 100005,
  [RankType.rank_artifact]: 100006,
  [RankType.rank_fashion]: 100007,
  [RankType.rank_wing]: 100008,
  [RankType.rank_ride]: 100009,
  [RankType.rank_blade]: 100010,
  [RankType.rank_tailsman]: 100011,
  [RankType.ENLIVENER_RANK]: 100012,
  [RankType.cross_arena_final_rank]: 121603,
};

export const CROSS_TITLES: Readonly<Record<string, number>> = { [RankType.cross_rank_cap]: 100010 };
