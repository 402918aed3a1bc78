import { countHeld } from "@/advance/shared/cardTabs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { targetsDot } from "@/shop/target/targetPacks";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { PlaneTrack } from "../godsPlane/protocol";
import {
  blessingGrades,
  blessingVerdict,
  clothesParts,
  clothesPartVerdict,
  clothesSuitVerdict,
  isBlessingOpen,
} from "../godsPlane/rules/clothes";
import { CLOTHES_TARGETS } from "./protocol";

export const CLOTHES_EVENTS: readonly EventName[] = ["GOLDCLOTHES_INFO", "ATHENAFAVORINFO", ...HELD_COUNT_EVENTS];

const partRow = (part: number): UpgradeTemp | undefined => rowOf(PlaneTrack.ClothesPart, part);

export const canRaisePart = (part: number): Verdict => clothesPartVerdict(App.godsplane, partRow(part), countHeld);
export const canRaiseSuit = (): Verdict => clothesSuitVerdict(App.godsplane);
export const canBless = (part: number, slot: number): Verdict =>
  blessingVerdict(App.godsplane, partRow(part), slot, countHeld);

/** Whether a slot of an active part is open and holds nothing yet. */
export const isBlessingDue = (part: UpgradeTemp, slot: number): boolean =>
  App.godsplane.getGoldClothesPartGrade(part.sonType) > 0 &&
  isBlessingOpen(App.godsplane, part, slot) &&
  !App.godsplane.getGoldClothesAttrid(part.sonType, slot);

const checkGoldClothPartUpStepRp = (part: number): boolean => canRaisePart(part).ok;

/** Whether a blessing can be asked for in a slot or, of all slots together, whether one waits to be filled. */
function checkGoldClothesAttrItemRp(part: number, slot?: number): boolean {
  if (slot) return canBless(part, slot).ok;
  const row = partRow(part);
  if (!row) return false;
  return blessingGrades(row).some((_, index) => isBlessingDue(row, index + 1) || canBless(part, index + 1).ok);
}

/** Whether the whole suit or any part can rise. */
const checkGoldClothOneKeyRp = (): boolean =>
  canRaiseSuit().ok || clothesParts().some(({ sonType }) => checkGoldClothPartUpStepRp(sonType));

const checkGoldClothBlessRp = (): boolean => clothesParts().some(({ sonType }) => checkGoldClothesAttrItemRp(sonType));

/** The dots of the two pages. */
export const clothesDot = anyDot(
  { check: checkGoldClothOneKeyRp, events: CLOTHES_EVENTS },
  targetsDot(CLOTHES_TARGETS),
);
export const blessingDot: RedDot = { check: checkGoldClothBlessRp, events: CLOTHES_EVENTS };

export const clothesChecks = {
  checkGoldClothPartUpStepRp,
  checkGoldClothesAttrItemRp,
  /** The whole suit can rise. */
  checkGoldClothesUpStepRp: (): boolean => canRaiseSuit().ok,
  checkGoldClothOneKeyRp,
  checkGoldClothBlessRp,
};
