/*
 * Draws what points a new player to the next thing to press, along with the words that go with it.
 * A single arrowhead, whose tip is its origin, is turned and scaled into the still pointer, the
 * jabbing mark and the nodding skeleton. Placing any of them therefore means placing the tip. The
 * export sorts the results into skeletons, sheet frames and animated effects.
 */
import { IconManager } from "@/core/resources/IconManager";
import { ARROW_POINTER, ArrowEffect, POINTER_SIZE, TIP_PLATE } from "@/guide/arrow/arrowArt";
import { BonesData } from "@/widgets/bones/BonesData";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { animate, swell } from "../art/effects/animate";
import { glow } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import { glint } from "../art/ornaments";
import { picture } from "../art/picture";
import { rig, swing } from "../art/rig";
import { circle, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { MOTIONS, moving } from "../world/creatures/motion";
import { at } from "../world/inking";
import { CLOUD_SPIRIT } from "./story/cloudSpirit";

const LIGHT = 0xffe27a;
/**
 * The rings and the jab are layers of one effect, so they share a frame count to stay in step.
 */
const MARK_FRAMES = 14;

/** Its tip is the origin. */
const arrowhead = path("M0 0L13 16H5.5V28H-5.5V16H-13Z", {
  fill: metal("gold"),
  stroke: 0x5a2f08,
  strokeWidth: 1.5,
  strokeLinejoin: "round",
});

/**
 * The rectangle is set in by 2 on each side because half of its 3 wide stroke falls outside its
 * edge and would otherwise be cut off.
 */
const tipPlate = picture(TIP_PLATE.width, TIP_PLATE.height, () =>
  rect(2, 2, TIP_PLATE.width - 4, TIP_PLATE.height - 4, {
    rx: 14,
    fill: vertical(0xfffdf4, 0xfbe9bd),
    stroke: 0xb9781c,
    strokeWidth: 3,
  }),
);

/**
 * Two rings run half a cycle apart, each shrinking from radius 52 towards 22. At time 0.25 their
 * ages are 0.25 and 0.75 and their radii 44.5 and 29.5, so one is still wide as the other closes
 * in.
 */
const rings = animate(120, 120, MARK_FRAMES, (time) =>
  [time, (time + 0.5) % 1].map((age) =>
    glow(
      0xff9d2e,
      3,
      circle(0, 0, 52 - 30 * age, { fill: "none", stroke: LIGHT, strokeWidth: 4, opacity: swell(age) }),
    ),
  ),
);

/** From above, as a button's name stands at its foot. */
const jab = animate(140, 140, MARK_FRAMES, (time) => {
  const distance = 8 + 10 * swell(time);
  // Equal shifts right and up keep the tip on the diagonal, and the turn of -135 aims it down and
  // left, back at the origin.
  return at({ x: distance, y: -distance, turn: -135, scale: 1.4 }, arrowhead);
});

/**
 * One frame for each motion of the standing action; with no such motions the list is empty.
 */
const hovering = (MOTIONS[AvatarConsts.ACTION_STAND] ?? []).map((motion) =>
  picture(80, 90, () => [
    circle(40, 52, 38, { fill: halo(0xbfeaff, 0.7) }),
    at({ x: 40, y: 78, scale: 0.75 }, moving(CLOUD_SPIRIT, motion)),
  ]),
);

const spark = animate(40, 40, 8, (time) => glint(8 * time, 10 * time, 12 * (1 - time), LIGHT));

/**
 * The skeleton's duration and the swing of its arrow both use this, so that a nod fits the loop.
 */
const NOD_MS = 900;

/** Nods towards what lies below it. */
const nodding = rig(
  [-30, -70, 60, 70],
  { arrow: { y: -34, picture: picture(44, 52, at({ x: 22, y: 48, turn: 180, scale: 1.6 }, arrowhead)) } },
  { s: { duration: NOD_MS, tracks: { arrow: { y: swing(NOD_MS, 7) } } } },
);

export default defineContent({
  skeletons: { [IconManager.getBonesByName(BonesData.GUIDE_ARROW)]: { ...nodding, resolution: 2 } },
  staticData: { AUTO_CLICK_CH: 10 },
  texts: {
    guide_left_alone: "<font color=#f5c65a>{}</font>秒后返回冒险，轻触屏幕可留下",
    novice2: "大功告成，继续闯关吧",
    novice4: "跟我来，点这里",
    novice5: "从这里发起挑战",
    novice6: "妖怪在前，去会会它",
    novice7: "再点这一页",
    novice9: "点击激活，战力大涨",
    novice12: "一键换上最好的装备",
    novice13: "点这里，变得更强",
    novice14: "打造一件新装备",
    novice16: "把多余的装备熔炼掉",
    novice19: "去看看新衣裳",
    novice23: "点击变身，借神力一用",
    novice28: "去锻造，让装备更强",
    novice29: "全身装备，一并强化",
    novice_leave: "先回到主界面",
  },
  sheets: {
    core: {
      frames: {
        [ARROW_POINTER]: picture(POINTER_SIZE, POINTER_SIZE, () => at({ x: 16, y: 2 }, arrowhead)),
        [TIP_PLATE.name]: tipPlate,
      },
    },
  },
  animations: effectSheets({
    [ArrowEffect.Mark]: { resolution: 2, layers: [{ frames: rings, bm: "add" }, jab] },
    [ArrowEffect.Sprite]: { resolution: 2, layers: [{ frames: hovering, y: -24 }] },
    [ArrowEffect.Spark]: spark,
  }),
});
