import type { Subject } from "@sandbox/content/art/icon";

/** Each style's ten silhouettes, in the order of `EQUIPMENT_PARTS`. */
const STYLES = {
  regal:
    "winged-sword imperial-crown cape-armor belt-buckles boots intricate-necklace gauntlet big-diamond-ring jade-seal talisman",
  savage:
    "croc-sword brutal-helm spiked-armor loincloth steeltoe-boots primitive-necklace mailed-fist skull-ring medal-skull broken-tablet",
  martial:
    "two-handed-sword general-helmet general-armor metal-skirt greaves gem-chain bracers power-ring command-token stone-tablet",
  dark: "shard-sword overlord-helm vampire-cape belt metal-boot tribal-pendant spiked-shoulder-armor skull-signet gem-necklace rune-stone",
  lunar: "broadsword phoenix-crown scale-mail belt-armor fur-boot pearl-necklace winter-gloves frozen-ring saphir moon",
  serene:
    "relic-blade crown hanfu black-belt tabi-boot prayer-beads gloves globe-ring feather-necklace scroll-unfurled",
};

export type PieceStyle = keyof typeof STYLES;

export const pieceIcon = (style: PieceStyle, place: number): Subject => STYLES[style].split(" ")[place] ?? "";
