/*
 * Sets up the buttons that lead to the activity pages: the function that opens them at chapter 6,
 * their icons, and a row for each page in one of two bars.
 */
import { ACTIVITIES_SWITCH, ACTIVITY_PAGES, funnyType, HOLIDAY_PAGES } from "@/activity/buttons/activityPages";
import { redLantern } from "../art/festive";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barIcons } from "../mainui/barButtons";

const FIRST_INDEX = 1000;

/**
 * Rows and icons share the key funnyType(page), so both must use the same page number. Page 11
 * gets index 1011, which keeps buttons in page order.
 */
const rows = (pages: readonly number[]) =>
  Object.fromEntries(pages.map((page) => [funnyType(page), { isTemp: 1, index: FIRST_INDEX + page }]));

const functions = defineFunctions([{ id: ACTIVITIES_SWITCH, name: "精彩活动", opens: atChapter(6) }]);

export default defineContent(functions, {
  texts: { preview1: "可领取", activity_gift_in: "{}后" },
  sheets: barIcons({
    [funnyType(0)]: [redLantern, "活动", "red"],
    [funnyType(1)]: ["firecrackers", "庆典", "red"],
    [funnyType(11)]: ["asian-lantern", "佳节", "red"],
    [funnyType(12)]: ["lotus-flower", "盛会", "violet"],
    [funnyType(13)]: ["firecrackers", "狂欢", "orange"],
  }),
  staticData: { TOPTOOL_BAR_CONF: rows(ACTIVITY_PAGES), LEFTTOOL_BAR_CONFIG: rows(HOLIDAY_PAGES) },
});
