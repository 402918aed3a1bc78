/** Pure: the content build draws the pictures under these names. */
export const wishPicture = (name: string): string => `dragonwish_json.dgw_${name}_png`;
export const dragonPicture = (stage: number): string => wishPicture(`dragon${stage}`);
