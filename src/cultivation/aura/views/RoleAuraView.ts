/*
 * Shows the aura or one of its eggs and lets the player collect, hatch, activate or take the day's
 * reward. The type is read from the list at the top each time, so texts and buttons follow the
 * selection. Opening fills the list, picks an entry and runs __topHandler, which changes what
 * belongs to a type and then calls updateView. The aura's events run updateView alone, so effect
 * and tags are not rebuilt. Taps send requests or open other views.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent, PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { image, type PartsOf } from "@/engine";
import { FairySwitch } from "@/fairy/finding/protocol";
import { findFairyDot } from "@/fairy/finding/redPoints";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { auraCountPicture, auraPrivilegePicture, auraScenery, auraTags, eggEffect, PATRON_PRIVILEGE } from "../auraArt";
import { AURA_TYPES, AuraSwitch, AuraType, isEgg } from "../protocol";
import { RoleAuraMsgProxy } from "../RoleAuraMsgProxy";
import { AURA_EVENTS, auraChecks, isWorthTaking } from "../redPoints";
import { activationPack, capacityOf, expRow, gainOf, hatchItem, mountOf, patronBonus } from "../rules";
import { RoleAuraDailyPopUI } from "./RoleAuraDailyPopUI";
import { RoleAuraHatchView } from "./RoleAuraHatchView";
import { roleAuraViewSkin } from "./RoleAuraView.skin";

const HEADLINES = { [AuraType.Aura]: "ra_9", [AuraType.BlueEgg]: "ra_19", [AuraType.VioletEgg]: "ra_20" };
const GAINS = { [AuraType.Aura]: "ra_1", [AuraType.BlueEgg]: "ra_24", [AuraType.VioletEgg]: "ra_25" };
/** From the middle of an egg to the corner of its effect. */
const EGG_OFFSET = -120;

/** The aura and its eggs: what they have collected, today's reward, and how to activate them. */
export class RoleAuraView extends BaseUI<PartsOf<typeof roleAuraViewSkin>> {
  private readonly guard = new TapGuard();
  /**
   * The effect now in eggGroup, kept so that it can be disposed of when another type is chosen;
   * undefined for the aura.
   */
  private egg: MeanEffect | undefined;

  constructor() {
    super("RoleAuraView", roleAuraViewSkin);
  }

  private get type(): AuraType {
    // With an empty list nothing is selected, and the aura is taken instead.
    return this.parts.topList.selectedItem ?? AuraType.Aura;
  }

  protected override initEvent(): void {
    const { topList, drawGroup, ball, eggGroup, fairyBtn, buyBtn, getBtn } = this.parts;
    this.addEnginEvent(topList, "change", this.__topHandler);
    this.onTap(drawGroup, this.__getExpHandler);
    // These only get the feel of a button. The action hangs on drawGroup, so a tap beside them
    // counts too.
    for (const vessel of [ball, eggGroup]) actAsButton(vessel);
    this.onTap(fairyBtn, (touch) => {
      // Without this the same touch would go on to drawGroup and collect the aura or show its tip
      // as well.
      touch.stopPropagation();
      SwitchHelps.openFindFairy();
    });
    bindRedPoint(fairyBtn, findFairyDot.check, findFairyDot.events);
    // Buying and claiming share one guard, so a tap accepted for one counts against the other.
    this.onTap(buyBtn, () => this.guard.accept() && this.activate());
    this.onTap(getBtn, () => this.guard.accept() && this.claim());
    this.refreshOn([...AURA_EVENTS], this.updateView);
  }

  protected override initData(): void {
    // Types that are switched off are left out, so a position in the list need not match the
    // number of a type.
    this.parts.topList.items = AURA_TYPES.filter((type) => isopen(AuraSwitch[type], false));
    this.__autoSelectHandler();
  }

