/*
 * Shows the mascot packs as a list of tiers with a link to the mascot's page below. The list and
 * the heading both go through tiersOf, so a pack that is not listed cannot bring up the heading
 * either.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { isClaimedOut } from "@/activity/model/rules";
import { isListed } from "@/activity/purchase/isListed";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { StringUtil } from "@/core/utils/StringUtil";
import { linkButton } from "@/widgets/theme";
import { FOR_MONEY } from "../rules";
import { FamilyMascotPackItem } from "./FamilyMascotPackItem";

const SOLD_OUT = 100;
const FOR_SALE = 10;

/** First what waits to be taken, then what can be bought, then what is sold out. */
function orderOf(tier: FunnyBagVo): number {
  const isWaiting = tier.status === TierStatus.Claimable;
  // The lowest number comes first. With a sort of 3, a waiting pack gets 3, one for sale 13 and a
  // sold-out one that is not waiting 113. The groups stay apart only while the sorts differ by
  // less than 10: a waiting pack with sort 12 would come after one for sale with sort 1.
  return (isClaimedOut(tier) ? SOLD_OUT : 0) + (isWaiting ? 0 : FOR_SALE) + tier.sort;
}

function yuanOf(tier: FunnyBagVo): number {
  const { value, p1: price = 0 } = tier.getConditionInfo() ?? {};
  // A jade pack counts as costing no money, whatever its p1 holds.
  return value === FOR_MONEY ? price : 0;
}

export class FamilyMascotPackView extends FunnyBagView {
  constructor() {
    super("FamilyMascotPackView", FamilyMascotPackItem);
  }

  protected override initEvent(): void {
    super.initEvent();
    const linkBtn = this.parts.root.addChild(linkButton("fm_7", { alignSelf: "center" }));
    this.onTap(linkBtn, () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.Mascot));
  }

  /** The mascot's grade is told only where some pack asks for it. */
  protected override headingOf(activity: FunnyVo): string {
    const asksForGrade = this.tiersOf(activity).some((tier) => (tier.getConditionInfo()?.p3 ?? 0) > 0);
    return asksForGrade ? StringUtil.getString(activity.p4, App.fm.shownGrade()) : "";
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.filter((tier) => isListed(tier, yuanOf(tier))).toSorted((a, b) => orderOf(a) - orderOf(b));
  }
}
