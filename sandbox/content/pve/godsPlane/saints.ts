/*
 * Renders the map figures of the defence: the saints, built from the rows of `SIGNS`, and Athena
 * herself. Each figure becomes a doll and a weapon, and `mapSheet` takes a callback that draws
 * both for a given pose. The same view has to go to the poses, the body and the weapon, or they
 * would not fit together.
 */
import { Sex } from "@/core/utils/StringConst";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { shades } from "../../art/color";
import { body, dollOf } from "../../world/doll/body";
import { actionsOf, THREE_QUARTERS, VIEWS } from "../../world/doll/poses";
import { heldWeapon } from "../../world/doll/weapon";
import { joinSheets, mapSheet, type Sheets } from "../../world/figureSheets";
import { ATHENA_OUTFIT } from "./goddesses";
import { SIGNS, type Sign, saintModel } from "./signs";

const CANVAS = { side: 124, above: 160, below: 56 };
const HEAD_HEIGHT = 130;
/** Twelve of them share one road. */
const SCALE = 0.78;
const GOLD = 0xf2c14e;

const { ACTION_STAND, ACTION_ATTACK_I } = AvatarConsts;

/** A saint never walks, and turns only to the left and the right. */
function saint({ tone, girl, headdress, cloak, hair, blade }: Sign, sign: number): Sheets {
  const { light, base } = shades(tone);
  // The cloak colours both robe and cape, and the tone's base both sash and eyes; gold is common
  // to all saints.
  const outfit = {
    robe: cloak,
    trim: GOLD,
    sash: base,
    hair,
    eyes: base,
    plates: GOLD,
    cape: cloak,
    headdress: { shape: headdress, color: GOLD, accent: light },
  };
  const doll = dollOf(outfit, girl ? Sex.GIRL : Sex.BOY);
  const weapon = { blade, steel: GOLD, light: base, radiant: true };
  const actions = actionsOf(THREE_QUARTERS);
  // One sheet for standing and one for the attack, both facing `R_B`. An action without poses
  // falls back to an empty list.
  return joinSheets(
    ...[ACTION_STAND, ACTION_ATTACK_I].map((action) =>
      mapSheet({
        model: saintModel(sign),
        part: AvatarConsts.PART_BODY,
        action,
        direction: AvatarConsts.R_B,
        canvas: CANVAS,
        scale: SCALE,
        heady: HEAD_HEIGHT,
        poses: actions[action] ?? [],
        draw: (pose) => [body(doll, THREE_QUARTERS, pose), heldWeapon(weapon, THREE_QUARTERS, pose)],
      }),
    ),
  );
}

/**
 * Signs count from 1, hence the shift from the index; the model names depend on it.
 */
export const saintSheets = (): Sheets => joinSheets(...SIGNS.map((sign, index) => saint(sign, index + 1)));

export const ATHENA_MODEL = "goddess_athena";

/** Athena as she stands before her temple. */
export function athenaSheets(): Sheets {
  const doll = dollOf({ ...ATHENA_OUTFIT, plates: GOLD }, Sex.GIRL);
  // `as const` keeps the blade a literal type instead of a plain string.
  const weapon = { blade: "halberd", steel: GOLD, light: 0xffffff, radiant: true } as const;
  const view = VIEWS[0] ?? THREE_QUARTERS;
  // Athena has a standing sheet only, faces `B_B`, and is given no `scale`, unlike the saints.
  return mapSheet({
    model: ATHENA_MODEL,
    part: AvatarConsts.PART_BODY,
    action: ACTION_STAND,
    direction: AvatarConsts.B_B,
    canvas: CANVAS,
    heady: HEAD_HEIGHT,
    poses: actionsOf(view)[ACTION_STAND] ?? [],
    draw: (pose) => [body(doll, view, pose), heldWeapon(weapon, view, pose)],
  });
}
