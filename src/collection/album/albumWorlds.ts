import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import { AlbumType } from "./albumRows";

/** The world behind a series. Where a series has none, as that of the beasts, its pages offer no way there. */
export interface AlbumWorld {
  /** Without a card of the series, a tip says that it takes one. */
  open(): void;
  /** Shows what the world's skill does. */
  showSkill(): void;
  redDot: RedDot;
}

export const albumWorlds = new Registry<AlbumType, AlbumWorld>("album worlds");
albumWorlds.expect([AlbumType.Spirits, AlbumType.Attire, AlbumType.Arms]);
