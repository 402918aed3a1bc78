/*
 * Calls recipes and effects with sample arguments and gathers their pictures in one record, an
 * array under each path-like key. The calls set defaults beside sizes, tones, labels and other
 * options. Two lists of names are mapped to backdrops, one size for each list; `glyphs` gives an
 * object of which only the values are kept, and the effects' results are stored as they come. All
 * of it runs while the module loads, so an import calls every recipe used here, and an error
 * thrown by one of them leaves no samples at all.
 */
import { aura } from "./effects/aura";
import { beam } from "./effects/beam";
import { borderSweep } from "./effects/borderSweep";
import { flame } from "./effects/flame";
import { ringBurst } from "./effects/ringBurst";
import { slash } from "./effects/slash";
import { sparkle } from "./effects/sparkle";
import { swirl } from "./effects/swirl";
import { immortalJade } from "./emblems";
import { redEnvelope } from "./keepsakes";
import type { Picture } from "./picture";
import { backdrop } from "./recipes/backdrop";
import { badge, ribbon, textBadge } from "./recipes/badge";
import { banner } from "./recipes/banner";
import { card } from "./recipes/card";
import { glyphs } from "./recipes/glyphs";
import { goodsIcon } from "./recipes/goodsIcon";
import { lettering } from "./recipes/lettering";
import { medallion } from "./recipes/medallion";
import { portrait } from "./recipes/portrait";
import { skillIcon } from "./recipes/skillIcon";

/**
 * Each becomes one backdrop of 440 by 260 in the wide group; `day` and `night` are left out
 * because the tall group draws them. `as const` keeps the literal names, which a plain array would
 * widen to `string`.
 */
const OTHER_MOODS = ["dawn", "dusk", "snow", "heaven", "frost", "forest", "mystic", "inferno"] as const;

/**
 * Each is set in the same night at 270 by 378 with `orb` off, so the calls for this group differ
 * in nothing but the place. A name added here adds a picture there.
 */
const SAMPLE_PLACES = ["hall", "bridge", "terrace", "grotto", "pond", "library"] as const;

/** What every recipe looks like: `npm run art -- library`. None of it goes into the game. */
export const samples: Record<string, Picture[]> = {
  "recipes/goodsIcon": [
    goodsIcon("broadsword"),
    goodsIcon("general-armor", "silver"),
    goodsIcon("jade-pendant", "jade", { precious: true }),
    goodsIcon("feathered-wing", "violet", { mark: "碎" }),
    goodsIcon("emoji:scroll"),
    goodsIcon(immortalJade, "cyan", { precious: true, mark: "10" }),
  ],
  "recipes/medallion": [
    medallion("anvil", "炼化"),
    medallion("yin-yang", "境界", { size: 76 }),
    medallion("present", "首充豪礼", { tone: "red" }),
    medallion(redEnvelope),
  ],
  "recipes/skillIcon": [skillIcon("sword-spin", "blue"), skillIcon("fire-ray", "red"), skillIcon("lotus", "jade")],
  "recipes/portrait": [portrait("emoji:tiger-face", "orange"), portrait("demon-face", "violet"), portrait("elder")],
  "recipes/badge": [
    badge("dragon-head", "red"),
    badge("crossed-swords", "blue", { shape: "hexagon", rim: "silver" }),
    badge("lotus-flower", "jade", { shape: "seal" }),
    textBadge("1", "orange", { shape: "flower" }),
    textBadge("8折", "red", { shape: "burst" }),
    textBadge("仙", "violet", { shape: "diamond" }),
    ribbon("独步天下", "red"),
  ],
  "recipes/lettering": [
    lettering("坐骑"),
    lettering("挑战成功", { size: 48, clouds: true }),
    lettering("踏云驹", { size: 24, tone: "violet", upright: true }),
  ],
  "recipes/glyphs": Object.values(glyphs("", { size: 30, tone: "orange", slanted: true, symbols: { w: "万" } })),
  "recipes/card": [
    card("feathered-wing", "violet", { name: "紫霄羽翼" }),
    card("horse-head", "jade", { name: "踏云驹" }),
    card("emoji:dragon", "red"),
    card("winged-sword", "blue"),
  ],
  "recipes/banner": [
    banner("首充豪礼", "open-treasure-chest", "red", { subtitle: "任意充值，即得绝世神兵" }),
    banner("镇妖塔", "emoji:dragon-face", "blue", { height: 110 }),
  ],
  "backdrops/tall": [backdrop("day"), backdrop("night", { dim: 0.3 })],
  "backdrops/wide": OTHER_MOODS.map((mood) => backdrop(mood, { width: 440, height: 260 })),
  "backdrops/places": SAMPLE_PLACES.map((place) => backdrop("night", { width: 270, height: 378, orb: false, place })),
  "effects/aura": aura(),
  "effects/sparkle": sparkle(),
  "effects/ringBurst": ringBurst(),
  "effects/borderSweep": borderSweep(),
  "effects/slash": slash(),
  "effects/flame": flame(),
  "effects/beam": beam(),
  "effects/swirl": swirl(),
};
