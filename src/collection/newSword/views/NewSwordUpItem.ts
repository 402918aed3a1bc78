/*
 * Shows one part that a sword unlocks by its grade, as a slot with a picture, a label and a red
 * dot. It draws itself on creation and on each sword event, and a tap opens the popup for its
 * part.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { SWORD_EVENTS } from "../NewSwordManager";
import { SwordType } from "../protocol";
import { newSwordChecks } from "../redPoints";
import { swordArt } from "../swordArt";
import { NSUpItemPopUI } from "./NSUpItemPopUI";

/** What a grade of the sword unlocks. */
export class NewSwordUpItem extends SlotButton {
  constructor(private readonly part: number) {
    super();
    this.name = "NewSwordUpItem";
    this.on("tap", () => App.ui.popup(null, NSUpItemPopUI, null, part));
    listenWhileAlive(this, SWORD_EVENTS, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { ns } = App;
    const row = rowOf(SwordType.UpPart, this.part);
    if (!row) return;
    const unlocksAt = ns.getUpPartUnLockLv(this.part);
    // The owning sword's grade is compared, not the part's level. With unlocksAt at 10, grade 9
    // still shows the condition, while grade 10 shows the part's level, such as +0.
    const isOpen = ns.getUpBySub(Number(row.p1)) >= unlocksAt;
    const label = isOpen ? `+${ns.getUpPartLv(this.part)}` : Language.getString("gameset06", unlocksAt);
    this.show(swordArt.upPart(row.icon ?? 0), label, isOpen);
    showRedPoint(this, newSwordChecks.nSUpPartRed(this.part));
  }
}
