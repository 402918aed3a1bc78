import { Registry } from "@/core/features/Registry";
import type { GoodsAmount } from "@/core/goods/goodsList";

/** What a kind of mirror fight does when it is decided. */
export interface MirrorOutcome {
  /** Tells the server. */
  report?(won: boolean): void;
  /** The server answers with a result, so that the map shows none of its own. */
  serverResult?: boolean;
  /** The goods that the result lists. */
  rewards?(won: boolean): GoodsAmount[];
  /** Both fighters' lives stand side by side at the top. */
  showsBars?: boolean;
}

/** By `RobotKind`. A kind without one reports nothing and shows a plain result. */
export const mirrorOutcomes = new Registry<number, MirrorOutcome>("outcomes of mirror fights");
