import { type CampTemp, CampType } from "../campaign/camps";
import { CampConstType } from "../camps/protocol";

/** What tells the companion camps and the three kinds of suit camps apart. Every rule is the same for the four. */
export interface ChallengeFamily {
  /** Its sub tab, and the kind of its suits. */
  kind: number;
  type: number;
  switchId: number;
  label: string;
  title: number;
  /** Names the configuration that limits knocking out. */
  limits: "GOD_WILL_KO_LIMIT" | "SUIT_CAMP_KO_LIMIT";
  /** The ticket that also pays for a sweep. */
  ticket?: number;
  /** The preview keys of what a floor, a whole chapter and the sweep of a chapter give. Floors are counted throughout. */
  floorKey(chapter: number, floor: number): string;
  chapterKey(chapter: number): string;
  wipeKey(chapter: number): string;
  /** What a chapter that is done shows: a preview key and its heading. */
  done(chapter: number): { rewards: string; heading: string };
}

export const FLOORS_PER_CHAPTER = 10;
export const WIPE_TICKET = 500402004;

const floorNumber = (chapter: number, floor: number): number => FLOORS_PER_CHAPTER * (chapter - 1) + floor;

const companionFloorKey = (chapter: number, floor: number): string => `338_${floorNumber(chapter, floor)}`;

export const COMPANION_CAMPS: ChallengeFamily = {
  kind: 0,
  type: CampType.God,
  switchId: 286,
  label: "challenge_companions",
  title: CampConstType.SHIKIGAMI,
  limits: "GOD_WILL_KO_LIMIT",
  floorKey: companionFloorKey,
  chapterKey: (chapter) => `336_${chapter}`,
  wipeKey: (chapter) => `337_${chapter}`,
  done: (chapter) => ({
    rewards: companionFloorKey(chapter, FLOORS_PER_CHAPTER),
    heading: "challenge_last_floor",
  }),
};

const suitCamps = (kind: number, switchId: number, title: number): ChallengeFamily => ({
  kind,
  type: CampType.Suit,
  switchId,
  label: `challenge_suit_${kind}`,
  title,
  limits: "SUIT_CAMP_KO_LIMIT",
  ticket: WIPE_TICKET,
  floorKey: (chapter, floor) => `357_${kind}_${floorNumber(chapter, floor)}`,
  chapterKey: (chapter) => `355_${kind}_${chapter}`,
  wipeKey: (chapter) => `356_${kind}_${chapter}`,
  done: (chapter) => ({ rewards: `356_${kind}_${chapter}`, heading: "challenge_wipe_gives" }),
});

export const SUIT_CAMPS = [
  suitCamps(1, 296, CampConstType.GOD),
  suitCamps(2, 463, CampConstType.GOD_NORMAL),
  suitCamps(3, 464, CampConstType.GOD_HARD),
] as const;

/** By sub tab. */
export const CHALLENGE_FAMILIES: readonly ChallengeFamily[] = [COMPANION_CAMPS, ...SUIT_CAMPS];

export function familyOf({ type, sp3 }: CampTemp): ChallengeFamily | undefined {
  return CHALLENGE_FAMILIES.find((family) => family.type === type && (!family.kind || family.kind === Number(sp3)));
}
