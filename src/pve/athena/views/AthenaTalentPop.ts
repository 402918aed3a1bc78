/*
 * Shows a single talent as a list of one row, with a button that leads to the tab where it grows.
 * `preData` supplies both the row and the target of the button.
 */
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, primaryButton } from "@/widgets/theme";
import { tabOfTalent } from "../athenaTabs";
import { type Talent, talentRow } from "../talents";
import { AthenaSkilltfItem } from "./AthenaSkilltfItem";

const popSkin = skin("AthenaTalentPop", () => {
  const talentList = list({ renderer: AthenaSkilltfItem });
  const goBtn = primaryButton("nfs_15");
  const frameGroup = popGroup("athena_talent", talentList, footer(goBtn));
  return { root: frameGroup, parts: { frameGroup, talentList, goBtn } };
});

/** A talent of Athena's, with the way to where it grows. */
export class AthenaTalentPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaTalentPop", popSkin);
  }

  override preData(talent: Talent): void {
    const temp = talentRow(talent);
    // No `grade` is passed, so the row shows the player's own step. A talent without a row gives
    // an empty list.
    this.parts.talentList.items = temp ? [{ temp }] : [];
    this.onTap(this.parts.goBtn, () => {
      // Closed first, so that the pop-up does not stay over the screen it opens.
      this.dispose();
      SwitchHelps.openAthenaFrame(tabOfTalent(talent));
    });
  }
}
