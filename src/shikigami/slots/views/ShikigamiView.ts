/*
 * Runs the page on which a slot is activated, fed and stepped up. Taps send requests through
 * ShikigamiMsgProxy or open pop-ups for selectSubType, the selected slot. The slot events lead to
 * updateView, which first compares the slot with what was shown last, to celebrate a gain, and
 * then redraws the card, the buttons, the upgrade rows and the step from App.shikigami. A one-key
 * run keeps sending level requests between these events until it is stopped, and a change of slot
 * stops it.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { offeredPack } from "@/advance/shared/giftPackLink";
import { gradeCurves } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { growthPacksAreOnSale, offerUpgradeGift } from "@/advance/shared/upgradeGifts";
import { actOn } from "@/advance/shared/views/actOn";
import { OneKeyRun } from "@/advance/shared/views/OneKeyRun";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GiftPackTemp, UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { sumOf } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { getOpenPushPackList } from "@/shop/push/pushPacks";
import { UpgradeCritSecUtils } from "@/widgets/crit/UpgradeCritSecUtils";
import { UpgradeCritUtils } from "@/widgets/crit/UpgradeCritUtils";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { EffectData } from "@/widgets/effects/EffectData";
import { popInSides } from "@/widgets/effects/popInSides";
import { slotScenery } from "../../frame/shikigamiPictures";
import { BaseShikigamiPageView } from "../../frame/views/BaseShikigamiPageView";
import { slotAttrs } from "../../growth/state/SlotState";
import { lineUpChecks } from "../../lineup/redPoints";
import { SkgmBattlePop } from "../../lineup/views/SkgmBattlePop";
import { LEGEND_LINE, ShikigamiSwitch, SkgmType } from "../../model/protocol";
import { isLegend, presentRow } from "../../model/rules";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { cardOfSlot } from "../cardOfSlot";
import { SLOT_EVENTS, slotChecks } from "../redPoints";
import { skillOfSlot } from "../skillOfSlot";
import { ShikigamiSkillPop } from "./ShikigamiSkillPop";
import { ShikigamiUpgradePop, StepPopMode } from "./ShikigamiUpgradePop";
import { shikigamiViewSkin } from "./ShikigamiView.skin";
import { SkgmAttrPop } from "./SkgmAttrPop";

/** The gift groups of the page. */
const PackGroup = { Level: 11, Step: 12 } as const;

/**
 * A slot at level 0 counts too, so the packs are withdrawn only when all slots have reached their
 * maxgrade.
 */
const canAnySlotGrow = (): boolean =>
  rowsOf(SkgmType.Slot).some(({ sonType, maxgrade }) => App.shikigami.getGradeByType(sonType) < maxgrade);

/** They hold what slots are raised with. */
const packsOnOffer = (): GiftPackTemp[] =>
  canAnySlotGrow()
    ? [offeredPack(PackGroup.Level, SkgmType.Step), offeredPack(PackGroup.Step)].flatMap((pack) => pack ?? [])
    : [];

/** The page of a slot: activating, feeding and stepping it up, with the companion that it fields. */
export class ShikigamiView extends BaseShikigamiPageView<PartsOf<typeof shikigamiViewSkin>> {
  /** What the page showed last, to tell what an answer has changed. */
  private shown = { slot: 0, level: 0, step: 0 };
  /**
   * Field initialisers run after super, so the parts exist by now. The callbacks read
   * selectSubType when they are called and not when the run begins, so a run left on through a
   * change of slot would feed the new slot.
   */
  private readonly oneKeyRun = new OneKeyRun(this, this.parts.onekeyBtn, {
    verdict: () => App.shikigami.levelVerdict(this.selectSubType, (tid) => App.goods.getCountByTId(tid), true),
    // The flag matches the one given to the verdict above. The plain upgrade button sends false.
    send: () => ShikigamiMsgProxy.sendLevel(this.selectSubType, true),
    switched: () => this.updateView(),
  });

  constructor() {
    super("ShikigamiView", shikigamiViewSkin);
  }

