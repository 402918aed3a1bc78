/*
 * Draws the art of a card draw: backs, moons and faces for each card quality, the summoning
 * circle, two night landscapes and the flash effects. Backs and faces share one frame, which clips
 * their ground to a rounded outline and lays the border over it. The moon is kept out of the back,
 * so that it can turn while the clouds stand still. The default export gathers the pictures under
 * names that carry the quality, and places them in one sheet, two images and a set of animations.
 */
import { UIConst } from "@/core/ui/UIConst";
import { CARD, CARD_QUALITIES, DrawEffect } from "@/draw/shared/drawArt";
import { frameMetrics, qualityColor } from "@/widgets/theme/tokens";
import { alpha, darken, mix, shades, WHITE, warmed } from "../../art/color";
import { aura } from "../../art/effects/aura";
import { ringBurst } from "../../art/effects/ringBurst";
import { sparkle } from "../../art/effects/sparkle";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { cornerKeys, glints, litGround, luckyCloud, rays } from "../../art/ornaments";
import { atResolution, type Picture, picture } from "../../art/picture";
import { backdrop } from "../../art/recipes/backdrop";
import { textBadge } from "../../art/recipes/badge";
import { cardGround } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { circle, clipped, type Markup, polar, polygon, rect, times } from "../../art/svg";
import { text } from "../../art/text";
import { TRIGRAMS } from "../../art/trigrams";
import { defineContent } from "../../build/defineContent";
import { effectSheets } from "../../widgets/effects/effectSheets";

const { width, height } = CARD;
/**
 * The centre of a card. The functions for the summoning and the landscapes work on canvases of
 * other sizes and don't use this pair.
 */
const [middle, heart] = [width / 2, height / 2];
/**
 * Inset of the border on each side. The widest stroke is 5, so it reaches 2.5 outside its outline
 * and stays just within the picture; a smaller inset would cut it off at the edge.
 */
const RIM = 3;

/**
 * Backs, moons and faces take their tone from here, so the cards of one quality match.
 */
const toneOf = (quality: number): number => warmed(qualityColor(quality), 0.18);

/**
 * The ground is painted first and clipped, then the border goes over it in two strokes on the same
 * outline: a dark one of 5 and a gold one of 2.6. The gold leaves 1.2 of the dark one showing on
 * either side, and together they hide the clipped edge.
 */
function framed(tone: number, ...ground: Markup[]): Picture {
  const outline = [RIM, RIM, width - 2 * RIM, height - 2 * RIM] as const;
  return picture(width, height, () => [
    clipped(rect(...outline, { rx: 10 }), ...ground),
    rect(...outline, { rx: 10, fill: "none", stroke: darken(shades(tone).dark, 0.6), strokeWidth: 5 }),
    rect(...outline, { rx: 10, fill: "none", stroke: metal("gold"), strokeWidth: 2.6 }),
  ]);
}

/** Clouds round a moon, in which the emblem turns. */
function back(quality: number, lit: boolean): Picture {
  const tone = toneOf(quality);
  const { light, base, dark } = shades(tone);
  // The clouds stand in two pairs, each the other's counterpart through the centre: one at (30,
  // 27) with span 52 answers one at (width - 30, height - 27) with span -52. Move both of a pair
  // together.
  const cloud = (x: number, y: number, span: number) =>
    luckyCloud(x, y, span, alpha(mix(base, dark, 0.35), 0.85), alpha(light, 0.7));
  // Later shapes cover earlier ones, so the dark disc must follow its halo, and the clouds the
  // rays. An unlit back passes false in place of rays and glints, and its halo has half the
  // strength.
  return framed(
    tone,
    rect(0, 0, width, height, { fill: lit ? litGround(tone) : vertical(darken(dark, 0.3), darken(dark, 0.65)) }),
    lit && rays(middle, heart, height * 0.7, base, 16),
    circle(middle, heart, 39, { fill: halo(base, lit ? 1 : 0.5) }),
    circle(middle, heart, 33, { fill: darken(dark, 0.35), stroke: metal("gold"), strokeWidth: 2 }),
    [cloud(30, 27, 52), cloud(width - 30, height - 27, -52), cloud(width - 26, 34, -36), cloud(26, height - 34, 36)],
    lit && glints(width, height, 9, light, quality),
    cornerKeys(width, height, 8, alpha(shades("gold").light, 0.8)),
  );
}

/** Turns, so it has a picture of its own. */
const moon = (quality: number): Picture =>
  picture(60, 60, () => [
    circle(30, 30, 30, { fill: halo(toneOf(quality)) }),
    emblem("yin-yang", 30, 30, 48, toneOf(quality)),
  ]);

/**
 * Only the ground and the corners; the card leaves its middle free of any emblem.
 */
const face = (quality: number): Picture =>
  framed(
    toneOf(quality),
    cardGround(width, height, toneOf(quality), quality),
    cornerKeys(width, height, 8, alpha(shades("gold").base, 0.85)),
  );

