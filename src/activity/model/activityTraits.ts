import { GIFT_CODE_ACTIVITY } from "@/guide/codes/rules";
import { ActivityType } from "./ActivityType";

const THEME_WEEK: readonly number[] = [
  ActivityType.ThemeTreasure,
  ActivityType.ThemeCarnival,
  ActivityType.ThemeGift,
  ActivityType.ThemeRank,
  ActivityType.ThemeOnlinePack,
  ActivityType.ThemeTeamBuy,
  ActivityType.ThemeCharge,
  ActivityType.ThemeGuildTasks,
  ActivityType.ThemeGuildRank,
];

/** The soaring race, in the order of its tabs. */
export const SOARING_PAGES: readonly number[] = [
  ActivityType.SoaringRank,
  ActivityType.SoaringCrossRank,
  ActivityType.SoaringGift,
  ActivityType.SoaringSteps,
  ActivityType.SoaringTeamBuy,
  ActivityType.SoaringOffer,
  ActivityType.SoaringCharge,
  ActivityType.SoaringFeedback,
];

const OWN_SCREENS: readonly number[] = [
  ActivityType.FavourPack,
  ActivityType.DirectBuyGift,
  ActivityType.PushedPack,
  GIFT_CODE_ACTIVITY,
  ActivityType.SpecialOffer,
  ActivityType.CultivationPack,
  ActivityType.NewVersionGift,
  ActivityType.SuperMember,
  ActivityType.WeekEntry1,
  ActivityType.WeekEntry2,
  ActivityType.WeekEntry3,
  ActivityType.WeekEntry4,
  ActivityType.WeekEntry5,
  ActivityType.LoginPop,
  ActivityType.OneYuanGift,
  ActivityType.DirectCash,
  ActivityType.Flowers,
  ActivityType.FlowerSendRank,
  ActivityType.FlowerReceiveRank,
  ActivityType.FlowerGiftRank,
  ActivityType.GodsHouse,
  ActivityType.FlowerDayGift,
  ActivityType.FlowerTargets,
  ActivityType.FlowerTasks,
  // The moon box, the harmony draw and that of the gods' space
  ActivityType.GodsDrawCharge,
  ActivityType.GodsDrawTreasure,
  ActivityType.MoonTreasure,
  ActivityType.HarmonyDrawCharge,
  ActivityType.HarmonyDrawTreasure,
  // The theme weeks
  ...THEME_WEEK,
  ActivityType.ThemeLottery,
  // The soaring race and the game-open rank
  ...SOARING_PAGES,
  ActivityType.GameOpenRank,
  // The combined activity, and the sky palace's
  ActivityType.PalaceRewards,
  ActivityType.CombinedTasks,
  ActivityType.EvilWeapon,
  ActivityType.CombinedSign,
  ActivityType.CombinedPack,
  ActivityType.CombinedRank,
  ActivityType.CombinedGuildRank,
  // The holidays' stages and draws
  10103,
  ActivityType.HolidayStages,
  ActivityType.HolidayGift,
  ActivityType.SummonDays,
  10083,
  10085,
  10087,
  10105,
  10112,
  10189,
  ActivityType.UniverseTreasure1,
  ActivityType.UniverseTreasure2,
  ActivityType.UniverseTreasure3,
  ActivityType.TreasureTasks1,
  ActivityType.TreasureTasks2,
  ActivityType.TreasureTasks3,
  // The draws of the goddess, and of the mini client
  ActivityType.Nyuwa,
  ActivityType.NyuwaCross,
  ActivityType.NyuwaReady,
  ActivityType.NyuwaPack,
  ActivityType.NyuwaLogin,
  ActivityType.ExclusiveLottery,
  // The wealth god's, and the race in the chaos camp
  ActivityType.WealthExchange,
  ActivityType.WealthGroupBuy,
  ActivityType.WealthDayCharge,
  ActivityType.WealthCrossRank,
  ActivityType.WealthGodDraw,
  ActivityType.WealthLogin,
  ActivityType.WealthGift,
  ActivityType.WealthGiftRank,
  ActivityType.ChaosCampRank,
  // The south relic, the secret area, picking stars and the dragon's wish
  ActivityType.SouthRelic,
  ActivityType.SouthRelic2,
  ActivityType.SouthShop,
  ActivityType.SouthOption,
  ActivityType.SouthTasks,
  ActivityType.SouthPack,
  ActivityType.SouthPack2,
  ActivityType.SouthCharge,
  ActivityType.SouthGuildTasks,
  ActivityType.SouthGuildRank,
  ActivityType.SecretArea,
  ActivityType.SecretTasks,
  ActivityType.SecretPack,
  ActivityType.SecretShop,
  ActivityType.SecretLogin,
  ActivityType.SecretGuildTasks,
  ActivityType.SecretRank,
  ActivityType.SecretGuildRank,
  ActivityType.PickStar,
  ActivityType.PickStarRank,
  ActivityType.PickStarGuildRank,
  ActivityType.PickStarTasks,
  ActivityType.PickStarPack,
  ActivityType.PickStarShop,
  ActivityType.PickStarGuildTasks,
  ActivityType.PickStarLogin,
  ActivityType.DragonWish,
  ActivityType.DragonWishTasks,
  ActivityType.DragonWishGuildTasks,
  ActivityType.DragonWishShop,
  ActivityType.DragonWishPack,
  ActivityType.DragonWishRank,
  ActivityType.DragonWishGuildRank,
  ActivityType.DragonWishLogin,
  // The new climbing stairs
  ActivityType.NewClimbStairs,
  // What the page of the guild's mascot leads to
  ActivityType.MascotGrades,
  ActivityType.MascotRank,
  ActivityType.MascotPersonRank,
  ActivityType.MascotBattle,
];