  /** A slot that can be activated comes first, and then the one that lags behind. */
  override getDefaultIndex(): number {
    const { shikigami } = App;
    const slots = this.parts.outFightView.listData.map(({ temp }) => temp.sonType);
    const levelOf = (slot: number) => shikigami.getGradeByType(slot);
    // The lowest level comes first, and the lower slot number decides a tie: slots 1, 2 and 3 at
    // levels 20, 10 and 10 give the order 2, 3, 1. Slots at level 0 are left out.
    const active = slots.filter((slot) => levelOf(slot) > 0).sort((a, b) => levelOf(a) - levelOf(b) || a - b);
    // Among several slots that can be activated the lowest number wins, and slot 1 is the last
    // resort. The copy matters: sort works in place, and indexOf below needs the order of the list
    // on the page.
    const slot = [...slots].sort((a, b) => a - b).find((slot) => shikigami.activateVerdict(slot).ok) ?? active[0] ?? 1;
    return slots.indexOf(slot);
  }

  protected override initView(): void {
    addBtnEff(this.parts.activeBtn);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { parts } = this;
    const popUp = App.ui;
    this.onTap(parts.activeBtn, () => {
      // The verdict is asked for at the tap and not when the page is drawn, so it reflects the
      // present state. The request is passed along as a callback for actOn to use.
      actOn(App.shikigami.activateVerdict(this.selectSubType), () =>
        ShikigamiMsgProxy.sendActivate(this.selectSubType),
      );
    });
    // Both buttons are bound to the same cost line. This one sends a single request, while the
    // next switches the run on or off.
    parts.costItem.bind(parts.upgradeBtn, () => ShikigamiMsgProxy.sendLevel(this.selectSubType, false), {
      redDot: () => this.canLevel(),
    });
    parts.costItem.bind(parts.onekeyBtn, () => this.oneKeyRun.toggle(), {
      // During a run this button serves to stop it, so it has no dot then.
      redDot: () => this.canLevel() && !this.oneKeyRun.on,
    });
    parts.stepCost.bind(parts.stepBtn, () => {
      this.talk();
      ShikigamiMsgProxy.upShikigamiStep(this.selectSubType);
    });
    this.onTap(parts.stepBadge, () => {
      // At the last step there is nothing to preview, so the tap does nothing.
      if (!App.shikigami.stepCost(this.selectSubType)) return;
      popUp.popup(UIConst.SHIKIGAMI, ShikigamiUpgradePop, null, this.selectSubType, StepPopMode.Preview);
    });
    this.onTap(parts.skillBtn, () => popUp.popup(UIConst.SHIKIGAMI, ShikigamiSkillPop, null, this.selectSubType));
    this.onTap(parts.attrBtn, () => popUp.popup(UIConst.SHIKIGAMI, SkgmAttrPop, null, this.selectSubType));
    this.onTap(parts.upBtn, () => popUp.popup(UIConst.SHIKIGAMI, SkgmBattlePop, null, this.selectSubType));
    this.onTap(parts.zhenfaBtn, () => SwitchHelps.openZhenFa());
    this.onTap(parts.groupBtn, () => SwitchHelps.openShikigamiGroup(this.selectSubType));
    for (const [index, button] of parts.packBtns.entries()) {
      // The list is built anew at the tap, in the same order from which updateButtons takes the
      // labels, so the index of the button finds its pack.
      this.onTap(button, () => SwitchHelps.openPushPack(packsOnOffer()[index]));
    }
    this.onTap(parts.bmBtn, this.__bmBtnHandler);
    this.onTap(parts.figure, this.talk);
    // This event is also in SLOT_EVENTS, so one answer both carries the run on and redraws the
    // page. The effect on the bar belongs to a run only.
    this.addGevent(GEvent.SHIKIGAMI_USE_UPDATE, () => {
      if (this.oneKeyRun.on) UpgradeCritUtils.doOneKey(parts.proBar);
      this.oneKeyRun.goOn();
    });
    this.refreshOn([...SLOT_EVENTS, GEvent.SHIKIGAMI_ATTR, GEvent.GOODPACKAGE_UPDATE], this.updateView);
    // Sent by the step pop-up through the callback that it registers when it shows a result.
    this.addGevent(GEvent.UPGRADEGIFT_POP, () => offerUpgradeGift(SkgmType.Step));
    this.addGevent(GEvent.UPGRADE_CRIT_INFO, ({ masType, crits }) => {
      // Crits of another masType must not play on this bar. One event can bring several, and each
      // gets its effect.
      if (masType === SkgmType.Slot) for (const crit of crits) UpgradeCritSecUtils.do(parts.proBar, crit);
    });
  }

  protected override initData(): void {
    super.initData();
    const { attrBtn, groupBtn, packBtns, skillBtn, upBtn, zhenfaBtn, bmBtn } = this.parts;
    // The two lists follow the left and the right column of the stage, from top to bottom.
    popInSides([attrBtn, groupBtn, ...packBtns], [skillBtn, upBtn, zhenfaBtn, bmBtn]);
  }

