export type WireData = string | ArrayBuffer;

export interface TransportEvents {
  opened(): void;
  received(data: WireData): void;
  /** Also reports an attempt that never opened. */
  closed(code: number): void;
}

export interface Link {
  send(data: WireData): void;
  /** Closes the link, which reports nothing from then on. Without a code, the player takes his leave. */
  close(code?: number): void;
}

/** How messages reach the game server: the one seam for an operator with a protocol of their own. */
export interface Transport {
  open(events: TransportEvents): Link;
  encode(id: number, args: readonly unknown[]): WireData;
  /** Throws when the data is not a push. */
  decode(data: WireData): { id: number; payload: unknown };
}
