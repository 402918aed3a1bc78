/*
 * Draws the bar at the top of the war map with badge, name and remaining strength of both guilds
 * and the countdown between them. Names, badges and the end time are read from `App.familywar`
 * again on the war and battle events. The strength takes a separate path: it is drawn once at the
 * start and after that only when `showStrength` is called. Arrays of two parts hold the sides, the
 * left one at index 0.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { badgePicture } from "@/guild/model/guildArms";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { figure, glassPanel, ONE_LINE, outlinedText, progressBar, spacing } from "@/widgets/theme";
import type { WarSide } from "../protocol";

/**
 * Strength is given in per mille, so a value of 750 fills three quarters of the bar.
 */
const FULL = 1000;

const topSkin = skin("FamilyWarTopView", () => {
  const side = (tone: "jade" | "red") => {
    const badge = image("", { width: 40, height: 40 });
    const name = outlinedText({ ...ONE_LINE, size: 17 });
    const bar = progressBar({ tone, labelled: false, maximum: FULL, value: FULL, width: 140, height: 14 });
    return { badge, name, bar, texts: column({ width: 144, gap: 4, align: "center" }, name, bar) };
  };
  // The left side is jade and the right one red. The order in the part arrays below is the same
  // and has to match that of `strength` and of `s1`, `s2`.
  const [own, foe] = [side("jade"), side("red")];
  const timeTxt = countdown(undefined, { ...ONE_LINE, width: 90, textAlign: "center" });
  const middle = column({ gap: 0, align: "center" }, figure("lxw_versus", { size: 26 }), timeTxt);
  return {
    root: glassPanel(
      { left: 6, right: 6, top: 6, padding: spacing.sm },
      row({ gap: spacing.xs, justify: "between" }, own.badge, own.texts, middle, foe.texts, foe.badge),
    ),
    parts: {
      timeTxt,
      badges: [own.badge, foe.badge],
      names: [own.name, foe.name],
      bars: [own.bar, foe.bar],
    },
  };
});

/** Over the map: both guilds, what they have left, and the time. */
export class FamilyWarTopView extends BaseUI<PartsOf<typeof topSkin>> {
  constructor() {
    super("FamilyWarTopView", topSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    // Neither event touches the bars, as `updateView` leaves them alone.
    this.refreshOn([GEvent.FAMILY_WAR_BATTLE, GEvent.UPDATE_FAMILY_WAR], this.updateView);
    this.updateView();
    this.showStrength(App.familywar.strength);
  }

  showStrength(strength: readonly number[]): void {
    // A side without a value is shown as empty, not as full.
    for (const [index, bar] of this.parts.bars.entries()) bar.value = strength[index] ?? 0;
  }

  private updateView(): void {
    const { timeTxt, badges, names } = this.parts;
    const { warInfo, battleInfo } = App.familywar;
    // `s1` goes to the left side and `s2` to the right one. A guild that is not known yet gets an
    // empty name.
    for (const [index, side] of [warInfo.s1, warInfo.s2].entries()) {
      const { n = "", badge }: WarSide = side;
      badges[index]?.set({ source: badgePicture(badge) });
      names[index]?.set({ text: n });
    }
    // The two events come for many reasons besides a new end time. Comparing first leaves the
    // running countdown untouched when the end has not moved.
    if (timeTxt.endSecond !== battleInfo.e) timeTxt.endSecond = battleInfo.e;
  }
}
