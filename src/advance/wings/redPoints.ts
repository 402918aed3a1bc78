import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const pinionChecks = {
  checkPinionRedPoint: (): boolean => App.pinion.dots.any(),
  checkPinionUpgradeRedPoint: (): boolean => App.pinion.rules.reachesNextGrade(),
  checkPinionCardRP: (card: UpgradeTemp): boolean => App.pinion.dots.card(card),
  checkPinionIllPointByType: (kind: number): boolean => App.pinion.dots.cards(kind),
  checkPinionFetterPoint: (fetter: UpgradeTemp): boolean => App.pinion.rules.fetter(fetter.sonType).ok,
  checkPinionSkillItemRed: (talent: number): boolean => App.pinion.rules.talent(talent).ok,
};

type PinionChecks = typeof pinionChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PinionChecks {}
}
