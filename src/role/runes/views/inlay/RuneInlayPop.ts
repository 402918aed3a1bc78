/*
 * Offers the runes that fit one slot and sends the player's pick. preData stores the slot number
 * that initData reads to fill the list, so it has to come first. A tap on a row and the take-off
 * button both end in inlay, which sends one message and closes the window; the get button closes
 * it and opens the refine page.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { RuneTab } from "../../protocol";
import { RuneMsgProxy } from "../../RuneMsgProxy";
import { RuneInlayItem } from "./RuneInlayItem";

const NO_RUNE = 0;

const inlayPopSkin = skin("RuneInlayPop", () => {
  const runeList = list({ renderer: RuneInlayItem, gap: spacing.sm });
  const emptyTip = emptyListTip("rune_none_fits", CENTER);
  const takeOffBtn = secondaryButton("rune_take_off");
  const getBtn = primaryButton("rune_get");
  const body = group({ flex: 1 }, scroller(FILL, runeList), emptyTip);
  const frameGroup = popGroup("rune_choose", { height: 640 }, body, footer(takeOffBtn, getBtn));
  return { root: frameGroup, parts: { frameGroup, runeList, emptyTip, takeOffBtn, getBtn } };
});

/** The runes that fit a slot. A tap inlays one. */
export class RuneInlayPop extends BasePopFrame<PartsOf<typeof inlayPopSkin>> {
  private slot = 1;

  constructor() {
    super("RuneInlayPop", inlayPopSkin);
  }

  override preData(slot: number): void {
    this.slot = slot;
  }

  protected override initData(): void {
    const { runeList, emptyTip, takeOffBtn, getBtn } = this.parts;
    // Slots count from 1 and the array from 0, so slot 3 reads index 2. Undefined means that the
    // slot holds nothing.
    const present = App.rune.inlaid[this.slot - 1];
    const candidates = App.rune.candidatesFor(this.slot);
    // Equal power is not stronger: 500 against 500 gives false. An empty slot counts as 0, so
    // there any positive power gives true.
    runeList.items = candidates.map((info) => ({ info, state: (info.p2 ?? 0) > (present?.p2 ?? 0) }));
    emptyTip.visible = candidates.length === 0;
    takeOffBtn.visible = present !== undefined;

    runeList.on("itemTap", (index) => this.inlay(candidates[index]?.id ?? NO_RUNE));
    this.onTap(takeOffBtn, () => this.inlay(NO_RUNE));
    this.onTap(getBtn, () => {
      this.__closeBtnHandler();
      SwitchHelps.openRuneFrame(RuneTab.Refine);
    });
  }

  private inlay(id: number): void {
    // Taps that land while the window is already closing send nothing.
    if (this.isCloseing) return;
    RuneMsgProxy.sendInlayRune(this.slot, id);
    this.__closeBtnHandler();
  }
}
