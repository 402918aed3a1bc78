/** One call gives all the sheets of a model, for the map and for screens: spread it into `animations`. */
import { Sex } from "@/core/utils/StringConst";
import { AvatarConsts, type PartKey } from "@/world/avatar/AvatarConsts";
import { glow, silhouette } from "../../art/filters";
import { type Markup, times } from "../../art/svg";
import { type Canvas, joinSheets, mapSheet, type SheetPlan, type Sheets, screenSheet, slowly } from "../figureSheets";
import { at, wave } from "../inking";
import { body, dollOf } from "./body";
import { type Mask, wornMask } from "./mask";
import { type Mount, mountAt, seatOf } from "./mount";
import type { Outfit } from "./Outfit";
import { actionsOf, type Pose, STANDING, THREE_QUARTERS, VIEWS, type View } from "./poses";
import { armament, heldWeapon, type Weapon } from "./weapon";
import { type Wings, wingPair } from "./wings";

const { PART_BODY, PART_HEADWEAR, PART_WEAPON, PART_WING, PART_MOUNT, ACTION_STAND, ACTION_SHOW, R_B } = AvatarConsts;

const HEAD_HEIGHT = 130;
/**
 * Weapons get more room on all sides than the body, since a swung blade reaches well past it.
 */
const BODY_CANVAS: Canvas = { side: 92, above: 150, below: 28 };
const WEAPON_CANVAS: Canvas = { side: 124, above: 160, below: 56 };
const WING_CANVAS: Canvas = { side: 108, above: 140, below: 12 };
/** With room for the crest of a bird and the antlers of a dragon. */
const MOUNT_CANVAS: Canvas = { side: 96, above: 80, below: 6 };

/**
 * Stops at 0.875, because a phase of 1 would show the start of the cycle a second time.
 */
const PHASES = times(8, (index) => index / 8);
/**
 * Defaults for the sheets below, to be spread before the keys that replace them. Its poses are
 * plain phases, so a plan that draws from a Pose has to put its own poses in their place.
 */
const IDLE = { action: ACTION_STAND, direction: R_B, poses: slowly(PHASES) };

type Draw = (view: View, pose: Pose) => Markup;
type Presentation = Pick<SheetPlan<Pose>, "effect">;

/** For one who shows on screens only. */
export function posedScreenSheet(
  model: string,
  part: PartKey,
  canvas: Canvas,
  draw: Draw,
  presentation?: Presentation,
): Sheets {
  // On screens the weapon is behind the body, so it is held further out.
  const presenting = (pose: Pose) => draw(THREE_QUARTERS, { ...pose, arm: pose.arm - 20 });
  // STANDING has to follow the spread of IDLE; otherwise draw would be handed numbers instead of
  // poses.
  const shown = { model, part, canvas, heady: HEAD_HEIGHT, ...IDLE, poses: STANDING, draw: presenting };
  return screenSheet({ ...shown, ...presentation });
}

/**
 * Makes a map sheet for every action in each of the five views, then adds the screen sheet. The
 * presentation goes to the screen sheet alone, so an effect given here does not show on the map.
 */
export function posedSheets(
  model: string,
  part: PartKey,
  canvas: Canvas,
  draw: Draw,
  presentation?: Presentation,
): Sheets {
  const layer = { model, part, canvas, heady: HEAD_HEIGHT };
  // The actions are worked out anew for each view, because running depends on its turn and the
  // blows on its aim as well.
  const onMap = VIEWS.flatMap((view) =>
    Object.entries(actionsOf(view)).map(([action, poses]) =>
      mapSheet({ ...layer, action, direction: view.direction, poses, draw: (pose) => draw(view, pose) }),
    ),
  );
  return joinSheets(...onMap, posedScreenSheet(model, part, canvas, draw, presentation));
}

/** Clothes for both sexes: the models are the id followed by the sex. */
export function clothes(id: string, outfit: Outfit): Sheets {
  // The sex is part of both the model name and the drawing, so one outfit yields two separate sets
  // of sheets.
  const bodies = [Sex.BOY, Sex.GIRL].map((sex) =>
    posedSheets(`${id}${sex}`, PART_BODY, BODY_CANVAS, (view, pose) => body(dollOf(outfit, sex), view, pose)),
  );
  return joinSheets(...bodies);
}

/** The shade of somebody in those clothes, for the empty places of screens. */
export function shade(id: string, outfit: Outfit): Sheets {
  // Only screen sheets are made here, so these models have nothing to show on the map.
  const shades = [Sex.BOY, Sex.GIRL].map((sex) =>
    screenSheet({
      ...IDLE,
      model: `${id}${sex}`,
      part: PART_BODY,
      canvas: BODY_CANVAS,
      heady: HEAD_HEIGHT,
      poses: STANDING,
      // Works from the inside out: the body is flattened to one colour, the glow is put round that
      // shape, and the opacity then fades both together.
      draw: (pose) =>
        at({ opacity: 0.8 }, glow(0x9fc4ff, 5, silhouette(0x35457f, body(dollOf(outfit, sex), THREE_QUARTERS, pose)))),
    }),
  );
  return joinSheets(...shades);
}

const floatingAt = (design: Weapon, phase: number) =>
  at({ x: -12, y: -34 + 2 * wave(phase), turn: 18, scale: 1.4 }, armament(design));

/** A weapon that hovers by itself on a screen. */
function floatingWeapon(model: string, design: Weapon): Sheets {
  const draw = (phase: number) => floatingAt(design, phase);
  // ACTION_SHOW replaces the standing action from IDLE, which keeps this sheet apart from the
  // standing one that posedSheets makes for the same model. The phases of IDLE stay, as draw takes
  // a number here.
  return screenSheet({
    ...IDLE,
    model,
    part: PART_WEAPON,
    canvas: WEAPON_CANVAS,
    action: ACTION_SHOW,
    loops: true,
    draw,
  });
}

export function weapon(model: string, design: Weapon): Sheets {
  return joinSheets(
    posedSheets(model, PART_WEAPON, WEAPON_CANVAS, (view, pose) => heldWeapon(design, view, pose)),
    floatingWeapon(model, design),
  );
}

/**
 * Wings have the standing action only, with one map sheet per view, and they beat by phase instead
 * of following the body's pose.
 */
export function wings(model: string, design: Wings): Sheets {
  const seenFrom = (view: View) => ({
    ...IDLE,
    model,
    part: PART_WING,
    canvas: WING_CANVAS,
    direction: view.direction,
    draw: (phase: number) => wingPair(design, view, phase),
  });
  return joinSheets(...VIEWS.map((view) => mapSheet(seenFrom(view))), screenSheet(seenFrom(THREE_QUARTERS)));
}

export function mask(model: string, design: Mask): Sheets {
  return posedSheets(model, PART_HEADWEAR, BODY_CANVAS, (view, pose) => wornMask(design, view, pose));
}

export function mount(model: string, design: Mount): Sheets {
  const draw = (phase: number) => mountAt(design, phase);
  // The unslowed PHASES replace those of IDLE, while its single direction stays, so a mount has
  // one map sheet, heading right. The seat travels with the plan to both sheets.
  const plan = { ...IDLE, model, part: PART_MOUNT, canvas: MOUNT_CANVAS, poses: PHASES, seat: seatOf(design), draw };
  return joinSheets(mapSheet(plan), screenSheet(plan));
}
