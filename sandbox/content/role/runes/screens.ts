/*
 * Publishes what the rune screens show: the switch that opens them and its preview, the button on
 * the top bar, two sheets of frames, the help, the names of the four jumps, and the texts. Quality
 * names and letters are looked up, not typed, so help and prompts follow the shared names. Colour
 * helpers wrap parts of a text when the module loads, while the empty braces stay in place for
 * values put in later.
 */
import { UIConst } from "@/core/ui/UIConst";
import { RUNE_SWITCH, RuneGoods, RuneJump } from "@/role/runes/protocol";
import { HIGH_QUALITY } from "@/role/runes/rules";
import { medallion } from "../../art/recipes/medallion";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { QUALITY_NAMES, qualityLetter } from "../../core/goods/qualityNames";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { altar, arrow, inlaidTag, plus, runeCircle } from "./pictures";

/**
 * The bar button opens nothing by itself here; the switch says from which chapter the runes are
 * available. The reward is written as a goods id and a count, here 10 stones.
 */
const functions = defineFunctions([
  {
    id: RUNE_SWITCH,
    name: "符文",
    opens: atChapter(31),
    preview: {
      desc: "炼符布阵，八卦之力加身",
      art: medallion("rune-stone", "", { size: 120 }),
      reward: `${RuneGoods.stone},10`,
    },
  },
]);
const button = barButtons("top", { rune: { art: ["rune-stone", "符文"], index: 33 } });

/**
 * Wraps words in a colour without touching their braces, so `+{}` can still take its number
 * afterwards. The same holds for `gold`.
 */
const green = (words: string) => `<font color='#41ff28'>${words}</font>`;
const gold = (words: string) => `<font color='#f5c65a'>${words}</font>`;

/**
 * `FINE` and `RARE` have to match the qualities 5 and 6 that `ODDS` promises for stones and
 * points, since the promise texts below name them.
 */
const [FINE, RARE, HIGH] = [5, 6, HIGH_QUALITY].map((quality) => QUALITY_NAMES[quality]);
/**
 * Repeats rules that the data sets elsewhere: random attributes from quality 5, and the first kind
 * at quality 6 turning into the primal rune. Change both sides together, as nothing checks the
 * wording.
 */
const HELP = [
  "1. 炼符可获得符文。符阵的孔位随等级开启，同名符文只能镶嵌一枚。",
  "2. 分解多余的符文可获得精华，用于提升符文等级；升级所用的精华会在分解时全数返还。",
  `3. ${FINE}及以上的符文带有随机属性。`,
  `4. 两枚${HIGH}符文可以合成，将副符文的随机属性并入主符文。${qualityLetter(6)}·乾天符作为主符文时，会蜕变为${qualityLetter(HIGH_QUALITY)}·混元符。`,
];

/**
 * The arrows are one shape turned by 0 and 180 degrees, green for a rise and red for a fall; the
 * plus is drawn at 34 for `core` and at 24 for `rune`. In texts with several braces, such as
 * `rune075`, the order of the braces is the order in which values have to be supplied, so
 * rewording must keep it. `rune081` packs pairs into one string, with commas inside a pair and
 * bars between pairs.
 */
export default defineContent(functions, button, {
  sheets: {
    core: {
      frames: { core_attr_up: arrow(0, "green"), core_attr_down: arrow(180, "red"), core_add2: plus(34, "jade") },
    },
    rune: {
      group: UIConst.RUNE,
      frames: { rune_circle: runeCircle, rune_altar: altar, rune_add: plus(24, "gold"), rune_inlaid: inlaidTag },
    },
  },
  json: {
    desc: { RUNE: HELP.join("\n") },
    output: {
      [RuneJump.Inlay]: "符文镶嵌",
      [RuneJump.Refine]: "炼符",
      [RuneJump.Resolve]: "符文分解",
      [RuneJump.Compose]: "符文合成",
    },
  },
  texts: {
    441: `{} ${green("+{}")}`,
    fairyroad1: "选择",
    public013: "等级：{}",
    public018: `战力：${gold("{}")}`,
    public097: "{}级",
    public108: "<font color='{}'>{}</font>/{}",
    smelting17: "蜕变·",
    store029: "随机属性",
    teamcopy15: `战力：${gold("{}")}`,
    rune009: "品阶：{}/{}",
    rune040: "暂无符文，炼符可以获得",
    rune059: "{} +{}",
    rune065: `分解可得精华：${green("{}")}`,
    rune075: `${green("[{}·{}阶]")} {} ${green("+{}")}`,
    rune078: "已镶嵌的符文不能分解",
    rune081: "攻击,锋锐|生命,长生|防御,磐石|暴击,破军|命中,洞察",
    rune082: `${gold("[{}·{}阶]")} {} +{}`,
    rune083: `放入两枚${HIGH}符文即可预览：相同的属性有机会升阶，不同的属性有机会并入主符文。`,
    rune084: "成功率",
    rune085: "请先放入主符文和副符文",
    rune091: "合成会消耗副符文；主符文的等级与原有属性不会降低",
    rune101: "请先放入主符文",
    rune102: "高级符文",
    rune_title: "符文",
    rune_tab_inlay: "镶嵌",
    rune_tab_refine: "炼符",
    rune_tab_resolve: "分解",
    rune_tab_compose: "合成",
    rune_tab_bag: "符囊",
    rune_total: "符阵属性",
    rune_none_inlaid: "点击孔位镶嵌符文，即可获得属性",
    rune_none_fits: "没有可镶嵌的符文",
    rune_none_high: `暂无${HIGH}符文，炼符有机会获得`,
    rune_slot_free: "可镶嵌",
    rune_slot_locked: "{}级开启",
    rune_choose: "选择符文",
    rune_take_off: "卸下",
    rune_get: "前往炼符",
    rune_next: gold("下一级"),
    rune_refine_stone: "符石炼符",
    rune_refine_point: "天工炼符",
    rune_refine_times: "炼符{}次",
    rune_refine_ask: "是否花费<font color='#41ff28'>{}</font>仙玉炼符{}次？",
    rune_promise_stone: `再炼${green("{}")}次必得${FINE}以上`,
    rune_promise_point: `再炼${green("{}")}次必得${RARE}以上`,
    rune_refined: "炼符所得",
    rune_choose_plain: "选中低品",
    rune_choose_first: "请先选择要分解的符文",
    rune_no_plain: "没有可分解的低品符文",
    rune_essence_held: "拥有精华：{}",
    rune_resolved: "分解{}枚符文，获得{}精华",
    rune_resolve_note: "升级所用的精华会全数返还",
    rune_resolve_fine: `所选符文中含有${FINE}及以上的符文，确定分解吗？`,
    rune_first: "主符文",
    rune_second: "副符文",
    rune_product: "合成所得",
  },
});
