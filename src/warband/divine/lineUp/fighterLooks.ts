/*
 * Answers how a fighter looks and what is said about its kind, so that callers need not tell the
 * three kinds apart. Each function takes a growth row, branches on its masType and asks the
 * manager that keeps the matching state. Rows that are neither Athena's nor a companion's fall
 * through to the phantom branch.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { goddessModel } from "@/pve/athena/athenaArt";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { companionHead } from "@/shikigami/frame/companionHead";
import { presentRow } from "@/shikigami/model/rules";
import { divineArt } from "../divineArt";
import { FighterKind } from "../protocol";

interface KindTexts {
  label: string;
  /** Why a fighter can't be put up twice. */
  duplicate: string;
  /** What is missing while the player can have none. */
  closed: string;
  /**
   * Asked anew at each call, since the answer can change while the player goes on.
   */
  isOpen(): boolean;
}

export const kindTexts: Readonly<Record<FighterKind, KindTexts>> = {
  [FighterKind.Athena]: {
    label: "dexp_36_1",
    duplicate: "divineExp22",
    closed: "divineExp19",
    isOpen: () => App.godsplane.checkGoddessAct(PlaneSwitch.Athena),
  },
  [FighterKind.Phantom]: {
    label: "dexp_36_2",
    duplicate: "phantom019",
    closed: "divineExp18",
    // Grade 0 of the main skill means that the kind is still closed; from grade 1 on it is open.
    isOpen: () => App.phd.god.getMainSkillGrade() > 0,
  },
  [FighterKind.Companion]: {
    label: "dexp_36_3",
    duplicate: "shikigami126",
    closed: "shikigami_slot_empty",
    isOpen: () => true,
  },
};

const isCompanion = ({ masType }: UpgradeTemp): boolean => masType === FighterKind.Companion;
const isAthena = ({ masType }: UpgradeTemp): boolean => masType === FighterKind.Athena;

export function fighterIcon(row: UpgradeTemp): string {
  if (isAthena(row)) return divineArt.goddess(row.sonType);
  // A phantom is pictured by the goods that its row costs.
  return isCompanion(row) ? companionHead(row) : IconManager.getGoodsIconSrc(costOf(row).tid);
}

export function fighterModel(row: UpgradeTemp): string {
  if (isAthena(row)) return goddessModel(row.sonType);
  // A companion's row is first exchanged for the one that fits its legend grade, so its model can
  // differ from the plain row's. A phantom's row is used as it stands.
  const shown = isCompanion(row) ? presentRow(row, App.shikigami.getLegendSKgmGrade(row.sonType)) : row;
  // A row without a model gives an empty string, so callers get text in either case.
  return shown.modulstr ?? "";
}

/**
 * A companion's quality comes from its legend state, not from the row; the others read the row,
 * with 0 when it names none.
 */
export const fighterQuality = (row: UpgradeTemp): number =>
  isCompanion(row) ? App.shikigami.getLegendSkgmQua(row) : (row.qua ?? 0);

export function fighterStars(row: UpgradeTemp): number {
  // Athena has no stars, so 0 is returned before the phantom lookup could be asked with her type.
  if (isAthena(row)) return 0;
  return isCompanion(row) ? App.shikigami.getStarByType(row.sonType) : App.phd.getStarGrade(row.sonType);
}
