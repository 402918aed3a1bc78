import type { RaceTypes } from "@/activity/races/raceTypes";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { BusEvents, EventName, SignalName } from "@/core/events/DispatcherManager";
import type { GameEvents } from "@/core/events/GEvent";
import type { PushId } from "@/core/net/messages";
import type { IconKey } from "@/core/resources/iconPath";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { PartKey } from "@/world/avatar/AvatarConsts";
import type { Operations } from "./operations";
import type { CardState } from "./rules/CardState";
import type { TrackCurve } from "./rules/curves";

/** What the server pushes of one facet. Pushes carry the changed keys only, and a pill map always whole. */
export type CardRecord = Record<string, number | Record<number, number>>;

/** Without a channel of its own, "pill" travels with the stars. */
export const FACETS = ["grade", "star", "pill", "skill", "fetter", "talent", "awake", "devoured"] as const;
export type Facet = (typeof FACETS)[number];

type Signal = Extract<SignalName, keyof GameEvents>;

/** How one facet travels. Facets may share a push, if their prefixes differ. */
export interface Channel<Event = Signal> {
  push: PushId<CardRecord>;
  /** Comes before the son type in the record's keys, as in "grd_3". */
  prefix?: string;
  event?: Event;
}

interface GradeArt {
  stars: readonly [lit: string, unlit: string];
  backdrop?: string;
  /** The sheet effect that loops round the button of its rewards. */
  rewardEffect?: string;
}

/** Another way to draw a card than as a figure: as a skeleton, by its name, or as a picture, by its path. */
export type Drawing = { skeleton: string } | { picture: string };

type StarEvent = { [Name in EventName]: BusEvents[Name] extends [sonType: number] ? Name : never }[EventName];

/**
 * All that sets one card system apart from the others. It is plain data, read by the client, the sandbox's server and
 * the content alike. What a system lacks, it leaves out.
 */
export interface CardSystem {
  /** Names its stored record and its art folders. */
  name: string;
  screen: ScreenId;
  /** The tab of its cards, where its frame shows those of several systems. */
  cardTab?: number;
  switchId: number;
  awakeSwitchId?: number;
  /** Its master types in the upgrade table. With `step`, the steps of its track are bought, and do not just come. */
  types: {
    card: number;
    grade?: number;
    step?: number;
    awake?: number;
    talent?: number;
    fetter?: number;
    pill?: number;
  };
  /** The code under which its art and fetters are asked for, where that is not the card code. */
  artType?: number;

  /** One that reads the records of another feature has none. */
  channels: Partial<Record<Exclude<Facet, "star">, Channel>> & { star?: Channel<StarEvent> };
  /** After these too, its fetters may differ: cards of other systems are members of them. */
  guestEvents?: readonly EventName[];
  /** Announced when another card is worn. */
  useEvent?: Signal;
  operations: Operations;

  /** What its growth counts as in the rank races. */
  races?: RaceTypes;
  /** Each card has a grade track under its own son type, which its star limits. Otherwise there is only track 1. */
  gradePerCard?: boolean;
  /** Only a card that the player has put on shows. Otherwise the first one comes with the track. */
  noDefaultLook?: boolean;
  /** What it gives besides its track, talents and cards. */
  ownAttrs?(state: CardState): MaybeAttrs[];
  /** What its track takes to grow, where that is not the usual. */
  curve?: TrackCurve;
  /** What its track gives at a grade with a total of exp, where that does not follow the usual curve. */
  gradeAttrs?(track: UpgradeTemp, grade: number, exp: number, curve: TrackCurve): MaybeAttrs;
  /** A fetter rises with its members' stars, rather than by lighting them up and awakening them. */
  fettersByStars?: boolean;
  /** Where talents wait for the track to be begun: the tip that says so. */
  talentsNeedTrack?: string;
  /** The pop-up of its skill lists the levels learnt and the next, not all that are to come. */
  listsNextSkill?: boolean;
  /** The goods id of the pill that the system as a whole swallows. */
  poolPill?: number;
  /** The pop-up of that pill leaves out the cards whose row has `hide`. */
  poolOmitsHidden?: boolean;
  /** The pop-up of attributes counts what the cards' pills give. */
  listsPills?: boolean;
  /** Its son types among the god-ware rows and the gift packs. */
  godware?: number;
  giftGroup?: number;
  /** A new step comes with the offer of a time-limited pack. */
  offersUpgradeGift?: boolean;

  /**
   * The condition types that ask for a grade of its track, where that has a number of its own, and for a number of its
   * cards of quality 9.
   */
  conditions?: { grade?: number; rareCards?: number };
  /** The card album raises its stars and puts its looks on. */
  inAlbum?: boolean;
  /** Whoever knows only its type code rates an owned card by its stars. Otherwise that counts as new. */
  ratedByStars?: boolean;

  /**
   * The figure part that a card's `modulstr` is a model of, and the key of the player's record that wearing it sets.
   * `drawing` tells of the cards that are no figures.
   */
  look: { part: PartKey; wornAs?: string; drawing?(card: UpgradeTemp): Drawing | undefined };
  art: {
    card(icon: IconKey): string;
    /** For cards that look different on each sex. */
    cardOfSex?(icon: IconKey, sex: number): string;
    name(icon: IconKey): string;
  };
  /** What its grade page has of its own. Without it, the page wears the theme. */
  gradeArt?: GradeArt;
  /** Text keys. `cards` names the tab of the cards, and `topStar` chooses what a full card says, by its quality. */
  texts: { name: string; attrTitle: string; cards?: string; topStar?(quality: number): string };
}
