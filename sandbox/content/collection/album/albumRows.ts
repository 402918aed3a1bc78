import type { AlbumType, CollectionTemp } from "@/collection/album/albumRows";
import { CARD_ALBUM } from "@/collection/album/albumRows";
import type { UpgradeTemp } from "@/core/config/rows";

const CARDS_PER_SYSTEM = 1000;

/** Puts cards into a series of the card album, as the rows of the table `collectiontemp`. */
export function albumRows(
  type: AlbumType,
  cards: readonly Pick<UpgradeTemp, "masType" | "sonType" | "qua">[],
): Record<number, CollectionTemp> {
  return Object.fromEntries(
    cards.map(({ masType, sonType, qua = 0 }) => {
      const id = masType * CARDS_PER_SYSTEM + sonType;
      return [id, { id, album: CARD_ALBUM, type, mastype: masType, sontype: sonType, qua }];
    }),
  );
}
