import { IconManager } from "@/core/resources/IconManager";
import { CampType } from "@/pve/campaign/camps";
import { defineContent } from "../build/defineContent";
import { creatureMapSheets, creaturePortrait } from "../world/creatures/recipes";
import { COIN_TOAD } from "../world/creatures/roster";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";

const MAP = 31008;
const NAME = "金蟾宝库";
const { model, name, icon, creature, scale, motions } = COIN_TOAD;

/** The vault of the gold camp. */
export default defineContent(mapContent(arena(MAP, CampType.Gold, NAME, ArenaMap.Boss)), {
  tables: {
    camptemp: { [MAP]: { tid: MAP, type: CampType.Gold, mapid: MAP, name: NAME, icon, avate: model } },
    bosstemp: { [MAP]: { id: MAP, name, model, head: icon, chapter: 1, skill: 0 } },
  },
  animations: creatureMapSheets(model, creature, scale, motions),
  files: { [IconManager.getBossHeadIconById(icon)]: creaturePortrait(creature) },
  texts: {
    vault: NAME,
    vault_ask: "金蟾宝库每日开启一次。<br/>四十五秒内，击倒的金蟾越多，铜钱越多。<br/>现在进入吗？",
    vault_closed: "宝库今日已闭，明日再来",
  },
});
