import { ANY_EQUIPMENT, OFFLINE_JUMP, OFFLINE_SWITCH, SWEEP_PRIVILEGE } from "@/pve/offline/protocol";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";

const functions = defineFunctions([{ id: OFFLINE_SWITCH, name: "挂机收益", opens: atChapter(5) }]);
const goods = defineGoods([
  {
    tid: ANY_EQUIPMENT,
    name: "随机装备",
    qua: 4,
    desc: "与等级相称的装备。背包放不下的会折算成铜钱。",
    art: goodsIcon("breastplate", "silver"),
  },
]);

export default defineContent({
  ...barButtons("left", { offline: { art: ["hourglass", "挂机"], index: 6 } }),
  texts: {
    offline_hangup: "挂机收益",
    offline_privilege: "提升贵族等级，收益更高",
    offline15: "经验",
    offline16: "仙缘",
    offline17: "灵气",
    offline18: "离线收益",
    offline19: "已累计 <font color=#41ff28>{}</font>（最多24小时）",
    offline20: "每小时收益",
    offline21: "{} <font color=#41ff28>(+{}%)</font>",
    offline22: "扫荡可立即获得2小时的挂机收益",
    8: "仙玉不足",
    arena13: "扫荡",
    arena13_1: "今日次数已用完",
    raid8: "今日的扫荡次数已用完",
    task42: "本次免费",
    task63: "{}",
    task66: "是否花费{}仙玉扫荡一次？今日还可扫荡{}次。",
  },
  config: { FAST_SWEEP: "1,3" },
  tables: {
    ...functions.tables,
    privilegetemp: {
      ...functions.tables.privilegetemp,
      ...privilegeRows(SWEEP_PRIVILEGE, 1, [{ ...allOf(atVip(3)), reward: 1 }]),
    },
    goodstemp: goods.rows,
  },
  json: { output: { [OFFLINE_JUMP]: "挂机收益" } },
  files: goods.files,
  images: { "offline_banner.jpg": backdrop("night", { width: 440, height: 150 }) },
});
