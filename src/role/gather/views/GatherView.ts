/*
 * Shows the suits a player collects one after another and lets the stages of the selected one be
 * claimed. The strip's selected index is the only record of the choice. A new selection and the
 * subscribed events both end in updateView, which reads everything anew from App.suit. A claim
 * merely sends a request and redraws nothing itself, so its result appears with the next event.
 * The previous draw is remembered in lastShown, so that a stage gained in between can be
 * celebrated.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { SCROLL_STEP, scrollWhileHeld } from "@/widgets/lists/scrollWhileHeld";
import { gatherChecks } from "../redPoints";
import { bonusesOf, PARTS, piecesForNext } from "../rules";
import { SuitMsgProxy } from "../SuitMsgProxy";
import type { SuitTemp } from "../SuitTempCate";
import { gatherSkin } from "./GatherView.skin";
import { SuitAlbumPop } from "./SuitAlbumPop";
import { SuitAttrPop } from "./SuitAttrPop";
import { getSuitAdvIcon } from "./suitArt";
import { BADGE_WIDTH } from "./suitBadges";

const SUPER_VIP_SUIT = 3;
const LINES_SHOWN = 2;
/** The strip scrolls until so many badges, counted from the selected one, are in sight. */
const BADGES_AHEAD = 2.8;
const LIT = 0xffffff;
const UNLIT = 0x4a565c;

/**
 * The number of claimed stages is also the index of the next bonus. With claimed = 1 the text
 * names the pieces from piecesForNext(1) and the first two attribute lines of bonus 1. Where the
 * bonuses end, the stage gives the goods p1 and their name is told instead.
 */
function nextStageText(suit: SuitTemp, claimed: number): string {
  const needed = piecesForNext(claimed);
  const bonus = bonusesOf(suit)[claimed];
  if (bonus !== undefined) {
    const lines = AttributeUtil.getAttrArrById(bonus).slice(0, LINES_SHOWN);
    return Language.getString("suitcollect", needed, lines.join("  "));
  }
  const { name } = new GoodsInfo(suit.p1);
  // An empty name is returned as it is, so that no sentence with a gap in it is shown.
  return name && Language.getString("suitcollect3", needed, Color.s4eff28, name);
}

/** The suits in the order of their collecting, the pieces of the selected one, and its next stage. */
export class GatherView extends BaseUI<PartsOf<typeof gatherSkin>> {
  private readonly claimGuard = new TapGuard();
  /**
   * Undefined until the first draw, so that opening the view celebrates nothing.
   */
  private lastShown: { tid: number; claimed: number } | undefined;

  constructor() {
    super("GatherView", gatherSkin);
  }

  /**
   * Undefined while nothing is selected, since index -1 finds no entry. Callers have to check for
   * that.
   */
  private get suit(): SuitTemp | undefined {
    const { items, selectedIndex } = this.parts.suitList;
    return items[selectedIndex]?.temp;
  }

  protected override initEvent(): void {
    const { suitList, strip, leftBtn, rightBtn, getBtn, attrBtn, albumBtn, vipLink } = this.parts;
    scrollWhileHeld(leftBtn, strip, -SCROLL_STEP, { hidesAtEnd: true });
    scrollWhileHeld(rightBtn, strip, SCROLL_STEP, { hidesAtEnd: true });
    // This event comes before the selection moves, so preventing it keeps the old suit. The
    // entry's own index is compared, not its position in the list: with the current suit at 2,
    // entries up to 2 may be chosen and 3 only brings the notice.
    suitList.on("changing", (event) => {
      if ((suitList.items[event.index]?.index ?? 0) <= App.suit.getCurrentGatherSuitIndex()) return;
      event.preventDefault();
      showTip("gather_locked");
    });
    suitList.on("change", this.suitSelected, this);
    this.onTap(getBtn, this.claim);
    this.onTap(attrBtn, () => App.ui.popup(null, SuitAttrPop));
    this.onTap(albumBtn, () => App.ui.popup(null, SuitAlbumPop));
    this.onTap(vipLink, () => SwitchHelps.openVip());
    this.refreshOn([GEvent.SUITINFO, GEvent.TOTAL_FIGHT_CHANGE], this.updateView);
    reportClosing(this, GuideView.Gather);
  }

