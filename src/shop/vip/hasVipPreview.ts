import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { StringUtil } from "@/core/utils/StringUtil";
import { VIP_PREVIEW_ROWS } from "./protocol";

/** Whether a milestone is ahead of a player who has begun to pay, or promised to one who has not. */
export function hasVipPreview(): boolean {
  const grades = (App.vip.getVipPreConf() ?? []).map(([grade = 0]) => grade);
  const [first = 0] = grades;
  const isBetween = App.vip.svipGrade >= first && App.vip.svipGrade < (grades.at(-1) ?? 0);
  return isBetween || (PrivilegeTempCate.instance.getMasTypeTempByMas(VIP_PREVIEW_ROWS) ?? []).some(isPromised);
}

/** A promise stands from the conditions in `p3` until those in `p4`. */
function isPromised({ p3, p4 }: PrivilegeTemp): boolean {
  return areReached(p3) && !areReached(p4);
}

function areReached(conditions: PrivilegeTemp["p3"] = ""): boolean {
  return StringUtil.getDoubleNumArrBySplit(String(conditions)).every(([type = 0, value = 0]) =>
    checkReachByCondType(type, value),
  );
}
