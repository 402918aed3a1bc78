import { defineContent } from "../../build/defineContent";

/** What came of an operation on a team, from result 0. The second is silent. */
const RESULTS = [
  "操作成功",
  "",
  "队伍不存在",
  "队伍已满",
  "你已有队伍",
  "对方已有队伍",
  "对方不在线",
  "只有队长可以这样做",
  "邀请已发出",
  "对方谢绝了邀请",
  "今日次数已用完",
  "等级不足",
  "对方不在此地",
  "队伍正在战斗",
  "你已被请离队伍",
  "队伍已解散",
  "操作太频繁，请稍后再试",
];

export default defineContent({
  texts: {
    ...Object.fromEntries(
      RESULTS.flatMap((text, result) => (text ? [[`code${String(result + 1).padStart(2, "0")}`, text]] : [])),
    ),
    pboss15: "邀请道友",
    pboss17: "队伍列表",
    team_nobody: "附近没有可以邀请的道友",
    team_none: "附近还没有队伍",
  },
});