  /** What has something for the player comes first, then what can still be activated. */
  private __autoSelectHandler(): void {
    const { topList } = this.parts;
    const types = topList.items;
    const isActive = App.ra.checkAct();
    const red = types.findIndex((type) => auraChecks.checkRoleAuraRedByType(type));
    const inactive = types.findIndex((type) => !App.ra.checkAct(type));
    const keepsOwn = topList.selectedItem && auraChecks.checkRoleAuraRedByType(topList.selectedItem);
    // While the aura is inactive the first entry is taken. Later a chosen type with a red dot is
    // kept; otherwise the first red one wins, then the first inactive one. With red at -1 and
    // inactive at 2 the index is 2, and with both at -1 it is raised to 0.
    if (!isActive) topList.selectedIndex = 0;
    else if (!keepsOwn) topList.selectedIndex = Math.max(0, red >= 0 ? red : inactive);
    // Called directly, so that the view is filled even when the selection did not change.
    this.__topHandler();
  }

  private __topHandler(): void {
    const { type } = this;
    const { ppTxt1, ball, eggGroup } = this.parts;
    const reward = isEgg(type) ? App.ra.getBigRewCfg(type) : undefined;
    const effect = isEgg(type) ? eggEffect(type) : undefined;
    ppTxt1.text = Language.getString(HEADLINES[type], (reward && mountOf(reward.tid)?.name) ?? "");
    ball.visible = !effect;
    // The same egg keeps its running effect. Going from the aura to the aura compares undefined
    // with undefined and does nothing; any other change disposes of the old effect before the
    // field is overwritten.
    if (this.egg?.key !== effect) {
      this.egg?.dispose();
      this.egg = effect ? eggGroup.addChild(App.uiEffFactory.getUIEffect(effect)) : undefined;
      this.egg?.set({ x: EGG_OFFSET, y: EGG_OFFSET });
    }
    this.dressFor(type);
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(this.parts.drawGroup);
    this.updateView();
  }

  /** The pictures of a type. */
  private dressFor(type: AuraType): void {
    const { tagGroup, countImg, goodsImg } = this.parts;
    // The tags are made anew for each type, and would pile up if the old ones stayed.
    tagGroup.disposeChildren();
    for (const source of auraTags(type)) tagGroup.addChild(image({ source }));
    countImg.source = auraCountPicture(type);
    goodsImg.source = IconManager.getGoodsIconSrc(isEgg(type) ? hatchItem(type) : Currency.gp);
  }

  private updateView(): void {
    const { type } = this;
    const isActive = App.ra.checkAct();
    this.parts.bgImg.source = isActive ? auraScenery(type) : "";
    this.parts.ppImg.visible = !isActive;
    const { topGroup, headGroup, fairyBtn, ball, expLab, gainLab, tapLab, rewards } = this.parts;
    const [row, pack] = [expRow(type), activationPack(type)];
    // Until then its promotion says it all.
    topGroup.visible = headGroup.visible = isActive;
    fairyBtn.visible = !isEgg(type) && isopen(FairySwitch.Main, false);
    // Everything below needs both rows. If one is missing, numbers, reward and buttons keep what
    // they showed before.
    if (!row || !pack) return;
    const { svip } = App.playerVo;
    // The aura's capacity grows with the patron's bonus and an egg's does not. With p3 at 1000 and
    // a bonus of 200 per mille the aura holds 1200, so 900 collected shows as 75%.
    const [exp, capacity] = [App.ra.getExp(type), capacityOf(row, svip)];
    const percent = Math.floor(inPercent(exp, capacity));
    expLab.text = `${StringUtil.formatNumber_8(exp)}/${StringUtil.formatNumber_8(capacity)}`;
    ball.progress = percent;
    // The lit picture follows the same test as the rest of the aura's hints, not the percentage
    // worked out above.
    ball.parts.redImg.visible = isWorthTaking(type);
    ball.parts.percentNum.text = `${percent}%`;
    gainLab.text = Language.getString(GAINS[type], 1, gainOf(row, svip));
    tapLab.text = App.ra.checkAct(type) ? Language.getString(isEgg(type) ? "ra_tap_egg" : "ra_tap") : "";
    this.showPrivilege(type);
    rewards.goods = previewGoods(pack.preview);
    this.showActivation(type);
  }

