import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { Registry } from "@/core/features/Registry";
import { IconManager } from "@/core/resources/IconManager";

/** What is shown: the master type of its upgrade row. Any other type is a skill for the skill bar. */
export const ShowType = {
  ImmortalArt: 13,
  Head: 62,
  HeadFrame: 63,
  ChatFrame: 81,
  Emoticon: 144,
  SecondCollection: 277,
  SecondCollectionRare: 284,
  Transform: 309,
} as const;

const LOOKS: readonly number[] = [ShowType.Head, ShowType.HeadFrame, ShowType.ChatFrame, ShowType.Emoticon];

/** What a new thing gives. A look has a row for each grade, with a record of its own; others count theirs by grade. */
export function attrsOfShown(row: UpgradeTemp, type: number, grade: number): MaybeAttrs {
  return AttributeUtil.getAttrByTemp(row, LOOKS.includes(type) ? 0 : Math.max(grade, 1));
}

/** The pictures of the types that are not skills. */
export const showPictures = new Registry<number, (row: UpgradeTemp) => string>("activation show pictures");

export function addLookPictures(): void {
  showPictures.register(ShowType.Head, ({ sonType }) => IconManager.getgameIcon(App.playerVo.sex, sonType));
  showPictures.register(ShowType.HeadFrame, ({ sonType }) => IconManager.getFrameIcon(sonType));
  showPictures.register(ShowType.ChatFrame, ({ sonType }) => IconManager.getChatFrameIcon(sonType));
  showPictures.register(ShowType.Emoticon, ({ sonType }) => IconManager.getEmotionIcon(sonType));
}
