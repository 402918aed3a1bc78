import { ensure, type Player } from "@sandbox/server/runtime";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { stageState } from "@/pvp/battleground/rules";
import { ClaimState } from "@/widgets/kit/claimState";
import { give } from "../../core/goods/inventory";

/** The scores that earn something in a battle, and the previews of that: this, "_" and the stage from 1. */
export interface StageTerms {
  stages: readonly number[];
  preview: string | number;
}

/** The claimed stages, as bits from 0. */
interface Claims {
  stage: number;
}

/** @param stage From 1. */
export function claimStage(player: Player, claims: Claims, score: number, terms: StageTerms, stage: number): void {
  const state = stageState({ score, stage: claims.stage }, terms.stages, stage - 1);
  ensure(state === ClaimState.Claimable, "not reached, or claimed already");
  claims.stage |= 1 << (stage - 1);
  give(player, previewGoods(`${terms.preview}_${stage}`), GoodsReason.Reward);
}

/** What the score has earned and nobody has claimed. No stage can be claimed from then on. */
export function takeUnclaimed(claims: Claims, score: number, { stages, preview }: StageTerms): GoodsAmount[] {
  const record = { score, stage: claims.stage };
  claims.stage = (1 << stages.length) - 1;
  return stages.flatMap((_, index) =>
    stageState(record, stages, index) === ClaimState.Claimable ? previewGoods(`${preview}_${index + 1}`) : [],
  );
}
