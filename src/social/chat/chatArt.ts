import { SpeakerKind } from "./ChatType";

/** The chat's own pictures. They come with the main screen, whose strip shows them too. */
export const chatArt = {
  emoticons: "chat_json.chat_emoticons_png",
  settings: "chat_json.chat_settings_png",
  redBags: "chat_json.chat_red_bags_png",
  /** A red bag in a line, before and after the player has had a share. */
  closedBag: "chat_json.chat_rb_noopen_png",
  openBag: "chat_json.chat_rb_open_png",
} as const;

/** The kinds of honour medals: for places that the player has held, and for those of the guild. */
export const MedalKind = { Own: 1, Guild: 2 } as const;

export const medalPicture = (type: number): string => `chat_json.chat_medal_${type}_png`;

export const gmMark = (urt: number): string =>
  urt === SpeakerKind.SuperGameMaster ? "chat_json.super_gm_png" : "chat_json.gm_png";
