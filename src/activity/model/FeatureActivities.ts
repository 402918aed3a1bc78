/*
 * Gives each feature's screens their activity records by name, on top of the general look-ups of
 * the index. Most members are one of two kinds: a look-up of the first present record of some
 * types, or a list of all present ones in display order. The rest read a detail out of such a
 * record and fall back to 0, an empty object or an empty list when it is absent. Nothing is cached
 * here, so each call sees the records as they stand.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { DateUtil } from "@/core/utils/DateUtil";
import { groupBy } from "@/core/utils/lists";
import { ActivityIndex } from "./ActivityIndex";
import { ActivityType } from "./ActivityType";
import type { FunnyBagVo } from "./FunnyBagVo";
import type { FunnyVo } from "./FunnyVo";
import { type LotterySlots, lotterySlot } from "./protocol";

/**
 * The pool counts as full from this many chosen entries on.
 */
const CHARGE_LOTTERY_SLOTS = 10;

/** The present records of each feature, under the names that its screens know them by. */
export class FeatureActivities extends ActivityIndex {
  // Packs and gifts

  readonly getOnlineBagVo = this.finder(ActivityType.OnlineBag);
  /**
   * The look-ups made by finder are closures over this instance, so they can be passed around on
   * their own. They search anew at each call and give undefined while no record of the type is
   * present.
   */
  readonly getOnlineFunnyVo = this.finder(ActivityType.ThemeOnlinePack);
  readonly getNewVersionGiftFunnyVo = this.finder(ActivityType.NewVersionGift);
  readonly getSuperMemberVo = this.finder(ActivityType.SuperMember);
  readonly getGodshouseVo = this.finder(ActivityType.GodsHouse);
  readonly getDirectCrashFunny = this.finder(ActivityType.DirectCash);
  readonly getCombLxRewardVo = this.finder(ActivityType.PalaceRewards);
  /**
   * Several records of this type may be present at once, so this gives a list, sorted by their
   * sort field, where finder would stop at the first.
   */
  readonly getDirectBuyGiftFunny = () => this.ofTypes(ActivityType.DirectBuyGift);
  readonly getPushedPackFunny = () => this.ofTypes(ActivityType.PushedPack);

  get favourPackVo(): FunnyVo[] {
    // Each read builds a new array, so reordering it leaves allList alone. The records in it are
    // the shared ones.
    return this.ofTypes(ActivityType.FavourPack);
  }

  get specialOfferList(): FunnyVo[] {
    return this.ofTypes(ActivityType.SpecialOffer);
  }

  get xiuXianList(): FunnyVo[] {
    return this.ofTypes(ActivityType.CultivationPack);
  }

