/*
 * Builds resource names for the beast's pictures and blood icons.
 */
import { iconPath } from "@/core/resources/iconPath";

export const beastArt = (name: "skill" | "rank" | "box" | "egg"): string => `guild_json.beast_${name}_png`;

export const familyBloodIcon = iconPath("guild_blood");
