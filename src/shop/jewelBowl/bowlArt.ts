import { iconPath } from "@/core/resources/iconPath";

/** The ids of the banners that head its pages. The shop's is the usual one. */
export const JBOWL_BANNER = {
  shop: 55,
  intro: 32_851,
  tickets: 32_852,
  bank: 32_853,
  fund1: 32_854,
  fund2: 32_855,
} as const;

/** What the page that offers the bowl shows of it, from 1. */
export const bowlPicture = iconPath<[index: number]>("jewelbowl/gift");
/** The medal of a prize grade. */
export const gradePicture = iconPath<[grade: number]>("jewelbowl/grade");
