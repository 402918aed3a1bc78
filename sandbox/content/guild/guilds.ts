/*
 * Builds the base content of guilds: the level track with its costs and capacities, the guild
 * currencies, the token that ends the wait after leaving a guild, its recipe, the founding and
 * renaming settings, and the texts and mails for what happens to members. The level formulas are
 * plain functions of the level, which upgradeTrack turns into rows. The chapter and top level are
 * exported because daily.ts builds its welfare and drop rows from them.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { HOUR_SECONDS } from "@/core/time/units";
import { ALTAR_JUMP } from "@/guild/altar/protocol";
import { BEAST_JUMP } from "@/guild/beast/rules";
import { DONATION_JUMP } from "@/guild/daily/protocol";
import { DepotJump } from "@/guild/depot/protocol";
import { Position } from "@/guild/model/positions";
import {
  COOLDOWN_CURE,
  COOLDOWN_CURE_KIND,
  DEPOT_COIN,
  GUILD_COIN,
  GUILD_HONOUR,
  GUILD_LEVELS,
  GUILD_SWITCH,
  NOTICE_LOCK_SWITCH,
} from "@/guild/model/rules";
import { HONOUR_SHOP_JUMP } from "@/guild/shops/protocol";
import { TrialsJump } from "@/guild/trials/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { upgradeTrack } from "../core/upgradeTrack";
import { ComposeCategory } from "../items/recipeIds";
import { mailTexts } from "../social/mail/mailTexts";

/**
 * The chapter at which the guild opens. daily.ts multiplies it by LEVELS_PER_CHAPTER for the level
 * from which donation stones drop, so moving it shifts that drop too.
 */
export const GUILD_CHAPTER = 22;
/**
 * Caps the level track here and counts the welfare rows in daily.ts, which keeps a welfare row
 * ready for each level a guild can reach.
 */
export const TOP_LEVEL = 20;
/** What members are thanked for every day. */
const GUILD_DEEDS = [DONATION_JUMP, BEAST_JUMP, TrialsJump.Trial].join();
/**
 * In hours; multiplied by HOUR_SECONDS on export, so 4 becomes 14,400 seconds.
 */
const COOLDOWN_HOURS = 4;
/**
 * Used both as p2 of the recipe and inside the text key that names the group. If the two drifted
 * apart, the group would lose its name.
 */
const RECIPE_GROUP = 118;

/** What must be built up for a level. A lively guild of residents gives some 500 a day. */
const builtFor = (level: number): number => 200 * (level - 1) ** 2;
/**
 * Members a guild can hold: 20 at level 1 and 58 at level 20.
 */
const roomAt = (level: number): number => 18 + 2 * level;
/**
 * Places in the depot: 25 at level 1 and 120 at level 20.
 */
const depotRoomAt = (level: number): number => 20 + 5 * level;

/**
 * The spread comes first so that maxgrade is set by TOP_LEVEL whatever GUILD_LEVELS holds. The
 * cost grows with the square of the level: builtFor gives 0 for level 1, 200 for level 2, 1,800
 * for level 4 and 200 * 19 * 19 = 72,200 for level 20. Level 1 being free lets a new guild start
 * there with nothing built.
 */
const levels = upgradeTrack({ ...GUILD_LEVELS, maxgrade: TOP_LEVEL }, (level) => ({
  needgp: builtFor(level),
  p1: roomAt(level),
  p6: depotRoomAt(level),
}));

/**
 * The notice lock is registered but disabled, beside the switch that opens guilds themselves.
 */
const functions = defineFunctions([
  { id: GUILD_SWITCH, name: "仙盟", opens: atChapter(GUILD_CHAPTER) },
  { id: NOTICE_LOCK_SWITCH, name: "锁定仙盟公告", disabled: true },
]);

/**
 * Coins and honour share GUILD_DEEDS, three jumps joined by commas, as the places where they are
 * earned, and differ in where they are spent. The last item is no currency but a token: it has a
 * Use button, and its kind in p1 marks what using it does.
 */
const goods = defineGoods([
  {
    tid: GUILD_COIN,
    name: "仙盟币",
    qua: 5,
    desc: "为仙盟出力所得，可在祭坛祈福，也用于修习藏经阁六合与神兽血脉。",
    jumpid: GUILD_DEEDS,
    fucjumpid: ALTAR_JUMP,
    art: goodsIcon("two-coins", "jade", { mark: "盟" }),
  },
  {
    tid: DEPOT_COIN,
    name: "仓库积分",
    qua: 4,
    desc: "向仙盟仓库捐献装备所得，可换取仓库中的物品。",
    outsrc: "仙盟仓库捐献",
    fucjumpid: DepotJump.Depot,
    art: goodsIcon("chest", "bronze", { mark: "仓" }),
  },
  {
    tid: GUILD_HONOUR,
    name: "仙盟功勋",
    qua: 5,
    desc: "为仙盟立功的凭证，可在功勋商店换取物品，也用于提升神兽血脉。",
    jumpid: GUILD_DEEDS,
    fucjumpid: HONOUR_SHOP_JUMP,
    art: goodsIcon("command-token", "gold", { mark: "功" }),
  },
  {
    tid: COOLDOWN_CURE,
    name: "归心令",
    qua: 4,
    desc: "离开仙盟后使用，可立即加入其他仙盟。",
    outsrc: "背包合成",
    jumpid: String(BagJump.Compose),
    p1: COOLDOWN_CURE_KIND,
    p8: TipButton.Use,
    art: goodsIcon("scroll-unfurled", "violet", { mark: "归" }),
  },
]);

