export const factoryArt = {
  /** The mouth of a gallery, with whoever works there. */
  gallery: "blackfactory_json.gallery_png",
  miner: "blackfactory_json.miner_png",
};
export const GALLERY = { width: 150, height: 130 } as const;
