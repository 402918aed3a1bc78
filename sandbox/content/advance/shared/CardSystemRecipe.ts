import type { Tone } from "@sandbox/content/art/color";
import type { Subject } from "@sandbox/content/art/icon";
import type { Picture } from "@sandbox/content/art/picture";
import type { Mood } from "@sandbox/content/art/recipes/backdrop";
import type { FunctionRecipe } from "@sandbox/content/core/defineFunctions";
import type { SkillShow } from "@/battle/records/skillTables";
import type { AlbumType } from "@/collection/album/albumRows";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { UpgradeTemp } from "@/core/config/rows";

/** The tabs of a card page that are not for every card. */
export const CardKind = {
  /** Only where the platform takes money. */
  Paid: 3,
  /** Ahead of the others, and only once one of its cards can be had. */
  Exclusive: 999,
  /** Likewise, for what only a festival brings. */
  Festive: 998,
  /** Its hidden cards are listed once they are owned, and not when only their items are. */
  OwnedOnly: 136,
} as const;

export type Emblem = [subject: Subject, tone: Tone];

export interface Named {
  name: string;
  art: Emblem;
}

export interface CardRecipe extends Named {
  quality: number;
  /** Its picture on a girl, where the cards differ by sex. */
  hers?: Emblem;
  /** The model of its look. */
  model: string;
  /** Where it is found, in a few characters. */
  source: string;
  /** The go-to links that its item names, where it is not found with the others. */
  foundAt?: string;
  /** What it gives besides the attributes of its quality: once, or for each owned card up to this many. */
  special?: [desc: string, attrs: AttrValues, mostCards?: number];
  /** The star from which that works, unless at once. */
  specialFrom?: number;
  /** What its stars raise besides life, attack and defence. */
  grows?: AttrValues;
  /** Any other columns, such as the tab kind `p4` or `hide`. */
  row?: Partial<UpgradeTemp>;
}

interface TalentRecipe extends Named {
  desc: string;
  attrs: AttrValues;
}

export interface FetterRecipe extends Named {
  quality: number;
  /** Son types: a card's is its place in `cards`, from 1. */
  members: readonly number[];
  /** Nobody hears of it before they have all its cards. */
  hidden?: boolean;
}

export interface SkillRecipe extends Named {
  /** A `SkillType`. */
  type: number;
  /** Its damage at the first level, in per mille of a plain blow. */
  share: number;
  show: SkillShow;
}

/** The few lines that make a card system's rows, goods and pictures. */
export interface CardSystemRecipe extends Named {
  opens: FunctionRecipe["opens"];
  /** The title of its attributes, where the text is also that of another feature's. */
  attrTitle?: string;
  /** What marks its cards' icons, unless it is the last character of the name. */
  mark?: string;
  /** What lies behind its grade page, where the system names a backdrop: mountains at an hour, or a place of its own. */
  mood?: Mood | Picture;
  /** Announces it ahead of its chapter, and earns some food for its track. */
  preview?: string;
  /** The go-to links that its goods name as their source; the chapter bosses and the road unless given. */
  foundAt?: string;
  /** The go-to link to its cards, which their tips offer. */
  cardsLink?: number;
  /** The go-to link to its grade track, where the food is used. */
  gradeLink?: number;
  /** The item that feeds the grade track. */
  food?: Named;
  /** The `fp` of its track, for a system with an attribute curve of its own. */
  curve?: string;
  /** For a track that takes several kinds of food: the further ones, by rising exp. */
  richerFood?: readonly (Named & { exp: number })[];
  /** For a track whose steps are bought: the item that they take besides gold. */
  stepItem?: Named;
  skill?: SkillRecipe;
  /** In place of a skill, for a track whose steps only strengthen the player. */
  passive?: Named;
  cards: readonly CardRecipe[];
  /** Its cards earn nothing at their activation. */
  giftless?: boolean;
  /** The series of the card album that lists its cards. */
  album?: AlbumType;
  talents?: readonly TalentRecipe[];
  fetters?: readonly FetterRecipe[];
}
