/** The server's end of a player's connection. */
export interface Link {
  send(frame: string): void;
  close(code: number): void;
}

/** One login of one account. */
export interface Session {
  readonly accountId: number;
  readonly link: Link;
  readonly memory: Map<symbol, object>;
  /** The last request that was granted, as its text, and when. */
  lastGranted?: { request: string; at: number };
}
