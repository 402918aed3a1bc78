import type { Verdict } from "@/advance/shared/rules/Verdict";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import type { GoodsAmount } from "@/core/goods/goodsList";

/** Groups of up to seven skills, of which some need others first. All its rows are of the upgrade table. */
export interface TalentTree {
  /** The rows that stand for the groups; their `p5` is the group's name. */
  groups(): UpgradeTemp[];
  canEnter(group: UpgradeTemp): Verdict;
  /** The main skill, and then the two columns beside it. */
  skillsOf(group: UpgradeTemp): UpgradeTemp[];
  levelOf(skill: UpgradeTemp): number;
  /** The skill that has to come first, while it is still too low. */
  missing(skill: UpgradeTemp): UpgradeTemp | undefined;
  costOf(skill: UpgradeTemp): GoodsAmount;
  canRaise(skill: UpgradeTemp | undefined): Verdict;
  raise(skill: UpgradeTemp): void;
  groupRed(group: UpgradeTemp): boolean;
  events: readonly EventName[];
  /** The key of its help text. */
  help: string;
  art: {
    scenery: string;
    links: string;
    /** By place, from 1. */
    group(place: number): string;
    skill(skill: UpgradeTemp): string;
    /** A small mark on a skill, such as the attribute that it raises. */
    mark?(skill: UpgradeTemp): string | undefined;
    /** Stands behind the main skill of a group. */
    emblem?(group: UpgradeTemp): string;
  };
}
