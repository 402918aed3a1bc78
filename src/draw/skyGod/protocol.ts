import { request } from "@/core/net/messages";
import type { CostKind, DrawSource } from "@/draw/shared/protocol";

/** The draw and its race are activities. */
export const SkyGodActivity = { Draw: 10102, Rank: 10103 } as const;
export const SKY_GOD_LUCK: DrawSource = 19;
export const SKY_GOD_TOKEN = 300133143;

export const SkyGodOp = { Choose: 1, Draw: 2 } as const;

export const SkyGodRequest = {
  sky: request<
    [op: typeof SkyGodOp.Choose, choice: number] | [op: typeof SkyGodOp.Draw, kind: CostKind, count: number]
  >(33143),
};
