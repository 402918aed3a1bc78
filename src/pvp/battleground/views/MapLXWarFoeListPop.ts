import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { MuitFoeListFrame } from "@/pve/modes/hud/MuitFoeListFrame";
import { distanceTo } from "../rules";

/** The foes of a battle, the nearest first and the fallen last. */
export class MapLXWarFoeListPop extends MuitFoeListFrame {
  constructor() {
    super("MapLXWarFoeListPop");
  }

  protected override listed(roles: readonly RoleHandler[]): RoleHandler[] {
    const { playerHandler } = App.player;
    return [...roles].sort(
      (a, b) => Number(a.isDie) - Number(b.isDie) || distanceTo(playerHandler, a) - distanceTo(playerHandler, b),
    );
  }
}
