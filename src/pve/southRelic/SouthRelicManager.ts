import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { TierStatus } from "@/activity/model/protocol";
import { isPassActive } from "@/activity/passes/rules";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { starGradeSlot } from "@/core/config/UpgradeTempCate";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { UIConst } from "@/core/ui/UIConst";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "../campaign/camps";
import { enterMap } from "../modes/entry/enterCamp";
import { deedsDone, freeReward, isVipTaken, PassReward, vipRewards } from "./passRules";
import { BOSS_OVER, RelicGoods, RelicOp, type SouthRelicBossVo, type SouthRelicInfo } from "./protocol";
import { bossRewards, FIGHT_SECONDS, type RelicStar, readSeason, relicLimits } from "./rules";
import { SouthRelicMsgProxy } from "./SouthRelicMsgProxy";

/** The server's word on the boss takes a moment. */
const ENTRY_MS = 500;

/** Claimable tasks come first, and those that are done with last. */
const TaskClass = { Claimable: 0, Open: 1, Finished: 2 } as const;

export interface RelicTask {
  bagData: FunnyBagVo;
  /** A `RelicDeed`. */
  conType: number;
  curNum: number;
  target: number;
}

export interface TaskReward {
  type: PassReward;
  item: GoodsAmount;
  status: TierStatus;
  /** The tier that pays it. */
  packId: number;
}

export const isOver = ({ type, hp }: SouthRelicBossVo): boolean => type === BOSS_OVER || hp <= 0;

/** The bosses of the south relic, and the pass that its deeds advance (`App.southRelic`). */
export class SouthRelicManager {
  bossInfo: SouthRelicInfo = {
    bosses: [],
    grade: 1,
    count: 0,
    countTime: 0,
    made: 0,
    bought: 0,
    best: {},
    helped: 0,
  };
  /** The boss that the player is on the way to, until the map is entered. */
  enterBossId = 0;
  isEnter = false;
  bossId = 0;
  /** Its grade, which the result of the fight shows. */
  curIndex = 0;

  static get instance(): SouthRelicManager {
    return singleton(SouthRelicManager);
  }

  // Bosses

  /** All that the player sees. */
  getAllBossData2(): readonly SouthRelicBossVo[] {
    return this.bossInfo.bosses;
  }

  /** Those of others. */
  getAllBossData(): SouthRelicBossVo[] {
    return this.bossInfo.bosses.filter(({ owner }) => owner !== App.playerVo.uid);
  }

  getMineBossData(): SouthRelicBossVo | undefined {
    return this.bossInfo.bosses.find(({ owner }) => owner === App.playerVo.uid);
  }

  getCurBossTemp(): CampTemp | undefined {
    return App.campaign.getCampById(App.funny.southRelicOp?.p1 ?? 0);
  }

  /** What a boss of some grade is called. */
  getBossTitle(grade: number): string {
    return `${this.getCurBossTemp()?.name ?? ""}　${Language.getString("public105", grade)}`;
  }

  getMaxDmgById(owner: number): number {
    return this.bossInfo.best[owner] ?? 0;
  }

  getRewardByRankAndGrade({ owner, r, grade }: SouthRelicBossVo): GoodsAmount[] {
    return bossRewards(App.funny.southRelicVo?.type ?? 0, r, grade, owner === App.playerVo.uid);
  }

  /** The seconds that a fight begun now can last. */
  getChallengeTime(): number {
    const boss = this.bossInfo.bosses.find(({ id }) => id === this.bossId);
    const stays = boss ? boss.bct - App.clock.serverSecond : FIGHT_SECONDS;
    return Math.max(0, Math.min(FIGHT_SECONDS, stays));
  }

  /** What the stars that the player has add to the relic coins, in per mille. */
  get starAddPer(): number {
    const { stars } = readSeason(App.funny.southRelicOp?.p4 ?? "");
    return sumOf(stars, (star) => (this.hasStar(star) ? star.rate : 0));
  }

  hasStar({ masType, sonType }: RelicStar): boolean {
    return (starGradeSlot.get()?.(masType, sonType) ?? 0) > 0;
  }

  // Challenges

  /** The server second from which on the player may call for help again. */
  get helpTime(): number {
    return this.bossInfo.helped + StaticData.SOUTH_RELIC_CD;
  }

  get hasChallenge(): boolean {
    const { count, made } = this.bossInfo;
    const isStocked = count > 0 || App.goods.getCountByTId(RelicGoods.ticket) > 0;
    return isStocked && made < relicLimits().challenges;
  }

