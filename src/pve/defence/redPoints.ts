/*
 * Decides when the defence shows a red point: its switch is open, the zodiac is active and at
 * least one ticket is held.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { PlaneSwitch } from "../godsPlane/protocol";
import { DefenceGoods } from "./protocol";

/**
 * The counts of held items belong here because the check depends on the tickets.
 */
export const DEFENCE_EVENTS: readonly EventName[] = ["ZODIAC_UPDATE", "ATHENA_DEFEND_INFO", ...HELD_COUNT_EVENTS];

export const defenceChecks = {
  /** A run is left today. */
  checkAthenaDefendRp: whileOpen(
    PlaneSwitch.AthenaDefend,
    () => App.towerDefend.checkCanChallenge() && App.goods.getCountByTId(DefenceGoods.Ticket) > 0,
  ),
};
