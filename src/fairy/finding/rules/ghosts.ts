import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { TriggerEventTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FairyTrack } from "../protocol";

export const ghostRows = (): UpgradeTemp[] => rowsOf(FairyTrack.Ghosts);
export const ghostRow = (card: number): UpgradeTemp | undefined => rowOf(FairyTrack.Ghosts, card);
/** The item that activates a card. */
export const ghostItem = (card: UpgradeTemp): number => Number(card.cost ?? 0);

/** The first card that is not activated. */
export const currentGhost = (active: readonly number[]): number | undefined =>
  ghostRows().find(({ sonType }) => !active.includes(sonType))?.sonType;

/** The event that brings a card's item to whoever is strong enough. */
export const ghostEvent = (card: UpgradeTemp | undefined): TriggerEventTemp | undefined =>
  card?.p1 ? TemplateManager.getTriggEventTempById(Number(card.p1)) : undefined;

export const suitRows = (): UpgradeTemp[] => rowsOf(FairyTrack.GhostSuits);
/** How many activated cards light a suit. */
export const suitSize = ({ p6 }: UpgradeTemp): number => Number(p6 ?? 0);

export const ghostAttrs = (active: readonly number[]): MaybeAttrs[] => [
  ...active.map((card) => firstOf(ghostRow(card)?.attrid)),
  ...suitRows().flatMap((suit) => (active.length >= suitSize(suit) ? firstOf(suit.attrid) : [])),
];
