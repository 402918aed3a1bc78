import { ActivityType } from "./ActivityType";

/** The families of activity types that are treated alike. A new type joins a family by being listed here. */
export const activityTraits = {
  /** Tiers consume goods, so their states follow from the bag. */
  collection: [ActivityType.Exchange, ActivityType.Exchange2],
  /** Hidden while the platform does not allow paying. */
  recharge: [
    ActivityType.TotalCharge,
    ActivityType.FavourPack,
    ActivityType.DirectBuyGift,
    ActivityType.WealthDayCharge,
    ActivityType.ThemeCharge,
    ActivityType.SoaringCharge,
    ActivityType.ChargeLottery,
    ActivityType.TieredCharge,
    ActivityType.PushedPack,
  ],
  /** Tiers ask for seconds spent online. */
  online: [ActivityType.OnlineBag, ActivityType.ThemeOnlinePack, ActivityType.SuperDiscount],
  /** The first tier is offered on the banner. */
  onlineBanner: [ActivityType.SuperDiscount],
  /** The record's `p1` is the number of the theme week. */
  themeWeek: [
    ActivityType.ThemeTreasure,
    ActivityType.ThemeCarnival,
    ActivityType.ThemeGift,
    ActivityType.ThemeRank,
    ActivityType.ThemeOnlinePack,
    ActivityType.ThemeTeamBuy,
    ActivityType.ThemeCharge,
    ActivityType.ThemeGuildTasks,
    ActivityType.ThemeGuildRank,
  ],
} satisfies Record<string, readonly number[]>;

export type ActivityTrait = keyof typeof activityTraits;

export function hasTrait(type: number, trait: ActivityTrait): boolean {
  return activityTraits[trait].some((member) => member === type);
}
