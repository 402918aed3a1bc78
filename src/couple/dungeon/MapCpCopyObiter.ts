/*
 * Runs the couples' dungeon on top of the common boss map, adding a side panel with the time left,
 * the thread between the partners, a floor banner and the skip countdown. Progress arrives through
 * `App.cp.cpCamInfo`: a raised `jumpCount` leads to a new banner and a new countdown.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";
import type { MapData } from "@/world/map/MapData";
import { RedThread } from "../bond/RedThread";
import { CpTrialMapView } from "../trial/CpTrialMapView";
import { CpCopyMapPassView } from "./CpCopyMapPassView";
import { CpCopyPassView } from "./CpCopyPassView";
import { LAST_FLOOR } from "./rules";

/** The couples' dungeon: floor follows floor until time runs out. */
export class MapCpCopyObiter extends BossMapObiter {
  protected override readonly exitQuestion = "monster_leave";
  private readonly floorView = new CpCopyMapPassView();
  private readonly skipView = new CpCopyPassView();
  private readonly firstJump = App.cp.cpCamInfo.jumpCount;

  constructor() {
    super({
      panels: [
        () => {
          // The panel gets the seconds that remain, not the full length, so coming back to a visit
          // doesn't restart its clock.
          const side = new CpTrialMapView(App.cp.camOverTime - App.clock.serverSecond, "CpCopyRightView");
          side.start();
          return side;
        },
        (map) => new RedThread(map),
      ],
    });
  }

  override dispose(): void {
    this.floorView.dispose();
    this.skipView.dispose();
    super.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.showFloor();
  }

  protected override addEvent(): void {
    super.addEvent();
    let shown = this.firstJump;
    const onChange = () => {
      const { jumpCount } = App.cp.cpCamInfo;
      // The event also fires for changes such as bought visits, which must not announce the floor
      // again or restart the countdown.
      if (jumpCount === shown) return;
      shown = jumpCount;
      this.showFloor();
      this.skipView.__passhandler();
    };
    this.events.addGevent(GEvent.CP_COPY_FREQUENCY, onChange);
  }

  private showFloor(): void {
    const { pass } = App.cp.cpCamInfo;
    // `pass` counts the floors already behind the couple: 99 announces floor 100, and 100
    // announces nothing.
    if (pass < LAST_FLOOR) this.floorView.show(pass + 1);
  }
}
