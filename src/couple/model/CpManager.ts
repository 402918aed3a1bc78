import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "@/pve/campaign/camps";
import { couplePower } from "../bond/coupleShares";
import { stageOn } from "../npc/protocol";
import { CpInfo } from "./CpInfo";
import { FightState } from "./FightState";
import type { Invitation, NpcMarriage } from "./protocol";
import { COUPLE_VISITED } from "./rules";

/** The player's marriage and what leads to one (`App.cp`). */
export class CpManager extends FightState {
  /** The couple's page has yet to play the wedding. */
  needShowEff = false;
  /** Back on the chapter map and out of any fight, the couple's screen opens by itself. */
  isOpenCp = false;
  readonly cpInfo = new CpInfo();
  /** Those who have answered the player's post, by id. */
  inviteInfo: Record<number, Invitation> = {};
  cpNpcInfo: NpcMarriage = {};
  /** The spirit spouse's stages that are done, by map. */
  cpNpcStateInfo: Record<number, number> = {};

  static get instance(): CpManager {
    return singleton(CpManager);
  }

  /** Until the player has ever looked in, the button on the main screen calls. */
  get isFirst(): boolean {
    return !App.funny.checkHasClick(COUPLE_VISITED);
  }

  /** The power that all of the couple's features give the player. */
  getTotalFightCap(): number {
    return couplePower();
  }

  /** The stage of the spirit spouse of that `NpcStage`. */
  getNpcTempByType(kind: number): CampTemp | undefined {
    return stageOn(StaticData.CP_NPC_MAPS[kind] ?? 0);
  }

  /** Whether the stage on that map is done. */
  getCpnpcState(mapId: number): boolean {
    return Boolean(this.cpNpcStateInfo[mapId]);
  }
}
