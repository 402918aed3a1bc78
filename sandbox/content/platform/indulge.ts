/*
 * Gathers what the limits on playing time need: a function switch, the prize for real-name
 * registration, a plate and a button picture, and the texts of the forms and warnings. The limits
 * themselves are not enforced here; the texts only state them, so hours and ages written there
 * must be changed by hand along with the rules.
 */
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { colors } from "@/widgets/theme/tokens";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { barIcons } from "../mainui/barButtons";
import { prize } from "./prize";

/**
 * The outline is inset by 1 so that its stroke is not cut off at the edge. The hourglass stands at
 * the left, which leaves the rest of the plate free.
 */
const timePlate = picture(98, 49, () => [
  rect(1, 1, 96, 47, { rx: 10, fill: colors.bar, fillOpacity: 0.85, stroke: colors.gold }),
  emblem("hourglass", 14, 24, 20),
]);

/**
 * Only the function's tables are spread in, and `previewtemp` comes after them, so a table of that
 * name from the spread would be replaced, not merged. The prize of 100 points also brings 10000
 * gold, since `prize` adds 100 gold for each point.
 */
export default defineContent({
  tables: {
    ...defineFunctions([{ id: PlatformSwitch.Indulge, name: "防沉迷" }]).tables,
    previewtemp: { [PlatformAwardPre.realName]: prize(100) },
  },
  sheets: {
    bar: { group: "main", frames: { indulge_back: timePlate } },
    ...barIcons({ indulge_minor: ["hourglass", "防沉迷", "blue"] }),
  },
  texts: {
    indulge1: "累计在线",
    indulge6: "真实姓名",
    indulge8: "身份证号",
    indulge12: "请输入真实姓名",
    indulge13: "身份证号不正确",
    indulge16: "你已累计在线<font color=#f5c65a>{}</font>小时。\n请合理安排时间，适当休息。",
    indulge17: "你已累计在线<font color=#ff2d2d>{}</font>小时，暂时无法领取收益。下线休息满5小时后即可恢复。",
    indulge21: "下线休息",
    indulge25: "实名认证",
    indulge_tips_title: "健康提示",
    indulge_card_prompt: "请输入18位身份证号",
    indulge_register_desc: "未认证或未成年的玩家，游戏时长与充值金额将受到限制。完成认证可领取奖励。",
    indulge_register_frees: "成年玩家完成实名认证后，时长不受限制。",
    indulge_minor_rules: "未成年玩家每日22时至次日8时无法游戏，累计在线时长与单笔充值金额均有上限。",
    indulge_privacy: "所填信息仅用于核验年龄",
    indulge_curfew: "每日22时至次日8时，未成年玩家无法进行游戏。请早些休息。",
    indulge_used_up: "你的游戏时长已达上限。下线休息满5小时后，即可继续游戏。",
    indulge_no_income: "在线时间过长，休息后才能领取收益",
    indulge_order_limit: "未认证或未成年的玩家，单笔充值不得超过{}元",
    Award08: "领取",
    471: "确定({})",
  },
});
