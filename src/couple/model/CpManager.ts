import { singleton } from "@/core/utils/singleton";
import { WallState } from "../wall/WallState";
import { CpInfo } from "./CpInfo";
import type { Invitation, NpcMarriage } from "./protocol";

/** The player's marriage and what leads to one (`App.cp`). */
export class CpManager extends WallState {
  /** Until the player has looked in, the button on the main screen calls. */
  isFirst = true;
  /** The couple's page has yet to play the wedding. */
  needShowEff = false;
  /** Back on the chapter map, the couple's screen opens by itself. */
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

  getCpnpcState(mapId: number): boolean {
    return Boolean(this.cpNpcStateInfo[mapId]);
  }
}
