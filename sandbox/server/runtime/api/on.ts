import type { RequestId } from "@/core/net/messages";
import type { Player } from "../world/Player";
import { argumentParser, type Check, type Checked } from "./arguments";

export interface RequestHandler {
  readonly id: number;
  /** The check of each position, from which the fault tests make up requests. */
  readonly checks: readonly unknown[];
  /** The work to do for these arguments, or undefined when they are not this handler's. */
  match(args: readonly unknown[]): ((player: Player) => void) | undefined;
}

/**
 * Handles a request whose arguments pass the checks. Several handlers, of any features, may share one id as long
 * as their checks tell them apart, usually by an op code.
 */
export function on<Args extends unknown[], const Checks extends Readonly<{ [I in keyof Args]: Check<Args[I]> }>>(
  id: RequestId<Args>,
  checks: Checks,
  handle: (player: Player, ...args: Checked<Checks>) => void,
): RequestHandler {
  const parse = argumentParser(checks);
  return {
    id,
    checks,
    match(args) {
      const checked = parse(args);
      return checked && ((player) => handle(player, ...checked));
    },
  };
}
