import { OpenObject } from "../features/OpenObject";
import { isopen } from "../switches/switchTests";

/**
 * The red-dot checks: functions that read models and change nothing. Each feature declares its own, and gives them to
 * `addRedPointChecks` in `register`:
 *
 * ```ts
 * declare module "@/core/redpoint/RedPointUtils" { interface RedPointChecks { checkWingStar(sonType: number): boolean } }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RedPointChecks {}

const checks = new OpenObject<object, RedPointChecks>("red-dot checks", {});

/** Whether something can be done somewhere, for every feature. */
export const RedPointUtils: Readonly<RedPointChecks> = checks.members;

export function addRedPointChecks(added: Partial<RedPointChecks>): void {
  checks.add(added);
}

/** For code that starts before the feature, and for tables of names. There is no dot before the feature has started. */
export function checkByName<Name extends keyof RedPointChecks>(
  name: Name,
  ...args: Parameters<RedPointChecks[Name]>
): boolean {
  return Boolean(checks.byName(name)?.(...args));
}

/** A check that shows no dot while its function is closed. */
export function whileOpen<Args extends unknown[]>(
  switchId: number,
  check: (...args: Args) => boolean,
): (...args: Args) => boolean {
  return (...args) => isopen(switchId, false) && check(...args);
}
