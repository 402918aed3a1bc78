import { BaseRankTierItem } from "@/social/ranks/kit/BaseRankTierItem";
import { placeTexts } from "@/social/ranks/kit/placeTexts";
import type { RankStep } from "@/social/ranks/RankVO";

/** A reward step of Athena's list, which has no column for the name that the holder has given her. */
export class AthenaRankItem extends BaseRankTierItem {
  protected override updateView(step: RankStep, isOne: boolean): void {
    super.updateView(step, isOne);
    this.parts.noteTxt.set({ text: placeTexts(this.rankVo).power, visible: this.rankVo !== undefined });
  }
}
