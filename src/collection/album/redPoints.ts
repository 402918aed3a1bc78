import { App } from "@/core/App";
import { anyDot, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { moonDrawDot } from "@/draw/moon/redPoints";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { albumEvents, shownCards } from "./albumOwners";
import { AlbumType, albumTypes } from "./albumRows";
import { albumWorlds } from "./albumWorlds";
import { ALBUM_RANK_SWITCH, ALBUM_RANKS, ALBUM_SWITCH } from "./protocol";

const seriesGrows = whileOpen(ALBUM_SWITCH, (type: number) =>
  shownCards(type).some(({ card }) => App.tool.getCardItemRp(card.masType, card)),
);
const hasStage = whileOpen(
  ALBUM_SWITCH,
  (type: number) => isopen(ALBUM_RANK_SWITCH, false) && App.collection.hasStageToClaim(type),
);

/** The dot of a button that leads to the ranks of these series, which know of their stages. */
export const albumRanksDot = (...types: AlbumType[]): RedDot =>
  dotWhile(() => isopen(ALBUM_RANK_SWITCH, false), ranksDot(...types.map((type) => ALBUM_RANKS[type])));

export const allRanksDot = albumRanksDot(...Object.values(AlbumType));

/** What calls for the album on the main screen: the cards have buttons of their own there. */
export const albumCallDot = anyDot(allRanksDot, () => albumWorlds.values().map(({ redDot }) => redDot));

/** Anything on the album's page. */
export const albumDot: RedDot = anyDot(albumCallDot, moonDrawDot, {
  check: () => albumTypes().some((type) => seriesGrows(type)),
  get events() {
    return albumEvents();
  },
});

export const collectionChecks = {
  /** A card of the series. */
  checkCollectionTypeRp: seriesGrows,
  checkCollectionRp: () => albumTypes().some((type) => seriesGrows(type)),
  /** A stage of the series. */
  checkCollRankSerRp: hasStage,
  checkCollRankRp: allRanksDot.check,
};

type CollectionChecks = typeof collectionChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CollectionChecks {}
}
