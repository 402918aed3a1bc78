import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import type { IconKey } from "@/core/resources/iconPath";
import type { CardManager } from "./CardManager";
import type { CardSystem } from "./CardSystem";
import type { Verdict } from "./rules/Verdict";

/** Something that a card can do, and the way to read about it. */
export interface CardAbility {
  icon: string;
  name: string;
  /** Marks the skill of a legend. */
  legendQuality?: number;
  /** Whether the player's own card can do it already; left out where every card can. */
  isLearnt?(): boolean;
  open(): void;
}

/** A tale that a card tells as it gains stars, with its gifts. */
export interface CardStory {
  open(): void;
  hasGift: boolean;
}

/**
 * What the dispatcher may ask the owner of a type code. A card system answers all of it by `addCardSystem`; any other
 * feature gives `addGrowthOwner` the members that it has, and the rest get their neutral answers.
 */
export interface GrowthOwner {
  /** The model, for a code that runs on the shared machinery. */
  cards?: CardManager;
  /** The model whose fetters are asked for under this code. */
  fetters?: CardManager;
  /** The events after which its answers may differ. */
  events?: readonly EventName[];
  awakeType?: number;
  awakeSwitchId?: number;
  talentType?: number;
  /** It may be in the card album. Without it, `App.tool` raises no stars, puts on no looks, and shows no attributes and dots of its cards' stars. */
  inAlbum?: boolean;
  /** Without it, an owned card is rated like a new one. */
  ratedByStars?: boolean;

  star?(sonType: number): number;
  grade?(): number;
  gradeExp?(): number;
  awakeStar?(sonType: number): number;
  talentGrade?(sonType: number): number;
  /** 1 when a card has no activation gift left. */
  giftState?(sonType: number): number;
  starPower?(sonType: number): number;
  /** What a card gives by its stars, where that is not quite what the common star rates tell. */
  starAttrs?(card: UpgradeTemp, star: number): MaybeAttrs;
  /** For a system whose god force is not the sum of its cards'. */
  godForce?(): number;
  /** The record by which a card is rated at a star, where the common star rates do not tell. */
  shownAttrs?(card: UpgradeTemp, star: number): MaybeAttrs;
  /** What a card's skill does, where the text has figures of the system's own or changes with the stars. */
  skillText?(card: UpgradeTemp): string | undefined;
  /** What a card's tip lists beneath its worth: its skill and its talents. */
  abilities?(card: UpgradeTemp): CardAbility[];
  /** The way to what a card of this kind fights with besides its stars. */
  trainingPlace?(card: UpgradeTemp): CardAbility;
  story?(card: UpgradeTemp): CardStory | undefined;
  /** The go-to link of a card's tip, where that is not the one of its goods. */
  tipJump?(card: UpgradeTemp): number | undefined;
  cardSort?(a: UpgradeTemp, b: UpgradeTemp): number;
  cardDot?(card: UpgradeTemp): boolean;

  /** A card with the name, the look and the quality that it has by now, where those can change. */
  present?(card: UpgradeTemp): UpgradeTemp;
  nameIcon?(icon: IconKey, sonType: number): string;
  cardIcon?(icon: IconKey, sonType: number): string;
  /** How its cards are figures, for a code without a card system. By default they are creatures. */
  look?: CardSystem["look"];
  /** What stands on the stage for a card without a figure, where that is not the icon of its goods. */
  picture?(card: UpgradeTemp): string;

  /** Whether a card can gain a star, where more than its goods decides. */
  starVerdict?(card: UpgradeTemp): Verdict;
  /** How much of the next star there is, where it is not a matter of goods. */
  starProgress?(card: UpgradeTemp): [ready: number, needed: number];
  /** Leads to where the next star is earned, for a card that cannot just be given one. */
  starPage?(card: UpgradeTemp): (() => void) | undefined;
  sendStar?(sonType: number): void;
  sendUse?(sonType: number): void;
  /** Whether an owned card can be put to use, and whether it is in use. */
  useState?(card: UpgradeTemp): "usable" | "used" | undefined;
  sendAwake?(sonType: number): void;
  /** For cards whose awakening has a pop-up of its own. */
  openAwakePop?(card: UpgradeTemp): void;
  openAttrPop?(sonType: number): void;
}

const owners = new Map<number, GrowthOwner>();

/** Two features may share a code, as long as they answer different questions. */
export function addGrowthOwner(type: number, added: GrowthOwner): void {
  const owner = ownerOf(type);
  const taken = Object.keys(added).find((member) => member in owner);
  if (taken) throw new Error(`"${taken}" of growth type ${type} is registered twice`);
  owners.set(type, { ...owner, ...added });
}

export function ownerOf(type: number): GrowthOwner {
  return owners.get(type) ?? {};
}

/** A card as it is by now. */
export const presentOf = (card: UpgradeTemp): UpgradeTemp => ownerOf(card.masType).present?.(card) ?? card;

/** The models of all systems on the shared machinery. */
export function allCardSystems(): CardManager[] {
  return [...owners.values()].flatMap(({ cards }) => cards ?? []);
}
