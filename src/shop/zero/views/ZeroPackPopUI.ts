/*
 * Shows one series of packs and takes the player from each to the next. `preData` picks the series
 * and the starting pack from `App.zerop`, and each `ZERO_PACK` event redraws the view from that
 * same manager. What is drawn and what a tap does both hang on whether a pack is bought, whether
 * it is next in its series, and whether the player has the grade and the points for it.
 */
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, FILL } from "@/engine";
import { priceInGoods } from "@/shop/packs/rules";
import { CompanionGreeting } from "@/shop/showcase/CompanionGreeting";
import type { OfferTexts } from "@/shop/showcase/OfferPop";
import { growthRowOf } from "@/shop/showcase/OfferStage";
import { PackPop } from "@/shop/showcase/PackPop";
import { seekGrade } from "@/shop/vip/seekGrade";
import { AvatarRotateEffView } from "@/widgets/effects/AvatarRotateEffView";
import { ZERO_PACKS_SEEN } from "../rules";

const isNext = ({ sontype, p1 }: GiftPackTemp): boolean => p1 === App.zerop.getSortBySonType(sontype);

/** Why a pack cannot be bought yet. */
function obstacleTo(pack: GiftPackTemp): string {
  const { tid, type1, value1 = 0 } = pack;
  if (App.zerop.getPackStatus(tid)) return "";
  if (!isNext(pack)) return Language.getString("zeropack_order");
  // Only a `SuperVip` condition is explained here; a pack with another condition type gets no
  // text.
  const isTooLow = type1 === ConditionType.SuperVip && App.vip.svipGrade < value1;
  return isTooLow ? Language.getString("shop32", StringUtil.getVipStr(value1)) : "";
}

/** It keeps within the picture. */
const RING = { ...CENTER, scaleX: 0.9, scaleY: 0.9 } as const;

/** A series of packs that cost nothing in the end. It opens on the next one to buy. */
export class ZeroPackPopUI extends PackPop {
  private readonly greeting = new CompanionGreeting().set(FILL);

  constructor() {
    super("ZeroPackPopUI", { titleKey: "zeropack_title", backdrop: "offer_zero_jpg" });
  }

  /**
   * The default index counts from 0 and series from 1, hence the added 1.
   */
  override preData(series = App.zerop.getDefaultIndex() + 1): void {
    this.offers = App.zerop.getSeries(series);
    // Places count from 1 and `index` from 0: with the first of three packs bought, the place is 2
    // and the index 1. With all three bought it is 2, the last pack.
    this.index = App.zerop.getSortBySonType(series) - 1;
  }

  protected override initView(): void {
    const { stageGroup } = this.parts;
    stageGroup.addChild(this.greeting);
    if (App.gamesetting.isHigher(DisplayQuality.High)) stageGroup.addChildAt(new AvatarRotateEffView().set(RING), 1);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.ZERO_PACK], this.updateView);
    this.addGevent(GEvent.OUTPUT_CLOSE, this.dispose);
    this.parts.timeTxt.textKey = "zeropack_refund";
  }

  protected override initData(): void {
    super.initData();
    App.funny.setClickFlag(ZERO_PACKS_SEEN);
    // This must follow the flag: the bar button's dot listens for this event and then reads
    // `isClick`.
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
  }

  protected override presented(goods: GoodsInfo | undefined): void {
    super.presented(goods);
    this.greeting.show(growthRowOf(goods));
  }

  protected override describe(pack: GiftPackTemp): OfferTexts {
    const { tid } = pack;
    // Only a bought pack whose time lies ahead gets a countdown.
    const endSecond = App.zerop.isPending(tid) ? App.zerop.getBuyTimeById(tid) : undefined;
    // The base texts are spread first, so that these three fields replace theirs.
    return { ...super.describe(pack), rebate: undefined, endSecond, limit: obstacleTo(pack) };
  }

  protected override showAction(pack: GiftPackTemp): void {
    super.showAction(pack);
    const isBought = App.zerop.getPackStatus(pack.tid) === 1;
    this.parts.itemList.set({ claimed: isBought, ticked: isBought });
    // A pack that asks for a higher grade leads to where that can be had.
    this.parts.buyBtn.enabled = isNext(pack);
  }

  protected override act(pack: GiftPackTemp): void {
    const price = priceInGoods(pack);
    // A shortage is looked for only when the price is in points. With any other price, or none,
    // this is false and the base class takes the tap.
    const lacksPoints = price?.tid === Currency.point && !App.goods.checkCostEnough(price.tid, price.count);
    const hasGrade = isGPackCanShowByTemp(pack);
    if (hasGrade && !lacksPoints) {
      super.act(pack);
      return;
    }
    // The grade comes first: a player who lacks both grade and points is led to the grade, not to
    // the recharge.
    if (hasGrade) SwitchHelps.openRecharge();
    else seekGrade();
    this.dispose();
  }
}
