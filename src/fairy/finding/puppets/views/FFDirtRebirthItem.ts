/*
 * Draws one puppet slot and lets the player open it, fill it or collect from it. updateView works
 * out the look from the slot's privilege row and the state in App.ff, then ends in showIncome,
 * which also runs alone on each heartbeat. Opening and taking only send requests through
 * FindFairyMsgProxy; the look follows when a listened event or heartbeat finds the state changed.
 * Two things are shared with other views through App.ff.dirtRebirthInfo: chgId, which starts the
 * entrance of a new puppet, and selTid, the slot picked for the catch popup.
 */
import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { msgTip } from "@/core/ui/msgTip";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { BoxCoin } from "@/draw/things/protocol";
import { FILL, group, type PartsOf, row, skin, Tween } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { BaseGetTweenItem } from "@/widgets/flying/BaseGetTweenItem";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  caption,
  glassPanel,
  heading,
  hint,
  lock,
  ONE_LINE,
  pedestal,
  redDot,
  themeImage,
  valueText,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy, PuppetOp } from "../../protocol";
import { findFairyChecks } from "../../redPoints";
import { puppetFormulas } from "../../rules/puppets";
import { slotLock } from "../slotLock";
import { FFDirtRebirthCatchPop } from "./FFDirtRebirthCatchPop";

const CELL = { width: 244, height: 268 } as const;
/**
 * The figure, the pedestal and the burst are all placed from this point, so moving it moves them
 * together. With a width of 244, x is 122.
 */
const FEET = { x: CELL.width / 2, y: 196 } as const;
/** Where what it has dug hovers until it is taken. */
const SAND = { x: 186, y: 74 } as const;
/**
 * The figure stays hidden for the first 300 ms of the burst and is fully visible after 600 ms.
 */
const FADE = { wait: 300, ms: 300 } as const;
const BUTTON = { horizontalCenter: 0, width: 140, height: 40, effVisible: false } as const;

const itemSkin = skin("FFDirtRebirthItem", () => {
  const figure = new FigureView().set({ ...FEET, scale: 0.5, includeInLayout: false });
  const stand = pedestal({ horizontalCenter: 0, top: FEET.y - 26, scaleX: 0.6, scaleY: 0.6 });
  const light = loopingEffect({ horizontalCenter: 0, top: 126 });
  const sand = new BaseGetTweenItem().set({ x: SAND.x, beginPos: SAND, includeInLayout: false });
  sand.source = IconManager.getGoodsIconSrc(BoxCoin.puppetSand);
  const nameLab = heading({ ...ONE_LINE, horizontalCenter: 0, top: 8 });
  const rateLab = valueText(ONE_LINE);
  const rateGroup = row({ horizontalCenter: 0, bottom: 46, gap: 4 }, smallIcon({ goodsTid: 116400100 }), rateLab);
  const addImg = themeImage("round_plus", { horizontalCenter: 0, top: 100, width: 52, height: 52 });
  const lockImg = lock({ horizontalCenter: 0, top: 96 });
  const lockLab = hint({ textAlign: "center", left: 16, right: 16, top: 150 });
  const limitLab = caption("ff_52", { ...ONE_LINE, stroke: 2, horizontalCenter: 0, top: 36 });
  const openBtn = priceButton({ ...BUTTON, bottom: 12 });
  const takeBtn = priceButton({ ...BUTTON, bottom: 4 });
  const redImg = redDot({ right: 4, top: 4 });
  // Covers the whole cell, so a tap anywhere on it counts. It is added after the figure but before
  // the two buttons, which therefore lie above it and get their own taps.
  const touchGroup = group({ ...FILL, touchThrough: false });
  return {
    root: group(
      CELL,
      glassPanel(FILL),
      stand,
      figure,
      light,
      sand,
      touchGroup,
      nameLab,
      rateGroup,
      addImg,
      lockImg,
      lockLab,
      limitLab,
      openBtn,
      takeBtn,
      redImg,
    ),
    parts: {
      light,
      figure,
      sand,
      nameLab,
      rateLab,
      rateGroup,
      addImg,
      lockImg,
      lockLab,
      limitLab,
      openBtn,
      takeBtn,
      redImg,
      touchGroup,
    },
  };
});

/** A place for a puppet: locked, for sale, empty or at work. */
export class FFDirtRebirthItem extends BaseUI<PartsOf<typeof itemSkin>> {
  /** What the slot last held. */
  private income = 0;

  constructor(private readonly priTemp: PrivilegeTemp) {
    super("FFDirtRebirthItem", itemSkin);
    // A slot with sonType 3 is named "slot3".
    this.name = `slot${priTemp.sonType}`;
  }

  private get tempId(): number {
    return this.priTemp.id;
  }

  /**
   * Closed, but with nothing left that locks it. The price plays no part here: openSlot checks the
   * points only when the player tries to pay.
   */
  private get canActive(): boolean {
    return !App.ff.checkPuppetActive(this.tempId) && slotLock(this.priTemp) === "";
  }

  protected override initEvent(): void {
    const { touchGroup, openBtn, takeBtn } = this.parts;
    this.onTap(touchGroup, this.tapped);
    this.onTap(openBtn, this.openSlot);
    this.onTap(takeBtn, this.take);
    // Any of these can change the lock, the price button or the puppet, so the whole slot is drawn
    // again.
    this.refreshOn([GEvent.FIND_FAIRY_DIRT_REBIRTH, GEvent.FIND_FAIRY, GEvent.GOODS_UPDATE], this.updateView);
    // The heartbeat refreshes only what depends on the income, which spares the figure and the
    // texts.
    this.addGevent(QVEvent.HEARTBEAT, this.showIncome);
  }

  protected override initData(): void {
    this.updateView();
  }

