/*
 * Draws one entry of the equipment tab as a button with a picture, a lock, a red dot and perhaps a
 * bubble. The entry supplies the rules and this class only reflects them: gate events refresh
 * visibility and lock, while the entry's own events refresh dot and bubble. A tap passes the gate
 * again before it reaches the entry's click.
 */
import { RankTypeTog } from "@/activity/races/views/RankTypeTog";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, type PartsOf, skin } from "@/engine";
import { lock, redDot } from "@/widgets/theme";
import { TipsShowView4 } from "@/widgets/tips/TipsShowView";
import { isEntryOpen, isEntryRed, isEntryShown, type RoleEntry, type RoleEntryName } from "../roleEntries";

/** Its tail points at the middle of the button. */
const BUBBLE_PLACE = { x: 31, y: -62, includeInLayout: false };

const entrySkin = skin("RoleEquipBottomItem", () => {
  const picture = image({ horizontalCenter: 0, top: 0 });
  const lockImg = lock({ left: 0, top: 0, width: 22, height: 22 });
  const dot = redDot({ right: 0, top: 0 });
  return { root: group({ width: 62, height: 70 }, picture, lockImg, dot), parts: { picture, lockImg, dot } };
});

/** A round button below the figure that leads into another system. */
export class RoleEquipBottomItem extends BaseUI<PartsOf<typeof entrySkin>> {
  /**
   * Set only while the bubble is up, which is how showHint knows not to add a second one.
   */
  private bubble: TipsShowView4 | undefined;

  constructor(
    name: RoleEntryName,
    private readonly entry: RoleEntry,
  ) {
    super(name, entrySkin);
    this.parts.picture.source = `role_json.role_${name}_png`;
    if (entry.races) this.addChild(new RankTypeTog(entry.races).set({ horizontalCenter: 0, top: -8 }));
  }

  protected override initEvent(): void {
    this.onTap(this, this.enter);
    this.refreshOn(GATE_EVENTS, this.showGate);
    this.refreshOn(this.entry.redDot?.events ?? [], this.showHint);
    // The check includes the gate, so a locked entry stays dark even if its own red dot would
    // light.
    bindRedPoint(this.parts.dot, () => isEntryRed(this.entry), this.entry.redDot?.events);
  }

  protected override initData(): void {
    this.showGate();
    this.showHint();
  }

  /**
   * Safe to run repeatedly: a lit entry keeps its bubble, and one that goes dark disposes of it
   * and clears the field so that a later call can build a new one.
   */
  private showHint(): void {
    const { hint } = this.entry;
    if (!hint?.shown() || !isEntryRed(this.entry)) {
      this.bubble?.dispose();
      this.bubble = undefined;
    } else if (!this.bubble) {
      this.bubble = this.addChild(new TipsShowView4().set(BUBBLE_PLACE));
      this.bubble.show(Language.getString(hint.text));
    }
  }

  private showGate(): void {
    // Shown and open are separate tests, so a button can be visible and still wear the lock.
    this.visible = isEntryShown(this.entry);
    this.parts.lockImg.visible = !isEntryOpen(this.entry);
  }

  private enter(): void {
    App.sound.playEff(SoundIds.click_2);
    // Passing true asks the gate to tell the player why the entry is still closed.
    if (isEntryOpen(this.entry, true)) this.entry.click();
  }
}
