import type { ResultGoods } from "@/battle/maps/fightSlots";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import type { MapResult } from "@/world/map/protocol";
import { MapOutcome } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import type { SceneTraits, SceneTypeDefinition } from "@/world/scene/sceneTypes";
import { CONTESTED_FIELD, FIELD_LUCK } from "../../bossHall/protocol";
import { CampType } from "../../campaign/camps";
import { CONTESTED_MONSTER_CAMP } from "../../monsterCamp/protocol";
import { auraBesideMap } from "../hud/auraBesideMap";
import { auraLuck } from "../hud/auraNote";
import { MonsterRankView } from "../hud/MonsterRankView";
import { RivalWarning } from "../hud/RivalWarning";
import { ManyBossBelongView, UltimateBlongView } from "../hud/UltimateBlongView";
import { BossMapObiter, type BossMapOptions, type MapPanel } from "./BossMapObiter";
import { RobotCrowd, RobotRing } from "./RobotAllies";

/** On these the fight goes on when a monster has fallen. */
const CONTESTED_CAMPS: readonly number[] = [CONTESTED_MONSTER_CAMP, CampType.GuildUnrealMonster];
const GATHER_MS = 500;

/** A personal boss, or an activity camp's, which comes without a word. */
export class MapSingleBossObiter extends BossMapObiter {
  protected readonly introducedIn: number = CampType.PersonalBoss;

  constructor() {
    super({ introduces: true });
  }

  protected override canShowBossName(boss: BaseAvatarHandler): boolean {
    return this.sceneType === this.introducedIn && super.canShowBossName(boss);
  }
}

export class MapVipBossotiter extends MapSingleBossObiter {
  protected override readonly introducedIn = CampType.VipBoss;
}

/** Who leads, or whom the boss belongs to. The first field bosses are fought alone. */
function standingPanel(map: BossMapObiter): MapPanel | undefined {
  if (map.sceneType === CampType.FirstFieldBoss) return undefined;
  return map.sceneType === CONTESTED_FIELD ? new ManyBossBelongView(map) : new MonsterRankView(map);
}

/** A field boss with everybody round it. */
export class MapManyBossObiter extends BossMapObiter {
  constructor(allies: BossMapOptions["allies"] = (map) => new RobotRing(map)) {
    super({
      allies,
      panels: [
        standingPanel,
        () => auraBesideMap(auraLuck(FIELD_LUCK, () => App.pc.getRemainLuckyCount())),
        (map) => (map.sceneType === CONTESTED_FIELD ? new RivalWarning(map) : undefined),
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
  protected override readonly exitQuestion: string = "monster_leave";
  /** What the last bosses have given, until it falls. */
  protected readonly spoils: ResultGoods = [];

  constructor(panels: BossMapOptions["panels"] = []) {
    super({
      panels: [
        (map) => (CONTESTED_CAMPS.includes(map.sceneType) ? new UltimateBlongView(map) : new MonsterRankView(map)),
        ...panels,
      ],
    });
  }

  override dispose(): void {
    App.campaign.monsterRewardArr = [];
    super.dispose();
  }

  override actionNext(advance = true): boolean {
    return this.gatherSpoils() || super.actionNext(advance);
  }

  protected override __mapResultHandler(result: MapResult): void {
    if (result.r !== MapOutcome.Win) {
      super.__mapResultHandler(result);
      return;
    }
    this.spoils.push(...(result.awards ?? []));
    this.checkNextAction();
  }

  /** The player lets the goods fall before it goes on. */
  private gatherSpoils(): boolean {
    if (this.spoils.length === 0 || this._is_revival || this._mapStatus !== MapStatus.Running) return false;
    const showMs = this.dropSpoils(this.spoils.splice(0));
    this.later(showMs + GATHER_MS, () => this.pickupGoods());
    this._playerHandler.waitNextAction(showMs);
    return true;
  }
}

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

/** The same for a controller that few players need, or that has panels of its own. */
export function lazyBossScene(
  loadController: SceneTypeDefinition["loadController"],
  traits: SceneTraits = {},
): SceneTypeDefinition {
  return bossScene(undefined, { ...traits, loadController });
}
