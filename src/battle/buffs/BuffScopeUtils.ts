/*
 * Turns a row's scope type into the unit that receives the buff, chosen from the owner and the
 * other unit of the event.
 */
import type { BuffTemp } from "@/core/config/rows";
import type { BattleAvo } from "../records/BattleAvo";
import { BuffScope } from "./buffKinds";

type Scope = (first: BattleAvo | undefined, second: BattleAvo | undefined) => BattleAvo | undefined;

const SCOPES: Readonly<Record<number, Scope>> = {
  [BuffScope.Self]: (first) => first,
  [BuffScope.Other]: (_first, second) => second,
  // A unit without a master receives the buff itself.
  [BuffScope.Master]: (first) => first?.master ?? first,
};

/** Whom a buff lands on. */
export const BuffScopeUtils = {
  getFunByType(scopeType: number): Scope | undefined {
    return SCOPES[scopeType];
  },

  getBuffTargets(temp: BuffTemp, first: BattleAvo | undefined, second?: BattleAvo): BattleAvo[] | undefined {
    // A missing scope type counts as 0. An unknown scope or an absent unit gives undefined, not an
    // empty list, so callers need a fallback.
    const target = BuffScopeUtils.getFunByType(temp.scopeType ?? 0)?.(first, second);
    return target && [target];
  },
};
