import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { type HitRecord, MapOutcome, type MapResult } from "@/world/map/protocol";
import type { ResultGoods } from "../maps/fightSlots";
import { byOutcome, resultOpeners } from "./resultOpeners";

declare module "@/world/map/protocol" {
  interface MapResult {
    /** The opponent in a fight between players. */
    oppo_name?: string;
    /** What the fight has added to the player's score in a contest, or taken from it. */
    points?: number;
  }
}

const openGeneralResult = byOutcome("ResultWinFrame");

/** Turns the result of a fight into the frame of its scene type (`App.result`). */
export class ResultManager {
  /** The goods of the last fight, until a frame or a controller clears them. */
  goodsList: ResultGoods = [];
  /** The damage that each companion has dealt, by its key. Whoever shows it empties it. */
  skgm_damageDir: Record<number, number> = {};

  getSceneType(mapId: number): number | undefined {
    return mapId === App.scene.mapId ? App.scene.sceneType : TemplateManager.getRow("maptemp", mapId)?.type;
  }

  openResult(mapId: number, outcome: number, result: MapResult): void {
    this.open(this.getSceneType(mapId), outcome, result);
  }

  resultCamp(result: MapResult): void {
    this.open(result.stype, result.r, result);
  }

  /** Rich text that names the opponent. */
  getBattleResultDesc({ r, oppo_name = "" }: MapResult): string {
    return Language.getString(r === MapOutcome.Win ? "result_pvp_win" : "result_pvp_loss", escapeMarkup(oppo_name));
  }

  clearGoodsList(): void {
    this.goodsList = [];
  }

  /** Only a companion's attribute record has a number for its key. */
  calculateSkgmBattleDamage({ k: key, l: hits }: HitRecord): void {
    if (typeof key !== "number") return;
    this.skgm_damageDir[key] = hits.reduce((sum, hit) => sum + hit.v, this.skgm_damageDir[key] ?? 0);
  }

  /** A player who has left the map is spared its result. */
  private open(sceneType: number | undefined, outcome: number, result: MapResult): void {
    if (sceneType !== App.scene.sceneType) return;
    const opener = resultOpeners.find(sceneType) ?? openGeneralResult;
    opener(outcome, result);
  }
}
