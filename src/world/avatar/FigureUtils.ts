import { StaticData } from "@/core/config/StaticData";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { AvatarConsts, type PartKey } from "./AvatarConsts";
import type { Model } from "./sheets/format";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The clothes and the weapon of a player who has chosen none. */
    AVATAR_DEFAULT: string;
    WEAPON_DEFAULT: string;
    /** The body that stands where nobody does. */
    AVATAR_NONE: string;
  }
}

/** What a player's record says of their looks. */
export interface Look {
  sex?: number;
  /** The clothes; followed by the sex, this is the body's model. */
  b?: Model;
  w?: Model;
  wing?: Model;
  m?: Model;
  /** The accessory. */
  sf?: Model;
  mask?: Model;
}

/** The bits that leave parts off in `updateAvatar`. */
export const HidePart = { Body: 1, Weapon: 2, Mount: 4, Wing: 8, Accessory: 16, Headwear: 32 } as const;

const { PART_BODY, PART_WEAPON, PART_MOUNT, PART_WING, PART_HEADWEAR, PART_ACCESSORY } = AvatarConsts;

/** In the order of `AVATAR_LIST`. */
const PARTS_OF_GOODS = [
  PART_WEAPON,
  PART_BODY,
  PART_WING,
  PART_WEAPON,
  PART_MOUNT,
  PART_BODY,
  PART_BODY,
  PART_BODY,
  PART_BODY,
];

const WORN_PARTS: readonly PartKey[] = [PART_ACCESSORY, PART_HEADWEAR, PART_BODY, PART_WEAPON, PART_WING, PART_MOUNT];

export const FigureUtils = {
  /** Dresses a figure or a map avatar as a player. */
  updateAvatar(
    look: Look | null | undefined,
    view?: { updatePart(model: Model, part: PartKey): void },
    hide = 0,
  ): void {
    const { sex, b, w, wing, m, sf, mask } = look ?? {};
    const dress = (part: PartKey, bit: number, model: Model) => view?.updatePart(hide & bit ? "" : model || "", part);
    dress(PART_ACCESSORY, HidePart.Accessory, sf);
    dress(PART_HEADWEAR, HidePart.Headwear, mask);
    dress(PART_BODY, HidePart.Body, `${b || StaticData.AVATAR_DEFAULT}${sex || StaticData.SEX_BOY}`);
    dress(PART_WEAPON, HidePart.Weapon, w || StaticData.WEAPON_DEFAULT);
    dress(PART_WING, HidePart.Wing, wing);
    dress(PART_MOUNT, HidePart.Mount, m);
  },

  /** Leaves a shade in an empty place. */
  showNobody(view: { updatePart(model: Model, part: PartKey): void }): void {
    FigureUtils.showOnly(PART_BODY, `${StaticData.AVATAR_NONE}${StaticData.SEX_BOY}`, view);
  },

  /** Leaves one part alone on a figure that may have been dressed as a player. */
  showOnly(part: PartKey, model: Model, view: { updatePart(model: Model, part: PartKey): void }): void {
    for (const worn of WORN_PARTS) if (worn !== part) view.updatePart("", worn);
    view.updatePart(model, part);
  },

  /** The part that a goods item's model text ("sub-type,model,…") dresses, if any. */
  getAvatarPart(modelText = ""): PartKey | "" {
    return PARTS_OF_GOODS[GoodsSonTypeArray.AVATAR_LIST.indexOf(Number.parseInt(modelText, 10))] ?? "";
  },
};
