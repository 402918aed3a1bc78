import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { shownCards } from "./albumOwners";
import { type AlbumType, albumTypes } from "./albumRows";
import { albumWorlds } from "./albumWorlds";
import { ALBUM_RANK_SWITCH, ALBUM_SWITCH } from "./protocol";

const seriesGrows = whileOpen(ALBUM_SWITCH, (type: number) =>
  shownCards(type).some(({ card }) => App.tool.getCardItemRp(card.masType, card)),
);
const hasStage = whileOpen(
  ALBUM_SWITCH,
  (type: number) => isopen(ALBUM_RANK_SWITCH, false) && App.collection.hasStageToClaim(type),
);

const hasOwnTask = (type: AlbumType): boolean => hasStage(type) || albumWorlds.get(type)?.redDot.check() === true;

export const collectionChecks = {
  /** A card of the series. */
  checkCollectionTypeRp: seriesGrows,
  checkCollectionRp: () => albumTypes().some((type) => seriesGrows(type)),
  /** A stage of the series. */
  checkCollRankSerRp: hasStage,
  checkCollRankRp: () => albumTypes().some((type) => hasStage(type)),
  /** Anything on the album's page. */
  checkCollection: (): boolean => albumTypes().some((type) => seriesGrows(type) || hasOwnTask(type)),
  /** What calls for the album on the main screen: the cards have buttons of their own there. */
  checkAlbumCall: (): boolean => albumTypes().some(hasOwnTask),
};

type CollectionChecks = typeof collectionChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CollectionChecks {}
}
