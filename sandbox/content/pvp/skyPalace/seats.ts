/*
 * Defines the content of the palace seats: when each opens, the packs sold around them, the duel
 * map, the rewards and the letters. Nearly everything is derived from the list of seats and from
 * NAMES, so wording and rows cover each seat alike. The throne is the exception, with its own
 * opening, preview, pack and larger gift. Some reward rows are written by hand and repeat amounts
 * generated elsewhere.
 */
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { SEATS, Seat, seatSwitch } from "@/pvp/skyPalace/palace";
import { SEAT_SCENE } from "@/pvp/skyPalace/seats/protocol";
import {
  CONTESTED_SEATS,
  giftForAll,
  SEAT_TICKET,
  seatRewards,
  THRONE_PACK_SWITCH,
  THRONE_PACKS,
  THRONE_TOKEN,
  THRONE_VIP,
  worshipGoods,
} from "@/pvp/skyPalace/seats/rules";
import { PackType } from "@/shop/packs/rules";
import { itemOf } from "../../advance/shared/RowBook";
import { medallion } from "../../art/recipes/medallion";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { TitleGoods } from "../../cultivation/titles";
import { gold, points, prize } from "../../guide/daily/prizes";
import { barIcons } from "../../mainui/barButtons";
import { definePacks, type PackRecipe } from "../../shop/definePacks";
import { offerBackdrop } from "../../shop/offerBackdrop";
import { mailTexts } from "../../social/mail/mailTexts";
import { mapContent } from "../../world/maps/mapContent";
import { duelMap } from "../maps";
import { PALACE_CHAPTER } from "./chapters";
import { coins, keys } from "./prizes";

/** What feeds the godware of a seat. */
const godwareItem = (seat: Seat): number => itemOf(UpgradeType.Godware, seat);

/**
 * Titles are listed from 0 and seats count from 1, hence the minus one. A seat beyond the list
 * gets tid 0.
 */
const titleOf = (seat: Seat) => ({ tid: TitleGoods.seats[seat - 1] ?? 0, count: 1 });

/**
 * Used both to build the map and in the static data, so the two agree.
 */
const SEAT_MAP = 32_683;
/**
 * Added to the seat's number to give the sontype of its pack.
 */
const FIRST_SEAT_LINE = 19;

/** What each seat is called, and the contest that leads to it. */
const NAMES: Record<Seat, [seat: string, way: string]> = {
  [Seat.Emperor]: ["凌霄天帝", "挑战天帝"],
  [Seat.War]: ["太虚战神", "太虚争位"],
  [Seat.Mine]: ["玄矿尊者", "玄矿争锋"],
  [Seat.GuildWar]: ["万宗盟主", "盟战榜"],
  [Seat.GuildBoss]: ["伏魔天将", "首领个人榜"],
  [Seat.Team]: ["御天帝君", "天穹争位"],
};

const throne = {
  desc: "登临天宫，问鼎天帝之位",
  art: medallion("phoenix-crown", "", { size: 120, tone: "gold" }),
};
/**
 * The throne and its pack open at the palace's own chapter, the other seats one chapter later.
 * Only the throne carries a preview.
 */
const functions = defineFunctions([
  ...SEATS.map((seat) => ({
    id: seatSwitch(seat),
    name: NAMES[seat][1],
    opens: atChapter(PALACE_CHAPTER + (seat === Seat.Emperor ? 0 : 1)),
    preview: seat === Seat.Emperor ? throne : undefined,
  })),
  { id: THRONE_PACK_SWITCH, name: "问鼎礼包", opens: atChapter(PALACE_CHAPTER) },
]);

/**
 * The throne pack is limited to one a week and asks for the same VIP level as the throne itself.
 * Each contested seat has a pack limited to one a day, whose chapter condition matches the opening
 * of the seats. Its tid ends in 900 plus the seat, which keeps the ids apart.
 */
const packs = definePacks([
  {
    tid: 85_001,
    mastype: THRONE_PACKS,
    sontype: 1,
    name: "问鼎天宫",
    desc: "天命在身，问鼎凌霄",
    // What it sells is of no use to others.
    type1: ConditionType.SuperVip,
    value1: THRONE_VIP,
    buytype: Currency.point,
    price: 388,
    limit: 1,
    renews: "week",
    goods: prize({ tid: THRONE_TOKEN, count: 3 }, coins(200), keys(5)),
  },
  ...CONTESTED_SEATS.map(
    (seat): PackRecipe => ({
      tid: PackType.Push * 1000 + 900 + seat,
      mastype: PackType.Push,
      sontype: FIRST_SEAT_LINE + seat,
      type1: ConditionType.Chapter,
      value1: PALACE_CHAPTER + 1,
      name: `${NAMES[seat][0]}礼包`,
      icon: "pack_seat",
      desc: "争位正酣，再添一臂之力",
      buytype: Currency.point,
      price: 180,
      p6: "seat",
      limit: 1,
      renews: "day",
      goods: prize({ tid: SEAT_TICKET, count: 5 }, coins(80)),
    }),
  ),
]);

