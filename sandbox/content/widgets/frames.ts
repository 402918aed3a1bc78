/*
 * Draws the shared dressing of popups and screens, such as bands, titles, garlands, looping glows
 * and touch sparks, and holds the common wording for claims, purchases and countdowns. Pictures
 * and frame lists are prepared as constants, then the export files them as sheet frames or as
 * effects by key. The still pictures go into one sheet of the screens group, while the two JSON
 * tables are assigned to groups of their own. Texts carry {} where a value belongs and font tags
 * where it is coloured.
 */
import { alpha } from "@sandbox/content/art/color";
import { ringBurst } from "@sandbox/content/art/effects/ringBurst";
import { sparkle } from "@sandbox/content/art/effects/sparkle";
import { redLantern } from "@sandbox/content/art/festive";
import { halo, horizontal, vertical } from "@sandbox/content/art/gradients";
import { nineSlice, type Picture, picture, place, resized } from "@sandbox/content/art/picture";
import { lettering } from "@sandbox/content/art/recipes/lettering";
import { circle, ellipse, group, path, rect, times } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { FrameEffect } from "@/widgets/frame/frameEffects";
import { TOUCH_EFFECTS } from "@/widgets/lists/touchEffects";
import { RewardEffect } from "@/widgets/reward/rewardEffects";
import { colors } from "@/widgets/theme/tokens";
import { effectSheets } from "./effects/effectSheets";
import { motes } from "./effects/lights";
import { sunburst } from "./effects/ornaments";

/**
 * Length of the breathing loop in frames; it also divides the sine below, so changing it alters
 * smoothness and length but not how far the light fades.
 */
const BREATH_FRAMES = 24;

/** A light that swells and fades once in a loop. */
function breathing(width: number, height: number, light: string): Picture[] {
  // One picture is drawn for each frame, with the same light at another opacity.
  return times(BREATH_FRAMES, (frame) => {
    // Opacity runs between 0.4 and 1: 0.7 at frame 0, 1 at frame 6, 0.4 at frame 18 and about 0.62
    // at frame 23. Dividing by the full count makes frame 24 equal to frame 0, so the loop closes
    // without a jump or a doubled frame.
    const opacity = 0.7 + 0.3 * Math.sin((2 * Math.PI * frame) / BREATH_FRAMES);
    return picture(width, height, () => group({ opacity }, light));
  });
}

/**
 * Fades to a tenth of its opacity at both ends, so the gold lines of the band have no hard ends.
 */
const trim = horizontal(alpha(colors.gold, 0.1), colors.gold, colors.goldLight, colors.gold, alpha(colors.gold, 0.1));

/**
 * The lower line starts at 93 because it is 3 high and must end on the picture's edge at 96. The
 * width of 540 equals two garlands of 270.
 */
const band = picture(540, 96, () => [
  rect(0, 0, 540, 96, { fill: vertical(colors.panelBottom, colors.pageBottom) }),
  rect(0, 0, 540, 3, { fill: trim }),
  rect(0, 93, 540, 3, { fill: trim }),
]);

/** Half of what hangs over the header of an activity: two such strings meet in its middle. */
const garland = picture(270, 28, () => [
  path("M0 1Q45 12 90 1Q135 12 180 1Q225 12 270 1", { fill: "none", stroke: colors.gold, strokeWidth: 1.4 }),
  times(3, (swag) => place(redLantern, 45 + 90 * swag, 16, 0.22)),
]);

/**
 * Each tone serves two neighbouring touch effects, so the four cover eight keys.
 */
const TOUCH_TONES = ["gold", "jade", "blue", "violet"] as const;
/**
 * Pairs of key and frames, in the order of TOUCH_EFFECTS. Reordering that list changes which spark
 * a key gets.
 */
const touchSparks = TOUCH_EFFECTS.map((key, index) => {
  // Even positions get a ring and odd ones a sparkle, so both keys of a tone look different.
  const recipe = index % 2 ? sparkle : ringBurst;
  // Position 5, for example, gives floor(5 / 2) = 2, a blue sparkle. From position 8 on there is
  // no tone left and gold steps in.
  return [key, recipe(TOUCH_TONES[Math.floor(index / 2)] ?? "gold", { size: 64, frames: 6 })] as const;
});

/**
 * The three titles are resized to 280 by 76, so they can replace one another whatever their
 * lettering measures. The bubble tail is an open path: its top edge has no stroke, which would
 * otherwise draw a line where it joins the bubble. The touch sparks are spread last, so they would
 * win over an effect above that had the same key.
 */