  protected override slotChanged(): void {
    // Must come before updateView, which takes the label of the one-key button from the state of
    // the run.
    this.oneKeyRun.stop();
    this.updateView();
    this.talk();
    const { onekeyBtn, figure, activeBtn, upBtn } = this.parts;
    App.guide.execute(GuideView.Shikigami, 1, onekeyBtn, figure, activeBtn, upBtn);
  }

  protected override updateView(): void {
    const slot = this.selectSubType;
    const row = rowOf(SkgmType.Slot, slot);
    // Without a row nothing is drawn, and what was shown last stays on record.
    if (!row) return;
    this.celebrate(slot);
    this.parts.bgImg.source = slotScenery(slot);
    this.updateCard(slot);
    this.updateButtons(slot);
    // Must run before showStep, which reads the visibility of maxLab set here. The guide call
    // comes last for a like reason, as it passes on whether stepGroup is visible.
    this.updateUpgradeView(row);
    this.showStep(slot);
    const { stepBtn, stepGroup, activeBtn } = this.parts;
    App.guide.execute(GuideView.Shikigami, 2, stepBtn, stepGroup.visible, activeBtn);
  }

  private canLevel(): boolean {
    return slotChecks.checkSKMUpgBtnRed(this.selectSubType);
  }

  /** Tells what the slot has gained since it was last drawn. */
  private celebrate(slot: number): void {
    const { figure } = this.parts;
    const before = this.shown;
    const [level, step] = [App.shikigami.getGradeByType(slot), App.shikigami.getShikigmiStep(slot)];
    // Recorded before the comparison returns, so the first drawing of a slot only notes its
    // values. Going from slot 1 at level 3 to slot 2 at level 5 is no gain, but slot 2 at level 6
    // on the next redraw is. It also keeps a redraw without change from celebrating twice.
    this.shown = { slot, level, step };
    if (slot !== before.slot) return;
    if (level > before.level) {
      figure.makeEntrance();
      const burst = App.uiEffFactory.getBurst(EffectData.QIANGHUA, figure.width / 2, figure.height / 2);
      // Kept out of the layout, so that the burst does not shift the other contents of the figure.
      figure.addChild(burst).includeInLayout = false;
    }
    if (step > before.step) App.ui.popup(UIConst.SHIKIGAMI, ShikigamiUpgradePop, null, slot, StepPopMode.Result);
  }

  private updateCard(slot: number): void {
    const { shikigami } = App;
    const { nameLab, quaImg, starView, figure, power, godForce, attrs } = this.parts;
    const card = cardOfSlot(slot);
    if (!card) return;
    // The name and the figure come from this row, while stars, quality and talents go by the card
    // itself.
    const present = presentRow(card, shikigami.getLegendSKgmGrade(card.sonType));
    const star = shikigami.getStarByType(card.sonType);
    const quality = shikigami.getLegendSkgmQua(card);
    nameLab.set({ text: present.name ?? "", quality });
    quaImg.show(quality, isLegend(card));
    starView.set({ visible: star > 0, currStar: star });
    figure.showCard(present);
    // A card without a star gives the arc no card at all.
    this.parts.talents.card = star > 0 ? card : undefined;
    power.update(shikigami.getSlotCap(slot));
    // The sum runs over all the entries returned for the slot, not just the card in the picture.
    godForce.value = sumOf(shikigami.getAllActiveSubByType(slot), ({ sonType }) => shikigami.getSkgmGodForce(sonType));
    const row = rowOf(SkgmType.Slot, slot);
    const level = shikigami.getGradeByType(slot);
    // With a maxgrade of 100, level 99 is compared with 100, and level 100 stands alone because
    // there is no next level.
    attrs.compare(slotAttrs(row, level), row && level < row.maxgrade ? slotAttrs(row, level + 1) : undefined);
  }

