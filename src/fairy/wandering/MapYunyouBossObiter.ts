import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";

/** The demon that waits for whoever has beaten all wanderers. */
export class MapYunyouBossObiter extends BossMapObiter {
  constructor() {
    super({ introduces: true });
  }
}
