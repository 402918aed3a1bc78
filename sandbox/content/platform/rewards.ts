/*
 * Supplies the platform's reward pages: their switches, prizes, banners, scannable pictures and
 * texts. Prizes are written as goods texts through `prize`, under the keys by which the platform's
 * rules know each award. The account gift is the one prize taken from elsewhere, because its code
 * and its rewards have to stay together. Files are keyed by the paths that the picture helpers
 * return, so a picture and the place that shows it agree without a path being written out here.
 */
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { getHostBanner, getQrCodeIcon, getTmsFocusQrIcon } from "@/platform/rewards/pictures";
import { colors } from "@/widgets/theme/tokens";
import { emblem } from "../art/icon";
import { banner } from "../art/recipes/banner";
import { pageTitle } from "../art/recipes/lettering";
import { scanPicture } from "../art/recipes/scanPicture";
import { times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { accountGift } from "./accountGift";
import { prize } from "./prize";

/**
 * Only an id and a name are given, with no opening condition such as the previews have.
 */
const functions = defineFunctions([
  { id: PlatformSwitch.Charging, name: "充值" },
  { id: PlatformSwitch.Vouchers, name: "代金券" },
  { id: PlatformSwitch.OfficialAccount, name: "公众号" },
  { id: PlatformSwitch.TamsinFollow, name: "渠道关注" },
  { id: PlatformSwitch.VideoAd, name: "视频奖励" },
]);

/**
 * One name serves the service contact, the follow setting and the scannable picture, so a change
 * here reaches all three. In the follow setting it stands before a `|`, so the name itself must
 * not contain that sign.
 */
const ACCOUNT = "云岫长歌";
/**
 * The words are what a scan yields. The crane is drawn around the point 0, 0, so its place in the
 * picture is left to `scanPicture`.
 */
const scanned = (words: string) => scanPicture(words, colors.bar, () => emblem("crane", 0, 0, 44, "jade"));
/** There is no account to follow, so its code says at once what the account would. */
const giftCode = scanned(`礼包码：${accountGift.code}`);

/**
 * The five numbered code pictures, 1 to 5, all hold the same gift code, drawn once and shared,
 * while the follow picture holds the account's name. The code in those pictures and the
 * `officialAccount` prize both come from `accountGift`, so players who enter the code are promised
 * what it gives. For the other prizes the first number is premium currency: `prize(50,
 * SampleGoods.goldPouch)` means 50 points, 5000 gold and one pouch.
 */
export default defineContent(functions, {
  tables: {
    previewtemp: {
      [PlatformAwardPre.preview_3]: prize(50, SampleGoods.goldPouch),
      [PlatformAwardPre.preview_11]: prize(100, SampleGoods.travelChest),
      [PlatformAwardPre.preview_12]: prize(100, SampleGoods.renameCard),
      [PlatformAwardPre.colorSign]: prize(50),
      [PlatformAwardPre.subscribe]: prize(50),
      [PlatformAwardPre.videoAd]: prize(10),
      [PlatformAwardPre.officialAccount]: accountGift.rewards,
      [PlatformAwardPre.tamsinFollow]: prize(100, SampleGoods.travelChest),
    },
  },
  config: { TMS_FOCUS_WELFARE: `${ACCOUNT}|1`, SERVICE_CONTACT: ACCOUNT },
  sheets: { qqcustom: { group: "QQCustomFrame", frames: { qqcustom_title: pageTitle("客服中心") } } },
  files: {
    [getHostBanner("service")]: banner("有求必应", "crane", "cyan", { subtitle: "修行路上，有事相询" }),
    [getHostBanner("host_focus")]: banner("关注有礼", "swallow", "pink"),
    [getHostBanner("host_verify")]: banner("认证有礼", "jade-seal", "blue"),
    [getHostBanner("host_collection")]: banner("收藏有礼", "open-treasure-chest", "orange"),
    [getHostBanner("host_color_sign")]: banner("彩签有礼", "talisman", "violet"),
    [getHostBanner("host_subscribe")]: banner("订阅有礼", "bronze-bell", "jade"),
    [getHostBanner("host_video")]: banner("观影有礼", "mirror-mirror", "red"),
    ...Object.fromEntries(times(5, (index) => [getQrCodeIcon(index + 1), giftCode])),
    [getTmsFocusQrIcon(1)]: scanned(ACCOUNT),
  },
  texts: {
    host_focus_title: "关注礼包",
    host_focus_desc: "关注官方账号，即可领取一份薄礼",
    host_verify_title: "认证礼包",
    host_verify_desc: "在平台完成实名认证，即可领取奖励",
    host_collection_title: "收藏礼包",
    host_collection_desc: "收藏游戏，下次一点即达",
    host_color_sign_title: "彩签礼包",
    host_color_sign_desc: "添加彩签，随时回到仙界",
    host_color_sign_action: "添加彩签",
    host_subscribe_title: "订阅礼包",
    host_subscribe_desc: "订阅消息，离线收益满了会提醒你",
    host_subscribe_action: "立即订阅",
    host_video_title: "视频奖励",
    host_video_desc: "完整观看一段视频，即可获得奖励",
    host_video_action: "观看视频",
    host_claimed: "已领取",
    host_claims_left: "今日剩余次数：{}/{}",
    host_account_title: "关注公众号",
    host_account_desc: "扫码关注公众号，领取专属礼包码",
    host_account_copy: "复制名称",
    host_tamsin_desc: "关注后从账号主页进入游戏，奖励自动发放",
    qqcustom4: "已复制到剪贴板",
    qqcustom5: "复制失败，请稍后再试",
    qqcustom6: "添加收藏",
    qqcustom15: "前往关注",
    qqcustom16: "前往认证",
    share2: "领取奖励",
    service_tab: "客服",
    service_contact: "客服：{}",
    service_desc: "遇到问题时，请附上区服和角色编号联系我们。客服不会索要密码或验证码。",
    service_rewards: "平台福利",
  },
});
