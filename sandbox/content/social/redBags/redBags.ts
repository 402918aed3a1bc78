/*
 * Registers the red bag feature: the switch that opens it, six kinds of red bag as goods, the
 * scenery, envelope pictures and texts. One envelope drawing serves for both the goods icons and
 * the larger frames, told apart by tone alone. The pieces are built as the module loads and handed
 * together to defineContent.
 */
import { RED_BAG_SWITCH, RedBagGoods } from "@/social/redBags/protocol";
import { redEnvelope } from "../../art/keepsakes";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";

const functions = defineFunctions([{ id: RED_BAG_SWITCH, name: "红包", opens: atChapter(15) }]);

/**
 * Shared by the heaven, friend and festival bags, so a change of tone here shows on all three.
 */
const art = goodsIcon(redEnvelope, "red");
const violet = goodsIcon(redEnvelope, "violet");
/**
 * The blanks in these descriptions are numbered, unlike the plain {} in the texts below: a wedding
 * names two people, so {0} and {1} must keep their order.
 */
const goods = defineGoods([
  { tid: RedBagGoods.heaven, name: "天庭红包", qua: 5, desc: "天庭赐福，见者有份！", p9: "天庭", art },
  { tid: RedBagGoods.friend, name: "道友红包", qua: 4, desc: "{0}的红包，手快有，手慢无！", art },
  { tid: RedBagGoods.wedding, name: "喜结连理红包", qua: 5, desc: "{0}与{1}喜结连理！", art: violet },
  { tid: RedBagGoods.birth, name: "弄璋之喜红包", qua: 4, desc: "{0}喜得仙童，同喜同喜！", art: violet },
  {
    tid: RedBagGoods.noble,
    name: "一掷千金红包",
    qua: 5,
    desc: "{0}一掷千金，与诸位同乐！",
    art: goodsIcon(redEnvelope, "gold"),
  },
  { tid: RedBagGoods.festival, name: "佳节红包", qua: 6, desc: "佳节良辰，仙宫洒福，人人有份！", art },
]);

/**
 * Joined with "|" into a single config value, so a phrase that held that sign would fall apart
 * into two.
 */
const THANKS = ["多谢多谢！", "道友大气！", "恭喜发财！", "沾沾喜气！", "手气不错！", "仙福永享！"];

const envelope = (tone: "red" | "violet" | "gold") => card(redEnvelope, tone, { width: 120, height: 150 });

export default defineContent(functions, goods, {
  config: { RED_BAG_RANDOM_TEXT: THANKS.join("|") },
  images: pageScenery({ red_bag: ["inferno", 0.75, "hall"] }),
  sheets: {
    redenvelopes: {
      group: "RedBagFrame",
      frames: {
        package_sBag: envelope("red"),
        package_cBag: envelope("violet"),
        package_fBag: envelope("gold"),
      },
    },
  },
  texts: {
    redbag_title: "红包",
    redbag_grab: "抢红包",
    redbag_thank: "道谢",
    redbag_thanks: "{}：{}",
    redbag_today: "今日已抢 {}/{}",
    redbag_none: "此刻没有红包，晚些再来看看",
    redbag_ready: "红包还没拆，快抢！",
    redbag_day_over: "今日的红包已抢满，明天再来吧",
    redbag43: "{}",
    familywar14: '<font color="{}">{}/{}</font>',
    ff_8: "活动红包",
  },
});
