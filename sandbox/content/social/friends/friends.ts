import { Currency } from "@/core/goods/currencies";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { FRIEND_SWITCH, type GiftRow } from "@/social/friends/rules";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { ComposeCategory } from "../../items/recipeIds";

const GIFT_GROUP = 105;

const gifts = [
  { tid: 300131725, name: "桃花枝", qua: 3, icon: "emoji:cherry-blossom", tone: "red", essence: 1, favor: 5 },
  { tid: 300131726, name: "云雾茶", qua: 4, icon: "emoji:teapot", tone: "jade", essence: 3, favor: 18 },
  { tid: 300131727, name: "同心佩", qua: 5, icon: "emoji:heart-with-ribbon", tone: "gold", essence: 8, favor: 60 },
] as const;
const GOLD_PER_FAVOR = 400;

const goods = defineGoods(
  gifts.map(({ tid, name, qua, icon, tone }) => ({
    tid,
    name,
    qua,
    desc: "赠给好友，可增进彼此的好感，双方都能得到仙币。",
    outsrc: "背包合成",
    jumpid: String(BagJump.Compose),
    art: goodsIcon(icon, tone),
  })),
);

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

const functions = defineFunctions([{ id: FRIEND_SWITCH, name: "好友" }]);

export default defineContent({
  tables: { ...functions.tables, goodstemp: goods.rows, forgetemp: rowsBy("id", recipes) },
  files: goods.files,
  staticData: {
    FRIEND_GIFTS: gifts.map(({ tid, favor }): GiftRow => [tid, 1, favor, Currency.gold, favor * GOLD_PER_FAVOR]),
  },
  texts: {
    [`smelting47_${GIFT_GROUP}`]: "礼物",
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
    friend39: "还没有私聊，<u>去找好友聊聊</u>",
    friend41: "黑名单里没有人",
    friend_gifts_used: "今日的礼物已送完，明天再来吧",
  },
});
