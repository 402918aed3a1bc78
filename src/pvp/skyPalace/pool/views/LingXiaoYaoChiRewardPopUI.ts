/*
 * Lists the paid stages of the pool and lets the player claim one by its row or all due ones by
 * the button. A single updateView fills the rows, the button and the line of text, at opening and
 * on each YAOCHI_TREASURE_NAMING, so the three change together.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { FamilyMsgProxy } from "@/guild/model/FamilyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, footer, primaryButton } from "@/widgets/theme";
import { PoolOp } from "../protocol";
import { paidStages, poolStages, stageRewards, stageState } from "../rules";
import { goalTitle } from "./goalTitle";

const rewardPopSkin = skin("LingXiaoYaoChiRewardPopUI", () => {
  const stageList = claimList({ height: 460, flex: undefined });
  const desLab = bodyText({ textAlign: "center" });
  const getBtn = primaryButton("elim5");
  const frameGroup = popGroup("familytree01", stageList, desLab, footer(getBtn));
  return { root: frameGroup, parts: { frameGroup, stageList, desLab, getBtn } };
});

/** What everybody may claim for each stage that the jade pool has reached. */
export class LingXiaoYaoChiRewardPopUI extends BasePopFrame<PartsOf<typeof rewardPopSkin>> {
  constructor() {
    super("LingXiaoYaoChiRewardPopUI", rewardPopSkin);
  }

  protected override initData(): void {
    // One request covers every due stage, while a row's own claim below names its stage.
    this.onTap(this.parts.getBtn, () => FamilyMsgProxy.sendFamily(PoolOp.ClaimStage, 0));
    this.refreshOn([GEvent.YAOCHI_TREASURE_NAMING], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { stageList, desLab, getBtn } = this.parts;
    const { lx } = App;
    // This one answer drives the button, its red point and the text, which keeps them from
    // contradicting each other.
    const canClaim = lx.getCanGetStep();
    const next = lx.getNextScore();
    // Rows start at stage 2, so the first one reads index 1 of the thresholds. With five stages
    // there are four rows, for stages 2 to 5.
    stageList.entries = paidStages().map((stage) => ({
      title: goalTitle("yc_18", lx.getGlobalWaterNum(), poolStages()[stage - 1] ?? 0),
      rewards: App.goods.getGoodsListByPreId(stageRewards(stage)),
      state: stageState(lx.yaoChiVo, stage),
      claim: () => FamilyMsgProxy.sendFamily(PoolOp.ClaimStage, stage),
    }));
    // The button and the text take turns: one shows while something can be claimed, the other
    // while nothing can.
    getBtn.visible = canClaim;
    showRedPoint(getBtn, canClaim);
    desLab.visible = !canClaim;
    // With the next threshold at 500 and the pool at 420, the text names the missing 80. Without a
    // next threshold another text takes its place.
    desLab.text =
      next === undefined ? Language.getString("lx25") : Language.getString("lx24", next - lx.getGlobalWaterNum());
  }
}
