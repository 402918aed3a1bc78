import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { soulIcons } from "../soulArt";
import { type Portrait, SoulPortraitItem } from "./SoulPortraitItem";

const FIRST_QUALITY = 3;

export const SoulListType = { Rings: 0, Force: 1 } as const;

export interface SoulEntry {
  index: number;
  isActivate: boolean;
  type: (typeof SoulListType)[keyof typeof SoulListType];
}

export const soulName = (index: number) => ({
  text: Language.getString(`soul_name_${index + 1}`),
  quality: FIRST_QUALITY + index,
});

/** A soul in the list of the ring page or of the skill page, which renews its entries at every change. */
export class SoulItem extends SoulPortraitItem<SoulEntry> {
  protected override describe({ index, isActivate, type }: SoulEntry): Portrait {
    const { text: name, quality } = soulName(index);
    const check =
      type === SoulListType.Rings ? RedPointUtils.checkSoulRpByIndex : RedPointUtils.checkSoulForceRPByIndex;
    return { face: soulIcons.getSoulBg(index + 1), name, quality, locked: !isActivate, dot: check(index) };
  }
}
