// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";
import { addEffectNames } from "@/widgets/effects/EffectData";

/** The ring round the button to the pages of the last fairy; the others have the usual one. */
export const { FF_REBIRTH } = addEffectNames({ FF_REBIRTH: "ff_rebirth" });

export const fairyModel = (fairy: number): string => `fairy_${fairy}`;
export const getFindFairyCard = iconPath("findfairy/card");
export const getFairyName = iconPath("findfairy/name");
export const getGhostCard = iconPath("findfairy/ghost");
export const getFFTianJiangRoleIcon = iconPath("findfairy/general");

export const fairyPicture = (name: string): string => `findfairy_json.ff_${name}_png`;

/** The ribbon over a fairy who is sought: the rarest have one of their own. */
export const fairyTag = (isRare: boolean): string => fairyPicture(isRare ? "tag_2" : "tag_1");

/** The round button that leads to the pages of a fairy. */
const PRIVILEGE_BUTTONS: Readonly<Record<number, string>> = {
  1: fairyPicture("btn_4"),
  2: fairyPicture("btn_3"),
  3: fairyPicture("btn_5"),
  4: fairyPicture("btn_6"),
  11: fairyPicture("btn_7"),
  12: fairyPicture("btn_8"),
  13: fairyPicture("btn_9"),
  14: fairyPicture("btn_10"),
  15: fairyPicture("btn_11"),
  16: fairyPicture("btn_12"),
};
export const privilegeButton = (fairy: number): string => PRIVILEGE_BUTTONS[fairy] ?? "";
