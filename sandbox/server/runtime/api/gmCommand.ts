import type { Player } from "../world/Player";
import { argumentParser, type Check, type Checked } from "./arguments";
import { found } from "./refuse";

export interface GmCommand {
  /** The arguments as a game master would type them, such as "<goods id> <count>". */
  readonly usage: string;
  run(player: Player, words: readonly string[]): void;
}

/** A game master's command. Words that read as numbers reach the checks as numbers, unless these want texts. */
export function gmCommand<const Checks extends readonly Check[]>(
  usage: string,
  checks: Checks,
  run: (player: Player, ...args: Checked<Checks>) => void,
): GmCommand {
  const parse = argumentParser(checks);
  return {
    usage,
    run(player, words) {
      const args = parse(words.map(readWord)) ?? parse(words.map((word) => word || undefined));
      run(player, ...found(args, `expected ${usage}`));
    },
  };
}

function readWord(word: string): number | string | undefined {
  if (word === "") return undefined;
  return Number.isFinite(Number(word)) ? Number(word) : word;
}
