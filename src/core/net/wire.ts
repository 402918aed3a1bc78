import { push, request } from "./messages";

/**
 * What client and server agree on below the game's messages.
 *
 * The client opens with `hello`. The server answers `welcome` and then sends the initial data (on a resumed link
 * too, since pushes may have been lost), or closes with `CloseCode.Refused`. Every `ping` is answered by a `pong`.
 */
export const LinkRequest = {
  hello: request<[uid: number, loginKey: string, resumed: boolean]>(0),
  ping: request(-1),
};

export const LinkPush = {
  welcome: push(0),
  pong: push(-1),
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

export const GAME_PATH = "/game";

/** How often the client pings. Browsers slow a hidden tab's timers to one a minute, so servers must be patient. */
export const PING_INTERVAL_MS = 15_000;
export const SERVER_IDLE_LIMIT_MS = 180_000;

/** An empty argument position is `null`. */
export type RequestFrame = [id: number, ...args: unknown[]];
export type PushFrame = [id: number, payload?: unknown];
