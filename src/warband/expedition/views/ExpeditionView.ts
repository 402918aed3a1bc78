/*
 * Shows the current chapter's road one page at a time and offers the one action that fits: draw
 * rewards, challenge the next layer, or sweep it. Actions send requests or open other screens and
 * change nothing here; `BATTLE_TEAM_EXPED_INFO` then leads to `turnPage`, which repaints the same
 * page or hides the change to another behind clouds. `page` remembers what is on show, and
 * `isTurning` holds back repaints and the main actions until the clouds are gone. Layer limits
 * come from `pageOf` and `drawableLayers`, so buttons, markers and red dots agree.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { COVER, column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { type EntryCheck, enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { BuyType } from "@/widgets/buy/buyTypes";
import { tellSoldOut } from "@/widgets/buy/tellSoldOut";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, glassPanel, heading, plusButton, primaryButton, spacing, stamp } from "@/widgets/theme";
import { MapCloudSwitchEffect } from "@/world/effects/MapCloudSwitchEffect";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { ExpeditionOp } from "../../model/protocol";
import { EXPEDITION_PASS } from "../protocol";
import { isLayerDue } from "../redPoints";
import { drawableLayers, expeditionTerms, layerRewards, layersOf, pageOf } from "../rules";
import { ExpeditionItem } from "./ExpeditionItem";
import { ExpeditionMopupPop } from "./ExpeditionMopupPop";

/** Where the layers of a page stand on the road, from the first. */
const PLACES = [
  [50, 376],
  [330, 350],
  [120, 214],
  [350, 188],
  [205, 46],
] as const;
/**
 * The wait between noticing a new page and starting the clouds; the old page stays as it was last
 * drawn.
 */
const PAGE_CHANGE_MS = 800;

/** Whether the season lets anybody go. */
const SEASON_CHECKS: readonly EntryCheck[] = [
  { holds: () => App.bt.isCanEnter(), tip: () => ["familyboss38"] },
  {
    // Zero means there is no start left to wait for. Any other value blocks entry and is shown in
    // the tip as a time.
    holds: () => App.bt.getStartTime() === 0,
    tip: () => ["bt306", DateUtil.formatDateBySec5_3(App.bt.getStartTime())],
  },
];

const viewSkin = skin("ExpeditionView", () => {
  const sceneryImg = image(COVER);
  const titleTxt = heading({ horizontalCenter: 0, top: 12 });
  // One marker for each of the five places, reused for every page, so `PLACES` must have as many
  // entries as a page has layers.
  const markers = PLACES.map(([x, y]) => new ExpeditionItem().set({ x, y }));
  const rewards = rewardStrip({ size: 66 });
  const countTxt = bodyText();
  const addBtn = plusButton();
  const challengeBtn = primaryButton("37");
  const sweepBtn = primaryButton("campaign15");
  const drawBtn = primaryButton("sevenAct4");
  const passedImg = stamp("band_expedition_passed");
  const counts = row({ gap: spacing.sm, justify: "center" }, countTxt, addBtn);
  const foot = glassPanel(
    { left: 14, right: 14, bottom: 14, gap: spacing.sm, align: "center" },
    bodyText("band_expedition_reward"),
    rewards,
    counts,
    column({ align: "center" }, challengeBtn, sweepBtn, drawBtn, passedImg),
  );
  const root = group(FILL, sceneryImg, titleTxt, ...markers, foot);
  return {
    root,
    parts: {
      sceneryImg,
      titleTxt,
      markers,
      rewards,
      counts,
      countTxt,
      addBtn,
      challengeBtn,
      sweepBtn,
      drawBtn,
      passedImg,
    },
  };
});

/** The road of a chapter, five layers at a time. What the band has passed, each member draws the rewards of. */
export class ExpeditionView extends BaseUI<PartsOf<typeof viewSkin>> {
  /**
   * The page on show as `pageNow` numbers it, not the page within the chapter.
   */
  private page = 0;
  /**
   * True from the moment a new page is noticed until the clouds have gone.
   */
  private isTurning = false;

  constructor() {
    super("ExpeditionView", viewSkin);
  }

