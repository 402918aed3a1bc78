import { iconPath } from "@/core/resources/iconPath";

export const getFucRetrieveIcon = iconPath("retrieve");
