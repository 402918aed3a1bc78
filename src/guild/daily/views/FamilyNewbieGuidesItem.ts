/*
 * Draws one entry of the newcomer's guide and opens what it stands for when tapped. The entry's
 * number is the key to everything: it picks the row with picture, helper and optional screen, and
 * it forms the names of the texts.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { type OpenHelpers, openByName } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { caption, glassPanel, heading, spacing } from "@/widgets/theme";
import { ALTAR_SWITCH } from "../../altar/protocol";
import { guildArt } from "../../model/guildArt";

const ICON = { width: 54, height: 54 };

export type GuideEntryNumber = 1 | 2 | 3;

/** What the entries show and open. A screen, which has its switch here, takes the guide's place. */
const ENTRIES: Record<
  GuideEntryNumber,
  { art: Parameters<typeof guildArt>[0]; helper: keyof OpenHelpers; screen?: number }
> = {
  1: { art: "welfare", helper: "openFamilyWelfare" },
  2: { art: "donate", helper: "openFamilyDonate" },
  3: { art: "altar", helper: "openSectAltarFrame", screen: ALTAR_SWITCH },
};

const guidesItemSkin = skin("FamilyNewbieGuidesItem", () => {
  const iconImg = image(ICON);
  const nameTxt = heading({ textAlign: "left" });
  const descTxt = caption({ textAlign: "left" });
  const texts = column({ flex: 1, gap: 2 }, nameTxt, descTxt);
  const root = glassPanel({ width: 256, touchThrough: false }, row({ gap: spacing.md }, iconImg, texts));
  return { root, parts: { iconImg, nameTxt, descTxt } };
});

/** One thing that a new member should know. A tap leads there. */
export class FamilyNewbieGuidesItem extends BaseUI<PartsOf<typeof guidesItemSkin>> {
  constructor(private readonly entry: GuideEntryNumber) {
    super("FamilyNewbieGuidesItem", guidesItemSkin);
  }

  protected override initData(): void {
    const { art, helper, screen } = ENTRIES[this.entry];
    this.parts.iconImg.source = guildArt(art);
    // Entry 2 reads family_guide_2 and family_guide_2_desc, so a further entry needs both texts
    // besides its row and its place on the board.
    this.parts.nameTxt.text = Language.getString(`family_guide_${this.entry}`);
    this.parts.descTxt.text = Language.getString(`family_guide_${this.entry}_desc`);
    this.onTap(this, () => {
      // Entries 1 and 2 have no screen and leave the guide open behind what they show. Entry 3
      // closes it, but only if its switch is open; otherwise the guide stays and the helper is
      // still called. The closing event goes out first, before the helper has opened anything that
      // could hear it.
      if (screen && isopen(screen, false)) DispatcherManager.dispatch(GEvent.POP_CLOSE);
      openByName(helper);
    });
  }
}
