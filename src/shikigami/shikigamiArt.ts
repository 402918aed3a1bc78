import { iconPath } from "@/core/resources/iconPath";

export const ShikigamiArt = {
  cooldown: "game_json.game_skgm_cd_png",
  cooldownTrack: "game_json.game_skgm_cd_bg_png",
  /** Runs along the cooldown bar once it is full. */
  ready: "sj_skillcd",
} as const;

export const treasureEffectOf = (slot: number): string => `skill_treasure_${slot}`;

/** A legend in one of its later lives, by the icon of that. */
export const getLegendSkgmHeadIcon = iconPath("legend_head");

/** What a companion says, in its own tongue. */
export const voiceOf = (card: number): string => `skgm_voice_${card}`;
