/*
 * Shows one foe as a small tile with head, name and life bar, and passes taps on. Whom it shows is
 * settled by the `find` function given to the constructor: each `update` asks it again and keeps
 * the answer in `role`, which the tap handlers read later. The tile does not refresh itself, so
 * its owner has to call `update` whenever foe or life may have changed.
 */
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, type PartsOf, row, skin } from "@/engine";
import { percentOfLife } from "@/pve/modes/hud/UltimateBlongView";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  colors,
  glassPanel,
  hint,
  ONE_LINE,
  outlinedText,
  progressBar,
  smallDangerButton,
  spacing,
} from "@/widgets/theme";

const slotSkin = (titleKey: string) =>
  skin("FoeSlot", () => {
    // Starts hidden, and this class never shows it, though its tap is wired in `initEvent` all the
    // same.
    const attackBtn = smallDangerButton("ruinsboss18", { width: 56, height: 34, visible: false });
    const head = headView({ size: 44 });
    const blaze = loopingEffect({ ...CENTER, scaleX: 0.7, scaleY: 0.7 });
    const titleTxt = hint(titleKey, { textColor: colors.textGold });
    const nameTxt = outlinedText({ ...ONE_LINE, size: 15, textAlign: "left", maxWidth: 84 });
    const lifeBar = progressBar({ tone: "red", labelled: false, width: 84, height: 10, maximum: 100 });
    const root = glassPanel(
      { padding: spacing.xs, touchThrough: false },
      row({ gap: spacing.xs }, group(blaze, head), column({ gap: 1 }, titleTxt, nameTxt, lifeBar), attackBtn),
    );
    return { root, parts: { blaze, head, nameTxt, lifeBar, attackBtn } };
  });

/** A foe worth going for. A tap on the head turns the player on him, and one on the rest tells more. */
export class FoeSlot extends BaseUI<PartsOf<ReturnType<typeof slotSkin>>> {
  role: RoleHandler | undefined;

  constructor(
    titleKey: string,
    private readonly find: () => RoleHandler | undefined,
    private readonly onDetails: (slot: FoeSlot) => void,
  ) {
    super("FoeSlot", slotSkin(titleKey));
    // Stays hidden until an `update` finds somebody.
    this.visible = false;
  }

  update(): void {
    const role = this.find();
    const { head, nameTxt, lifeBar } = this.parts;
    this.visible = role !== undefined;
    // Head and name are filled only when the handler is another one than last time, so this test
    // must come before `role` is overwritten. After a call that found nobody, `role` is undefined
    // and even the same foe is filled in again.
    if (role && role !== this.role) {
      head.player = role.data;
      nameTxt.text = role.data.name;
    }
    this.role = role;
    // Life changes while the foe stays the same, so the bar is set on each call.
    if (role) lifeBar.value = percentOfLife(role);
  }

  protected override initEvent(): void {
    const { head, attackBtn } = this.parts;
    for (const part of [head, attackBtn]) {
      this.onTap(part, () => {
        // Reads `role` at the moment of the tap, so the handlers need no renewal when the foe
        // changes.
        if (this.role) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, this.role.data);
      });
    }
    // Listens on the whole tile, head and button included; the two `contains` tests keep a tap on
    // those from opening the details as well.
    this.onTap(this, ({ target }) => {
      if (!head.contains(target) && !attackBtn.contains(target)) this.onDetails(this);
    });
  }
}
