import { iconPath } from "@/core/resources/iconPath";

/** The pictures of the signs, by son type. */
export const zodiacArt = {
  sign: iconPath("zodiac/sign"),
  active: iconPath("zodiac/active"),
  passive: iconPath("zodiac/passive"),
  /** Whether a saint strikes one foe or many. */
  single: "zodiac_json.zodiac_img_sigle_png",
  area: "zodiac_json.zodiac_img_aoe_png",
};

/** The band behind the strength of all saints, among the backgrounds of the power views. */
export const ZODIAC_POWER_BAND = 3;
