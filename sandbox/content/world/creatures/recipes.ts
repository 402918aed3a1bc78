import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { Picture } from "../../art/picture";
import { roundPortrait } from "../doll/pictures";
import { joinSheets, mapSheet, type Sheets, screenSheet } from "../figureSheets";
import { at } from "../inking";
import { AT_REST, type Creature, MOTIONS, type Motion, moving } from "./motion";

const CANVAS = { side: 126, above: 125, below: 30 };
/** The health bar hangs below the point that a sheet gives as the top of the head. */
const ROOM_FOR_BAR = 20;
/** How high a creature stands on a screen. */
const SCREEN_HEIGHT = 240;

/** A creature's sheets. It is drawn from one side only, and mirrored to face left. */
export function creatureSheets(model: string, creature: Creature, scale = 1): Sheets {
  const plan = {
    model,
    part: AvatarConsts.PART_BODY,
    direction: AvatarConsts.R_B,
    canvas: CANVAS,
    heady: creature.height + ROOM_FOR_BAR / scale,
    draw: (motion: Motion) => moving(creature, motion),
  };
  const sheets = Object.entries(MOTIONS).flatMap(([action, poses]) => [
    mapSheet({ ...plan, action, poses, scale }),
    action === AvatarConsts.ACTION_STAND
      ? screenSheet({ ...plan, action, poses, scale: SCREEN_HEIGHT / creature.height })
      : {},
  ]);
  return joinSheets(...sheets);
}

export function creaturePortrait({ face: [x, y], draw }: Creature): Picture {
  return roundPortrait("red", at({ y: 2, scale: 1.3 }, at({ x: -x, y: -y }, draw(AT_REST))));
}
