import { defineContent } from "../build/defineContent";
import { toRow } from "../build/references";

/** Each mode adds its own rows to `camptemp`, and the ids of its mirror maps and its times. */
export default defineContent({
  tables: { camptemp: {} },
  references: { camptemp: ({ mapid }) => [toRow("maptemp", mapid)] },
  // Two rounds a day, each as its start and its length in seconds.
  config: { DEMON_GODS_TIME: "43200,1800|72000,1800" },
  staticData: {
    MOUNT_DEFAULT: "",
    ROBOT_AVATAR_LV: 20,
    ROBOT_AVATAR_RANDOM_LV: 50,
    ROBOT_BODY_ID: "102",
    ROBOT_WEAPON_ID: "202",
    ROBOT_MOUNT_ID: "401",
    ROBOT_WING_ID: "301",
    ROBOT_BODY_LIST: ["102", "103"],
    ROBOT_WEAPON_LIST: ["202", "203"],
    ROBOT_MOUNT_LIST: ["401", "402"],
    ROBOT_WING_LIST: ["301", "302"],
  },
  texts: {
    24: "背包剩余空间不足{}格，是否一键熔炼装备？",
    campaign136: "已到达最高层",
    campaign137: "没有可扫荡的层数，请先挑战更高层",
  },
});
