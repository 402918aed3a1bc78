import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { PVP_SWITCH } from "./protocol";
import { pvpConf, waitingBox } from "./rules";

export const PVP_EVENTS = ["CP_PVP_NOR_INFO", "CP_PVP_HP_DEL", "CP_CPINFO", "GOODS_UPDATE", "CHAPTER_CHANGE"] as const;

/** The tickets suffice for a run. */
export const canEnterPvp = (): boolean => App.cp.getCpPvpTicket() >= pvpConf().needed;

/** A run can begin or go on, or a box waits. */
const checkCpPvpTogRedPoint = whileOpen(PVP_SWITCH, () => {
  const { cpInfo, cpPvpInfo } = App.cp;
  return cpInfo.isMarried && (cpPvpInfo.life > 0 || canEnterPvp() || waitingBox(cpPvpInfo) >= 0);
});

export const pvpChecks = { checkCpPvpTogRedPoint };
