/*
 * Shows at most one of four markers on a growth button or tab, chosen by the kind of the running
 * race and by the size that fits the place. All four are built hidden, and each race event asks
 * `raceOf` again which one applies.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { goldPill, ONE_LINE, outlinedText } from "@/widgets/theme";
import { RaceKind, type RaceTypes } from "../raceTypes";
import { RACE_EVENTS, raceOf } from "../rankRaces";

/**
 * The pill is 8 higher than its text: size 12 gives 20, size 15 gives 23.
 */
const marker = (textKey: string, size: number) =>
  goldPill({ visible: false, height: size + 8, padding: [0, 6] }, outlinedText(textKey, { ...ONE_LINE, size }));

const rankTypeTogSkin = skin("RankTypeTog", () => {
  const smallTog = marker("race_rank", 12);
  const bigTog = marker("race_rank", 15);
  const cfTog1 = marker("race_combined", 12);
  const cfTog2 = marker("race_combined", 15);
  return { root: group(smallTog, bigTog, cfTog1, cfTog2), parts: { smallTog, bigTog, cfTog1, cfTog2 } };
});

/** Marks the button or the tab of a growth track that counts in the running rank race. */
export class RankTypeTog extends BaseUI<PartsOf<typeof rankTypeTogSkin>> {
  constructor(
    private readonly types: RaceTypes,
    /** On a tab, the marker is smaller. */
    private readonly isTab = false,
  ) {
    super("RankTypeTog", rankTypeTogSkin);
    this.touchChildren = false;
  }

  protected override initData(): void {
    this.refreshOn(RACE_EVENTS, this.updateView);
    // Events only tell of changes, so the state at the start has to be read once here.
    this.updateView();
  }

  private updateView(): void {
    const { smallTog, bigTog, cfTog1, cfTog2 } = this.parts;
    const kind = raceOf(this.types)?.kind;
    const isCombined = kind === RaceKind.Combined;
    // `raceOf` gives nothing when the track does not count in the running race; then both flags
    // are false and all markers are hidden.
    const isRanked = kind !== undefined && !isCombined;
    cfTog1.visible = isCombined && this.isTab;
    cfTog2.visible = isCombined && !this.isTab;
    smallTog.visible = isRanked && this.isTab;
    bigTog.visible = isRanked && !this.isTab;
  }
}
