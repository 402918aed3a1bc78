import { defineContent } from "../build/defineContent";

/** Why something can't be done now. */
export default defineContent({
  texts: {
    // Counts
    arena7: "挑战次数已满",
    yunyou08: "挑战次数已满",
    boss4: "挑战次数不足",
    climbstairs_9: "挑战次数不足",
    familyboss31: "今日挑战次数已用完",
    304: "购买次数已用完",
    shop31: "今日购买次数已用完",
    shop58: "已达购买上限",
    shop67: "今日刷新次数已用完",
    family297: "今日兑换次数已用完",
    funny77: "抽奖次数不足",

    // Costs
    moneyType6: "更多仙玉，可参与活动获得",
    Upstar: "升星材料不足",
    refining_21: "加速时间不足",
    refining_25: "没有可用的加速时间",

    // Conditions
    adventking06: "尚未满足挑战条件",
    appell12: "尚未满足激活条件",
    fm_20: "尚未满足条件",
    swa6: "尚未达到领取条件",
    themeday11: "尚未达到领取条件",
    funny108: "该层尚未解锁",
    lx6: "奖励已领取",
    campaign21: "达到{}可扫荡",
    dsa_9: "通关{}后开启",
    shikigami02: "请先激活该位置",
    shikigami126: "该式神已在阵中",
    ff_23: "请先获得{}",
    directbuy13: "礼包已过期，无法购买",
    directbuy14: "礼包已过期，无法领取",
    firstcharge008: "到达第{}关后可充值",

    // Times
    public027: "暂未开放",
    public032: "敬请期待",
    public066: "暂未开放，敬请期待",
    public227: "尚未开启",
    turnup042: "条件尚未达成，暂不能购买",
    co11: "更多玩法，敬请期待",
    palaceboss06: "不在开放时间内",
    familyboss34: "正在结算，请稍后再来",
    familyboss69: "结算期间无法购买",
    familyboss61: "邀请过于频繁，请稍后再试",
    shura11: "首领已被击败，请等待复活",
    shura12: "{}秒后可再次进入",
    ruinsboss31: "{}秒后可再次进入",
    turnupboss09: "{}秒后可再次进入",
    foe_gone: "来迟一步，这场战斗已经结束",
    foe_felled_by_others: "你还未出手，对手已被同伴击倒，本次消耗已退还",
    southrelic26: "本轮挑战已结束",
    familyboss52: "试炼首领已经离开",
    devour11: "战况已变，请重新选择对手",
  },
});
