/*
 * Lists the kinds of pills for the soul that the popup was opened with, above a hint. The popup
 * listens to the force events for its rows, which have no listeners of their own.
 */
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { hint, spacing } from "@/widgets/theme";
import { PILL_KINDS } from "../../protocol";
import { FORCE_EVENTS } from "../../soulEvents";
import { SoulPillItem } from "./SoulPillItem";

const pillPopSkin = skin("SoulPillPop", () => {
  const pillList = list({ renderer: SoulPillItem, gap: spacing.sm });
  const frameGroup = popGroup("advance_pills", pillList, hint("soul_pills_hint", { textAlign: "center" }));
  return { root: frameGroup, parts: { frameGroup, pillList } };
});

/** The three kinds of pills that a soul takes. */
export class SoulPillPop extends RefreshingPop<PartsOf<typeof pillPopSkin>, [soul: number]> {
  constructor() {
    super("SoulPillPop", pillPopSkin);
  }

  protected override eventsOf() {
    return FORCE_EVENTS;
  }

  /**
   * Makes new entries at each update and sets the list again, which is how the rows come to read
   * the new counts. The soul is repeated in each entry because a row can't see the popup's
   * argument.
   */
  protected override updateView(soul: number): void {
    this.parts.pillList.items = PILL_KINDS.map((kind) => ({ soul, kind }));
  }
}
