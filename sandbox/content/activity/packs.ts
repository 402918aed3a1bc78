/*
 * Builds the paid packs: three favour packs, a special offer and a cultivation pack, along with
 * their main bar buttons, icons, backdrop and mail texts. The favour packs go through one helper,
 * as they differ only in wording, price, rebate and goods, while the other two are written out in
 * full. All five recipes pass through defineActivities, and defineContent then merges the result
 * with the buttons and the pictures.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { defineContent } from "../build/defineContent";
import { barButtons, barIcons } from "../mainui/barButtons";
import { companionCard } from "../shikigami/roster";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { offerBackdrop } from "../shop/offerBackdrop";
import { mailTexts } from "../social/mail/mailTexts";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";
import { SampleActivity } from "./SampleActivity";

/**
 * The art given here is repeated in the icon sheet at the end of the file, so a change has to be
 * made in both places for the two to stay alike.
 */
const top = barButtons("top", {
  special_offer: { art: ["price-tag", "特惠", "red"], index: 84, chapter: 8, isTemp: 1 },
  xiu_xian_pack1: { art: ["lotus", "修仙礼", "jade"], index: 85, chapter: 10, isTemp: 1 },
});
const left = barButtons("left", { favour_pack_1: { art: ["present", "惠礼", "orange"], index: 30, chapter: 18 } });

/** The companion that a favour pack brings. */
const THUNDER_BOAR = 9;
/**
 * Goes into `p2` of the special offer. The favour packs, whose value is in yuan, set no `p2`.
 */
const FOR_POINTS = 1;
/**
 * Makes a pack with a single tier, so the wording serves both as description and as tier title.
 * The three packs share one type and are told apart by `id`, which must therefore differ. With 30
 * yuan and a rebate of 688, the tier's value is 30 and `p4` is the text "688".
 */
const favour = (id: number, describe: string, yuan: number, rebate: number, rewards: string) => ({
  id,
  type: ActivityType.FavourPack,
  schedule: calendar.everyWeek,
  describe,
  p4: String(rebate),
  tiers: [{ title: describe, value: yuan, rewards }],
});

/**
 * Points keep to ten per yuan in the favour and cultivation packs: 12 yuan brings 120, 98 brings
 * 980. The companion card has its count appended by hand as ",1", since companionCard takes no
 * count.
 */
const activities = defineActivities([
  favour(SampleActivity.favour, "灵骑相随，一日千里", 12, 588, join(card(rideSystem, 3), points(120), chests(3))),
  favour(100_201, "仙翼加身，扶摇直上", 30, 688, join(card(wingSystem, 4), points(300), chests(6))),
  favour(100_202, "灵友相伴，仙途不孤", 68, 888, join(`${companionCard(THUNDER_BOAR)},1`, points(680), chests(12))),
  {
    type: ActivityType.SpecialOffer,
    schedule: calendar.specialOffers,
    describe: "五日特惠",
    p2: FOR_POINTS,
    art: ["price-tag", "red"],
    tiers: [
      { title: "开市赠礼", value: 0, rewards: join(gold(100_000), chests(5)) },
      { title: "百宝特惠", value: 120, limit: 15, rewards: chests(6) },
      { title: "灵宠特惠", value: 200, limit: 10, rewards: join(food(petSystem, 60), chests(2)) },
    ],
  },
  {
    type: ActivityType.CultivationPack,
    schedule: calendar.everyWeek,
    describe: "修仙礼包",
    art: ["lotus", "jade"],
    tiers: [
      { title: "入门礼包", value: 6, rewards: join(points(60), gold(50_000)) },
      { title: "筑基礼包", value: 30, rewards: join(points(300), food(rideSystem, 60)) },
      { title: "金丹礼包", value: 98, rewards: join(points(980), food(wingSystem, 200), chests(10)) },
    ],
  },
]);

/**
 * The sheet also holds an icon for `favour_pack2`, which has no button above. Mail texts are
 * spread last, so they would win over a text of the same key.
 */
export default defineContent(activities, top, left, {
  sheets: barIcons({
    special_offer: ["price-tag", "特惠", "red"],
    xiu_xian_pack1: ["lotus", "修仙礼", "jade"],
    favour_pack: ["present", "惠礼", "orange"],
    favour_pack2: ["present", "新惠礼", "violet"],
  }),
  images: { "offer_favour.jpg": offerBackdrop("orange", "present") },
  texts: {
    favour_pack: "特惠礼包",
    ...mailTexts({ activity_pack: ["{}奖励补发", "道友在{}中尚有所得未领，现随信奉上。"] }),
  },
});
