/*
 * Supplies the activity kinds that several activity types share: gifts for login days, exchanges,
 * rewards for time online, tiers for sale and plain goals. A kind can say how far a tier is, what
 * a request for it does, what is reported and what is still owed for it. Buying and taking are two
 * steps for the tiers for sale: `receive` hands a buy request to `sell` with `paidTier`, whose
 * `grant` notes the purchase in the run's state, and a later request claims it. The exported
 * feature assigns kinds to types, partly by trait; a later entry replaces an earlier one for the
 * same type.
 */
import { defineServerFeature, ensure, type Player, secondOfDay, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { type ActivityTrait, activityTraits } from "@/activity/model/activityTraits";
import { TierOp } from "@/activity/model/protocol";
import { isInWindow, setsHeld } from "@/activity/model/rules";
import { Currency } from "@/core/goods/currencies";
import { multiplyGoods, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { charge, countOf } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf } from "../core/player/profile";
import { charged, type Product, sell } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import type { ActivityRun, Tier } from "./ActivityRun";
import { countActivity, findTier, sendActivityChanges } from "./activities";
import { onlineSecondsToday } from "./onlineTime";
import { soldFor } from "./soldFor";
import { keepBest, nothing, purchases, unclaimed, unclaimedBy } from "./unclaimed";

/** For gifts that ask for a VIP grade: nobody is owed them who didn't come for them. */
const NEVER = -1;

/** Counts the days on which the player came, for whoever has the VIP grade that a gift may ask for, its condition's `p1`. */
const loginGifts: ActivityKind = {
  // A gift for grade 3 stands at 0 for a player of grade 2, however many days they came. On
  // reaching grade 3 all their login days count at once, as the days themselves are kept apart
  // from the grade.
  progress: ({ player, state }, { condition }) => (profileOf(player).svip >= condition.p1 ? state.loginDays : 0),
  report: (run) => ({ p2: run.state.loginDays }),
  untaken: unclaimedBy(({ conditionList: [condition] }, { loginDays }) => (condition?.p1 ? NEVER : loginDays)),
};

const exchange: ActivityKind = {
  // The condition's `p7` lists the goods that one exchange costs, and progress is the number of
  // such sets in the inventory.
  progress: ({ player }, { condition }) => setsHeld(parseGoodsList(condition.p7), (tid) => countOf(player, tid)),
  receive(run, tier, { count }) {
    // The claim comes before the charge, so if it throws, no goods are taken. Three exchanges at 5
    // pieces each then cost 15.
    run.claim(tier, count);
    charge(run.player, multiplyGoods(parseGoodsList(tier.condition.p7), count), GoodsReason.Purchase);
  },
  untaken: nothing,
};

const onlineRewards: ActivityKind = {
  // Asking for progress also stores it. The seconds start anew each day, so a target that was
  // reached has to be kept in the state. With a target of 600, nothing is stored at 599 seconds,
  // while at 650 the 600 is kept and 650 returned.
  progress(run, { totalFinish }) {
    const seconds = onlineSecondsToday(run.player);
    // Not each second, as all that changes is stored.
    if (seconds >= totalFinish) keepBest(run, totalFinish);
    return seconds;
  },
  report: ({ player }) => ({ onlineSeconds: onlineSecondsToday(player) }),
  untaken: unclaimed,
};

/**
 * These tiers are paid for in goods: `p1` is their id and `p3` how many are needed.
 */
const pricedTiers = soldFor(({ condition: { p1, p3 } }) => ({ tid: p1, count: p3 }));

const loginWindows: ActivityKind = {
  // Progress is 1 inside the condition's window of the day and 0 outside it, so a missed window
  // can't be made up for later.
  progress: ({ player: { now } }, { condition }) => Number(isInWindow(condition, secondOfDay(now))),
  untaken: nothing,
};

/**
 * Without a `p2` the activity sells for money, and with one for points.
 */
const isForMoney = (run: ActivityRun) => !run.activity.p2;
/**
 * A tier that was never bought has no entry, which counts as 0.
 */
const purchasesOf = (run: ActivityRun, tier: Tier) => run.state.purchases[tier.id] ?? 0;

/** A tier that is bought for money, and then waits to be taken. */
export const paidTier = {
  name: "activity tier",
  check(player: Player, tierId: number) {
    const { run, tier } = findTier(player, tierId);
    if (!run.isProcessing || !run.isOffered(tier)) refuseWithTip("pack_locked");
    // Compares purchases, not claims, so a tier that was bought but not yet taken already uses up
    // one of its `totalGet`.
    if (purchasesOf(run, tier) >= tier.totalGet) refuseWithTip("pack_sold_out");
  },
  grant(player: Player, tierId: number) {
    // Only the id of the tier is passed on, so the run and its state are looked up anew when the
    // purchase is granted.
    const { run, tier } = findTier(player, tierId);
    // Points are taken here, since `receive` puts such a tier up at 0 yuan. A value of 60 thus
    // means 60 yuan or 60 points, never both.
    if (!isForMoney(run)) charge(player, [{ tid: Currency.point, count: tier.condition.value }], GoodsReason.Purchase);
    run.state.purchases[tierId] = purchasesOf(run, tier) + 1;
    // Other tiers may wait for so many purchases.
    run.state.actData.p1++;
    player.beforeCommit(sendActivityChanges);
  },
} satisfies Product;

/** What costs nothing need only be taken. */
export const tiersForSale: ActivityKind = {
  // What is left to take: 3 bought and 1 taken leave 2. A tier without a price counts its whole
  // `totalGet` as bought.
  progress: (run, tier) => (tier.condition.value ? purchasesOf(run, tier) : tier.totalGet) - tier.haveGet,
  receive(run, tier, { count, extra }) {
    const yuan = isForMoney(run) ? tier.condition.value : 0;
    // Holds for buying and for taking alike, as `grant` adds a single purchase and the claim below
    // passes no count.
    ensure(count === 1, "sold one at a time");
    if (typeof extra === "object" && extra.op === TierOp.Buy) sell(run.player, paidTier, tier.id, yuan);
    else run.claim(tier);
  },
  untaken: purchases,
};

/**
 * With an empty `bagList` there is no first id, and no tier passes for the gift.
 */
const isOnlineGift = ({ activity }: ActivityRun, { id }: Tier) => activity.bagList[0]?.id === id;

/** The first tier is a gift for time online, and the others are for sale. */
const superDiscount: ActivityKind = {
  // Hands each tier to the kind it belongs to. The fallback is needed because `progress` is
  // optional in an `ActivityKind`.
  progress: (run, tier) => (isOnlineGift(run, tier) ? onlineRewards : tiersForSale).progress?.(run, tier) ?? 0,
  receive(run, tier, request) {
    if (isOnlineGift(run, tier)) run.claim(tier);
    else tiersForSale.receive?.(run, tier, request);
  },
  report: onlineRewards.report,
  // `unclaimed` gets a copy of the activity that holds the first tier alone, which leaves the
  // tiers for sale to `purchases`.
  untaken: (activity, state, player) => [
    ...unclaimed({ ...activity, bagList: activity.bagList.slice(0, 1) }, state, player),
    ...purchases(activity, state, player),
  ],
};

/** Their tiers ask for an amount paid. */
const PAID_GOALS = [
  ActivityType.TotalCharge,
  ActivityType.DayCharge,
  ActivityType.Rebate,
  ActivityType.WealthDayCharge,
];

/** Counted by their own features, and claimed once `actData.p1` reaches the target. */
const GOALS = [
  ActivityType.ThemeCharge,
  ActivityType.ThemeCarnival,
  ActivityType.HolidayStages,
  ActivityType.HolidayGift,
  ActivityType.SoaringCharge,
  ActivityType.SoaringSteps,
  ActivityType.SoaringFeedback,
  ActivityType.MoonTreasure,
  ActivityType.HarmonyDrawTreasure,
  ActivityType.GodsDrawTreasure,
];

/**
 * Gives the same kind to each type that has the trait, as an object to be spread into
 * `activityKinds`.
 */
const forTrait = (trait: ActivityTrait, kind: ActivityKind) =>
  Object.fromEntries(activityTraits[trait].map((type) => [type, kind]));

export default defineServerFeature({
  activityKinds: {
    ...forTrait("collection", exchange),
    ...forTrait("online", onlineRewards),
    [ActivityType.SuperDiscount]: superDiscount,
    ...forTrait("loginGift", loginGifts),
    [ActivityType.LoginWindow]: loginWindows,
    [ActivityType.SummonDays]: { untaken: nothing },
    ...forTrait("forSale", tiersForSale),
    ...forTrait("priced", pricedTiers),
    ...Object.fromEntries([...PAID_GOALS, ...GOALS].map((type) => [type, { untaken: unclaimed }])),
  },
  products: [paidTier],
  listeners: [
    when(charged, (player, yuan) => {
      // One payment counts in full towards each of these types, and isn't split among them.
      for (const type of PAID_GOALS) countActivity(player, type, yuan);
    }),
  ],
});