  get oneYuanInfo(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.OneYuanGift);
  }

  // Week entries and passes

  readonly getWeekEnterFunnyVo = this.finder(ActivityType.WeekEntry1);
  readonly getFunny10204EnterVo = this.finder(ActivityType.WeekEntry2);
  readonly getFunny10205EnterVo = this.finder(ActivityType.WeekEntry3);
  readonly getFunny10206EnterVo = this.finder(ActivityType.WeekEntry4);
  readonly getFunny10250EnterVo = this.finder(ActivityType.WeekEntry5);
  readonly getFunnyFlgVo2 = this.finder(ActivityType.Pass2);
  readonly getFunnyFlgVo3 = this.finder(ActivityType.Pass3);
  readonly getFunnyFlgVo4 = this.finder(ActivityType.Pass4);

  // Rank races

  readonly getSoaringVo = this.finder(ActivityType.SoaringRank, ActivityType.SoaringCrossRank);
  readonly getCombFunnyTaskVo = this.finder(ActivityType.CombinedTasks);
  readonly getCombFunnyPackVo = this.finder(ActivityType.CombinedPack);
  readonly getCombFunnyPerRankVo = this.finder(ActivityType.CombinedRank);
  readonly getCombFunnyFamRankVo = this.finder(ActivityType.CombinedGuildRank);
  readonly getClimbStairsVo = this.finder(ActivityType.ClimbStairs);
  readonly getClimbStairsRankVo = this.finder(ActivityType.ClimbStairsRank);
  readonly getNewClimbStairsVo = this.finder(ActivityType.NewClimbStairs);
  readonly getJumpLocalRankVo = this.finder(ActivityType.JumpRank);
  readonly getFlowerMainVo = this.finder(ActivityType.Flowers);
  readonly getFlowerSPRankVo = this.finder(ActivityType.FlowerSendRank);
  readonly getFlowerLTRankVo = this.finder(ActivityType.FlowerReceiveRank);
  readonly getFlowerRewardVo = this.finder(ActivityType.FlowerGiftRank);

  /** What the flower event gives besides its lists. */
  get flowerGifts(): FunnyVo[] {
    const { FlowerDayGift, FlowerTargets, FlowerTasks, FlowerGiftRank } = ActivityType;
    // The gift rank is listed here and can also be had alone through getFlowerRewardVo.
    return this.ofTypes(FlowerDayGift, FlowerTargets, FlowerTasks, FlowerGiftRank);
  }

  get gameOpenRank(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.GameOpenRank);
  }

  /** While its races are on, the cross-server soaring rank has no button. */
  get gameShowOpenRank(): boolean {
    // The comparison turns a missing record into false, so without the race the button isn't held
    // back.
    return this.gameOpenRank?.isProcessing === true;
  }

  // Draws

  readonly getFTWLottery = this.finder(ActivityType.ThemeLottery);
  readonly getUniTreasureVo1 = this.finder(ActivityType.UniverseTreasure1);
  readonly getUniTreasureVo2 = this.finder(ActivityType.UniverseTreasure2);
  readonly getUniTreasureVo3 = this.finder(ActivityType.UniverseTreasure3);
  readonly getHmDrawChargeFunnyVo = this.finder(ActivityType.HarmonyDrawCharge);
  readonly getHmDrawTreasureFunnyVo = this.finder(ActivityType.HarmonyDrawTreasure);
  readonly getGsDrawChargeFunnyVo = this.finder(ActivityType.GodsDrawCharge);
  readonly getGsDrawTreasureFunnyVo = this.finder(ActivityType.GodsDrawTreasure);
  readonly getFunny10194 = this.finder(ActivityType.WealthGiftRank);
  readonly getMoonTreasureFunny = () => this.ofTypes(ActivityType.MoonTreasure);

  get wealthVo(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.WealthGift);
  }

  get wealthGodDrawVo(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.WealthGodDraw);
  }

  /** How often the eggs may be refreshed. */
  getLuckEggTotalCount(): number {
    // The limit is the p1 of the record itself, not that of actData, which holds the free
    // refreshes left. Without a present record it is 0, and the egg screen then refuses a refresh
    // at any count from 0 up.
    return this.getExistFunnyVoByType(ActivityType.LuckyEggs)?.p1 ?? 0;
  }

  get chargeRewardPool(): LotterySlots {
    // This p5 belongs to actData and holds the details of the player's progress. The p5 of the
    // record itself is the number of its entry group.
    return this.getExistFunnyVoByType(ActivityType.ChargeLottery)?.actData.p5.chosen ?? {};
  }

  get chargeRewardHasPool(): LotterySlots {
    return this.getExistFunnyVoByType(ActivityType.ChargeLottery)?.actData.p5.drawn ?? {};
  }

  getChargeLotteryIsFull(): boolean {
    // Only the number of keys counts, not what is stored under them: 9 entries are not full, 10
    // are.
    return Object.keys(this.chargeRewardPool).length >= CHARGE_LOTTERY_SLOTS;
  }

  getChargeLotteryHasget(level: number, slot: number): boolean {
    // The presence of the key decides, so an entry counts as drawn whatever its value. The key
    // must be built by lotterySlot from the same level and slot.
    return lotterySlot(level, slot) in this.chargeRewardHasPool;
  }

  // Activities that go day by day

  readonly getHolidayGiftVo = this.finder(ActivityType.HolidayGift);

  /** The tasks of a holiday by their day, which is `p3` of their condition. */
  getHolidayTaskInfo({ bagList }: FunnyVo): Record<number, FunnyBagVo[]> {
    // A tier without a condition, or with a p3 of 0, falls to day 1.
    return groupBy(bagList, (tier) => tier.getConditionInfo()?.p3 || 1);
  }

  /** Today's number in an activity that goes day by day, from 1. It turns at midnight. */
  getQMKHCurDay({ startTime }: FunnyVo): number {
    // A day number of 0 gives 1 and one of 2 gives 3. Before the start a negative number is raised
    // to 0, so the result never falls below 1.
    return Math.max(0, DateUtil.getDayNumber3(startTime)) + 1;
  }

  // The floor exchange and the secret area

  readonly getSelRechargeVo = this.finder(ActivityType.FloorExchange);
  readonly getCurrSecAreaVo = this.finder(ActivityType.SecretArea);
  readonly getSecAreaTaskVo = this.finder(ActivityType.SecretTasks);
  readonly getSecAreaPackVo = this.finder(ActivityType.SecretPack);
  /**
   * This finds the secret area's own shop alone, while getFloorShop also accepts that of the
   * dragon wish.
   */
  readonly getSecAreaEsVo = this.finder(ActivityType.SecretShop);
  readonly getSecAreaLoginVo = this.finder(ActivityType.SecretLogin);
  readonly getSecAreaFmRankVo = this.finder(ActivityType.SecretGuildRank);
  /** The dragon wish has a shop of the same kind. */
  private readonly getFloorShop = this.finder(ActivityType.SecretShop, ActivityType.DragonWishShop);

  /** The highest floor of the floor exchange that is unlocked. */
  getSelRecharegeFloor(): number {
    // It is 0 both without a present record and when the record names no floor.
    return this.getSelRechargeVo()?.actData.p5.floor ?? 0;
  }

  getSereFunnyList(): FunnyVo[] {
    const { SecretArea, SecretTasks, SecretPack, SecretShop, SecretLogin, SecretGuildTasks } = ActivityType;
    // The guild rank is not in this list; getSecAreaFmRankVo finds it.
    return this.ofTypes(SecretArea, SecretTasks, SecretPack, SecretShop, SecretLogin, SecretGuildTasks);
  }

  /**
   * The default is looked up at each call. A caller that already has a shop can pass it, which
   * matters when both kinds are present and the first one found might be the other.
   */
  getSecAreaEsFloor(shop = this.getFloorShop()): number {
    return shop?.actData.p5.floor ?? 0;
  }

  getSecretAreaBagData(floor: number, shop = this.getFloorShop()): FunnyBagVo[] {
    // Only a tier's first condition is looked at, and its value must equal the floor exactly. A
    // tier without conditions belongs to no floor, and without a shop the list is empty.
    return shop?.bagList.filter((tier) => tier.getConditionInfo()?.value === floor) ?? [];
  }

  // Bosses and the south relic

  readonly getManyFunnyBossVo = this.finder(ActivityType.FieldBosses);
  readonly getSouthRechargeVo = this.finder(ActivityType.SouthCharge);

  /** What the activity adds to a field boss's rewards. */
  getManyFunnyBossRewards({ rewardicon }: FunnyVo): GoodsInfo[] {
    return GoodsInfo.listOf(parseGoodsList(rewardicon));
  }

  get southRelicVo(): FunnyVo | undefined {
    // Here the order does matter: the second type is tried only when no record of the first is
    // present, wherever the two stand in the server's list.
    return this.getExistFunnyVoByType(ActivityType.SouthRelic) ?? this.getExistFunnyVoByType(ActivityType.SouthRelic2);
  }

  get southRelicOp(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthOption);
  }

  get southRelicTask(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthTasks);
  }

  get southRelicPack(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthPack);
  }

  get southRelicPack2(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthPack2);
  }

  get southRelicFmTask(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthGuildTasks);
  }

  get southRelicFmRank(): FunnyVo | undefined {
    return this.getExistFunnyVoByType(ActivityType.SouthGuildRank);
  }
}
