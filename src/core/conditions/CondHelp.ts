import { msgTip } from "../ui/msgTip";
import { checkReachByCondType } from "./addCondition";
import { getCondDescByCond } from "./conditionTexts";

/** The entry condition of a camp, a tower or a boss. */
export interface CampCondition {
  con?: number;
  conval?: number;
}

/** The conditions of camp records. A record that names no type asks for nothing. */
export const CondHelp = {
  isReach: (type = 0, value = 0): boolean => !type || checkReachByCondType(type, value),
  isReachByTemp: (camp: CampCondition | undefined): boolean => !!camp && CondHelp.isReach(camp.con, camp.conval),
  getCondText: (type = 0, value = 0): string => (type ? getCondDescByCond(type, value) : ""),

  showCondTip(camp: CampCondition | undefined): void {
    if (camp) msgTip(CondHelp.getCondText(camp.con, camp.conval));
  },
};
