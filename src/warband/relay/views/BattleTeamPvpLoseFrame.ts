/*
 * Shows both line-ups under their names when a relay ends, with the fallen marked. The two
 * exported frames share their rows and differ in id and look alone, which `relayFrame` binds for
 * them. The rows read `App.bt`, so the form and the list of the fallen must be up to date before a
 * frame is built.
 */
import { type ResultLook, ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { App } from "@/core/App";
import { sequence } from "@/core/utils/lists";
import { type DisplayObject, row } from "@/engine";
import { heading, sectionHeading, spacing } from "@/widgets/theme";
import type { RelayFighter } from "../../model/modeRecords";
import { BAND_SIZE } from "../../model/rules";
import { BattleTeamPvpMemberItem } from "./BattleTeamPvpMemberItem";

/** How the two sides stood at the end of a relay. */
class RelayResultFrame extends BaseResultFrame {
  protected override createRows(): DisplayObject[] {
    const { self, other, names = ["", ""] } = App.bt.pvpPlayerForm;
    return [
      sectionHeading(heading({ text: names[0] })),
      lineUp(self),
      sectionHeading(heading({ text: names[1] })),
      lineUp(other),
    ];
  }
}

/**
 * A side left undefined becomes a row of empty places.
 */
function lineUp(fighters: readonly RelayFighter[] = []): DisplayObject {
  const items = sequence(BAND_SIZE).map((place) => new BattleTeamPvpMemberItem(fighters[place]));
  // Without a list of fighters `mark` shows the fallen and lights nobody, as the fight is over.
  for (const item of items) item.mark();
  return row({ gap: spacing.md, justify: "center" }, ...items);
}

/**
 * Returns a base class with id and look filled in, so its subclasses can be made without
 * arguments.
 */
const relayFrame = (id: string, look: ResultLook) =>
  class extends RelayResultFrame {
    constructor() {
      super(id, look);
    }
  };

export class BattleTeamPvpWinFrame extends relayFrame("BattleTeamPvpWinFrame", ResultLooks.victory) {}
export class BattleTeamPvpLoseFrame extends relayFrame("BattleTeamPvpLoseFrame", ResultLooks.defeat) {}
