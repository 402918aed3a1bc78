/*
 * Runs the page where the player strikes a boss with firecrackers and claims rewards for the
 * kills. A tap sends a request, and the bar, the boss and the reward track change only when the
 * answer has reached App.newyear and its events come back. A blow makes the boss flinch and
 * redraws his life, while a changed kill count swaps him for the next. The view remembers the last
 * count it drew, to tell a kill from a plain refresh.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { rewardTrack, type TrackReward } from "@/widgets/kit/RewardTrack";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  bodyText,
  glassPanel,
  glow,
  pedestal,
  primaryButton,
  progressBar,
  smallButton,
  spacing,
  title,
} from "@/widgets/theme";
import { isStillOn } from "../isStillOn";
import { NewYearMsgProxy } from "../NewYearMsgProxy";
import { NEW_YEAR_BANNERS } from "../pictures";
import { HunterOp } from "../protocol";
import { HUNTER_EVENTS, isHuntWorthwhile } from "../redPoints";
import { BOSS_LIFE, giftRows, HuntGoods, killBar, NewYearGifts, needOf } from "../rules";
import { BossSwap } from "./BossSwap";
import { NewYearBossHunterItemPop } from "./NewYearBossHunterItemPop";

/**
 * Where the burst of a firecracker is placed, in the view's own coordinates.
 */
const HIT = { x: 270, y: 330 };
/**
 * Shorter than the 500 ms a beaten boss takes to shrink away, so the bar can run empty before the
 * next one's life is shown.
 */
const DRAIN_MS = 400;

const hunterSkin = skin("NewYearBossHunterView", () => {
  const banner = bannerView({ horizontalCenter: 0, top: 10, type: NEW_YEAR_BANNERS.hunter });
  const boss = new BossSwap().set({ horizontalCenter: 0, bottom: 62, width: 0, height: 0 });
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const hpBar = progressBar({
    tone: "red",
    trail: "gold",
    labelled: true,
    maximum: BOSS_LIFE,
    slideDuration: DRAIN_MS,
    width: 300,
    horizontalCenter: 0,
    top: 44,
  });
  const scene = group(
    { left: 0, right: 0, top: 170, height: 374 },
    glow({ horizontalCenter: 0, bottom: 0, width: 320, height: 320 }),
    pedestal({ horizontalCenter: 0, bottom: 20 }),
    boss,
    nameTxt,
    hpBar,
  );
  const boxBtn = smallButton("public107", { right: 14, top: 176 });
  const scoreLab = bodyText();
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const track = rewardTrack({ alignSelf: "center" });
  const crackerCount = heldCount({ goodsId: HuntGoods.firecracker });
  const mainBtn = primaryButton("newyear_hunt");
  const foot = column(
    { left: 14, right: 14, bottom: 14, gap: spacing.sm },
    glassPanel({ padding: [spacing.sm, spacing.md], gap: spacing.xs }, row(scoreLab, spacer(), timeLab), track),
    row({ justify: "center", gap: spacing.lg }, crackerCount, mainBtn),
  );
  return {
    root: group(FILL, banner, scene, boxBtn, foot),
    parts: { boss, boxBtn, nameTxt, hpBar, scoreLab, timeLab, track, mainBtn },
  };
});

