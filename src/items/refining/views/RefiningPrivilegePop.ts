/*
 * Lists the conditions for the slots of App.refin and for claiming all at once, one coloured line
 * of text each. The list is built on opening, from the privilege rows and what the player has
 * reached at that moment.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseEightTeenPxLab } from "@/widgets/rows/textRows";
import { colors, cssColor, insetPanel, spacing } from "@/widgets/theme";
import { claimAllRow } from "../rules";

class RefiningTQItem extends BaseEightTeenPxLab {}

const privilegePopSkin = skin("RefiningPrivilegePop", () => {
  const privilegeList = list({ renderer: RefiningTQItem, gap: spacing.sm, width: 260, alignSelf: "center" });
  const frameGroup = popGroup("refining_privileges", insetPanel(privilegeList));
  return { root: frameGroup, parts: { frameGroup, privilegeList } };
});

/**
 * The numbers come first, then the colour, then the description, and the texts must take them in
 * that order. A slot line passes its number, so its colour is the second argument; in the claim
 * line it is the first.
 */
function line(key: string, row: PrivilegeTemp | undefined, ...args: number[]): string {
  const color = cssColor(PrivilegeHelp.isReachByTemp(row) ? colors.gain : colors.textMuted);
  return Language.getString(key, ...args, color, row?.desc ?? "");
}

/** What unlocks each slot and the one-key claim; in green, what the player has. */
export class RefiningPrivilegePop extends BasePopFrame<PartsOf<typeof privilegePopSkin>> {
  constructor() {
    super("RefiningPrivilegePop", privilegePopSkin);
  }

  protected override initData(): void {
    // Slots are numbered from 1 for the player, so index 0 reads as slot 1.
    const slots = App.refin.slotTerms.map((row, index) => line("refining_slot_rule", row, index + 1));
    this.parts.privilegeList.items = [...slots, line("refining_claim_rule", claimAllRow())];
  }
}
