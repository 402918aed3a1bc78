import type { Subject } from "@sandbox/content/art/icon";

/** Each style's ten silhouettes, in the order of `EQUIPMENT_PARTS`. */
const STYLES = {
  regal:
    "winged-sword imperial-crown cape-armor belt-buckles wingfoot intricate-necklace gauntlet big-diamond-ring star-medal tarot-19-the-sun",
  savage:
    "croc-sword brutal-helm spiked-armor loincloth steeltoe-boots primitive-necklace mailed-fist skull-ring medal-skull broken-tablet",
  martial:
    "two-handed-sword spartan-helmet lamellar metal-skirt greaves gem-chain bracers power-ring medal stone-tablet",
  dark: "shard-sword overlord-helm vampire-cape belt metal-boot tribal-pendant spiked-shoulder-armor skull-signet gem-necklace rune-stone",
  lunar:
    "katana tiara scale-mail belt-armor fur-boot pearl-necklace winter-gloves frozen-ring saphir tarot-18-the-moon",
  serene:
    "relic-blade laurel-crown kimono black-belt tabi-boot prayer-beads gloves globe-ring feather-necklace scroll-unfurled",
};

export type PieceStyle = keyof typeof STYLES;

export const pieceIcon = (style: PieceStyle, place: number): Subject => STYLES[style].split(" ")[place] ?? "";
