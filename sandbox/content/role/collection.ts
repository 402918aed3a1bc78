/*
 * Defines the suit collection: a bar button, three tabs of free packs and the pictures of its
 * screen. Each pack pairs one suit piece with rune stones and asks for a grade of SuperVip. Tabs
 * are numbered from 1 by their place in TABS, and packs and tab pictures both use that number, so
 * reordering TABS moves them together but changes the pack ids.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { SUIT_PACK_TYPE } from "@/role/collection/protocol";
import { RuneGoods } from "@/role/runes/protocol";
import { colors } from "@/widgets/theme/tokens";
import type { Tone } from "../art/color";
import { ribbon } from "../art/recipes/badge";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "../shop/definePacks";
import { fixedPlate } from "../widgets/theme/plate";
import { suitPieceId } from "./gather";

/** A tab gives pieces of one suit of the gather: a pack for each grade, from `grade` on. */
const TABS: { suit: number; name: string; grade: number; tone: Tone }[] = [
  { suit: 1, name: "青云", grade: 1, tone: "cyan" },
  { suit: 2, name: "紫霄", grade: 4, tone: "violet" },
  { suit: 3, name: "赤焰", grade: 7, tone: "orange" },
];
const PARTS = [2, 3, 4, 5];
const STONES_PER_GRADE = 5;

/**
 * Grades rise by one per part from the tab's first, so the tabs ask for 1 to 4, 4 to 7 and 7 to
 * 10. The second tab's third pack ends in 22, holds part 4, needs grade 6 and adds 30 stones. The
 * id leaves one digit for the index, so a tab has room for ten parts.
 */
const packs = TABS.flatMap(({ suit, grade }, tab) =>
  PARTS.map(
    (part, index): PackRecipe => ({
      tid: SUIT_PACK_TYPE * 1000 + (tab + 1) * 10 + index,
      mastype: SUIT_PACK_TYPE,
      sontype: tab + 1,
      p1: tab + 1,
      p2: suitPieceId(suit, part),
      type1: ConditionType.SuperVip,
      value1: grade + index,
      goods: `${suitPieceId(suit, part)},1|${RuneGoods.stone},${STONES_PER_GRADE * (grade + index)}`,
    }),
  ),
);

/**
 * Two ribbons per tab with the same words and size: sc_tog in the suit's tone and sc_untog in ink,
 * so switching between them changes nothing but the colour.
 */
const tabPictures = TABS.flatMap(({ name, tone }, index) => [
  [`sc_tog_${index + 1}`, ribbon(`${name}套装`, tone, 40)],
  [`sc_untog_${index + 1}`, ribbon(`${name}套装`, "ink", 40)],
]);
const plate = (fill: number, edge: number) => fixedPlate({ width: 116, height: 170, radius: 12, fill, edge });
const button = barButtons("top", { suitCollection: { art: ["general-armor", "典藏"], index: 35 } });

export default defineContent(button, definePacks(packs), {
  sheets: {
    suitcoll: {
      group: "SuitCollectionFrame",
      frames: {
        ...Object.fromEntries(tabPictures),
        sc_banner: banner("套装典藏", "general-armor", "violet"),
        sc_img_3: plate(colors.well, colors.line),
        sc_img_4: plate(colors.panelTop, colors.gold),
      },
    },
  },
  texts: {
    collection_title: "套装典藏",
    collection_parts: "典藏部件",
    collection_packs: "贵族赠礼",
    collection_note: "达到贵族等级即可免费领取，每份限领一次",
    collection_taken: "已领取",
  },
});
