/*
 * Lists the guild's members, strongest first, as candidates for worship. The rows send the choice
 * themselves; this pop-up supplies the order and closes on an event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, spacing } from "@/widgets/theme";
import { FamilyWorshipItem } from "./FamilyWorshipItem";

const worshipSkin = skin("FamilyWorshipPop", () => {
  const memberList = list({ renderer: FamilyWorshipItem, gap: spacing.xs });
  const frameGroup = popGroup(
    "family333",
    bodyText("family331", { textAlign: "center" }),
    group({ height: 480 }, scroller(FILL, memberList)),
  );
  return { root: frameGroup, parts: { frameGroup, memberList } };
});

/** Lets leader and deputies choose whom the guild worships today. */
export class FamilyWorshipPop extends BasePopFrame<PartsOf<typeof worshipSkin>> {
  constructor() {
    super("FamilyWorshipPop", worshipSkin);
  }

  protected override initEvent(): void {
    // The first event comes from a row once its choice is sent; both lead to the same disposal.
    for (const event of [GEvent.DISPOSE, GEvent.SECT_OUTTIME]) this.addGevent(event, this.dispose);
  }

  protected override initData(): void {
    // Sorting makes a new array, so the guild's own list keeps its order. It is done once, when
    // the pop-up is filled.
    this.parts.memberList.items = App.family.members.toSorted((a, b) => b.cap - a.cap);
  }
}
