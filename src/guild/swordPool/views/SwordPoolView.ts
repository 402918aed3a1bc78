/*
 * Shows the pool page by page and lets members worship and the leader raise it. Turning a page
 * stores it in App.swordpool.curPage, asks the server for its swords and redraws. Taps on the two
 * main buttons send a request and change nothing here; the display follows when SWORD_POOL_UPDATE
 * or another event arrives. The drawing is done in updateView, which reads the model and the
 * shared rules afresh.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { NineFSDianItem } from "@/collection/nineSwords/views/NineFSDianItem";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { Button, CENTER, group, list, type PartsOf, row, skin, spacer } from "@/engine";
import { WorldEffect } from "@/pve/world/worldEffects";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  bodyText,
  footer,
  glassPanel,
  heading,
  helpButton,
  hint,
  page,
  primaryButton,
  progressBar,
  roundButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { SWORD_POOL_PAGE, SwordPoolRequest } from "../protocol";
import {
  canRaisePool,
  canWorship,
  getSwordPoolUpCost,
  getSwordPoolUpExp,
  isPoolReady,
  poolBonus,
  SWORDS_PER_PAGE,
  TOP_POOL_LEVEL,
  worshipExperience,
} from "../rules";
import { SwordPoolItem } from "./SwordPoolItem";

/**
 * One place for each sword of a page, so the length must match SWORDS_PER_PAGE. The swords are
 * paired with the places by index, and any beyond the last place would not be drawn.
 */
const PLACES: readonly [x: number, y: number][] = [
  [170, 196],
  [20, 306],
  [320, 326],
  [36, 66],
  [300, 88],
];
const STAGE_HEIGHT = 480;

/** An arrow that nudges towards the page to which it turns. */
const pageArrowSkin = (scaleX: 1 | -1) =>
  skin("SwordPoolArrow", () => {
    // A scaleX of -1 mirrors the same effect for the other side.
    const arrow = loopingEffect({ ...CENTER, scaleX });
    arrow.key = EffectData.UI_ARROW;
    return { root: group({ width: 64, height: 64, touchThrough: false }, arrow), parts: {} };
  });

const poolSkin = skin("SwordPoolView", () => {
  const swords = PLACES.map(([x, y]) => new SwordPoolItem().set({ x, y }));
  // A point without size in the middle of the stage, on which the cloud effect is hung later. It
  // is the first child, so the effect lies behind the swords.
  const sky = group({ horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0 });
  const emptyTxt = hint("swordpool_empty", { left: 60, right: 60, verticalCenter: 0, textAlign: "center" });
  const dianList = list({
    renderer: NineFSDianItem,
    horizontal: true,
    gap: spacing.sm,
    horizontalCenter: 0,
    bottom: 0,
  });
  const leftBtn = new Button(pageArrowSkin(1)).set({ left: -14, verticalCenter: 0 });
  const rightBtn = new Button(pageArrowSkin(-1)).set({ right: -14, verticalCenter: 0 });
  const rankBtn = roundButton("guild_json.sword_rank_png", "rank_enter");
  const helpBtn = helpButton();
  const levelTxt = heading({ wordWrap: false });
  const attrTxt = bodyText({ flex: 1, textAlign: "right" });
  const actTxt = bodyText({ textAlign: "center" });
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const expBar = progressBar({ tone: "jade", labelled: true, slideDuration: 250, head: barGlint });
  const cost = costLine();
  const upBtn = primaryButton("public155");
  const worshipBtn = primaryButton("lxsq22");
  const mbImg = stamp("swordpool_worshipped", "jade");
  const maxImg = stamp("public091", "jade");
  const root = page(
    { gap: spacing.sm },
    group(
      { height: STAGE_HEIGHT },
      sky,
      ...swords,
      emptyTxt,
      row({ left: 0, right: 0, top: 0, align: "start" }, helpBtn, spacer(), rankBtn),
      leftBtn,
      rightBtn,
      dianList,
    ),
    glassPanel({ gap: spacing.sm, padding: spacing.md }, row(levelTxt, attrTxt), expBar, actTxt),
    cost,
    footer(upBtn, worshipBtn, mbImg, maxImg),
  );
  return {
    root,
    parts: {
      sky,
      swords,
      emptyTxt,
      dianList,
      leftBtn,
      rightBtn,
      rankBtn,
      helpBtn,
      levelTxt,
      attrTxt,
      actTxt,
      expBar,
      barGlint,
      cost,
      upBtn,
      worshipBtn,
      mbImg,
      maxImg,
    },
  };
});

/** The pool in which the members' swords rest. They worship there; the leader raises it. */
export class SwordPoolView extends BaseUI<PartsOf<typeof poolSkin>> {
  /**
   * One guard serves both raising and worshipping, so the two buttons share its limit.
   */
  private readonly guard = new TapGuard();
  /** How many swords there were when the page was asked for. */
  private swords = App.swordpool.getActNum;

  constructor() {
    super("SwordPoolView", poolSkin);
  }

