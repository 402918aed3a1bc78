import { iconPath } from "@/core/resources/iconPath";

/** What a grade's gift looks like on the floating tip. */
export const getVipBanner = iconPath("vip_banner");

/** So many grades share a picture of their gift. */
const GRADES_PER_PICTURE = 4;

/** The treasure on the gift page's podium, finer from grade to grade. */
export const giftPicture = (grade: number): string => `vip_json.vip_gift_${Math.floor(grade / GRADES_PER_PICTURE)}_png`;
