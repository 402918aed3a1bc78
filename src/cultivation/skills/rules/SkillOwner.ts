import type { CountOf } from "@/advance/shared/rules/Verdict";
import type { SkillState } from "@/battle/skills/SkillState";
import type { ConditionTest } from "@/core/conditions/rules";

/** What the rules need to know of a player. The client and the sandbox each answer it from their own records. */
export interface SkillOwner {
  readonly state: SkillState;
  readonly countOf: CountOf;
  readonly test: ConditionTest;
  isOpen(switchId: number): boolean;
  /** How far the phantom god has come, on which the shentong wait. */
  phantom(): { cards: number; step: number };
  /** Whether the fairy of the heavenly generals has been gained, who teach arts of their own. */
  knowsGenerals(): boolean;
}
