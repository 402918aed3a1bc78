/*
 * Runs the relic coin shop, where goods are bought level by level. The level comes from the
 * activity's p2, and updateView picks from bagList the goods and the great reward that belong to
 * it. Purchases fill the bar towards that reward, and a level that is sold out shows the row that
 * unlocks the next or fills the last again. Claiming and unlocking only send a request, so the new
 * state arrives with a later redraw.
 */
import { floorOffer, SelExChangeGoodsItem } from "@/activity/floorExchange/views/SelExChangeGoodsItem";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { list, type PartsOf, row, scroller, skin, spacer, tileList } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  bodyText,
  glassPanel,
  heading,
  ONE_LINE,
  page,
  progressBar,
  smallPrimaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { RelicGoods, RelicOp } from "../protocol";
import { SouthRelicMsgProxy } from "../SouthRelicMsgProxy";
import { goodsOfLevel, isGreat, isSoldOut, levelOf, purchasesIn, unlockPrice } from "../shopRules";
import { SouthRelicBigRewardItem } from "./SouthRelicBigRewardItem";

const shopSkin = skin("SouthRelicShopView", () => {
  const bigList = list({ renderer: SouthRelicBigRewardItem, horizontal: true, gap: spacing.md, alignSelf: "center" });
  const levelTxt = heading(ONE_LINE);
  const timeTxt = countdown("time_left", { endedKey: "public035" });
  const moneyLab = moneyView();
  const proBar = progressBar({ width: 300, maximum: 1 });
  const getBtn = smallPrimaryButton("104");
  const unlockTxt = bodyText({ flex: 1 });
  const costIcon = smallIcon({ goodsTid: Currency.point });
  const costTxt = valueText(ONE_LINE);
  const unlockBtn = smallPrimaryButton();
  const unlockGroup = row({ gap: spacing.sm }, unlockTxt, costIcon, costTxt, unlockBtn);
  const goodsList = tileList({ columns: 3, gap: spacing.sm, renderer: SelExChangeGoodsItem });
  return {
    root: page(
      { gap: spacing.sm },
      bigList,
      glassPanel(
        { gap: spacing.sm },
        row({ gap: spacing.sm }, levelTxt, spacer(), moneyLab),
        row({ gap: spacing.md }, proBar, spacer(), getBtn),
        unlockGroup,
        row(spacer(), timeTxt, spacer()),
      ),
      scroller({ flex: 1 }, goodsList),
    ),
    parts: {
      bigList,
      levelTxt,
      timeTxt,
      moneyLab,
      proBar,
      getBtn,
      unlockTxt,
      costTxt,
      unlockBtn,
      unlockGroup,
      goodsList,
    },
  };
});

/** The shop for relic coins. Each level that is bought out pays a great reward, and leads to the next for jade. */
export class SouthRelicShopView extends ActivityView<PartsOf<typeof shopSkin>> {
  /**
   * Shared by claiming and unlocking, so a tap accepted for one also counts against the other.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super("SouthRelicShopView", shopSkin);
  }

  protected override initEvent(): void {
    const { getBtn, unlockBtn } = this.parts;
    this.onTap(getBtn, this.claimGreat);
    // The button is disabled until the reward can be claimed. Listening to the refused tap as well
    // lets claimGreat answer it with the reason.
    this.addEnginEvent(getBtn, "refused", this.claimGreat);
    this.onTap(unlockBtn, this.unlock);
    this.refreshOn(HELD_COUNT_EVENTS, this.redraw);
  }

  protected updateView(activity: FunnyVo): void {
    const { bigList, levelTxt, timeTxt, moneyLab, proBar, getBtn, goodsList } = this.parts;
    const { bagList } = activity;
    const { level } = this;
    const great = this.greatOf(level);
    // A level without a great reward falls back to 1, which keeps the maximum of the bar above
    // zero.
    const needed = great?.totalFinish ?? 1;
    bigList.items = bagList.filter(isGreat);
    levelTxt.text = Language.getString("southrelic6", level);
    showTimeLeft(timeTxt, activity);
    moneyLab.follow(RelicGoods.coin);
    // The value is capped at the maximum: 25 purchases where 20 are needed show as 20 of 20.
    proBar.set({
      maximum: needed,
      value: Math.min(needed, purchasesIn(bagList, level)),
      labelFunction: (value) => Language.getString("southrelic_purchases", value, needed),
    });
    const isClaimable = great?.status === TierStatus.Claimable;
    // Hidden once the reward is claimed. Before that it stays in sight but disabled, also when the
    // level has no great reward, as its status is then undefined.
    getBtn.set({ visible: great?.status !== TierStatus.Claimed, enabled: isClaimable });
    showRedPoint(getBtn, isClaimable);
    // Only the great reward calls: the coins may be saved for what comes later.
    goodsList.items = goodsOfLevel(bagList, level).map((tier) => ({
      ...floorOffer(tier, RelicGoods.coin, true, () => OutputAlert.show(RelicGoods.coin)),
      calls: false,
    }));
    this.showUnlock(activity);
  }

  private get level(): number {
    // The level the player has reached, or 1 while the activity is not loaded.
    return App.funny.southRelicVo?.p2 ?? 1;
  }

  /** The last level is filled again instead. */
  private get isLast(): boolean {
    const { p1 = 0 } = App.funny.southRelicVo ?? {};
    // p1 is the highest level: with p1 at 5, level 4 still leads on and level 5 is the last.
    // Without the activity p1 counts as 0, so this is true.
    return this.level >= p1;
  }

  private greatOf(level: number): FunnyBagVo | undefined {
    // bagList holds the great rewards of all levels beside the ordinary goods, so both tests are
    // needed. The result is undefined before the activity has data.
    return this.funnyData?.bagList.find((tier) => isGreat(tier) && levelOf(tier) === level);
  }

  private showUnlock({ bagList, p3 }: FunnyVo): void {
    const { unlockGroup, unlockTxt, costTxt, unlockBtn } = this.parts;
    const { isLast, level } = this;
    // The row appears once nothing of the level is left to buy. Its texts are set even while it is
    // hidden, so they are right when it shows.
    unlockGroup.visible = isSoldOut(bagList, level);
    unlockTxt.text = Language.getString(isLast ? "southrelic38" : "southrelic37");
    unlockBtn.label = Language.getString(isLast ? "southrelic40" : "southrelic39");
    costTxt.text = String(unlockPrice(p3, level));
  }

  /**
   * Also runs for taps on the disabled button, so it checks everything itself: first that the
   * activity and the reward exist, then the status. The guard comes last, so a tap that ends in a
   * tip does not use it up.
   */
  private claimGreat(): void {
    const great = this.greatOf(this.level);
    if (!this.funnyData?.isExist || !great) showTip("public035");
    else if (great.status !== TierStatus.Claimable) showTip("southrelic8");
    else if (this.guard.accept()) SouthRelicMsgProxy.southRelicBoss(RelicOp.ClaimShop, null, great.id);
  }

  private unlock(): void {
    // The same calculation as the price on the label, so the player is asked for what is shown.
    const price = unlockPrice(this.funnyData?.p3 ?? 0, this.level);
    // Holding exactly the price is enough. With less, the recharge page opens and no request is
    // sent.
    if (App.goods.getCountByTId(Currency.point) < price) SwitchHelps.openRecharge();
    else if (this.guard.accept()) {
      SouthRelicMsgProxy.southRelicBoss(RelicOp.Unlock);
      // isLast is read here, before an answer can raise the level, so the tip fits the level just
      // paid for.
      showTip(this.isLast ? "southrelic42" : "southrelic41");
    }
  }
}
