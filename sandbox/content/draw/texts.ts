/*
 * Supplies the wording of the summoning screens, plus one numeric setting, as a single content
 * definition. The pool names are not typed out again: they come from POOL_NAMES and are mixed into
 * the texts, so a renamed pool changes here too.
 */
import { defineContent } from "../build/defineContent";
import { POOL_NAMES } from "./shared/poolNames";

/**
 * Wraps text in the highlight colour. Passing "{}" keeps the placeholder inside the font tag, so
 * the value filled in later is coloured as well.
 */
const green = (text: string) => `<font color=#41ff28>${text}</font>`;

/**
 * Pool names get keys built from their quality, so quality 6 is found under lottery19_6, the same
 * name that lottery_pity quotes.
 */
export default defineContent({
  texts: {
    Cp104: "返回",
    lottery18: "召一次",
    lottery19: "召十次",
    lottery25: "再来{}次",
    lottery56: "获取召灵符",
    ...Object.fromEntries(Object.entries(POOL_NAMES).map(([quality, name]) => [`lottery19_${quality}`, name])),
    draw_pray_one: "求一次",
    draw_pray_ten: "求十次",
    lottery_tab_gold: "召灵",
    lottery_rank: "召灵榜",
    lottery_rank_score: "召灵次数",
    lottery_boxes: "灵匣",
    lottery_hundred: "召百次",
    lottery_hundred_box: "开启百连召",
    lottery_chance: "概率 {}%",
    lottery_odds_note: "以上为单次抽取的基础概率，保底所得另计。",
    lottery_pity: `${green("{}")}次内必得${POOL_NAMES[6]}以上`,
    lottery_target: `再召${green("{}")}次，必得{}`,
    lottery_best: '喜得<font color="{}">{}</font>',
    privilege100: "特权",
    lottery_mystical: "秘市特惠",
    lottery_skip: "点击任意处，尽翻灵牌",
    lottery_won: "抽取所得",
    novice21: "试试十连召请",
    novice22: "收好所得，日后再召",
  },
  staticData: { LOTTERY_SKGM_SKIP: 50 },
});
