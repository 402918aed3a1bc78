import { TemplateManager } from "@/core/config/TemplateManager";

/** A card that the album lists: the first row of the upgrade table under `mastype` and `sontype`. */
export interface CollectionTemp {
  id: number;
  album: number;
  /** Its series. */
  type: AlbumType;
  mastype: number;
  sontype: number;
  qua: number;
}

declare module "@/core/config/Tables" {
  interface Tables {
    collectiontemp: CollectionTemp;
  }
}

/** The series of the card album. */
export const AlbumType = { Spirits: 1, Attire: 2, Arms: 3, Beasts: 4 } as const;
export type AlbumType = (typeof AlbumType)[keyof typeof AlbumType];

/** The number of the card album among the albums of the table. */
export const CARD_ALBUM = 1;

const listed = () => TemplateManager.getRows("collectiontemp").filter(({ album }) => album === CARD_ALBUM);

export const albumTypes = (): AlbumType[] => [...new Set(listed().map(({ type }) => type))].sort((a, b) => a - b);

export const albumCards = (albumType: number): CollectionTemp[] => listed().filter(({ type }) => type === albumType);

/** The card systems that the album lists, by their master types. */
export const albumSystems = (): number[] => [...new Set(listed().map(({ mastype }) => mastype))];
