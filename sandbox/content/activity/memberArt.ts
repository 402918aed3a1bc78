/*
 * Draws the two pictures for membership: a scannable code with a crown in its middle, and a tall
 * page with the same crown, a title and three lines of text.
 */
import { colors } from "@/widgets/theme/tokens";
import { emblem } from "../art/icon";
import { type Picture, picture, place } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { scanPicture } from "../art/recipes/scanPicture";
import { text } from "../art/text";

/** The members' code, with their crown in its middle. */
export const memberCode: Picture = scanPicture("云中设座恭候道友", 0x2a1a4a, () =>
  emblem("phoenix-crown", 0, 0, 44, "violet"),
);

const PAGE = { width: 480, height: 720 };
/**
 * The second line speaks of VIP1 and above, which has to agree with the `openCondition` of the
 * membership activity in news.ts.
 */
const WORDS = ["云中设座，恭候道友", "凡VIP1以上，皆为座上之宾", "会员礼遇，已在游戏中奉上"];

/** The page that the code leads to. */
export const memberPage: Picture = picture(PAGE.width, PAGE.height, () => {
  // Built before the list because its measured width is needed to centre it: `place` is given a
  // left edge, while the crown and the lines are given the middle of the page.
  const title = lettering("尊享会员", { size: 64, clouds: true });
  const style = { size: 24, fill: colors.text, stroke: colors.outline, strokeWidth: 3 };
  // The backdrop has to come first, or it would cover the rest. The lines stand 48 apart, at 440,
  // 488 and 536.
  return [
    place(backdrop("mystic", { ...PAGE, pagoda: true, seed: "member" }), 0, 0),
    emblem("phoenix-crown", PAGE.width / 2, 190, 150, "gold"),
    place(title, (PAGE.width - title.width) / 2, 290),
    WORDS.map((line, index) => text(line, PAGE.width / 2, 440 + 48 * index, style)),
  ];
});
