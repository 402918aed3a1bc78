/*
 * Shows the Athena in a player's profile as a scrolling column of the blocks that `shownAthena`
 * builds. The blocks are made once with the skin, and `preData` fills them.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, scroller, skin } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { spacing } from "@/widgets/theme";
import { shownAthena } from "./shownAthena";

const viewSkin = skin("AthenaInfoView", () => {
  const athena = shownAthena();
  return { root: group(FILL, scroller(FILL, column({ gap: spacing.md }, ...athena.blocks))), parts: { athena } };
});

/** The Athena of another player. */
export class AthenaInfoView extends BaseUI<PartsOf<typeof viewSkin>> implements ProfilePage {
  constructor() {
    super("AthenaInfoView", viewSkin);
  }

  preData({ info: { basicInfo } }: ShownProfile): void {
    // A profile without `athena` leaves the blocks as they are.
    if (basicInfo.athena) this.parts.athena.show(basicInfo.athena);
  }
}