export default defineContent({
  texts: {
    22: "奖励预览",
    303: "是否花费<font color=#41ff28>{}</font>仙玉购买1次挑战次数？\n今日还可购买：{}/{}",
    461: "是否花费<font color=#41ff28>{}</font>仙玉购买1次首领挑战？\n还可购买：{}/{}",
    basetip7: "奖励一览",
    harry9: "玩法说明",
    public098: "属性加成",
    attr_sheet_title: "属性总览",
    attr_sheet_empty: "暂无属性加成",
    closes_itself: "{}秒后自动关闭",
    public158: "点击空白处关闭（<font color=#41ff28>{}</font>秒）",

    claim_take: "领取",
    claim_go: "前往",
    claim_unreached: "未达成",
    claim_taken: "已领取",
    goods_missing: "材料不足",
    not_begun: "未开始",
    claim_sold: "已售罄",
    claims_left: "领奖剩余：<font color=#41ff28>{}</font>",
    page_left: "展示剩余：<font color=#41ff28>{}</font>",
    time_left: "剩余时间：<font color=#41ff28>{}</font>",
    time_over: "已结束",

    output01: "获取途径",
    skill033: "可从以下途径获得",
    upgradecard4: "限时活动",
    output_held: "当前拥有：{}",
    output_none: "暂无获取途径，敬请留意活动",

    shop6: "购买",
    shop42: "总价：",
    buy01: "是否花费{}<font color=#41ff28>×{}</font>购买<font color=#41ff28>{}</font>次挑战次数？",
    buy02: "今日可购买次数：{}/{}",
    buy03: "提升贵族等级可增加购买次数",
    buy04: "已达可购买次数上限",
    buy05: "达到{}后，每日可购买{}次",
    buy08: "是否花费{}<font color=#41ff28>×{}</font>购买<font color=#41ff28>{}</font>次云游次数？",
    buy_goods: "是否花费{}<font color=#41ff28>×{}</font>购买<font color=#41ff28>{}</font>枚{}？",
    fmbid_4: "是否花费<font color=#41ff28>{}</font>兑换<font color=#41ff28>{}</font>？",
    fmbid_10: "剩余兑换次数：{}/{}",
    moneyType1: "铜钱不足",
    moneyType2: "仙玉不足",
    public015: "道具不足",
    campaign2: "已提交购买",
    campaign5: "今日次数已用完",

    sweep_power: "战力 {}",
  },
  staticData: { OUT_PUT_CHARGE: 30 },
  // Features add to both: the names of their go-to links by jump id, and their help texts by key.
  json: { output: {}, desc: {} },
  groups: { [SECOND_WAVE_GROUP]: ["output_json"], HelpDescFrame: ["desc_json"] },
  sheets: {
    kit: {
      group: SCREENS_GROUP,
      frames: {
        kit_bubble_tail: picture(18, 11, () =>
          path("M1 0L9 10L17 0", { fill: colors.panelBottom, stroke: colors.gold, strokeWidth: 1.5 }),
        ),
        kit_band: nineSlice(band, 8, 1),
        kit_rays: sunburst("gold", 120),
        kit_garland: garland,
        kit_reward_title: resized(lettering("恭喜获得", { size: 44, clouds: true }), 280, 76),
        kit_sweep_title: resized(lettering("战力碾压", { size: 44, clouds: true }), 280, 76),
        kit_clash_title: resized(lettering("一决高下", { size: 44, clouds: true }), 280, 76),
        kit_versus: lettering("对", { size: 44 }),
        kit_knock_out: lettering("落败", { size: 34, tone: "red" }),
      },
    },
  },
  animations: effectSheets({
    [FrameEffect.UI_MOON]: breathing(72, 72, circle(36, 36, 36, { fill: halo(colors.goldLight, 0.16) })),
    [FrameEffect.UI_XIAJIAOLIZI]: motes("gold", 56),
    [FrameEffect.FRAME_DI]: breathing(360, 6, ellipse(180, 3, 180, 3, { fill: halo(colors.gold, 0.8) })),
    [FrameEffect.ACTIVE_EFFECT2]: motes("gold", 128),
    [RewardEffect.js_baodian2]: ringBurst("gold", { size: 256 }),
    ...Object.fromEntries(touchSparks),
  }),
});
