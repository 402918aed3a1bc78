import { DailyJump } from "@/guide/daily/protocol";
import type { ModeTime } from "@/guide/schedule/schedule";
import { SIGN_JUMP } from "@/guide/welfare/protocol";
import { ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { defineContent, rowsBy } from "../../build/defineContent";

const MIDNIGHT = 0;

const modes: ModeTime[] = [
  { id: 1, jumpId: REFINING_JUMP },
  { id: 2, jumpId: ForgingJump.Strengthen },
  { id: 3, jumpId: SIGN_JUMP, openTime: MIDNIGHT },
  { id: 4, jumpId: DailyJump.Tasks, openTime: MIDNIGHT },
];

export default defineContent({
  tables: { modeltimetemp: rowsBy("id", modes) },
  staticData: {
    DAILY_ACTIVITY_113: 113,
    DAILY_ACTIVITY_201: 201,
    DAILY_ACTIVITY_202: 202,
    DAILY_ACTIVITY_203: 203,
    DAILY_ACTIVITY_204: 204,
  },
  texts: {
    schedule_tab: "日程",
    schedule_time: "时间",
    schedule_today: "今日",
    schedule_tomorrow: "明日",
    schedule_all_day: "全天",
  },
});
