/*
 * Collects the general content of the sky palace: its button, its festival, the pictures of its
 * buildings, its effects and scenery, and most of its wording. The festival and the button are
 * built first and handed to defineContent together with the rest. The buildings arrive as pairs of
 * number and picture, and the preview rows are taken from the steps of a ranking race.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { IconManager } from "@/core/resources/IconManager";
import { PalaceEffect, palaceArt } from "@/pvp/skyPalace/art";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { RankType } from "@/social/ranks/RankType";
import { BonesData } from "@/widgets/bones/BonesData";
import { calendar } from "../../activity/calendar";
import { activitiesFrom } from "../../activity/defineActivity";
import { raceSteps } from "../../activity/raceSteps";
import { aura } from "../../art/effects/aura";
import { palace } from "../../art/emblems";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { points, prize } from "../../guide/daily/prizes";
import { barButtons } from "../../mainui/barButtons";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { motes } from "../../widgets/effects/lights";
import { turningSeal } from "../../widgets/effects/turningSeal";
import { PALACE_CHAPTER } from "./chapters";
import { palaceBuildings } from "./palaceArt";
import { coins, keys } from "./prizes";

/**
 * Only the emblem, label and tone are given here, with the button's place in the bar.
 */
const button = barButtons("chat", {
  lingxiao_bottom: { art: [palace, "天宫", "gold"], index: 12 },
});

/** The last is for a player with nearly everything. */
const POWERS = [1_000_000, 2_000_000, 4_000_000, 7_000_000, 10_000_000];
/**
 * Position matters as much as value: the first count pays 1 key and 30 coins, the fourth 4 keys
 * and 120 coins. A count put in the middle would move the rewards and p2 of those after it.
 */
const CHALLENGES = [3, 10, 20, 40];

/**
 * Two runs of tiers share one activity. Each run counts p2 from 1 again, so only p1 and p2
 * together single out a tier. The title divides power by 10,000 to count in 万, so targets should
 * be multiples of that: the third, 4,000,000, reads 400万 and pays 60 coins and 90 points.
 */
const festival = activitiesFrom(PALACE_CHAPTER, [
  {
    type: ActivityType.PalaceRewards,
    schedule: calendar.combined,
    describe: "天宫盛典",
    art: ["imperial-crown", "gold"],
    tiers: [
      ...POWERS.map((target, index) => ({
        title: `战力达到${target / 10_000}万`,
        target,
        p1: PalaceGoal.Power,
        p2: index + 1,
        rewards: prize(coins(20 * (index + 1)), points(30 * (index + 1))),
      })),
      ...CHALLENGES.map((target, index) => ({
        title: `争夺宝座${target}次`,
        target,
        p1: PalaceGoal.Challenges,
        p2: index + 1,
        rewards: prize(keys(index + 1), coins(30 * (index + 1))),
      })),
    ],
  },
]);

/**
 * The number of a building gives its path through palaceArt.building, so a new entry in the list
 * of buildings needs no change here. The figures in the desc texts, such as VIP6, thirty minutes,
 * or 10 and 3 points, are written out by hand and don't follow a change of the rules. In the texts
 * each {} is a gap to fill, and their order counts: lx26 takes a colour before its two numbers.
 */
