import { App } from "@/core/App";
import { openSlots } from "../frame/openSlots";
import { slotChecks } from "../slots/redPoints";

export const lineUpChecks = {
  /** Whether an active slot has a rarer card to field. */
  checkSkgmFightTog1Rp: (): boolean =>
    openSlots().some(
      ({ sonType }) => App.shikigami.getGradeByType(sonType) > 0 && slotChecks.checkSkgmFightRPByStype(sonType),
    ),
};
