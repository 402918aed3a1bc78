import { push, request } from "@/core/net/messages";
import type { Portrait } from "../people/PersonCard";

export interface TeamMember extends Portrait {
  /** The captain. */
  iscap: boolean;
  /** The id of the guild; 0 without one. */
  familyid: number;
  cap: number;
}

/** The player's own team; without a `tid` there is none. */
export interface TeamRecord {
  tid?: string;
  ps?: TeamMember[];
  /** Which mode it was formed for, and the map of the dungeon that it plays. */
  type?: number;
  sceneid?: number;
}

/** A team that has room, under its captain's portrait. */
export interface OpenTeam extends Omit<Portrait, "uid"> {
  tid: string;
  count: number;
}

export interface Candidate extends Portrait {
  cap: number;
  /** Only some lists tell it: 1 while online. */
  ol?: number;
}

export const TeamKind = { MonsterCamp: 1, CrossServer: 2, WarBandTrial: 3 } as const;
export const MOST_MEMBERS = 3;

/** `Call` invites somebody who is elsewhere, and who has to accept. */
export const TeamOp = { Teams: 1, Candidates: 2, Form: 3, Join: 4, Leave: 5, Invite: 7, Call: 12 } as const;
export const ListOp = { Open: 1, Close: 2 } as const;

/** The outcomes of an operation, as `res_state` says them. */
export const TeamResult = { Done: 0, Silent: 1, NoTeam: 2, Full: 3, InTeam: 4, OtherInTeam: 5, OtherAway: 6 } as const;

export const TeamPush = {
  own: push<TeamRecord>(527),
  result: push<{ res_state: number }>(531),
  teams: push<OpenTeam[]>(1010),
  candidates: push<Candidate[]>(1011),
};

type Operation = [
  op: number,
  mapId: number,
  playerId?: number | null,
  /** A call has the kind of the team here. */
  members?: number[] | string | number | null,
  kind?: number,
];

export const TeamRequest = {
  monster: request<Operation>(12033),
  /** Whether the player looks at the lists of a map, and wants to hear of changes. */
  monsterLists: request<[op: number, mapId: number]>(12034),
  crossServer: request<Operation>(25006),
  crossServerLists: request<[op: number, mapId: number]>(25007),
  join: request<[op: number, mapId: number, _: null, tid: string]>(1079),
};
