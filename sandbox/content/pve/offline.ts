/*
 * Registers what the idle-income feature shows and hands out: its functions, the goods that come
 * out of it, an animated cauldron, texts, preview rows and pictures. BAGS is the one source for
 * the gift bags: it is read once to make the goods and once to fill the preview table, and
 * contentsKey ties the two together. Everything meets in the default export, where the cauldron is
 * filed under the figure name that IconManager derives from INCOME_BONES.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { qualityColor } from "@/core/goods/qualities";
import { IconManager } from "@/core/resources/IconManager";
import {
  ANY_EQUIPMENT,
  INCOME_BONES,
  IncomeBag,
  OFFLINE_JUMP,
  OFFLINE_SWITCH,
  SUBSCRIBE_SWITCH,
  SWEEP_CHEST,
  SWEEP_PRIVILEGE,
} from "@/pve/offline/protocol";
import { halo } from "../art/gradients";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { rig, spin, swing, through } from "../art/rig";
import { circle } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { contentsKey } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { cultivation, evolutionStones, prize, spirits, whetstones } from "../guide/daily/prizes";
import { barButtons } from "../mainui/barButtons";

/**
 * Both open at the same chapter, so the reminder is never offered before there is an income to be
 * reminded of. Move the two together.
 */
const functions = defineFunctions([
  { id: OFFLINE_SWITCH, name: "挂机收益", opens: atChapter(5) },
  { id: SUBSCRIBE_SWITCH, name: "收益提醒", opens: atChapter(5) },
]);
/**
 * The contents in goods don't reach defineGoods. They go to the preview table under the key that
 * the bag carries in p9, so a new bag needs a single entry here.
 */
const BAGS = [
  { tid: IncomeBag.Smith, name: "铁匠锦囊", qua: 3, desc: "过路铁匠留下的谢礼。", goods: [whetstones(2)] },
  {
    tid: IncomeBag.Herbalist,
    name: "药农锦囊",
    qua: 4,
    desc: "山中药农留下的谢礼。",
    goods: [cultivation(30), { tid: Currency.lingqi, count: 30 }],
  },
  {
    tid: IncomeBag.Refiner,
    name: "炼师锦囊",
    qua: 5,
    desc: "云游炼师留下的谢礼。",
    goods: [spirits(1), evolutionStones(1)],
  },
];
/**
 * A bag's icon colour is worked out from qua, so the two can't drift apart. The jumpid is
 * OFFLINE_JUMP as a string, and the same constant is the key that names the jump under
 * json.output.
 */
const goods = defineGoods([
  {
    tid: ANY_EQUIPMENT,
    name: "随机装备",
    qua: 4,
    desc: "与等级相称的装备。背包放不下的会折算成铜钱。",
    art: goodsIcon("general-armor", "silver"),
  },
  ...BAGS.map(({ tid, name, qua, desc }) => ({
    tid,
    name,
    qua,
    desc,
    p8: TipButton.Use,
    p9: contentsKey(tid, "fixed"),
    jumpid: String(OFFLINE_JUMP),
    art: goodsIcon("swap-bag", qualityColor(qua)),
  })),
]);

/**
 * Milliseconds, shared by the duration of show and its tracks so that they cover the same span.
 * The light's alpha ends on 0.7, its resting value, so the glow doesn't jump once show is over.
 */
const SHOW_MS = 500;
/**
 * One idle loop turns the light by 720 / 12 = 60 degrees, which is two gaps of 30. If RAYS
 * changes, the angle follows and the loop still closes.
 */
const IDLE_MS = 3000;
/** A turn by two rays leaves the picture as it was. */
const RAYS = 12;

/**
 * Light and body are separate parts, so the glow can turn while the cauldron merely bobs. On show
 * the body grows from 0.4 past its full size to 1.1 and settles at 1; scaleX and scaleY need the
 * same values, or it would look squashed.
 */
const basin = rig(
  [-120, -120, 240, 190],
  {
    light: {
      picture: picture(200, 200, () => [
        circle(100, 100, 100, { fill: halo(0xffb84a, 0.8) }),
        rays(100, 100, 98, 0xffe6a0, RAYS),
      ]),
      blend: "add",
      y: -20,
      alpha: 0.7,
    },
    body: { picture: goodsIcon("cauldron", "gold", { size: 130, precious: true }) },
  },
  {
    show: {
      duration: SHOW_MS,
      tracks: {
        light: { alpha: through(SHOW_MS, 0, 0.7) },
        body: { scaleX: through(SHOW_MS, 0.4, 1.1, 1), scaleY: through(SHOW_MS, 0.4, 1.1, 1) },
      },
    },
    idle: {
      duration: IDLE_MS,
      tracks: { light: { rotation: spin(IDLE_MS, 720 / RAYS) }, body: { y: swing(IDLE_MS, 3) } },
    },
  },
);

/**
 * The 24 hours and the 2 hours in these texts are written out by hand, so a change of either rule
 * must be carried into the sentences. In previewtemp the bags' rows are spread last and would
 * replace an earlier row with the same key.
 */
export default defineContent(functions, goods, {
  ...barButtons("left", { offline: { art: ["hourglass", "挂机"], index: 6 } }),
  texts: {
    offline_hangup: "挂机收益",
    offline_privilege: "提升贵族等级，收益更高",
    offline15: "经验",
    offline16: "仙缘",
    offline17: "灵气",
    offline18: "挂机收益",
    offline19: "已累计 <font color=#41ff28>{}</font>（最多24小时）",
    offline20: "每小时收益",
    offline21: "{} <font color=#41ff28>(+{}%)</font>",
    offline22: "今日的扫荡已用完，明日再来",
    offline_sweep: "扫荡可立即获得2小时的挂机收益和一只宝箱",
    offline_sweep_next: "领取之后，还可扫荡2小时的收益和一只宝箱",
    offline_chests_wait: "{}只宝箱已备好，轻触主界面左侧的「挂机」即可开启",
    offline_no_chest: "每次扫荡都会留下一只宝箱",
    offline_reminder: "挂机收益可以领取了",
    turnup080: "光环收益+{}%",
    task73: "收益满时提醒我",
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
    privilegetemp: privilegeRows(SWEEP_PRIVILEGE, 1, [{ ...allOf(atVip(3)), reward: 1 }]),
    previewtemp: {
      [SWEEP_CHEST]: formatGoodsList([{ tid: SampleGoods.travelChest, count: 1 }]),
      ...Object.fromEntries(BAGS.map((bag) => [contentsKey(bag.tid, "fixed"), prize(...bag.goods)])),
    },
  },
  staticData: { BAGS_PER_HOUR: { edlt: 2, mdlt: 1, adlt: 0.5 } },
  json: { output: { [OFFLINE_JUMP]: "挂机收益" } },
  images: {
    "offline_banner.jpg": backdrop("night", { width: 440, height: 150 }),
    "offline_scene.jpg": backdrop("mystic", { width: 440, height: 290 }),
  },
  skeletons: { [IconManager.getBonesFigure(INCOME_BONES)]: basin },
});