  /** For a fight, and for leaving it out. */
  private readonly commonChecks: readonly EntryCheck[] = [
    usualChecks.reached,
    ...SEASON_CHECKS,
    { holds: () => (App.bt.expeditonInfo.ecc ?? 0) > 0, otherwise: () => this.__addCountHandler() },
  ];

  /**
   * Looked up at each use, so the view follows when the band moves on to another chapter. It is
   * undefined when no camp matches.
   */
  private get camp(): CampTemp | undefined {
    return App.campaign.getBattleTeamExpedCamp(App.bt.getExpedCurChapter());
  }

  protected override initEvent(): void {
    const { addBtn, challengeBtn, sweepBtn, drawBtn } = this.parts;
    this.onTap(addBtn, this.__addCountHandler);
    this.onTap(challengeBtn, this.__challengeHandler);
    this.onTap(sweepBtn, this.__mopupHandler);
    this.onTap(drawBtn, this.__drawHandler);
    this.refreshOn([GEvent.BATTLE_TEAM_EXPED_INFO], this.turnPage);
  }

  /**
   * Asks for fresh info but doesn't wait for it: the view is drawn from the record at hand. `page`
   * is set first, so that an answer for the same page just repaints and doesn't bring up the
   * clouds.
   */
  protected override initData(): void {
    BattleTeamMsgProxy.reqBTExpedition(ExpeditionOp.Refresh);
    this.page = this.pageNow();
    this.updateView();
  }

  /** Tells the pages of all chapters apart. */
  private pageNow(): number {
    const { camp } = this;
    // The chapter's part keeps page 1 of a new chapter from looking like page 1 of the old one.
    // With 12 layers each, chapter 2 page 3 gives 2 * 12 + 3 = 27, and chapter 3 page 1 gives 37.
    // Without a camp it is 0.
    return camp ? (camp.chapter ?? 0) * layersOf(camp) + pageOf(App.bt.expeditonInfo, layersOf(camp)).page : 0;
  }

  private turnPage(): void {
    // Info that comes during a turn is dropped here; `coverPage` makes up for it by calling this
    // again at the end.
    if (this.isTurning) return;
    if (this.page === this.pageNow()) {
      this.updateView();
      return;
    }
    this.isTurning = true;
    ClockManager.setTimeout(() => this.coverPage(), this, PAGE_CHANGE_MS);
  }

  private coverPage(): void {
    const clouds = this.addChild(new MapCloudSwitchEffect().set(FILL));
    // The page is swapped between the two halves of the effect. `pageNow` is read here, not when
    // the turn began, so changes during the wait are included.
    clouds.switchout(() => {
      this.page = this.pageNow();
      this.updateView();
      clouds.switchover(() => {
        clouds.dispose();
        // The flag must be cleared before `turnPage` runs, or that call would return at once and
        // info received during the turn would stay unseen.
        this.isTurning = false;
        this.turnPage();
      });
    });
  }

  private updateView(): void {
    const { camp, parts } = this;
    if (!camp) return;
    const { expeditonInfo: info } = App.bt;
    const { ecc = 0, ep = 0, damage, per } = info;
    const layers = layersOf(camp);
    const { first, last } = pageOf(info, layers);
    parts.sceneryImg.source = sceneryName(`band_expedition_${camp.chapter}`);
    parts.titleTxt.text = Language.getString("band_expedition_chapter", camp.chapter ?? 0, camp.name);
    for (const [index, marker] of parts.markers.entries()) {
      // On the last page of 12 layers `first` is 11 and `last` 12, so two markers show and three
      // are hidden.
      marker.visible = first + index <= last;
      if (marker.visible) marker.setInfo(first + index);
    }
    // The rewards of a single layer, as `layerRewards` multiplies by 1 unless told otherwise.
    parts.rewards.goods = layerRewards(camp);
    parts.countTxt.richText = Language.getString(
      "campaign115",
      ecc > 0 ? Color.C : Color.D,
      ecc,
      expeditionTerms().mostHeld,
    );
    const canDraw = drawableLayers(info, layers) > 0;
    // Needs both numbers: if either is missing or 0, the layer has to be fought.
    const canSweep = Boolean(damage && per);
    const isPassed = ep >= layers;
    parts.counts.visible = !isPassed;
    // Exactly one of the three buttons and the stamp shows. Drawing comes first, so a chapter with
    // all 12 layers passed and 10 drawn still offers its last rewards before the stamp appears.
    parts.drawBtn.visible = canDraw;
    parts.challengeBtn.visible = !canDraw && !isPassed && !canSweep;
    parts.sweepBtn.visible = !canDraw && !isPassed && canSweep;
    parts.passedImg.visible = !canDraw && isPassed;
    // One value serves both buttons, since a challenge and a sweep depend on the same next layer
    // and at most one of them is visible.
    const isDue = isLayerDue(camp);
    showRedPoint(parts.drawBtn, canDraw);
    showRedPoint(parts.challengeBtn, isDue);
    showRedPoint(parts.sweepBtn, isDue);
  }

