import { serverClock } from "@/core/time/ServerClock";
import { DateUtil } from "@/core/utils/DateUtil";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { clientJudge, describeCondition } from "./activityConditions";
import { FunnyBagVo } from "./FunnyBagVo";
import { type ActivityData, type ActivityDefinition, type ActivityProgress, TierStatus } from "./protocol";
import { firstUnmet } from "./rules";
import { soldOutLast } from "./tierOrders";

/** One time-limited activity. It and its tiers are updated in place, so a page may hold on to them. */
export class FunnyVo implements ActivityDefinition {
  id = 0;
  type = 0;
  sort = 0;
  p1 = 0;
  p2 = 0;
  p3 = 0;
  p4 = "";
  p5 = 0;
  round = 0;
  startTime = 0;
  showEnd = 0;
  endTime = 0;
  restType = 0;
  isExist = false;
  openCondition = "";
  /** Art keys of the tab icon, the title and the banner; where one is empty the type is the key. */
  backicon = "";
  backname = "";
  backbanner = "";
  rewardicon = "";
  describe = "";
  actData: ActivityData = { p1: 0, p2: 0, p3: 0, p4: 0, p5: {} };
  bagList: FunnyBagVo[] = [];

  readonly bagListSortFunc2 = soldOutLast;

  get isProcessing(): boolean {
    const now = serverClock.serverSecond;
    return this.isExist && now >= this.startTime && now < this.showEnd;
  }

  /** The server second that its pages count down to: when progress ends, and after that when claims do. */
  get countdownEnd(): number {
    if (!this.isProcessing) return this.endTime;
    return this.restType ? serverClock.serverSecond + DateUtil.getEndDaySec() : this.showEnd;
  }

  get hasReceiveBag(): boolean {
    return this.bagList.some((tier) => tier.status === TierStatus.Claimable && tier.getP8IsReach());
  }

  define({ bagList, ...definition }: ActivityDefinition): this {
    ObjectUtil.oto<FunnyVo>(definition, this);
    this.bagList = bagList.map((tier) => (this.getBagById(tier.id) ?? new FunnyBagVo(this)).define(tier));
    return this;
  }

  update({ actData, tiers, p1 = this.p1, p2 = this.p2, onlineSeconds = 0 }: ActivityProgress): void {
    this.actData = actData;
    this.p1 = p1;
    this.p2 = p2;
    for (const progress of tiers) {
      const tier = this.getBagById(progress.id);
      if (tier) ObjectUtil.oto({ ...progress, p1: onlineSeconds }, tier);
    }
  }

  getBagById(tierId: number): FunnyBagVo | undefined {
    return this.bagList.find((tier) => tier.id === tierId);
  }

  checkCanShow(): boolean {
    return !firstUnmet(this.openCondition, clientJudge);
  }

  /** What the player still lacks for taking part. */
  getConditionStr(): string {
    const unmet = firstUnmet(this.openCondition, clientJudge);
    return unmet ? describeCondition(unmet.kind, unmet.threshold) : "";
  }
}
