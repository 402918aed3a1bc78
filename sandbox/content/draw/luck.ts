/*
 * Defines the rewards around the gold draw: three treasure boxes, gifts for the total number of
 * draws, and gifts for the luck score of a single ten draw. The box ids are settled first, because
 * both the preview rows and the stage gifts are built from them. The two kinds of gift then pass
 * through `definePacks` together, and the default export joins goods, packs, pictures and texts.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { GoldGoods } from "@/draw/gold/protocol";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { LUCK_BANNER, LUCK_GIFT_TYPE, LuckCondition, STAGE_GIFT_TYPE } from "@/draw/luck/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { BoxCondition } from "@/items/tips/rules";
import { itemOf } from "../advance/shared/RowBook";
import { redEnvelope } from "../art/keepsakes";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { contentsKey, goodsText } from "../core/goods/boxContents";
import { defineGoods, type GoodsRecipe } from "../core/goods/defineGoods";
import { QUALITY_NAMES } from "../core/goods/qualityNames";
import { definePacks } from "../shop/definePacks";

const { ticket } = GoldGoods;
/**
 * These ten stages take tids 33121 to 33130 and the lucky gifts begin at 33131, so an eleventh
 * entry would run into them.
 */
const STAGES = [10, 30, 60, 100, 200, 300, 500, 800, 1200, 2000];
/**
 * A ten draw scores ten, and as much again for each lucky prize, or twice that for a rare one. Every third reaches 20,
 * and one in eight hundred 60.
 */
const LUCKY = { firstId: 33131, type1: LuckCondition.Lucky, scores: [20, 30, 40, 50, 60] };
/**
 * Takes tids 33137 and 33138. The lucky gifts end at 33135, which leaves room for one more of
 * them.
 */
const UNLUCKY = { firstId: 33137, type1: LuckCondition.Unlucky, scores: [10, 20] };

const FIRST_BOX = 500933101;
/**
 * Position decides the tid, 500933101 to 500933103, so reordering would give a box another one's
 * id. The list's length also sets the cycle in which the stages hand out boxes.
 */
const BOXES: Pick<GoodsRecipe, "name" | "desc" | "p2" | "p3" | "art">[] = [
  {
    name: "鸿运宝匣",
    desc: "鸿运加身者方可开启。",
    p2: BoxCondition.LuckyScore,
    p3: 40,
    art: goodsIcon("locked-chest", "red", { precious: true, mark: "运" }),
  },
  {
    name: "百召宝匣",
    desc: "召灵百次，匣中之灵自会应声。",
    p2: BoxCondition.DrawScore,
    p3: 100,
    art: goodsIcon("locked-chest", "gold", { precious: true, mark: "召" }),
  },
  {
    name: "转运锦囊",
    desc: "久召而奇珍不至者，可启此囊转运。",
    p2: BoxCondition.UnluckyScore,
    p3: 30,
    art: goodsIcon("bundle", "jade", { precious: true, mark: "转" }),
  },
];
const boxes = BOXES.map((box, index) => ({
  ...box,
  tid: FIRST_BOX + index,
  qua: 6,
  jumpid: String(DRAW_JUMP),
  p8: TipButton.Use,
  p9: contentsKey(FIRST_BOX + index, 0),
}));
/**
 * The three boxes share the same contents. Each row is stored under the key that its goods row
 * carries in `p9`, so the two must stay equal.
 */
const boxGoods = boxes.map(({ p9 }) => [p9, goodsText([ticket, 5], [itemOf(223, 3), 5])]);

/**
 * Entries are `tid,count`, parted by bars. The stage of 100 draws has index 3: five tickets,
 * 200,000 gold and the first box again, since 3 % 3 is 0.
 */
const stages = STAGES.map((value1, index) => ({
  tid: 33121 + index,
  mastype: STAGE_GIFT_TYPE,
  sontype: LuckType.Gold,
  value1,
  goods: `${ticket},${2 + index}|${Currency.gold},${50_000 * (index + 1)}|${FIRST_BOX + (index % BOXES.length)},1`,
}));
/**
 * The index restarts for each group. A lucky 60 has index 4, hence tid 33135, seven tickets and
 * 100 of `Currency.point`; an unlucky 10 has index 0, hence three tickets and 20.
 */
const luck = [LUCKY, UNLUCKY].flatMap(({ firstId, type1, scores }) =>
  scores.map((value1, index) => ({
    tid: firstId + index,
    mastype: LUCK_GIFT_TYPE,
    sontype: 1,
    p5: 1,
    type1,
    value1,
    goods: `${ticket},${3 + index}|${Currency.point},${20 * (1 + index)}`,
  })),
);

const packs = definePacks([...stages, ...luck]);

export default defineContent(defineGoods(boxes), packs, {
  tables: { previewtemp: Object.fromEntries(boxGoods) },
  files: {
    [IconManager.getBannerImg(LUCK_BANNER)]: banner("鸿运当头", "fortune", "jade", {
      subtitle: "十连见真章，福祸皆有礼",
    }),
  },
  sheets: {
    lotteryskgm: {
      group: [UIConst.LOTTERY_SKGM, UIConst.LOTTERY],
      frames: {
        lskgm_stages: goodsIcon("present"),
        lskgm_luck: goodsIcon("fortune"),
        lskgm_packet: goodsIcon(redEnvelope, "red", { size: 28 }),
      },
    },
  },
  texts: {
    lottery27: "累计召灵{}次",
    lottery28: "已经领取过了",
    lottery39_3: "每次十连召请都会记下幸运值，运高有赏，运低有慰",
    lottery41: '恭喜{}召得<font color="{}">{}·{}</font>！',
    lottery42: "今日的红包已抢完",
    ...Object.fromEntries(Object.entries(QUALITY_NAMES).map(([quality, name]) => [`lottery43_${quality}`, name])),
    lottery_stages: "召灵礼",
    lottery_stages_note: "召灵次数越多，回礼越丰厚",
    lottery_luck: "鸿运礼",
    lottery_lucky: "单次十连幸运值达到{}（最高{}）",
    lottery_unlucky: "单次十连幸运值不高于{}（最低{}）",
  },
});
