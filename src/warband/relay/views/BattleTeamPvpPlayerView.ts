/*
 * Keeps one side's line-up at the left or right edge of the map and marks it as the relay goes on.
 * A fight event brings the uids of those who fight, a fall event only asks for a redraw, and both
 * end in `updateView`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { glassPanel, spacing } from "@/widgets/theme";
import type { RelayFighter } from "../../model/modeRecords";
import { BattleTeamPvpMemberItem } from "./BattleTeamPvpMemberItem";

const lineUpSkin = (fighters: readonly RelayFighter[], isLeft: boolean) =>
  skin("BattleTeamPvpPlayerView", () => {
    // One item for each fighter given, without empty places for a smaller side.
    const items = fighters.map((fighter) => new BattleTeamPvpMemberItem(fighter));
    const place = isLeft ? { left: 4 } : { right: 4 };
    return {
      root: glassPanel({ ...place, verticalCenter: 0, padding: spacing.xs, gap: spacing.xs }, ...items),
      parts: { items },
    };
  });

/** The line-up of one side, at its edge of the map. */
export class BattleTeamPvpPlayerView extends BaseUI<PartsOf<ReturnType<typeof lineUpSkin>>> {
  /**
   * Remembered from the last fight event, because a redraw after a fall brings no uids of its own.
   */
  private fighting: readonly number[] = [];

  constructor(fighters: readonly RelayFighter[], isLeft: boolean) {
    super("BattleTeamPvpPlayerView", lineUpSkin(fighters, isLeft));
    // Joins its layer on construction, so there is no separate `show` to call.
    App.layer.addToLayer(this, Layer.Bars);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.BATTLE_TEAM_PVP_FIGHT, (fighting) => {
      this.fighting = fighting;
      this.updateView();
    });
    this.refreshOn([GEvent.BT_PVP_FALLEN], this.updateView);
  }

  private updateView(): void {
    for (const item of this.parts.items) item.mark(this.fighting);
  }
}
