/*
 * Assembles the whole jewel bowl feature: its two goods, prize tickets, a boss, a shop,
 * investments, two funds and a bank, with their art and texts. Coins and tickets tie the parts
 * together, since prizes, investments, funds and the boss pay them out, and the shop takes coins
 * and sells tickets among its wares. The constants above the export are turned into rows, config
 * strings, files and texts, often linked by nothing but a position in a list or a shared key.
 * Numbered names therefore change meaning when such a list is reordered.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { BossTemp } from "@/battle/room/rules";
import { IconManager } from "@/core/resources/IconManager";
import { HOUR_SECONDS } from "@/core/time/units";
import type { CampTemp } from "@/pve/campaign/camps";
import { SellType } from "@/shop/goods/rules";
import { bowlPicture, gradePicture, JBOWL_BANNER } from "@/shop/jewelBowl/bowlArt";
import { JBOWL_BOSS, JBOWL_JUMP, JBowlGoods, JBowlSwitch, JBowlTab, jbowlJump } from "@/shop/jewelBowl/protocol";
import { FUND_DAYS, FUND_STEPS, FUNDS } from "@/shop/jewelBowl/rules";
import { PassType, passRule } from "@/shop/passes/rules";
import { itemOf } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { gateway, immortalJade } from "../../art/emblems";
import type { Subject } from "../../art/icon";
import { banner } from "../../art/recipes/banner";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { times } from "../../art/svg";
import { BossSkill } from "../../battle/sampleSkills";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { atChapter } from "../../core/privilegeRows";
import { LAND_GOD_COMES_AT } from "../../fairy/explore/landGod";
import { barButtons } from "../../mainui/barButtons";
import { mailTexts } from "../../social/mail/mailTexts";
import { defineHowTo } from "../../widgets/defineHowTo";
import { BOSSES as B } from "../../world/creatures/roster";
import { arena } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { ArenaMap } from "../../world/maps/mapIds";
import { defineShops } from "../defineShops";
import { card, chests, food, gold, join, points } from "../growthGoods";
import { definePasses, type PassRecipe, type PassTier } from "../passes/definePass";

/**
 * The chapter that opens the main switch and four of the five investments. The fifth waits for the
 * land god instead.
 */
const OPENS = 18;
const { coin, ticket } = JBowlGoods;

const tickets = (count: number) => `${ticket},${count}`;
const coins = (count: number) => `${coin},${count}`;

/**
 * The two goods point at each other's surroundings. The ticket's jumpid joins two targets with a
 * comma: the shop, which sells it, and the boss, whose prize holds three. The coin's fucjumpid
 * leads to the shop, where it is spent.
 */
const goods = defineGoods([
  {
    tid: coin,
    name: "聚宝元宝",
    qua: 5,
    desc: "聚宝盆中生出的元宝，可在聚宝商店兑换奇珍。",
    jumpid: String(JBOWL_JUMP),
    fucjumpid: jbowlJump(JBowlTab.Shop),
    art: goodsIcon("gold-bar", "gold", { precious: true }),
  },
  {
    tid: ticket,
    name: "聚宝签",
    qua: 5,
    desc: "开启后必得一份奖励，签上号码还可参与每夜子时的幸运开奖。",
    jumpid: [jbowlJump(JBowlTab.Shop), jbowlJump(JBowlTab.Boss)].join(),
    fucjumpid: JBOWL_JUMP,
    art: goodsIcon("lot-sticks", "orange", { precious: true }),
  },
]);

/** The greatest first. */
const PRIZES = [
  join(card(petSystem, 4), points(500), coins(500)),
  join(card(wingSystem, 3), points(100), coins(200)),
  join(points(40), coins(80)),
  join(chests(1), coins(40)),
  join(gold(20_000), coins(20)),
];
/**
 * Runs parallel to PRIZES, greatest first. Position alone links a grade's name, its picture and
 * its prize: the second entry here belongs to lottery_ticket_award2, gradePicture(2) and
 * jewelbowl_grade_2. Add or move entries in both lists together.
 */
