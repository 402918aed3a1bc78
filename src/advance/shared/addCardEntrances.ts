import { TemplateManager } from "@/core/config/TemplateManager";
import { addJump, type LinkedTask } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { CardPage } from "./CardPage";
import type { CardSystem } from "./CardSystem";
import { ownerOf } from "./growthOwners";

export interface CardJumps {
  grade: number;
  cards: number;
  /** Selects the card of `CardManager.finerLook`. */
  finerLook?: number;
}

/**
 * Leads a card system's switch and its go-to links to its frame. It answers the open helper, for the feature to
 * list under its own name.
 */
export function addCardEntrances({ screen, switchId, types }: CardSystem, jumps: CardJumps) {
  const open = openHelper({ screen, switches: [switchId] });
  const link = { openType: switchId, page: screen };
  functionEntries.register(switchId, () => open());
  const dots = () => ownerOf(types.card).cards?.dots;
  const gradeGrows = () => Boolean(dots()?.isOpen && dots()?.track());
  addJump(jumps.grade, () => open(CardPage.Grade), { ...link, canGrow: gradeGrows });
  addJump(jumps.cards, (task?: LinkedTask) => open(CardPage.Cards, cardAskedFor(task)), {
    ...link,
    canGrow: () => Boolean(dots()?.anyCardGrows()),
  });
  if (jumps.finerLook) {
    addJump(jumps.finerLook, () => open(CardPage.Cards, ownerOf(types.card).cards?.finerLook()?.sonType), link);
  }
  return open;
}

/** The card whose goods a task names. */
const cardAskedFor = (task: LinkedTask | undefined): number | undefined =>
  TemplateManager.getGoodsTempsById(task?.tem?.tar ?? 0)?.sontype;
