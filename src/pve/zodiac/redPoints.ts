/*
 * Decides whether the zodiac has something to do, and lists the events after which the answer may
 * differ. Held item counts are among them because raising a sign depends on the materials in hand.
 * The search stops at the first sign that qualifies.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { PlaneSwitch } from "../godsPlane/protocol";
import { activateVerdict, upgradeVerdict, zodiacSigns } from "./rules";

export const ZODIAC_EVENTS: readonly EventName[] = [
  "ZODIAC_UPDATE",
  "ATHENAFAVORINFO",
  "ATHENAACTINFO",
  ...HELD_COUNT_EVENTS,
];

const held = (tid: number): number => App.goods.getCountByTId(tid);

export const zodiacChecks = {
  /** A sign can be activated or raised. */
  checkZodiacRp: whileOpen(
    PlaneSwitch.Zodiac,
    () =>
      App.godsplane.checkGoddessAct(PlaneSwitch.Athena) &&
      zodiacSigns().some(
        (sign) => activateVerdict(App.godsplane, sign).ok || upgradeVerdict(App.godsplane, sign, held).ok,
      ),
  ),
};
