/*
 * Draws the nodes of one floor into six fixed slots and keeps them current. updateFloor() switches
 * floors, and events make updateView() read the nodes anew from App.mine. Heartbeats call
 * refresh(), which requests the floor again unless the pretime on its shared area info is too
 * recent.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineOption } from "../protocol";
import { MineItemView } from "./MineItemView";

const SLOTS = 6;
const COLUMNS = 2;
const GRID = { x: 50, y: 40, across: 180, down: 168 } as const;
const REFRESH_MS = 5000;

const mapSkin = skin("MineMapView", () => {
  // Slots fill row by row: slot 3 is column 1 of row 1, so x is 50 + 180 = 230 and y is 40 + 168 =
  // 208.
  const slots = sequence(SLOTS).map((slot) =>
    Object.assign(new MineItemView(), {
      x: GRID.x + GRID.across * (slot % COLUMNS),
      y: GRID.y + GRID.down * Math.floor(slot / COLUMNS),
    }),
  );
  return { root: group({ width: 410, height: GRID.y + 3 * GRID.down }, ...slots), parts: { slots } };
});

/** The nodes of the selected floor. */
export class MineMapView extends BaseUI<PartsOf<typeof mapSkin>> {
  /** The floor on show. */
  floor = 0;

  constructor() {
    super("MineMapView", mapSkin);
  }

  updateFloor(floor: number): void {
    if (floor === this.floor) return;
    this.floor = floor;
    this.updateView();
    // refresh() gives up on a floor without area info, so the request for such a floor has to be
    // sent here.
    if (App.mine.getAreaInfoByAid(floor)) this.refresh();
    else MineMsgProxy.sendMineOption(MineOption.Area, floor);
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.refresh);
    this.refreshOn([GEvent.MINE_BATTLE_OVER], this.updateView);
    // During a fight the player's own changes are held back; MINE_BATTLE_OVER draws them.
    this.addGevent(GEvent.MINE_SELF_UPDATE, () => {
      if (!App.mine.battling) this.updateView();
    });
    this.addGevent(GEvent.MINE_NODE_UPDATE, this.updateView);
    this.addGevent(GEvent.MINE_AREA_UPDATE, (floors) => {
      const area = App.mine.getAreaInfoByAid(this.floor);
      if (!area || !floors.includes(this.floor)) return;
      area.pretime = GApp.timer;
      this.updateView();
    });
  }

  private updateView(): void {
    const ids = Object.keys(App.mine.getNodesByAid(this.floor) ?? {}).map(Number);
    ids.sort((a, b) => a - b);
    // Slots past the last node get id 0: with four nodes, slots 4 and 5 do.
    for (const [slot, view] of this.parts.slots.entries()) view.show(this.floor, ids[slot] ?? 0);
  }

  private refresh(): void {
    const area = App.mine.getAreaInfoByAid(this.floor);
    // Without a pretime the floor is due at once. Stamped at 8000, it is skipped at 12000 and
    // requested at 13000.
    if (!area || GApp.timer - (area.pretime ?? -REFRESH_MS) < REFRESH_MS) return;
    area.pretime = GApp.timer;
    MineMsgProxy.sendMineOption(MineOption.Area, this.floor);
  }
}

export const mineMap = builder(MineMapView);
