import type { BoxKind } from "./rules";

/** Pure: the content build draws the pictures under these names. */
export const secretPicture = (name: string): string => `secretarea_json.se_${name}_png`;
export const boxPicture = (kind: BoxKind, isOpen: boolean): string =>
  secretPicture(`box${kind}${isOpen ? "_open" : ""}`);

export const BOX_SIZE = { width: 130, height: 120 } as const;
/** The cave wall and its floor repeat after so much. */
export const CAVE = { width: 720, height: 760 } as const;
/** Where feet and boxes stand in it. */
export const PATH_Y = 520;
