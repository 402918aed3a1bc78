import { GConfig } from "@/core/GConfig";
import { FileConst } from "@/core/resources/PATH";
import { resources } from "@/engine";
import { AvatarConsts as Avatar, type Direction, type PartKey } from "../AvatarConsts";
import { sheetKey } from "./format";

const ANY_ATTACK = [Avatar.ACTION_ATTACK_I, Avatar.ACTION_ATTACK];

/** What a model does in place of an action that it has no art for. Failing these, it stands. */
const STAND_INS: Readonly<Record<string, readonly string[]>> = {
  [Avatar.ACTION_ATTACK]: ANY_ATTACK,
  [Avatar.ACTION_ATTACK_I]: ANY_ATTACK,
  [Avatar.ACTION_ATTACK_II]: ANY_ATTACK,
  [Avatar.ACTION_ATTACK_III]: ANY_ATTACK,
  [Avatar.ACTION_ATTACK_IV]: [Avatar.ACTION_ATTACK_II, ...ANY_ATTACK],
  [Avatar.ACTION_JUMP]: [Avatar.ACTION_WALK],
  [Avatar.ACTION_JUMP_II]: [Avatar.ACTION_WALK],
  [Avatar.ACTION_ROTATE]: [Avatar.ACTION_WALK],
  [Avatar.ACTION_HIT]: [Avatar.ACTION_WALK],
};

/** The large art made for screens, or the map's for a model that has none. */
export const figureFolders = (): [string, ...string[]] => [GConfig.PATH_FIGURE, GConfig.PATH_AVATAR];

/**
 * The key of the sheet that comes closest to the one wanted, so that a model needs no more art than one standing sheet.
 * A model with no art at all gets the key wanted, whose load then reports it as missing.
 */
export function findSheet(
  folders: readonly [string, ...string[]],
  model: string,
  part: PartKey,
  action: string,
  direction: Direction,
): string {
  for (const folder of folders) {
    for (const shownAction of [action, ...(STAND_INS[action] ?? []), Avatar.ACTION_STAND]) {
      for (const shownDirection of [direction, Avatar.R_B, Avatar.B_B]) {
        const key = sheetKey(folder, model, part, shownAction, shownDirection);
        if (resources.has(key + FileConst.json)) return key;
      }
    }
  }
  return sheetKey(folders[0], model, part, action, direction);
}
