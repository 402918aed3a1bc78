/*
 * Runs the screen of App.refin. initView makes the slot items, sets up the orb and lights the
 * flames; afterwards updateHadnler brings the top panel, the orb and the bubble in line with the
 * furnace's record when it is renewed. The slot items redraw on their own events. Speeding up, the
 * goods preview and the privileges open as pop-ups, while a tap on the full orb sends the lottery
 * request straight away.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { qualityColor } from "@/widgets/theme";
import { TipsShowView4 } from "@/widgets/tips/TipsShowView";
import { LOTTERY_CLICK_FLAG, RefiningGoods } from "../protocol";
import { RefiningMsgProxy } from "../RefiningMsgProxy";
import { refiningPassSlot } from "../refiningSlots";
import { claimAllRow, lotteryTerms } from "../rules";
import { RefiningItem } from "./RefiningItem";
import { RefiningOutputView } from "./RefiningOutputView";
import { RefiningPrivilegePop } from "./RefiningPrivilegePop";
import { RefiningSpeedPop } from "./RefiningSpeedPop";
import { HEARTH, refiningViewSkin } from "./RefiningView.skin";

/**
 * Places on the board, in slot order: the position in this list is the index the item uses for its
 * terms, its record and its messages. Reordering moves slots on the screen, and adding a pair
 * makes another item.
 */
export const SLOT_PLACES = [
  [14, 483],
  [139, 520],
  [266, 520],
  [391, 487],
  [63, 629],
  [187, 650],
  [315, 631],
] as const;
/** From the hearth to the foot of each flame, and its scale: one in the window, the rest under the belly. */
const FLAMES = [
  [0, 38, 0.72],
  [-88, 150, 0.4],
  [88, 150, 0.4],
  [-66, 154, 0.55],
  [66, 154, 0.55],
  [-44, 158, 0.66],
  [44, 158, 0.66],
  [-22, 160, 0.74],
  [22, 160, 0.74],
  [0, 164, 0.86],
] as const;
const FLAME_SIZE = 112;
/** From this share of the lottery's cost on, a bubble tells what is missing. */
const NEARLY_FULL = 0.75;
const BUBBLE_PLACE = { x: 346, y: 282 };

/** The furnace with its seven slots, what it is refining, and the lottery that refining fills. */
export class RefiningView extends BaseUI<PartsOf<typeof refiningViewSkin>> {
  private readonly guard = new TapGuard();
  private tipView: TipsShowView4 | undefined;

  constructor() {
    super("RefiningView", refiningViewSkin);
  }

  protected override initView(): void {
    const { itemGroup, proBtn, logo } = this.parts;
    SLOT_PLACES.forEach(([x, y], index) => {
      itemGroup.addChild(new RefiningItem(App.refin, index).set({ x, y, name: `slot${index + 1}` }));
    });
    proBtn.iconSource = IconManager.getGoodsSmallIconSrc(RefiningGoods.essence);
    // The maximum comes before clickType, whose setter redraws the orb; changing the maximum alone
    // does not.
    proBtn.maxValue = lotteryTerms().cost;
    proBtn.clickType = LOTTERY_CLICK_FLAG;
    this.showEffect();
    TweenPlugin.showTopToBtmTween(logo);
  }

  protected override initEvent(): void {
    const { infoGroup, speedBtn, outputBtn, proBtn, tqBtn, zhanlingBtn, lab3 } = this.parts;
    // There may be no pass; then the tap does nothing, and updatePass hides the button.
    const pass = refiningPassSlot.get();
    this.onTap(infoGroup, this.addSpeedHandler);
    this.onTap(speedBtn, this.addSpeedHandler);
    this.onTap(proBtn, this.treasureHandler);
    this.onTap(outputBtn, () => {
      const outputs = ConfigManager.instance.getDataByName(ConfigConst.REFINING_PREV);
      App.ui.popup(UIConst.REFINING, RefiningOutputView, null, outputs, "refining_");
    });
    this.onTap(tqBtn, () => App.ui.popup(UIConst.REFINING, RefiningPrivilegePop));
    this.onTap(zhanlingBtn, () => pass?.open());
    bindRedPoint(zhanlingBtn, () => pass?.hasDot(), pass?.events);
    // The end of the countdown changes nothing here by itself; it asks for a new record, and the
    // panel follows when REFINING_UPDATE comes.
    this.addEnginEvent(lab3, "complete", () => RefiningMsgProxy.requestUpdate());
    this.refreshOn([GEvent.REFINING_SINGLE, GEvent.REFINING_MANY], this.__playEffHandler);
    // CLICKFLAG is among them because assigning the value redraws the orb, and with it the dot.
    this.refreshOn([GEvent.REFINING_UPDATE, GEvent.CLICKFLAG], this.updateHadnler);
    this.addGevent(GEvent.SWITCH_CHANGE, this.updatePass);
    this.addGevent(GEvent.VIP_INFO_UPDATE, this.showPrivilege);
  }

