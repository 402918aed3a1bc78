import type { PushId } from "@/core/net/messages";
import type { Player } from "../world/Player";

/** A request that the rules do not allow. Throwing it undoes the whole transaction, pushes included. */
export class Refusal extends Error {
  override readonly name = "Refusal";

  constructor(
    reason: string,
    /** The one push that the player still receives. */
    readonly answer?: readonly [id: number, payload: unknown],
    /** Sends what the player looks at anew, as somebody else has changed it. */
    readonly show?: (player: Player) => void,
  ) {
    super(reason);
  }
}

/**
 * Refuses the request, optionally answering with a push such as a result code. The reason is for the log.
 * @param show Where somebody else has been quicker: sends what the player looks at anew.
 */
export function refuse(reason: string): never;
export function refuse<Payload>(
  reason: string,
  id: PushId<Payload>,
  payload: NoInfer<Payload>,
  show?: (player: Player) => void,
): never;
export function refuse(reason: string, id?: number, payload?: unknown, show?: (player: Player) => void): never {
  throw new Refusal(reason, id === undefined ? undefined : [id, payload], show);
}

/** Refuses the request unless the condition holds. */
export function ensure(condition: unknown, reason: string): asserts condition {
  if (!condition) refuse(reason);
}

/** Gives the result of a look-up, and refuses the request when there is none. */
export function found<T>(value: T | null | undefined, reason: string): T {
  return value ?? refuse(reason);
}

/** Whether a check refuses. For checks that only read: what one had changed before it refused would stay changed. */
export function isRefused(check: () => void): boolean {
  try {
    check();
    return false;
  } catch (error) {
    if (error instanceof Refusal) return true;
    throw error;
  }
}
