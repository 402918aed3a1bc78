/*
 * Supplies texts alone, keyed by id: session notices such as a login replaced elsewhere, a general
 * refusal, and result messages for operations such as buying, bidding, claiming rewards or closing
 * a chat.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: {
    login_replaced: "你的账号已在别处登录",
    forced_offline: "你已被管理员请下线",
    game_fault: "游戏数据异常，请重新登录",
    request_refused: "现在无法这样做",
    gm_done: "指令已执行",

    // Operate results
    platform22_1: "兑换成功，奖励已发放",
    platform22_2: "兑换失败，请检查后重试",
    auction41: "出价失败，已有更高的出价",
    s19_1: "操作成功",
    s20: "操作失败",
    indulge28: "礼包已售罄",
    buy06: "购买成功",
    buy07: "购买失败",
    explore13: "探索队伍已出发",
    Award18: "领取成功",
    children26: "条件不足，暂时无法领取",
    cp179: "对方暂时无法回应",
    legendweapon27: "神兵已更名",
    chat159: "找不到这位玩家，会话已关闭",
  },
});
