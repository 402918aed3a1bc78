/*
 * Draws a pass as a track of tiers, each with a free reward and better ones, and sends the
 * requests to buy and to claim. `updateView` reads one record: `p1` of its data tells whether the
 * pass is active, and `p2` is the progress that each tier's `totalFinish` is measured against.
 * `describe` turns a tier into what the track shows, with the claims as callbacks. Taps change
 * nothing in the view themselves; what it shows follows the record at the next `updateView`.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { FLGMsgProxy } from "@/shop/passes/FLGMsgProxy";
import { passViewSkin } from "@/shop/passes/views/PassView.skin";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import type { TrackTier } from "@/widgets/track/TrackTier";
import { activityIcon } from "../../frame/activityIcon";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { hasPassReward } from "../redPoints";
import {
  ActivityPassOp,
  bestRewardsOf,
  featuredTier,
  freeRewardOf,
  hasBestReward,
  isPassActive,
  passValue,
} from "../rules";

/**
 * The track of an activity's pass. Its price in yuan is the record's `p3`, and its grandest reward the `rewardicon`.
 */
export class ActivityPassView extends ActivityView<PartsOf<typeof passViewSkin>> {
  /**
   * One guard for both `buy` and `claimAll`, so the two buttons share its limit on taps.
   */
  private readonly guard = new TapGuard();

  constructor(
    id: string,
    /** The text key of a goal. */
    private readonly goalKey: string,
    /** Leads to the tasks while nothing can be claimed. */
    private readonly showTasks?: () => void,
  ) {
    super(id, passViewSkin);
  }

  pageShown(): void {
    this.parts.track.showCurrent();
  }

  protected override initEvent(): void {
    const { track, activeBtn, getAllBtn, helpBtn } = this.parts;
    track.titles = ["flg_1", "flg_2", "flg_3"];
    this.onTap(activeBtn, this.buy);
    this.onTap(getAllBtn, this.claimAll);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "PASSES"));
  }

  protected updateView(activity: FunnyVo): void {
    const { bannerImg, badge, bigAward, valueLab, timeLab, activeBtn, activeMark, track, getAllBtn, tipLab } =
      this.parts;
    const { bagList, actData } = activity;
    const isActive = isPassActive(actData);
    const isRed = hasPassReward(activity);
    // A tier counts only when both its rewards are taken: one whose free part is claimed but whose
    // id is not in `best` keeps the pass incomplete. An empty list counts as complete.
    const isComplete = bagList.every(isTaken);
    bannerImg.funnyVo = activity;
    const [grandest] = GoodsInfo.listOf(parseGoodsList(activity.rewardicon));
    bigAward.set({ data: grandest, visible: grandest !== undefined });
    valueLab.text = Language.getString("flg_97", passValue(actData));
    showTimeLeft(timeLab, activity);
    activeBtn.set({ visible: !isActive && isChargingOpen(), label: Language.getString("purchase02", activity.p3) });
    activeMark.visible = isActive;
    badge.show(activityIcon(activity, isActive), isActive);
    track.show(
      bagList.map((tier) => describe(tier, this.goalKey)),
      App.flg.progressHeight2(activity, bagList.length),
    );
    // One button has two roles, and this must match the choice in `claimAll`: it takes everything
    // while something is due, and otherwise leads to the tasks. A view built without `showTasks`
    // therefore shows it only while something is due; one with tasks hides it once all is taken
    // and nothing is due.
    getAllBtn.set({
      visible: isRed || (this.showTasks !== undefined && !isComplete),
      label: Language.getString(isRed ? "elim5" : "flg_93"),
    });
    tipLab.visible = isComplete;
    showRedPoint(getAllBtn, isRed);
    this.showNext(activity);
  }

  /**
   * Previews the next marked tier. With marked goals of 10, 20 and 30 and a progress of 20, it is
   * the 30, as a goal just reached no longer counts as next; from 30 on the last one stays. The
   * group is hidden when no tier is marked.
   */
  private showNext({ bagList, actData }: FunnyVo): void {
    const { nextGroup, nextLab, nextRewards } = this.parts;
    const tier = featuredTier(bagList, passValue(actData));
    nextGroup.visible = tier !== undefined;
    if (!tier) return;
    nextLab.text = Language.getString("flg_96", Language.getString(this.goalKey, tier.totalFinish));
    nextRewards.goods = [freeRewardOf(tier), ...bestRewardsOf(tier)];
    nextRewards.claimed = isTaken(tier);
  }

  /**
   * The pass is bought through the id of its first tier, and `op` tells the request from an
   * ordinary purchase. Before a record has arrived the fallback has no tiers, so nothing is sent.
   * The tier is tested before the guard, so a tap that cannot buy does not reach it.
   */
  private buy(): void {
    const {
      bagList: [tier],
      p3: price = 0,
    } = this.funnyData ?? { bagList: [] };
    if (tier && this.guard.accept())
      FunnyMsgProxy.buyFunnyBagWithTicket(tier.id, null, { op: ActivityPassOp.Buy }, price);
  }

  /**
   * Asks for the rewards again at the tap instead of relying on the button's label. As with
   * buying, the first tier's id stands for the whole pass. Moving to the tasks sends no request
   * and so bypasses the guard.
   */
  private claimAll(): void {
    const activity = this.funnyData;
    const [tier] = activity?.bagList ?? [];
    if (!activity || !tier) return;
    if (!hasPassReward(activity)) this.showTasks?.();
    else if (this.guard.accept()) FLGMsgProxy.requestFunnyFlg(tier.id, ActivityPassOp.TakeAll);
  }
}

/**
 * Data without a `best` list means that nothing has been taken yet.
 */
const isBestTaken = ({ id, activity }: FunnyBagVo): boolean => activity.actData.p5.best?.includes(id) ?? false;

/** Both what everybody gets for it and what the pass adds. */
const isTaken = (tier: FunnyBagVo): boolean => tier.status === TierStatus.Claimed && isBestTaken(tier);

/**
 * For a goal of 20, a progress of 20 is reached and 19 is not. `locked` depends on the pass alone,
 * so a tier can be reached and still locked; its free reward has a state of its own, taken from
 * the tier's status.
 */
function describe(tier: FunnyBagVo, goal: string): TrackTier {
  const { actData } = tier.activity;
  return {
    label: Language.getString(goal, tier.totalFinish),
    reached: passValue(actData) >= tier.totalFinish,
    locked: !isPassActive(actData),
    free: {
      goods: [freeRewardOf(tier)],
      state: claimStateOf(tier.status === TierStatus.Claimable, tier.status === TierStatus.Claimed),
      claim: () => FunnyMsgProxy.sendReceiveReward(tier.id),
    },
    best: {
      goods: bestRewardsOf(tier),
      state: claimStateOf(hasBestReward(tier, actData), isBestTaken(tier)),
      // Needs an operation of its own, since the plain claim above, with the same tier id, stands
      // for the free reward.
      claim: () => FLGMsgProxy.requestFunnyFlg(tier.id, ActivityPassOp.TakeBest),
    },
  };
}