const GRADE_ART: readonly [string, Tone][] = [
  ["特等", "red"],
  ["一等", "orange"],
  ["二等", "violet"],
  ["三等", "blue"],
  ["四等", "jade"],
];

/**
 * The same JBOWL_BOSS serves as the id of the map, the boss and the camp, so the three are found
 * from one number.
 */
const map = mapContent(arena(JBOWL_BOSS, JBOWL_BOSS, B.toad.name, ArenaMap.Boss));
/** As strong as the chapter of whoever fights it. */
const boss: BossTemp = {
  id: JBOWL_BOSS,
  name: B.toad.name,
  model: B.toad.model,
  head: B.toad.icon,
  skill: Object.values(BossSkill)[0] ?? 0,
  chapter: 1,
  lifeScale: 0.8,
};
/**
 * Links the camp to its reward: bossCamp names this key in pre, and previewtemp holds the goods
 * under it.
 */
const BOSS_PRIZE = "jewelbowl_boss";
const bossCamp: CampTemp = {
  tid: JBOWL_BOSS,
  mapid: JBOWL_BOSS,
  type: JBOWL_BOSS,
  name: boss.name,
  avate: boss.model,
  pre: BOSS_PRIZE,
};

/**
 * The prices are all in the shop's own currency, the coin. The first row closes a circle, as 60
 * coins buy a ticket and the ticket prizes hold between 20 and 500 coins, so a change to either
 * side shifts the balance of the other.
 */
const shops = defineShops([
  {
    sellType: SellType.JewelBowl,
    banner: JBOWL_BANNER.shop,
    switchId: JBowlSwitch.Shop,
    currency: coin,
    art: banner("聚宝商店", "gold-stack", "gold", { subtitle: "元宝换奇珍" }),
    rows: {
      1: { sells: [ticket, 1], price: [[coin, 60]], storaged: 5 },
      2: { sells: [SampleGoods.treasureChest, 2], price: [[coin, 80]], storaged: 5 },
      3: { sells: [itemOf(petSystem.types.grade ?? 0), 20], price: [[coin, 100]], storaged: 5 },
      4: { sells: [itemOf(wingSystem.types.grade ?? 0), 20], price: [[coin, 100]], storaged: 5 },
      5: { sells: [itemOf(rideSystem.types.card, 3), 1], price: [[coin, 1200]], storagew: 2 },
      6: { sells: [itemOf(petSystem.types.card, 4), 1], price: [[coin, 3000]], storagew: 1 },
    },
  },
]);

/**
 * Turns bare targets into tiers whose goods depend on the position alone, not on the size of the
 * target. The first tier gives 20 coins on one side, and 40 points, 1 ticket and 20 pet food on
 * the other. The tenth gives 110 coins, then 130 points, 5 tickets and 65 food. Tickets go up at
 * every second tier because of the floor. Ten tiers add up to 650 coins and 30 tickets.
 */
const goals = (targets: readonly number[]): PassTier[] =>
  targets.map((target, index) => [
    target,
    coins(20 + 10 * index),
    join(points(40 + 10 * index), tickets(1 + Math.floor(index / 2)), food(petSystem, 20 + 5 * index)),
  ]);
/**
 * Time targets are kept in seconds, so they must be compared with a standing in seconds. Ticket
 * targets are plain counts and skip this conversion.
 */
const HOURS = [1, 2, 4, 7, 10, 14, 19, 25, 32, 40].map((hours) => hours * HOUR_SECONDS);
/**
 * The first two have no renews and so differ from the other three, which are marked to renew by
 * the month. Two share the title for opening tickets: the one without renewal ends at 125 tickets,
 * the monthly one at 250. The three built on time use the same HOURS and so have equal tiers.
 */
