import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { Currency } from "@/core/goods/currencies";
import { BID_TOKEN } from "@/guild/bids/protocol";
import { DepotJump, DepotSwitch } from "@/guild/depot/protocol";
import { GUILD_HONOUR, GUILD_SWITCH } from "@/guild/model/rules";
import { GuildShop } from "@/guild/shops/protocol";
import { TRIAL_TOKEN } from "@/guild/trials/trialBosses";
import { itemOf } from "../advance/shared/RowBook";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageTitle } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { SampleBoxes } from "../items/sampleBoxes";
import { defineShops, shopRowId } from "../shop/defineShops";
import { mailTexts } from "../social/mail/mailTexts";
import { defineHowTo } from "../widgets/defineHowTo";
import { DonationGoods } from "./donationGoods";

const { whetstone, evolutionStone } = ForgingGoods;

const goods = defineGoods([
  {
    tid: BID_TOKEN,
    name: "竞拍令",
    qua: 5,
    desc: "仙盟竞拍出价所用，也可在竞拍商店兑换物品。",
    outsrc: "仙盟竞拍中兑换",
    fucjumpid: DepotJump.Bids,
    art: goodsIcon("gong", "gold"),
  },
]);

/** What is put up, with its count and first price. */
const lots = [
  [SampleGoods.treasureChest, 2, 60],
  [SampleBoxes.weaponChoice, 1, 100],
  [evolutionStone, 20, 50],
  [itemOf(rideSystem.types.card, 3), 1, 80],
  [itemOf(petSystem.types.card, 3), 1, 80],
  [DonationGoods.gold, 1, 40],
  [gemId(1, 4), 1, 60],
  [SampleGoods.travelChest, 6, 40],
];

const shops = defineShops([
  {
    sellType: GuildShop.Worship,
    switchId: GUILD_SWITCH,
    currency: GUILD_HONOUR,
    art: banner("功勋商店", "command-token", "gold", { subtitle: "为仙盟出力，仙盟不会忘记" }),
    rows: {
      1: { sells: [whetstone, 20], price: [[GUILD_HONOUR, 10]], storaged: 5 },
      2: { sells: [evolutionStone, 3], price: [[GUILD_HONOUR, 20]], storaged: 5 },
      3: { sells: [gemId(1, 2), 2], price: [[GUILD_HONOUR, 25]], storaged: 2 },
      4: { sells: [SampleGoods.travelChest, 1], price: [[GUILD_HONOUR, 20]], storaged: 3 },
      5: { sells: [SampleGoods.treasureChest, 1], price: [[GUILD_HONOUR, 80]], storagew: 5 },
      6: { sells: [itemOf(rideSystem.types.card, 2), 1], price: [[GUILD_HONOUR, 300]], storagew: 1 },
      7: { sells: [TRIAL_TOKEN, 1], price: [[GUILD_HONOUR, 8]], storaged: 5 },
    },
  },
  {
    sellType: GuildShop.Bids,
    switchId: DepotSwitch.BidShop,
    currency: BID_TOKEN,
    art: banner("竞拍商店", "gong", "violet", { subtitle: "拍不到心仪之物，也不空手而归" }),
    rows: {
      1: { sells: [whetstone, 30], price: [[BID_TOKEN, 5]], storaged: 5 },
      2: { sells: [evolutionStone, 5], price: [[BID_TOKEN, 8]], storaged: 5 },
      3: { sells: [DonationGoods.timber, 1], price: [[BID_TOKEN, 15]], storaged: 2 },
      4: {
        sells: [itemOf(petSystem.types.card, 2), 1],
        price: [
          [BID_TOKEN, 40],
          [Currency.gold, 200_000],
        ],
        storagew: 1,
      },
      5: { sells: [SampleGoods.treasureChest, 1], price: [[BID_TOKEN, 40]], storagew: 5 },
      6: { sells: [SampleBoxes.weaponChoice, 1], price: [[BID_TOKEN, 150]], storagem: 1 },
    },
  },
]);

const howTo = defineHowTo("guild_bids", "竞拍之道", "gold", [
  ["gong", "出价", "以竞拍令出价，价高者得。"],
  ["two-coins", "退还", "出价被超过时，竞拍令立即退还。"],
  ["present", "收取", "拍得的物品随信送达，不在线也无妨。"],
]);

export default defineContent(shops, goods, howTo, {
  staticData: { MATERIAL_SHOP: { [TRIAL_TOKEN]: shopRowId(GuildShop.Worship, 7) } },
  config: {
    FAMILY_BID_EXCHANGE: inOrder({ currency: Currency.point, price: 10, tokens: 10 }),
    FAMILY_BID_LOTS: lots.map((lot) => lot.join(",")).join("|"),
  },
  sheets: {
    familytreasure: {
      group: "FamilyTreasureFrame",
      frames: { fw_worship_title: pageTitle("功勋商店") },
    },
  },
  texts: {
    ...mailTexts({
      guild_bid: ["仙盟竞拍来信", "恭喜道友以{}枚竞拍令拍得「{}」。\n\n拍品随信奉上，请查收。"],
      guild_bid_outbid: ["仙盟竞拍告知", "你竞拍的「{}」已被他人超过，竞拍令已退还"],
      guild_bids_back: ["竞拍令退还", "道友已离开仙盟，为盟中战利品所出的竞拍令如数奉还。"],
    }),
    family_worship_shop: "功勋",
    family_bids: "竞拍",
    family_bid_shop: "竞拍商店",
    family_bid_spoils: "本盟战利品 · {}",
    family_bid_left: "本轮剩余：{}",
    family_bid_exchange: "兑换",
    family_bid: "出价 {}",
    family_bid_ask: "确定以{}枚竞拍令竞拍{}吗？",
    family_bid_leader: "{}（{}）",
    family_bid_nobody: "还没有人出价",
    family_bid_leading: "领先",
    familybid3: "竞拍开始了，快来看看！",
    fmbid_5: "出价成功",
    fmbid_6: "出价失败",
    fmbid_7: "价格已变动，点击确定查看最新出价",
    fmbid_8: "本轮竞拍已结束，点击确定查看新一轮",
  },
});