  /** Its seal lights up with the type, and is a nobler one for a patron. */
  private showPrivilege(type: AuraType): void {
    const { privilegeImg, privilegeLab } = this.parts;
    const isActive = App.ra.checkAct(type);
    // Per mille becomes percent for the text: a bonus of 200 is shown as 20.
    const bonus = patronBonus(App.playerVo.svip) / PER_MILLE_IN_PERCENT;
    const own = Language.getString(`ra_privilege_${type}`);
    const privilege = bonus > 0 ? Language.getString("ra_patron", own, bonus) : own;
    // Only the aura changes to the patron's seal; an egg keeps its own picture, though its text
    // names the bonus too. The empty filter list matters, since it takes the grey off once the
    // type becomes active.
    privilegeImg.set({
      source: bonus > 0 && !isEgg(type) ? PATRON_PRIVILEGE : auraPrivilegePicture(type),
      filters: isActive ? [] : [UIFilter.getGrayFilter()],
    });
    privilegeLab.richText = isActive ? privilege : Language.getString("ra_once_active", privilege);
  }

  private showActivation(type: AuraType): void {
    const { buyBtn, getBtn, getImg, ppTxt2, buyTipLab } = this.parts;
    // updateView has already turned back if there is no pack, so the zeros serve for conditions
    // that are left empty in the row.
    const { type1 = 0, value1 = 0 } = activationPack(type) ?? {};
    const isActive = App.ra.checkAct(type);
    const isClaimed = App.ra.isGetDailyReward(type);
    const isReached = checkReachByCondType(type1, value1);
    getBtn.visible = isActive && !isClaimed;
    getImg.visible = isActive && isClaimed;
    // An unreached condition sends the tap to recharging, so the button is hidden when charging is
    // not open.
    buyBtn.visible = !isActive && (isReached || isChargingOpen());
    // Has to agree with activate, which tests the same condition to choose between buying and
    // recharging.
    buyBtn.label = Language.getString(isReached ? "public153" : "103");
    ppTxt2.visible = buyTipLab.visible = buyBtn.visible && !isReached;
    buyTipLab.richText = Language.getString("ra_5", value1, PrivilegeHelp.getCondProValue(type1), value1);
    showRedPoint(buyBtn, isReached);
    // The dot can stay on, because the button itself is visible only while the reward is still to
    // be taken.
    showRedPoint(getBtn, true);
  }

  private activate(): void {
    const pack = activationPack(this.type);
    if (!pack) return;
    // Tested again at the tap, so the choice does not depend on when the button was last drawn.
    if (checkReachByCondType(pack.type1 ?? 0, pack.value1 ?? 0)) DirectBuyMsgProxy.buyGoodPackageWithTicket(pack.tid);
    else SwitchHelps.openRecharge();
  }

  private claim(): void {
    // An egg's reward is requested at once. The aura's is shown in a pop-up first, which sends the
    // request itself.
    if (isEgg(this.type)) RoleAuraMsgProxy.getDailyReward(this.type);
    else App.ui.popup(UIConst.ROLE_AURA, RoleAuraDailyPopUI);
  }

  private __getExpHandler(): void {
    const { type } = this;
    // The order matters: an inactive type stops at its tip, an active egg opens hatching however
    // much it has collected, and only the aura gets as far as the test for something to collect.
    if (!App.ra.checkAct(type)) showTip(`ra_12_${type}`);
    else if (isEgg(type)) App.ui.popup(UIConst.ROLE_AURA, RoleAuraHatchView, null, type);
    else if (App.ra.getExp() > 0) RoleAuraMsgProxy.getExp();
    // Monsters fill it, and they are on the map.
    else Alert.show(Language.getString("ra_4"), { confirm: () => App.scene.showRoad() });
  }
}
