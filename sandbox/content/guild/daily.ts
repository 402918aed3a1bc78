/*
 * Builds the content for the guild's daily life: the donation goods and their cards, the daily
 * welfare, the worship texts and the welcome for a new member. The ids from donationGoods.ts run
 * through the goods, the welfare rows, a drop row and the donation settings, so these places must
 * keep naming the same items. TOP_LEVEL from guilds.ts decides how many welfare rows are built,
 * and GUILD_CHAPTER decides from which level the stone drops.
 */
import { RetrieveType } from "@/guide/retrieve/protocol";
import { getFucRetrieveIcon } from "@/guide/retrieve/retrieveArt";
import { DONATION_JUMP } from "@/guild/daily/protocol";
import { BUILD_POINTS } from "@/guild/daily/rules";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { SourceJump } from "@/items/tips/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { alpha, shades, type Tone } from "../art/color";
import { palace } from "../art/emblems";
import { vertical } from "../art/gradients";
import type { Subject } from "../art/icon";
import { rays } from "../art/ornaments";
import { atResolution, picture } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { rect } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { goodsText } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";
import { CollegeGoods } from "./collegeGoods";
import { DonationGoods } from "./donationGoods";
import { GUILD_CHAPTER, TOP_LEVEL } from "./guilds";

/**
 * Here gold is the id of a donation item, not the money that guilds.ts reaches through
 * Currency.gold.
 */
const { stone, timber, gold } = DonationGoods;
/**
 * Turned into text because material takes its jump as a string.
 */
const MALL = String(ShopJump.Mystical);

/**
 * Gives the three donation items one shape. The way to use them is fixed to the donation jump,
 * while the caller picks where they come from. Both name and desc are strings, so swapping them
 * would still pass the type check.
 */
const material = (
  tid: number,
  name: string,
  qua: number,
  desc: string,
  subject: Subject,
  tone: Tone,
  jumpid: string,
) => ({
  tid,
  name,
  qua,
  desc,
  jumpid,
  fucjumpid: DONATION_JUMP,
  art: goodsIcon(subject, tone),
});

/**
 * The build points bypass material because they have no jump: their source is plain text in
 * outsrc, and they carry an nbtype of their own.
 */
const goods = defineGoods([
  material(stone, "青石", 3, "山门下采来的青石，可捐给仙盟修筑殿宇。", "brick-pile", "silver", String(SourceJump.Road)),
  material(timber, "灵檀", 5, "百年灵檀，殿宇梁柱之选，可捐给仙盟。", "wood-beam", "orange", MALL),
  material(gold, "玄金", 6, "九天玄金，点化山门所用，可捐给仙盟。", "gold-stack", "gold", MALL),
  {
    tid: BUILD_POINTS,
    nbtype: 0,
    name: "仙盟建设",
    qua: 4,
    desc: "仙盟的根基。积累足够，仙盟便会升级。",
    outsrc: "仙盟捐献",
    art: goodsIcon(palace, "jade"),
  },
]);

/** What each level of the guild gives its members every day. */
const welfare = Array.from({ length: TOP_LEVEL }, (_, index) => [
  `232_${index + 1}`,
  goodsText([GUILD_COIN, 100 + 20 * index], [GUILD_HONOUR, 10 + 2 * index], [stone, 1]),
]);

/**
 * One size for the three cards, from which donationCard works out its frame.
 */
const CARD = { width: 450, height: 104 };
function donationCard(tone: Tone) {
  const { light, base, dark } = shades(tone);
  const { width, height } = CARD;
  // The panel is inset by one on each side, 448 by 102 inside 450 by 104, so its outline is not
  // cut off at the picture's edge.
  return picture(width, height, () => [
    rect(1, 1, width - 2, height - 2, { rx: 12, fill: vertical(alpha(base, 0.75), alpha(dark, 0.9)), stroke: light }),
    rays(46, height / 2, 44, light, 12),
  ]);
}

/**
 * Welfare keys count from 1 while the sums count from 0: level 1 gives 100 coins, 10 honour and
 * one stone, and level 20 gives 100 + 20 * 19 = 480 coins and 10 + 2 * 19 = 48 honour. The three
 * SECT_UPGRADE_CONFIG rows are flat lists of a donation item with its number, then a reward
 * currency with its number, so the order inside the brackets matters. The first pairs the stone
 * with coins, the other two pair their goods with honour.
 */
export default defineContent(goods, {
  tables: {
    previewtemp: Object.fromEntries(welfare),
    droptemp: rowsBy("id", [{ id: 31801, fromLevel: GUILD_CHAPTER * LEVELS_PER_CHAPTER, chance: 40, goods: [stone] }]),
  },
  json: { output: { [DONATION_JUMP]: "仙盟捐献" } },
  config: {
    SECT_UPGRADE_CONFIG_1: [stone, 10, GUILD_COIN, 60].join(","),
    SECT_UPGRADE_CONFIG_2: [timber, 30, GUILD_HONOUR, 30].join(","),
    SECT_UPGRADE_CONFIG_3: [gold, 80, GUILD_HONOUR, 100].join(","),
    VETERAN_GUILD_GOODS: goodsText(
      [stone, 20],
      [timber, 10],
      [gold, 5],
      [GUILD_COIN, 5000],
      [GUILD_HONOUR, 1000],
      [CollegeGoods.page, 500],
      [CollegeGoods.leaf, 50],
      [CollegeGoods.element, 100],
      [CollegeGoods.star, 100],
    ),
  },
  sheets: {
    guild: {
      group: "screens",
      frames: { donate: medallion(palace), altar: medallion("star-altar") },
    },
    family: {
      group: "screens",
      frames: {
        family_donate1: donationCard("blue"),
        family_donate2: donationCard("orange"),
        family_donate3: donationCard("red"),
      },
    },
  },
  files: { [getFucRetrieveIcon(RetrieveType.GuildWelfare)]: medallion(palace, "", { size: 72 }) },
  images: {
    "family_newbie_1.jpg": atResolution(
      backdrop("dawn", { width: 480, height: 330, pagoda: true, seed: "newbie", dim: 0.3 }),
      1,
    ),
  },
  texts: {
    // The day's welfare
    family130: "仙盟等级越高，福利越丰厚",
    family131: "仙盟福利",
    family_claimed: "已领取",
    [`retrieve_type_${RetrieveType.GuildWelfare}`]: "仙盟福利",

    // The worshipped member
    family_worship_today: "今日膜拜",
    family_worship_nobody: "尚无人受膜拜",
    family_worship_visit: "功勋商店",
    family66: "已选定今日的膜拜对象",
    family331: "选一位同道，受全盟膜拜一日",
    family332: "选择",
    family333: "膜拜对象",
    familyboss39: "战力：{}",

    // Donations
    family_donate: "仙盟捐献",
    family_donate_give: "捐献",
    family189_1: "成员上限：{}",
    family189_5: "仙盟等级：{}",
    family328_1: "添砖加瓦",
    family328_2: "雕梁画栋",
    family328_3: "点石成金",

    // For a new member
    family_guide: "初入仙盟",
    family353: "欢迎{}加入「{}」！\n入盟之后，不妨先看看这些：",
    family_guide_1: "领取福利",
    family_guide_1_desc: "每日一份，莫要错过",
    family_guide_2: "捐献建设",
    family_guide_2_desc: "仙盟升级，人人受益",
    family_guide_3: "祭坛祈福",
    family_guide_3_desc: "用仙盟币求取奇珍",
  },
});
