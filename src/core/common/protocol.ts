import type { RawConfigValue } from "@/core/config/TemplateManager";
import { push, request } from "@/core/net/messages";
import type { ServerTime } from "@/core/time/ServerClock";

/** A text of the language pack. An argument may be a goods, which is shown by its name. */
export interface ServerNotice {
  key: string;
  args?: (string | number | { tid: number })[];
}

export interface OperateResult {
  /** The kind of operation, and its result. */
  c: number;
  r: number;
  userId?: number;
}

export interface Bulletin {
  /** Title and content. */
  t: string;
  c: string;
  /** Whether to open it at once. */
  f: boolean;
}

/** The trigger-event feature adds the fields that it reads. */
export interface TriggerEventRecord {
  award?: unknown;
}

export const RenameResult = { Done: 1, BadName: 100, Taken: 101, CannotPay: 102, Unchanged: 103 } as const;

/** The status in which the player is present to see the effects of changes. */
export const ONLINE = 2;

export const CommonPush = {
  time: push<ServerTime>(28),
  tip: push<ServerNotice>(93),
  alert: push<ServerNotice>(102),
  renameResult: push<{ res: number }>(123),
  bulletin: push<Partial<Bulletin>>(132),
  composeResult: push<{ recipeId: number; success: boolean }>(137),
  config: push<Record<string, RawConfigValue>>(530),
  bossKill: push<{ bosskill: number }>(685),
  /** The multipliers of the critical upgrades that a request brought. */
  upgradeCrit: push<{ masType: number; crits: number[] }>(937),
  onlineStatus: push<{ onLineStatus: number }>(1040),
  /** All records, at login; the next brings those that have changed. */
  allTriggerEvents: push<Record<string, TriggerEventRecord>>(704),
  triggerEvents: push<Record<string, TriggerEventRecord>>(1071),
  /** All of today's clicks, under "dl_" and the red dot's id. */
  dayRedPoints: push<Record<string, boolean>>(1213),
  medals: push<Record<string, number>>(1295),
  operateResult: push<OperateResult>(8888),
  gameFault: push(10004),
};

export const CommonRequest = {
  syncTime: request(30110),
  bulletin: request(30111),
  uiData: request<[name: string]>(30112),
  deviceInfo: request<[kind: number]>(30113),
  triggerEvent: request<[eventId: number]>(30114),
  dayRedPointClick: request<[id: number]>(30115),
  newbieProgress: request<[progress: number]>(30116),
};

export const dayRedPointKey = (id: number): string => `dl_${id}`;
