/*
 * Shows the soul selected in the list and lets the player raise it. The list's selection is the
 * only record of which soul is meant. `showSoul` draws what depends on that choice and ends in
 * `updateView`, which draws what depends on the grade. The events of `App.trump` call `updateView`
 * alone, so that a rise of the soul on show can be told from a change of selection.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { trumpChecks } from "../../redPoints";
import { TrumpMsgProxy } from "../../TrumpMsgProxy";
import { trumpArt } from "../../trumpArt";
import { TrumpSoulAttrPopUI } from "./TrumpSoulAttrPopUI";
import { trumpSoulSkin } from "./TrumpSoulFrame.skin";
import { TrumpSoulItem } from "./TrumpSoulItem";

/** The treasure souls: the selected one among its parts, and the list of all. */
export class TrumpSoulFrame extends BaseFrame<PartsOf<typeof trumpSoulSkin>> {
  /** The grade on show, by which it tells that the soul has risen. */
  private grade: number | undefined;

  constructor(id: string) {
    super(id, trumpSoulSkin);
  }

  /**
   * Undefined while nothing is selected, as with an empty list; the methods that use it then do
   * nothing.
   */
  private get soul(): UpgradeTemp | undefined {
    return this.parts.soulList.selectedItem;
  }

  protected override initEvent(): void {
    const { soulList, attrBtn, upBtn, onekeyBtn } = this.parts;
    this.addEnginEvent(soulList, "change", this.showSoul);
    // `sonType` is read at the tap, so the popup is for the soul selected then.
    this.onTap(attrBtn, () => App.ui.popup("TrumpSoulFrame", TrumpSoulAttrPopUI, null, this.soul?.sonType));
    this.onTap(upBtn, this.raise);
    this.onTap(onekeyBtn, this.raiseAll);
    this.refreshOn(App.trump.events, this.updateView);
  }

  protected override initData(): void {
    const souls = App.trump.souls();
    // The first soul with a red dot is preselected. If the third is the first such, this is 2; if
    // there is none it is -1, and `Math.max` below selects the first soul.
    const growing = souls.findIndex(({ sonType }) => trumpChecks.getTrumpSoulCardRed(sonType));
    this.parts.soulList.set({ items: souls, selectedIndex: Math.max(0, growing) }).scrollToIndex(growing);
    // Called outright, so that the first drawing does not depend on the list sending `change` for
    // a selection made in code.
    this.showSoul();
  }

  private showSoul(): void {
    const { parts, soul } = this;
    if (!soul) return;
    // Forgetting the grade keeps the effect silent on a change of soul. Otherwise going from a
    // soul of grade 2 to one of grade 5 would pass for a rise.
    this.grade = undefined;
    parts.soulImg.source = trumpArt.soulCard(soul.icon ?? 0);
    parts.partGroup.disposeChildren();
    for (const part of App.trump.partsOf(soul.sonType)) parts.partGroup.addChild(new TrumpSoulItem(part));
    this.updateView();
  }

  private updateView(): void {
    const { parts, soul } = this;
    if (!soul) return;
    const { trump } = App;
    const grade = trump.gradeOf(soul);
    const grows = grade < soul.maxgrade;
    // With no grade remembered, the fallback compares the grade with itself and nothing plays.
    // Afterwards a step from 0 to 1 plays `jihuo`, and one from 1 to 2 plays `jinjie`.
    if (grade > (this.grade ?? grade))
      SuccessTips.playEffect(this.grade === 0 ? SuccessTips.jihuo : SuccessTips.jinjie);
    this.grade = grade;
    parts.nameLab.set({ text: Language.getString("soul_name", soul.name ?? "", grade), quality: soul.qua ?? 0 });
    parts.power.update(trump.getMainAttrVec(soul.sonType)?.attrcap ?? 0);
    parts.attrs.compare(trump.attrsOf(soul), grows ? trump.attrsOf(soul, grade + 1) : undefined);
    parts.upBtn.visible = parts.onekeyBtn.visible = grows;
    parts.maxImg.visible = !grows;
    // The dots have different sources: this one is the verdict on the soul's own row, the next one
    // a check by `sonType`.
    showRedPoint(parts.upBtn, trump.raise(soul).ok);
    showRedPoint(parts.onekeyBtn, trumpChecks.getTrumpSoulCardRed(soul.sonType));
  }

  private raise(): void {
    const { soul } = this;
    if (soul) actOn(App.trump.raise(soul), () => TrumpMsgProxy.requestUp(soul.masType, soul.sonType));
  }

  private raiseAll(): void {
    const { soul } = this;
    // The verdict is asked for the row that `nextOf` picks, not for the soul's own, and the
    // request names only the `sonType`.
    if (soul) actOn(App.trump.raise(App.trump.nextOf(soul.sonType)), () => TrumpMsgProxy.requestAutoUp(soul.sonType));
  }
}
