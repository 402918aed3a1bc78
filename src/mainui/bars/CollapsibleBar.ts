/*
 * Adds folding to a table-driven bar. A tap on the toggle flips `displayState`, whose setter has
 * the buttons placed again and then plays the slide. `place` works out from that state and the
 * player's chapter which buttons remain, and passes them in sections to the subclass, which knows
 * the geometry. The subclass's skin must provide `switchBtn` and `bigGroup`.
 */
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { type Button, button, Ease, type Group, group, type Image, image, type Props, skin, Tween } from "@/engine";
import { whiteListChapter } from "../barTables";
import type { BarButton } from "../buttons/BarButton";
import { TopToolsBaseBtn } from "../buttons/TopToolsBaseBtn";
import { mainArt } from "../mainArt";
import { TableBar } from "./TableBar";

export const TOGGLE_SIZE = 36;
const SLIDE = { from: -35, ms: 300 };

const toggleSkin = skin("FoldToggle", () => {
  const half = TOGGLE_SIZE / 2;
  // The anchor lies in the middle, so the half turn in `whiteGroupUpdate` spins the arrow on the
  // spot. `x` and `y` make up for the shift that the anchor causes.
  const arrow = image(mainArt("fold"), { x: half, y: half, anchorOffsetX: half, anchorOffsetY: half });
  const iconDisplay = image({ right: -2, top: -2 });
  return {
    root: group({ width: TOGGLE_SIZE, height: TOGGLE_SIZE }, arrow, iconDisplay),
    parts: { arrow, iconDisplay },
  };
});

type FoldToggle = Button<{ arrow: Image }>;

export function foldToggle(props: Omit<Props<Button>, "skin">): FoldToggle {
  return button({ skin: toggleSkin, ...props });
}

/** A bar with a toggle that folds away all but its white-listed buttons. */
export abstract class CollapsibleBar<P extends { switchBtn: FoldToggle; bigGroup: Group }> extends TableBar<P> {
  protected override readonly plainButton = TopToolsBaseBtn;
  private _displayState = true;

  /** True while it is expanded. */
  get displayState(): boolean {
    return this._displayState;
  }

  set displayState(expanded: boolean) {
    // Setting the same state again must not replay the slide.
    if (expanded === this._displayState) return;
    this._displayState = expanded;
    this.resetSort();
    this.whiteGroupUpdate();
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.switchBtn, () => {
      this.displayState = !this.displayState;
    });
  }

  protected place(buttons: readonly BarButton[]): void {
    const { switchBtn } = this.parts;
    // Collapsing alone hides nothing before the chapter is reached. If the limit is 10, a
    // collapsed bar at chapter 9 still shows all its buttons, and at chapter 10 only the
    // white-listed ones.
    const folds = !this.displayState && App.playerVo.chapter >= whiteListChapter();
    const foldable = buttons.filter((button) => !this.recordOf(button.btnType).isWhite);
    switchBtn.visible = foldable.length > 0;
    // A folded button's dot would be out of sight, so the toggle shows one in its place. While the
    // bar is open the buttons show their own.
    showRedPoint(switchBtn, folds && foldable.some((button) => button.showRedPoint));

    const shown = folds ? buttons.filter((button) => !foldable.includes(button)) : buttons;
    const permanent = shown.filter((button) => !this.recordOf(button.btnType).isTemp);
    const temporary = shown.filter((button) => !permanent.includes(button));
    // The few buttons of a folded bar share one section, so that temporary ones do not begin
    // another line.
    this.placeSections(folds ? [shown] : [permanent, temporary]);
  }

  /** Each section begins a line of its own. */
  protected abstract placeSections(sections: readonly (readonly BarButton[])[]): void;

  protected whiteGroupUpdate(): void {
    const { bigGroup, switchBtn } = this.parts;
    switchBtn.parts.arrow.rotation = this.displayState ? 0 : 180;
    // A quick second tap can come within the 300 ms. The running slide has to go first, or two
    // tweens would set `shiftY` and `alpha` at once.
    Tween.removeTweens(bigGroup);
    Tween.get<Group>(bigGroup.set({ shiftY: SLIDE.from, alpha: 0 })).to(
      { shiftY: 0, alpha: 1 },
      SLIDE.ms,
      Ease.backOut,
    );
  }
}
