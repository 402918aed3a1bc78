/*
 * Draws the moon pages: banners, icons, a chapter font and four animated figures. Small helpers
 * make still pictures of a girl, a moon, clouds and a box, and `rig` puts them together from a
 * frame, named parts and named animations whose tracks refer to those parts by name. The box and
 * the moon lady have an idle animation `s` besides `show`, while the girl with the hare and the
 * spinning moon have `show` alone. The export files each rig under the path that `IconManager`
 * gives for its `BonesData` name, so the names have to agree on both sides.
 */
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { CHAPTER_FONT } from "@/draw/moon/chapterFont";
import { MOON_BANNER } from "@/draw/moon/moonBanners";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { BonesData } from "@/widgets/bones/BonesData";
import { alpha } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, radial } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { fullMoon } from "../../art/keepsakes";
import { luckyCloud, rays } from "../../art/ornaments";
import { type Picture, picture, resized } from "../../art/picture";
import { ribbon } from "../../art/recipes/badge";
import { banner } from "../../art/recipes/banner";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { rig, spin, swing, through } from "../../art/rig";
import { circle, ellipse } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { glintRing, sunburst } from "../../widgets/effects/ornaments";
import { numberFonts } from "../../widgets/numbers/numberFonts";
import { creatureStill } from "../../world/creatures/recipes";
import { MONSTERS } from "../../world/creatures/roster";
import { body, dollOf } from "../../world/doll/body";
import type { Outfit } from "../../world/doll/Outfit";
import { AT_EASE, THREE_QUARTERS } from "../../world/doll/poses";
import { onCanvas } from "../../world/figureSheets";

/**
 * Goes to `dollOf` as the second argument, which chooses the sex of the doll.
 */
const GIRL = 2;
const MOONLIGHT = 0xf4ecc8;
const CLOUD = 0xdfe8ff;

const LADY: Outfit = {
  robe: 0x8fa6e8,
  trim: 0xfdf6e0,
  sash: 0x5a6fc4,
  hair: 0x2c2a48,
  eyes: 0x6a86e0,
  headdress: { shape: "phoenix", color: 0xdfe8ff, accent: 0xf0c96a },
};
/**
 * Has no headdress, unlike `LADY`; `Outfit` allows it to be left out.
 */
const MAID: Outfit = { robe: 0xf2b6c8, trim: 0xffffff, sash: 0xe0789a, hair: 0x4a3450, eyes: 0xc45a86 };

/** A girl from head to toe, `height` times her size on the map. */
const figure = (outfit: Outfit, scale: number): Picture =>
  onCanvas({ side: 64, above: 150, below: 4 }, scale, body(dollOf(outfit, GIRL), THREE_QUARTERS, AT_EASE));

/**
 * Everything is a fraction of `size`, so the moon keeps its look at any scale. At 460 the glow has
 * a radius of 230 and the moon itself 156.4. The three spots are x, y and radius; the first lands
 * at 193.2, 184 with radius 27.6, well inside the moon. The `= 0` defaults only satisfy the type
 * checker, since each triple is complete.
 */
const disc = (size: number): Picture =>
  picture(size, size, () => [
    circle(size / 2, size / 2, size / 2, { fill: halo(MOONLIGHT, 0.6) }),
    circle(size / 2, size / 2, size * 0.34, { fill: radial(0xffffff, [0.7, MOONLIGHT], 0xd9cc98) }),
    [
      [0.42, 0.4, 0.06],
      [0.58, 0.53, 0.09],
      [0.44, 0.62, 0.045],
    ].map(([x = 0, y = 0, r = 0]) => circle(x * size, y * size, r * size, { fill: alpha(0xc9bb86, 0.45) })),
  ]);

/**
 * The outer two clouds sit at 0.26 and 0.74 of the width, and the right one takes a negated width
 * so that the pair is symmetrical. The white one comes last in order to lie in front of both.
 */
const clouds = (width: number, height: number): Picture =>
  picture(width, height, () => [
    luckyCloud(width * 0.26, height * 0.55, width * 0.46, alpha(CLOUD, 0.95), 0x8ea2d8),
    luckyCloud(width * 0.74, height * 0.55, -width * 0.46, alpha(CLOUD, 0.95), 0x8ea2d8),
    luckyCloud(width * 0.5, height * 0.62, width * 0.4, 0xffffff, 0x8ea2d8),
  ]);

/**
 * The closed and the open box share this canvas, centre and size, so that one can replace the
 * other without a jump.
 */
const box = (subject: string): Picture =>
  picture(170, 170, () => [
    ellipse(85, 150, 70, 12, { fill: halo(0x0a1030, 0.7) }),
    glow(alpha(MOONLIGHT, 0.7), 7, emblem(subject, 85, 84, 138, "gold")),
  ]);

