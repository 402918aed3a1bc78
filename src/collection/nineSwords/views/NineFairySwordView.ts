/*
 * Lists the swords and shows the selected one with its attributes, cost and buttons. `select`
 * stores the sword in `curTemp` and paints what depends on the sword alone; `updateView` paints
 * what depends on its grade, and runs again on each sword event. The buttons read `curTemp` at the
 * moment of the tap. Raising a sword changes nothing here directly: the request goes out, and the
 * new grade shows when an event brings `updateView` round again.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { itemShowSlot } from "@/advance/shared/slots";
import { actOn } from "@/advance/shared/views/actOn";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  footer,
  insetPanel,
  page,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { NINE_SWORD_EVENTS } from "../NineFairySwordManager";
import { NineFairySwordMsgProxy } from "../NineFairySwordMsgProxy";
import { NINE_SWORDS } from "../protocol";
import { swordIcons } from "../swordArt";
import { swordPoolSlot } from "../swordPoolSlot";
import { CELL, NineFairySwordCardItem } from "./NineFairySwordCardItem";
import { NineFSwordAttrPop } from "./NineFSwordAttrPop";

/** Keeps the point of the sword clear of its step. */
const BELOW_STEP = 0.88;

/**
 * The footer holds two buttons and a stamp that take turns: unlock for a locked sword, raise for
 * an owned one below its top grade, and the stamp at the top.
 */
const swordViewSkin = skin("NineFairySwordView", () => {
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 0, zoom: BELOW_STEP });
  const namePlate = nameGroup({ left: 92, top: 40 });
  const stepImg = stepView({ horizontalCenter: 0, top: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const illBtn = roundButton(advanceArt("wear"), "nfs_wear");
  const showBtn = roundButton(advanceArt("show"), "advance_show");
  const rankBtn = roundButton(swordIcons.rank, "rank_enter");
  const poolBtn = roundButton(swordIcons.pool);
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const godForce = godForceAttrView({ right: 0, bottom: 4 });
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: 0 }),
    figure,
    namePlate,
    stepImg,
    column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, illBtn, showBtn),
    column({ right: 0, top: 0, gap: spacing.sm }, rankBtn, poolBtn),
    power,
    godForce,
  );
  const timeTxt = countdown("rank_ends_in", { endedKey: "yunyou03", textAlign: "center" });
  const [nowLab, nextLab] = [bodyText({ flex: 1 }), bodyText({ flex: 1 })];
  const specialAttr = specialAttrPanel({ width: 190 });
  const costItem = costLine();
  const upStarBtn = primaryButton("nfs_raise");
  const actBtn = secondaryButton("rewardhall5");
  const maxImg = stamp("public014", "jade");
  // One cell stays selected, as the rest of the view has nothing to show without a sword.
  const cardList = list({
    renderer: NineFairySwordCardItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.xs,
  });
  return {
    root: page(
      { padding: [12, 20], gap: spacing.sm },
      stage,
      timeTxt,
      insetPanel(row({ align: "start" }, nowLab, nextLab, specialAttr)),
      costItem,
      footer({ height: 56 }, upStarBtn, actBtn, maxImg),
      scroller({ height: CELL.height }, cardList),
    ),
    parts: {
      figure,
      namePlate,
      stepImg,
      attrBtn,
      illBtn,
      showBtn,
      rankBtn,
      poolBtn,
      power,
      godForce,
      timeTxt,
      nowLab,
      nextLab,
      specialAttr,
      costItem,
      upStarBtn,
      actBtn,
      maxImg,
      cardList,
    },
  };
});

/** The swords by their power, and the selected one with its next grade. */
export class NineFairySwordView extends BaseUI<PartsOf<typeof swordViewSkin>> {
  private curTemp: UpgradeTemp | undefined;
  /**
   * The grade last painted for `curTemp`, kept to tell a rise from a mere repaint.
   */
  private curGrade = 0;

  constructor() {
    super("NineFairySwordView", swordViewSkin);
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.addEnginEvent(parts.cardList, "change", this.select);
    this.onTap(parts.upStarBtn, this.raise);
    this.onTap(parts.actBtn, () => SwitchHelps.openNineFairySwordShow());
    this.onTap(parts.attrBtn, () => App.ui.popup(null, NineFSwordAttrPop, null, this.curTemp?.sonType));
    // Without a selected sword no request is sent.
    this.onTap(parts.illBtn, () => this.curTemp && NineFairySwordMsgProxy.useSkin(this.curTemp.sonType));
    this.onTap(parts.showBtn, this.showInChat);
    this.onTap(parts.rankBtn, () => SwitchHelps.openWorldRank([RankType.NINEFAIRYSWORD_RANK]));
    // The slot may be empty, so it is looked up on the tap and does nothing then.
    this.onTap(parts.poolBtn, () => swordPoolSlot.get()?.open());
    // The pool's events are read once, at this point. A slot filled later would still show its
    // button on the next repaint, but its own events would not trigger one.
    this.refreshOn([...NINE_SWORD_EVENTS, ...(swordPoolSlot.get()?.events ?? [])], this.updateView);
    bindRanksDot(parts.rankBtn, RankType.NINEFAIRYSWORD_RANK);
  }

