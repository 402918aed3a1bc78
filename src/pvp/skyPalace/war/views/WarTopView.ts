/*
 * Draws the score board and one chip per tower, and turns a tap on a chip into a selected foe.
 * Chips and bars are built from `TOWERS` in its order, so one index means the same tower in
 * `chips`, `bars` and `TOWERS`; `updateView` and `choose` both pass it to `towerAt` to reach the
 * tower on the map. The scores are read from `App.lx.lxwMapInfo` at each refresh, whereas the end
 * of the war is read once, in `initData`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { column, group, image, type PartsOf, row, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, figure, goldPanel, ONE_LINE, progressBar, spacing, valueText } from "@/widgets/theme";
import { Camp, TOWERS } from "../battlefield";
import type { MapLingXiaoWarObiter } from "../MapLingXiaoWarObiter";
import { campArt } from "../warArt";

const CHIP = { width: 68, height: 64 };
/**
 * Maximum of the life bars, and the stand-by for a tower's full life when the map has none to
 * tell.
 */
const FULL = 100;

/** A tower's picture over its life. A tap goes for it, or to its defence. */
function towerChip({ camp }: (typeof TOWERS)[number]) {
  const picture = image(campArt.tower(camp), { width: 44, height: 44, horizontalCenter: 0, top: 0 });
  const bar = progressBar({
    tone: camp === Camp.Red ? "red" : "jade",
    labelled: false,
    maximum: FULL,
    value: FULL,
    left: 4,
    right: 4,
    bottom: 2,
    height: 10,
  });
  return { bar, chip: group({ ...CHIP, touchThrough: false }, picture, bar) };
}

/**
 * The chips are made once per skin and then split into two lists of equal order, the touchable
 * groups and their bars. Filtering or sorting one of them alone would show one tower's life on
 * another's chip.
 */
const topSkin = skin("WarTopView", () => {
  const chips = TOWERS.map(towerChip);
  const redTxt = figure({ ...ONE_LINE, width: 130, textColor: colors.warning, gradient: undefined });
  const blueTxt = figure({ ...ONE_LINE, width: 130, textColor: colors.link, gradient: undefined });
  const timeTxt = countdown(undefined, { ...ONE_LINE, width: 110 });
  const ownTxt = valueText({ ...ONE_LINE, width: 110, textColor: colors.textGold });
  const side = (camp: number) => image(campArt.mark(camp), { width: 26, height: 26 });
  const scores = row(
    { justify: "center", gap: spacing.xs },
    side(Camp.Red),
    redTxt,
    column({ gap: 0 }, timeTxt, ownTxt),
    blueTxt,
    side(Camp.Blue),
  );
  const towers = row({ justify: "evenly", gap: spacing.xs }, ...chips.map(({ chip }) => chip));
  return {
    // Opaque: towers as large as the board pass beneath it.
    root: goldPanel({ left: 6, right: 6, top: 6, padding: spacing.xs, gap: 2 }, scores, towers),
    parts: {
      redTxt,
      blueTxt,
      timeTxt,
      ownTxt,
      chips: chips.map(({ chip }) => chip),
      bars: chips.map(({ bar }) => bar),
    },
  };
});

/** Over the map: the scores of both camps, the time left and the life of all towers. */
export class WarTopView extends BaseUI<PartsOf<typeof topSkin>> {
  constructor(private readonly map: MapLingXiaoWarObiter) {
    super("WarTopView", topSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    // Set once: `updateView` leaves the countdown alone, so a later change of `lxwInfo.time` does
    // not reach it.
    this.parts.timeTxt.endSecond = App.lx.lxwInfo.time;
    for (const [index, chip] of this.parts.chips.entries()) this.onTap(chip, () => this.choose(index));
    // Scores, attacks and changes of the boss nodes redraw the view as they happen, and the
    // heartbeat covers whatever comes without one of these events.
    this.refreshOn(
      [GEvent.LXW_MAP_SCORE, GEvent.MAP_ATTACK, GEvent.MAP_BOSS_NODES, QVEvent.HEARTBEAT],
      this.updateView,
    );
    this.updateView();
  }

  private updateView(): void {
    const { redTxt, blueTxt, ownTxt, bars, chips } = this.parts;
    const { score_1, score_2, score } = App.lx.lxwMapInfo;
    redTxt.text = String(score_1);
    blueTxt.text = String(score_2);
    ownTxt.richText = Language.getString("lxw_own_score", score);
    for (const [index, bar] of bars.entries()) {
      // A tower that is gone from the map, or has no attributes, falls back to 0 of 100: its bar
      // is empty and its chip fades to 0.35. The default for `hp` keeps the share from being taken
      // of `undefined`.
      const { lefthp = 0, hp = FULL } = this.towerAt(index)?.data.attr ?? {};
      bar.value = inPercent(lefthp, hp);
      chips[index]?.set({ alpha: lefthp > 0 ? 1 : 0.35 });
    }
  }

  private choose(index: number): void {
    // A fallen tower is not found, so a tap on its faded chip does nothing. For a standing one
    // just the id is sent; whoever listens to the event acts on it.
    const tower = this.towerAt(index);
    if (tower) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, { id: tower.data.id });
  }

  /** Nothing once it has fallen. */
  private towerAt(index: number) {
    // Matched by node type and not by place in the list, so the order of `map.towers` does not
    // matter and a tower that drops out does not shift the others.
    return this.map.towers.find(({ data }) => data.nodeType === TOWERS[index]?.nodeType);
  }
}
