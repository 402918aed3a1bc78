/*
 * Picks the silhouette that a suit piece is drawn with, from its style and its place among the
 * equipment parts. Both kinds of suits share these styles.
 */
import type { Subject } from "@sandbox/content/art/icon";

/** Each style's ten silhouettes, in the order of `EQUIPMENT_PARTS`. */
const STYLES = {
  regal:
    "winged-sword imperial-crown beast-armor jade-belt boots longevity-lock beast-guard pearl-ring jade-seal talisman",
  savage:
    "crossed-swords general-helmet lamellar beast-belt war-boots bead-collar beast-guard thumb-ring jade-pendant broken-tablet",
  martial:
    "broadsword general-helmet general-armor beast-belt war-boots prayer-beads arm-guard thumb-ring command-token stone-tablet",
  dark: "sword-brandish crown beast-armor silk-sash war-boots bead-collar arm-guard pearl-ring jade-disc rune-stone",
  lunar: "broadsword phoenix-crown lamellar silk-sash boots longevity-lock beast-guard pearl-ring jade-pendant moon",
  serene: "winged-sword crown hanfu silk-sash boots prayer-beads arm-guard thumb-ring jade-pendant scroll-unfurled",
};

export type PieceStyle = keyof typeof STYLES;

/**
 * Places count from 0, so "lunar" at 9 gives "moon". Names are split at single spaces, and a
 * doubled one would shift all that follow.
 */
export const pieceIcon = (style: PieceStyle, place: number): Subject => STYLES[style].split(" ")[place] ?? "";
