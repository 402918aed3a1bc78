/*
 * Answers the login page's request for notices with a fixed list, built once when the module loads
 * and the same for everyone.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import type { Notice } from "@/login/service/protocol";

function notice(title: string, headline: string, ...paragraphs: string[]): Notice {
  // Only the headline is styled; each paragraph follows on a line of its own, in the order given.
  return { title, content: [`<font color="#f5c65a" size="20"><b>${headline}</b></font>`, ...paragraphs].join("\n") };
}

const notices = [
  notice(
    "新服开启",
    "仙门大开，静候道友",
    "新的区服现已开放。云海之上，仙山初现，正是结伴修行的好时节。",
    "离线也能历练：每次归来，都有收获。",
    "每日签到、七日登录，都有好礼相赠。",
    "坐骑、仙翼与式神，随着关卡逐一开启。",
  ),
  notice(
    "停服维护",
    "部分区服维护中",
    "带有“维护”标记的区服暂时无法进入，角色与物品不受影响。",
    "维护结束后即可照常登录。",
  ),
  notice("防骗提醒", "守好你的账号", "官方不会索要密码或验证码。", "请勿轻信低价代充、账号买卖等消息。"),
];

export default defineServerFeature({
  routes: { "/login/notice": () => notices },
  earlyRoutes: { "/login/notice": () => true },
});
