import { iconPath } from "@/core/resources/iconPath";

export const defenceArt = {
  /** The picture of a difficulty, from 1. */
  difficulty: iconPath("athenadefend/difficulty"),
  /** The name of the one that is chosen. */
  chosen: (index: number): string => `athenadefend_json.ad_hard_${index}_png`,
};

/** Where the monsters come from. A decoration of the map. */
export const DEFEND_MONSTER_SHOW_EFF = "athena_defend_rift";
