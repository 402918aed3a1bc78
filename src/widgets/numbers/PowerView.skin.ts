/*
 * Builds the four skins of a power view, each a group of fixed size that holds one picture,
 * `bgImg`. `PowerView` adds the number over it and can later swap the picture from the same table.
 */
import { group, image, skin } from "@/engine";

/** The bands that say "power", by kind. The last two come with the screens that ask for them. */
export const POWER_BACKGROUNDS: Record<number, { source: string; x?: number; y?: number }> = {
  1: { source: "main_json.game_fight_bg_png" },
  2: { source: "game_json.game_fight2_bg_png" },
  3: { source: "zodiac_json.zodiac_img_fight_2_png", x: -8 },
  4: { source: "demondisplaysith_json.display_zl_png", y: 20 },
};

function powerSkin(name: string, width: number, height: number, kind: number, x: number, y: number) {
  return skin(name, () => {
    // Coming after the spread, this x and y win over any offset in the table, which counts only
    // when `fightBg` applies an entry.
    const bgImg = image({ ...POWER_BACKGROUNDS[kind], x, y });
    return { root: group({ width, height, elastic: false }, bgImg), parts: { bgImg } };
  });
}

export const fightSkin = powerSkin("FightView", 290, 66, 1, 3, 0);
export const fightSkin2 = powerSkin("FightView2", 275, 66, 2, 31, 2);
export const fightUpSkin = powerSkin("FightUpView", 256, 80, 1, 62, 13);
export const fightConnedSkin = powerSkin("FightConnedView", 290, 66, 1, 32, 0);
