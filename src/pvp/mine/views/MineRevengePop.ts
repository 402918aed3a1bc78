/*
 * Ties the shared revenge pop-up to the mine: it redraws on the mine's info, reads the revenge
 * record from there and sends the chosen revenge as a mine option.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RevengePop } from "../../shared/revenge/RevengePop";
import { RevengeKind, type RevengeRecord } from "../../shared/revenge/rules";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineOption } from "../protocol";
import { MINE_BOUNTIES } from "../rules";

export class MineRevengePop extends RevengePop {
  constructor() {
    super("MineRevengePop", GEvent.MINE_INFO_UPDATE, MINE_BOUNTIES);
  }

  protected override record(): RevengeRecord {
    return App.mine.mineInfo.revenge;
  }

  protected override send(uid: number, kind: RevengeKind): void {
    // The kind is sent for Helped alone; any other goes out as undefined.
    MineMsgProxy.sendMineOption(MineOption.Revenge, uid, kind === RevengeKind.Helped ? kind : undefined);
  }
}
