/*
 * Supplies the wording for prices, passes, activities and draws, keyed by text id. A small helper
 * adds the same coloured progress counter to the conditions for a reward.
 */
import { defineContent } from "../build/defineContent";

/**
 * Appends three blanks: the colour, then the two numbers of the counter. Blanks inside the text
 * come before them, so "累计充值{}元" ends up with four, the amount first and the colour second.
 */
const reached = (text: string) => `${text}<font color="{}">（{}/{}）</font>`;

/** Prices, passes, activities and draws. */
export default defineContent({
  texts: {
    // Prices
    directbuy02: "{}元",
    purchase02: "{}元",
    funny73: "<s>原价{}元</s>",
    shop32: "达到{}可购买",
    shop36: "限时特惠，售完即止",

    // Passes
    flg_2: "普通奖励",
    flg_35: "激活{}",
    flg_60: "前往炼妖",
    flg_64: "激活荣耀战令",
    flg_65: "激活炼妖战令",

    // Activities
    funny107: "可用{}兑换以下奖励",
    funnyTitle10003_1: "今日登录好礼",
    funnyTitle10015_3: "明日登录可领",
    funnyTitle10015_5: reached("累计充值{}元可领"),
    funnyTitle10015_6: reached("达到{}可领"),
    wealth15: reached("累计充值{}元"),

    // Draws
    lottery02: "抽一次",
    lottery03: "抽十次",
    lottery09: "抽{}次",
    family293: "抽{}次",
    lottery04: "再抽{}次必得大奖",
    lottery08: "已至最高层",
    td_5: "再抽{}次必得大奖",
    wx_nyw_2: "再抽{}次必得大奖",
    dsa_11: "本层还剩<font color=#41ff28>{}</font>件大奖",
    ff_22: "概率公示",
    lottery22: "概率公示",
    ra_23: "概率公示",
    cl16: "重置奖池",
    mb_10: "请先选择套装",
    mb_11: "请先选择大奖",
    fll_2: "点亮灯盏，大奖随之提升",
    fll_3: "第{}阶段",
    fll_8: "本轮大奖已全部抽完",
  },
});
