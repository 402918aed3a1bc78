/**
 * - refused: a well-formed request that the rules do not allow
 * - rejected: a frame that is malformed, oversized or unknown
 * - fault: an exception in the server's own code
 */
type LogKind = "refused" | "rejected" | "fault";

/** Messages never quote what a client sent: it may hold keys or personal data. */
export type Log = (kind: LogKind, message: string) => void;

export const consoleLog: Log = (kind, message) => console.warn(`[sandbox] ${kind}: ${message}`);

export function describeError(error: unknown): string {
  return error instanceof Error ? (error.stack ?? error.message) : String(error);
}
