/*
 * Fills the schedule page. Three modes that renew at midnight go into the time table together with
 * refining, which is open all day. The featured list is split in two: its links and times become
 * table rows, its art becomes frames.
 */
import { UIConst } from "@/core/ui/UIConst";
import { DailyJump } from "@/guide/daily/protocol";
import { BIG_ENTRY, bigEntryFrame, type FeaturedMode, type ModeTime } from "@/guide/schedule/schedule";
import { SIGN_JUMP } from "@/guide/welfare/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { OFFLINE_JUMP } from "@/pve/offline/protocol";
import { WORLD_JUMP } from "@/pve/world/protocol";
import { banner } from "../../art/recipes/banner";
import { defineContent, rowsBy } from "../../build/defineContent";
import { allDay } from "./modeTimes";

/**
 * This 0 is a real opening time. A row with no openTime at all is what allDay makes for a mode
 * that never closes.
 */
const MIDNIGHT = 0;

const RENEWED = [SIGN_JUMP, DailyJump.Tasks, OFFLINE_JUMP];

/**
 * Ids count from 1 here, while allDay keys its row by REFINING_JUMP. That row is merged last and
 * would replace a listed one if its number were 1, 2 or 3.
 */
const modes = RENEWED.map((jumpId, index): ModeTime => ({ id: index + 1, jumpId, openTime: MIDNIGHT }));

/** In the order of their links, as the table lists them. */
const featured = [
  { jumpId: WORLD_JUMP, times: "schedule_always", art: banner("闯关历练", "compass", "jade", BIG_ENTRY) },
  { jumpId: OFFLINE_JUMP, times: "schedule_renewed", art: banner("挂机扫荡", "hourglass", "violet", BIG_ENTRY) },
];
/**
 * The art is taken off, so the table row keeps just the link and the key of the times text.
 */
const bigEntries = featured.map(({ art, ...mode }): FeaturedMode => mode);
/**
 * A frame is numbered by its place in featured, not by its link, so row and picture match as long
 * as both keep the same order.
 */
const pictures = featured.map(({ art }, index) => [bigEntryFrame(index), art]);

export default defineContent({
  tables: {
    modeltimetemp: { ...rowsBy("id", modes), ...allDay(REFINING_JUMP) },
    modeltimebigtemp: rowsBy("jumpId", bigEntries),
  },
  sheets: { daily: { group: UIConst.TASK, frames: Object.fromEntries(pictures) } },
  staticData: {
    DAILY_ACTIVITY_113: 113,
    DAILY_ACTIVITY_201: 201,
    DAILY_ACTIVITY_202: 202,
    DAILY_ACTIVITY_203: 203,
    DAILY_ACTIVITY_204: 204,
  },
  texts: {
    schedule_tab: "日程",
    schedule_always: "全天开放",
    schedule_renewed: "0点重置",
    schedule_time: "时间",
    schedule_today: "今日",
    schedule_tomorrow: "明日",
    schedule_all_day: "全天",
  },
});
