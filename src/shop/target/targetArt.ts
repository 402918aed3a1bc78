import { iconPath } from "@/core/resources/iconPath";

/** The words under a chest that leads to target packs. */
export const targetTitle = iconPath("target")("title");