  protected override initData(): void {
    const { suitList, strip } = this.parts;
    const { listed } = App.suit;
    const current = App.suit.getCurrentGatherSuitIndex();
    suitList.items = listed;
    // Selects the furthest suit that is not locked. This relies on the entries being listed by
    // rising index, and gives -1 if none qualifies.
    suitList.selectedIndex = listed.findLastIndex(({ index }) => index <= current);
    // Puts the right edge of the strip 2.8 badges past the left edge of the selected one. With
    // selection 5 that is 106 * 7.8 = 826.8, so a strip 600 wide scrolls to 226.8. For the first
    // badges the result would be negative and is held at 0.
    strip.scrollH = Math.max(0, BADGE_WIDTH * (suitList.selectedIndex + BADGES_AHEAD) - strip.width);
    this.suitSelected();
  }

  /**
   * The drawing comes first, so that the guide and the tween meet the new suit. Events call
   * updateView directly and therefore do not replay the tween.
   */
  private suitSelected(): void {
    this.updateView();
    App.guide.execute(GuideView.Gather, 1, this.parts.getBtn);
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(this.parts.showcase);
  }

  private updateView(): void {
    const { suit } = this;
    if (!suit) return;
    const { slots, aura, power, prize, hasGet, getGroup, getBtn, vipLink } = this.parts;
    const isComplete = App.suit.checkCollectByTid(suit.tid);
    const hasVipLine = App.vip.svipGrade >= 1 && suit.p8 === SUPER_VIP_SUIT;
    hasGet.visible = isComplete;
    getGroup.visible = !isComplete;
    prize.data = new GoodsInfo(suit.p1);
    aura.source = getSuitAdvIcon(suit.tid);
    this.showDress(suit);
    for (const slot of slots) slot.tempInfo = suit;
    // Counts the active attributes of all suits together, so the figure does not depend on the
    // selection.
    power.update(AttributeUtil.multiAttrAdd1(App.suit.getActiveAttrTids()).attrcap);
    vipLink.set({ visible: hasVipLine, richText: hasVipLine ? Language.getString("suitcollect4") : "" });
    showRedPoint(getBtn, gatherChecks.checkSuitRed());
    this.showProgress(suit);
  }

  /** The player in what the last stage gives. */
  private showDress({ p1 }: SuitTemp): void {
    // Goods without a template, or without a matching row, leave the figure as it was.
    const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(p1) ?? {};
    const dress = rowOf(masttype, sontype);
    if (dress) this.parts.figure.showCard(dress);
  }

  private showProgress(suit: SuitTemp): void {
    const { bar, targets, nextTxt, collectTxt, figure } = this.parts;
    const { tid, name } = suit;
    const claimed = App.suit.getActivitySuitCount(tid);
    const collected = App.suit.getCollectNum(tid);
    const color = collected === PARTS.length ? Color.s4eff28 : Color.sff2d2d;
    bar.value = claimed;
    // Star 0 stands for the first stage, so with two stages claimed stars 0 and 1 are lit.
    for (const [index, target] of targets.entries()) target.tint = index < claimed ? LIT : UNLIT;
    nextTxt.richText = nextStageText(suit, claimed);
    collectTxt.richText = Language.getString("suitcollect2", name, color, collected, PARTS.length);
    // Only a gain within the same suit counts. Switching from a suit with one claimed stage to
    // another with three is no gain, which is why the tid is compared too. The check has to run
    // before lastShown is overwritten below.
    if (this.lastShown?.tid === tid && claimed > this.lastShown.claimed) {
      goldFlash(figure);
      showTip("fashion3");
    }
    this.lastShown = { tid, claimed };
  }

  /**
   * A complete suit is answered first, as it has no next stage to count pieces for. The guard is
   * asked last, so that only taps that would send a request reach it. The request names the stage
   * by the pieces it needs, not by its number.
   */
  private claim(): void {
    if (!this.suit) return;
    const { tid } = this.suit;
    const needed = piecesForNext(App.suit.getActivitySuitCount(tid));
    if (App.suit.checkCollectByTid(tid)) showTip("suit0");
    else if (needed > App.suit.getCollectNum(tid)) showTip("mount15");
    else if (this.claimGuard.accept()) SuitMsgProxy.getSuit(tid, needed);
  }
}
