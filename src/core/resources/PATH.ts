import { PathConst } from "./PathConst";

const FOLDERS = {
  res: "",
  map: PathConst.PATH_MAP,
  effect: PathConst.PATH_EFFECT,
  icon: PathConst.PATH_ICON,
  bones: PathConst.PATH_BONES,
  sound: "sound/",
  mapeffect: "mapeffect/",
  skill_name: "skill_name/",
  boss_head: "icons/boss_head/",
  ShanHaiLu: "icons/shanhai/",
};

/**
 * The game's resource folders. They are relative to the resource root until start-up prefixes them, so the content
 * build can name its files with the very functions that the client finds them by.
 */
export const PATH: Record<keyof typeof FOLDERS, string> = { ...FOLDERS };

export const FileConst = { json: ".json", png: ".png", jpg: ".jpg" } as const;

export function setPathRoot(root: string): void {
  Object.assign(PATH, Object.fromEntries(Object.entries(FOLDERS).map(([key, folder]) => [key, root + folder])));
}
