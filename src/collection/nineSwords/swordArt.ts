import { iconPath } from "@/core/resources/iconPath";

export const nineSwordArt = {
  /** The large picture of a sword, for its card. */
  getNineFairySwordCard: iconPath("nine_sword"),
  getNineFairySwordName: iconPath("name/nine_sword"),
};

export const SWORD_CARD = { width: 250, height: 326 } as const;

/** The flames round the card of a rare sword. */
export const SwordEffect = { UI_NFW_CARD: "ui_nfw_card" } as const;

/** The pictures on the round buttons of the swords' page. */
export const swordIcons = { rank: "nine_swords_json.nfs_rank_png", pool: "nine_swords_json.nfs_pool_png" } as const;
