/*
 * Builds the turning lights shown with items and popups, and registers them beside a few effects
 * and still pictures. Key lists and track sets are made first, then two rigs reuse them, so one
 * timing change reaches each animation that shares it. Both rigs keep two coloured lights in one
 * skeleton, and the animation that is played decides which is seen. The export files each rig
 * under the name that IconManager gives for its bones id.
 */
import { IconManager } from "@/core/resources/IconManager";
import type { Key } from "@/engine/skeleton/format";
import { BonesData } from "@/widgets/bones/BonesData";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { coinBurst } from "../art/effects/coinBurst";
import { slash } from "../art/effects/slash";
import { card } from "../art/recipes/card";
import { lettering } from "../art/recipes/lettering";
import { rig, spin, swing } from "../art/rig";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "./effects/effectSheets";
import { band, glintRing, sealRing, sunburst } from "./effects/ornaments";

/**
 * Shared by the durations and tracks of both drop animations, so they end together.
 */
const DROP_MS = 2200;
/** When the falling icon first touches down. */
const LANDING_MS = 290;
const TURN_MS = 12_000;

/**
 * Scale of the dropped light: nothing until the icon lands at 290 ms, a swell to 1.4 at 560, a
 * rest at 1.2 from 900 to 1950, then back to nothing at 2200. The fifth key repeats 1.2 to hold
 * the size; without it the light would shrink slowly from 900 on.
 */
const opening: Key[] = [
  [0, 0],
  [LANDING_MS, 0, "out"],
  [560, 1.4, "inOut"],
  [900, 1.2],
  [DROP_MS - 250, 1.2, "in"],
  [DROP_MS, 0],
];
/**
 * These tracks drive the parent, so the light, seal and glints grow and turn with it. The glints
 * add their own -130 to its 60 and end up turning the other way, by -70.
 */
const dropTracks = { scaleX: opening, scaleY: opening, rotation: spin(DROP_MS, 60) };
const shown = { alpha: swing(DROP_MS, 0.1, 0.9, 2) };

/** The light behind a dropped item: golden in "s", violet in "a". The banner shows the item up and right of the origin. */
const drop = rig(
  [-23, -247, 300, 290],
  {
    item: { x: 127, y: -107 },
    golden: { parent: "item", picture: sunburst("orange", 260), blend: "add", alpha: 0 },
    violet: { parent: "item", picture: sunburst("violet", 260), blend: "add", alpha: 0 },
    seal: { parent: "item", picture: sealRing("gold", 150, 8) },
    glints: { parent: "item", picture: glintRing("gold", 220), blend: "add" },
  },
  {
    s: { duration: DROP_MS, tracks: { item: dropTracks, golden: shown, glints: { rotation: spin(DROP_MS, -130) } } },
    a: { duration: DROP_MS, tracks: { item: dropTracks, violet: shown, glints: { rotation: spin(DROP_MS, -130) } } },
  },
);

/**
 * The turn shared by whichever coloured light is seen.
 */
const TURN = { rotation: spin(TURN_MS) };
const GLINT = { rotation: spin(TURN_MS, -360), alpha: swing(TURN_MS, 0.3, 0.7, 10) };
/**
 * One key at zero holds a light unseen for the whole animation. The halo's lights have no alpha of
 * their own at rest, unlike those of the drop, so each animation has to hide the other colour.
 */
const HIDDEN: Key[] = [[0, 0]];

/** A large light that turns behind everything: orange in "cheng", blue in "lan". */
const halo = rig(
  [-350, -350, 700, 700],
  {
    orange: { picture: sunburst("orange", 280), blend: "add", scaleX: 2.6, scaleY: 2.6 },
    blue: { picture: sunburst("blue", 280), blend: "add", scaleX: 2.6, scaleY: 2.6 },
    glints: { picture: glintRing("gold", 280), blend: "add", scaleX: 2, scaleY: 2 },
  },
  {
    cheng: { duration: TURN_MS, tracks: { orange: TURN, blue: { alpha: HIDDEN }, glints: GLINT } },
    lan: { duration: TURN_MS, tracks: { blue: TURN, orange: { alpha: HIDDEN }, glints: GLINT } },
  },
);

export default defineContent({
  skeletons: {
    [IconManager.getBonesByName(BonesData.DROP_EFF)]: { ...drop, resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.BG_EFF)]: { ...halo, resolution: 1.5 },
  },
  animations: effectSheets({
    [WidgetEffect.SKILL_PG1SJ]: slash("orange", { size: 260 }),
    [WidgetEffect.SKILL_DUOBAODIAOLUO]: coinBurst(),
  }),
  sheets: {
    map: { frames: { map_info_bg1: band(300, 44) } },
    activedpop: {
      frames: {
        actived_title: lettering("激活成功", { size: 40, clouds: true }),
        actived_type_1: card("crown", "orange", { name: "贵族特权" }),
      },
    },
  },
});
