import { push, request } from "./messages";

/**
 * What client and server agree on below the game's messages.
 *
 * The client opens with `hello`. The server answers `welcome`, which names a new session, and then sends the initial
 * data; or closes with `CloseCode.Refused`. Every `ping` is answered by a `pong`.
 *
 * A link that broke can be replaced within `SESSION_KEPT_MS`: the client names the session and says how many pushes it
 * has heard, the server answers `resumed`, and each side sends what the other has missed. Only the game's own messages,
 * whose ids are positive, are counted.
 */
export const LinkRequest = {
  hello: request<[uid: number, loginKey: string, session?: string, pushesHeard?: number]>(0),
  ping: request<[pushesHeard: number]>(-1),
};

export const LinkPush = {
  welcome: push<string>(0),
  /** How many requests need not be remembered, since whatever they brought about has arrived. */
  pong: push<number>(-1),
  resumed: push<{ heard: number; answered: number }>(-2),
  /** The account has logged in somewhere else. */
  replaced: push(10000),
  /** The operator has put the player offline. */
  forcedOffline: push(10001),
};

/** Close codes after which connecting again would be futile. Any other close counts as a lost link. */
export const CloseCode = {
  Refused: 4001,
  Replaced: 4002,
  ForcedOffline: 4003,
} as const;

/** The client gives up a link that has gone silent, and will be back. */
export const SILENT_LINK = 4000;

export const GAME_PATH = "/game";

/** How often the client pings. Browsers slow a hidden tab's timers to one a minute, so servers must be patient. */
export const PING_INTERVAL_MS = 15_000;
export const SERVER_IDLE_LIMIT_MS = 180_000;

/** How long after a broken link a player counts as online. */
export const SESSION_KEPT_MS = 60_000;

/** An empty argument position is `null`. */
export type RequestFrame = [id: number, ...args: unknown[]];
export type PushFrame = [id: number, payload?: unknown];
