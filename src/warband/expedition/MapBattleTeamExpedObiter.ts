import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";

/** The boss of a layer, which each member fights alone. */
export class MapBattleTeamExpedObiter extends BossMapObiter {
  constructor() {
    super({ introduces: true });
  }
}
