/*
 * Shows what was earned during the time away together with an hourly forecast, and passes control
 * on when the pop-up ends. The hourly lines are built once from the current world output, while
 * the income list and the button texts follow the state in `App.raid`. The closing step tells the
 * rest of the game whether a further pop-up may open. It reads `App.world.isOfflineJump`, which
 * the privilege button sets before it leaves.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { type DisplayObject, type PartsOf, row } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, spacing } from "@/widgets/theme";
import { outputFormulas } from "../../world/rules";
import { ANY_EQUIPMENT } from "../protocol";
import { OpType } from "../RaidManager";
import { IncomePop } from "./IncomePop";
import { offLineRewardPopSkin } from "./incomePops.skin";

/** The income of the time away, with what each further hour brings. */
export class OffLineRewardPop extends IncomePop<PartsOf<typeof offLineRewardPopSkin>> {
  constructor() {
    super("OffLineRewardPop", offLineRewardPopSkin);
  }

  protected override initData(): void {
    super.initData();
    this.showOnehourReward();
    this.parts.privilegeBtn.visible = App.world.risesWithNobility;
    this.onTap(this.parts.privilegeBtn, () => {
      // Must be set before `dispose`, so that `announceClosing` finds the flag and holds back
      // `OPEN_NEXT_POP` while `openVip` takes the player elsewhere.
      App.world.isOfflineJump = true;
      this.dispose();
      SwitchHelps.openVip();
    });
    this.own(announceClosing);
  }

  protected override openEffectComplete(): void {
    App.guide.execute(GuideView.OfflineRewardPop, 1, this.parts.autoBtn);
  }

  protected updateReward(income: GoodsAmount[]): void {
    this.parts.rewardList.goods = income;
    this.parts.rewardList.visible = income.length > 0;
    this.parts.sweepGroup.visible = !App.raid.isCanGet;
  }

  protected override updateBtnStatus(): void {
    super.updateBtnStatus();
    const { sweepTxt, autoBtn, costTxt } = this.parts;
    const { opType, offliner } = App.raid;
    const isExhausted = opType === OpType.Exhausted;
    // Waiting chests come before an exhausted offer: with 3 chests and `Exhausted` the text still
    // tells of the 3 chests, though the cost text and the button are hidden below.
    if (offliner.box > 0) sweepTxt.text = Language.getString("offline_chests_wait", offliner.box);
    else sweepTxt.text = Language.getString(isExhausted ? "offline22" : "offline_sweep");
    costTxt.visible = !isExhausted;
    if (isExhausted) autoBtn.visible = false;
  }

  /**
   * Appends to `hourGroup` without emptying it, so it may run only once for each pop-up.
   */
  private showOnehourReward(): void {
    const { rates } = App.world;
    const { exp, zq, gold, aura } = App.world.outputOf(App.playerVo.sections);
    const lines = [
      hourLine(Currency.gp, exp, rates.exp),
      hourLine(Currency.fairyism, zq, rates.zq),
      hourLine(Currency.gold, gold, rates.gold),
      hourLine(ANY_EQUIPMENT, outputFormulas.perHourOutputEquip()),
    ];
    if (aura > 0) lines.push(hourLine(Currency.lingqi, aura, rates.aura));
    for (const line of lines) this.parts.hourGroup.addChild(line);
  }
}

function hourLine(goodsTid: number, amount: number, rate = 0): DisplayObject {
  const written = StringUtil.formatNumber_4(amount);
  // The rate is in per mille and is cut to whole percent: 155 is written as 15, and 9 comes to 0,
  // which leaves the plain amount. The equipment line passes no rate and so takes that plain form
  // too.
  const percent = Math.trunc(rate / PER_MILLE_IN_PERCENT);
  const richText = percent > 0 ? Language.getString("offline21", written, percent) : written;
  return row({ gap: spacing.sm, width: 200 }, smallIcon({ goodsTid }), bodyText({ richText, flex: 1 }));
}

/**
 * Clears the jump flag after reading it, so that one jump silences only one `OPEN_NEXT_POP`.
 */
function announceClosing(): void {
  DispatcherManager.dispatch(GEvent.CLOSE_BASEFRAME);
  if (App.world.isOfflineJump) App.world.isOfflineJump = false;
  else DispatcherManager.dispatch(GEvent.OPEN_NEXT_POP);
}
