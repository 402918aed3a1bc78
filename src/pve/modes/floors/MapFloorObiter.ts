import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import type { ResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { FloorRewardView } from "../hud/FloorRewardView";
import { FloorRequest } from "./protocol";

/**
 * A camp of which each floor has a result of its own. After a won one the next begins on the same map, as soon as the
 * result's frame has closed; its opener must be a `floorOpener`.
 */
export abstract class MapFloorObiter extends MapBattleObiter {
  protected override readonly exitQuestion: string = "camp_leave";
  private hasWon = false;
  private isNextFloor = true;

  /** The floor that is being fought, counted from 1. */
  protected abstract readonly floor: number;
  /** Whether there is another one. */
  protected abstract readonly hasNext: boolean;
  /** What the floor gives, for the panel over the map. */
  protected abstract readonly rewards: readonly GoodsAmount[];

  private readonly rewardView = new FloorRewardView();

  override dispose(): void {
    super.dispose();
    this.rewardView.dispose();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.RESULT_CLOSE, this.__resultCloseHandler, this);
  }

  /** Hook: a mode with a request of its own asks for the next floor here. */
  protected askForNext(): void {
    App.socket.sendArgs(FloorRequest.next);
  }

  protected override onNodesAdded(): void {
    if (this.isNextFloor) this.beginFloor();
    this.isNextFloor = false;
    if (this._mapStatus === MapStatus.Waiting) this.startRun();
    this.meetFloor();
  }

  /** Hook: the player turns to the floor's guard. */
  protected meetFloor(): void {
    this.checkNextAction();
  }

  /** Each floor is a match for an unhurt player. */
  private beginFloor(): void {
    this._playerHandler.revive();
    this.showLayer();
  }

  protected showLayer(): void {
    new MapLayersEffect().show(this.floor);
    this.rewardView.show(this.floor, this.rewards);
  }

  protected override __mapResultHandler(result: MapResult): void {
    this.hasWon = result.r === MapOutcome.Win;
    this.isNextFloor = true;
    super.__mapResultHandler(result);
  }

  /** The frame of a sweep, made on a screen over the map, says nothing about the floor that is being fought. */
  private __resultCloseHandler(): void {
    if (this._mapStatus !== MapStatus.Waiting || this._mapResult) return;
    if (this.hasWon && this.hasNext) this.askForNext();
    else this.exit();
  }
}

const STAYS_ON_MAP = false;

/** The result opener of such a camp: closing the frame does not leave the map, the controller does. */
export function floorOpener(win: PopupId, loss: PopupId = "ResultLoseFrame"): ResultOpener {
  return (outcome, result) => {
    const frame = outcome === MapOutcome.Win ? win : loss;
    void App.ui.showPopupByName(frame, [result, STAYS_ON_MAP]).then((popup) => {
      if (!popup) DispatcherManager.dispatch(GEvent.RESULT_CLOSE);
    });
  };
}
