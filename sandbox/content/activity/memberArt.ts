import { colors } from "@/widgets/theme/tokens";
import { WHITE } from "../art/color";
import { emblem } from "../art/icon";
import { type Picture, picture, place } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { seeded } from "../art/seeded";
import { group, rect, times } from "../art/svg";
import { text } from "../art/text";

const MODULES = 25;
const MODULE = 8;
const MARGIN = 10;
const SIDE = MODULES * MODULE + 2 * MARGIN;
/** The squares in three corners, by which a scanner finds the code. */
const FINDER = 7;
/** The modules across the middle that make room for the crown. */
const CREST = { from: 9, to: 15 };
const INK = 0x2a1a4a;

const finder = (x: number, y: number) => [
  rect(x, y, FINDER * MODULE, FINDER * MODULE, { fill: INK }),
  rect(x + MODULE, y + MODULE, (FINDER - 2) * MODULE, (FINDER - 2) * MODULE, { fill: WHITE }),
  rect(x + 2 * MODULE, y + 2 * MODULE, (FINDER - 4) * MODULE, (FINDER - 4) * MODULE, { fill: INK }),
];

function isFree(column: number, row: number): boolean {
  const isNearEdge = (place: number) => place <= FINDER || place >= MODULES - FINDER - 1;
  const isCorner = isNearEdge(column) && isNearEdge(row) && !(column > FINDER && row > FINDER);
  const isCrest = [column, row].every((place) => place >= CREST.from && place <= CREST.to);
  return !isCorner && !isCrest;
}

/** The members' code, with their crown in its middle. */
export const memberCode: Picture = picture(SIDE, SIDE, () => {
  const random = seeded("member");
  const far = (MODULES - FINDER) * MODULE;
  const modules = times(MODULES, (row) =>
    times(MODULES, (column) => {
      const isDark = random() < 0.5;
      return isDark && isFree(column, row) && rect(column * MODULE, row * MODULE, MODULE, MODULE, { fill: INK });
    }),
  );
  return [
    rect(0, 0, SIDE, SIDE, { rx: 12, fill: WHITE }),
    group({ transform: `translate(${MARGIN} ${MARGIN})` }, modules, finder(0, 0), finder(far, 0), finder(0, far)),
    emblem("phoenix-crown", SIDE / 2, SIDE / 2, 46, "violet"),
  ];
});

const PAGE = { width: 480, height: 720 };
const WORDS = ["云中设座，恭候道友", "凡VIP1以上，皆为座上之宾", "会员礼遇，详见游戏中会员一页"];

/** The page that the code leads to. */
export const memberPage: Picture = picture(PAGE.width, PAGE.height, () => {
  const title = lettering("尊享会员", { size: 64, clouds: true });
  const style = { size: 24, fill: colors.text, stroke: colors.outline, strokeWidth: 3 };
  return [
    place(backdrop("mystic", { ...PAGE, pagoda: true, seed: "member" }), 0, 0),
    emblem("phoenix-crown", PAGE.width / 2, 190, 150, "gold"),
    place(title, (PAGE.width - title.width) / 2, 290),
    WORDS.map((line, index) => text(line, PAGE.width / 2, 440 + 48 * index, style)),
  ];
});
