/*
 * Decides where the treasures show red points, from a single treasure up through its slot to the
 * page and the line-up tab. A slot is marked when a treasure in it can gain a star, be infused or
 * give a gift, or when an idle one could improve the fight places. The answers are worked out from
 * App.shikigami on each call, and TREASURE_EVENTS tells views when to ask again.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { cardChecks } from "@/advance/shared/redPoints";
import { starStock } from "@/advance/shared/rules/starRules";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { areSummonsOpen, openSlots } from "../frame/openSlots";
import { openFightPlaces } from "../growth/fightPlaces";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";
import { slotOf } from "../model/rules";

export const TREASURE_EVENTS: readonly EventName[] = ["SKG_TREASURE", "GOODS_UPDATE", "SHIKIGAMI_USE_UPDATE"];

/** Whether a treasure's own items suffice for its next star, without the substitute. */
function checkSkgTCardRed(treasure: number): boolean {
  const row = rowOf(SkgmType.Treasure, treasure);
  const star = App.shikigami.getSkgTreasureStar(treasure);
  if (!row || star >= row.maxgrade) return false;
  const { need, own } = starStock(row, star, countHeld);
  return own.count >= need;
}

const checkSkgTZhuLingRed = (treasure: number): boolean => App.shikigami.infuseVerdict(treasure, countHeld).ok;

/** Whether a treasure has anything to do or to take. */
const checkTreasure = (treasure: UpgradeTemp): boolean =>
  checkSkgTCardRed(treasure.sonType) || checkSkgTZhuLingRed(treasure.sonType) || cardChecks.checkActiveGiftRP(treasure);

/** Whether an idle treasure could take an empty fight place, or that of a weaker one. */
function checkSkgTFightRed(slot: number): boolean {
  const { shikigami } = App;
  // Just the first idle treasure is compared, so this relies on idleTreasures putting the
  // strongest at the front.
  const [strongest] = shikigami.idleTreasures(slot);
  if (!strongest) return false;
  // A place holding 0 is empty and can be filled by any treasure. Otherwise the idle one must be
  // strictly stronger: 500 against 500 gives no dot, 501 does.
  const isWeaker = (treasure: number) =>
    treasure === 0 || shikigami.getTreasureTotalCap(strongest) > shikigami.getTreasureTotalCap(treasure);
  return openFightPlaces(checkReachByCondType).some((place) => isWeaker(shikigami.getFightSubByIndex(slot, place)));
}

/** The treasures of a slot. A hidden one shows itself once the player can have it. */
export function listedTreasures(slot: number): UpgradeTemp[] {
  const { shikigami } = App;
  // The filters return a new array, so the in-place sort leaves the rows from rowsOf in their
  // order. A hidden treasure passes with at least one star, or when its own items suffice for the
  // next.
  return rowsOf(SkgmType.Treasure)
    .filter((treasure) => slotOf(treasure) === slot)
    .filter(({ hide, sonType }) => !hide || shikigami.getSkgTreasureStar(sonType) > 0 || checkSkgTCardRed(sonType))
    .sort(shikigami.skgTreasureSort);
}

/**
 * A slot still at grade 0 stays without a dot, whatever its treasures could do.
 */
const checkSkgTSelectTogRed = (slot: number): boolean =>
  App.shikigami.getGradeByType(slot) > 0 && (checkSkgTFightRed(slot) || listedTreasures(slot).some(checkTreasure));

export const treasureChecks = {
  checkTreasure,
  checkSkgTCardRed,
  checkSkgTZhuLingRed,
  checkSkgTFightRed,
  checkSkgTSelectTogRed,
  checkSkgTPageRed: whileOpen(ShikigamiSwitch.Treasures, () =>
    openSlots().some(({ sonType }) => checkSkgTSelectTogRed(sonType)),
  ),
  checkSkgmFightTog2Rp: whileOpen(
    ShikigamiSwitch.Treasures,
    () => areSummonsOpen() && openSlots().some(({ sonType }) => checkSkgTFightRed(sonType)),
  ),
};
