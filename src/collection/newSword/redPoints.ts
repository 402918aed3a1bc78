import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { NEW_SWORD_SWITCH, SwordType } from "./protocol";

/** What depends on the swords' switch needs no asking while that is closed. */
const whileOpen =
  <Args extends unknown[]>(check: (...args: Args) => boolean) =>
  (...args: Args): boolean =>
    isopen(NEW_SWORD_SWITCH, false) && check(...args);

const swords = (): number[] => rowsOf(SwordType.Star).map(({ sonType }) => sonType);

const canRaisePart = (part: number): boolean => App.ns.partVerdict(part).ok;
const canRaiseUpPart = (part: number): boolean => App.ns.upPartVerdict(part).ok;
const starGrows = (sword: number): boolean =>
  App.ns.starVerdict(sword).ok || App.ns.getStarPartSubVec(sword).some(canRaisePart);
const upGrows = (sword: number): boolean =>
  App.ns.reachesNextGrade(sword) || App.ns.getUpPartSubVec(sword).some(canRaiseUpPart);
const positionWaits = (position: number): boolean => App.ns.positionWaits(position);
const anyPositionWaits = (): boolean => App.ns.positions().some(({ sonType }) => positionWaits(sonType));

export const newSwordChecks = {
  nSStarPartRed: whileOpen(canRaisePart),
  nSStarCardRed: whileOpen(starGrows),
  nSStarTypeTog: whileOpen((type: number) => App.ns.getSubTypeVecByP(type).some(starGrows)),
  nSStarPageRed: whileOpen(() => swords().some(starGrows)),
  nSUpPartRed: whileOpen(canRaiseUpPart),
  nSUpCardRed: whileOpen(upGrows),
  nSUpTypeTog: whileOpen((type: number) => App.ns.getSubTypeVecByP(type).some(upGrows)),
  nSUpPageRed: whileOpen(() => swords().some(upGrows)),
  nSFightPosRed: whileOpen(positionWaits),
  nSFightPageRed: whileOpen(anyPositionWaits),
  newSwordEnter: whileOpen(() => swords().some((sword) => starGrows(sword) || upGrows(sword)) || anyPositionWaits()),
};

type NewSwordChecks = typeof newSwordChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NewSwordChecks {}
}