  /** Whether a challenge is left. If not, a tip says why. */
  isCallengeEnable(): boolean {
    if (this.bossInfo.made >= relicLimits().challenges) showTip("southrelic15");
    else if (!this.hasChallenge) showTip("boss4");
    return this.hasChallenge;
  }

  /** Asks how the boss stands, and then goes there. */
  chooseBoss({ id, grade }: SouthRelicBossVo): void {
    if (this.enterBossId) return;
    this.enterBossId = id;
    this.curIndex = grade;
    this.isEnter = false;
    SouthRelicMsgProxy.southRelicBoss(RelicOp.Ask, id);
    ClockManager.setTimeout(this.checkChallenge, this, ENTRY_MS);
  }

  checkChallenge(): void {
    const boss = this.getAllBossData2().find(({ id }) => id === this.enterBossId);
    this.enterBossId = 0;
    // The player has thought better of it.
    if (!App.ui.hasUI(UIConst.SOUTH_RELIC)) return;
    const camp = this.getCurBossTemp();
    if (!boss || isOver(boss)) {
      showTip("southrelic26");
    } else if (camp && !this.isEnter) {
      this.isEnter = true;
      this.bossId = boss.id;
      enterMap(camp.mapid, [UIConst.SOUTH_RELIC, ActivityType.SouthOption]);
    }
  }

  // The pass

  isActiveVip(): boolean {
    const pass = App.funny.southRelicTask;
    return pass !== undefined && isPassActive(pass.actData);
  }

  getRewardStatus(tier: FunnyBagVo, type: PassReward): TierStatus {
    const isTaken = type === PassReward.Free ? tier.haveGet > 0 : isVipTaken(tier, tier.activity.actData);
    if (isTaken) return TierStatus.Claimed;
    return deedsDone(tier, tier.activity.actData) >= tier.totalFinish ? TierStatus.Claimable : TierStatus.Unmet;
  }

  /** Whether a task pays something that the player may take. */
  isTaskDue(tier: FunnyBagVo): boolean {
    const open = this.isActiveVip() ? Object.values(PassReward) : [PassReward.Free];
    return open.some((type) => this.getRewardStatus(tier, type) === TierStatus.Claimable);
  }

  getTaskListData(): RelicTask[] {
    const tasks = (App.funny.southRelicTask?.bagList ?? []).map((bagData) => ({
      bagData,
      conType: bagData.getConditionInfo()?.value ?? 0,
      curNum: deedsDone(bagData, bagData.activity.actData),
      target: bagData.totalFinish,
    }));
    return tasks.sort(this.taskListSort);
  }

  readonly taskListSort = (a: RelicTask, b: RelicTask): number =>
    this.classOf(a) - this.classOf(b) || a.bagData.sort - b.bagData.sort;

  getTaskRewardData(tier: FunnyBagVo, type: PassReward): TaskReward[] {
    const goods = type === PassReward.Free ? [freeReward(tier)] : vipRewards(tier);
    const status = this.getRewardStatus(tier, type);
    return goods.map((item) => ({ type, item, status, packId: tier.id }));
  }

  getAllVipReward(): GoodsAmount[] {
    return rewardsOf(App.funny.southRelicTask?.bagList ?? []);
  }

  /** What the pass would let the player take at once. */
  getCanVipReward(): GoodsAmount[] {
    const types = Object.values(PassReward);
    const tiers = App.funny.southRelicTask?.bagList ?? [];
    const rewards = tiers.flatMap((tier) => types.flatMap((type) => this.getTaskRewardData(tier, type)));
    return inOrder(rewards.filter(({ status }) => status === TierStatus.Claimable).map(({ item }) => item));
  }

  private classOf({ bagData }: RelicTask): number {
    const statuses = Object.values(PassReward).map((type) => this.getRewardStatus(bagData, type));
    if (statuses.includes(TierStatus.Claimable)) return TaskClass.Claimable;
    return statuses.every((status) => status === TierStatus.Claimed) ? TaskClass.Finished : TaskClass.Open;
  }
}

const rewardsOf = (tiers: readonly FunnyBagVo[]): GoodsAmount[] =>
  inOrder([...tiers.map(freeReward), ...tiers.flatMap(vipRewards)]);

/** Each kind of goods once. */
const inOrder = (goods: readonly GoodsAmount[]): GoodsAmount[] => mergeGoods(goods).sort((a, b) => a.tid - b.tid);
