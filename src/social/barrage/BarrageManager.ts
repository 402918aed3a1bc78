import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { random } from "@/engine";
import { SceneType } from "@/world/map/rules";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What onlookers say, by occasion. */
    BARRAGE: Record<"opening" | "boss" | "warBand" | "hunter", readonly string[]>;
  }
}

/** The opening scene has no boss's node. */
const OPENING = 0;

/** The bullet comments that wait to be shown (`App.barrage`). Views take them from the front of these lists. */
export class BarrageManager {
  /** The most that move at once in a view. */
  readonly maxBarrage = 8;
  /** Comments run over the map. */
  isStart = false;
  mapBarrage: string[] = [];
  bteamCreateBarrage: string[] = [];
  familyBossBarrage: string[] = [];
  familyHunterBarrage: string[] = [];

  private occasion: "opening" | "boss" = "boss";

  static get instance(): BarrageManager {
    return singleton(BarrageManager);
  }

  /** Starts the comments on the present map, unless they run. */
  startBarrage(nodeId: number): void {
    if (this.isStart) return;
    this.isStart = true;
    this.occasion = nodeId === OPENING ? "opening" : "boss";
    this.initMapBarrage();
    void App.ui.showPopup("MapBarrageView");
  }

  stopBarrage(): void {
    if (!this.isStart) return;
    this.isStart = false;
    this.mapBarrage = [];
    DispatcherManager.dispatch(GEvent.BARRAGE_STOP);
  }

  /** Nobody comments on an ordinary stroll. */
  changType(sceneType: number): void {
    if (sceneType === SceneType.Chapter) this.stopBarrage();
  }

  initMapBarrage(): void {
    this.mapBarrage = shuffled(StaticData.BARRAGE[this.occasion]);
  }

  initBteamCreateBarrage(): void {
    this.bteamCreateBarrage = shuffled(StaticData.BARRAGE.warBand);
  }

  initFhunterBarrage(): void {
    this.familyHunterBarrage = shuffled(StaticData.BARRAGE.hunter);
  }
}

function shuffled(lines: readonly string[]): string[] {
  const rest = [...lines];
  return lines.flatMap(() => rest.splice(random.int(0, rest.length - 1), 1));
}
