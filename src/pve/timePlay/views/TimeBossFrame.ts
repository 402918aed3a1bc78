/*
 * Holds the two pages on a world's boss under one frame and keeps the world that they share. The
 * world comes in through turnTo, goes on to the pages as their parameter and is read by the dots
 * whenever they are checked. It is stored again with the open tab in openParams.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TIME_WORLDS, TimeBossTab, type TimeWorld } from "../protocol";
import { hasBossFallen, TIME_PLAY_EVENTS, timeChecks } from "../redPoints";
import { MoonTimeTravelView } from "./MoonTimeTravelView";
import { NewTimeBossView } from "./NewTimeBossView";

/** A world's boss. It opens with a `TimeBossTab` and the world. */
export class TimeBossFrame extends TabFrame {
  /**
   * The tabs are given as a function because this cannot be read before super returns, and so that
   * their params take the world of the moment.
   */
  private world: TimeWorld = 1;

  constructor() {
    super(
      UIConst.TIME_BOSS,
      () => [
        {
          key: TimeBossTab.Hits,
          name: "hitBtn",
          label: "time_boss",
          page: () => new NewTimeBossView(),
          params: [this.world],
          redDot: { check: () => hasBossFallen(this.world), events: TIME_PLAY_EVENTS },
        },
        {
          key: TimeBossTab.Fight,
          name: "fightBtn",
          label: "time_fight",
          page: () => new MoonTimeTravelView(),
          params: [this.world],
          redDot: { check: () => timeChecks.checkTimeBossRpByType(this.world), events: TIME_PLAY_EVENTS },
        },
      ],
      { background: sceneryName("time_boss") },
    );
  }

  protected override turnTo(key?: TabKey, wanted?: unknown): void {
    // Anything that is not one of TIME_WORLDS, undefined included, keeps the present world. The
    // field has to be set before super.turnTo, as the tabs read it.
    this.world = TIME_WORLDS.find((world) => world === wanted) ?? this.world;
    super.turnTo(key, this.world);
  }

  /** The way back leads to the same world. */
  protected override tabChanged({ key }: Tab): void {
    this.openParams = [key, this.world];
  }
}
