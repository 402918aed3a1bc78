/*
 * Draws one talent as a line of text on a panel. The step comes with the line or is looked up for
 * the player, and it decides both the wording and the colour.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { Color } from "@/core/utils/Color";
import { type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, insetPanel } from "@/widgets/theme";
import { TALENTS, talentStep, talentText } from "../talents";

const rowSkin = skin("AthenaSkilltfItem", () => {
  const descTxt = bodyText();
  return { root: insetPanel(descTxt), parts: { descTxt } };
});

export interface TalentLine {
  temp: UpgradeTemp;
  /** The player's own step where it is left out. */
  grade?: number;
}

/** What a talent of Athena's does. */
export class AthenaSkilltfItem extends BaseItemRenderer<TalentLine, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ temp, grade }: TalentLine): void {
    // Finding `masType` in `TALENTS` also gives `talentStep` a value of the type it takes. Other
    // rows without a grade stay at step 0, which is drawn grey.
    const talent = TALENTS.find((type) => type === temp.masType);
    const step = grade || (talent ? talentStep(talent) : 0);
    this.parts.descTxt.set({ richText: talentText(temp, step), textColor: step > 0 ? Color.xf9f3d7 : Color.x989898 });
  }
}
