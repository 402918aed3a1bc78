/*
 * Provides the row for one place in a list and the headings above it, both laid out by `COLUMNS`
 * so that they line up. Subclasses supply place, entry and type through three abstract methods;
 * `dataChanged` turns these into texts, head, highlight and tween. The entry is kept in a field
 * because the tap handler needs it later.
 */
import { App } from "@/core/App";
import { column, type Group, type PartsOf, row, skin } from "@/engine";
import { BaseListTween2 } from "@/widgets/lists/BaseListTween";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, highlightPlate, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";
import type { RankVO } from "../RankVO";
import { rankModeOf } from "../rankModes";
import { nameLine } from "./NameLine";
import { placeMark } from "./PlaceMark";
import { badgeOf, holderHeading, placeTexts } from "./placeTexts";

/** The columns of a row, which the headings above it share. */
export const COLUMNS = {
  place: { width: 64 },
  name: { flex: 1 },
  figure: { width: 84, textAlign: "center" },
} as const;

const PADDING = [6, spacing.sm] as const;
const LAST_RISING_ROW = 3;

/** The headings over a list of places. */
export function placeHeadings(type: string | number): Group {
  const mode = rankModeOf(type);
  // A mode without a power or score key gets no heading for it, so the remaining columns close up.
  const figures = [mode?.power, mode?.score].flatMap((key) => (key ? caption(key, COLUMNS.figure) : []));
  const place = caption("rank84", { ...COLUMNS.place, textAlign: "center" });
  const name = caption(holderHeading(type), COLUMNS.name);
  return row({ gap: spacing.sm, padding: PADDING }, place, name, ...figures);
}

const placeRowSkin = skin("PlaceRow", () => {
  const place = placeMark();
  const head = headView({ size: 44 });
  const nameTxt_1 = nameLine();
  const nameTxt_2 = caption({ overflow: "shrink", wordWrap: false });
  const powerTxt = valueText({ ...ONE_LINE, ...COLUMNS.figure });
  const scoreTxt = valueText({ ...ONE_LINE, ...COLUMNS.figure });
  const names = column({ ...COLUMNS.name, gap: 2 }, nameTxt_1, nameTxt_2);
  const mainGroup = rowPlate({ gap: spacing.sm, padding: PADDING }, place, head, names, powerTxt, scoreTxt);
  return {
    root: mainGroup,
    parts: { mainGroup, place, head, nameTxt_1, nameTxt_2, powerTxt, scoreTxt },
    states: { first: [highlightPlate(mainGroup)] },
  };
});

/** Who holds a place. A tap opens the profile. Subclasses say where the entry comes from. */
export abstract class PlaceRow<T> extends BaseItemRenderer<T, PartsOf<typeof placeRowSkin>> {
  /** Nothing for an empty place. */
  protected entry: RankVO | undefined;
  private readonly motion = new BaseListTween2(LAST_RISING_ROW);

  constructor() {
    super(placeRowSkin);
  }

  /**
   * Counted from 1, as place 1 gets the highlight.
   */
  protected abstract placeOf(data: T): number;
  protected abstract entryOf(data: T): RankVO | undefined;
  protected abstract typeOf(data: T): string | number;

  /** Whether the list is there, so that a place without an entry is vacant. */
  protected get isKnown(): boolean {
    // Subclasses whose list arrives later override this, or its places would read as vacant in the
    // meantime.
    return true;
  }

  protected override initEvent(): void {
    // The entry is read at the time of the tap, so the handler stays right when the row is given
    // other data. A vacant place passes 0.
    this.onTap(this, () => App.chat.showPlayerInfoByUid(this.entry?.uid ?? 0));
  }

  protected override dataChanged(data: T): void {
    const { place, head, nameTxt_1, nameTxt_2, powerTxt, scoreTxt } = this.parts;
    const entry = this.entryOf(data);
    const { name, note, power, score } = placeTexts(entry, this.isKnown);
    this.entry = entry;
    place.place = this.placeOf(data);
    // A vacant first place gets no highlight, though its mark is still that of place 1.
    this.currentState = entry && this.placeOf(data) === 1 ? "first" : "";
    // An entry can lack a `uid`, as those that `WorldRankView` makes for empty places do, so the
    // head depends on the `uid` and not on the entry.
    head.visible = Boolean(entry?.uid);
    if (entry) head.player = entry;
    nameTxt_1.show(name, badgeOf(entry));
    nameTxt_2.set({ text: note, visible: note !== "" });
    // Visibility follows the mode and not the entry: a row without a power figure still keeps the
    // column under its heading.
    powerTxt.set({ text: power, visible: rankModeOf(this.typeOf(data))?.power !== undefined });
    scoreTxt.text = score;
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}
