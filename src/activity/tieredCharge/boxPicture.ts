import { iconPath } from "@/core/resources/iconPath";

/** The box of an amount paid, the finer the more that is. */
export const boxPicture = iconPath<[yuan: number, state?: "open"]>("activity/charge_box");