const INVESTMENTS: readonly PassRecipe[] = [
  {
    type: PassType.FirstTickets,
    name: "开签投资",
    subtitle: "初得宝盆，签签生金",
    art: ["lot-sticks", "red"],
    from: atChapter(OPENS),
    price: [30, 168],
    steps: [goals([3, 8, 15, 25, 38, 52, 68, 86, 105, 125])],
  },
  {
    type: PassType.RefiningTime,
    name: "炼妖投资",
    subtitle: "炉火长明，元宝自来",
    art: ["cauldron", "jade"],
    from: atChapter(OPENS),
    price: [30, 168],
    steps: [goals(HOURS)],
  },
  {
    type: PassType.LandGodTime,
    name: "供奉投资",
    subtitle: "香火不绝，福地生金",
    art: [gateway, "jade"],
    from: atChapter(LAND_GOD_COMES_AT),
    price: [30, 168],
    renews: "month",
    steps: [goals(HOURS)],
  },
  {
    type: PassType.Tickets,
    name: "开签投资",
    subtitle: "签签有奖，一本万利",
    art: ["lot-sticks", "orange"],
    from: atChapter(OPENS),
    price: [30, 168],
    renews: "month",
    steps: [goals([5, 10, 20, 35, 50, 70, 100, 140, 190, 250])],
  },
  {
    type: PassType.TimeOnline,
    name: "岁月投资",
    subtitle: "静候花开，岁月生金",
    art: ["hourglass", "violet"],
    from: atChapter(OPENS),
    price: [30, 168],
    renews: "month",
    steps: [goals(HOURS)],
  },
];
/**
 * The recipes are kept apart from this result because the function switches below are derived from
 * them too.
 */
const investments = definePasses(INVESTMENTS);

/**
 * Makes preview entries under two kinds of key. Those with 490 are numbered by day from 1, and
 * those with 491 carry the day count from FUND_STEPS itself. Fund 1 draws on mounts and fund 2 on
 * wings. Days 3, 6, 9 and so on swap the food for tickets: day 3 of fund 2 gives 120 points and 2
 * tickets. The second step of fund 2 gives a wing card of sonType 3 and 400 coins.
 */
const fundDays = FUNDS.flatMap((fund) => [
  ...times(FUND_DAYS, (index) => [
    `490_${fund}_${index + 1}`,
    join(
      points(fund * (40 + 10 * index)),
      index % 3 === 2 ? tickets(fund) : food(fund === 1 ? rideSystem : wingSystem, 10),
    ),
  ]),
  ...FUND_STEPS.map((days, index) => [
    `491_${fund}_${days}`,
    join(card(fund === 1 ? rideSystem : wingSystem, 2 + index), coins(100 * fund * (index + 1))),
  ]),
]);

/**
 * Only the main switch has an opening condition in this list. Each investment adds the switch that
 * passRule knows for its type. A type without a rule would be defined under id 0, so add the rule
 * before the recipe.
 */
const functions = defineFunctions([
  {
    id: JBowlSwitch.Main,
    name: "聚宝盆",
    opens: atChapter(OPENS),
  },
  { id: JBowlSwitch.Shop, name: "聚宝商店" },
  { id: JBowlSwitch.Boss, name: "金蟾献宝" },
  { id: JBowlSwitch.Bank, name: "聚宝钱庄" },
  { id: JBowlSwitch.Fund1, name: "成长基金" },
  { id: JBowlSwitch.Fund2, name: "至尊基金" },
  ...INVESTMENTS.map(({ type }) => ({ id: passRule(type)?.switchId ?? 0, name: "聚宝投资" })),
]);
const button = barButtons("top", { jewel_bowl: { art: ["jewel-bowl", "聚宝盆", "gold"], index: 35 } });
/**
 * Interest is counted in coins per thousand jade: 2,000 jade at 50 per mille yield 100 coins after
 * 4 hours, and 500 yield 25. The guide's text and the config string both read from here and so
 * stay in agreement.
 */
