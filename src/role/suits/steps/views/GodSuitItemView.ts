/*
 * Draws one part of a suit as a tile and decides what a tap on it does. GodSuitView calls
 * updateView with the current tab, which is remembered so that a later tap acts for the tab on
 * show. Grades last shown are kept in App.equip.godSuitGradeDict, outside the tile, and a change
 * against them plays the activation.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { SuitTab } from "../../protocol";
import { SuitTile } from "../../views/SuitTile";
import type { StepSuit } from "../StepSuit";
import { choosePart, chosenPart } from "./chosenPart";
import { GodSuitCastPopUI } from "./GodSuitCastPopUI";
import { GodSuitUpStepView } from "./GodSuitUpStepView";

/** One part of a step family, with its grade on the tab that shows. */
export class GodSuitItemView extends SuitTile {
  private tabType: SuitTab = SuitTab.Step;

  constructor(
    private readonly suit: StepSuit,
    private readonly part: number,
  ) {
    const position = suit.family.parts.indexOf(part);
    // Parts fill two columns in turn: position 5 gives side 1 and row 2.
    super("GodSuitItemView", position % 2, Math.floor(position / 2));
    this.name = `part${part}`;
  }

  updateView(tab: SuitTab): void {
    const { item, gradeTxt, lockImg, lockTxt, selectImg, redPointImg } = this.parts;
    const { suit, part } = this;
    const grade = suit.gradeOn(tab, part);
    const gate = suit.partGate(part);
    // The part gate matters to the step tab alone; on the others a closed part shows its grade and
    // no lock.
    const locked = tab === SuitTab.Step && !gate.passed;
    this.tabType = tab;
    item.data = App.equip.getGoodsInfoByType(part, suit.family.bag);
    // An empty part is greyed for stepping and casting but not for quenching, which needs no worn
    // piece.
    item.gray = tab !== SuitTab.Quench && !suit.wornPiece(part);
    gradeTxt.text = grade > 0 && !locked ? Language.getString("public090", grade) : "";
    lockImg.visible = locked;
    lockTxt.set({ visible: locked, text: Language.getString("godsuit45", gate.camp, gate.floors) });
    if (locked) item.clearEffect();
    selectImg.visible = tab === SuitTab.Quench && part === chosenPart(suit);
    redPointImg.visible = suit.canRaiseOn(tab, part);
    // Quench grades and grade 0 are not noted, so neither starts an animation.
    if (tab !== SuitTab.Quench && grade > 0) this.noteGrade(grade);
  }

  protected override initEvent(): void {
    this.onTap(this, this.open);
  }

  private noteGrade(grade: number): void {
    const shown = App.equip.godSuitGradeDict[this.tabType];
    // A part without a noted grade compares equal to itself, so the first sight is silent. A noted
    // 2 that is now 3 plays the activation.
    if ((shown[this.part] ?? grade) !== grade) this.playActivation();
    shown[this.part] = grade;
  }

  private open(): void {
    const { suit, part } = this;
    const gate = suit.partGate(part);
    // Quenching just moves the selection, casting opens its pop-up without asking the part gate,
    // and stepping needs that gate or explains which floors are missing.
    if (this.tabType === SuitTab.Quench) choosePart(part);
    else if (this.tabType === SuitTab.Cast) App.ui.popup(UIConst.GOD_SUIT, GodSuitCastPopUI, null, part, suit);
    else if (gate.passed) App.ui.popup(UIConst.GOD_SUIT, GodSuitUpStepView, null, part, suit);
    else showTip("godsuit44_1", gate.camp, gate.floors);
  }
}
