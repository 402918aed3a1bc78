import { iconPath } from "@/core/resources/iconPath";

/** The picture of a kind of box. */
export const getFamilyHunterBox = iconPath("hunter_box");

export const hunterArt = (name: "help" | "target" | "boxes" | "rank"): string => `guild_json.hunter_${name}_png`;
