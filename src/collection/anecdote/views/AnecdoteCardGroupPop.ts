/*
 * Lists the relics that are not hidden, grouped by quality, and leaves the drawing of each group
 * to AnecdoteCardGroupItem.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { groupBy } from "@/core/utils/lists";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { spacing } from "@/widgets/theme";
import { AnecdoteMaster } from "../protocol";
import { AnecdoteCardGroupItem } from "./AnecdoteCardGroupItem";

const groupPopSkin = skin("AnecdoteCardGroupPop", () => {
  const groupList = list({ renderer: AnecdoteCardGroupItem, gap: spacing.lg });
  const frameGroup = popGroup("anecdote_book", scroller({ height: 600 }, groupList));
  return { root: frameGroup, parts: { frameGroup, groupList } };
});

/** The book of all relics, the rarest first. */
export class AnecdoteCardGroupPop extends BasePopFrame<PartsOf<typeof groupPopSkin>> {
  constructor() {
    super("AnecdoteCardGroupPop", groupPopSkin);
  }

  protected override initData(): void {
    const relics = rowsOf(AnecdoteMaster.RelicCard).filter(({ hide }) => !hide);
    // Number-like keys of an object come out in ascending order, whatever the order of the rows.
    // Qualities met as 4, 2, 5 are read as 2, 4, 5 and reversed to 5, 4, 2. Rows without a quality
    // fall under 0 and come last.
    this.parts.groupList.items = Object.values(groupBy(relics, ({ qua = 0 }) => qua)).reverse();
  }
}
