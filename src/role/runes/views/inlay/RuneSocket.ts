/*
 * Shows one slot of the rune circle and opens the choice of runes for it on a tap. It keeps
 * nothing but its slot number: each refresh reads the player's grade and the inlaid runes from App
 * again. RUNE_EVENTS trigger the refresh, and initData runs it once so that the slot is filled
 * before the first event.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { colors, lock, ONE_LINE, outlinedText, qualityColor } from "@/widgets/theme";
import { isSlotRed, RUNE_EVENTS } from "../../redPoints";
import { isSlotOpen, slotLevels } from "../../rules";
import { FREE_SLOT } from "../../runeArt";
import { runeIcon } from "../RuneIcon";
import { RuneInlayPop } from "./RuneInlayPop";

const socketSkin = skin("RuneSocket", () => {
  const item = runeIcon();
  const addImg = image({ ...CENTER, source: FREE_SLOT });
  const lockImg = lock(CENTER);
  const nameTxt = outlinedText({ ...ONE_LINE, size: 15, width: 110 });
  const root = column({ width: 110, gap: 2, align: "center" }, group(item, addImg, lockImg), nameTxt);
  return { root, parts: { item, addImg, lockImg, nameTxt } };
});

/** One slot of the circle: locked, empty or holding a rune. */
export class RuneSocket extends BaseUI<PartsOf<typeof socketSkin>> {
  constructor(private readonly slot: number) {
    super("RuneSocket", socketSkin);
    this.name = `slot${slot}`;
  }

  private get isOpen(): boolean {
    return isSlotOpen(this.slot, App.playerVo.grade);
  }

  /**
   * Slot 1 is at index 0 of slotLevels. A slot beyond the end of that list gives 0.
   */
  private get opensAt(): number {
    return slotLevels()[this.slot - 1] ?? 0;
  }

  protected override initData(): void {
    this.onTap(this, this.choose);
    this.refreshOn(RUNE_EVENTS, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { item, addImg, lockImg, nameTxt } = this.parts;
    const rune = App.rune.inlaid[this.slot - 1];
    item.set({ rune, showRedPoint: isSlotRed(this.slot) });
    // The free-slot picture and the lock never show together: an open slot without a rune has the
    // first, a closed one the second, and an open one with a rune neither.
    addImg.visible = this.isOpen && !rune;
    lockImg.visible = !this.isOpen;
    // A rune's name takes precedence even over the locked text; opensAt fills the text that stands
    // in when there is no rune.
    nameTxt.text = rune?.name ?? Language.getString(this.isOpen ? "rune_slot_free" : "rune_slot_locked", this.opensAt);
    nameTxt.textColor = rune ? qualityColor(rune.quality) : colors.textSoft;
  }

  private choose(): void {
    // isOpen is worked out anew at the tap, so a grade gained since the last refresh already
    // counts.
    if (this.isOpen) App.ui.popup(UIConst.RUNE, RuneInlayPop, null, this.slot);
    else showTip("rune_slot_locked", this.opensAt);
  }
}
