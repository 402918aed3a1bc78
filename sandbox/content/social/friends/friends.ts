/*
 * Defines the friends feature: three gifts with their recipes, the button and switch that lead to
 * it, its icons and its texts. The gifts table is the source of the goods, the recipes and the
 * FRIEND_GIFTS rows, joined by tid. Favor is the measure behind the gold: both the cost of making
 * a gift and the gold in its FRIEND_GIFTS row are worked out from it, so the two move together
 * when a gift's favor is changed.
 */
import { Currency } from "@/core/goods/currencies";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { FRIEND_SWITCH, FRIENDS_JUMP, type GiftRow } from "@/social/friends/rules";
import { picture } from "../../art/picture";
import { badge } from "../../art/recipes/badge";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { circle } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { ComposeCategory } from "../../items/recipeIds";
import { barButtons } from "../../mainui/barButtons";

/**
 * Must be the same in the recipes' p2 and in the label's key, which is why both use this constant.
 */
const GIFT_GROUP = 110;

/**
 * `favor` is the good feeling a gift adds, and it also sets the gold on both sides of the
 * exchange. `essence` affects the recipe alone.
 */
const gifts = [
  { tid: 300131725, name: "桃花枝", qua: 3, icon: "peach-branch", tone: "red", essence: 1, favor: 5 },
  { tid: 300131726, name: "云雾茶", qua: 4, icon: "teapot-leaves", tone: "jade", essence: 3, favor: 18 },
  { tid: 300131727, name: "同心佩", qua: 5, icon: "jade-pendant", tone: "pink", essence: 8, favor: 60 },
] as const;
const GOLD_PER_FAVOR = 400;

/**
 * The gifts share one description that names no amount, so favor can be changed without touching
 * the text.
 */
const goods = defineGoods(
  gifts.map(({ tid, name, qua, icon, tone }) => ({
    tid,
    name,
    qua,
    desc: "赠给好友，可增进彼此的好感，双方都能得到铜钱。",
    outsrc: "背包合成",
    jumpid: String(BagJump.Compose),
    fucjumpid: FRIENDS_JUMP,
    art: goodsIcon(icon, tone),
  })),
);

/**
 * The factor 2 balances the gold. The peach branch costs 5 × 400 × 2 = 4000 to make, and its
 * FRIEND_GIFTS row holds 2000, which by the item's description goes to both friends. With a
 * smaller factor a gift would pay out more gold than it took to make.
 */
const recipes = gifts.map(({ tid, name, essence, favor }) => ({
  id: tid,
  mtype: RecipeKind.Compose,
  name,
  nmat: tid,
  p1: ComposeCategory.Others,
  p2: GIFT_GROUP,
  mat1: SmeltGoods.essence,
  ct1: essence,
  mat4: Currency.gold,
  ct4: favor * GOLD_PER_FAVOR * 2,
}));

const button = barButtons("chat", { friend: { art: ["three-friends", "好友"], index: 5 } });

const functions = defineFunctions([{ id: FRIEND_SWITCH, name: "好友" }]);

/**
 * The dots for online and offline differ in colour alone, and a radius of 5 leaves one pixel free
 * around each. In the texts, the three chatitem5 lines put the name in different places but take
 * exactly one each, so they can stand in for one another. Their link is event:friend, while that
 * of friend39 is event:friends; the two differ by a single letter and are easily mixed up.
 */
export default defineContent(functions, goods, button, {
  tables: { forgetemp: rowsBy("id", recipes) },
  sheets: {
    friend: {
      group: "screens",
      frames: {
        friend_icon1: badge("inner-self", "blue", { size: 28 }),
        friend_icon2: badge("eye-target", "jade", { size: 28 }),
        friend_icon3: badge("hearts", "red", { size: 28 }),
        online: picture(12, 12, () => circle(6, 6, 5, { fill: "#41ff28" })),
        offline: picture(12, 12, () => circle(6, 6, 5, { fill: "#989898" })),
        versus: lettering("对", { size: 44, tone: "red" }),
      },
    },
  },
  staticData: {
    FRIEND_GIFTS: gifts.map(({ tid, favor }): GiftRow => [tid, 1, favor, Currency.gold, favor * GOLD_PER_FAVOR]),
  },
  texts: {
    [`smelting47_${GIFT_GROUP}`]: "礼物",
    family08: "在线",
    chat28: "取消屏蔽",
    chat31: "已屏蔽：{}",
    chat32: "已屏蔽：{}（已满）",
    chat133: "还没有聊天记录，打个招呼吧",
    chat158: "GM聊天",
    gm_chat: "GM聊天",
    gm_chat_uid: "输入玩家Id",
    gm_chat_open: "打开会话",

    friend5: "战力对比",
    friend9: "全部添加",
    friend12: "他们关注了你",
    friend13: "全部忽略",
    friend15: "拥有：{}",
    friend16: "<font color=#ff2d2d>拥有：{}</font>",
    friend18: "好友数量已达上限",
    friend19: "黑名单",
    friend20: "好友请求已发出",
    friend25: "没有可以忽略的玩家",
    friend29: "暂时没有人关注你",
    friend35: "好友数量已达上限",
    chatitem5_0: '一个人闯关太冷清，<a href="event:friend"><u>加{}为好友</u></a>吧！',
    chatitem5_1: '我是{}，<a href="event:friend"><u>交个朋友</u></a>，互赠礼物！',
    chatitem5_2: '好友位还有空，{}在此，<a href="event:friend"><u>点我结缘</u></a>～',
    chat_no_partner: "请先选择私聊的对象",
    chat_blocked: "你已屏蔽此人，取消屏蔽后方可私聊",
    friend39: '还没有私聊，<a href="event:friends"><u>去找好友聊聊</u></a>',
    friend41: "黑名单里没有人",
    friend26_core: "角色装备",
    friend26_items: "锻造",
    friend26_role: "武魂符文",
    friend26_advance: "养成",
    friend26_shikigami: "式神",
    friend26_guide: "境界",
    friend26_cultivation: "修行",
    friend26_guild: "仙盟",
    friend26_activity: "盛典",
    friend26_pve: "神界",
    friend26_pvp: "凌霄",

    friend_tab: "好友",
    friend_tab_recommended: "推荐",
    friend_tab_attention: "关注",
    friend_add: "加为好友",
    friend_remove: "删除好友",
    friend_remove_ask: "确定要将{}从好友中删除吗？",
    friend_more: "更多",
    friend_gift: "赠礼",
    friend_flower: "送花",
    friend_change: "换一批",
    friend_none: "还没有好友，去推荐里看看吧",
    friend_nobody: "暂时没有可推荐的道友",
    friend_recommended: "结识这些道友，每日可互赠礼物",
    friend_count: "好友：{}/{}　今日还可赠礼：{}次",
    friend_favor: "好感：{}",
    friend_minutes_ago: "{}分钟前",
    friend_hours_ago: "{}小时前",
    friend_days_ago: "{}天前",

    friend_gifts: "礼物",
    friend_gift_to: "赠给{}　好感：{}",
    friend_gift_from: "{}送来了{}",
    friend_gift_source: "礼物可在背包的合成中制作，双方都会得到铜钱",
    friend_gifts_left: "今日还可赠礼：{}次",
    friend_favor_gain: "好感+{}",
    friend_no_gifts: "还没有收到礼物",
    friend_return: "回赠",
    friend_gifts_used: "今日的礼物已送完，明天再来吧",
  },
});
