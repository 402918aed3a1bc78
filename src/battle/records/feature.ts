import { defineFeature } from "@/core/features/defineFeature";
import { PlayerManager } from "@/core/player/PlayerManager";
import { AttackVO } from "./AttackVO";
import { DamageVO } from "./DamageVO";
import { PlayerBattleData } from "./PlayerBattleData";
import { RoleVO } from "./RoleVO";
import { SkillAttackVO } from "./SkillAttackVO";
import { syncPlayerUnit } from "./syncPlayerUnit";

declare module "@/core/player/PlayerManager" {
  interface PlayerManager {
    playerBattleData: PlayerBattleData;
    /** The player as a fighting unit. */
    playerBattleVo: RoleVO;
  }
}

export default defineFeature({
  pools: [AttackVO, DamageVO, SkillAttackVO],
  steps: {
    models() {
      const player = PlayerManager.instance;
      player.playerBattleData = new PlayerBattleData();
      player.playerBattleData.bindBaseAttr(player.playerAttrsInfo);
      player.playerBattleData.bindExtAttr(player.extAttrInfo);
      player.playerBattleVo = new RoleVO();
      player.playerBattleVo.attr = player.playerBattleData;
      player.playerBattleVo.isplayer = true;
    },
    // Ahead of every `start`, so that other listeners of the same events find the record up to date.
    proxies: syncPlayerUnit,
  },
});
