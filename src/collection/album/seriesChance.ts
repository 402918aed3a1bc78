/*
 * Picks the player attribute that belongs to a series and scales it to percent for the album's
 * texts.
 */
import { App } from "@/core/App";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { AlbumType } from "./albumRows";

/** The attack that goes with a series. */
const CHANCES: Readonly<Record<number, AttrKey>> = {
  [AlbumType.Spirits]: "godslay_chance",
  [AlbumType.Attire]: "wargod_chance",
  [AlbumType.Arms]: "cudgel_chance",
  [AlbumType.Beasts]: "godslay_chance",
};

/** In percent. */
export function seriesChance(type: number): number {
  // A series outside the table gives 0, and so does an attribute that the player lacks.
  const key = CHANCES[type];
  return key ? (App.player.playerAttrsInfo[key] ?? 0) / PER_MILLE_IN_PERCENT : 0;
}
