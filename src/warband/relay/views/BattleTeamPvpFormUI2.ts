/*
 * Shows the two line-ups of a relay against each other, with names, power and god force, before
 * the fight. The skin is built from the form handed to the constructor, so a view serves one form.
 * After `show`, `initData` plays the entrance, waits `SHOWN_MS` once it is complete, then removes
 * the view and calls `done`.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, column, Ease, type PartsOf, row, skin, ticker, timeline, track } from "@/engine";
import { versusSign } from "@/pve/modes/hud/versusSign";
import { glassPanel, outlinedText, spacing } from "@/widgets/theme";
import type { RelayForm } from "../../model/modeRecords";
import { BAND_SIZE } from "../../model/rules";
import { BattleTeamPvpMemberItem } from "./BattleTeamPvpMemberItem";

/**
 * Counted from the end of the entrance, not from its start.
 */
const SHOWN_MS = 1500;

/**
 * The defaults stand in for fields that the form leaves undefined, so a missing side still draws
 * as a panel with blank name and zero values.
 */
const introSkin = ({ self = [], other = [], names = ["", ""], powers = [0, 0], godForces = [0, 0] }: RelayForm) =>
  skin("BattleTeamPvpFormUI2", () => {
    // The cells follow the band's size and not the number of fighters: a place without one passes
    // `undefined`, which the item draws as empty, and both sides keep the same width.
    const places = sequence(BAND_SIZE);
    const cells = (fighters: typeof self) => places.map((place) => new BattleTeamPvpMemberItem(fighters[place]));
    const side = (index: 0 | 1, fighters: typeof self) =>
      glassPanel(
        { gap: spacing.sm, align: "center" },
        outlinedText({ text: names[index], size: 24, bold: true }),
        row({ gap: spacing.sm, justify: "center" }, ...cells(fighters)),
        row(
          { gap: spacing.md, justify: "center" },
          outlinedText({
            richText: Language.getString("public018", StringUtil.formatNumber_4(powers[index])),
            wordWrap: false,
          }),
          godForceAttrView({ value: godForces[index], touchEnabled: false }),
        ),
      );
    const [own, versus, foes] = [side(0, self), versusSign(), side(1, other)];
    // The sides slide in from left and right over 350 ms. The sign waits out those 350 and lands
    // in 250 more, so its track ends at 600.
    const show_mc = timeline(
      track(own, (tween) => tween.set({ alpha: 0, shiftX: -300 }).to({ alpha: 1, shiftX: 0 }, 350, Ease.backOut)),
      track(foes, (tween) => tween.set({ alpha: 0, shiftX: 300 }).to({ alpha: 1, shiftX: 0 }, 350, Ease.backOut)),
      track(versus, (tween) => tween.set({ alpha: 0, zoom: 4 }).wait(350).to({ alpha: 1, zoom: 1 }, 250, Ease.quadIn)),
    );
    return {
      root: column({ ...CENTER, verticalCenter: -50, gap: spacing.md, align: "center" }, own, versus, foes),
      parts: { show_mc },
    };
  });

/** Presents the two bands before their relay. */
export class BattleTeamPvpFormUI2 extends BaseUI<PartsOf<ReturnType<typeof introSkin>>> {
  constructor(
    form: RelayForm,
    private readonly done: () => void,
  ) {
    super("BattleTeamPvpFormUI2", introSkin(form));
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Cover);
  }

  protected override initData(): void {
    const { show_mc } = this.parts;
    // The listener is set before `play`, so the end of the entrance cannot be missed.
    show_mc.on("complete", () => {
      // The pending wait is handed to `own`, which ties it to the life of this view.
      this.own(
        ticker.after(SHOWN_MS, () => {
          // The view goes first, so whatever `done` starts, such as the change of map, finds it
          // already gone.
          this.dispose();
          this.done();
        }),
      );
    });
    show_mc.play();
  }
}
