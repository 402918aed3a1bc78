import { iconPath } from "@/core/resources/iconPath";

export const phantomIcons = {
  getPhdCardIcon: iconPath("card/phantom"),
  getPhdStarNameIcon: iconPath("name/phantom"),
  /** A qi part, by its place in the suit. */
  getPartIcon: iconPath("phantom/part"),
  /** What the button that sends a card into the fight shows. */
  getFightIcon: iconPath("phantom/fight"),
  /** The emblem of a talent skill. */
  getSkillIcon: iconPath("phantom/skill"),
  /** The portrait of what an unveiling sets free. */
  getDemon: iconPath("phantom/demon"),
  /** The same for a row of a list. */
  getSmallDemon: iconPath("phantom/small"),
};

/** A picture of the phantom god's sheet. */
export const phantomArt = (name: string): string => `phantomgod_json.phd_${name}_png`;

/** The picture font in which the cards' attributes are written. */
export const PHANTOM_ATTR_FONT = 96;

/** The sheet effect that plays round a qi part of a tier. */
export const partEffect = (tier: number): string => `phd_part_${tier}`;

/** The key of the pictures that announce the transformation in a fight. */
export const TRANSFORMATION_TITLE = "phd_transformation";

/** The sheet effects of an unveiling: the breaking of the seal, and the light round what is free. */
export const UnveilEffect = { burst: "phd_unveil", aura: "phd_aura" } as const;