export default defineContent(festival, button, {
  tables: { previewtemp: raceSteps(RankType.COMB_LX_CAP_RANK).previews },
  files: Object.fromEntries(palaceBuildings.map(([number, art]) => [palaceArt.building(number), art])),
  animations: effectSheets({
    [PalaceEffect.LINGXIAO_BG_EFFECT]: motes("gold", 200),
    [PalaceEffect.LINGXIAO_SHENGQI]: { layers: [aura("gold", { size: 320 }), motes("violet", 260)] },
  }),
  skeletons: { [IconManager.getBonesByName(BonesData.LINGXIAO_FZ)]: turningSeal("gold", 300, 8) },
  images: pageScenery({
    sky_palace: ["mystic", 0.3],
    sky_throne: ["inferno", 0.45, "hall"],
    sky_war: ["frost", 0.45],
    sky_team: ["night", 0.4],
    sky_treasury: ["mystic", 0.5, "hall"],
    sky_guild: ["mystic", 0.45, "bridge"],
  }),
  json: {
    desc: {
      LINGXIAO_HALL:
        "1.天帝之位由一人独坐，VIP6以上的仙友可持问鼎诏发起挑战，胜者即登天帝之位。<br>2.新帝登基后有三十分钟的安定，其间不可挑战；此后群仙皆可来争。<br>3.每逢周日天宫休战，普赐诸仙，人人可领。<br>4.每日可向天帝朝拜一次，领取赏赐。",
      LINGXIAO_SEAT:
        "1.宝座每三日争夺一次：一日聚贤，一日争位，一日安座。<br>2.争位期间每胜一场得10分，落败亦得3分；子时结算，积分最高者登临宝座，获赠尊号。<br>3.挑战次数用尽后，可使用争位令补充。<br>4.安座期间每日可朝拜一次，领取赏赐。",
      LINGXIAO_GUILD_SEAT:
        "1.此座不设争位，每周结算时由榜首登临，获赠尊号。<br>2.每逢周日普赐诸仙，人人可领。<br>3.其余时日每日可朝拜一次，领取赏赐。",
    },
  },
  texts: {
    lx_palace: "天宫",
    lx_emperor: "天帝",
    lx_spouse: "天后",
    lx_combined: "天宫盛典",
    lx_combined_1: "登天之力",
    lx_combined_2: "争位之勇",
    lx_combined_rank: "战力榜",
    lx_combined_how: "按战力排名，盛典结束时依名次发奖",
    lx_building_1: "凌霄殿",
    lx_building_2: "太虚战场",
    lx_building_3: "玄矿洞天",
    lx_building_4: "万宗台",
    lx_building_5: "伏魔殿",
    lx_building_6: "御天阁",
    lx_building_7: "天宫宝阁",
    lx_throne_pack: "问鼎礼包",
    lx_seat_pack: "争位礼包",
    lx_title: "尊号",
    lx_holding: "{}·在位",
    lx_leading: "{}·榜首",
    lx_coming: "{}·候选",
    lx_privilege: "在位者可唤醒神器<font color=#f5c65a>「{}」</font>的神力",
    lx_worship: "朝拜",
    lx_opens_in: "{}后开启争夺",
    lx_ends_in: "{}后结算",
    lx_gift_ends: "普赐剩余：{}",
    lx_contest: "宝座争夺正酣，积分最高者登临宝座",
    lx_candidate: "比拼战力",
    lx_power: "战力",
    lx_score: "积分",
    lx_preview: "登临宝座者，可得以下奖励",
    lx_to_seat: "前往宝座",
    lx_for_all: "天宫普赐，人人可领",
    lx1: "今日天宫休战，诸仙共庆",
    lx2: "宝座将启，群雄毕至",
    lx3: "天宫普赐诸仙，人人有份",
    lx7: "宝座尚无主人",
    lx26: "挑战次数：<font color={}>{}/{}</font>",
    lx27: "宝座已定，可每日朝拜",
    lx29: "此时不可挑战",
    lx31: "自动挑战中…",
    lx36: "在{}中夺魁者，登临<font color=#f5c65a>{}</font>之位",
    lx40: "{}后可再次挑战",
    lx56: "盛典期间达成目标，即可领取奖励",
    lxsq24: "战胜天帝，即可登临帝位",
    lxsq25: "挑战天帝",
    lxh_appell1: "东方天王",
    lxh_appell2: "南方天王",
    lxh_appell3: "西方天王",
    lxh_appell4: "北方天王",
    lxchat_1: "天下仙凡，皆为朕之子民。",
    lxchat_2: "战场之上，唯我独尊！|可有人敢与我一战？",
    lxchat_3: "玄矿之富，尽归于我。|矿中自有仙缘。",
    lxchat_4: "万宗来朝，何其快哉！",
    lxchat_5: "妖邪退散，有我在此！",
    lxchat_6: "御天而行，俯瞰众生。|高处不胜寒呐。",
    yc_20: "普赐诸仙",
    yc_25: "<font color=#f5c65a>{}</font>驾临！<br>恭迎{}！",
  },
});
