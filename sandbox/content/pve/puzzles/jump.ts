/*
 * Sets up the cloud-jumping event: a page of targets, a ranking and a login gift, together with
 * the item that grants more jumps, the cloud pictures and the texts. The three activities share a
 * schedule and the group JUMP_GROUP, and funnyType turns that group into the key for both the
 * button's icon and its opening chapter. The login gift hands out the item, and the item's jump
 * leads back to the gift.
 */
import { funnyType } from "@/activity/buttons/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { TipButton } from "@/core/goods/goodsKinds";
import { activityLink } from "@/core/links/activityLinks";
import { getJumpCloudImg } from "@/pve/puzzles/jump/cloudImg";
import { JUMP_GROUP, JUMP_ITEM, JUMP_ITEM_KIND } from "@/pve/puzzles/jump/rules";
import { RankType } from "@/social/ranks/RankType";
import { calendar } from "../../activity/calendar";
import { activitiesFrom } from "../../activity/defineActivity";
import { raceSteps } from "../../activity/raceSteps";
import { alpha, darken, lighten } from "../../art/color";
import { vertical } from "../../art/gradients";
import { luckyCloud } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { ellipse } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { barIcons } from "../../mainui/barButtons";
import { chests, gold, join, points } from "../../shop/growthGoods";

/**
 * Given to the activities and to the button's configuration, so the button doesn't show up at
 * another chapter than its pages.
 */
const OPENS_AT = 20;
/**
 * Passed on as p2 and p3 of the jump page; 900 seconds are 15 minutes.
 */
const PLAYS = { most: 10, seconds: 900 };
/**
 * The login gift is the one activity here with an id of its own.
 */
const GIFTS = 32_371;
/**
 * The item's jumpid and the name under json.output must use the same link, so both are built here.
 */
const linkTo = (type: number) => activityLink(JUMP_GROUP, type);

/**
 * Clouds passed in total, in rising order. The position of a target sets its reward, so inserting
 * one raises the rewards of those after it.
 */
const TARGETS = [5, 15, 30, 50, 80, 120, 180, 260];
/**
 * Cloud id to base colour. The table rows and the picture files are both made from these keys, so
 * a new cloud needs one entry. Object keys are strings, hence the Number(id) for the table.
 */
const CLOUDS: Record<number, number> = { 10001: 0xf4f9ff, 10002: 0xffd8e8, 10003: 0xffe9a8, 10004: 0xd8ccff };

/**
 * The tiers go to the ranking page and the previews to previewtemp; take both from the same call,
 * so that they belong together.
 */
const race = raceSteps(RankType.JUMP_RANK);
const common = { schedule: calendar.jumpGame, p5: JUMP_GROUP };
/**
 * Even positions pay gold and odd ones points, next to a growing number of chests: target 5 gives
 * chests(1) and 50,000 gold, target 15 gives chests(2) and points(40). The login gift gives 2, 4
 * and 6 items on its three days, 12 in all.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    ...common,
    type: ActivityType.JumpGame,
    sort: 1,
    describe: "踏云行",
    art: ["cloud-ring", "cyan"],
    p2: PLAYS.most,
    p3: PLAYS.seconds,
    p4: "踏过的祥云累计计数，踏空也不清零",
    tiers: TARGETS.map((target, index) => ({
      title: `累计踏过${target}朵祥云`,
      target,
      rewards: join(chests(1 + index), index % 2 ? points(20 * (1 + index)) : gold(50_000 * (1 + index))),
    })),
  },
  {
    ...common,
    type: ActivityType.JumpRank,
    sort: 2,
    describe: "踏云榜",
    art: ["honour-roll", "jade"],
    p2: 10,
    tiers: race.tiers,
  },
  {
    ...common,
    type: ActivityType.LoginGift,
    id: GIFTS,
    sort: 3,
    describe: "云履相送",
    backicon: "jump_gifts",
    backbanner: "jump_gifts",
    art: ["boots", "gold"],
    tiers: [1, 2, 3].map((day) => ({
      title: `累计登录${day}天`,
      target: day,
      rewards: join(`${JUMP_ITEM},${2 * day}`, gold(20_000 * day)),
    })),
  },
]);

const goods = defineGoods([
  {
    tid: JUMP_ITEM,
    name: "踏云履",
    qua: 5,
    desc: "踏云行期间使用，增加一次起跳次数。",
    p1: JUMP_ITEM_KIND,
    p8: TipButton.Use,
    jumpid: String(linkTo(ActivityType.LoginGift)),
    art: goodsIcon("boots", "blue"),
  },
]);

/** As wide as a landing may be off its middle. */
const cloud = (color: number) =>
  picture(120, 72, () => [
    ellipse(60, 52, 44, 8, { fill: alpha(0x000000, 0.18) }),
    luckyCloud(57, 34, 106, vertical(lighten(color, 0.6), color, darken(color, 0.12)), darken(color, 0.35)),
  ]);

/**
 * The numbers are part of the sentences, so renumber by hand after inserting a rule. The lines are
 * joined with a line feed, unlike jumpgame_10 and jumpgame_11, which break with a tag.
 */
const HELP = [
  "1.按住屏幕蓄力，松手起跳：按得越久，跳得越远。",
  "2.落在祥云之上即为成功，越往上祥云的远近变化越大。",
  "3.踏空消耗1次机会，下次从最后踏上的祥云继续；踏中不消耗次数。",
  "4.踏过的祥云累计计数，达到目标即可领取奖励。",
];

export default defineContent(activities, goods, {
  tables: {
    jumptemp: rowsBy(
      "id",
      Object.keys(CLOUDS).map((id) => ({ id: Number(id), uires: `jump,${id}` })),
    ),
    previewtemp: race.previews,
  },
  files: Object.fromEntries(Object.entries(CLOUDS).map(([id, color]) => [getJumpCloudImg(id), cloud(color)])),
  images: pageScenery({ jump_game: ["frost", 0.15] }),
  staticData: { TOPTOOL_BAR_CONF: { [funnyType(JUMP_GROUP)]: { chapter: OPENS_AT } } },
  sheets: barIcons({ [funnyType(JUMP_GROUP)]: ["cloud-ring", "踏云", "cyan"] }),
  json: {
    desc: { JUMP_GAME: HELP.join("\n") },
    output: { [linkTo(ActivityType.LoginGift)]: "云履相送" },
  },
  texts: {
    jumpgame_1: "祥云数",
    jumpgame_2: "踏云榜",
    jumpgame_4: "起跳",
    jumpgame_5: "已踏{}朵祥云",
    jumpgame_6: "踏过{}朵祥云可得",
    jumpgame_7: "所有目标均已达成，继续冲榜吧",
    jumpgame_8: "活动期间踏中的祥云越多，名次越高",
    jumpgame_9: "前往踏云",
    jumpgame_10: "按住屏幕蓄力，到金线处松手<br>还可踏空{}次",
    jumpgame_11: "按住屏幕蓄力，松手起跳<br>还可踏空{}次",
    jumpgame_12: "差了一点，再多按一会儿",
    jumpgame_13: "跳过头了，早些松手",
  },
});
