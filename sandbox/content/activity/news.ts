/*
 * Defines the weekly news, five calendars that link to other activities, a gift ahead of new
 * content and the membership offer, together with their buttons and pictures. News entries hold a
 * bare activity type, while calendar entries hold a link made of a group and a type. The rewards
 * beside them advertise what other activities pay. Apart from `loginGift`, which is shared, those
 * figures are written by hand and do not follow when an activity changes.
 */
import { CHAOS_GROUP } from "@/activity/chaosCamp/rules";
import { EGGS_GROUP } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { CondKind } from "@/activity/model/rules";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { activityLink } from "@/core/links/activityLinks";
import { iconPath } from "@/core/resources/iconPath";
import { DAY_SECONDS } from "@/core/time/units";
import { SKY_GOD_GROUP, SkyGodActivity } from "@/draw/skyGod/protocol";
import { MASCOT_GROUP } from "@/guild/mascot/rules";
import { JUMP_GROUP } from "@/pve/puzzles/jump/rules";
import { STAIRS_GROUP } from "@/pve/puzzles/stairs/rules";
import type { Subject } from "../art/icon";
import { atResolution } from "../art/picture";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { dragon } from "../fairy/growth/art/dragon";
import { barButtons } from "../mainui/barButtons";
import { card, chests, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";
import { loginGift } from "./loginGift";
import { memberCode, memberPage } from "./memberArt";

/**
 * The same function names the membership pictures under `files` and the page in the activity's
 * `p4`, so the path and the file cannot drift apart.
 */
const memberPicture = iconPath("member");
const FESTIVE_GROUP = 1;
/**
 * This and the next group repeat the numbers in the HOLIDAYS list of holiday.ts. If they differ,
 * the calendar's links to the holiday tasks lead to the wrong group.
 */
const LANTERN_GROUP = 11;
const FIREWORK_GROUP = 13;

/**
 * The five calendar buttons use the same subjects and tones as the activities WeekEntry1 to
 * WeekEntry5 below, in the same order. A change of look should be made in both.
 */
const button = barButtons("top", {
  week_enter1: { art: ["scroll-unfurled", "周历", "gold"], index: 86, chapter: 19, isTemp: 1 },
  week_enter2: { art: ["treasure-map", "寻宝历", "violet"], index: 87, chapter: 19, isTemp: 1 },
  week_enter3: { art: ["crossed-swords", "竞技历", "red"], index: 88, chapter: 19, isTemp: 1 },
  week_enter4: { art: ["present", "福利历", "jade"], index: 89, chapter: 19, isTemp: 1 },
  week_enter5: { art: ["price-tag", "优惠历", "orange"], index: 90, chapter: 19, isTemp: 1 },
  super_member: { art: ["phoenix-crown", "会员", "violet"], index: 98, chapter: 14 },
});

/** Until the activity has been on for a day. */
const announced = (type: number, title: string, rewards: string) => ({
  title,
  value: type,
  p4: DAY_SECONDS,
  p5: 3 * DAY_SECONDS,
  rewards,
});
/**
 * The group is needed where one type serves several activities: HolidayTasks appears twice in the
 * first calendar, and only the group tells the lanterns from the fireworks. Entries without a
 * group of their own pass 0.
 */
const linked = (group: number, type: number, rewards: string) => ({
  title: "",
  value: activityLink(group, type),
  rewards,
});

/**
 * Several figures mirror the last tier of the activity they link to: `chests(7)` for the login
 * bag, 50 points for the online bag and `chests(5)` for the guild purchase, all set in gifts.ts.
 * `loginGift` is called with 1 day for the news and 7 for the calendar, which makes 30 and 210
 * points. The membership offer is bound by its `openCondition` and carries the path of the member
 * page in `p4`, with /resource/ in front.
 */
const activities = defineActivities([
  {
    type: ActivityType.LoginPop,
    schedule: calendar.everyWeek,
    describe: "本周新事",
    art: ["scroll-unfurled", "red"],
    tiers: [
      announced(ActivityType.LoginGift, "登录有礼", loginGift(1)),
      announced(ActivityType.DrawTasks, "乾坤寻宝", chests(2)),
      announced(ActivityType.Exchange, "珍宝兑换", chests(1)),
    ],
  },
  {
    type: ActivityType.WeekEntry1,
    schedule: calendar.everyWeek,
    describe: "本周活动",
    art: ["scroll-unfurled", "gold"],
    tiers: [
      linked(0, ActivityType.ThemeCarnival, join(chests(6), points(100))),
      linked(0, ActivityType.SouthRelic, join(points(800), chests(40))),
      linked(0, ActivityType.SouthRelic2, join(points(800), chests(40))),
      linked(CHAOS_GROUP, ActivityType.ChaosCamp, join(points(800), chests(40))),
      linked(LANTERN_GROUP, ActivityType.HolidayTasks, ""),
      linked(FIREWORK_GROUP, ActivityType.HolidayTasks, ""),
      linked(MASCOT_GROUP, ActivityType.Mascot, ""),
      linked(0, ActivityType.FieldBosses, ""),
      linked(0, ActivityType.Carnival, card(bladeSystem, 4)),
    ],
  },
  {
    type: ActivityType.WeekEntry2,
    schedule: calendar.everyWeek,
    describe: "本周寻宝",
    art: ["treasure-map", "violet"],
    tiers: [
      linked(0, ActivityType.DragonWish, join(points(800), chests(40))),
      linked(0, ActivityType.PickStar, join(points(800), chests(40))),
      linked(0, ActivityType.SecretArea, join(points(800), chests(40))),
      linked(0, ActivityType.Nyuwa, ""),
      linked(0, ActivityType.NyuwaCross, ""),
      linked(EGGS_GROUP, ActivityType.LuckyEggs, join(points(800), chests(40))),
      linked(SKY_GOD_GROUP, SkyGodActivity.Draw, join(points(800), chests(40))),
      linked(0, ActivityType.WealthGodDraw, ""),
      linked(0, ActivityType.WealthGift, card(wingSystem, 3)),
      linked(0, ActivityType.DrawTasks, chests(4)),
      linked(0, ActivityType.ThemeLottery, ""),
      linked(0, ActivityType.UniverseTreasure1, ""),
      linked(0, ActivityType.UniverseTreasure2, ""),
      linked(0, ActivityType.UniverseTreasure3, ""),
      linked(0, ActivityType.MoonTreasure, ""),
      linked(0, ActivityType.HarmonyDrawTreasure, ""),
      linked(0, ActivityType.GodsDrawTreasure, ""),
      linked(0, ActivityType.ChargeLottery, card(petSystem, 4)),
    ],
  },
  {
    type: ActivityType.WeekEntry3,
    schedule: calendar.everyWeek,
    describe: "本周竞技",
    art: ["crossed-swords", "red"],
    tiers: [
      linked(0, ActivityType.SoaringRank, join(points(800), chests(40))),
      linked(0, ActivityType.SoaringCrossRank, join(points(800), chests(40))),
      linked(0, ActivityType.CombinedTasks, ""),
      linked(STAIRS_GROUP, ActivityType.ClimbStairs, ""),
      linked(0, ActivityType.NewClimbStairs, ""),
      linked(JUMP_GROUP, ActivityType.JumpGame, ""),
    ],
  },
  {
    type: ActivityType.WeekEntry4,
    schedule: calendar.everyWeek,
    describe: "本周福利",
    art: ["present", "jade"],
    tiers: [
      linked(FESTIVE_GROUP, ActivityType.LoginGift, loginGift(7)),
      linked(FESTIVE_GROUP, ActivityType.Exchange, chests(5)),
      linked(FESTIVE_GROUP, ActivityType.LoginWindow, ""),
      linked(0, ActivityType.LoginBag, chests(7)),
      linked(0, ActivityType.OnlineBag, points(50)),
      linked(0, ActivityType.Pass2, ""),
      linked(0, ActivityType.Pass3, ""),
      linked(0, ActivityType.Pass4, ""),
    ],
  },
  {
    type: ActivityType.WeekEntry5,
    schedule: calendar.everyWeek,
    describe: "本周优惠",
    art: ["price-tag", "orange"],
    tiers: [
      linked(FESTIVE_GROUP, ActivityType.TotalCharge, ""),
      linked(0, ActivityType.FloorExchange, join(chests(7), points(280))),
      linked(0, ActivityType.TieredCharge, points(1944)),
      linked(0, ActivityType.GuildPurchase, chests(5)),
      linked(0, ActivityType.DiscountShop, chests(1)),
    ],
  },
  {
    type: ActivityType.NewVersionGift,
    schedule: calendar.newcomers,
    restType: 1,
    describe: "新篇预热",
    tiers: [{ title: "预热礼", target: 0, rewards: join(points(30), gold(30_000), chests(1)) }],
  },
  {
    type: ActivityType.SuperMember,
    schedule: calendar.membership,
    describe: "尊享会员",
    openCondition: `${CondKind.SuperVip},1`,
    p4: `/resource/${memberPicture("page")}`,
    tiers: [{ title: "会员礼", target: 0, rewards: join(points(188), chests(3), gold(88_000)) }],
  },
]);

/**
 * A finished picture, passed to `teaser` as its subject where the other teaser gives the name of
 * an icon.
 */
const trueDragon = dragon({ coil: "rising", scales: 0xf0b030, mane: 0xe8483a }, "gold");

/**
 * Laid out at 500 by 236 and then scaled by 1.5, which comes to 750 by 354. The banner is opaque
 * because the results are stored as .jpg, a format without transparency.
 */
const teaser = (title: string, subtitle: string, subject: Subject, tone: "violet" | "cyan") =>
  atResolution(banner(title, subject, tone, { subtitle, width: 500, height: 236, opaque: true }), 1.5);

/**
 * The key `super_member` under ICON_ACTIVE_OPEN has to match the name of the button above. Both
 * member pictures go under `files` with full paths from `memberPicture`, while the teasers go
 * under `images` by plain name.
 */
export default defineContent(button, activities, {
  // The first day has enough that is new.
  staticData: { ICON_ACTIVE_OPEN: { super_member: 2 } },
  files: { [memberPicture(1)]: memberCode, [memberPicture("page")]: memberPage },
  images: {
    // What begins on the day after.
    "preheat_bg1.jpg": teaser("龙神许愿", "集齐七珠，可许一愿", trueDragon, "violet"),
    "preheat_bg2.jpg": teaser("龙宫宝阁", "七层珍宝，龙鳞可换", "dragon-scales", "cyan"),
  },
  texts: {
    activity_news: "仙界新闻",
    version_tab: "新篇预热",
    version_gift: "预热赠礼",
    version_opens_in: "距新篇开启：<font color=#41ff28>{}</font>",
    family132: "今日已领取",
    member_title: "尊享会员",
    member_hint: "轻触此码入会，礼遇即刻奉上",
    member_rewards: "会员礼遇",
  },
});
