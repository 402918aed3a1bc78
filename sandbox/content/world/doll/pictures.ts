import { Sex } from "@/core/utils/StringConst";
import { colors } from "@/widgets/theme/tokens";
import { shades, type Tone } from "../../art/color";
import { silhouette } from "../../art/filters";
import { radial } from "../../art/gradients";
import { type Picture, picture } from "../../art/picture";
import { circle, clipped, type Markup } from "../../art/svg";
import { onCanvas } from "../figureSheets";
import { at, type Placement } from "../inking";
import { body, dollOf } from "./body";
import type { Outfit } from "./Outfit";
import { AT_EASE, swordHand, THREE_QUARTERS } from "./poses";
import { OUTFITS, WEAPONS } from "./wardrobe";
import { heldWeapon, type Weapon } from "./weapon";
import { type Wings, wingPair } from "./wings";

const STANDING_CANVAS = { side: 80, above: 136, below: 4 };
const PORTRAIT_SIZE = 96;
const HEAD_AND_SHOULDERS: Placement = { y: 86, scale: 1.02 };
/** From further off, so that all of a headdress shows. */
const WITH_HEADGEAR: Placement = { y: 78, scale: 0.82 };

export interface StandingOptions {
  height?: number;
  outfit?: Outfit;
  weapon?: Weapon;
  wings?: Wings;
}

/** The doll at ease with its sword, as a still picture. The feet are at the bottom, midway across. */
export function standingDoll(sex: number, options: StandingOptions = {}): Picture {
  const { height = 420, outfit = OUTFITS[101], weapon = WEAPONS[201], wings } = options;
  const layers = [
    wings && wingPair(wings, THREE_QUARTERS, 0),
    body(dollOf(outfit, sex), THREE_QUARTERS, AT_EASE),
    heldWeapon(weapon, THREE_QUARTERS, AT_EASE),
  ];
  return onCanvas(STANDING_CANVAS, height / (STANDING_CANVAS.above + STANDING_CANVAS.below), layers);
}

/** The doll by itself, for the card of what it wears. `held` is drawn round its hand. */
export function dollCard(sex: number, outfit: Outfit, held?: Markup): Picture {
  const [x, y] = swordHand(THREE_QUARTERS, AT_EASE);
  return onCanvas({ side: 64, above: 150, below: 4 }, 1, [
    held && at({ x, y }, held),
    body(dollOf(outfit, sex), THREE_QUARTERS, AT_EASE),
  ]);
}

/** A round portrait of whatever is drawn around the origin. */
export function roundPortrait(tone: Tone, subject: Markup): Picture {
  const { light, base, dark } = shades(tone);
  const radius = PORTRAIT_SIZE / 2;
  const disc = circle(0, 0, radius, { fill: radial(light, base, dark) });
  return picture(PORTRAIT_SIZE, PORTRAIT_SIZE, () => at({ x: radius, y: radius }, clipped(disc, disc, subject)));
}

export function dollPortrait(sex: number, outfit: Outfit = OUTFITS[101]): Picture {
  const doll = dollOf(outfit, sex);
  const { trim, headdress, coiffure } = doll.outfit;
  const framing = headdress || coiffure ? WITH_HEADGEAR : HEAD_AND_SHOULDERS;
  return roundPortrait(trim, at(framing, body(doll, THREE_QUARTERS, AT_EASE)));
}

/** The shade of somebody yet to come. */
export function shadePortrait(): Picture {
  const somebody = body(dollOf(OUTFITS[101], Sex.BOY), THREE_QUARTERS, AT_EASE);
  return roundPortrait(colors.panelTop, at({ y: 62, scale: 0.74 }, silhouette(colors.textMuted, somebody)));
}