  protected override initData(): void {
    this.updatePass();
    this.showPrivilege();
    this.updateHadnler();
  }

  private updateHadnler(): void {
    const { proBtn, speedBtn } = this.parts;
    this.updateTopInfo();
    proBtn.value = App.refin.info.pro ?? 0;
    this.showTips(proBtn.value, proBtn.maxValue);
    App.guide.execute(GuideView.Refining, 4, speedBtn);
  }

  private updateTopInfo(): void {
    const { infoGroup, maskGroup, fireGroup, goodsCell, lab2, lab3 } = this.parts;
    const slot = App.refin.currentSlot;
    infoGroup.visible = fireGroup.visible = slot !== undefined;
    maskGroup.visible = !slot;
    // Set before the early return, so an idle furnace clears the end time instead of keeping that
    // of the last slot.
    lab3.endSecond = slot?.t;
    if (!slot) return;
    const material = new GoodsInfo(slot.i);
    goodsCell.data = material;
    lab2.set({ text: material.name, textColor: qualityColor(material.quality) });
  }

  private showPrivilege(): void {
    // Once all can be claimed together the line leads to the privileges; until then it tells what
    // unlocks that.
    const hasAll = App.refin.claimsAll();
    this.parts.oneKeyLab.text = hasAll ? Language.getString("refining_privileges") : (claimAllRow()?.desc ?? "");
  }

  /** The way to the pass, while there is one. */
  private updatePass(): void {
    this.parts.zhanlingBtn.visible = refiningPassSlot.get()?.isShown() ?? false;
  }

  /** The record comes anew with every kill, and the bubble must not pop up each time. */
  private showTips(amount: number, maximum: number): void {
    // Both ends are left out. With a cost of 200, 150 shows nothing, 151 tells that 49 are
    // missing, and 200 shows nothing.
    const isNearlyFull = amount > maximum * NEARLY_FULL && amount < maximum;
    const word = isNearlyFull ? Language.getString("refining_32", maximum - amount) : undefined;
    // The word is made from the missing amount, so as long as that stays the same the bubble stays
    // too. With no bubble shown and none due, both sides are undefined and it also ends here.
    if (word === this.tipView?.word) return;
    this.tipView?.dispose();
    this.tipView = word ? this.parts.board.addChild(new TipsShowView4().set(BUBBLE_PLACE)) : undefined;
    this.tipView?.show(word);
  }

  private showEffect(): void {
    for (const [across, down, scale] of FLAMES) {
      const size = FLAME_SIZE * scale;
      const flame = App.uiEffFactory.getUIEffect(EffectData.LYH_EFFECT);
      // The table gives the middle of the foot, while x and y place the top left corner. The first
      // flame measures 112 * 0.72 = 80.64, so it stands at 245 - 40.32 = 204.68 and 335 + 38 -
      // 80.64 = 292.36.
      flame.set({ x: HEARTH.x + across - size / 2, y: HEARTH.y + down - size, scaleX: scale, scaleY: scale });
      this.parts.fireGroup.addChild(flame).play();
    }
  }

  private __playEffHandler(): void {
    this.parts.board.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, HEARTH.x, HEARTH.y));
  }

  private addSpeedHandler(): void {
    if (App.refin.currentSlot) App.ui.popup(UIConst.REFINING, RefiningSpeedPop);
    else showTip("refining_idle");
  }

  private treasureHandler(): void {
    const { value, maxValue } = this.parts.proBtn;
    // Short of the cost, the tap only tells how much is missing and does not reach the guard.
    if (value < maxValue) {
      showTip("refining_32", maxValue - value);
      return;
    }
    if (!this.guard.accept()) return;
    // Set only when a draw is really requested, as this flag puts out the dot on the orb.
    App.funny.setClickFlag(LOTTERY_CLICK_FLAG);
    RefiningMsgProxy.sendLotter();
  }
}
