/*
 * Draws what the screens of couples show and registers it under the names of its frames, images
 * and skeletons. Still pictures such as the round buttons, the gifts and the speech bubble are
 * composed from shared recipes. Two animations, the wedding and the knot, are rigs: a box, named
 * pictures and, for each name, tracks over time. The default export sorts all of it into sheets,
 * strips, page scenery and skeletons.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { BondEffect } from "@/couple/bond/bondEffects";
import { BonesData } from "@/widgets/bones/BonesData";
import { shades } from "../art/color";
import { luckyKnot } from "../art/emblems";
import { shadow } from "../art/filters";
import { fadingEnds, halo, horizontal, metal, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { mandarinDucks } from "../art/keepsakes";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { rig, spin, through } from "../art/rig";
import { circle, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { dollBust } from "../guide/story/cast";
import { swayingThread } from "../widgets/effects/lights";
import { glintRing, sunburst } from "../widgets/effects/ornaments";
import { SPIRIT } from "./beauties/looks";

/**
 * One size for all the round buttons, so that they line up when shown side by side.
 */
const DOOR = 80;
const door = (subject: string) => medallion(subject, "", { size: DOOR, tone: "pink" });

const pink = shades("pink");

/** On the shade that stands in the partner's place. */
const add = picture(
  52,
  52,
  circle(26, 26, 24, { fill: 0x1a1428, stroke: metal("gold"), strokeWidth: 2.5 }),
  path("M26 14V38M14 26H38", { stroke: pink.light, strokeWidth: 4 }),
);

/**
 * The emblem is 58 wide in a picture of 84, which leaves a rim for the halo to fade out in.
 */
const bond = picture(84, 84, circle(42, 42, 42, { fill: halo(0xff7a8a, 0.7) }), () =>
  shadow(2, emblem(mandarinDucks, 42, 42, 58)),
);

/** The plate on which the spirit's words stand. */
const bubble = picture(
  384,
  76,
  path("M26 2H370A12 12 0 0 1 382 14V62A12 12 0 0 1 370 74H26A12 12 0 0 1 14 62V50L2 40L14 32V14A12 12 0 0 1 26 2Z", {
    fill: vertical(0xfff4f8, 0xffd9e6),
    stroke: 0xe58aa8,
    strokeWidth: 2.5,
  }),
);

/**
 * Every track of the wedding is given this length, so a change here stretches the whole scene
 * evenly.
 */
const WEDDING_MS = 2800;
/**
 * The fade shared by the light, the band, the glints and the big character. It begins and ends at
 * 0, so they come and go together and nothing pops in or out.
 */
const showing = through(WEDDING_MS, 0, 1, 1, 1, 1, 1, 0);
/**
 * The ends of the band fade to clear, so no hard edge shows while it unrolls sideways from a tenth
 * of its width.
 */
const band = picture(520, 150, rect(0, 0, 520, 150, { fill: horizontal(...fadingEnds(0x8c1626, 0.9, 0.25)) }));

/**
 * The box runs from -270 to 270 and from -150 to 150, which puts the origin in the middle, where
 * parts without an offset stand. The names under `tracks` must match those of the parts. The big
 * character shrinks from 2.4 times its size and then pulses slightly, while the words below it
 * stay clear one key longer than the rest, so they follow it.
 */
const wedding = rig(
  [-270, -150, 540, 300],
  {
    light: { picture: sunburst("red", 300), blend: "add" },
    band: { picture: band },
    glints: { picture: glintRing("gold", 280), blend: "add" },
    joy: { picture: lettering("囍", { size: 110, tone: "red" }), y: -56 },
    words: { picture: lettering("永结同心", { size: 52 }), y: 38 },
  },
  {
    s: {
      duration: WEDDING_MS,
      tracks: {
        light: { alpha: showing, rotation: spin(WEDDING_MS, 40) },
        band: { alpha: showing, scaleX: through(WEDDING_MS, 0.1, 1, 1, 1, 1, 1, 1) },
        glints: { alpha: showing, rotation: spin(WEDDING_MS, -60) },
        joy: {
          alpha: showing,
          scaleX: through(WEDDING_MS, 2.4, 1, 1.08, 1, 1.08, 1, 1.2),
          scaleY: through(WEDDING_MS, 2.4, 1, 1.08, 1, 1.08, 1, 1.2),
        },
        words: { alpha: through(WEDDING_MS, 0, 0, 1, 1, 1, 1, 0) },
      },
    },
  },
);

const KNOT_MS = 1600;
/**
 * Brightness and size end on the values they began with, 0.5 and 1, so the clip can be repeated
 * without a jump in either. The light is brightest at the key where the knot is largest.
 */
const knot = rig(
  [-90, -80, 180, 160],
  {
    light: { picture: sunburst("pink", 170), blend: "add" },
    knot: { picture: goodsIcon(luckyKnot, "red", { size: 96 }) },
  },
  {
    s: {
      duration: KNOT_MS,
      tracks: {
        light: { alpha: through(KNOT_MS, 0.5, 1, 0.5), rotation: spin(KNOT_MS, 24) },
        knot: { scaleX: through(KNOT_MS, 1, 1.12, 1), scaleY: through(KNOT_MS, 1, 1.12, 1) },
      },
    },
  },
);

/**
 * The bubble goes into the `story` sheet and not into the couple's own. The skeletons are keyed by
 * what `IconManager` makes of their names, so the paths follow its rule, and the wedding's
 * resolution is added to a copy that leaves the rig itself unchanged.
 */
export default defineContent({
  sheets: {
    couple: {
      group: "screens",
      frames: {
        cp_gift_1: goodsIcon(luckyKnot, "red", { size: 150 }),
        cp_gift_2: goodsIcon("jade-pendant", "jade", { size: 150, precious: true }),
        cp_gift_3: goodsIcon("phoenix-crown", "gold", { size: 150, precious: true }),
        cp_token: door("jade-pendant"),
        cp_chat: door("envelope"),
        cp_attributes: door("upgrade"),
        cp_divorce: door("broken-mirror"),
        cp_wall: door("scroll-brush"),
        cp_invite: door("bronze-bell"),
        cp_help: door("asian-lantern"),
        cp_shop: door("shop"),
        cp_dungeon: door("magic-gate"),
        cp_bond: bond,
        cp_add: add,
        cp_spirit: dollBust(Sex.GIRL, SPIRIT.outfit),
      },
    },
    story: { frames: { story_pop_4: bubble } },
  },
  strips: { [BondEffect.RED_THREAD]: swayingThread("red", 160, 36) },
  images: pageScenery({ couple: ["dusk", 0.45, "bridge"], couple_wall: ["mystic", 0.55, "pond"] }),
  skeletons: {
    [IconManager.getBonesByName(BonesData.cp_marry)]: { ...wedding, resolution: 1.5 },
    [IconManager.getBonesByName("cp_knot")]: knot,
  },
});