/** Rings and marks of a summoning, in light alone. */
function summoning(): Picture {
  const side = 440;
  // Centre of the square canvas, which hides the card's own heart inside this function.
  const heart = side / 2;
  const gold = shades("gold").light;
  // Without a dash pattern the ring is a solid line; "2 10" breaks it into short ticks with wide
  // gaps.
  const ring = (r: number, strokeWidth: number, strokeDasharray?: string) =>
    circle(heart, heart, r, { fill: "none", stroke: alpha(gold, 0.85), strokeWidth, strokeDasharray });
  // The two squares have their corners at radius 138, on one of the rings, and are turned 45
  // degrees from each other, which makes a star of eight points.
  return picture(side, side, () => [
    circle(heart, heart, heart, { fill: halo(0xb07aff, 0.55) }),
    [ring(206, 2.5), ring(198, 1), ring(138, 2), ring(132, 5, "2 10"), ring(84, 1.5)],
    [0, 45].map((turn) =>
      polygon(
        times(4, (index) => polar(heart, heart, 138, turn + index * 90)),
        { fill: "none", stroke: alpha(gold, 0.7), strokeWidth: 1.6 },
      ),
    ),
    TRIGRAMS.map(([name], index) => {
      // Radius 168 is the middle of the band between the rings at 138 and 198. Steps of 45 degrees
      // bring the eight signs once round, the last at 315.
      const [x, y] = polar(heart, heart, 168, index * 45);
      return text(name, x, y, {
        size: 26,
        font: "heavySerif",
        fill: alpha(gold, 0.95),
      });
    }),
    emblem("yin-yang", heart, heart, 120, "gold"),
  ]);
}

/**
 * Room left for the page under the header and the row of tabs. The picture behind the results
 * takes the whole frame height instead.
 */
const HEIGHT = frameMetrics.height - frameMetrics.headerHeight - frameMetrics.tabRowHeight;

/** The summoning over a landscape at night, for the page; the results lie before a darker one. */
function altar(height: number, y: number, dim: number): Picture {
  // The height here is the parameter, not that of a card. The seed is the same for both
  // landscapes, so they differ by height, dimming and the place of the light.
  const night = backdrop("mystic", { height, pagoda: false, orb: false, seed: "draw", dim });
  return atResolution(
    picture(night.width, height, () => [
      night.body,
      circle(night.width / 2, y, 300, { fill: halo(0x9a62f0, 0.5) }),
      rays(night.width / 2, y, 420, 0xc9a6ff, 22),
      glints(night.width, height * 0.8, 26, 0xf0d9ff, "altar"),
    ]),
    1,
  );
}

/**
 * Builds one frame for each card quality: the name "face" and quality 5 give lskgm_face_5. The
 * prefix and the order of the parts are the frame's key, so a change here renames whole families
 * of frames.
 */
const byQuality = (name: string, draw: (quality: number) => Picture) =>
  Object.fromEntries(CARD_QUALITIES.map((quality) => [`lskgm_${name}_${quality}`, draw(quality)]));

/**
 * The families by quality are spread into the frames first, and a later key of the same name would
 * replace one of them without notice.
 */
export default defineContent({
  sheets: {
    lotteryskgm: {
      group: [UIConst.LOTTERY_SKGM, UIConst.LOTTERY],
      resolution: 1.5,
      frames: {
        ...byQuality("qua_b", (quality) => back(quality, true)),
        ...byQuality("qua_p", (quality) => back(quality, false)),
        ...byQuality("qua_m", moon),
        ...byQuality("face", face),
        lskgm_1: lettering("鸿运", { size: 20, tone: "cyan" }),
        lskgm_2: lettering("天选", { size: 22, tone: "gold" }),
        lskgm_new: lettering("新", { size: 20, tone: "red" }),
        lskgm_circle: summoning(),
        lskgm_title: lettering("喜得奇珍", { size: 46, clouds: true }),
        lskgm_rank: goodsIcon("ding"),
        lskgm_odds: goodsIcon("scroll-unfurled"),
        lskgm_source: goodsIcon("bundle"),
        lskgm_shop: goodsIcon("shop"),
        lskgm_privilege: goodsIcon("command-token"),
        lskgm_mystical: goodsIcon("swap-bag"),
        lskgm_theme: goodsIcon("asian-lantern"),
        lskgm_saving: textBadge("惠", "red", { shape: "burst", size: 40 }),
        /** White, to be tinted. */
        lskgm_light: picture(240, 240, () => [
          rays(120, 120, 118, WHITE, 18),
          circle(120, 120, 90, { fill: halo(WHITE, 0.7) }),
        ]),
      },
    },
  },
  images: { "scenery_draw.jpg": altar(HEIGHT, 270, 0.45), "draw_result.jpg": altar(frameMetrics.height, 445, 0.75) },
  animations: effectSheets({
    [DrawEffect.LOTTERY_KAIJIANG]: { ftime: 60, layers: [ringBurst("gold", { size: 300, frames: 10 })] },
    [DrawEffect.LOTTERY_KAIJIANG2]: { ftime: 50, layers: [ringBurst("cyan", { size: 190, frames: 7 })] },
    [DrawEffect.LOTTERY_UP_EFFECT]: { ftime: 50, layers: [ringBurst("violet", { size: 220, frames: 8 })] },
    [DrawEffect.CHOUJIANG_GUANG]: aura("gold", { size: 290 }),
    [DrawEffect.CHOUJIANG_SHANGUANG]: sparkle("gold", { size: 140 }),
  }),
});
