import { ActivityType } from "@/activity/model/ActivityType";
import { request } from "@/core/net/messages";
import type { CostKind, DrawSource } from "@/draw/shared/protocol";

/** The draw, its race, and where its tokens come from are activities. */
export const SkyGodActivity = {
  Draw: 10102,
  Rank: 10103,
  Login: ActivityType.SkyGodLogin,
  Packs: ActivityType.SkyGodPacks,
} as const;
/** The entry group of the draw and what stands beside it. */
export const SKY_GOD_GROUP = 12;
export const SKY_GOD_LUCK: DrawSource = 19;
export const SKY_GOD_TOKEN = 300133143;

export const SkyGodOp = { Choose: 1, Draw: 2 } as const;

export const SkyGodRequest = {
  sky: request<
    [op: typeof SkyGodOp.Choose, choice: number] | [op: typeof SkyGodOp.Draw, kind: CostKind, count: number]
  >(33143),
};
