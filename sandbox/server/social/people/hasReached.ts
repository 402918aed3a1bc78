import { ConditionType } from "@/core/conditions/ConditionType";
import { hasReachedFunction } from "@/core/switches/rules";
import type { Resident } from "./Resident";

/** Whether a resident has got as far as a function. */
export const hasReached = ({ progress }: Resident, switchId: number): boolean =>
  hasReachedFunction(switchId, (type, value) => type === ConditionType.Chapter && progress.chapter >= value);