/**
 * The recipe carries the token's own id, and nmat names the same token as the result. One token
 * costs 10 essence in the first material slot and 20,000 gold in the fourth.
 */
const recipe = {
  id: COOLDOWN_CURE,
  mtype: RecipeKind.Compose,
  name: "归心令",
  nmat: COOLDOWN_CURE,
  p1: ComposeCategory.Others,
  p2: RECIPE_GROUP,
  mat1: SmeltGoods.essence,
  ct1: 10,
  mat4: Currency.gold,
  ct4: 20_000,
};

/**
 * Both kinds of founding have a price of 100 and differ in svipGrade, 0 against 7. Some text keys
 * are built from Position, so they follow its values. In the log, 10 is added to the position,
 * which keeps those keys clear of the lines numbered 1 to 8 as long as positions are not negative.
 * A new leader has no such line because chatfamilyitem5 already announces one, whereas the mails
 * cover the leader too.
 */
export default defineContent(functions, goods, {
  tables: {
    upgradetemp: rowsBy("tid", levels),
    forgetemp: rowsBy("id", [recipe]),
  },
  config: {
    FAMILY_GENERAL_CREATE: inOrder({ svipGrade: 0, price: 100 }),
    FAMILY_SUPER_CREATE: inOrder({ svipGrade: 7, price: 100 }),
    FAMILY_JOB_CD: COOLDOWN_HOURS * HOUR_SECONDS,
    FAMILY_RENAME_COST: 200,
  },
  texts: {
    [`smelting47_${RECIPE_GROUP}`]: "仙盟",
    family109: "仙盟达到{}级",
    chatitem20: '仙盟【{}】广纳贤才，<a href="event:guild"><u>速来入盟</u></a>！',
    ...mailTexts({
      guild_admitted: ["入盟喜讯", "仙盟“{}”已接纳你，快去见见盟友吧！"],
      guild_declined: ["入盟回音", "仙盟“{}”婉拒了你的申请，不妨看看别的仙盟。"],
      [`guild_appointed_${Position.Leader}`]: ["接任盟主", "仙盟“{}”已托付给你，你就是新盟主！"],
      [`guild_appointed_${Position.Deputy}`]: ["荣任副盟主", "你已被任命为仙盟“{}”的副盟主！"],
      [`guild_appointed_${Position.Elder}`]: ["荣任长老", "你已被任命为仙盟“{}”的长老！"],
      [`guild_appointed_${Position.Member}`]: ["职位变动", "你在仙盟“{}”的职务已卸任，辛苦了。"],
      guild_removed: ["离盟告知", "{}已请你离开仙盟“{}”。天地广阔，总有道友与你同行。"],
    }),

    // How an operation ended.
    family22: "该名字已被使用，请换一个",
    family23: "申请已发出，请等候答复",
    family24: "该仙盟暂无空位",
    family25: "你已申请过该仙盟",
    family26: "你已有仙盟",
    family27: "该仙盟已不存在",
    family28: "已同意入盟",
    family34: "已将其请离仙盟",
    family38: "任命成功",
    family40: "已婉拒申请",
    family41: "已移交盟主之位",
    family61: "盟主需先将盟主之位移交给副盟主，方可离开仙盟。",
    family62: "离开仙盟不久，暂时不能加入其他仙盟",
    family145: "公告已更新",
    family205: "捐献成功",
    family258: "膜拜对象已更换",
    family259: "捐献成功，仙盟因你而兴盛",
    family305: "仙盟情况有变，正在更新",
    family307: "升级成功",
    family322: "出价成功",
    family_new_leader: "{}成为新任盟主",
    family_notice_locked: "公告暂时不能修改",

    // The log above the chat.
    chatfamilyitem1: "{}创立了仙盟",
    chatfamilyitem2: "{}加入了仙盟",
    chatfamilyitem3: "{}离开了仙盟",
    chatfamilyitem4: "{}被请离了仙盟",
    chatfamilyitem5: "{}成为新任盟主",
    chatfamilyitem6: "仙盟更名为“{}”",
    chatfamilyitem7: '{}为仙盟添了{}点建设，<a href="event:donate"><u>我也捐献</u></a>',
    chatfamilyitem8: "仙盟升至{}级",
    [`chatfamilyitem${10 + Position.Deputy}`]: "{}被任命为副盟主",
    [`chatfamilyitem${10 + Position.Elder}`]: "{}被任命为长老",
    [`chatfamilyitem${10 + Position.Member}`]: "{}卸任，成为普通成员",

    // Names
    famSel11: "仙盟名字不能为空",
    famSel12: "仙盟名字只能包含汉字、字母、数字和下划线",
    famSel13: "仙盟名字太短",
    famSel14: "仙盟名字太长",
  },
});
