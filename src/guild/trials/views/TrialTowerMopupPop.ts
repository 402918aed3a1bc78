/*
 * Offers a player who has a best fight in the tower two ways on: fight again or sweep. Whoever
 * opens the window supplies the fight as a callback through `preData`, so the window knows nothing
 * of the entry checks. Both buttons close the window before they act.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, primaryButton, secondaryButton, sectionHeading } from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { TowerOp } from "../protocol";
import { campOfFight, TRIAL_TOWER } from "../rules";

const mopupSkin = skin("TrialTowerMopupPop", () => {
  const bestTxt = bodyText({ textAlign: "center" });
  const rewards = rewardStrip();
  const fightBtn = secondaryButton("37");
  const sweepBtn = primaryButton("vip16");
  const frameGroup = popGroup(
    "vip16",
    bestTxt,
    sectionHeading("trial_tower_fight_award"),
    rewards,
    footer(fightBtn, sweepBtn),
  );
  return { root: frameGroup, parts: { frameGroup, bestTxt, rewards, fightBtn, sweepBtn } };
});

/** The player's best fight once more without fighting, or another try at a better one. */
export class TrialTowerMopupPop extends BasePopFrame<PartsOf<typeof mopupSkin>> {
  /**
   * Does nothing until `preData` replaces it. This initialiser runs after the base constructor, so
   * a callback set during that constructor would be lost.
   */
  private fight = (): void => {};

  constructor() {
    super("TrialTowerMopupPop", mopupSkin);
  }

  override preData(fight: () => void): void {
    this.fight = fight;
  }

  protected override initData(): void {
    const { bestTxt, rewards, fightBtn, sweepBtn } = this.parts;
    bestTxt.richText = Language.getString(
      "trial_tower_sweep",
      StringUtil.formatNumber_4(App.familyboss.trialTowerInfo.md),
    );
    rewards.goods = previewGoods(campOfFight(TRIAL_TOWER)?.pre);
    // Closing comes first, so that nothing the fight opens has this window in its way. The
    // callback is read after `dispose`, which therefore must leave the field alone.
    this.onTap(fightBtn, () => {
      this.dispose();
      this.fight();
    });
    this.onTap(sweepBtn, () => {
      this.dispose();
      // The sweep goes out before the ranking is asked for; the other way round, the ranking could
      // come back without it.
      FamilyBossMsgProxy.reqTrialTower(TowerOp.Sweep);
      // The page behind it names whoever has done most.
      RankMsgProxy.getRankList(RankType.TRIAL_TOWER_RANK);
    });
  }
}