const STAND_MS = 3600;
const OPEN_MS = 1300;
/**
 * This curve and the three below have eleven values each and are meant to be read position by
 * position. The shaking is back at 0 by the seventh, where the boxes change over, so the open one
 * appears at rest. Changing the number of values in one of them would put it out of step with the
 * others.
 */
const quake = through(OPEN_MS, 0, -6, 6, -7, 7, -5, 0, 0, 0, 0, 0);
/**
 * Light and glints reach full strength at the seventh value, the moment of the change, which they
 * help to cover. They end at 0.4 and not at 0, so some glow remains when the lid is open.
 */
const bursting = through(OPEN_MS, 0, 0, 0, 0, 0.3, 0.8, 1, 1, 1, 0.8, 0.4);
/**
 * Together with `openBox` this adds up to 1 at every position: the closed box goes from 1 to 0
 * between the sixth and seventh values, just as the open one goes from 0 to 1.
 */
const shutBox = through(OPEN_MS, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0);
const openBox = through(OPEN_MS, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1);

/**
 * Both boxes are present all the time and only their alpha decides which is seen. The idle
 * animation `s` holds the closed one at 1 and the open one at 0, the reverse of where `show`
 * leaves them. The open box starts at alpha 0 so that it is hidden before an animation runs.
 */
const moonBox = rig(
  [-90, -90, 180, 180],
  {
    light: { picture: sunburst("gold", 300), blend: "add" },
    cloud: { picture: clouds(260, 80), y: 72 },
    shut: { picture: box("locked-chest") },
    open: { picture: box("open-treasure-chest"), alpha: 0 },
    glints: { picture: glintRing("gold", 230), blend: "add" },
  },
  {
    s: {
      duration: STAND_MS,
      tracks: {
        light: { alpha: swing(STAND_MS, 0.12, 0.4), rotation: spin(STAND_MS, 40) },
        shut: { y: swing(STAND_MS, 4), alpha: through(STAND_MS, 1, 1) },
        open: { alpha: through(STAND_MS, 0, 0) },
        glints: { alpha: swing(STAND_MS, 0.2, 0.5), rotation: spin(STAND_MS, -45) },
      },
    },
    show: {
      duration: OPEN_MS,
      tracks: {
        light: { alpha: bursting, scaleX: through(OPEN_MS, 0.7, 1, 1.5), scaleY: through(OPEN_MS, 0.7, 1, 1.5) },
        shut: { rotation: quake, alpha: shutBox },
        open: { alpha: openBox, scaleX: through(OPEN_MS, 1, 1, 1.15, 1.1), scaleY: through(OPEN_MS, 1, 1, 1.15, 1.1) },
        glints: { alpha: bursting, rotation: spin(OPEN_MS, -120) },
      },
    },
  },
);

/** She waits in a veiled moon, and steps into its light when it is time. */
const moonWoman = rig(
  [-230, -400, 460, 460],
  {
    moon: { picture: disc(460), y: -190 },
    light: { picture: sunburst("gold", 440), y: -190, blend: "add" },
    lady: { picture: figure(LADY, 2.4), y: -160 },
    cloud: { picture: clouds(430, 130), y: 20 },
  },
  Object.fromEntries(
    [
      ["s", 0.5, 0],
      ["show", 1, 0.5],
    ].map(([name, moon, light]) => [
      name,
      {
        duration: STAND_MS,
        tracks: {
          moon: { alpha: through(STAND_MS, Number(moon), Number(moon)) },
          light: {
            alpha: through(STAND_MS, Number(light), Number(light) / 2, Number(light)),
            rotation: spin(STAND_MS, 30),
          },
          lady: { y: swing(STAND_MS, 5) },
          cloud: { x: swing(STAND_MS, 8) },
        },
      },
    ]),
  ),
);

/** She stands left of the middle of her page, which her picture makes up for. */
const MIDDLE = 24;

/**
 * Every part takes `MIDDLE` into its x, the hare with 104 more, so the group shifts as a whole; a
 * new part needs it too. The hare's hop peaks at -16, which is upwards, and has equal values on
 * either side to keep it on the ground before and after.
 */
const moonGirl = rig(
  [-130, -220, 260, 360],
  {
    moon: { picture: disc(420), x: MIDDLE, y: -60 },
    girl: { picture: figure(MAID, 1.9), x: MIDDLE, y: -20 },
    hare: { picture: resized(creatureStill(MONSTERS.jadeHare.creature), 96), x: MIDDLE + 104, y: 64 },
    cloud: { picture: clouds(380, 110), x: MIDDLE, y: 130 },
  },
  {
    show: {
      duration: STAND_MS,
      tracks: {
        girl: { y: swing(STAND_MS, 4) },
        hare: { y: through(STAND_MS, 0, 0, -16, 0, 0) },
        cloud: { x: swing(STAND_MS, 7) },
      },
    },
  },
);