  private updateButtons(slot: number): void {
    const { skillBtn, upBtn, zhenfaBtn, groupBtn, packBtns, bmBtn } = this.parts;
    const skill = skillOfSlot(slot);
    const isActive = App.shikigami.getGradeByType(slot) > 0;
    skillBtn.show(IconManager.getSkillIconByIcon(skill?.icon ?? 0), skill?.name ?? "", isActive);
    upBtn.visible = isActive;
    showRedPoint(upBtn, lineUpChecks.checkSkgmFightTog1Rp());
    zhenfaBtn.visible = isopen(ShikigamiSwitch.Formation, false);
    showRedPoint(zhenfaBtn, RedPointUtils.checkSkgmZfFightRp() || RedPointUtils.checkSkgmZfUpgradeRp());
    showRedPoint(groupBtn, RedPointUtils.checkShikigamiGroupRed());
    // There may be fewer packs than buttons. With one pack the first button bears its name, and
    // the second is hidden with an empty label.
    const packs = packsOnOffer();
    for (const [index, button] of packBtns.entries()) {
      button.set({ visible: index < packs.length, label: packs[index]?.name ?? "" });
    }
    bmBtn.visible = App.shikigami.isActPushPack && growthPacksAreOnSale();
  }

  private updateUpgradeView(row: UpgradeTemp): void {
    const { parts } = this;
    const slot = row.sonType;
    const level = App.shikigami.getGradeByType(slot);
    const atTop = level >= row.maxgrade;
    parts.activeGroup.visible = level === 0;
    parts.activeTxt.text = Language.getString(
      App.shikigami.getStarTemp(slot) ? "shikigami_slot_ready" : "shikigami_slot_empty",
    );
    showRedPoint(parts.activeBtn, slotChecks.checkSKgmActiveRed(slot));
    parts.maxLab.visible = atTop;
    // With a maxgrade of 100, level 0 shows the activation rows instead, and level 20 at the cap
    // of its step leaves the place to the step rows. At level 100 this group stays, beside maxLab,
    // whatever the cap says.
    parts.levelGroup.visible = level > 0 && (atTop || !App.shikigami.isAtStepCap(slot));
    parts.feedGroup.visible = !atTop;
    parts.levelLab.text = Language.getString("public105", level);
    parts.costItem.cost = App.shikigami.feedingCost(row);
    // The label depends on the run, which is why the run calls updateView whenever it is switched.
    parts.onekeyBtn.label = Language.getString(this.oneKeyRun.on ? "6" : "public051");
    this.updateNeedCount(row, level);
  }

  private updateNeedCount(row: UpgradeTemp, level: number): void {
    const { proBar, barGlint } = this.parts;
    // The level group is hidden at level 0, and the lookup of level - 1 below needs a level of at
    // least 1.
    if (level === 0) return;
    if (level >= row.maxgrade) {
      // No further level is left to measure against, so the bar is simply full at 1 of 1.
      proBar.set({ labelFunction: () => "MAX", maximum: 1, value: 1 });
      barGlint.key = undefined;
      return;
    }
    // The points are a running total, so what the earlier levels took is subtracted from both
    // figures. If needExp gives 100 for level - 1 and 250 for level, a total of 160 reads as
    // 60/150.
    const from = gradeCurves.needExp(row, level - 1);
    const maximum = gradeCurves.needExp(row, level) - from;
    const value = App.shikigami.getGpByType(row.sonType) - from;
    proBar.set({ labelFunction: () => `${value}/${maximum}`, maximum, value });
    // A bar with nothing in it has no head for the glint to sit on.
    barGlint.key = value > 0 ? BAR_GLINT : undefined;
  }

  private showStep(slot: number): void {
    const { stepBadge, stepGroup, stepTxt, stepCost, maxLab } = this.parts;
    const { shikigami } = App;
    const step = shikigami.getShikigmiStep(slot);
    const cost = shikigami.stepCost(slot);
    stepBadge.updateStep(step + 1);
    // The counterpart of the condition on levelGroup: for an active slot below its last level
    // exactly one of the two groups is visible.
    stepGroup.visible = !maxLab.visible && shikigami.getGradeByType(slot) > 0 && shikigami.isAtStepCap(slot);
    const nextCap = shikigami.getMaxGradeByPosStep(step + 1, slot);
    // Without a cost there is no further step, and the text then does not use nextCap.
    stepTxt.text = cost ? Language.getString("shikigami_step_opens", nextCap) : Language.getString("store111");
    stepCost.cost = cost;
  }

  private talk(): void {
    const slot = this.selectSubType;
    this.parts.figure.talk(slot, App.shikigami.getUseSubType(slot));
  }

  /** Whoever has never paid is led to the first recharge instead. */
  private __bmBtnHandler(): void {
    // Only the first open pack of the line is used, and it is looked up at the tap.
    const [pack] = getOpenPushPackList(LEGEND_LINE);
    if (!App.directBuy.isFirstCharge) SwitchHelps.openRecharge();
    else if (pack) SwitchHelps.openPushPack(pack);
    else showTip("directbuy19");
  }
}
