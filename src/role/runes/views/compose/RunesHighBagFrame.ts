/*
 * Lets the player pick a rune for one seat of the compose, or just look through the possible ones.
 * The slot arrives through preData and decides the candidates and whether there is a select
 * button. Changes in goods or runes rebuild the list, and a change of selection refreshes the
 * details. Selecting writes the rune to App.rune.selectedRunes, tells RuneComView by an event and
 * closes the popup.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { relist } from "@/widgets/rows/relist";
import { footer, insetPanel, primaryButton } from "@/widgets/theme";
import type { ComposeSlot } from "../../RuneManager";
import { HIGH_GRADE_CAP, isEssenceRune, isHighRune } from "../../rules";
import { RuneDetails } from "../RuneDetails";
import { GRID, RunesHighBagItem } from "../runeCells";

/** In the place of a slot: shows the runes that a compose could take. */
export const LOOK_ONLY = -1;
/**
 * Joins the two real seats with the look-only mode, so select has to rule out LOOK_ONLY before it
 * uses the slot as a key.
 */
type PickerSlot = ComposeSlot | typeof LOOK_ONLY;

const highBagSkin = skin("RunesHighBagFrame", () => {
  const details = new RuneDetails();
  const infoGroup = insetPanel(FILL, details);
  const emptyTip = emptyListTip("rune_none_high", CENTER);
  const runeList = tileList({ ...GRID, gap: 6, renderer: RunesHighBagItem, requireSelection: true });
  const selectBtn = primaryButton("fairyroad1");
  const frameGroup = popGroup(
    "rune102",
    group({ height: 256 }, infoGroup, emptyTip),
    scroller({ minHeight: 90, maxHeight: 176 }, runeList),
    footer(selectBtn),
  );
  return { root: frameGroup, parts: { frameGroup, details, infoGroup, emptyTip, runeList, selectBtn } };
});

/** An inlaid rune may be the first, which stays, but never the second, which is used up. */
function candidatesFor(slot: PickerSlot): GoodsInfo[] {
  const { runes, heighRunesList, selectedRunes, sortRuneArr } = App.rune;
  const chosen = Object.values(selectedRunes);
  // For the first seat every high rune is offered, including inlaid ones and those already chosen.
  // The second seat and the look-only mode start from nothing here and get the spares alone.
  const held = slot === 1 ? runes.filter(isHighRune) : [];
  // Leaves out runes that already sit in a seat, so the second cannot be the same rune as the
  // first.
  const spares = heighRunesList.filter((rune) => !chosen.includes(rune));
  // A high spare is in both lists, and the Set keeps it once. Spreading it makes a new array, so
  // the sort does not reorder the lists of the model.
  const candidates = [...new Set([...held, ...spares])].sort(sortRuneArr);
  return candidates.slice(0, App.player.runeBagSize).filter((rune) => !isEssenceRune(rune));
}

/** Picks the rune for one slot of the compose. */
export class RunesHighBagFrame extends BasePopFrame<PartsOf<typeof highBagSkin>> {
  private slot: PickerSlot = LOOK_ONLY;

  constructor() {
    super("RunesHighBagFrame", highBagSkin);
  }

  private get current(): GoodsInfo | undefined {
    const { items, selectedIndex } = this.parts.runeList;
    // Nothing selected, or a cell without a rune, becomes undefined, which is what updateView
    // compares with.
    return items[selectedIndex] ?? undefined;
  }

  /**
   * Must come before initData, which reads the slot for the button and the candidates.
   */
  override preData(slot: PickerSlot): void {
    this.slot = slot;
  }

  protected override initData(): void {
    const { runeList, selectBtn } = this.parts;
    selectBtn.visible = this.slot !== LOOK_ONLY;
    this.onTap(selectBtn, this.select);
    runeList.on("change", this.updateView, this);
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.RUNE_UPDATE, GEvent.RUNE_SITE], this.updateDatas);
    this.updateDatas();
  }

  private updateDatas(): void {
    relist(this.parts.runeList, candidatesFor(this.slot));
    // Called directly as well as on "change", so the details and the empty tip follow the new list
    // even if the selected index stays the same.
    this.updateView();
  }

  private updateView(): void {
    const { details, infoGroup, emptyTip, selectBtn } = this.parts;
    const rune = this.current;
    // One test settles both: without a rune there are no details to show and nothing to select.
    infoGroup.visible = selectBtn.enabled = rune !== undefined;
    emptyTip.visible = !rune;
    if (!rune) return;
    // The grade is shown against a cap: 300 for a high rune, and for others the value that
    // App.rune.getGrade gives.
    const cap = isHighRune(rune) ? HIGH_GRADE_CAP : App.rune.getGrade(rune);
    details.show(rune, { powerKey: "teamcopy15", grade: Language.getString("rune009", rune.p3 ?? 0, cap) });
  }

  private select(): void {
    const rune = this.current;
    if (!rune || this.slot === LOOK_ONLY) return;
    const { selectedRunes } = App.rune;
    // The first seat also offers the rune that sits in the second. With A and B chosen, picking B
    // as the first leaves B alone and the second seat empty, so one rune cannot fill both.
    if (selectedRunes[2] === rune) delete selectedRunes[2];
    selectedRunes[this.slot] = rune;
    // Sent after the choice is written, because the handler in RuneComView reads selectedRunes
    // again instead of taking the rune from the event.
    DispatcherManager.dispatch(GEvent.UPDATE_SELECTED_RUNES);
    this.__closeBtnHandler();
  }
}
