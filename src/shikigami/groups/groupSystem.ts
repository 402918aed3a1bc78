/*
 * Describes the groups of companions to the shared card system. The constant names the row types,
 * switch, request, art and texts, while groupRecords presents the companions' records under the
 * names that the card rules read.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { type CardRecords, emptyRecords } from "@/advance/shared/rules/CardState";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { type ShikigamiRecords, ShikigamiRequest, ShikigamiSwitch, SkgmType } from "../model/protocol";

/** The groups of companions are fetters among their cards. */
export const groupSystem: CardSystem = {
  name: "companionGroups",
  screen: UIConst.SHIKIGAMI,
  switchId: ShikigamiSwitch.Main,
  types: { card: SkgmType.Card, awake: SkgmType.Awake, fetter: SkgmType.Group },
  channels: {},
  operations: { fetter: [ShikigamiRequest.group, "son"] },
  godware: 1,
  look: { part: "b" },
  art: { card: IconManager.getShikigamiCard, name: IconManager.getShikigamiName },
  texts: { name: "skgm_groups", attrTitle: "skgm_groups" },
};

/** The companions' records, as the fetters read them. */
export function groupRecords(companions: () => ShikigamiRecords): CardRecords {
  // Whatever the companions do not supply keeps its value from emptyRecords.
  return {
    ...emptyRecords(),
    // A getter asks for the companions at each read, so a replaced record object is seen at once.
    // Spreading or copying this result would freeze the values of that moment.
    get star() {
      return companions().upstarInfo;
    },
    get awake() {
      return companions().awakeTalent.stars;
    },
    get fetter() {
      return companions().groupInfo;
    },
  };
}
