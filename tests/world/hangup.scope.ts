import { BattleData } from "@/battle/records/BattleData";
import { RobotVO } from "@/battle/records/RobotVO";
import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { App } from "@/core/App";
import { MapBattleObiter } from "@/world/controllers/MapBattleObiter";
import { MapRoleObiter } from "@/world/controllers/MapRoleObiter";

declare module "@tests/driver/page/scope" {
  interface Scope {
    fight: typeof fight;
  }
}

function controller(): MapBattleObiter {
  const current = App.scene.scene?.battleObiter;
  if (current instanceof MapBattleObiter) return current;
  throw new Error("No fight is on");
}

/** The fight on the present map. */
export const fight = {
  controller,
  player: () => PlayerHandler.instance,
  foes: () => [...controller()._foesDic.values()],

  roles() {
    const current = controller();
    return current instanceof MapRoleObiter ? [...current._roleDict.values()] : [];
  },

  duelRobot: (hp: number, atk: number) =>
    Object.assign(new RobotVO(), { id: 777, name: "对手", attr: BattleData.of({ hp, atk, hit: 1000 }) }),
};