/** One boss after another, each driven off with firecrackers. */
export class NewYearBossHunterView extends BaseUI<PartsOf<typeof hunterSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Undefined until the first drawing, so that opening the page with kills already made does not
   * play a swap.
   */
  private lastKill: number | undefined;

  constructor() {
    super("NewYearBossHunterView", hunterSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.mainBtn, this.__mainBtnHandler);
    // Merges the goods of all the kill rewards into one preview, whether claimed or not.
    this.onTap(this.parts.boxBtn, () => {
      const goods = giftRows(NewYearGifts.Kills).flatMap(({ preview }) => previewGoods(preview));
      void App.ui.showPopup("PreviewFrame", mergeGoods(goods));
    });
    this.addGevent(GEvent.NEW_YEAR_HUNTER_HP, this.struck);
    // NEW_YEAR is heard as well because it can bring a new end time for the countdown.
    this.refreshOn([GEvent.NEW_YEAR_HUNTER, GEvent.NEW_YEAR], this.updateView);
    bindRedPoint(this.parts.mainBtn, isHuntWorthwhile, HUNTER_EVENTS);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { nameTxt, scoreLab, timeLab, track } = this.parts;
    const kills = App.newyear.getHunterCount();
    // Must be worked out before lastKill is overwritten below. Opening at 5 kills gives false, a
    // later 6 gives true, and a claim that leaves the count at 6 gives false again.
    const isNext = this.lastKill !== undefined && this.lastKill !== kills;
    if (isNext) this.changeBoss();
    else this.showLife();
    this.lastKill = kills;
    // The boss on show is the one after those beaten: 5 kills, boss 6.
    nameTxt.text = Language.getString("newyear103", kills + 1);
    scoreLab.richText = Language.getString("newyear105", kills);
    timeLab.endSecond = App.newyear.getEndTime();
    const tiers = giftRows(NewYearGifts.Kills);
    const needs = tiers.map(needOf);
    // The track may ask for the fill at any count. With needs of 2, 8 and 14, a count of 8 gives
    // 15 + 6 / 12 * 85 = 57.5 per cent.
    track.show({ count: kills, percentOf: (count) => killBar(count, needs), rewards: tiers.map(rewardOf) });
  }

  /**
   * During a swap the flinch does nothing, but the life is still redrawn.
   */
  private struck(): void {
    this.parts.boss.flinch();
    this.showLife();
  }

  private showLife(): void {
    this.parts.hpBar.value = App.newyear.getHunterHp();
  }

  /** The last blow empties the bar. What the server tells is the life of the next boss already. */
  private changeBoss(): void {
    this.parts.hpBar.value = 0;
    // The new life waits for the middle of the swap, when the old boss is gone. It is read at that
    // moment, so a push that came meanwhile is included.
    this.parts.boss.swapTo(() => this.showLife());
  }

  private __mainBtnHandler(): void {
    // The order matters: a tap during a swap does not reach the guard, and the tip that the event
    // is over appears only for a tap the guard has accepted.
    if (this.parts.boss.busy || !this.guard.accept() || !isStillOn()) return;
    // Without a firecracker the player is shown the goods' OutputAlert and nothing is sent.
    if (App.goods.getCountByTId(HuntGoods.firecracker) < 1) {
      OutputAlert.show(HuntGoods.firecracker);
    } else if (isHuntWorthwhile()) {
      this.hunt();
    } else {
      // Crackers are held but the last reward has been reached, so the player has to confirm. With
      // a last tier of 14 this begins at 14 kills.
      Alert.show(Language.getString("newyear_hunt_done"), { confirm: () => this.hunt() });
    }
  }

  /**
   * The burst plays at once, without waiting for the server. The life and the kill count are left
   * to the push that answers.
   */
  private hunt(): void {
    NewYearMsgProxy.requestHunter(HunterOp.Hunt);
    this.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, HIT.x, HIT.y));
  }
}

function rewardOf(gift: GiftPackTemp, index: number): TrackReward {
  // The claimed state is read once, here, so a claim shows on the track only after updateView
  // builds the rewards anew.
  return {
    need: needOf(gift),
    goods: previewGoods(gift.preview),
    isClaimed: App.newyear.getHunterStatus(index + 1),
    // The server is given the row's id, while the claimed state above goes by the place in the
    // table.
    claim: () => NewYearMsgProxy.requestHunter(HunterOp.Claim, gift.tid),
    preview: () => void App.ui.popup(UIConst.NEW_YEAR_MAIN, NewYearBossHunterItemPop, null, gift),
  };
}
