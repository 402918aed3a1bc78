/*
 * Supplies the texts of the settings window, covering the player's profile, renaming, sound,
 * automatic skills and picture quality.
 */
import { defineContent } from "../build/defineContent";

/**
 * Not every key has the window's prefix: `wealthDish03` and `family31` belong here too, so
 * searching by prefix misses them.
 */
export default defineContent({
  texts: {
    gameset_title: "设置",
    gameset_uid: "编号：{}",
    gameset_copy: "复制",
    gameset_head: "更换头像",
    gameset_new_name: "输入新的名字",
    gameset_rename: "改名",
    gameset_male: "男",
    gameset_female: "女",
    gameset_cost: "消耗",
    gameset_name_refused: "名字中含有不允许使用的内容",
    gameset_renamed: "改名成功",
    gameset37: "是否花费<font color=#41ff28>{}</font>仙玉改名？",
    wealthDish03: "仙玉不足，是否前往充值？",
    gameset_music: "音乐",
    gameset_effects: "音效",
    gameset_auto_phantom: "自动幻神",
    gameset_auto_shikigami: "自动式神技能",
    gameset26: "画面质量",
    gameset31: "流畅",
    gameset32: "均衡",
    gameset33: "精美",
    gameseting_4: "画质越高，特效与动画越丰富，也更耗电。设备发热或卡顿时，建议选用均衡。",
    family31: "提示",
  },
});
