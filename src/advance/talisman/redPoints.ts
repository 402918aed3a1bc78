import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const tailsmanChecks = {
  checkTailsmanRedPoint: (): boolean => App.tailsman.dots.any(),
  checkTailsmanUpgradeRedPoint: (): boolean => App.tailsman.rules.reachesNextGrade(),
  checkTailsmanCardRp: (card: UpgradeTemp): boolean => App.tailsman.dots.card(card),
  checkTailsmanIllPointByType: (kind: number): boolean => App.tailsman.dots.cards(kind),
  checkTailsmanSkillItemRed: (talent: number): boolean => App.tailsman.rules.talent(talent).ok,
  checkTailsmanPillPoint: (): boolean => App.tailsman.rules.poolPill().ok,
};

type TailsmanChecks = typeof tailsmanChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TailsmanChecks {}
}