  /**
   * Sets one of four looks. A closed slot shows either the lock with its reason or the open
   * button; an open one shows either the plus sign or the puppet with its name and rate.
   */
  private updateView(): void {
    const { parts, tempId } = this;
    const isOpen = App.ff.checkPuppetActive(tempId);
    const puppet = App.ff.getPuppet(tempId);
    const reason = isOpen ? "" : slotLock(this.priTemp);
    // A row without a reward counts as price 0, which means free: the button then has no currency
    // icon and a plain label.
    const price = Number(this.priTemp.reward ?? 0);
    parts.lockImg.visible = parts.lockLab.visible = reason !== "";
    parts.lockLab.text = reason;
    parts.openBtn.visible = this.canActive;
    parts.openBtn.smallIcon = price > 0 ? IconManager.getGoodsSmallIconSrc(Currency.point) : "";
    parts.openBtn.label = price > 0 ? Language.getString("ff_puppet_open", price) : Language.getString("public012");
    parts.addImg.visible = isOpen && !puppet;
    // A puppet's light goes before that of a slot that can be opened. Locked and empty slots get
    // undefined, and so no effect.
    parts.light.key = puppet ? EffectData.ty_lizi : this.canActive ? EffectData.CK_JINKA : undefined;
    parts.nameLab.visible = parts.rateGroup.visible = puppet !== undefined;
    parts.figure.visible = puppet !== undefined;
    if (puppet) {
      parts.nameLab.text = puppet.name;
      parts.rateLab.text = Language.getString("ff_puppet_rate", puppetFormulas.getDirtRebirthIncomeByCap(puppet.cap));
      parts.figure.updatePart(`${puppet.b}${puppet.sex}`);
    }
    // chgId names a single slot, so of all the items that hear the same event just the matching
    // one plays the entrance.
    if (puppet && App.ff.dirtRebirthInfo.chgId === tempId) this.present();
    this.showIncome();
  }

  /** A new puppet rises from its mould. */
  private present(): void {
    const { figure } = this.parts;
    // Cleared first, because updateView runs again on every goods update and would otherwise
    // replay the entrance each time.
    App.ff.dirtRebirthInfo.chgId = 0;
    this.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, FEET.x, FEET.y - 60));
    // Hidden at once, so that the burst covers the cell before the figure fades in.
    figure.alpha = 0;
    Tween.get(figure).wait(FADE.wait).to({ alpha: 1 }, FADE.ms);
  }

  /**
   * Compares the new count with the last one to find the two moments that matter to others. From 0
   * to 5 it announces income, from 5 to 8 it stays quiet, and from 5 to 0 it sends the flight.
   */
  private showIncome(): void {
    const { takeBtn, limitLab, redImg, sand } = this.parts;
    const count = App.ff.getPuppetGoodsCount(this.tempId, false);
    const before = this.income;
    // Stored before anything is dispatched, so a listener that leads back here does not see the
    // same change twice.
    this.income = count;
    takeBtn.visible = sand.visible = count > 0;
    takeBtn.smallIcon = IconManager.getGoodsSmallIconSrc(Number(this.priTemp.p4));
    takeBtn.label = Language.getString("ff_puppet_take", count);
    limitLab.visible = App.ff.checkPuppetTimeLimit(this.tempId);
    redImg.visible = findFairyChecks.checkPuppetSlotRp(this.priTemp);
    // income starts at 0, so a freshly built item whose slot already holds something announces it
    // once as well.
    if (before === 0 && count > 0) DispatcherManager.dispatch(GEvent.FIND_FAIRY_DIRT_REBIRTH_INCOME);
    // Past this line the slot has just been emptied: it held something before and holds nothing
    // now.
    if (before === 0 || count > 0) return;
    // Sent in global coordinates because FFDirtRebirthView, which listens, has to convert them to
    // its own space. sand is hidden by now but keeps its place.
    const { x, y } = sand.localToGlobal();
    DispatcherManager.dispatch(GEvent.FIND_FAIRY_DIRT_REBIRTH_GET, x, y);
  }

  /**
   * Does whatever the slot's state allows: pick a puppet when open, buy when it can be opened, or
   * tell the reason when locked. Nothing happens unless ensureGained passes.
   */
  private tapped(): void {
    if (!ensureGained(Fairy.DirtRebirth)) return;
    if (App.ff.checkPuppetActive(this.tempId)) {
      // Written before the popup is opened, so that the choice is in place when the popup is
      // built.
      App.ff.dirtRebirthInfo.selTid = this.tempId;
      App.ui.popup(UIConst.FIND_FAIRY_PRI, FFDirtRebirthCatchPop);
      // A tap on an open slot also collects what lies there, even though the popup opens over it.
      if (App.ff.getPuppetGoodsCount(this.tempId) > 0) this.take();
    } else if (this.canActive) this.openSlot();
    else msgTip(slotLock(this.priTemp));
  }

  /**
   * Takes one of three ways. A free slot is requested at once. With a price of 50, a player with
   * 30 points gets OutputAlert, and one with 80 is asked to confirm before the request goes out.
   */
  private openSlot(): void {
    const price = Number(this.priTemp.reward ?? 0);
    const open = () => FindFairyMsgProxy.puppet(PuppetOp.Open, this.tempId);
    if (price === 0) open();
    else if (App.goods.getCountByTId(Currency.point) < price) OutputAlert.show(Currency.point, price);
    else Alert.show(Language.getString("ff_puppet_ask", price), { confirm: open });
  }

  /**
   * Only asks for the income. The count is not touched here; showIncome starts the flight once
   * App.ff reports 0.
   */
  private take(): void {
    FindFairyMsgProxy.puppet(PuppetOp.Take, this.tempId);
  }
}
