import { AvatarConsts, type PartKey } from "@/world/avatar/AvatarConsts";
import type { Tone } from "../../art/color";
import type { Picture } from "../../art/picture";
import { roundPortrait } from "../doll/pictures";
import { joinSheets, mapSheet, onCanvas, type Sheets, screenSheet } from "../figureSheets";
import { at } from "../inking";
import { AT_REST, type Creature, LEAPING, MOTIONS, type Motion, moving } from "./motion";

/** Room for a lunge and a fall, and over the head for a leap. */
const ROOM = { side: 126, overHead: 36, below: 36 };
/** A leap for joy goes as high as that, and stretches the creature from its feet to the tips of its ears. */
const ROOM_FOR_JOY = 56;
/** The health bar hangs below the point that a sheet gives as the top of the head. */
const ROOM_FOR_BAR = 20;
/** How high a creature stands on a screen. */
const SCREEN_HEIGHT = 240;

function planOf(model: string, creature: Creature, scale: number) {
  return {
    model,
    part: AvatarConsts.PART_BODY,
    direction: AvatarConsts.R_B,
    canvas: { side: ROOM.side, above: creature.height + ROOM.overHead, below: ROOM.below },
    heady: creature.height + ROOM_FOR_BAR / scale,
    draw: (motion: Motion) => moving(creature, motion),
  };
}

/** A creature's sheets for the map. It is drawn from one side only, and mirrored to face left. */
export function creatureMapSheets(model: string, creature: Creature, scale: number, motions = MOTIONS): Sheets {
  const plan = planOf(model, creature, scale);
  return joinSheets(...Object.entries(motions).map(([action, poses]) => mapSheet({ ...plan, action, poses, scale })));
}

/** The large sheet for screens, of the body or of something that moves with it. */
export function creatureScreenSheet(
  model: string,
  creature: Creature,
  scale = 1,
  part: PartKey = AvatarConsts.PART_BODY,
): Sheets {
  const action = AvatarConsts.ACTION_STAND;
  const shown = { action, poses: MOTIONS[action] ?? [], scale: SCREEN_HEIGHT / creature.height };
  return screenSheet({ ...planOf(model, creature, scale), ...shown, part });
}

/** For a creature that a screen lets lunge (`FigureActionView`). */
export function lungingScreenSheets(model: string, creature: Creature): Sheets {
  const { ACTION_STAND, ACTION_ATTACK } = AvatarConsts;
  const plan = { ...planOf(model, creature, 1), scale: SCREEN_HEIGHT / creature.height };
  return joinSheets(
    screenSheet({ ...plan, action: ACTION_STAND, poses: MOTIONS[ACTION_STAND] ?? [], otherAction: ACTION_ATTACK }),
    screenSheet({ ...plan, action: ACTION_ATTACK, poses: MOTIONS[ACTION_ATTACK] ?? [] }),
  );
}

/** The sheets for screens of a creature that leaps for joy when it is presented. */
export function joyfulScreenSheets(model: string, creature: Creature): Sheets {
  const shown = { ...planOf(model, creature, 1), scale: SCREEN_HEIGHT / creature.height };
  const [stand, leap] = [AvatarConsts.ACTION_STAND, AvatarConsts.ACTION_SHOW];
  const canvas = { ...shown.canvas, above: creature.height + ROOM_FOR_JOY };
  return joinSheets(
    screenSheet({ ...shown, action: stand, poses: MOTIONS[stand] ?? [], otherAction: leap }),
    screenSheet({ ...shown, canvas, action: leap, poses: LEAPING }),
  );
}

/** Those for the map, and the one for screens. */
export function creatureSheets(model: string, creature: Creature, scale = 1): Sheets {
  return { ...creatureMapSheets(model, creature, scale), ...creatureScreenSheet(model, creature, scale) };
}

/** The whole creature at rest, in a square. `shift` centres one that trails much behind it. */
export function creatureStill({ height, draw }: Creature, shift = 0): Picture {
  const half = Math.max(height / 2 + 6, 46 + 1.3 * shift);
  return onCanvas({ side: half, above: half, below: half }, 1, () => at({ x: shift, y: height / 2 }, draw(AT_REST)));
}

/** Its face, for a round frame that cuts off the rest of it. */
export function creatureFace({ face: [x, y], draw }: Creature, reach = 36): Picture {
  return onCanvas({ side: reach, above: reach, below: reach }, 1, () => at({ x: -x, y: -y }, draw(AT_REST)));
}

export function creaturePortrait({ face: [x, y], portraitScale = 1.3, draw }: Creature, tone: Tone = "red"): Picture {
  return roundPortrait(tone, at({ y: 2, scale: portraitScale }, at({ x: -x, y: -y }, draw(AT_REST))));
}
