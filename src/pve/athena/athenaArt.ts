import { iconPath } from "@/core/resources/iconPath";

/** The figure of a goddess, by her son type. */
export const goddessModel = (goddess: number): string => `goddess_${goddess}`;

export const athenaArt = {
  /** The trials that win her, from 1. */
  trial: iconPath("athena/trial"),
  /** The star signs, by son type. */
  sign: iconPath("athena/sign"),
  /** The round buttons of her favour page. */
  button: iconPath("athena/button"),
};

/** The sheet effects of her pages. The content draws them under these keys. */
export const AthenaEffect = {
  /** The star that sleeps until she is called. */
  call: "athena_call",
  gift: "athena_gift",
  heart: "athena_heart",
} as const;
