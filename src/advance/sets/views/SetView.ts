/*
 * Shows the sets of one system and lets the player raise the selected one. `listSets` fills the
 * strip and fixes the layout for the system, `showSet` rebuilds picture and pieces for a
 * selection, and `updateView` redraws the figures that depend on progress. Each of them ends in
 * the next, while an event of the model enters at `updateView` alone. The selection lives in the
 * list and is read through `shownSet`.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { cssColor } from "@/widgets/theme";
import type { SetManager } from "../SetManager";
import { PieceItem } from "./PieceItem";
import { SetAttrPop } from "./SetAttrPop";
import { setViewSkin } from "./SetView.skin";
import { sidePlace } from "./sidePlace";

/** Close to the picture, and clear of the round button in the corner. */
const PIECE_DISTANCE = 128;
const ABOVE_POWER = -8;
const PICTURE_HEIGHT = { flanked: 170, aboveShelf: 88 } as const;

/** The sets of a system, and the selected one with its pieces and its next grade. */
export class SetView extends BaseUI<PartsOf<typeof setViewSkin>> {
  constructor(
    protected readonly model: SetManager,
    id = "SetView",
  ) {
    super(id, setViewSkin);
  }

  private get shownSet(): UpgradeTemp | undefined {
    return this.parts.setList.selectedItem?.row;
  }

  protected override initEvent(): void {
    const { model } = this;
    const { setList, attrBtn, upBtn } = this.parts;
    this.addEnginEvent(setList, "change", this.showSet);
    this.onTap(attrBtn, () => App.ui.popup(model.system.screen, SetAttrPop, null, model, this.shownSet));
    this.onTap(upBtn, this.raise);
    // Just the figures are redrawn here. The pieces need no rebuilding, as each `PieceItem`
    // listens to the same events.
    this.refreshOn(model.events, this.updateView);
  }

  protected override initData(): void {
    this.listSets();
  }

  /** Hook: the sets to show. */
  protected sets(): UpgradeTemp[] {
    return this.model.sets();
  }

  protected listSets(): void {
    const { model, parts } = this;
    const sets = this.sets();
    // Opens on the first set with a red dot. If there is none this is -1, which `Math.max` turns
    // into the first set for the selection.
    const growing = sets.findIndex((set) => model.dot(set));
    parts.setList
      .set({ items: sets.map((row) => ({ model, row })), selectedIndex: Math.max(0, growing) })
      .scrollToIndex(growing);
    parts.sets.visible = sets.length > 1;
    parts.shelf.visible = !model.system.flanked;
    const height = model.system.flanked ? PICTURE_HEIGHT.flanked : PICTURE_HEIGHT.aboveShelf;
    // Keeps the picture at three to four: a height of 88 gives a width of 66, and 170 gives 127.5.
    parts.setImg.set({ width: (height * 3) / 4, height, verticalCenter: ABOVE_POWER });
    this.showSet();
  }

  private showSet(): void {
    const { parts, model, shownSet: set } = this;
    if (!set) return;
    const { flanked, art } = model.system;
    const pieces = model.piecesOf(set);
    parts.setImg.source = art.set(set.icon ?? 0);
    parts.nameLab.set({ text: set.name ?? "", quality: set.qua ?? 0 });
    const place = flanked ? parts.sideGroup : parts.shelfGroup;
    // Clears the pieces of the set shown before; otherwise those of the new one would be added
    // beside them.
    place.disposeChildren();
    for (const [index, piece] of pieces.entries()) {
      const item = place.addChild(new PieceItem(model, piece));
      // With five pieces, index 3 goes to the right, the second of two rows there: 128 across and
      // (1 - 0.5) * 116 = 58 down. In a shelf the row does the placing.
      if (flanked) item.set(sidePlace(index, pieces.length, PIECE_DISTANCE));
    }
    this.updateView();
  }

  private updateView(): void {
    const { parts, model, shownSet: set } = this;
    if (!set) return;
    const grade = model.gradeOf(set.sonType);
    // May skip numbers: with thresholds 3 and 6 in `p6`, grade 3 leads to 6. Past the last
    // threshold it is one more than the grade, and a result above `maxgrade` means the top.
    const next = model.nextGrade(set);
    const atTop = next > set.maxgrade;
    const [met, needed] = model.conforming(set);
    parts.power.update(model.attrsOf(set)?.attrcap ?? 0);
    // At grade 0 the left side is undefined, as a set gives nothing before it is activated; at the
    // top it is the right side that is missing.
    parts.attrs.compare(model.setAttrs(set), atTop ? undefined : model.setAttrs(set, next));
    parts.proLab.richText = atTop
      ? Language.getString("public014")
      : Language.getString("sets_progress", next, cssColor(met === needed ? Color.C : Color.D), met, needed);
    parts.upBtn.set({ label: Language.getString(grade > 0 ? "public088" : "public012"), visible: !atTop });
    showRedPoint(parts.upBtn, model.raiseSet(set).ok);
  }

  private raise(): void {
    const { model, shownSet: set } = this;
    if (!set) return;
    // Chosen from the grade before the request: above 0 the set is rising, at 0 it is being
    // activated.
    const banner = model.gradeOf(set.sonType) > 0 ? SuccessTips.jinjie : SuccessTips.jihuo;
    // The verdict is worked out anew at the tap and handed to `actOn` together with the action, so
    // the button needs no check of its own.
    actOn(model.raiseSet(set), () => {
      SuccessTips.playEffect(banner);
      model.sendRaise(set);
    });
  }
}
