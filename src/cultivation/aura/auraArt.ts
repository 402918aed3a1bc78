// Pure: the content build draws the pictures under these names.
import { sceneryName } from "@/widgets/frame/sceneryName";
import { AuraType, type Egg } from "./protocol";

/** A frame of the aura's sheet. */
export const auraPicture = (name: string): string => `roleaura_json.ra_img_${name}_png`;
export const auraTypePicture = (type: number): string => auraPicture(`type${type}`);

/** What is collected, in a word. */
export const auraCountPicture = (type: number): string => auraPicture(`count${type}`);
export const auraPrivilegePicture = (type: number): string => auraPicture(`privilege${type}`);
/** In place of the privilege of the aura itself, once its owner is a patron. */
export const PATRON_PRIVILEGE = auraPicture("patron");
/** Announces the aura to those who have not activated it. */
export const AURA_PROMOTION = auraPicture("promotion");

const TAGS = { [AuraType.Aura]: 3, [AuraType.BlueEgg]: 2, [AuraType.VioletEgg]: 3 };
/** Ribbons with what a type is good for. */
export const auraTags = (type: AuraType): string[] =>
  Array.from({ length: TAGS[type] }, (_, index) => auraPicture(`tag${type}_${index + 1}`));

/** What lies behind a type once the aura is active. */
export const auraScenery = (type: number): string => sceneryName(`role_aura_${type}`);

export const eggEffect = (egg: Egg): string => ({ 2: "ui_landan", 3: "ui_zidan" })[egg];
export const eggTag = (egg: Egg): string => `roleaura_json.ra_hatch_tag${egg}_png`;
