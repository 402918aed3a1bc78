/*
 * Supplies the icons and texts of the notice board, together with the prompts for feedback and for
 * changing server. Each of the six icons shares its key with the label that names it.
 */
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";

/**
 * `announcement_feedback_desc` has two places, the role number first and the contact second, so a
 * rewording must keep that order.
 */
export default defineContent({
  sheets: {
    announcement: {
      group: "AnnouncementFrame",
      frames: {
        announcement_sign: goodsIcon("calendar"),
        announcement_code: goodsIcon("present"),
        announcement_service: goodsIcon("crane"),
        announcement_focus: goodsIcon("swallow"),
        announcement_feedback: goodsIcon("ink-brush"),
        announcement_server: goodsIcon("magic-portal"),
      },
    },
  },
  texts: {
    bulletin_title: "游戏公告",
    announcement_title: "公告栏",
    announcement_sign: "签到",
    announcement_code: "礼包码",
    announcement_service: "客服",
    announcement_focus: "关注",
    announcement_feedback: "反馈",
    announcement_server: "切换区服",
    announcement_feedback_desc: "请将问题或建议连同角色编号{}发给客服：\n{}",
    announcement_copy_contact: "复制账号",
    change_server_ask: "是否离开当前区服，返回选服界面？",
  },
});
