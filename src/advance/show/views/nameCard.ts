import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { NamePlate } from "@/widgets/names/NamePlate";

/** Puts a card's quality and name on a plate: as a picture where its show type has one, and else as text. */
export function nameCard(plate: NamePlate, card: UpgradeTemp, showType = card.masType): void {
  const picture = App.tool.getNameIcon(showType, card.sonType, card.icon ?? 0);
  plate.setQuality(card.qua ?? 0);
  if (picture) plate.setNameIcon(picture);
  else plate.setNameLab(card.name ?? "");
}
