import { iconPath } from "@/core/resources/iconPath";

/** The name of a pet's box. */
export const seaPetBoxName = iconPath("name/sea_pet_box");
/** What the pet is famed for. */
export const seaPetTalent = iconPath("name/sea_pet_talent");
