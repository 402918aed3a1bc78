import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { presentRow } from "../model/rules";

/** A companion's card as the player has it: in its present life, and of the quality that the inheritance has raised it to. */
export function presentCard(card: UpgradeTemp): UpgradeTemp {
  const { shikigami } = App;
  const { name, icon, modulstr, skillid } = presentRow(card, shikigami.getLegendSKgmGrade(card.sonType));
  return { ...card, name, icon, modulstr, skillid, qua: shikigami.getLegendSkgmQua(card) };
}
