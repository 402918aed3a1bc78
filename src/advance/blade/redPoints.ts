import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const bladeChecks = {
  checkBladeRedPoint: (): boolean => App.blade.dots.any(),
  checkBladeCardRp: (card: UpgradeTemp): boolean => App.blade.dots.card(card),
  checkBladeUpStarPoint: (card: UpgradeTemp): boolean => App.blade.rules.star(card.sonType).ok,
  checkBladeIllPointByType: (kind: number): boolean => App.blade.dots.cards(kind),
  checkBladeSkillItemRed: (talent: number): boolean => App.blade.rules.talent(talent).ok,
  checkBladePillPoint: (): boolean => App.blade.rules.poolPill().ok,
};

type BladeChecks = typeof bladeChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BladeChecks {}
}
