import { push, request } from "@/core/net/messages";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { AlbumType, type CARD_ALBUM } from "./albumRows";

export const ALBUM_SWITCH = 339;
/** The ranks of the series, and with them their stages. */
export const ALBUM_RANK_SWITCH = 497;

type ReachedStages = Partial<Record<number, Record<number, 1>>>;

/** An album has the stages that are reached, by series and threshold. Both members always travel complete. */
export interface StageInfo {
  [CARD_ALBUM]: ReachedStages;
  /** Under "album_series_threshold". */
  reward: Record<string, 1>;
}

export const CollectionPush = { stages: push<Partial<StageInfo>>(1076) };

export const CollectionRequest = {
  claimStage: request<[album: typeof CARD_ALBUM, type: number, threshold: number, none: 0]>(1007),
};

export const ALBUM_RANKS: Readonly<Record<AlbumType, RankType>> = {
  [AlbumType.Spirits]: RankType.COLLECTION_TYPE_1,
  [AlbumType.Attire]: RankType.COLLECTION_TYPE_2,
  [AlbumType.Arms]: RankType.COLLECTION_TYPE_3,
  [AlbumType.Beasts]: RankType.COLLECTION_TYPE_4,
};

/** What each week's places earn. */
export const ALBUM_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 77 };

export const ALBUM_TAB = "album";
export const ALBUM_JUMP = 339;

/** A card in another player's album. */
export interface CardShown {
  mt: number;
  st: number;
  star: number;
  awak: number;
}

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The cards that the player owns, by series. */
    albumi?: Record<number, CardShown[]>;
  }
}