/** The families of activity types that are treated alike. A new type joins a family by being listed here. */
export const activityTraits = {
  /** Tiers consume goods, so their states follow from the bag. */
  collection: [ActivityType.Exchange, ActivityType.Exchange2, ActivityType.WealthExchange],
  /** A claim may ask for a VIP grade, the condition's `p1`. */
  loginGift: [
    ActivityType.LoginGift,
    ActivityType.NyuwaLogin,
    ActivityType.SkyGodLogin,
    ActivityType.WealthLogin,
    10169,
  ],
  /**
   * Tiers are bought, then taken. The price is the condition's `value`: premium currency where the record has a `p2`,
   * else yuan.
   */
  forSale: [
    ActivityType.FavourPack,
    ActivityType.DirectBuyGift,
    ActivityType.PushedPack,
    ActivityType.SpecialOffer,
    ActivityType.CultivationPack,
    ActivityType.CombinedPack,
    ActivityType.ThemeGift,
    ActivityType.SecretPack,
    ActivityType.SouthPack,
    ActivityType.SouthPack2,
    ActivityType.SoaringGift,
    ActivityType.SoaringOffer,
    ActivityType.DragonWishPack,
    ActivityType.PickStarPack,
    ActivityType.NyuwaPack,
    ActivityType.ChaosPack,
    ActivityType.SkyGodPacks,
  ],
  /** A claim takes so many goods (`p3`) of a kind (`p1`), and any number can be had at once. */
  priced: [ActivityType.DiscountShop],
  /** Hidden while the platform does not allow paying. */
  recharge: [
    ActivityType.TotalCharge,
    ActivityType.DayCharge,
    ActivityType.Rebate,
    ActivityType.SouthCharge,
    ActivityType.FavourPack,
    ActivityType.DirectBuyGift,
    ActivityType.WealthDayCharge,
    ActivityType.ThemeCharge,
    ActivityType.ThemeLottery,
    ActivityType.SoaringCharge,
    ActivityType.HolidayDraw,
    ActivityType.GuildPurchase,
    ActivityType.OneYuanGift,
    ActivityType.DirectCash,
    ActivityType.ChargeLottery,
    ActivityType.TieredCharge,
    ActivityType.PushedPack,
    ActivityType.HarmonyDrawCharge,
    ActivityType.GodsDrawCharge,
  ],
  /** Tiers ask for seconds spent online. */
  online: [ActivityType.OnlineBag, ActivityType.ThemeOnlinePack, ActivityType.SuperDiscount],
  /** Tiers can be claimed between two seconds of each day, the condition's `p1` and `p2`. */
  dayWindow: [ActivityType.LoginWindow],
  /** The first tier is offered on the banner. */
  onlineBanner: [ActivityType.SuperDiscount],
  /** The record's `p1` is the number of the theme week. */
  themeWeek: THEME_WEEK,
  /** They have screens, pop-ups or hubs of their own, and so no tab in the frame of their entry group. */
  apart: OWN_SCREENS,
} satisfies Record<string, readonly number[]>;

export type ActivityTrait = keyof typeof activityTraits;

export function hasTrait(type: number, trait: ActivityTrait): boolean {
  return activityTraits[trait].some((member) => member === type);
}
