/*
 * Turns appearance ids into picture URLs, for cards and for name plates. The builders sit in two
 * plain objects, which `IconManager` spreads into itself, and two tables pick a builder from a
 * type number: the master type for a card, the son type for a plate. Both objects must stand above
 * the tables, which read builders from them while the module loads. A type with no entry gives
 * undefined, and the caller decides what to show instead.
 */
import { type IconKey, iconPath } from "./iconPath";

type WithVariant = [id: IconKey, variant?: number];

/** The big card of each appearance system, by appearance id. */
export const cardIcons = {
  getShikigamiCard: iconPath("card/shikigami"),
  getPetCardIcon: iconPath("card/pet"),
  getRideCard: iconPath("card/ride"),
  getFireCard: iconPath("card/fire"),
  getBladeCard: iconPath("card/blade"),
  getTailsmanCard: iconPath("card/talisman"),
  getArtifactCardIcon: iconPath("card/artifact"),
  getPinionCardIcon: iconPath("card/wings"),
  getFashionCardIcon: iconPath<[id: IconKey, sex: number]>("card/fashion"),
  getSkgTreaCard: iconPath("card/treasure"),
  getChildCard: iconPath("card/child"),
  getChildWeaponCard: iconPath("card/child_weapon"),
  getChildWingCard: iconPath("card/child_wings"),
  getEnlivenerCard: iconPath("card/enlivener"),
  getFaceMaskCardIcon: iconPath("card/mask"),
  getSeaPetCard: iconPath("card/sea_pet"),
  getCpRingCardIcon: iconPath("card/cp_ring"),
  getBeautyCardUrl: iconPath("card/beauty"),
};

/** The name plate of each appearance system, by appearance id. */
export const nameIcons = {
  getArtifactStarNameIcon: iconPath("name/artifact"),
  getFashionStarNameIcon: iconPath("name/fashion"),
  getPinionStarNameIcon: iconPath("name/wings"),
  getBladeNameIcon: iconPath("name/blade"),
  getRideNameIcon: iconPath<WithVariant>("name/ride"),
  getPetStarNameIcon: iconPath("name/pet"),
  getFireNameIcon: iconPath<WithVariant>("name/fire"),
  getTailsmanNameIcon: iconPath<WithVariant>("name/talisman"),
  getShikigamiName: iconPath("name/shikigami"),
  getChildNameIcon: iconPath("name/child"),
  getChildWeaponNameIcon: iconPath("name/child_weapon"),
  getChildWingNameIcon: iconPath("name/child_wings"),
  getMSeaPetNameIcon: iconPath("name/sea_pet"),
  getEnlivenerNameIcon: iconPath("name/enlivener"),
  getCpRingNameIcon: iconPath("name/cp_ring"),
};

/** By master type. Any other type is a shikigami, whose card goes by son type. */
export const CARD_BY_MASTER_TYPE: Partial<Record<number, (id: IconKey, sex: number) => string>> = {
  // The caller passes an id and a sex to whichever entry it finds. These wrappers hand on the id
  // alone, so the sex never reaches a builder that is typed for one argument; only the fashion
  // card takes both.
  153: (id) => cardIcons.getPinionCardIcon(id),
  156: cardIcons.getFashionCardIcon,
  159: (id) => cardIcons.getArtifactCardIcon(id),
  168: (id) => cardIcons.getPetCardIcon(id),
  170: (id) => cardIcons.getRideCard(id),
  174: (id) => cardIcons.getTailsmanCard(id),
  176: (id) => cardIcons.getFireCard(id),
  194: (id) => cardIcons.getCpRingCardIcon(id),
  236: (id) => cardIcons.getChildCard(id),
  240: (id) => cardIcons.getChildWeaponCard(id),
  241: (id) => cardIcons.getChildWingCard(id),
  242: (id) => cardIcons.getBeautyCardUrl(id),
  336: (id) => cardIcons.getBladeCard(id),
  319: (id) => cardIcons.getSeaPetCard(id),
  346: (id) => cardIcons.getEnlivenerCard(id),
  360: (id) => cardIcons.getSkgTreaCard(id),
  379: (id) => cardIcons.getFaceMaskCardIcon(id),
};

export const STAR_VARIANT = 2;
/**
 * Serves both as a table key and as the highest son type that `getNameSource` accepts, so changing
 * it moves that limit too.
 */
export const SHIKIGAMI_SON_TYPE = 210009;

/** By the son type of the appearance. */
const NAME_BY_SON_TYPE: Partial<Record<number, (id: IconKey) => string>> = {
  210001: nameIcons.getArtifactStarNameIcon,
  210002: nameIcons.getFashionStarNameIcon,
  210003: nameIcons.getPinionStarNameIcon,
  210004: nameIcons.getBladeNameIcon,
  // Ride, fire and talisman plates take a variant, which callers of this table can't give, so it
  // is fixed here.
  210005: (id) => nameIcons.getRideNameIcon(id, STAR_VARIANT),
  210006: nameIcons.getPetStarNameIcon,
  210007: (id) => nameIcons.getFireNameIcon(id, STAR_VARIANT),
  210008: (id) => nameIcons.getTailsmanNameIcon(id, STAR_VARIANT),
  [SHIKIGAMI_SON_TYPE]: nameIcons.getShikigamiName,
  210013: nameIcons.getChildNameIcon,
  210014: nameIcons.getChildWeaponNameIcon,
  210015: nameIcons.getChildWingNameIcon,
  210017: nameIcons.getMSeaPetNameIcon,
};

/** @param appearance "son type,model,shikigami", as in the `p7` of an appearance item. */
export function namePlate(id: IconKey, appearance: string, lastSonType = Number.POSITIVE_INFINITY): string | undefined {
  // The model is skipped: "210009,12,345" gives son type 210009 and shikigami 345. Missing pieces
  // become 0.
  const [sonType = 0, , shikigami = 0] = appearance.split(",").map(Number);
  // The limit is inclusive: with 210009 as the last type, 210009 passes and 210013 gives
  // undefined.
  if (sonType > lastSonType) return undefined;
  // A shikigami's plate goes by the third number of the text, and the `id` argument is then
  // ignored.
  return NAME_BY_SON_TYPE[sonType]?.(sonType === SHIKIGAMI_SON_TYPE ? shikigami : id);
}
