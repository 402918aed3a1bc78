import { Registry } from "@/core/features/Registry";

/** What a kind of mirror fight does when it is decided. */
export interface MirrorOutcome {
  /** Tells the server. */
  report?(won: boolean): void;
  /** The server answers with a result, so that the map shows none of its own. */
  serverResult?: boolean;
  /** The preview type whose entries 1 and 2 are the goods of a victory and of a defeat. */
  rewards?: number;
  /** Both fighters' lives stand side by side at the top. */
  showsBars?: boolean;
}

/** By `RobotKind`. A kind without one reports nothing and shows a plain result. */
export const mirrorOutcomes = new Registry<number, MirrorOutcome>("outcomes of mirror fights");
