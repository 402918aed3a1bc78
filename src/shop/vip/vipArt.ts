import { iconPath } from "@/core/resources/iconPath";
import { addEffectNames } from "@/widgets/effects/EffectData";

/** What a grade's gift looks like on the floating tip. */
export const getVipBanner = iconPath("vip_banner");

/** So many grades share a picture of their gift. */
const GRADES_PER_PICTURE = 4;

/** The treasure on the gift page's podium, finer from grade to grade. */
export const giftPicture = (grade: number): string => `vip_json.vip_gift_${Math.floor(grade / GRADES_PER_PICTURE)}_png`;

/** What crosses the button of a noble, and of one with a super grade. */
export const VipEffect = addEffectNames({ VIP_EFF: "vip_gleam", SVIP_EFF: "svip_gleam" });

/** It lies over the round face of a main-screen button. */
export const GLEAM = { size: 66, left: -2, top: -2 };
