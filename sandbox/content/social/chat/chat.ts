/*
 * Gathers what the chat needs besides its emoticons and bubbles: the switch, the guide's lesson,
 * the wording, the badges and the scenery. Much of the wording is markup with blanks, which the
 * client fills with colours, sizes and names. Picture names come from the client's own IconManager
 * and sceneryName, so that what is drawn here lands where the client looks for it. The red bag is
 * drawn once and used for both of its states.
 */
import { GuideId } from "@/core/guide/GuideId";
import { IconManager } from "@/core/resources/IconManager";
import { ActivationSign, CHAT_SWITCH } from "@/social/chat/rules";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { luckyKnot } from "../../art/emblems";
import { crackerString, redLantern } from "../../art/festive";
import { redEnvelope } from "../../art/keepsakes";
import { atResolution, picture, place, resized } from "../../art/picture";
import { backdrop } from "../../art/recipes/backdrop";
import { badge, ribbon, textBadge } from "../../art/recipes/badge";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { medallion } from "../../art/recipes/medallion";
import { group } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { guideList } from "../../guide/guideList";
import { showLine } from "./showLine";

/** By then everybody may talk to the world, which opens on the second day. */
const LESSON_AT = 28;

/**
 * Unlike the functions of the shop and the auction, this one is given no opening condition. The
 * lesson at LESSON_AT is a separate matter and does not hold the chat back.
 */
const functions = defineFunctions([{ id: CHAT_SWITCH, name: "聊天" }]);

/**
 * Shown as it is for chat_rb_noopen. For chat_rb_open it is laid at half opacity under the ribbon,
 * both centred at 32, 32 of a 64 by 64 picture, so the ribbon stays bright while the bag fades.
 */
const redBag = goodsIcon(redEnvelope, "red");
/** Lies across a red bag of which the player has had a share. */
const taken = resized(ribbon("已领", "gold", 22), 56);

/**
 * The blanks are filled by position, markup included: chat2 and chat150 take colour, size, stroke
 * colour and then the text, while chat138, chat163 and chat164 share one order of six values.
 * Reordering attributes within a tag would therefore put a size where a colour belongs. The event
 * names in the links are what a click reports, so they have to match their handlers. For the
 * scenery, the resource name's ending _jpg is turned into the file ending .jpg; a name without
 * that ending would pass unchanged.
 */
export default defineContent(functions, {
  tables: { chapter_guide: guideList({ [LESSON_AT]: { gid: GuideId.Chat } }) },
  staticData: { CHAT_CH: 10, CHAT_INTERVAL: 5 },
  texts: {
    470: "发送",
    18: "天庭传音",
    30: "称号·",
    chat8: "世界",
    chat9: "本服",
    family47: "仙盟",
    chat27: "黑名单",
    chat_war_band: "战队",
    chat_system: "系统",
    chat_input: "点此输入聊天内容",
    chat_input_world: "此处发言将传至世界频道",
    chat_input_horn: "每句消耗1个传音海螺",
    chat_empty: "还没有人发言，来说第一句吧",
    chat_silent: "还没有人发言",
    chat_no_guild: "加入仙盟后即可发言",
    chat_no_band: "加入战队后即可发言",
    chat_quiet: "点此进入聊天",
    chat_horns: "今日免费发言：{}　传音海螺：{}",
    chat_profile: "查看资料",
    chat_block: "屏蔽此人",
    chat18: "禁言",
    chat_position_1: "盟主",
    chat_position_2: "副盟主",
    chat_position_3: "长老",
    chat_position_4: "成员",
    chat_forbidden: "你已被禁言，暂时无法发言",

    novice15: "打个招呼吧",
    novice16_1: "各位道友好，初来乍到，请多关照",
    novice16_2: "大家好，今天也要努力修炼",
    novice16_3: "有人一起闯关吗",

    chat1: "<font size={} color=#f5c65a>{}</font>",
    chat2: "<font color={} size={} stroke=1 strokeColor={}>{}</font>",
    chat150: "<font color={} size={} stroke=1 strokeColor={}>{}</font>",
    chat135: '<a href="event:name"><u>{}</u></a>',
    chat136: '<a href="event:goods1"><u>{}</u></a>',
    chat137: '<a href="event:goods2"><u>{}</u></a>',
    chat120: "<font color={}>{}</font>",
    chat141: "<font color={}>[{}] {}</font>",
    chat148: "<font color={}>[{}] {}</font>",
    chat147: "<font color={}>[{}] {}</font>　<font color={}>{}</font>",
    honour_medal_1: "荣誉勋章：{}次在榜单结算时位列三甲",
    honour_medal_2: "同盟勋章：所在团体{}次在榜单结算时位列三甲",
    chat125: "转生阶位",
    chat126: "转生：{}转{}重",
    chat127: "神转：{}转",
    chat_strip: "<font color=#f5c65a>{}：</font>{}",
    chat_strip_system: "<font color=#f47a62>[系统]</font> {}",

    // Shows, with the link to what is shown.
    chat39: showLine("已达到{}星"),
    chat151: showLine("已锻至{}阶"),
    chat138:
      '激活了<font color={}>{}</font>{}<a href="event:upgItem"><font color={} stroke=1 strokeColor={}><u>【{}】</u></font></a>！',
    chat164:
      '寻得了<font color={}>{}</font>{}<a href="event:upgItem"><font color={} stroke=1 strokeColor={}><u>【{}】</u></font></a>！',
    chat163:
      '获得了<font color={}>{}</font>{}<a href="event:upgItem"><font color={} stroke=1 strokeColor={}><u>【{}】</u></font></a>！',
    chat160: '我换上了<a href="event:show"><font color=#48deff><u>【{}】</u></font></a>，好看吗？',
    upg_append: "称号",
  },
  files: {
    [IconManager.getUpgActiveEmoji(ActivationSign.Lantern)]: redLantern,
    [IconManager.getUpgActiveEmoji(ActivationSign.Crackers)]: crackerString,
    [IconManager.getUpgActiveEmoji(ActivationSign.Knot)]: luckyKnot,
  },
  images: {
    [sceneryName("chat").replace(/_jpg$/, ".jpg")]: atResolution(
      backdrop("night", { height: 756, pagoda: true, orb: false, seed: "chat", dim: 0.62 }),
      0.75,
    ),
  },
  sheets: {
    chat: {
      group: "screens",
      frames: {
        chat_emoticons: medallion("merry-face"),
        chat_settings: medallion("cog"),
        chat_red_bags: medallion(redEnvelope),
        chat_rb_noopen: redBag,
        chat_rb_open: picture(64, 64, () => [group({ opacity: 0.5 }, place(redBag, 32, 32)), place(taken, 32, 32)]),
        chat_small_turns: textBadge("转", "jade", { shape: "flower", size: 26 }),
        chat_small_peak: textBadge("神", "red", { shape: "flower", size: 26 }),
        chat_medal_1: badge("crown", "gold", { shape: "flower", size: 36 }),
        chat_medal_2: badge("command-token", "violet", { shape: "flower", size: 36, rim: "silver" }),
        gm: ribbon("GM", "red", 22),
        super_gm: ribbon("GM", "gold", 22),
      },
    },
  },
});
