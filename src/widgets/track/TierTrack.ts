import { Language } from "@/core/text/Language";
import { Component, column, FILL, list, type PartsOf, row, scroller, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { builder } from "../builder";
import { ClaimState } from "../kit/claimState";
import { caption, colors, ONE_LINE, spacing } from "../theme";
import { TRACK_COLUMNS, TrackRow } from "./TrackRow";
import type { TrackTier } from "./TrackTier";

const tierTrackSkin = skin("TierTrack", () => {
  const heading = { ...ONE_LINE, textColor: colors.textGold };
  const titleLab_1 = caption({ ...heading, width: TRACK_COLUMNS.node });
  const titleLab_2 = caption({ ...heading, width: TRACK_COLUMNS.free + 2 * spacing.md });
  const titleLab_3 = caption({ ...heading, textAlign: "left", flex: 1 });
  const itemDataGroup = list({ renderer: TrackRow });
  const root = column(FILL, row(titleLab_1, titleLab_2, titleLab_3), scroller({ flex: 1 }, itemDataGroup));
  return { root, parts: { titleLab_1, titleLab_2, titleLab_3, itemDataGroup } };
});

/**
 * Goals one below the other beside a bar that fills towards them. Each gives something to everybody, and more to those
 * who have paid.
 */
export class TierTrack extends Component<PartsOf<typeof tierTrackSkin>> {
  constructor() {
    super(tierTrackSkin);
  }

  /** The text keys above the nodes, the free rewards and the better ones. */
  set titles([goal, free, best]: readonly [goal: string, free: string, best: string]) {
    const { titleLab_1, titleLab_2, titleLab_3 } = this.parts;
    titleLab_1.text = Language.getString(goal);
    titleLab_2.text = Language.getString(free);
    titleLab_3.text = Language.getString(best);
  }

  /** @param filled How many rows the bar has passed: `filledHeight(goals, value, goals.length)`. */
  show(tiers: readonly TrackTier[], filled: number): void {
    this.parts.itemDataGroup.items = tiers.map((tier, index) => ({ ...tier, filled: clamp(filled - index, 0, 1) }));
  }

  /** Brings the first claimable goal into sight, or else the first that is not reached. */
  showCurrent(): void {
    const { itemDataGroup } = this.parts;
    const tiers = itemDataGroup.items;
    const isClaimable = ({ free, best }: TrackTier) => [free, best].some(({ state }) => state === ClaimState.Claimable);
    const claimable = tiers.findIndex(isClaimable);
    const next = tiers.findIndex(({ reached }) => !reached);
    itemDataGroup.scrollToIndex(claimable < 0 ? next : claimable, "start");
  }
}

export const tierTrack = builder(TierTrack);
