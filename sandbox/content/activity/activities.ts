import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { BannerType } from "@/widgets/progress/bannerKinds";
import { banner } from "../art/recipes/banner";
import { defineContent, rowsBy } from "../build/defineContent";
import { toRow } from "../build/references";
import { SampleGoods } from "../core/goods/sampleGoods";
import { defineActivity } from "./defineActivity";
import { SampleActivity } from "./SampleActivity";

const HOUR = 3600;
const ONLINE_WAIT = 600;
const EVERY_WEEK = { firstDay: 1, days: 7, every: 7 };
const WEEKLY = { p5: 1, schedule: EVERY_WEEK };
const DAILY = { ...WEEKLY, restType: 1 };

const points = (count: number) => `${Currency.point},${count}`;
const chests = (count: number) => `${SampleGoods.treasureChest},${count}`;

const activities = [
  defineActivity(
    { ...WEEKLY, id: SampleActivity.login, type: ActivityType.LoginGift, describe: "登录有礼" },
    [1, 2, 3, 5, 7].map((days) => ({ title: `累计登录${days}天`, target: days, p2: days, rewards: points(days * 20) })),
  ),
  defineActivity(
    { ...WEEKLY, id: SampleActivity.charge, type: ActivityType.TotalCharge, describe: "累充回馈" },
    [6, 30, 98].map((yuan, index) => ({ title: `累计充值${yuan}元`, target: yuan, rewards: chests(2 ** index) })),
  ),
  defineActivity({ ...WEEKLY, id: SampleActivity.exchange, type: ActivityType.Exchange, describe: "珍宝兑换" }, [
    { title: "兑换宝箱", p7: `${SampleGoods.curio(3)},2|${Currency.gold},5000`, limit: 5, rewards: chests(1) },
  ]),
  defineActivity({ ...DAILY, id: SampleActivity.meals, type: ActivityType.LoginWindow, describe: "仙府盛宴" }, [
    { title: "午宴", p1: 12 * HOUR, p2: 14 * HOUR, rewards: points(10) },
    { title: "晚宴", p1: 18 * HOUR, p2: 21 * HOUR, rewards: points(10) },
  ]),
  defineActivity({ ...DAILY, id: SampleActivity.online, type: ActivityType.SuperDiscount, describe: "在线好礼" }, [
    { title: "在线10分钟", target: ONLINE_WAIT, rewards: `${SampleGoods.goldPouch},2` },
  ]),
  defineActivity({ ...WEEKLY, id: SampleActivity.favour, type: ActivityType.FavourPack, describe: "特惠礼包" }, [
    { title: "12元特惠", value: 12, rewards: `${points(120)}|${chests(3)}` },
  ]),
];

export default defineContent({
  tables: {
    funnytemp: rowsBy("id", activities),
    bannertemp: { [ActivityType.SuperDiscount]: { maintype: BannerType.OnlineReward } },
  },
  references: {
    funnytemp: ({ bagList }) =>
      bagList.flatMap(({ rewardList = [] }) => rewardList.map(({ tempId }) => toRow("goodstemp", tempId))),
  },
  files: { [IconManager.getBannerImg(ActivityType.SuperDiscount)]: banner("在线好礼", "hourglass", "gold") },
  texts: {
    public026: "{}级开启",
    public035: "活动已结束",
    cond6: "战力达到{}开启",
    funny2: "未达到领取条件",
    tier_claimed: "剩余次数不足",
  },
});
