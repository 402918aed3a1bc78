import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

export const petChecks = {
  checkPetTogRedPoint: (): boolean => App.pet.dots.any(),
  checkPetIllPoint: (): boolean => App.pet.dots.cards(),
  checkPetIllPointByType: (kind: number): boolean => App.pet.dots.cards(kind),
  checkPetUpStarPoint: (card: UpgradeTemp): boolean => App.pet.rules.star(card.sonType).ok,
  checkPetPillPoint: (): boolean => App.pet.rules.poolPill().ok,
};

type PetChecks = typeof petChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PetChecks {}
}
