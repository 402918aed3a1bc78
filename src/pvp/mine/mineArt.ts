export const mineArt = {
  /** A floor's button, by its quality. */
  floor: (quality: number): string => `mine_json.mine_btn_${quality}_png`,
  /** The vein of a node. */
  vein: (quality: number): string => `mine_json.mine_vein_${quality}_png`,
};

/** Of a floor that has not told how rich it is. */
export const UNKNOWN_QUALITY = 4;
