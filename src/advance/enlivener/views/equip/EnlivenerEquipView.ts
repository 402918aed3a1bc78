/*
 * Shows the equipment sets and lets the player raise the selected one. Choosing a set runs
 * `showSet`, which fills in its picture, name and pieces and then calls `updateView` for all that
 * depends on its grade. Equipment events run `updateView` alone. The list's selection is the sole
 * record of which set is shown, and the methods read it afresh through `shownSet`.
 */
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { cssColor } from "@/widgets/theme";
import { EQUIP_EVENTS } from "../../EnlivenerManager";
import { EnlivenerMsgProxy } from "../../EnlivenerMsgProxy";
import { EnlivenerType } from "../../protocol";
import { enlivenerChecks } from "../../redPoints";
import { EnlivenerEquipAttrPop } from "./EnlivenerEquipAttrPop";
import { equipViewSkin } from "./EnlivenerEquipView.skin";

/** The enlivener's equipment: its sets, and the selected one with its pieces and its next grade. */
export class EnlivenerEquipView extends BaseUI<PartsOf<typeof equipViewSkin>> {
  constructor() {
    super("EnlivenerEquipView", equipViewSkin);
  }

  private get shownSet(): UpgradeTemp | undefined {
    return this.parts.setList.selectedItem;
  }

  protected override initEvent(): void {
    const { setList, attrBtn, upBtn } = this.parts;
    this.addEnginEvent(setList, "change", this.showSet);
    // The set is read when the button is tapped, so the pop-up follows the current selection.
    this.onTap(attrBtn, () => popOver(EnlivenerEquipAttrPop, this.shownSet?.sonType));
    this.onTap(upBtn, this.raise);
    // The selection and the list of pieces stay untouched here, since each piece's renderer
    // listens to these events itself.
    this.refreshOn(EQUIP_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const sets = App.el.equip.sets();
    const growing = sets.findIndex(({ sonType }) => enlivenerChecks.checkElEquipCardRed(sonType));
    // `findIndex` gives -1 when no set passes the check, and the first set is then selected.
    this.parts.setList.set({ items: sets, selectedIndex: Math.max(0, growing) });
    // Fills the page for the initial selection, without relying on a change event from the list.
    this.showSet();
  }

  private showSet(): void {
    const { parts, shownSet: set } = this;
    if (!set) return;
    parts.setImg.source = IconManager.getEnlivenerCard(set.icon ?? 0);
    parts.nameLab.set({ text: set.name ?? "", quality: set.qua ?? 0 });
    const pieces = App.el.equip.getEquipSubVecBySkillSub(set.sonType);
    // An id without a piece row turns into an empty list, which `flatMap` drops, so the renderers
    // get real rows only.
    parts.pieceList.items = pieces.flatMap((piece) => rowOf(EnlivenerType.piece, piece) ?? []);
    this.updateView();
  }

  private updateView(): void {
    const { parts, shownSet: set } = this;
    if (!set) return;
    const { equip } = App.el;
    const grade = equip.getEquipSkillGrade(set.sonType);
    // At the top grade the comparison has no next side, the progress line changes to a fixed text
    // and the button is hidden.
    const atTop = grade >= set.maxgrade;
    // Counts towards the grade after the present one. At grade 2 it asks about grade 3, and 3
    // pieces met of 4 needed gives `Color.D`.
    const [met, needed] = equip.getConformEquipLvVec(set.sonType, grade + 1);
    const next = atTop ? undefined : sumAttrs(equip.setAttrs(set, grade + 1));
    // The power covers the same attributes as the pop-up of the attribute button, while the
    // comparison below takes just those of the set's grade.
    parts.power.update(powerOf(sumAttrs(equip.attrsOfSet(set.sonType))));
    parts.attrs.compare(sumAttrs(equip.setAttrs(set, grade)), next);
    parts.proLab.richText = atTop
      ? Language.getString("public014")
      : Language.getString("el_10", grade + 1, cssColor(met >= needed ? Color.C : Color.D), met, needed);
    parts.upBtn.set({ label: Language.getString(grade > 0 ? "public088" : "public012"), visible: !atTop });
    // The dot rests on the same verdict that `raise` hands to `actOn`, so the two agree.
    showRedPoint(parts.upBtn, equip.raiseSet(set.sonType).ok);
  }

  private raise(): void {
    const { shownSet: set } = this;
    if (!set) return;
    // Read before the request goes out, because a successful raise changes the grade and a first
    // activation would no longer look like one.
    const isNew = App.el.equip.getEquipSkillGrade(set.sonType) === 0;
    actOn(App.el.equip.raiseSet(set.sonType), () => {
      SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.jinjie);
      EnlivenerMsgProxy.sendEquipSkillUp(set.sonType);
    });
  }
}
