import { App } from "../App";
import type { PrivilegeTemp } from "../config/rows";
import { SwitchId } from "../switches/SwitchId";
import { msgTip } from "../ui/msgTip";
import { type ConditionSubject, checkReachByCondType, conditionTypes } from "./addCondition";
import { describeAlternatives, getCondDescByCond, getCondDescByTemp } from "./conditionTexts";
import { checkGPackageValue, getCondDescByTemp2, isGPackCanShowByTemp } from "./giftPackConditions";
import { PrivilegeTempCate } from "./PrivilegeTempCate";
import { isReachByNumber, isRowReached, OPEN_CONDITIONS } from "./rules";

const rowById = (id: number) => PrivilegeTempCate.instance.getTempById(id);
const rowsOf = (masterType: number, sonType: number) =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(masterType, sonType);

function isReachByTemp(row: PrivilegeTemp | undefined): boolean {
  return isRowReached(row, checkReachByCondType);
}

function describeOpenCondition(switchId: number): string {
  return getCondDescByTemp(rowsOf(OPEN_CONDITIONS, switchId)[0]);
}

/** Turns a condition into a yes or no, a progress value or a text. A missing row gives false, 0 or the empty text. */
export const PrivilegeHelp = {
  checkReachByCondType,
  isReachByTemp,
  isReachByNumber,
  isReach: (id: number): boolean => isReachByTemp(rowById(id)),
  isReachByMasTypeAndSonType: (masterType: number, sonType: number): boolean =>
    isReachByTemp(rowsOf(masterType, sonType)[0]),

  getCondProValue: (type: number, subject?: ConditionSubject): number =>
    conditionTypes.get(type)?.progress?.(subject) ?? 0,
  getCondGrade: (id: number): number => rowById(id)?.condictionValue ?? 0,
  openConValue: (switchId: number): number => rowsOf(OPEN_CONDITIONS, switchId)[0]?.condictionValue ?? 0,

  getCondDescByCond,
  getCondDescByTemp,
  getCondDesc: (id: number): string => getCondDescByTemp(rowById(id)),
  getCondDescByType: describeOpenCondition,
  isDescBySubtype: describeOpenCondition,
  isDescByMasTypeAndSubtype: (masterType: number, sonType: number): string =>
    getCondDescByTemp(rowsOf(masterType, sonType)[0]),

  isGPackCanShowByTemp,
  checkGPackageValue,
  getCondDescByTemp2,

  /**
   * Whether a function's open condition lets the player in. Unlike `SwitchHelps.isopen` it is false without a
   * condition, ignores the server's switch, and stays true once the function has been unveiled.
   */
  isOpenBySubtype(switchId: number, withTip = true): boolean {
    const rows = rowsOf(OPEN_CONDITIONS, switchId);
    if (rows.length === 0) return false;
    const unveiled = switchId !== SwitchId.Athena && !App.openfeatures.getStatus(switchId);
    if (unveiled || rows.some(isReachByTemp)) return true;
    if (withTip) msgTip(describeAlternatives(rows));
    return false;
  },
};
