// Pure: the content build draws the pictures under these names.
import type { Egg } from "./protocol";

/** A frame of the aura's sheet. */
export const auraPicture = (name: string): string => `roleaura_json.ra_img_${name}_png`;
export const auraTypePicture = (type: number): string => auraPicture(`type${type}`);

export const eggEffect = (egg: Egg): string => ({ 2: "ui_landan", 3: "ui_zidan" })[egg];
export const eggTag = (egg: Egg): string => `roleaura_json.ra_hatch_tag${egg}_png`;
