import { push, request } from "@/core/net/messages";

declare module "@/core/config/rows" {
  /** A place to explore, with what one exploration of it takes and brings. */
  interface ExploreTaskTemp {
    id: number;
    masType: number;
    sonType: number;
    name: string;
    /** What opens the place. */
    openConditionType: number;
    openConditionValue: number;
    /** How long it takes, in seconds. */
    time: number;
    /** A goods text. */
    reward: string;
    /** What it adds to the explore experience. */
    exp: number;
  }
}

export const EXPLORE_JUMP = 150;

/** An exploration under way. */
export interface ExploreRun {
  /** The place, and the id of what is explored there. */
  s: number;
  id: number;
  /** The server second at which it ends. */
  t: number;
  /** The bodies that have been sent, by son type. */
  f: number[];
}

export interface ExploreState {
  tb?: ExploreRun[];
  /** How many explorations have been finished ahead of time today. */
  quick?: number;
}

export interface ExploreProgress {
  /** The explore grade, and the experience behind it. */
  grd_1?: number;
  exp_1?: number;
}

/** The bodies sent to each place, by their son types. */
export type ExplorePlan = Record<number, number[]>;

export const ExploreOp = { Start: 1, Claim: 2, Quick: 3 } as const;
/** The kind of operate result that says that the parties are on their way. */
export const PARTIES_SENT = 14;

export const ExplorePush = {
  state: push<ExploreState>(1103),
  progress: push<ExploreProgress>(1104),
};

export const ExploreRequest = {
  /** `place` is 1 for a start, whose plan names the places. */
  operate: request<[op: number, place: number, none?: null, plan?: ExplorePlan]>(1017),
};
