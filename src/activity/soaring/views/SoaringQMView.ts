/*
 * Shows offers that unlock on a counter shared by the server, and lets the player buy or claim
 * them. `goalOf` joins an offer's condition with the counters of the race and of the gift
 * activity, and a row uses the result both to draw itself and to accept a tap. The view around the
 * rows adds the totals and a button that leads to the race.
 */
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import { colors, cssColor, smallPrimaryButton } from "@/widgets/theme";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { goalCounter, priceOf } from "../rules";

const { formatNumber_4 } = StringUtil;

/** How far the goal of an offer has come, and whether that opens it. */
function goalOf(tier: FunnyBagVo) {
  const { p3: kind = 0, p4: goal = 0 } = tier.getConditionInfo() ?? {};
  const gifts = App.funny.getExistFunnyVoByType(ActivityType.SoaringGift);
  const counter = goalCounter(kind, App.funny.getSoaringVo()?.actData, gifts?.actData);
  // `counter` falls back to 0 for display, but `isReached` tests the raw value first. Without a
  // race, an offer with a goal of 0 thus shows 0 and still stays closed.
  return { kind, goal, counter: counter ?? 0, isReached: counter !== undefined && counter >= goal };
}

/** An offer that all players open together. */
class SoaringQMItem extends BasePackOrShopItem<FunnyBagVo> {
  private readonly guard = new TapGuard();

  protected override updateView(tier: FunnyBagVo): void {
    const { titleLab, vipLab, limitLab, rewardGroup, buyBtn } = this.parts;
    const { kind, goal, counter, isReached } = goalOf(tier);
    const color = cssColor(isReached ? colors.gain : colors.warning);
    const target = formatNumber_4(goal);
    titleLab.richText = Language.getString(`soaring09_${kind}`, target, color, formatNumber_4(counter), target);
    const price = priceOf(tier);
    vipLab.text = "";
    limitLab.text = "";
    rewardGroup.items = tier.rewardGoodsList;
    // A price above 0 is shown in points; at 0 the button carries a claim label without an icon
    // instead.
    if (price > 0) buyBtn.price = { tid: Currency.point, count: price };
    else buyBtn.set({ smallIcon: "", label: Language.getString("104") });
    buyBtn.set({ visible: !isClaimedOut(tier), enabled: isReached });
    showRedPoint(buyBtn, isReached && price === 0);
    this.showDone(isClaimedOut(tier), price === 0);
  }

  protected override __buyHandler(): void {
    const { data: tier } = this;
    // The goal is worked out afresh on each tap, because the counters may have moved since the row
    // was drawn.
    if (!tier || !goalOf(tier).isReached) return;
    // With a price of 300 and 120 points held, 180 are missing and the alert asks for those. The
    // guard is consulted only when nothing is missing, so a tap that ends in the alert does not
    // use it up.
    const missing = priceOf(tier) - App.goods.getCountByTId(Currency.point);
    if (missing > 0) OutputAlert.show(Currency.point, missing);
    else if (this.guard.accept()) FunnyMsgProxy.sendReceiveReward(tier.id);
  }
}

/** Offers that wait for what the whole server has done in the race. */
export class SoaringQMView extends FunnyBagView {
  private readonly goBtn = smallPrimaryButton("soaring04", { name: "goBtn" });

  constructor() {
    super("SoaringQMView", SoaringQMItem);
  }

  protected override initView(): void {
    this.onTap(this.parts.timeRow.addChild(this.goBtn), () => App.soaring.follow());
  }

  protected override updateView(activity: FunnyVo): void {
    super.updateView(activity);
    this.goBtn.visible = activity.isProcessing;
  }

  protected override headingOf(): string {
    const total = App.funny.getSoaringVo()?.actData.p1;
    return Language.getString("soaring_totals", formatNumber_4(total), formatNumber_4(App.soaring.ownScore));
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    // `toSorted` returns a new array, so the activity's own `bagList` keeps its order.
    return bagList.toSorted(App.funny.bagListSortFunc1);
  }
}
