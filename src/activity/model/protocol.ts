import { push, request } from "@/core/net/messages";

export const TierStatus = { Unmet: 0, Claimable: 1, Claimed: 2 } as const;
export type TierStatus = (typeof TierStatus)[keyof typeof TierStatus];

/** The two steps of a tier that is for sale. */
export const TierOp = { Buy: 1, Take: 2 } as const;

/** A tier's condition. What the fields mean is up to the activity type. */
export class FunnyCondVo {
  value = 0;
  p1 = 0;
  p2 = 0;
  p3 = 0;
  p4 = 0;
  p5 = 0;
  p6 = 0;
  /** Exchange tiers: the goods consumed, as a goods text. */
  p7 = "";
  /** Extra conditions, "kind,threshold|kind,threshold". Any other text asks for nothing. */
  p8 = "";
}

export interface TierDefinition {
  /** Unique among the tiers of all activities. */
  id: number;
  sort: number;
  bagTitle: string;
  conditionList: Partial<FunnyCondVo>[];
  totalGet: number;
  totalFinish: number;
  rewardList: { tempId: number; count: number }[];
}

/** What an activity is, whenever it runs. */
export interface ActivityTemplate {
  id: number;
  type: number;
  sort?: number;
  p1?: number;
  p2?: number;
  p3?: number;
  p4?: string;
  /** The entry group: the page and the bar button under which it is listed. */
  p5?: number;
  /** Set when the progress starts afresh every midnight. */
  restType?: number;
  /** Conditions for taking part, written like a tier's `p8`. */
  openCondition?: string;
  backicon?: string;
  backname?: string;
  backbanner?: string;
  rewardicon?: string;
  describe?: string;
  bagList: TierDefinition[];
}

/** One round of an activity; the times are server seconds. */
export interface ActivityDefinition extends ActivityTemplate {
  round: number;
  startTime: number;
  showEnd: number;
  endTime: number;
  /** False for a round that is only announced. */
  isExist: boolean;
}

/** The player's progress in an activity. A feature adds the keys of its `p5` by declaration merging. */
export interface ActivityData {
  p1: number;
  p2: number;
  p3: number;
  p4: number;
  p5: ActivityDetails;
}

export interface ActivityDetails {
  floor?: number;
  /** The charge lottery's slots that are filled, and those of them that have been drawn. */
  chosen?: LotterySlots;
  drawn?: LotterySlots;
}

/** By `lotterySlot`, the place of its prize among those to choose from. */
export type LotterySlots = Record<string, number>;

export const lotterySlot = (level: number, slot: number): string => `${level}_${slot}`;

export interface TierProgress {
  id: number;
  haveGet: number;
  haveFinish: number;
  status: TierStatus;
}

export interface ActivityProgress {
  id: number;
  actData: ActivityData;
  tiers: TierProgress[];
  /** In place of the definition's, where they count something of the player's. */
  p1?: number;
  p2?: number;
  /** The seconds spent online, for the types that ask for them. */
  onlineSeconds?: number;
}

export interface ActivityMarks {
  flags: number[];
  /** The exchange activities that the player has looked at. */
  exchanges: number[];
  /** The exchanges that the player wants no dot for, by tier. */
  muted: number[];
}

/** An operation on the tier, or a number whose meaning the activity type decides. */
export type TierExtra = { op: number } | number;

export const FunnyPush = {
  /** Every activity there is; one that is left out has ended. */
  definitions: push<ActivityDefinition[]>(32901),
  progress: push<ActivityProgress[]>(32902),
  marks: push<ActivityMarks>(32903),
};

export const FunnyRequest = {
  /** Features with requests of their own share this id, and put an operation first. */
  reward: request<[op: number | null, count: number | null, null, tierId: number, extra?: TierExtra]>(86),
  refresh: request<[types: number[]]>(32901),
  clickFlag: request<[flag: number]>(32902),
  exchangeSeen: request<[activityId: number]>(32903),
  jumpState:
    request<[type: number, step: number, result: number, roundId: number, position?: { x: number; y: number }]>(32904),
  wealthGodDraw: request<[count: number, costKind: number, tierId: number]>(32905),
  mascotReward: request<[tierId: number]>(32906),
  chargeLotteryReset: request<[type: number]>(32907),
  muteExchange: request<[tierId: number, muted: boolean]>(32908),
};
