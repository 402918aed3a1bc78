/*
 * Works out the red dots of the artifact page from the bottom up: a piece is due when its verdict
 * is ok, a card when some piece is, a slot when some listed card is, and the page when some open
 * slot is or the god wares have a dot. The card check also helps to decide which hidden cards are
 * listed, so a hidden card with a piece to raise can light its slot.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openSlots } from "../frame/openSlots";
import { piecesOf } from "../growth/state/ArtifactState";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";

export const ARTIFACT_EVENTS: readonly EventName[] = [
  "UPDATE_SHIKIG_ARTIFA",
  "GOODS_UPDATE",
  "SHIKIGAMI_STAR_UPDATE",
  "SHIKIGAMI_AWAKE_PATCH",
];

const checkSkgmGodWeaponUpgRed = (piece: number): boolean =>
  App.shikigami.artifactVerdict(rowOf(SkgmType.Artifact, piece), countHeld).ok;

const checkSKMCardRed2 = (card: number): boolean =>
  piecesOf(card).some(({ sonType }) => checkSkgmGodWeaponUpgRed(sonType));

/** The cards of a slot that have an artifact. A hidden one shows itself with its card or its first piece. */
export function artifactCards(slot: number): UpgradeTemp[] {
  const { shikigami } = App;
  // One reason is enough for a hidden card: a star above 0, `treasureIsAct`, or a piece that can
  // be raised now.
  const isListed = ({ hide, sonType }: UpgradeTemp) =>
    !hide || shikigami.getStarByType(sonType) > 0 || shikigami.treasureIsAct(sonType) || checkSKMCardRed2(sonType);
  // A `p6` that is missing or not a number fails `> 0`, so that card drops out. The sort works on
  // the new array from `filter` and leaves the order of the source alone.
  return shikigami
    .getStarTempArr(slot)
    .filter((card) => Number(card.p6) > 0 && isListed(card))
    .sort(shikigami.skgmTreasureSort);
}

const checkSKMTopItemRed3 = (slot: number): boolean =>
  artifactCards(slot).some(({ sonType }) => checkSKMCardRed2(sonType));

export const artifactChecks = {
  checkSkgmGodWeaponUpgRed,
  checkSKMCardRed2,
  checkSKMTopItemRed3,
  /** The page is also the way to the god wares. */
  checkSKMPageRed3: whileOpen(
    ShikigamiSwitch.Artifacts,
    (): boolean => openSlots().some(({ sonType }) => checkSKMTopItemRed3(sonType)) || RedPointUtils.checkGodWareRed(),
  ),
};
