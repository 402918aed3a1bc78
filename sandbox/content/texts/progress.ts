/*
 * Supplies the wording for amounts, progress, countdowns and final states, keyed by text id. Two
 * helpers build the lines whose counter is coloured when it is shown, and the rest are written
 * out. Keys that are bare numbers, such as 468, become the string "468", as property names do in
 * JavaScript.
 */
import { defineContent } from "../build/defineContent";

/**
 * The label stays outside the font tag, so only the counter takes the colour. The blanks run
 * colour, then the two numbers.
 */
const inColor = (label: string) => `${label}<font color="{}">{}/{}</font>`;
/**
 * Like inColor but with the counter in brackets. The text may bring blanks of its own: goal("{}")
 * has four, and the colour is the second.
 */
const goal = (text: string) => `${text}<font color="{}">（{}/{}）</font>`;

/** Amounts, progress, countdowns, and the states that they end in. */
export default defineContent({
  texts: {
    // Amounts
    public106: "{}%",
    task61: "{}%",
    campaign20: inColor("剩余次数："),
    familyboss20: inColor("剩余次数："),
    campaign115: inColor("挑战次数："),
    teamcopy32: inColor("挑战次数："),
    crossarena19: inColor("支持次数："),
    fm_14: inColor("对战 "),
    pc_5: "幸运次数：{}",
    ra_8: "幸运+{}次",

    // Progress
    public055: "（{}/{}）",
    familycollege10: "（当前）",
    familycollege11: "（{}/{}）",
    anecdote01: "{}（已达成）",
    anecdote02: "{}（{}/{}）",
    themeweek12: goal("{}"),
    themeweek11: "活动进度：<font color=#41ff28>{}</font>/{}",
    athenadf_18: "剩余妖魔：{}/{}",
    godcamp14: "第{}/{}层",
    campaign23: "第{}层",
    secretarea_106: "大奖轮次：{}/{}",
    shikigami161: "进度",
    phantom025: "再获得{}积分",
    lxw3: "积分达到<font color=#f5c65a>{}</font>",

    // Times
    familybattle17: "剩余时间：<font color=#41ff28>{}</font>",
    rank87: "剩余时间",
    climbstairs_26: "{}后恢复",
    shura21: "{}后恢复{}次",
    468: "{}后复活",
    public131: "第{}天",
    red_envelopes14: "第{}天",

    // States
    442: "<font color=#ff2d2d>时间已到</font>",
    familyboss38: "结算中",
    rank110: "已结束",
    yunyou03: "已结束",
    s4: "活动已结束",
    southrelic13: "已离开",
    dd_2: "未开启",
    445: "待解锁",
    landgod3: "进行中…",
    public030: "无",

    // Done
    imm7: "更换成功",
    child9: "上阵成功",
    timeplay05: "已下阵",
    family78: "加速成功",
    landgod1: "已取回",
    mb_25: "选择成功",
    southrelic31: "首领已现身",
    southrelic42: "重置成功",
    familyboss60: "邀请已发出",
    campaign78: "邀请已发出",
  },
});
