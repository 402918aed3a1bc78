/*
 * Shows the head and name of one traveller in the chapter pop, and hides itself while its place is
 * empty.
 */
import { Component, column, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import type { RankEntry } from "@/social/ranks/protocol";
import { caption, ONE_LINE, spacing } from "@/widgets/theme";

const roleSkin = skin("TaskWorldchapterRole", () => {
  const head = personHead();
  const nameTxt = caption(ONE_LINE);
  return { root: column({ width: 130, gap: spacing.sm, align: "center" }, head, nameTxt), parts: { head, nameTxt } };
});

/** A player who is travelling through a world chapter. */
export class TaskWorldchapterRole extends Component<PartsOf<typeof roleSkin>> {
  constructor() {
    super(roleSkin);
    // Hidden until an entry arrives, so the pop can open before the travellers are known.
    this.visible = false;
  }

  /**
   * Undefined hides the view and leaves the old head and name in it; the next entry overwrites
   * both. An entry without a name gets an empty text.
   */
  set rankVo(entry: RankEntry | undefined) {
    this.visible = entry !== undefined;
    if (!entry) return;
    this.parts.head.player = entry;
    this.parts.nameTxt.text = entry.name ?? "";
  }
}