const SPIN_MS = 1500;
/**
 * All three parts begin and end at alpha 0, so the effect comes out of nothing and leaves nothing
 * behind. The moon makes two full turns, 720 degrees, and ends upright while growing from 0.3 to
 * 1.3; the ring turns the other way for contrast.
 */
const spinning = rig(
  [-280, -330, 560, 700],
  {
    rays: { picture: sunburst("gold", 520), blend: "add" },
    ring: { picture: glintRing("violet", 460), blend: "add" },
    moon: { picture: picture(180, 180, () => [rays(90, 90, 90, MOONLIGHT, 16), emblem("moon", 90, 90, 110, "gold")]) },
  },
  {
    show: {
      duration: SPIN_MS,
      tracks: {
        rays: { alpha: through(SPIN_MS, 0, 0.7, 1, 0), rotation: spin(SPIN_MS, 120) },
        ring: { alpha: through(SPIN_MS, 0, 1, 1, 0), rotation: spin(SPIN_MS, -540) },
        moon: {
          alpha: through(SPIN_MS, 0, 1, 1, 0),
          rotation: spin(SPIN_MS, 720),
          scaleX: through(SPIN_MS, 0.3, 1, 1.3),
          scaleY: through(SPIN_MS, 0.3, 1, 1.3),
        },
      },
    },
  },
);

/**
 * The frames `mb_suit_1` to `mb_suit_3` made with this follow the order of `SUITS` in box.ts,
 * which names its texts by the same numbers. A further suit there needs a further frame here.
 */
const suit = (subject: string, tone: "pink" | "blue" | "violet") => medallion(subject, "", { size: 96, tone });

/**
 * In the chapter font, `d` and `g` stand for whole pieces of lettering, so `d41g` shows as 第41关解锁.
 * The three standing figures are given a resolution of 1.5; the brief spinning effect goes
 * without.
 */
export default defineContent({
  images: pageScenery({ moon_box: ["frost", 0.35], moon_wheel: ["night", 0.3] }),
  sheets: {
    ...numberFonts({ [CHAPTER_FONT]: { size: 24, symbols: { d: "第", g: "关解锁" } } }, SECOND_WAVE_GROUP),
    moonbox: {
      group: [UIConst.LOTTERY_SKGM, "MoonBoxPreFrame", "MoonWheelFrame"],
      frames: {
        mb_img_6: ribbon("珍品", "red", 20),
        mb_title_1: lettering("月光宝盒", { size: 40 }),
        mb_suit_1: suit("hanfu", "pink"),
        mb_suit_2: suit("sea-dragon", "blue"),
        mb_suit_3: suit("opera-mask", "violet"),
        mb_source: goodsIcon("bundle"),
        mb_odds: goodsIcon("scroll-unfurled"),
        mb_wheel: goodsIcon(fullMoon),
        mb_rays: picture(128, 128, () => [
          rays(64, 64, 63, MOONLIGHT, 12),
          circle(64, 64, 54, { fill: halo(MOONLIGHT, 0.5) }),
        ]),
        mb_spin: lettering("轻触月娘，转动月轮", { size: 22 }),
      },
    },
  },
  files: {
    [IconManager.getBannerImg(MOON_BANNER.draw)]: banner("月光宝盒", "moon", "blue", {
      subtitle: "月满盒开，佳品自来",
    }),
    [IconManager.getBannerImg(MOON_BANNER.packs)]: banner("月下礼包", undefined, "violet", {
      subtitle: "每周一换，过时不候",
    }),
    [IconManager.getBannerImg(MOON_BANNER.track)]: banner("揽月之路", "moon-orbit", "cyan"),
    [IconManager.getBannerImg(MOON_BANNER.timeTreasure)]: banner("时光珍藏", "hourglass", "gold", {
      subtitle: "时序流转，珍藏常新",
    }),
    [IconManager.getBannerImg(MOON_BANNER.upgrade)]: banner("望月进阶", "upgrade", "jade", {
      subtitle: "初见月光的十日之礼",
    }),
  },
  skeletons: {
    [IconManager.getBonesByName(BonesData.moon_box)]: { ...moonBox, resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.MOON_WOMAN)]: { ...moonWoman, resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.MOONGIRL)]: { ...moonGirl, resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.MOONGIRL_LOTTERY)]: spinning,
  },
});