  protected override initEvent(): void {
    const { leftBtn, rightBtn, rankBtn, helpBtn, upBtn, worshipBtn } = this.parts;
    // The arrows do not check the range themselves; updateView hides the one that would leave it.
    this.onTap(leftBtn, () => this.turnTo(App.swordpool.curPage - 1));
    this.onTap(rightBtn, () => this.turnTo(App.swordpool.curPage + 1));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.SWORD_POOL_RANK_2, RankType.SWORD_POOL_RANK_1]));
    bindRanksDot(rankBtn, RankType.SWORD_POOL_RANK_2);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "SWORD_POOL"));
    this.onTap(upBtn, this.raise);
    this.onTap(worshipBtn, this.worship);
    // These events change who may raise the pool and who can pay, not which swords lie in it, so a
    // redraw is enough and no page is asked for.
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.POINT_CHANGE], this.updateView);
    this.addGevent(GEvent.SWORD_POOL_UPDATE, this.poolChanged);
  }

  protected override initData(): void {
    // Each opening starts at the first page, whatever page the shared model still holds.
    this.turnTo(1);
    this.updateView();
    if (App.gamesetting.tweenPlay) this.raiseSwords();
    // What follows is for high display quality alone, so steps needed at every quality belong
    // above this line.
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    this.parts.sky.addChild(App.uiEffFactory.getMovieEffect()).play(WorldEffect.zongmen_yun);
  }

  /** They come up out of the pool, one after another. */
  private raiseSwords(): void {
    for (const [index, sword] of this.parts.swords.entries()) TweenPlugin.showListItemTween(sword, index);
  }

  private get pages(): number {
    // An empty pool still counts as one page, which keeps curPage valid. With 5 swords a page, 11
    // swords give 3 pages.
    return Math.max(1, Math.ceil(App.swordpool.getActNum / SWORDS_PER_PAGE));
  }

  /** News of the pool tells how many swords lie in it, but not whose. */
  private poolChanged(): void {
    // With the same count a redraw will do; asking again after each push would answer every reply
    // with a new request. With another count the page is fetched anew, held within the range: on
    // page 3, a fall from 11 swords to 10 leaves 2 pages and turns to page 2.
    if (App.swordpool.getActNum === this.swords) this.updateView();
    else this.turnTo(Math.min(App.swordpool.curPage, this.pages));
  }

  private turnTo(page: number): void {
    // Must be noted with each request, as poolChanged compares against it to decide whether the
    // page is out of date.
    this.swords = App.swordpool.getActNum;
    App.swordpool.curPage = page;
    FamilyMsgProxy.sendFamily(SWORD_POOL_PAGE, page);
    // The arrows and the row of page marks follow at once, without waiting for the server.
    this.updateView();
  }

  private updateView(): void {
    const { swordpool: pool, family } = App;
    const { parts } = this;
    const level = pool.getLevel;
    const isTop = level >= TOP_POOL_LEVEL;
    const isReady = isPoolReady(pool.mainInfo);
    // The next level's need: 200 from level 0, 500 from level 1. At the top there is no next
    // level, and the number merely serves to fill the bar.
    const need = getSwordPoolUpExp(level + 1);
    // Pages count from 1, list indexes from 0.
    parts.dianList.set({ items: sequence(this.pages), selectedIndex: pool.curPage - 1, visible: this.pages > 1 });
    parts.leftBtn.visible = pool.curPage > 1;
    parts.rightBtn.visible = pool.curPage < this.pages;
    // Places past the end of the list get undefined and hide themselves, as on a last page with
    // one sword.
    for (const [index, place] of parts.swords.entries()) place.update(pool.getList[index]);
    parts.emptyTxt.visible = !pool.checkOpen;
    parts.levelTxt.text = Language.getString("swordpool_level", level);
    parts.attrTxt.richText = Language.getString("swordpool04", poolBonus(level));
    // Each sword is worth 100 experience, so a worship with 12 swords brings 1200.
    parts.actTxt.richText = Language.getString("swordpool03", pool.getActNum, worshipExperience(pool.getActNum));
    // Experience can pass the need, since the pool waits for the leader: 450 at level 0 is shown
    // as 200 of 200.
    parts.expBar.set({
      maximum: need,
      value: isTop ? need : Math.min(need, pool.getCurExp),
      labelFunction: isTop ? () => "MAX" : undefined,
    });
    parts.barGlint.key = pool.getCurExp > 0 && !isTop ? BAR_GLINT : undefined;
    parts.maxImg.visible = isTop;
    // isPoolReady is false at the top level, so as long as getLevel agrees with mainInfo, just one
    // of the four shows: the top stamp, the raise button, the worship button or the worshipped
    // stamp.
    parts.upBtn.visible = isReady;
    parts.worshipBtn.visible = !isTop && !isReady && !pool.isWorship;
    parts.mbImg.visible = !isTop && !isReady && pool.isWorship;
    // From level 0 the price is 20 points, from level 9 it is 20 + 5 * 9 = 65.
    parts.cost.set({ visible: isReady, cost: { tid: Currency.point, count: getSwordPoolUpCost(level + 1) } });
    // Every member sees the button of a ready pool, but the dot is for a leader with enough
    // points.
    showRedPoint(parts.upBtn, canRaisePool(pool.mainInfo, family.familyInfo.pd, App.playerVo.point));
    // An empty pool can show the button without a dot, as canWorship also wants at least one
    // sword.
    showRedPoint(parts.worshipBtn, canWorship(pool.mainInfo));
  }

  private raise(): void {
    // At level 9 with 50 points, 65 - 50 = 15 are missing, and that is the amount offered. Zero or
    // less means the price is covered.
    const missing = getSwordPoolUpCost(App.swordpool.getLevel + 1) - App.playerVo.point;
    // The guard is asked last, so a tap refused for position or points does not use it up.
    if (!App.family.holds(Position.Leader)) showTip("swordpool_leader");
    else if (missing > 0) OutputAlert.show(Currency.point, missing);
    else if (this.guard.accept()) App.socket.sendArgs(SwordPoolRequest.raise);
  }

  private worship(): void {
    // Top, ready and already worshipped pools are not tested here, because updateView hides the
    // button for them.
    if (!App.swordpool.checkOpen) showTip("swordpool_empty");
    else if (this.guard.accept()) App.socket.sendArgs(SwordPoolRequest.worship);
  }
}