  private __challengeHandler(): void {
    const { camp } = this;
    if (!camp || this.isTurning) return;
    const { ep = 0 } = App.bt.expeditonInfo;
    const layers = layersOf(camp);
    // The last two checks tell apart why no layer is open. At 12 passed of 12 the first fails: the
    // chapter is finished. At 5 passed with none drawn the second fails: the page's rewards have
    // to be drawn before layer 6.
    enterCamp(camp, {
      checks: [
        usualChecks.canSwitch,
        ...this.commonChecks,
        { holds: () => ep < layers, tip: () => ["bt111"] },
        { holds: () => ep < pageOf(App.bt.expeditonInfo, layers).last, tip: () => ["bt112"] },
      ],
      back: [UIConst.EXPEDITION],
    });
  }

  private __mopupHandler(): void {
    const { camp } = this;
    if (!camp || this.isTurning) return;
    enterCamp(camp, {
      checks: this.commonChecks,
      // The checks are those of a fight without `canSwitch` and the page limits, and the request
      // opens the popup in place of a fight. The layer is one past the last passed, read when the
      // request is made.
      request: () =>
        App.ui.popup(UIConst.EXPEDITION, ExpeditionMopupPop, null, camp, (App.bt.expeditonInfo.ep ?? 0) + 1),
    });
  }

  private __drawHandler(): void {
    const { camp } = this;
    if (!camp || this.isTurning) return;
    // Computed again at the tap, so rewards already drawn aren't claimed twice from an outdated
    // button. With 9 passed and none drawn it is 5, the whole first page; layers 6 to 9 wait for
    // theirs.
    const count = drawableLayers(App.bt.expeditonInfo, layersOf(camp));
    if (count > 0) BattleTeamMsgProxy.reqBTExpedition(ExpeditionOp.Claim, count);
  }

  /** A pass that is held comes before jade. */
  private __addCountHandler(): void {
    // At the cap nothing is offered, as neither a pass nor a purchase could add a challenge. Below
    // it, buying is the fallback for when `offerUse` returns a falsy result.
    const { ecc = 0 } = App.bt.expeditonInfo;
    if (ecc >= expeditionTerms().mostHeld) showTip("yunyou08");
    else if (!App.goods.offerUse(EXPEDITION_PASS)) this.buyCounts();
  }

  private buyCounts(): void {
    const { ecc = 0, ebc = 0 } = App.bt.expeditonInfo;
    const { mostHeld, mostBought, price } = expeditionTerms();
    // The tighter of two limits: what is left to buy and what still fits. With 3 of 5 bought and 9
    // of 10 held it is min(2, 1) = 1.
    const canBuy = Math.min(mostBought - ebc, mostHeld - ecc);
    const limits = { canBuy, allowed: canBuy, maximum: mostBought };
    // Also catches a negative result, which arises when more are held or bought than the
    // configured limits, for instance if these are missing and read as 0.
    if (canBuy <= 0) tellSoldOut(ecc);
    else
      void App.ui.showPopup("BuyNumberFrame", { type: BuyType.Expedition, price, goodsId: Currency.point, ...limits });
  }
}
