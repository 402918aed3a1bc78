import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import type { MapResult } from "@/world/map/protocol";
import { MapOutcome } from "@/world/map/protocol";
import type { SceneTypeDefinition } from "@/world/scene/sceneTypes";
import { CONTESTED_MONSTER_CAMP } from "../../monsterCamp/protocol";
import { auraEntrySlot } from "../hud/auraEntrySlot";
import { MonsterRankView, UltimateRankView } from "../hud/MonsterRankView";
import { ManyBossBelongView, UltimateBlongView } from "../hud/UltimateBlongView";
import { BossMapObiter, type BossMapOptions } from "./BossMapObiter";
import { RobotCrowd, RobotRing } from "./RobotAllies";

/** On these maps the players fight over the boss. */
const CONTESTED_SCENE = 66;

/** A personal boss, or an activity camp's. */
export class MapSingleBossObiter extends BossMapObiter {
  constructor() {
    super({ introduces: true });
  }
}

export class MapVipBossotiter extends MapSingleBossObiter {}

/** A field boss with everybody round it. */
export class MapManyBossObiter extends BossMapObiter {
  constructor(allies: BossMapOptions["allies"] = (map) => new RobotRing(map)) {
    super({
      allies,
      panels: [
        (map) => (map.sceneType === CONTESTED_SCENE ? new ManyBossBelongView(map) : new UltimateRankView(map)),
        () => auraEntrySlot.get()?.(),
      ],
    });
  }
}

/** The first field bosses, which each player fights alone among made-up helpers. */
export class MapSingleManyBossObiter extends MapManyBossObiter {
  constructor() {
    super((map) => new RobotCrowd(map));
  }
}

/** A map whose fight goes on when a boss has fallen: its goods drop and are gathered, and no frame opens. */
export class MapMonsterObiter extends BossMapObiter {
  constructor(panels: BossMapOptions["panels"] = []) {
    super({
      panels: [
        (map) => (map.sceneType === CONTESTED_MONSTER_CAMP ? new UltimateBlongView(map) : new MonsterRankView(map)),
        ...panels,
      ],
    });
  }

  protected override __mapResultHandler(result: MapResult): void {
    if (result.r === MapOutcome.Win) this.dropSpoils(result.awards);
    else super.__mapResultHandler(result);
  }

  private dropSpoils(awards: MapResult["awards"] = []): void {
    this.drops.setWaiting(awards.map(({ tid, count, p1 }) => ({ id: tid, count, sg: p1 ?? 0 })));
    const showMs = this.dropOnceGoods(this._attackX, this._attackY, 0);
    this.later(showMs + GATHER_MS, () => this.pickupGoods());
  }
}

const GATHER_MS = 500;

/** A map of several bosses that the players fight over. */
export class MapWyjBossObiter extends BossMapObiter {
  constructor(panels: BossMapOptions["panels"] = []) {
    super({ panels: [(map) => new UltimateBlongView(map), ...panels] });
  }
}

/** The scene type of a boss map: `maps: { [CROSS_BOSS]: bossScene(CrossBossObiter, { sharedMoves: true }) }`. */
export function bossScene(
  controller: SceneTypeDefinition["controller"],
  traits: Omit<SceneTypeDefinition, "controller"> = {},
): SceneTypeDefinition {
  return { controller, huituRebirth: true, hiddenBars: FIGHT_MAP_BARS, ...traits };
}
