import { iconPath } from "@/core/resources/iconPath";

/** The name of a pet's box. */
export const seaPetBoxName = iconPath("name/sea_pet_box");
