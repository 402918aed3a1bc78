/*
 * Draws the fairies in two forms from one record of art: a moving figure for the pages and a still
 * card for the lists. Both go through lookOf, which turns the record into the look that the
 * beauties' drawing code expects, with something floating over the hand and a ring of emblems
 * behind. The figure is drawn once per phase of a loop, while the card leaves out the ring and
 * stands her before a ground of its own. The table at the end holds the art by the fairy's number.
 */
import { lighten } from "@sandbox/content/art/color";
import { halo, metal } from "@sandbox/content/art/gradients";
import { emblem } from "@sandbox/content/art/icon";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { card } from "@sandbox/content/art/recipes/card";
import { circle, polar, rect, times } from "@sandbox/content/art/svg";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { BEAUTY_CANVAS, type BeautyLook, beautyAt, beautyCard } from "../../couple/beauties/looks";
import type { Outfit } from "../../world/doll/Outfit";
import { joinSheets, screenSheet, slowly } from "../../world/figureSheets";
import { at, wave } from "../../world/inking";

/** A fairy, what floats over her hand, and what circles behind her. */
export interface FairyArt {
  outfit: Outfit;
  /**
   * Her one colour for effects: the halos, the rings, the circling emblems and the ground of her
   * card all take it, and the emblem over her hand takes a lighter shade.
   */
  light: number;
  holds: string;
  /**
   * Drawn six times around the ring. It shows on the moving figure alone, since the card drops
   * what is behind her.
   */
  circled: string;
}

const RING = 62;
const CIRCLING = 6;
/**
 * Eighths from 0 to 7/8. Phase 1 is left out because it looks the same as phase 0 and would hold
 * the ring still for a moment at the end of the loop.
 */
const PHASES = slowly(times(8, (index) => index / 8));

function lookOf({ outfit, light, holds, circled }: FairyArt): BeautyLook {
  return {
    outfit,
    freeArm: 236,
    // The halo and the emblem are drawn about their own origin inside one shifted group, so they
    // rise and sink together.
    prop: (phase) =>
      at(
        { y: -20 + 2 * wave(phase) },
        circle(0, 0, 30, { fill: halo(light, 0.9) }),
        emblem(holds, 0, 0, 36, lighten(light, 0.2)),
      ),
    // One loop leads each to the place of the next.
    behind: (phase) => [
      circle(0, 0, RING + 22, { fill: halo(light, 0.35) }),
      circle(0, 0, RING, { fill: "none", stroke: light, strokeWidth: 2, opacity: 0.7 }),
      circle(0, 0, RING - 7, { fill: "none", stroke: light, strokeWidth: 1, strokeDasharray: "2 6", opacity: 0.7 }),
      times(CIRCLING, (index) => {
        // In a full loop the ring turns by a sixth, not by a whole round. The emblem with index 0
        // goes from 0 to 60 degrees, where index 1 began, and as the six are alike, the jump back
        // to phase 0 can't be seen. At phase 0.5, index 1 stands at 90 degrees.
        const [x, y] = polar(0, 0, RING, ((index + phase) * 360) / CIRCLING);
        return emblem(circled, x, y, 19, light);
      }),
    ],
  };
}

/** The figure that stands on the pages. */
export const fairyFigure = (model: string, art: FairyArt) =>
  screenSheet({
    model,
    part: AvatarConsts.PART_BODY,
    action: AvatarConsts.ACTION_STAND,
    direction: AvatarConsts.R_B,
    canvas: BEAUTY_CANVAS,
    scale: 1.8,
    poses: PHASES,
    // The phase moves the prop and the ring; the outfit and colours stay the same from pose to
    // pose.
    draw: (phase) => beautyAt(lookOf(art), phase),
  });
/**
 * Takes the finished sheets of several fairies, as fairyFigure returns them, and spreads them into
 * one joined sheet.
 */
export const fairyFigures = (figures: ReturnType<typeof fairyFigure>[]) => joinSheets(...figures);

/**
 * The rim follows these sizes, but the height of the name plate is written out for a card 200
 * high: it runs from y 163 to 188. Across, it is inset by 27 on both sides and so stays in the
 * middle.
 */
const CARD = { width: 150, height: 200 } as const;

/** The rim of a harmony fairy's card, and the plate below her name. */
const harmonyTrim = () => [
  rect(3, 3, CARD.width - 6, CARD.height - 6, { rx: 8, fill: "none", stroke: metal("violet"), strokeWidth: 5 }),
  rect(27, 163, CARD.width - 54, 25, { rx: 12.5, fill: 0x2a1a4a, stroke: metal("violet"), strokeWidth: 1.6 }),
];

