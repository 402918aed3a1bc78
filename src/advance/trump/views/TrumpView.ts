import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, scroller, skin } from "@/engine";
import { hint, page, spacing } from "@/widgets/theme";
import { TRUMP_PLACES, type TrumpPlace } from "../protocol";
import { trumpEntries } from "../trumpEntries";
import { TrumpEntryView } from "./TrumpEntryView";

/** In the order by which a guide picks one. The blade has two guides: for its track, and for its cards. */
const GUIDE_TARGETS: readonly TrumpPlace[] = ["ride", "blade", "talisman", "blade"];

const trumpSkin = skin("TrumpView", () => {
  const entryGroup = column({ gap: spacing.md });
  const banners = column({ gap: spacing.md }, entryGroup, hint("co11", { textAlign: "center" }));
  const root = page(scroller({ flex: 1 }, banners));
  return { root, parts: { entryGroup } };
});

/** The hub's page: a banner for each system. */
export class TrumpView extends BaseUI<PartsOf<typeof trumpSkin>> {
  private readonly entries = new Map<TrumpPlace, TrumpEntryView>();

  constructor() {
    super("TrumpView", trumpSkin);
  }

  protected override initView(): void {
    for (const place of TRUMP_PLACES) {
      const entry = trumpEntries.find(place);
      if (entry) this.entries.set(place, this.parts.entryGroup.addChild(new TrumpEntryView(place, entry)));
    }
  }

  protected override initData(): void {
    App.guide.execute(GuideView.Trump, 2, ...GUIDE_TARGETS.map((place) => this.entries.get(place)));
  }
}
