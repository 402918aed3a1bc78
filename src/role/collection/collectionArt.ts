/**
 * Builds the picture keys of the collection, including a tab button's selected and unselected
 * pictures.
 */
export const collectionPicture = (name: string): string => `suitcoll_json.sc_${name}_png`;

export const getSuitCollectionTog = (tab: number): string => collectionPicture(`tog_${tab}`);
export const getSuitCollectionUnselTog = (tab: number): string => collectionPicture(`untog_${tab}`);
