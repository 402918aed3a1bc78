import { ownerOf } from "@/advance/shared/growthOwners";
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

/** What a new thing gives. */
export function attrsOfShown(row: UpgradeTemp, grade: number): MaybeAttrs {
  const shown = Math.max(grade, 1);
  return ownerOf(row.masType).shownAttrs?.(row, shown) ?? AttributeUtil.getAttrByTemp(row, shown);
}

/** The pictures of the types that are not skills. */
export const showPictures = new Registry<number, (row: UpgradeTemp) => string>("activation show pictures");

export function addLookPictures(): void {
  showPictures.register(ShowType.Head, ({ sonType }) => IconManager.getgameIcon(App.playerVo.sex, sonType));
  showPictures.register(ShowType.HeadFrame, ({ sonType }) => IconManager.getFrameIcon(sonType));
  showPictures.register(ShowType.ChatFrame, ({ sonType }) => IconManager.getChatFrameIcon(sonType));
  showPictures.register(ShowType.Emoticon, ({ sonType }) => IconManager.getEmotionIcon(sonType));
}
