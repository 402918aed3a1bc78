/*
 * Draws one part of a soul as a slot and keeps it up to date by itself. The constructor notes the
 * current grade, starts to listen and draws once; after that each event of `App.trump` leads to
 * `refresh`, which compares the grade with the one noted. A tap opens the popup for the same part.
 */
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { EffectData } from "@/widgets/effects/EffectData";
import { trumpChecks } from "../../redPoints";
import { trumpArt } from "../../trumpArt";
import { TrumpSoulItemPopUI } from "./TrumpSoulItemPopUI";

/** One part of a treasure soul. It flashes when it gains a grade. */
export class TrumpSoulItem extends SlotButton {
  private grade: number;

  constructor(private readonly part: UpgradeTemp) {
    super();
    this.name = "TrumpSoulItem";
    // This must come before the first `refresh`, or the slot would flash as soon as it is made.
    this.grade = App.trump.gradeOf(part);
    this.on("tap", () => App.ui.popup("TrumpSoulFrame", TrumpSoulItemPopUI, null, part));
    listenWhileAlive(this, App.trump.events, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { part } = this;
    const grade = App.trump.gradeOf(part);
    if (grade !== this.grade) {
      this.addChild(App.uiEffFactory.getBurst(EffectData.SHENGXING2_MC, this.width / 2, this.height / 2));
    }
    // Noted after the comparison, so that later events at the same grade cause no further flash.
    this.grade = grade;
    const name = part.name ?? "";
    const label = grade > 0 ? Language.getString("soul_name", name, grade) : name;
    this.show(trumpArt.soulPart(part.icon ?? 0), label, grade > 0);
    showRedPoint(this, trumpChecks.getTrumpSoulPartRed(part.sonType));
  }
}
