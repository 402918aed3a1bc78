import { iconPath } from "@/core/resources/iconPath";

/** By suit. */
export const suitCard = iconPath("turnSuit/card");
