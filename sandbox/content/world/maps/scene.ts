/*
 * Supplies what the game shows around a map rather than the map itself: messages, the banners that
 * announce a battle, drifting clouds, the touch joystick and a portal swirl. Two small helpers
 * draw the shapes that recur, and the exported content files each picture under the name its user
 * asks for. Image and animation names come from a shared module, so both sides agree on them.
 */
import { mapEffectImage, mapEffectNames } from "@/world/effects/mapArt";
import { alpha, WHITE } from "../../art/color";
import { swirl } from "../../art/effects/swirl";
import { fadingEnds, horizontal, metal } from "../../art/gradients";
import { atResolution, type Picture, picture, place } from "../../art/picture";
import { glyphs } from "../../art/recipes/glyphs";
import { lettering } from "../../art/recipes/lettering";
import { circle, rect } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { at, dice } from "./paint/brush";
import { cloud } from "./paint/distance";

/** A band between gold lines that fades out at both ends. */
function band(width: number, height: number, color: number): Picture {
  // Fill and gold lines use the same fade, so they vanish together at the ends. In a band 76 high
  // the lines cover 3 to 5 and 71 to 73, leaving 3 outside each.
  const fading = (tone: number) => horizontal(...fadingEnds(tone, 0.85, 0.25));
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: fading(color) }),
    [3, height - 5].map((y) => rect(0, y, width, 2, { fill: fading(0xf3c65a) })),
  ]);
}

/**
 * The seed is what tells one cloud from another, since size and colours are fixed here. The cloud
 * stands at the middle of the width, 12 above the lower edge.
 */
function loneCloud(seed: string): Picture {
  return atResolution(
    picture(340, 90, () => at(170, 78, 1, cloud(WHITE, 0xd4ecfa)(dice(seed)))),
    1,
  );
}

/**
 * The title picture has the size of its band, 540 by 130, with the lettering at the centre, so the
 * two line up when laid on each other.
 */
export default defineContent({
  texts: {
    36: "本场战斗已结束，即将返回关卡",
    465: "你已被请出当前场景",
    familywar28: "盟战已结束，即将返回关卡",
    bt308: "战队挑战已结束，即将返回关卡",
    crossarena85: "对手已离开，请重新匹配",
    crossarena106: "匹配已取消",
    scene_switching: "正在切换场景，请稍候",
    scene_leave_first: "请先退出当前场景",
    scene_fighting: "战斗中，请稍后再试",
    scene_load_failed: "地图加载失败，请检查网络",
  },
  config: { ROBOT: -1 },
  staticData: { CAMERA_OFF_X: 0, CAMERA_OFF_Y: 70 },
  sheets: {
    battlestart: {
      frames: {
        bs_t4_bg: band(420, 76, 0x0d2230),
        ...glyphs("bs_t4_n_", { size: 46, symbols: { d: "第", c: "层", b: "波", g: "关", t: "至" } }),
        bs_r_bg: band(460, 96, 0x5a1414),
        ...glyphs("bs_r_", { size: 54, symbols: { d: "第", r: "轮" } }),
        befall_bg: band(540, 130, 0x5a1414),
        befall_title: picture(540, 130, () => place(lettering("强敌来袭", { size: 62, clouds: true }), 270, 65)),
      },
    },
  },
  files: {
    [mapEffectImage("cloud1")]: loneCloud("drifting"),
    [mapEffectImage("cloud2")]: loneCloud("rising"),
    [mapEffectImage("gamepad_bg")]: picture(132, 132, () =>
      circle(66, 66, 64, { fill: alpha(0x0d2230, 0.45), stroke: 0xf3c65a, strokeWidth: 2 }),
    ),
    [mapEffectImage("gamepad_knob")]: picture(64, 64, () => circle(32, 32, 28, { fill: metal("gold") })),
  },
  animations: effectSheets({
    [mapEffectNames.CHUANG_SONG_MEN]: { layers: [{ frames: swirl("cyan", { size: 180 }), sy: 0.55 }] },
  }),
});
