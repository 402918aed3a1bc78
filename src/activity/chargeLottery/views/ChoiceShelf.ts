/*
 * Offers the prizes of one level and lets taps pick as many as the level has slots. `show` fills
 * the cells and takes over the choice already in the pool, `toggle` changes it, and `mark` then
 * brings the lit cells and the title in line with it. The choice stays local until the popup reads
 * `chosen`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { Component, type PartsOf, row, skin } from "@/engine";
import { caption, insetPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { type LotteryPlace, PLACES, prizesOfLevel } from "../rules";

/**
 * The cells are built once, so this is the most that a shelf can show.
 */
const MOST_PRIZES = 5;

const shelfSkin = skin("ChoiceShelf", () => {
  const titleTxt = caption(ONE_LINE);
  const cells = Array.from({ length: MOST_PRIZES }, () =>
    new LuckyDrawItem().set({ touchChildren: false, touchThrough: false }),
  );
  const root = insetPanel(
    { padding: spacing.sm, gap: spacing.xs },
    titleTxt,
    row({ justify: "center", gap: spacing.xs }, ...cells),
  );
  return { root, parts: { titleTxt, cells } };
});

/** The prizes of one level, of which the player chooses as many as it has slots. */
export class ChoiceShelf extends Component<PartsOf<typeof shelfSkin>> {
  /** The places of the chosen prizes. */
  chosen: number[] = [];
  private readonly slots: readonly LotteryPlace[];

  constructor(private readonly level: number) {
    super(shelfSkin);
    this.slots = PLACES.filter((place) => place.level === level);
    for (const [place, cell] of this.parts.cells.entries()) cell.on("tap", () => this.toggle(place));
  }

  get isFull(): boolean {
    return this.chosen.length === this.slots.length;
  }

  show(round: number): void {
    const pool = App.funny.chargeRewardPool;
    const prizes = prizesOfLevel(round, this.level);
    // A slot without a choice adds nothing, and the rest close up: 4, none and 1 in the pool of
    // level 3 give [4, 1].
    this.chosen = this.slots.flatMap(({ key }) => pool[key] ?? []);
    for (const [place, cell] of this.parts.cells.entries()) {
      cell.visible = place < prizes.length;
      cell.show(prizes[place], false);
    }
    this.mark();
  }

  /**
   * A full shelf has to give up a prize before it takes another. On level 2, with two slots and
   * [0, 3] chosen, a tap on 3 leaves [0], while a tap on 1 only shows the tip.
   */
  private toggle(place: number): void {
    if (this.chosen.includes(place)) this.chosen = this.chosen.filter((chosen) => chosen !== place);
    else if (this.isFull) showTip("lottery31", this.slots.length);
    else this.chosen = [...this.chosen, place];
    this.mark();
  }

  private mark(): void {
    const { titleTxt, cells } = this.parts;
    for (const [place, cell] of cells.entries()) cell.lit = this.chosen.includes(place);
    titleTxt.text = Language.getString("lottery_level", this.level, this.chosen.length, this.slots.length);
  }
}
