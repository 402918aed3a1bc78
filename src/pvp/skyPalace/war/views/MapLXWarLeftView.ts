import type { RoleHandler } from "@/battle/units/RoleHandler";
import { BattleFoesView } from "@/pvp/battleground/views/BattleFoesView";
import type { MapLingXiaoWarObiter } from "../MapLingXiaoWarObiter";

/** The foe to take revenge on, the one whom the player fights, and the one with the least life. */
export class MapLXWarLeftView extends BattleFoesView {
  constructor(map: MapLingXiaoWarObiter) {
    super("MapLXWarLeftView", () => map.foes, [
      { titleKey: "lxw12", find: () => this.avenged },
      { titleKey: "lxw13", find: () => map.foes.find((foe) => foe === map.target) },
      { titleKey: "lxw14", find: () => weakest(map.foes.filter((foe) => !foe.isDie && !map.checkFoeDist(foe))) },
    ]);
  }
}

function weakest(foes: readonly RoleHandler[]): RoleHandler | undefined {
  const life = ({ data }: RoleHandler) => data.attr.t_lefthp;
  return [...foes].sort((a, b) => life(a) - life(b))[0];
}
