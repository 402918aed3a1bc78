/*
 * Assigns artwork to the shared effect keys of EffectData, along with the still pictures for
 * level-ups, new goods and the rotating avatar ornament. Art leaves here by three routes. Still
 * pictures go into named sheets, plain frame lists go into `strips` under the bare key, and the
 * rest passes through effectSheets, which puts the effect path before the key and separates frames
 * from layer settings. Moving a key from one route to another therefore changes the name it is
 * stored under.
 */
import { EffectData } from "@/widgets/effects/EffectData";
import { aura } from "../art/effects/aura";
import { beam } from "../art/effects/beam";
import { borderSweep } from "../art/effects/borderSweep";
import { fireworks } from "../art/effects/fireworks";
import { nudgingArrow } from "../art/effects/nudgingArrow";
import { ringBurst } from "../art/effects/ringBurst";
import { sparkle } from "../art/effects/sparkle";
import { picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { group } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "./effects/effectSheets";
import { gathering, lightning, motes, ripples, sheen, starFlash, wheel } from "./effects/lights";
import { liquidBody, liquidSurface } from "./effects/liquid";
import { band, sealRing, sunburst } from "./effects/ornaments";

/** The ground beneath them should show through. */
const gainBand = picture(298, 29, () => group({ opacity: 0.55 }, place(band(200, 29), 149, 14.5)));

/**
 * A plain frame list under `animations` becomes one centred layer; the object form is needed for
 * several layers or for settings. Layers are listed bottom to top, so in LEVEL_UP_MC the beam lies
 * beneath the ring and the motes. Large effects reuse small art by scale: the 256 pixel burst of
 * baodian_da at 1.5 covers 384. In TONGYONG a radius of 46 on a 92 pixel square rounds the border
 * into a circle.
 */
export default defineContent({
  sheets: {
    core: { frames: { new_goods_bg: gainBand } },
    level_up: {
      frames: { level_up_band: band(220, 124), level_up_title: lettering("等级提升", { size: 44, clouds: true }) },
    },
    avatar_rotate: {
      resolution: 1.5,
      frames: {
        avatar_rotate_1: sunburst("gold", 240),
        avatar_rotate_2: sealRing("gold", 300, 12),
        avatar_rotate_3: sealRing("cyan", 220, 8),
      },
    },
  },
  strips: {
    [EffectData.CHONGZHI]: sheen(154, 70),
    [EffectData.SELECTED_MC_1]: borderSweep("gold", { width: 94, height: 94 }).map((frame) =>
      picture(118, 118, () => place(frame, 59, 59)),
    ),
    [EffectData.UI_SVIP]: sheen(92, 78),
    [EffectData.UI_LINE]: lightning("cyan", 200, 36),
  },
  animations: effectSheets({
    [EffectData.LEVEL_UP_MC]: {
      layers: [
        { frames: beam("gold", { width: 150, height: 260 }), y: -50, time: 1200, bm: "add" },
        { frames: ringBurst("gold", { size: 160 }), sx: 2, sy: 2 },
        { frames: motes("gold", 200), delay: 400, time: 1400 },
      ],
    },
    [EffectData.baodian_da]: { layers: [{ frames: ringBurst("orange", { size: 256 }), sx: 1.5, sy: 1.5 }] },
    [EffectData.JS_BAODIAN_XIAO]: ringBurst("gold"),
    [EffectData.js_guang]: { layers: [{ frames: aura("gold", { size: 192 }), sx: 2, sy: 1.6 }] },
    [EffectData.ty_lizi]: motes("gold", 120),
    [EffectData.TONGYONG]: borderSweep("gold", { width: 92, height: 92, radius: 46 }),
    [EffectData.CK_JINKA]: { layers: [aura("orange", { size: 132 }), sparkle("gold", { size: 110 })] },
    [EffectData.UI_FALUN]: wheel("gold", 320),
    [EffectData.SHENGXING2_MC]: starFlash("gold", 96),
    [EffectData.QIANGHUA]: gathering("orange", 220),
    [EffectData.APERTURE_MC]: ripples("cyan", 160),
    [EffectData.ui_lingqutishi]: borderSweep("gold", { width: 96 }),
    [EffectData.ITEM_SAOGUANG]: borderSweep("orange", { width: 56 }),
    [EffectData.guangdian]: aura("jade", { size: 40 }),
    [EffectData.UI_YANHUA]: fireworks(),
    [EffectData.task_complete]: nudgingArrow("gold", 56),
    [EffectData.UI_ARROW]: nudgingArrow("cyan", 60),
    [EffectData.SHENGXIAN]: liquidBody("cyan", 128),
    [EffectData.SHUIMIAN]: liquidSurface("cyan", 128),
  }),
});
