import { push, request } from "@/core/net/messages";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";
import type { RevengeRecord } from "../shared/revenge/rules";

export const MineSwitch = { Mine: 32470, Shop: 359 } as const;
export const MineJump = { Mine: 32471, Shop: 32472 } as const;
/** The tabs of the mine's frame. The seat and the preview join it from elsewhere. */
export const MINE_TAB = 0;
/** Kept once the player has been there. Until then the mine calls. */
export const MINE_VISITED = 7;

export const OccupantType = { Player: 1, Boss: 2 } as const;

/** Whoever holds a node. A guardian has no `uid`. */
export interface Occupant
  extends Pick<PersonCard, "name" | "cap" | "sex" | "hfrm" | "head" | "vip" | "svip" | "familyn"> {
  type: number;
  uid?: number;
}

export interface MineNode {
  nid: number;
  /** The floor. */
  aid: number;
  /** The boxes that wait there for its holder. */
  box: number;
  /** Absent while nobody holds it. */
  occs?: Occupant;
  /** The server second until which nobody may attack it. */
  guard: number;
  /** The server second from which the next box fills; 0 unless the player holds it. */
  since: number;
  /** On the frame clock, when a screen has last shown it. */
  pretime?: number;
}

export interface MineArea {
  aid: number;
  /** From 1 to 4: how rich the floor is. */
  qua?: number;
  /** On the frame clock, when it was last asked for. */
  pretime?: number;
}

export interface MvpInfo extends Omit<Occupant, "type"> {
  score: number;
}

export interface MineInfo {
  /** 1 while nodes can be taken. */
  open: number;
  /** The server second at which that changes. */
  time: number;
  /** The server second at which the ranks are settled. */
  rtime: number;
  /** The player's score of this period, and the stages claimed for it, a bit each. */
  score: number;
  mcsr: number;
  /** The server second until which the player rests, and whether no attack is allowed before that. */
  rest: number;
  tired: boolean;
  /** Whoever leads the list. */
  mvp?: MvpInfo | null;
  revenge: RevengeRecord;
}

/** What has become of a node: `sought` by its teller, or by somebody else. */
export interface MineLog {
  id: number;
  /** The server second. */
  t: number;
  aid: number;
  foe: Portrait;
  won: boolean;
  sought: boolean;
  /** Whose fight it was, where it was a member of the player's guild. */
  member?: string;
}

/** How the player's guild stands on a floor. */
export interface MineListEntry {
  aid: number;
  fnum?: number;
  /** In per mille. */
  markup?: number;
}

export interface MineRewardInfo {
  /** The server second at which the last node was given up; 0 when nothing waits. */
  time?: number;
  item?: Record<string, number>;
}

export interface MineBattleResult {
  nid: number;
  won: boolean;
  /** Absent where nobody had to be beaten. */
  foe?: Occupant;
  /** The node is the player's for the asking, who holds another. */
  offered: boolean;
  /** A bounty, by goods. */
  item?: Record<string, number>;
}

export const MinePush = {
  info: push<Partial<MineInfo> & { areas?: Record<string, MineArea> }>(1081),
  areas: push<Record<string, MineArea>>(1082),
  nodes: push<Record<string, MineNode>>(1083),
  logs: push<{ self?: Record<string, MineLog>; family?: MineLog[] }>(1084),
  found: push<Record<string, MineNode>>(1085),
  own: push<{ mines?: Record<string, MineNode> }>(1086),
  list: push<Record<string, MineListEntry>>(1087),
  battle: push<MineBattleResult>(1088),
  reward: push<MineRewardInfo>(1115),
};

export const MineOption = {
  Open: 1,
  Area: 2,
  Search: 3,
  OpenBoxes: 4,
  Attack: 5,
  Leave: 6,
  EndRest: 7,
  Logs: 8,
  List: 9,
  Stage: 10,
  Choose: 13,
  Revenge: 15,
  Reward: 17,
} as const;

export const MineChoice = { Take: 1, GiveUp: 2 } as const;

export const MineRequest = {
  /** The meaning of `a` and `b` depends on the `MineOption`. */
  option: request<[option: number, a?: number, b?: number]>(22120),
};

/** The guild's operation that calls its members to the mine. */
export const CALL_TO_MINE = 63;
