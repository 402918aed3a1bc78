import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { chapterBossAttr, chapterNpcAttr } from "../formulas/foeAttributes";
import type { BattleAttr } from "./BattleAttr";

/** The attributes of the foes in the player's current chapter; a new record at each read. */
export class BattleManager {
  static get instance(): BattleManager {
    return singleton(BattleManager);
  }

  get npcAttr(): BattleAttr {
    return chapterNpcAttr(App.playerVo.chapter);
  }

  get bossAttr(): BattleAttr {
    return chapterBossAttr(App.playerVo.chapter);
  }
}
