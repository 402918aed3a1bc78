import { defineServerFeature } from "@sandbox/server/runtime";
import { currentWeapon, piecesOf, WHOLE_WEAPON, weaponOf, wholeWeapon } from "@/activity/evilWeapon/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityTemplate } from "@/activity/model/protocol";
import { isClaimedOut } from "@/activity/model/rules";
import { GoodsReason } from "@/core/goods/protocol";
import { charge, countOf } from "../core/goods/inventory";
import type { ActivityKind } from "./ActivityKind";
import type { RunState, Tier } from "./ActivityRun";
import { rewardsOf, wonOf } from "./unclaimed";

const isWhole = ({ condition }: Tier) => condition.p6 === WHOLE_WEAPON;

const tiersIn = ({ bagList }: ActivityTemplate, { claims }: RunState) =>
  bagList.map((tier) => ({ ...tier, haveGet: claims[tier.id] ?? 0 }));

/** A piece is lit by handing goods in (`p4` of the goods `p3`), and a weapon is won once all its pieces are. */
const evilWeapon: ActivityKind = {
  progress({ player, tiers }, tier) {
    const { p3: tid, p5: weapon } = tier.condition;
    if (weapon !== currentWeapon(tiers)) return 0;
    return isWhole(tier) ? Number(piecesOf(tiers, weapon).every(isClaimedOut)) : countOf(player, tid);
  },
  receive(run, tier) {
    const { p3: tid, p4: count } = tier.condition;
    run.claim(tier);
    if (!isWhole(tier)) charge(run.player, [{ tid, count }], GoodsReason.Use);
  },
  /** Goods that were never handed in are still the player's. */
  untaken(activity, state) {
    const tiers = tiersIn(activity, state);
    const weapon = currentWeapon(tiers);
    const whole = wholeWeapon(tiers, weapon);
    return whole && !isClaimedOut(whole) && piecesOf(tiers, weapon).every(isClaimedOut) ? rewardsOf([whole]) : [];
  },
  /** The lit pieces of the weapons that lack others. */
  carried(activity, state) {
    const tiers = tiersIn(activity, state);
    return wonOf(
      state,
      tiers.filter((tier) => !piecesOf(tiers, weaponOf(tier)).every(isClaimedOut)),
    );
  },
};

export default defineServerFeature({ activityKinds: { [ActivityType.EvilWeapon]: evilWeapon } });