const BANK = { hours: 4, perMille: 50, amounts: [500, 1000, 2000] };
const guide = defineHowTo("jewelbowl_bank", "钱庄如何生息", "gold", [
  [immortalJade, "存入仙玉", "本金分文不少，随时可以取回。"],
  ["hourglass", "静候结息", `存满${BANK.hours}小时，每千仙玉生${BANK.perMille}枚元宝。领取之后，重新计时。`],
  ["gold-bar", "领取元宝", "利息化作元宝，可在聚宝商店兑换奇珍。"],
]);

/**
 * Banners named by id. The shop's own banner is not in this list, because defineShops receives it
 * with the shop. The subtitles of both funds say fifteen days in words and must be kept equal to
 * FUND_DAYS by hand.
 */
const heads: readonly [id: number, title: string, subtitle: string, subject: Subject, tone: Tone][] = [
  [JBOWL_BANNER.intro, "聚宝盆", "一盆在手，财源滚滚", "gold-stack", "gold"],
  [JBOWL_BANNER.tickets, "聚宝签", "签签有奖，子时开奖", "lot-sticks", "red"],
  [JBOWL_BANNER.bank, "聚宝钱庄", "本金无忧，坐收元宝", "gold-bar", "jade"],
  [JBOWL_BANNER.fund1, "成长基金", "日日来领，连领十五天", "sprout", "cyan"],
  [JBOWL_BANNER.fund2, "至尊基金", "一次投入，厚利十五天", "crown", "violet"],
];
/**
 * A row's position, counted from 1, numbers its picture, its jewelbowl02 name and its jewelbowl03
 * description, so a row moves as a whole.
 */
const GIFTS: readonly [name: string, desc: string, subject: Subject, tone: Tone][] = [
  ["聚宝签", "每日赠签，签签有奖", "lot-sticks", "red"],
  ["幸运开奖", "子时开出幸运号码，仙玉相赠", "fortune", "jade"],
  ["聚宝钱庄", "存入仙玉，坐收元宝", "gold-bar", "gold"],
  ["聚宝投资", "边玩边赚，步步有利", "hourglass", "violet"],
  ["聚宝商店", "元宝换取奇珍异宝", "gold-stack", "orange"],
];

/**
 * TREASURE_BOWL_REBATE_CONFIG is read by position: hours, rate, then the amounts, which gives
 * "4,50,500,1000,2000". A new bank amount can go at the end, but a value put before the amounts
 * would shift their meaning. The fund rows and the boss's prize share previewtemp, so their keys
 * must not clash.
 */
