/*
 * Gives an opponent card its tap: without a fight left it shows a tip, otherwise it sends the
 * challenge if the scene may change.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { OpponentCard } from "@/pve/modes/mirror/OpponentCard";
import { ArenaMsgProxy } from "../ArenaMsgProxy";

export class ArenaPvpItem extends OpponentCard {
  constructor(place: number) {
    super("ArenaPvpItem", () => {
      if (App.arena.arenaVo.count <= 0) showTip("southrelic28");
      else if (App.scene.isCanSwitc()) ArenaMsgProxy.challenge(place);
    });
  }
}
