/*
 * Shows the result of a defence with two separate sets of goods. The awards that come with the
 * result are kept aside as spoils and get a strip of their own, while the base frame is given the
 * goods counted in the defence's info as its awards. The frame of a lost defence builds on this
 * one with its own id and look and adds a row.
 */
import { type ResultLook, ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { type GoodsAmount, goodsByCounts } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { type RewardStrip, rewardStrip } from "@/widgets/items/RewardStrip";
import { sectionHeading } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { bestWave } from "../bestWave";

/** The end of a defence: how many waves were held off, what they left, and what Athena gives for a victory. */
export class AthenaDefendWinFrame2 extends BaseResultFrame {
  private spoils: readonly GoodsAmount[] = [];
  private spoilList: RewardStrip | undefined;

  constructor(id = "AthenaDefendWinFrame2", look: ResultLook = ResultLooks.victory) {
    super(id, look);
  }

  override preData(result: MapResult, isback = false): void {
    // Kept before the base is called, because the copy it receives has its awards replaced.
    this.spoils = result.awards ?? [];
    super.preData({ ...result, awards: goodsByCounts(App.towerDefend.athenadefentInfo.cspr) }, isback);
  }

  protected override createRows({ level = 0 }: MapResult): DisplayObject[] {
    const { curCamp } = App.towerDefend;
    const rows = [resultLine(Language.getString("athenadf_held_off", level))];
    if (curCamp) rows.push(resultLine(bestWave(curCamp)));
    // Without spoils there is neither heading nor strip, and spoilList stays undefined.
    if (this.spoils.length === 0) return rows;
    this.spoilList = rewardStrip({ size: 60, goods: this.spoils });
    return [...rows, sectionHeading("athenadf_spoils"), this.spoilList];
  }

  protected override showResultItem(): void {
    super.showResultItem();
    // The spoils pop in together with the base frame's own items, if there are any.
    this.spoilList?.popIn();
  }
}
