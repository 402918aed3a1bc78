/*
 * Supplies the Chinese texts of the login screens: refusals by number, alerts, loading hints, the
 * server list, notices and publishing lines. The numbered refusals are kept apart and turned into
 * ordinary text keys when the module is built, so that they sit in the same flat table as the
 * rest. `{}` marks the place of a value in a text, and some texts carry markup or line breaks of
 * their own.
 */
import { defineContent } from "../build/defineContent";

/**
 * The numbers become part of the text keys, so renumbering an entry renames its text.
 */
const prompts = {
  2: "这个名字已有道友使用，换一个吧",
  3: "名字中含有不宜使用的词语",
  4: "你在该区服已有角色",
  5: "该账号已被封禁，请联系客服",
  6: "名字不符合规则",
  7: "你在该区服还没有角色",
  8: "该区服正在维护，请稍后再来",
  9: "该区服不存在，请重新选择",
  1000: "2至6个汉字，或4至12个字母、数字",
  1001: "请输入名字",
  1002: "名字只能包含汉字、字母、数字和下划线",
  1003: "名字太短，至少2个汉字或4个字母",
  1004: "名字太长，最多6个汉字或12个字母",
  1005: "刚才的名字不能使用，已为你另取一个",
  1006: "暂时没有可进入的区服，请稍后再试",
  1007: "创建角色失败，请检查网络后重试",
};

/**
 * Each numbered prompt is spread in under its prefixed key, for instance 1003 as
 * `loginPrompt1003`. The named texts follow the spread, so one with the same key would replace the
 * numbered prompt. `loginPromptUnknown` is tied to no number and leaves a place for a value
 * instead.
 */
export default defineContent({
  loginTexts: {
    ...Object.fromEntries(Object.entries(prompts).map(([code, text]) => [`loginPrompt${code}`, text])),
    loginPromptUnknown: "登录失败，请稍后再试（{}）",

    loginAlertTitle: "提示",
    loginConfirm: "确定",
    loginCancel: "取消",
    loginRetry: "重试",
    loginBadData: "请求数据错误!",
    loginRecentFailed: "请求历史区服失败!",
    loginAccountFailed: "获取用户信息失败!",
    loginNoServer: "请选择区服!",
    loginNoOpenId: "openId为空!",
    loginStartFailed: "未能进入游戏，请检查网络后重新登录",
    loginOpenIdTitle: "切换账号",
    loginOpenIdHint: "输入openId，留空则不切换",

    MSG_1: "正在载入资源，首次进入会稍久一些",
    MSG_5:
      '正在加载 <font color="#f5c65a"><b>{}%</b></font>　久无响应请<a href="event:reload"><font color="#48deff"><u>点此刷新</u></font></a>',
    MSG_7:
      "抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。",

    VERSION: "版本 ",
    SELECT_SERVER_TIP: "点击选择区服",
    HISTORY_SERVER: "最近登录",
    SERVER: "服",
    MSG_3: "暂无区服",
    MSG_4: "选择区服",
    loginChangeServer: "换服 >",
    loginListFailed: "获取区服列表失败",
    loginNoticeTitle: "游戏公告",
    loginNoticeWait: "正在获取公告…",
    loginNoticeNone: "暂无公告",
    loginNoticeFailed: "获取公告失败，请稍后再试",
    loginRepair: "将重新下载游戏资源并重启。\n角色数据不受影响，是否继续？",
    loginAgeNotice:
      "本游戏适合年满16周岁的用户，建议未成年人在家长监护下使用。\n游戏设有实名认证，未成年人的游戏时长与消费将受到限制。",

    PUBLISHING_INFO_TEXT_3: "《云岫长歌》 故事与人物纯属虚构",
    PUBLISHING_INFO_TEXT_4: "联合运营版 · 适合16周岁以上用户",
    PUBLISHING_INFO_TEXT_5: "官方运营版 · 适合16周岁以上用户",
    PUBLISHING_INFO_TEXT_6: "渠道运营版 · 适合16周岁以上用户",
    PUBLISHING_INFO_TEXT_7: "特约运营版 · 适合16周岁以上用户",
    PUBLISHING_INFO_DASTRA_1: "《云岫长歌》 授权发行",
    PUBLISHING_INFO_DASTRA_2: "授权运营版 · 适合16周岁以上用户",

    loginAgree: "我已阅读并同意",
    loginTermsLink: "《用户协议与隐私政策》",
    loginTerms: "我们只保存必需的账号与角色数据。\n请文明游戏，不作弊，不买卖账号。",
    MSG_12: "请先阅读并同意用户协议与隐私政策",

    loginNameHint: "请输入名字",
    loginAutoEnter: "{}秒后自动进入游戏",
  },
});
