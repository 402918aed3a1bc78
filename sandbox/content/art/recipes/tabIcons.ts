import type { Tone } from "../color";
import type { Subject } from "../icon";
import type { Picture } from "../picture";
import { skillIcon } from "./skillIcon";

/** The files of a tab's icon. While another tab is selected it has lost its colour. */
export const tabIcons = <Key>(
  iconOf: (key: Key, selected?: boolean) => string,
  key: Key,
  subject: Subject,
  tone: Tone,
): [path: string, picture: Picture][] => [
  [iconOf(key), skillIcon(subject, tone)],
  [iconOf(key, false), skillIcon(subject, "ink")],
];
