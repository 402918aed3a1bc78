import { iconPath } from "@/core/resources/iconPath";

/** A picture of the companions' screens. */
export const skgmPicture = (name: string): string => `shikigami_json.${name}_png`;

/** The seal of a slot's element. */
export const elementSeal = (slot: number | string | undefined): string => skgmPicture(`skgm_type_${slot}`);

/** The title of every page of the frame. */
export const SHIKIGAMI_TITLE = skgmPicture("skgmp_title");

/** The landscape behind a page that shows a slot. */
export const slotScenery = (slot: number): string => `shikigami_bg_${slot}_jpg`;

/** The emblem of a slot's element, where its card is of no concern. */
export const elementEmblem = iconPath("element");
