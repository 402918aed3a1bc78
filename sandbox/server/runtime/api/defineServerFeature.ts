import type { Features } from "../world/Features";
import type { Player } from "../world/Player";
import type { World } from "../world/World";
import type { Listener } from "./events";
import type { GmCommand } from "./gmCommand";
import type { RequestHandler } from "./on";
import type { Refusal } from "./refuse";
import type { TimerKind } from "./timers";

/** Landmarks for `order`. Any number between them will do; equal orders run by file path. */
export const Order = { First: -1000, Early: -100, Default: 0, Late: 100, Last: 1000 } as const;

export interface RouteRequest {
  readonly query: Readonly<Record<string, string>>;
  /** Where the caller reached the sandbox, which is also where the game connection is. */
  readonly host: string;
  readonly port: number;
}

/** Answers a GET request with JSON, in a transaction. A refusal becomes status 400. */
export type Route = (world: World, request: RouteRequest) => unknown;

export type EarlyTest = (query: RouteRequest["query"]) => boolean;

export interface PlayerHooks {
  /** Once, when the account is created. */
  onCreate?(player: Player): void;
  /** Once for the veteran: opens the feature and gives goods to spend. */
  seedVeteran?(player: Player): void;
  /** At midnight; for a player who was away, once at the next login, just before he is online. */
  onNewDay?(player: Player): void;
  /** Pushes the initial data, on every connection. */
  onLogin?(player: Player): void;
  /** For online players about once a second; only once when the clock jumps. */
  onSecond?(player: Player): void;
  onLogout?(player: Player): void;
  /** For online players, after the clock was moved by hand. */
  onClockSet?(player: Player): void;
}

export interface ServerFeature extends PlayerHooks {
  /** When this feature's hooks and listeners run among the others'. */
  order?: number;
  requests?: readonly RequestHandler[];
  listeners?: readonly Listener[];
  timers?: readonly TimerKind[];
  gm?: Readonly<Record<string, GmCommand>>;
  routes?: Readonly<Record<`/${string}`, Route>>;
  /** Whether a request for one of them can be answered before there are any game data. By default it can't. */
  earlyRoutes?: Readonly<Record<`/${string}`, EarlyTest>>;
  /** Before the server takes its first request; the place to read built content. What it throws ends the start. */
  setUp?(context: { resourceDir: string; features: Features }): void | Promise<void>;
  /** At midnight, before any player's `onNewDay`. */
  onWorldNewDay?(world: World): void;
  /** After a refusal that brought no answer of its own, in a fresh transaction. */
  onRefused?(player: Player, refusal: Refusal): void;
}

/** The default export of a file under `sandbox/server/`; being there is all the registration it needs. */
export function defineServerFeature(feature: ServerFeature): ServerFeature {
  return feature;
}
