/** What the monkey carries from one page load to the next. */
export interface Memory {
  actions: number;
  /** How much each control has been touched lately, by its key. One that was only seen has 0. */
  wear: Record<string, number>;
  /** The names of the views that have been on show. */
  views: Record<string, true>;
  /** How often it has followed each go-to link. */
  links: Record<number, number>;
  /** How often it has gone straight to a map of each type. */
  entries: Record<number, number>;
  /** The types of the maps that it has been on. */
  maps: Record<number, true>;
  /** By control and request id: how often one tap on an up-to-date screen sent it, and how often it was refused. */
  offers: Record<string, { sent: number; refused: number; reason?: string }>;
}

/** The monkey's line from the page to the test. */
export interface KeeperLine {
  /** Moves the server's clock, and hands over the actions since the last call. */
  monkeyPassed(ms: number, actions: string[]): Promise<void>;
  /** What the server has refused since the last `monkeyPassed`: request id to reason. */
  monkeyRefusals(): Promise<Record<number, string>>;
}
