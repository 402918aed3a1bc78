import type { ResultGoods } from "@/battle/maps/fightSlots";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import { App } from "@/core/App";
import { Slot } from "@/core/features/Slot";
import { MapOutcome } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";

/** When the stories of a trigger event are told. */
export const StoryPhase = { PopOpens: 1, BeforeFight: 2, AfterResult: 3 } as const;

/** The key of a phase's story, for the trigger event whose map is being played. */
export const eventStorySlot = new Slot<(phase: number) => string | undefined>("stories of trigger events");

/** The camp of a story event: one story comes before the fight, and another between a victory and its drops. */
export class MapStoryCampObiter extends MapRoleObiter {
  override startRun(): void {
    this.tell(StoryPhase.BeforeFight, () => {
      // The server's clock has run on, so the result may have come first.
      if (this._mapStatus === MapStatus.Waiting) return;
      super.startRun();
      this.checkNextAction();
    });
  }

  /** Whoever has lost has yet to earn the end of the tale. */
  protected override dropResultGoods(goods?: Readonly<ResultGoods>): void {
    if (this._mapResult?.r === MapOutcome.Win) this.tell(StoryPhase.AfterResult, () => super.dropResultGoods(goods));
    else super.dropResultGoods(goods);
  }

  private tell(phase: number, done: () => void): void {
    const key = eventStorySlot.get()?.(phase);
    if (key) App.story.play(key, this.whileOnMap(done));
    else done();
  }
}
