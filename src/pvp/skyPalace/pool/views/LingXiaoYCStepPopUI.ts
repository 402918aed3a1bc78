/*
 * Lists the score steps with their rewards and lets the player claim them one by one. The rows are
 * rebuilt from the pool record when the pop opens and on each LINGXIAO_UPDATE.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { FamilyMsgProxy } from "@/guild/model/FamilyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { PoolOp } from "../protocol";
import { STEP_BANNER, scoreSteps, stepRewards, stepState } from "../rules";
import { goalTitle } from "./goalTitle";

const BANNER = { width: 432, height: 130, alignSelf: "center" } as const;

const stepPopSkin = skin("LingXiaoYCStepPopUI", () => {
  const stepList = claimList({ height: 440, flex: undefined });
  const frameGroup = popGroup("cptrial4", bannerView({ ...BANNER, type: STEP_BANNER }), stepList);
  return { root: frameGroup, parts: { frameGroup, stepList } };
});

/** What the player earns by pouring water himself. */
export class LingXiaoYCStepPopUI extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("LingXiaoYCStepPopUI", stepPopSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.LINGXIAO_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Steps count from 1 but the list from 0, so index 0 uses reward id 395_1, bit 1 and claim
    // number 1. With steps of 100 and 300 and a score of 150, the first title is green and the
    // second red.
    const { yaoChiVo } = App.lx;
    this.parts.stepList.entries = scoreSteps().map((need, index) => ({
      title: goalTitle("yc_31", yaoChiVo.score, need),
      rewards: App.goods.getGoodsListByPreId(stepRewards(index + 1)),
      state: stepState(yaoChiVo, index + 1),
      // Nothing is marked as taken here; a row learns that from the record's bits at the next
      // updateView.
      claim: () => FamilyMsgProxy.sendFamily(PoolOp.ClaimStep, index + 1),
    }));
  }
}