  protected override initData(): void {
    const { nfs } = App;
    const swords = nfs.getSwordList().sort(nfs.cardSort);
    // Looks for the first owned sword that can be raised. The ownership test is needed because the
    // verdict can also be good for a locked sword, which is unlocked elsewhere. With none ready
    // the result is -1, and the first sword is selected.
    const ready = swords.findIndex(({ sonType }) => nfs.getGrade(sonType) > 0 && nfs.raiseVerdict(sonType).ok);
    this.parts.cardList.set({ items: swords, selectedIndex: Math.max(0, ready) }).scrollToIndex(ready);
    // Paints the first selection directly instead of counting on a change event from the list.
    this.select();
  }

  private select(): void {
    const sword = this.parts.cardList.selectedItem;
    // Stored before the check, so that an empty selection also clears the old sword and the
    // buttons no longer act on it.
    this.curTemp = sword;
    if (!sword) return;
    // Must be set before `updateView`. Otherwise going from a sword of grade 2 to one of grade 5
    // would look like a rise and play the success effect.
    this.curGrade = App.nfs.getGrade(sword.sonType);
    this.parts.figure.showCard(sword);
    nameCard(this.parts.namePlate, sword);
    this.parts.specialAttr.upgradeTemp = sword;
    this.updateView();
  }

  private updateView(): void {
    const { parts, curTemp: sword } = this;
    if (!sword) return;
    const { nfs } = App;
    const grade = nfs.getGrade(sword.sonType);
    // Going from 1 to 2 plays the effect; going from 0 to 1 is an unlock and does not, nor does a
    // repaint at the same grade.
    if (grade > this.curGrade && this.curGrade > 0) SuccessTips.playEffect(SuccessTips.shengji);
    this.curGrade = grade;

    const isOwned = grade > 0;
    const isAtTop = grade >= sword.maxgrade;
    // A locked sword is shown with the values of grade 1, so the player sees what unlocking
    // brings.
    const attrs = nfs.swordAttrs(sword, Math.max(1, grade));
    // One verdict serves both red dots below; ownership decides which button gets it.
    const verdict = nfs.raiseVerdict(sword.sonType);
    const pool = swordPoolSlot.get();
    parts.showBtn.visible = isOwned && itemShowSlot.get() !== undefined;
    parts.attrBtn.visible = isOwned;
    parts.illBtn.visible = isOwned && !nfs.isWorn(sword);
    parts.poolBtn.set({ visible: pool !== undefined, label: pool ? Language.getString("nfs_pool", pool.bonus()) : "" });
    parts.upStarBtn.visible = isOwned && !isAtTop;
    parts.actBtn.visible = !isOwned;
    parts.maxImg.visible = isAtTop;
    // Hidden for a locked sword and at the top grade, where there is no raise to pay for.
    parts.costItem.set({ visible: isOwned && !isAtTop, cost: nfs.gradeCost(sword) });
    showRedPoint(parts.upStarBtn, isOwned && verdict.ok);
    showRedPoint(parts.actBtn, !isOwned && verdict.ok);
    parts.stepImg.updateStep(grade);
    parts.power.update(powerOf(attrs));
    parts.godForce.value = attrs?.god_force;
    // `endTime` is in milliseconds while the countdown takes seconds. An end time of 0 hides the
    // line.
    parts.timeTxt.set({ visible: nfs.endTime > 0, endSecond: nfs.endTime / MS_PER_SECOND });
    parts.nowLab.richText = `${Language.getString("advance_step", Math.max(1, grade))}\n${attrText(attrs)}`;
    // At grade 3 the two columns show grades 3 and 4. A locked sword needs no second column, since
    // the first already shows grade 1.
    parts.nextLab.visible = isOwned && !isAtTop;
    parts.nextLab.richText = `${Language.getString("advance_step", grade + 1)}\n${attrText(nfs.swordAttrs(sword, grade + 1))}`;
  }

  private raise(): void {
    const sword = this.curTemp?.sonType ?? 0;
    // The verdict is taken afresh on the tap, not reused from the last repaint. The request is the
    // same one that unlocks a sword.
    actOn(App.nfs.raiseVerdict(sword), () => NineFairySwordMsgProxy.sendUpgrade(sword));
  }

  private showInChat(): void {
    const { nfs, tool } = App;
    const sword = this.curTemp?.sonType ?? 0;
    const grade = nfs.getGrade(sword);
    // The grade fills both `star` and `gr`, so a sword of grade 5 sends 5 in each.
    const shown = { mt: NINE_SWORDS, st: sword, cap: nfs.getCapByStype(sword), star: grade, gr: grade, jt: 0, sw: 0 };
    // These describe the whole collection, not the selected sword: its total power and the number
    // of active swords.
    const totals = { p1: nfs.gradeInfo.cap ?? 0, p2: tool.getActiveNumByMasType(NINE_SWORDS), p3: 0, p4: 0 };
    confirmItemShow({ ...shown, ...totals });
  }
}