/**
 * Coins by place. Keys and points fall with the position: first place gets 300 coins, 5 keys and
 * 100 points, fifth 60, 1 and 20. A sixth entry would bring keys and points to 0.
 */
const PLACES = [300, 220, 160, 100, 60];
/**
 * Makes one entry for each seat. The key must differ by seat, or later seats would overwrite
 * earlier ones.
 */
const forSeats = <Value>(key: (seat: Seat) => string, value: (seat: Seat) => Value) =>
  Object.fromEntries(SEATS.map((seat) => [key(seat), value(seat)]));

const maps = mapContent(duelMap(SEAT_MAP, SEAT_SCENE, "凌霄台"));

/**
 * The rows 430_3_1 and 430_6_1 repeat the first place of a contest, 300 coins, 5 keys and 100
 * points, and add a title. Likewise 430_5_1 repeats the goods for worship. A change to PLACES or
 * to those goods must be made here too. The literal keys follow the spreads, so they would win if
 * a generated key were the same. LING_XIAO_APPELL joins the very list titleOf reads, so titles
 * keep the order of the seats in both.
 */
export default defineContent(maps, functions, packs, {
  tables: {
    previewtemp: {
      ...forSeats(giftForAll, (seat) => prize(points(seat === Seat.Emperor ? 100 : 50), keys(1), gold(200_000))),
      ...forSeats(worshipGoods, (seat) => prize(coins(10), gold(50_000), { tid: godwareItem(seat), count: 5 })),
      ...Object.fromEntries(
        CONTESTED_SEATS.flatMap((seat) =>
          PLACES.map((count, step) => [
            `${seatRewards(seat).preview}_${step + 1}`,
            prize(coins(count), keys(5 - step), points(20 * (5 - step))),
          ]),
        ),
      ),
      // What comes of a seat: its title, and the goods of whoever wins its contest or of bows before its holder.
      "430_3_1": prize(titleOf(Seat.Mine), coins(300), keys(5), points(100)),
      "430_5_1": prize(titleOf(Seat.GuildBoss), coins(10), gold(50_000), {
        tid: godwareItem(Seat.GuildBoss),
        count: 5,
      }),
      "430_6_1": prize(titleOf(Seat.Team), coins(300), keys(5), points(100)),
      // Of fights for the throne and for the other seats, won and lost.
      "331_1_1": prize(coins(100), points(100)),
      "331_1_2": prize(coins(20)),
      "331_2_1": prize(coins(12), gold(30_000)),
      "331_2_2": prize(coins(4)),
    },
  },
  staticData: { SKY_PALACE_SEAT_MAP: SEAT_MAP },
  config: { LING_XIAO_APPELL: TitleGoods.seats.join() },
  images: {
    "offer_push_seat.jpg": offerBackdrop("violet", "dragon-throne"),
    "offer_throne.jpg": offerBackdrop("gold", "imperial-crown"),
  },
  sheets: barIcons({ pack_seat: ["dragon-throne", "争位", "violet"] }),
  texts: {
    ...forSeats(
      (seat) => `yc_27_${seat}`,
      (seat) => NAMES[seat][0],
    ),
    ...forSeats(
      (seat) => `lx34_${seat}`,
      (seat) => NAMES[seat][1],
    ),
    ...forSeats(
      (seat) => `mail_seat_won_${seat}_title`,
      (seat) => `登临宝座·${NAMES[seat][0]}`,
    ),
    ...forSeats(
      (seat) => `mail_seat_won_${seat}`,
      (seat) => `恭贺仙友登临${NAMES[seat][0]}之位！特赐尊号，望善守此座。`,
    ),
    ...forSeats(
      (seat) => `mail_seat_lost_${seat}_title`,
      () => "宝座易主",
    ),
    ...forSeats(
      (seat) => `mail_seat_lost_${seat}`,
      (seat) => `{}已夺去${NAMES[seat][0]}之位，仙友可择日再战。`,
    ),
    ...mailTexts({ seat_kept: ["蝉联宝座", "恭贺仙友再度夺魁，蝉联宝座！再赐尊号，望善守此座。"] }),
    ...forSeats(
      (seat) => `yc_34_${seat}`,
      (seat) => `${NAMES[seat][0]}之位将启，天宫普赐诸仙，人人有份。`,
    ),
  },
});
