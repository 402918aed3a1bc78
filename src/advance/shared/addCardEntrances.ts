import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { CardPage } from "./CardPage";
import type { CardSystem } from "./CardSystem";

/**
 * Leads a card system's switch and its two go-to links to its frame. It answers the open helper, for the feature to
 * list under its own name.
 */
export function addCardEntrances({ screen, switchId }: CardSystem, jumps: { grade: number; cards: number }) {
  const open = openHelper({ screen, switches: [switchId] });
  const link = { openType: switchId, page: screen };
  functionEntries.register(switchId, () => open());
  addJump(jumps.grade, () => open(CardPage.Grade), link);
  addJump(jumps.cards, () => open(CardPage.Cards), link);
  return open;
}