export default defineContent(map, button, shops, investments, functions, goods, guide, {
  images: pageScenery({ golden_toad: ["forest", 0.5] }),
  tables: {
    bosstemp: rowsBy("id", [boss]),
    camptemp: rowsBy("tid", [bossCamp]),
    previewtemp: {
      ...Object.fromEntries(fundDays),
      [BOSS_PRIZE]: join(tickets(3), coins(120), points(50), chests(1)),
    },
  },
  config: {
    TREASURE_BOWL_REBATE_CONFIG: [BANK.hours, BANK.perMille, ...BANK.amounts].join(),
    TREASURE_BANNER_REBATE_CONFIG: "0|0|0",
    TREASURE_NEW_WAR_CONFIG: "0|0",
    ...Object.fromEntries(PRIZES.map((prize, index) => [`lottery_ticket_award${index + 1}`, prize])),
  },
  files: Object.fromEntries([
    ...heads.map(([id, title, subtitle, subject, tone]) => [
      IconManager.getBannerImg(id),
      banner(title, subject, tone, { subtitle }),
    ]),
    ...GIFTS.map(([, , subject, tone], index) => [bowlPicture(index + 1), medallion(subject, "", { size: 72, tone })]),
    ...GRADE_ART.map(([, tone], index) => [
      gradePicture(index + 1),
      medallion("command-token", "", { size: 110, tone }),
    ]),
  ]),
  json: {
    output: {
      [JBOWL_JUMP]: "聚宝盆",
      [jbowlJump(JBowlTab.Boss)]: "聚宝金蟾",
      [jbowlJump(JBowlTab.Shop)]: "聚宝商店",
    },
  },
  texts: {
    jewelbowl_title: "聚宝盆",
    jewelbowl_activate: "激活聚宝盆",
    jewelbowl_inactive: "请先激活聚宝盆",
    jewelbowl_tickets: "聚宝签",
    jewelbowl_bank: "钱庄",
    jewelbowl_shop: "商店",
    jewelbowl_boss: "金蟾",
    jewelbowl_boss_record: "<font color=#f5c65a>{}</font>降伏金蟾，满载而归",
    jewelbowl_boss_hint: "每日降伏一次，金蟾吐宝相赠",
    jewelbowl_boss_done: "今日已降伏",
    jbowllist2_1: "金蟾吞雨，亦吞金玉",
    jbowllist2_2: "降伏金蟾者，财运亨通",
    jewelbowl_invest1: "开签投资",
    jewelbowl_invest2: "岁月投资",
    jewelbowl_invest3: "炼妖投资",
    jewelbowl_invest4: "供奉投资",
    jewelbowl_standing1: "已开签：{}次",
    jewelbowl_standing2: "累计在线：{}",
    jewelbowl_standing3: "累计炼化：{}",
    jewelbowl_standing4: "累计供奉：{}",
    flg_51: "前往开签",
    flg_53: "前往供奉",
    jewelbowl_gains1: "开启聚宝签，共可获得以下奖励",
    jewelbowl_gains3: "累计炼化，共可获得以下奖励",
    jewelbowl_gains4: "累计供奉，共可获得以下奖励",
    jewelbowl_gains2: "累计在线，共可获得以下奖励",
    jewelbowl_record: "恭喜<font color=#f5c65a>{}</font>抽得<font color=#41ff28>{}奖</font>",
    jewelbowl_open_1: "开一签",
    jewelbowl_open_10: "开十签",
    jewelbowl_award: "开签大吉",
    jewelbowl_numbers: "今日号码",
    jewelbowl_no_numbers: "今日尚未开签",
    jewelbowl_deposit: "存入仙玉",
    jewelbowl_deposited: "已存入{}仙玉",
    jewelbowl_no_deposit: "钱庄中尚无存款",
    jewelbowl_interest_in: "{}后结息",
    jewelbowl_interest_due: "利息已到，请领取",
    jewelbowl_withdraw: "取回本金",
    jewelbowl_withdraw_ask: "取回本金后，尚未结出的利息将作废，是否取回？",
    jewelbowl13: "签号：{}",
    jewelbowl16: "幸运榜",
    jewelbowl18: "开聚宝签、钱庄结息、降伏金蟾，皆可得聚宝元宝",
    growthfund_1: "成长基金",
    growthfund_2: "至尊基金",
    growthfund_step: "累计领取{}天",
    jewelbowl_buy: "激活投资",
    jewelbowl_best: "投资奖励",
    ...Object.fromEntries(GRADE_ART.map(([name], index) => [`jewelbowl_grade_${index + 1}`, name])),
    ...Object.fromEntries(
      GIFTS.flatMap(([name, desc], index) => [
        [`jewelbowl02_${index + 1}`, name],
        [`jewelbowl03_${index + 1}`, desc],
      ]),
    ),
    ...Object.fromEntries(
      ["一签得玉，喜上眉梢", "子时开奖，莫失良机", "签在手中，福在心中", "今日手气，试了便知"].map((tale, index) => [
        `jbowllist1_${index + 1}`,
        tale,
      ]),
    ),
    ...mailTexts({ lucky_number: ["幸运号码", "恭喜道友！签号{}于子时中奖，奖励随信奉上。"] }),
  },
});
