/** Pure: the content build draws these fonts and words. */

/** `Plain` is white, and takes any tint. Both lie in the sheet of all picture fonts, so numbers draw in one batch. */
export const DamageFont = { Plain: 501, Gold: 502 } as const;

/** The words that stand before a number, or alone, by the name of their glyph. */
export const DAMAGE_WORDS = {
  [DamageFont.Plain]: {
    dodge: "闪避",
    invincible: "无敌",
    block: "格挡",
    excellent: "卓越",
    lucky: "会心",
    soul: "摄魂",
    godSlay: "弑神",
    cudgel: "神棍",
    warGod: "战神",
    crit: "暴击",
  },
  [DamageFont.Gold]: { crit: "暴击" },
} as const;
