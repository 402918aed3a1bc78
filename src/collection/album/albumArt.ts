import { iconPath } from "@/core/resources/iconPath";
import { themeArt } from "@/widgets/theme/themeArt";

/** The pictures of the card album, by series. */
export const albumArt = {
  /** The banner of a series on the album's first page. */
  getColltSeriesIcon: iconPath("album/series"),
  getCollNameIcon: iconPath("album/name"),
  getColltSeriesSkillIcon: iconPath("album/skill"),
  story: "collection_json.collection_story_png",
  plate: "collection_json.collection_plate_png",
  foot: "collection_json.collection_foot_png",
  /** Behind the cards of a series. */
  scene: (type: number): string => `collection_bg${type}_jpg`,
};

export const SERIES_BANNER = { width: 500, height: 186 } as const;

/** A card's stars, which turn into moons once all five are lit. */
export const ALBUM_STARS = {
  maxStar: 5,
  open_star_key: [themeArt("star"), themeArt("moon")],
  close_star_key: "",
};

/** The lights that run round an owned card, and round one that is awake. */
export const CardLight = { Owned: "ui_diancang", Awake: "ui_diancang1" } as const;

/** The fire at the foot of a card of the eighth quality. */
export const CARD_FIRE = { key: "sp_pinzhi_da", quality: 8 } as const;
