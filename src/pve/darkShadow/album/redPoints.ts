/*
 * Defines the two red dots of the harmony album, one for the harmony suit and one for the spirit
 * fires, shared by the tab and the buttons on its page.
 */
import { FireManager } from "@/advance/fire/FireManager";
import { fireSystem } from "@/advance/fire/fireSystem";
import { fireChecks } from "@/advance/fire/redPoints";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { Line } from "@/role/suits/luohou/lines";
import { LINE_EVENTS, suitChecks } from "@/role/suits/redPoints";

export const suitDot: RedDot = { check: () => suitChecks.checkNGodSuitRP(Line.Harmony), events: LINE_EVENTS };
export const fireDot: RedDot = {
  check: whileOpen(fireSystem.switchId, fireChecks.checkFireRedPoint),
  events: FireManager.instance.events,
};