/** Her card in the lists: she stands before a moon of her own light, or a harmony fairy before a galaxy. */
export function fairyCard(art: FairyArt, harmony: boolean): Picture {
  // Just the ground is taken from this picture, through its body; the figure is laid over it
  // below.
  const ground = card(harmony ? "galaxy" : "plain-circle", art.light, CARD);
  // The override has to follow the spread, or the ring from lookOf would come back and cover the
  // ground.
  const figure = beautyCard({ ...lookOf(art), behind: undefined });
  // Fits her by height: 76% of 200 is 152, so from her top at y 20 she reaches down to y 172,
  // whatever the size of the figure drawn.
  const scale = (CARD.height * 0.76) / figure.height;
  // Later entries lie on top. Her lower edge at 172 runs below the top of the plate at 163, so the
  // trim has to come last to keep the plate whole. For an ordinary fairy the last entry is false
  // and draws nothing.
  return picture(CARD.width, CARD.height, () => [
    ground.body,
    at({ x: (CARD.width - figure.width * scale) / 2, y: CARD.height * 0.1, scale }, figure.body),
    harmony && harmonyTrim(),
  ]);
}

/**
 * Numbers run from 1 to 4 and from 11 to 16, so look entries up by key and don't count through
 * them; a number in between gives undefined. Whether a fairy counts as a harmony fairy is not
 * noted here: fairyCard is told by its caller.
 */
export const FAIRY_ART: Readonly<Record<number, FairyArt>> = {
  1: {
    outfit: { robe: 0xfff3d8, trim: 0xe0a040, sash: 0xc86a3a, hair: 0x3a2a30, eyes: 0xb97a2a },
    light: 0xffc860,
    holds: "hourglass",
    circled: "sun",
  },
  2: {
    outfit: {
      robe: 0x3a3f6a,
      trim: 0x9fc4ff,
      sash: 0x6a5ad0,
      hair: 0xdfe6ff,
      eyes: 0x7fa8ff,
      headdress: { shape: "fox", color: 0x4a4f80, accent: 0x9fc4ff },
    },
    light: 0x8fb4ff,
    holds: "asian-lantern",
    circled: "floating-ghost",
  },
  3: {
    outfit: {
      robe: 0xbfeee0,
      trim: 0x2f9f8a,
      sash: 0xe8c050,
      hair: 0x1f3a40,
      eyes: 0x2f9f8a,
      headdress: { shape: "antlers", color: 0xf2e2b0, accent: 0x4fc8a8 },
    },
    light: 0x5fe0b8,
    holds: "dragon-orb",
    circled: "dragon-spiral",
  },
  4: {
    outfit: {
      robe: 0xf6d8ec,
      trim: 0xb04a9a,
      sash: 0x5a3a9a,
      hair: 0x3a2048,
      eyes: 0xc04a9a,
      headdress: { shape: "winged", color: 0xffe0f4, accent: 0xe070c0 },
    },
    light: 0xf08ad8,
    holds: "opera-mask",
    circled: "opera-mask",
  },
  11: {
    outfit: {
      robe: 0xf4f6ff,
      trim: 0x5a78c8,
      sash: 0x2f4a9a,
      hair: 0x2a3050,
      eyes: 0x4a78e0,
      cape: 0x3a559f,
      headdress: { shape: "halo", color: 0xffe08a, accent: 0x8fb0ff },
    },
    light: 0xa8c0ff,
    holds: "scales",
    circled: "flat-star",
  },
  12: {
    outfit: {
      robe: 0xffe0c0,
      trim: 0xe0603a,
      sash: 0x8a3ac0,
      hair: 0x5a2030,
      eyes: 0xe0703a,
      cape: 0xc84a5a,
      headdress: { shape: "phoenix", color: 0xff9a4a, accent: 0xffd86a },
    },
    light: 0xff9a5a,
    holds: "orbital-rays",
    circled: "polar-star",
  },
  13: {
    outfit: {
      robe: 0x2f2a5a,
      trim: 0xb48cff,
      sash: 0x4fd0e8,
      hair: 0xe8dcff,
      eyes: 0xa87aff,
      cape: 0x1f1a44,
      headdress: { shape: "moon", color: 0xd8c8ff, accent: 0x6fe0f0 },
    },
    light: 0xb090ff,
    holds: "star-wheel",
    circled: "orbital",
  },
  14: {
    outfit: {
      robe: 0xc8404a,
      trim: 0xffd070,
      sash: 0x3a2a30,
      hair: 0x2a1a20,
      eyes: 0xe8a030,
      plates: 0xe0b050,
      headdress: { shape: "winged", color: 0xffd070, accent: 0xff6a4a },
    },
    light: 0xffb04a,
    holds: "anvil-impact",
    circled: "star-swirl",
  },
  15: {
    outfit: {
      robe: 0xe8eef4,
      trim: 0x3a6a8a,
      sash: 0xd0a040,
      hair: 0x1f2a3a,
      eyes: 0x3a8ab0,
      plates: 0xa8c0d8,
      cape: 0x2f5a7a,
      headdress: { shape: "halo", color: 0xd8f0ff, accent: 0x4aa0d0 },
    },
    light: 0x7fd0f0,
    holds: "rally-the-troops",
    circled: "winged-sword",
  },
  16: {
    outfit: {
      robe: 0xe8d8b8,
      trim: 0x8a6a3a,
      sash: 0x5a8a4a,
      hair: 0x4a3420,
      eyes: 0x6a9a4a,
      cape: 0x7a5a34,
      headdress: { shape: "lotus", color: 0xf0d090, accent: 0x8fc06a },
    },
    light: 0xd8c070,
    holds: "puppet",
    circled: "lotus-flower",
  },
};
