import { defineContent } from "../build/defineContent";

/** Guilds and war bands: names, posts and refusals. */
export default defineContent({
  texts: {
    // Guilds
    chat60: "仙盟：{}",
    family122: "仙盟：{}",
    jewelbowl12: "仙盟：{}",
    map18: "仙盟：{}",
    public021: "仙盟：{}",
    family42: "盟主：{}",
    jewelbowl15: "暂无仙盟",
    campaign66: "加入仙盟后才能邀请",
    family103: "请先加入仙盟",
    family330: "请先加入仙盟",
    public263: "请先加入仙盟",
    family33: "名字中含有不宜使用的词语",
    family155: "盟主很忙，还没有留下公告",
    family37: "你的职位没有此权限",
    family309: "盟主、副盟主和长老才能操作",
    family334: "盟主和副盟主才能操作",
    family12: "该徽章正在使用中",
    family152: "今日福利已领取",
    family204: "仓库熔炼成功",
    family206: "捐献失败，请重新选择",
    family351: "没有符合条件的装备",
    familycollege06: "经典达到{}阶后开启",
    familybattle03: "选择小队",
    familybattle05: "报名成功",
    familybattle12: "已加入小队",

    // War bands
    bt45: "战队：{}",
    bt30: "队长：{}",
    bt31: "成员：{}/{}",
    bt61: "积分",
    band_holder: "战队",
    band_own_place: "本队排名",
    band_own_score: "本队积分",
    bt28: "战队已满员",
    bt29: "只有队长才能操作",
    bt34: "只有队长才能邀请",
    bt37: "你已加入战队",
    btf_61: "对方身陷工坊，暂时无法加入",
    team7: "已有<font color=#41ff28>{}</font>支战队成立",
  },
});
